/*
 * Joins a list of goals with the states that the cache keeps for them. `rows` pairs rule and state
 * by position, lets the subclass add its own part through `goal`, and sorts the result. When a
 * reward is drawn, the panel is redrawn and the rewards are announced.
 */
import {
	AHEAD,
	type GoalState,
	goalStates,
	goalsOf,
} from "#cache/activity/goals";
import { listedRewards, toastRewards } from "#cache/activity/rewards";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { CommonActivityPartBase } from "#modules/activity/CommonActivityPartBase";
import { type Goal, sortedGoals } from "#modules/activity/goalRows";
import type { CostInfoData } from "#utils/CostInfoData";
import type { ActivityReward } from "#utils/Goods";

/** Goal → rewards; it may also name a level limit. */
export type GoalRules = Readonly<Record<string, readonly ActivityReward[]>>;

/** Goals whose drawn rewards the cache keeps as bits of the status word. */
export abstract class CountedGoalsView extends CommonActivityPartBase<GoalRules> {
	/** The `ident` by which an answer names the first goal. */
	protected abstract readonly firstIdent: number;
	/**
	 * Gives only what differs between panels; `rows` adds the state and the rewards. `index` is
	 * the place before sorting.
	 */
	protected abstract goal(
		key: number,
		index: number,
		state: GoalState,
	): Omit<Goal, "rewards" | keyof GoalState>;

	protected override _addEvents(): void {
		listen(
			this,
			EventEnum.ACTIVITY_DRAW_REWARD_UPDATE,
			({ activity_type, ident }) => {
				// The event also comes for draws in other activities.
				if (activity_type !== this._activityType) return;
				this.redraw();
				// With a `firstIdent` of 1, an `ident` of 3 picks the goal at index 2. An unknown
				// one, or rules not yet there, gives no rewards and no toast.
				const [, rewards] =
					goalsOf(this.rules ?? {})[ident - this.firstIdent] ?? [];
				if (rewards) toastRewards(this.describe(rewards));
			},
		);
	}

	protected override rows(rules: GoalRules): Goal[] {
		const states = goalStates(this._activityType);
		return sortedGoals(
			goalsOf(rules).map(([key, rewards], index) => {
				// A goal for which the cache has no state counts as still ahead.
				const state = states[index] ?? AHEAD;
				const goal = this.goal(Number(key), index, state);
				return { ...goal, ...state, rewards: this.describe(rewards) };
			}),
		);
	}

	/**
	 * Serves both the rows and the toast, so an override changes the two together.
	 */
	protected describe(rewards: readonly ActivityReward[]): CostInfoData[] {
		return listedRewards(rewards);
	}
}
