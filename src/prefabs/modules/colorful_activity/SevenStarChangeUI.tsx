/*
 * Lets the player swap a position's reward, through the shared reward choice.
 */
import { SevenStarChangeView } from "#modules/colorful_activity/SevenStarChangeView";
import { RewardChoice } from "../activity/parts";

export default (
	<SevenStarChangeView name="SevenStarChangeUI">
		<RewardChoice title="更换奖励" text="选择抽中此位置时获得的奖励" />
	</SevenStarChangeView>
);
