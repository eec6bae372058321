/*
 * Supplies the heading and the goals for login days to the base class, and adapts the rewards
 * before they are listed. A goal's mark follows from its state, and its button sends a draw
 * request that asks for the state again when the outcome is in doubt.
 */
import { type GoalState, loginDays } from "#cache/activity/goals";
import { listedRewards } from "#cache/activity/rewards";
import { MavoPath } from "#config/MavoPath";
import { OperationTypeNum } from "#core/enum/ActivityEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { PanelHead } from "#modules/activity/CommonActivityPartBase";
import { GOAL_COLUMNS, markOf } from "#modules/activity/goalRows";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import type { ActivityReward } from "#utils/Goods";
import { CountedGoalsView } from "./CountedGoalsView";

/** Rewards for days on which the player has logged in. */
export class LoginActivityView extends CountedGoalsView {
	protected override readonly firstIdent = 1;

	protected override head(): PanelHead {
		return {
			banner: `${MavoPath.UI}common/a/ui_a_3091`,
			text: lang("allactivity.loadreward3"),
			columns: GOAL_COLUMNS,
		};
	}

	protected override goal(
		day: number,
		index: number,
		{ isReached, isDrawn }: GoalState,
	) {
		// Progress is measured against index + 1, so index 2 asks for 3 login days, while the
		// title names the day itself.
		return {
			title: `${lang("allactivity.loadreward1")}${day}${lang("allactivity.loadreward2")}`,
			progress: [loginDays(), index + 1] as const,
			operation: {
				shows: markOf(isReached, isDrawn),
				label: OperationTypeNum.GET,
				// The field is called index, but it carries the day.
				run: () =>
					send(P.C_2_S_ACTIVITY_LOGIN_DAY_REWARD, { index: day })?.ifInDoubt(
						() => this.ask(),
					),
			},
		};
	}

	/** Silver counts once for each level here. */
	protected override describe(
		rewards: readonly ActivityReward[],
	): CostInfoData[] {
		// A silver entry such as [COIN, 5, 1000] is passed on as [COIN, 1, 1000]; entries of other
		// kinds keep their id.
		return listedRewards(
			rewards.map(([kind, id, amount]) => [
				kind,
				kind === Kind.COIN ? 1 : id,
				amount,
			]),
		);
	}
}
