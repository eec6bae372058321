import { CommonConfig } from "#core/config/CommonConfig";
import type { TechRow } from "#static_data/Tables";
import { sum } from "#utils/sum";

const NAVY_COST = 60;

export const isNavy = ({ ident }: TechRow) =>
	ident === CommonConfig.NAVY_TECH_ID;

/** The role's level from which a technology is listed. */
export const techOpenLevel = (row: TechRow) =>
	Math.trunc(row.LevelLimit[0]?.baseLevel ?? 0);

/** Levels of the military building, or for the navy of the main city, that each level needs. */
export const buildLevelIncrease = (row: TechRow) =>
	isNavy(row) ? 1 : Number(row.LevelLimit[0]?.increase) || 1;

/** The highest level that a building of this level allows. */
export const techCap = (row: TechRow, buildLevel: number) =>
	Math.min(
		row.maxLevel || Number.POSITIVE_INFINITY,
		Math.floor(buildLevel / buildLevelIncrease(row)),
	);

/** Merit for the step from this level to the next. */
export const techCost = (row: TechRow, level: number) =>
	isNavy(row)
		? level ** 2 * NAVY_COST
		: (level + 1) * (Number(row.Cost[0]?.increase) || 1);

export const techEffects = (row: TechRow, level: number) =>
	row.Effect.map(({ effectType, baseValue, increase }) => ({
		effectType,
		value: level > 0 ? baseValue + increase * level : 0,
	}));

/** What technologies add to these kinds of effect together. */
export function techForce(
	techs: readonly (readonly [row: TechRow, level: number])[],
	kinds: ReadonlySet<number>,
): number {
	return sum(
		techs
			.flatMap(([row, level]) => techEffects(row, level))
			.filter(({ effectType }) => kinds.has(effectType)),
		({ value }) => value,
	);
}
