/*
 * Makes the base view's cards from the static seven-day data and the role's progress, and draws
 * them again at each update event.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_DIALOG_TYPE } from "#core/enum/TypeEnum";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { describeRewards } from "#utils/describeRewards";
import { DayRewardsView, type RewardDay, stateOf } from "./DayRewardsView";

/** Rewards for the first seven days on which a new player comes. */
export class SevenDayRewardView extends DayRewardsView {
	protected override listen(): void {
		listen(this, EventEnum.SEVEN_DAY_UPDATE, () => this.draw());
	}

	protected override days(): RewardDay[] {
		// With 4 days reached and 2 taken, days 1 and 2 are got, day 3 can be taken and day 4 has
		// to wait for it.
		const { loginDay, getDayNum } = app.role.activity;
		return Object.values(
			app.staticData.onlineRewardJson.getAllSevenDayData(),
		).map(({ ident, Reward }) => ({
			day: ident,
			state: stateOf(ident, loginDay, getDayNum),
			goods: describeRewards(Reward),
			// The request names no day, as at most one can be taken at a time.
			take: () =>
				send(P.C_2_S_ONLINE_REWARD, {
					rewardType: REWARD_DIALOG_TYPE.ONCE,
				}),
		}));
	}
}
