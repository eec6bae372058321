import { LEVELS_A_RANK } from "#rules/weaponRules";
import type { ExclusiveWeaponRow, StepEffectsTable } from "#static_data/Tables";
import type { Effect } from "../generals/influences";

/** The rank, from 1, and the level, from 0, that so many steps reach; the first step wakes a weapon or a soul seal. */
export const standOf = (steps: number) => ({
	rank: Math.ceil(steps / LEVELS_A_RANK),
	level: steps ? (steps - 1) % LEVELS_A_RANK : 0,
});

/** All that so many steps give. */
export function stepEffects(
	gains: StepEffectsTable,
	row: Pick<ExclusiveWeaponRow, "attackType" | "attr1" | "attr2" | "attr3">,
	steps: number,
): Effect[] {
	const types = [row.attr1, row.attr2, row.attr3];
	return Array.from({ length: steps }, (_, i) => standOf(i + 1)).flatMap(
		({ rank, level }) => [
			...(gains.Attr[0]?.Rank[rank]?.Level[level]?.Attr ?? []).map(
				({ effectType, value }) => ({
					effectType: types[effectType - 1] ?? 0,
					value,
				}),
			),
			...(gains.Eff[row.attackType]?.Rank[rank]?.Level[level]?.Eff ?? []),
		],
	);
}
