/*
 * Turns the Reward column of a day or task into goods and announces each of them in a toast of its
 * own; a missing row yields an empty list and thus no toast.
 */
import { taskGoods } from "#cache/task/rewardTexts";
import { lang } from "#static_data/lang";
import type { BackActivityTable } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { goodsText } from "#utils/goodsText";
import { toastGain } from "#utils/ui";

/** A day's box or a task. */
type Row = Pick<BackActivityTable["Day"][number], "Reward">;

export const rewardsOf = (row?: Row): CostInfoData[] =>
	taskGoods(row?.Reward ?? []);

export function toastRewardsOf(row?: Row): void {
	for (const info of rewardsOf(row))
		toastGain(lang("lucydial.getreward") + goodsText(info));
}
