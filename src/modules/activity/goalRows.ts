import type { GoalState } from "#cache/activity/goals";
import { BtnTypeEnum, OperationTypeNum } from "#core/enum/ActivityEnum";
import { lang } from "#static_data/lang";
import type { Operation, RewardRow } from "./CommonActivityRewardItemView";

/** A reward for reaching something. */
export interface Goal extends Omit<RewardRow, "operation">, GoalState {
	readonly operation: Operation;
}

export const GOAL_COLUMNS = ["目标", "奖励", "操作"];
const NOT_REACHED = "尚未达成目标";

/** Drawable goals first, then those ahead, then the drawn ones; each group keeps its order. */
export function sortedGoals(goals: readonly Goal[]): Goal[] {
	const group = ({ isDrawn, isReached }: Goal) =>
		isDrawn ? 2 : isReached ? 0 : 1;
	return goals.toSorted((a, b) => group(a) - group(b));
}

/** The button while a goal can be drawn, else the mark that says why not. */
export function markOf(isReached: boolean, isDrawn: boolean): BtnTypeEnum {
	if (isDrawn) return BtnTypeEnum.GOT;
	return isReached ? BtnTypeEnum.BTN : BtnTypeEnum.ING;
}

/** A button that stays: it is off while the goal is ahead, and once it is drawn. */
export function drawButton(
	isReached: boolean,
	isDrawn: boolean,
	run: () => void,
): Operation {
	return isDrawn
		? { label: OperationTypeNum.GOT, refusal: lang("allactivity.isget"), run }
		: { label: OperationTypeNum.DRAW, refusal: !isReached && NOT_REACHED, run };
}
