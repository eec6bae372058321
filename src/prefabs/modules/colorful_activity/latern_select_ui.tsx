/*
 * Lets the player choose the reward to wish for, through the shared choice.
 */
import { LaternSelectView } from "#modules/colorful_activity/LaternSelectView";
import { RewardChoice } from "../activity/parts";

export default (
	<LaternSelectView name="latern_select_ui">
		<RewardChoice title="许愿" text="选择一项奖励，许愿值满后即可获得" />
	</LaternSelectView>
);
