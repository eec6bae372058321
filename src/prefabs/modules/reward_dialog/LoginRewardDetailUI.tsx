/*
 * Shows one row of named rewards in an untitled popup under LoginRewardDetailUI.
 */
import { NamedGoodsRow } from "#look/goods";
import { Popup } from "#look/windows";
import { LoginRewardDetailUI } from "#modules/reward_dialog/LoginRewardDetailUI";

export default (
	<LoginRewardDetailUI name="LoginRewardDetailUI">
		<Popup>
			<NamedGoodsRow name="rewards" size={[560, 120]} />
		</Popup>
	</LoginRewardDetailUI>
);
