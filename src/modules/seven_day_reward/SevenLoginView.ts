/*
 * Makes the base view's cards from the activity's log-in days, joining each with the reward at the
 * same place in the rules. Their state is taken over as it is.
 */
import { loginDayReward } from "#cache/activity/TimeRewards";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { DayRewardsView, type RewardDay } from "./DayRewardsView";

/** The activity that rewards a week of log-ins. */
export class SevenLoginView extends DayRewardsView {
	protected override listen(): void {
		listen(this, EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE, () => this.draw());
	}

	protected override days(): RewardDay[] {
		const { activity } = app.role;
		const rules = activity.getActivityDetailData(ACTIVITY_TYPE.SEVENSTAR_LOGIN);
		// A day without a reward gives no card, but the others keep their numbers: without the
		// second, the third is still day 3.
		return activity.SevenDayLoginDays.flatMap(({ day, stat }, place) => {
			const reward = loginDayReward(rules, place);
			return reward
				? {
						day: place + 1,
						state: stat,
						goods: [reward],
						// Sends the entry's own day, not the number on the card.
						take: () => send(P.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD, { day }),
					}
				: [];
		});
	}
}
