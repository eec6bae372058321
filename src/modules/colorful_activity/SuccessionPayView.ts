/*
 * Turns the rules' reward table into one row for each day, with that day's progress and draw
 * button. Loading asks the server for the state, a recharge asks again, and a draw event redraws
 * the rows and toasts what the day paid. The amount comes from the recharge cache, the reached and
 * drawn flags from the goal states.
 */
import { AHEAD, goalStates } from "#cache/activity/goals";
import { successiveRecharge } from "#cache/activity/recharges";
import { listedRewards, toastRewards } from "#cache/activity/rewards";
import { BtnTypeEnum } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import type { RewardRow } from "#modules/activity/CommonActivityRewardItemView";
import { drawButton, GOAL_COLUMNS } from "#modules/activity/goalRows";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { ActivityReward } from "#utils/Goods";

interface Rules {
	readonly minPayGold: number;
	/** By the day, from 0. */
	readonly reward: Readonly<Record<number, readonly ActivityReward[]>>;
}

/** The number in the key of the first day's name. */
const FIRST_DAY_TEXT = 7;

/** A further reward for each day with enough recharged. */
export class SuccessionPayView extends CommonActivityPartBase<Rules> {
	protected override _addEvents(): void {
		listen(this, EventEnum.NEW_RECHARGE_UPDATE, () => this.ask());
		listen(
			this,
			EventEnum.ACTIVITY_DRAW_REWARD_UPDATE,
			({ activity_type, ident: day }) => {
				// Draws of other activity types raise the same event.
				if (activity_type !== this._activityType) return;
				this.redraw();
				// Without rules, or without this day in them, the redraw still happens and just
				// the toast is left out.
				const rewards = this.rules?.reward[day];
				if (rewards) toastRewards(listedRewards(rewards));
			},
		);
	}

	/** Gold is paid elsewhere, and not every server tells the new state by itself. */
	protected override load(): void {
		this.ask();
	}

	protected override head(rules: Rules | null): PanelHead {
		const today = lang("every.day.recharge.text8", successiveRecharge().gold);
		return {
			text: rules
				? `每日充值满${rules.minPayGold}元宝，即可领取下一天的奖励。${today}`
				: "",
			columns: GOAL_COLUMNS,
		};
	}

	protected override rows({ minPayGold, reward }: Rules): RewardRow[] {
		const recharged = successiveRecharge().gold;
		const states = goalStates(this._activityType);
		// Integer keys come out in ascending order, so the position equals the day as long as the
		// keys run from 0 without a gap.
		return Object.values(reward).map((rewards, day) => {
			const { isReached, isDrawn } = states[day] ?? AHEAD;
			// With 250 recharged and 60 asked, a drawn day reads 250/60 and one not yet reached
			// 0/60.
			const gold = isReached || isDrawn ? recharged : 0;
			const draw = () =>
				send(P.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW, {
					day,
				})?.ifInDoubt(() => this.ask());
			// Day 0 takes its name from continue.charge.text7, day 1 from text8.
			return {
				title: `${lang(`continue.charge.text${day + FIRST_DAY_TEXT}`)}(${gold}/${minPayGold})`,
				rewards: listedRewards(rewards),
				operation: {
					...drawButton(isReached, isDrawn, draw),
					shows: isDrawn ? BtnTypeEnum.GOT : BtnTypeEnum.BTN,
				},
			};
		});
	}
}
