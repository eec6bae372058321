import { CommonConfig } from "#core/config/CommonConfig";
import { ELITE_FORCE_SKILL_MATERIAL_TYPE } from "#core/enum/ItemEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import type {
	EliteForceLvUpRow,
	EliteForceRow,
	EliteForceSkillRow,
} from "#static_data/Tables";

/** Some of one material. */
export interface Materials {
	readonly id: number;
	readonly num: number;
}

/** The material that unlocks troops and speeds them up. */
export const TALLY = 63;
export const SKILL_MATERIALS: readonly number[] = Object.values(
	ELITE_FORCE_SKILL_MATERIAL_TYPE,
);
export const TOP_TROOP_LEVEL = 20;
/** The role's levels at which there is one more place for a foreign troop. */
export const PLACE_LEVELS = [1, 80, 150, 200, 240, 280];
/** From this level on a role commands troops. */
export const COMMAND_LEVEL = 210;
export const UNLOCK_SECONDS = CommonConfig.DAY;
export const SECONDS_A_TALLY = 10 * CommonConfig.MINUTE;
/** Gold for drawing one waiting task anew. */
export const REFRESH_PRICE = 5;
/** `wishType` of a wish. */
export const Wish = { MATERIAL: 1, RANDOM: 2 } as const;

/** Where the table has each slot's skills, the level of the first of them, and the highest level. */
export const SKILL_SLOTS = [
	{ ids: "skillId1", icon: "skillIcon1", first: 1, most: 5 },
	{ ids: "skillId2", icon: "skillIcon2", first: 0, most: 4 },
	{ ids: "skillId3", icon: "skillIcon3", first: 0, most: 4 },
] as const;

/** 0 where the table has none. */
export function skillIdOf(troop: EliteForceRow, pos: number, level: number) {
	const { ids, first } = SKILL_SLOTS[pos] ?? SKILL_SLOTS[0];
	return Number.parseInt(troop[ids].split("|")[level - first] ?? "", 10) || 0;
}

export const isNeutral = ({ campId }: EliteForceRow) =>
	campId >= COUNTRY_TYPE.QUN;

/** `unlocked`: how many the role has of the same sort, neutral or of the other kingdoms. */
export function unlockPrice(troop: EliteForceRow, unlocked: number) {
	const factor = isNeutral(troop) ? 1 : 2;
	return {
		gold: factor * (900 + 100 * (unlocked + 1)),
		tallies: factor * 500 * (unlocked + 1),
	};
}

export function trainingCost(
	troop: EliteForceRow,
	step: EliteForceLvUpRow,
	country: number,
): Materials {
	const { value: id = TALLY, num = 0 } = step.Reward[0] ?? {};
	const factor = isNeutral(troop) ? 1.5 : troop.campId === country ? 1 : 2;
	return { id, num: Math.ceil(num * factor) };
}

export const isOwnMaterial = (troop: EliteForceRow, id: number) =>
	troop.exclusiveItems.split(",").map(Number).includes(id);

/** What it takes to reach the level of `step`. */
export const skillCost = (
	troop: EliteForceRow,
	step: EliteForceSkillRow,
): Materials[] =>
	SKILL_MATERIALS.map((id) => ({
		id,
		num: isOwnMaterial(troop, id) ? step.exclusiveItemNum : step.itemNum,
	}));

/** One entry for each material of which there is any. */
export function mergeMaterials(parts: readonly Materials[]): Materials[] {
	const sums = new Map<number, number>();
	for (const { id, num } of parts)
		if (num) sums.set(id, (sums.get(id) ?? 0) + num);
	return [...sums].map(([id, num]) => ({ id, num }));
}

/** What a reset gives back: the cost of all levels up to `level`, and of the skills' levels by slot. */
export function resetRefund(
	troop: EliteForceRow,
	reached: { level: number; skills: readonly number[]; country: number },
	levelRows: readonly EliteForceLvUpRow[],
	skillRows: readonly EliteForceSkillRow[],
): Materials[] {
	const { level, skills, country } = reached;
	return mergeMaterials([
		...levelRows
			.filter((step) => step.soldierId === troop.ident && step.level < level)
			.map((step) => trainingCost(troop, step, country)),
		...skillRows
			.filter((step) => step.level <= (skills[step.pos] ?? 0))
			.flatMap((step) => skillCost(troop, step)),
	]);
}

/** For each wanted type, whether the generals bring it. Each offered type serves once. */
export function matchTypes(
	wanted: readonly number[],
	offered: readonly number[],
): boolean[] {
	const pool = [...offered];
	return wanted.map((type) => {
		const at = type > 0 ? pool.indexOf(type) : -1;
		if (at >= 0) pool.splice(at, 1);
		return at >= 0;
	});
}

/** A dispatch's chance of success, in percent. */
export const fitRate = (grade: number, matches: number) =>
	50 + Math.floor((50 * matches) / grade);

/** A dispatch's reward with what the army office adds. */
export const raisedReward = (num: number, officeLevel: number) =>
	num + Math.floor((officeLevel * num) / 1000);
