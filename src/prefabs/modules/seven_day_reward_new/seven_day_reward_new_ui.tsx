/*
 * The seven-day window again, with room for one good on each card.
 */
import { SevenLoginView } from "#modules/seven_day_reward/SevenLoginView";
import { DaysWindow } from "../seven_day_reward/days";

export default (
	<SevenLoginView name="seven_day_reward_new_ui">
		<DaysWindow most={1} title="七日登录" />
	</SevenLoginView>
);
