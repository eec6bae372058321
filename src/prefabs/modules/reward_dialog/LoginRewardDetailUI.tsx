import { GoodsCells, NamedGoods } from "#look/goods";
import { Popup } from "#look/windows";
import { LoginRewardDetailUI } from "#modules/reward_dialog/LoginRewardDetailUI";

export default (
	<LoginRewardDetailUI name="LoginRewardDetailUI">
		<Popup>
			<GoodsCells
				name="rewards"
				cell={<NamedGoods />}
				size={[560, 120]}
				align="center"
				valign="top"
				gap={40}
			/>
		</Popup>
	</LoginRewardDetailUI>
);
