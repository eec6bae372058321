/*
 * Lists the fight goals with progress, rewards and a draw button, sorted by sortedGoals. The
 * number of wins and the goal states are read from the activity cache at every drawing, so loading
 * asks for them first; a draw event then redraws the list and toasts the rewards of the goal it
 * names.
 */
import { AHEAD, goalStates } from "#cache/activity/goals";
import { statusOf } from "#cache/activity/recharges";
import { listedRewards, toastRewards } from "#cache/activity/rewards";
import { OperationTypeNum } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import {
	GOAL_COLUMNS,
	type Goal,
	markOf,
	sortedGoals,
} from "#modules/activity/goalRows";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { ActivityReward } from "#utils/Goods";

interface Rules {
	readonly reward: readonly {
		/** Fights to win. */
		readonly count: number;
		readonly reward: readonly ActivityReward[];
	}[];
}

/** Rewards for fights won. The status word counts the fights, the day record's bits the drawn rewards. */
export class SuppressRebelPanel extends CommonActivityPartBase<Rules> {
	protected override _addEvents(): void {
		listen(this, EventEnum.ACTIVIT_DRAW_REWARD, ({ index }) => {
			this.redraw();
			const goal = this.rules?.reward[index];
			// The index may name no goal, or the rules may be absent; then nothing is toasted.
			if (goal) toastRewards(listedRewards(goal.reward));
		});
	}

	/** Fights are won elsewhere, and not every server tells the new count by itself. */
	protected override load(): void {
		this.ask();
	}

	protected override head(): PanelHead {
		return {
			text: "余寇未平，活动期间累计获胜指定场次即可领取奖励",
			columns: GOAL_COLUMNS,
		};
	}

	protected override rows(rules: Rules): Goal[] {
		const won = statusOf(this._activityType);
		const states = goalStates(this._activityType);
		// The index is taken before the sorting, because the states and the draw request both
		// count goals in the order of the rules.
		return sortedGoals(
			rules.reward.map(({ count, reward }, index) => {
				const { isReached, isDrawn } = states[index] ?? AHEAD;
				// Six wins against a goal of 5 read 5/5 in the title, while progress gets the
				// uncapped 6 and 5.
				return {
					title: `获胜(${Math.min(won, count)}/${count})`,
					progress: [won, count],
					rewards: listedRewards(reward),
					isReached,
					isDrawn,
					operation: {
						shows: markOf(isReached, isDrawn),
						label: OperationTypeNum.DRAW,
						run: () => send(P.C_2_S_ACTIVITY_DRAW_REWARD, { index }),
					},
				};
			}),
		);
	}
}
