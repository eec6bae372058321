import type { LivenessTable } from "#static_data/Tables";

type RewardRow =
	LivenessTable["RewardList"][number]["LivenessReward"][number]["Reward"][number];
export type LivenessTask =
	LivenessTable["ItemList"][number]["LivenessTask"][number];

/** Gold for the double reward of one task. */
export const DOUBLE_PRICE = 20;
export const CHECKIN_DAYS = 7;
/** The progress of a task whose reward is claimed. */
export const CLAIMED = -1;
/** The reward entry whose rows are tiers by level. */
const TIERED = 70;
/** The `type` of the tasks that are shown only outside the national war, and only during it. */
const IN_PEACE = 1;
const IN_WAR = 2;

/** The rows of reward entries, whose idents are separated by commas, for a role of this level. */
export function rewardRows(
	table: Partial<LivenessTable>,
	idents: string | number,
	level: number,
): RewardRow[] {
	const entries = Object.values(table.RewardList?.[0]?.LivenessReward ?? {});
	return String(idents)
		.split(",")
		.map(Number)
		.flatMap((ident) => {
			const rows = entries.find((entry) => entry.ident === ident)?.Reward ?? [];
			return ident === TIERED
				? rows.filter(({ levelLimit = 0 }) => levelLimit <= level).slice(-1)
				: rows.slice(0, 1);
		});
}

export const chestsOf = (table: Partial<LivenessTable>, isWar: boolean) =>
	Object.values(
		(isWar ? table.RLLivenessList : table.LivenessList)?.[0]?.Liveness ?? {},
	);

export const tasksOf = (
	table: Partial<LivenessTable>,
	isWar: boolean,
): LivenessTask[] =>
	Object.values(table.ItemList?.[0]?.LivenessTask ?? {}).filter(
		({ type }) => type !== (isWar ? IN_PEACE : IN_WAR),
	);

/** The reward entries of a day of the check-in, from 1. */
export const checkinRewards = (
	table: Partial<LivenessTable>,
	day: number,
): string | number => table.CheckinList?.[0]?.Checkin[day]?.rewards ?? "";

/** The day of the cycle that the next check-in brings. */
export const nextCheckinDay = (checkinDays: number): number =>
	(checkinDays % CHECKIN_DAYS) + 1;
