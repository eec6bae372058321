/*
 * Lists the rewards for broken formations in a popup, with one button to claim them all together.
 */
import { GiltButton } from "#look/buttons";
import { Popup } from "#look/windows";
import { EightTroopsRewardView } from "#modules/eight_troops/EightTroopsRewardView";
import { ClaimList } from "../common/claims";

export default (
	<EightTroopsRewardView name="eight_troops_reward_view">
		<Popup title="破阵奖励" width={880}>
			<ClaimList />
			<GiltButton name="btn_all" text="一键领取" />
		</Popup>
	</EightTroopsRewardView>
);
