import { listedRewards, toastRewards } from "#cache/activity/rewards";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { CommonActivityPartBase } from "#modules/activity/CommonActivityPartBase";
import { type Goal, goalsOf, sortedGoals } from "#modules/activity/goalRows";
import type { CostInfoData } from "#utils/CostInfoData";
import type { ActivityReward } from "#utils/Goods";

/** Goal → rewards; it may also name a level limit. */
export type GoalRules = Readonly<Record<string, readonly ActivityReward[]>>;

/** Goals whose drawn rewards the cache keeps as bits of the status word. */
export abstract class CountedGoalsView extends CommonActivityPartBase<GoalRules> {
	/** The `ident` by which an answer names the first goal. */
	protected abstract readonly firstIdent: number;
	protected abstract goal(
		key: number,
		index: number,
		isDrawn: boolean,
	): Omit<Goal, "rewards" | "isDrawn">;

	protected override _addEvents(): void {
		listen(
			this,
			EventEnum.ACTIVITY_DRAW_REWARD_UPDATE,
			({ activity_type, ident }) => {
				if (activity_type !== this._activityType) return;
				this.answered();
				const [, rewards] =
					goalsOf(this.rules ?? {})[ident - this.firstIdent] ?? [];
				if (rewards) toastRewards(this.describe(rewards));
			},
		);
	}

	protected override rows(rules: GoalRules): Goal[] {
		const drawn = app.role.activity.getActivityRewardStatus(this._activityType);
		return sortedGoals(
			goalsOf(rules).map(([key, rewards], index) => {
				const isDrawn = drawn[index] === true;
				const goal = this.goal(Number(key), index, isDrawn);
				return { ...goal, isDrawn, rewards: this.describe(rewards) };
			}),
		);
	}

	protected describe(rewards: readonly ActivityReward[]): CostInfoData[] {
		return listedRewards(rewards);
	}
}
