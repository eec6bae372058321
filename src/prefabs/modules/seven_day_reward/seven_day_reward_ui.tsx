/*
 * A seven-day window with room for three goods on each card.
 */
import { SevenDayRewardView } from "#modules/seven_day_reward/SevenDayRewardView";
import { DaysWindow } from "./days";

export default (
	<SevenDayRewardView name="seven_day_reward_ui">
		<DaysWindow most={3} title="新人厚礼" />
	</SevenDayRewardView>
);
