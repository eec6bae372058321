import {
	LEGION_TECH,
	LEGION_TECH_MAX,
	LEGION_TECHNOLOGY_TYPE,
} from "#core/enum/LegionEnum";
import { RedLandType } from "#core/enum/NewWorldEnum";
import type { TechRow } from "#static_data/Tables";

/** From this level on a role may live in the season's world. */
export const SEASON_LEVEL = 210;
export const LAND_SEATS = 5;
export const OCCUPATIONS_A_DAY = 2;
export const PLUNDERS_A_DAY = 3;
/** Seconds that an occupation must still last to be joined, and may at most last to be ended by force. */
export const LEAST_TO_FOLLOW = 7200;
export const MOST_TO_FORCE = 12_600;
export const FULL_LIFE = 20;
export const MOST_NOTICES = 3;
export const LEGION_FLAGS = 19;

/** Percent of a land's yield by the number of its occupiers: for the first seat, and for the others. */
const LEADER_PERCENT = [100, 100, 120, 140, 160, 180];
const FOLLOWER_PERCENT = [100, 0, 90, 108, 126, 144];

export const landRate = (occupiers: number, isFirstSeat: boolean): number =>
	((isFirstSeat ? LEADER_PERCENT : FOLLOWER_PERCENT)[occupiers] ?? 100) / 100;

/** Silver: fixed, a level, a cubed level; food: fixed, a level. */
const YIELDS: Readonly<Record<number, readonly number[]>> = {
	[RedLandType.HUGE]: [540, 91.5, 54, 81_000, 810],
	[RedLandType.BIG]: [432, 73.2, 43.2, 64_800, 648],
	[RedLandType.SMALL]: [360, 61, 36, 54_000, 540],
};

/** What one occupation of a land brings a role of this level. */
export function landYield(type: number, level: number, rate = 1) {
	const [silver = 0, perLevel = 0, perCube = 0, food = 0, foodPerLevel = 0] =
		YIELDS[type] ?? [];
	return {
		silver: Math.floor(
			rate * (silver + perLevel * level + (perCube * level ** 3) / 12_500),
		),
		food: Math.floor(rate * (food + foodPerLevel * level)),
	};
}

export const topLegionTech = (id: number): number =>
	id === LEGION_TECH.LEGION_LVL
		? LEGION_TECH_MAX.LEGION_LVL
		: LEGION_TECH_MAX.LEGION_OTHER_LVL;

/** What a legion's technology brings at this level, in hundredths; of the legion's own level, places for members. */
export function legionTechEffect(
	{ Effect: [effect], initLevel }: Pick<TechRow, "Effect" | "initLevel">,
	level: number,
): number {
	const { baseValue = 0, increase = 0 } = effect ?? {};
	return baseValue + increase * (level - initLevel);
}

/** Contribution that raises a legion's technology from this level. */
export function legionTechCost(
	{ ident, type, Cost }: Pick<TechRow, "ident" | "type" | "Cost">,
	level: number,
): number {
	if (ident === LEGION_TECH.SEA_TECH) return 60 * level ** 2;
	if (type !== LEGION_TECHNOLOGY_TYPE.TYPE)
		return Math.trunc((level + 1) * (Cost[0]?.increase ?? 0));
	return ident === LEGION_TECH.LEGION_LVL
		? 4700 * level - 4600
		: Math.trunc(1000 * 1.07 ** (level - 100));
}
