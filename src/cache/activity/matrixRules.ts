/*
 * Reads the rewards of the EIGHT_MATRIX activity from its rules and describes them for display.
 * Callers count cells and sectors from 1, with two cells to a sector: cells 3 and 4 both give
 * sector 2. `toastDrawn` combines the lookups to announce what one draw has won.
 */
import { listedRewards } from "#cache/activity/rewards";
import { ACTIVITY_TYPE, HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import type { ActivityReward } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";

export type MatrixDraw = ReceivedRecord<
	typeof P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW
>;

/** Rewards of the wheel: of each cell, of each full sector, and of the full board. */
interface MatrixRules {
	readonly common?: readonly { readonly rewards: readonly ActivityReward[] }[];
	readonly extraRewards?: readonly (readonly ActivityReward[])[];
	readonly greatRewards?: readonly (readonly ActivityReward[])[];
}

/** The names of the sectors, clockwise from the top. */
export const SECTORS = [..."天地风云龙虎鸟蛇"];

/** Cells and sectors count from 1. */
export const sectorOf = (cell: number): number => Math.ceil(cell / 2);

/**
 * Looked up anew on each call, so nothing here outlives a change of the rules. Without rules the
 * lookups below give empty lists.
 */
const rules = () =>
	app.role.activity.getActivityInfo<MatrixRules>(ACTIVITY_TYPE.EIGHT_MATRIX);

export const cellRewards = (cell: number): CostInfoData[] =>
	listedRewards(rules()?.common?.[cell - 1]?.rewards ?? []);

/**
 * Sector 0 reads index -1, which finds nothing and gives an empty list; `toastDrawn` can therefore
 * pass `bigIndex` on unchecked.
 */
export const sectorRewards = (sector: number): CostInfoData[] =>
	listedRewards(rules()?.extraRewards?.[sector - 1] ?? []);

/**
 * Takes the first reward of each entry; an empty entry adds nothing.
 */
export const greatRewards = (): CostInfoData[] =>
	listedRewards(
		rules()?.greatRewards?.flatMap((entry) => entry.slice(0, 1)) ?? [],
	);

/** Tells what a draw has won. */
export function toastDrawn({ index, bigIndex, greatReward }: MatrixDraw): void {
	const rewards = [
		...cellRewards(index),
		...(greatReward === 1 ? greatRewards() : []),
		...sectorRewards(bigIndex),
	];
	for (const { name, color, num } of rewards)
		app.ui.showHyperText(
			`${lang("chargereward.get")}${StringUtil.rich(name, color)}*${StringUtil.rich(String(num), "#FFFF00")}`,
			HYPER_TEXT_TYPE.DIY,
		);
}
