import type { ActivityReward } from "#utils/Goods";

/** One reward of the season pass. */
export interface SingleReward {
	readonly costType: number;
	/** The item's row within its kind. */
	readonly tag: number;
	readonly num: number;
}

/** Stand for the levels above the highest one that has a row: for each of them, and for every fifth. */
export const SMALL_OVERFLOW = -1;
export const BIG_OVERFLOW = -5;
export const BIG_STEP = 5;
/** Stands for the prize that comes with the senior line. */
export const SENIOR_PRIZE = -100;

interface Row {
	readonly level?: number;
	readonly ordinaryReward?: readonly ActivityReward[];
	readonly specialRewards?: readonly ActivityReward[];
	/** 1 marks a key level. */
	readonly key?: number;
}

/** The activity text of the pass. */
export interface PassRules {
	readonly limitLevel?: readonly Row[];
	readonly level?: readonly ActivityReward[];
	readonly specialSmallLevel?: readonly Row[];
	readonly specialBigLevel?: readonly Row[];
	readonly costgold?: number;
	readonly costmark?: number;
}

type Rewards = Map<number, readonly SingleReward[]>;

/** What each level of the pass brings on the ordinary and on the senior line. */
export class PassLevels {
	readonly maxLv: number;
	/** The levels that have a row, then the two overflow rows. */
	readonly allLv: readonly number[];
	readonly oRewards: Rewards = new Map();
	readonly sRewards: Rewards = new Map();
	/** The senior rewards of the key levels. */
	readonly specialRewards: Rewards = new Map();

	constructor(rules: PassRules) {
		const rows = rules.limitLevel ?? [];
		for (const row of rows) this.add(row.level ?? 0, row);
		for (const row of rules.specialSmallLevel ?? [])
			this.add(SMALL_OVERFLOW, row);
		for (const row of rules.specialBigLevel ?? []) this.add(BIG_OVERFLOW, row);
		this.sRewards.set(SENIOR_PRIZE, rewardsOf(rules.level?.slice(-1)));
		const levels = rows.map(({ level = 0 }) => level);
		this.maxLv = levels.at(-1) ?? 0;
		this.allLv = [...levels, SMALL_OVERFLOW, BIG_OVERFLOW];
	}

	/** The rows whose rewards a level brings. */
	rowsOf(level: number): number[] {
		if (level <= this.maxLv) return [level];
		return level % BIG_STEP ? [SMALL_OVERFLOW] : [SMALL_OVERFLOW, BIG_OVERFLOW];
	}

	private add(level: number, row: Row): void {
		const senior = rewardsOf(row.specialRewards);
		this.oRewards.set(level, rewardsOf(row.ordinaryReward));
		this.sRewards.set(level, senior);
		if (row.key === 1) this.specialRewards.set(level, senior);
		else this.specialRewards.delete(level);
	}
}

const rewardsOf = (triples: readonly ActivityReward[] = []): SingleReward[] =>
	triples.map(([costType, tag, num]) => ({ costType, tag, num }));

/** The levels above `after`, up to `last`. */
export const levelsBetween = (after: number, last: number): number[] =>
	Array.from({ length: last - after }, (_, i) => after + 1 + i);
