/*
 * Fills the bag of a role that starts with a past: worn sets for its first generals, spare items,
 * casting and refining materials, flags and extra cells. The bare import of the generals' past
 * makes that module run before this one, whose hook reads the members. Role level decides which
 * sets, flags and refined attributes are given, while the shop's level sets how far worn items are
 * strengthened.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import { isFlag, isJewelry } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { FIRST_STONES } from "#rules/stoneRules";
import { table } from "#sandbox/content/pack";
import type { ItemsRow } from "#static_data/Tables";
import { type Item, setsUpTo } from "../../bag/Item";
import { Feature } from "../../Feature";
import type { Role } from "../../Role";
import { buildingLevel } from "../city";
import "../generals/past";
import { membersOf } from "../generals/roster";
import { createItem, items } from "../items";

const {
	BATTLE_FLAG_OPEN_LEVEL,
	FORMATION_MAX_GENERAL,
	REFINE_EQUIPMENT_OPEN_LEVEL,
} = CommonConfig;
/** Generals who wear anything. */
const DRESSED = 8;
const REFINE_MATERIALS = [311, 312, 313];
const SPARE_FLAGS = 12;

/** Gives a role with a past the equipment of its level, and the means to improve it. */
export const armoury = new Feature("armoury");

armoury.past((role) => {
	const sets = setsUpTo(role.level);
	const cap = buildingLevel(role, BuildEnum.SHOP);
	for (const [rank, { id }] of membersOf(role).slice(0, DRESSED).entries()) {
		const isFighter = rank < FORMATION_MAX_GENERAL;
		// Fighters share a set in pairs: ranks 0 and 1 take sets[0], ranks 2 and 3 take sets[1].
		// The others take sets[3], or nothing when there are fewer sets.
		const set = sets[isFighter ? Math.floor(rank / 2) : 3] ?? [];
		for (const row of isFighter ? set : set.slice(0, 4)) {
			// Falls with rank and type: a cap of 60, rank 2 and type 3 give 60 - 8 - 10 - 3 = 39.
			// It never drops below 1.
			const level = Math.max(1, cap - 8 - 5 * rank - row.type);
			createItem(role, row.ident, { ...traits(role, row), general: id, level });
		}
	}
	// Spare items take odd types from the first set, even ones from the second, and so on in turn,
	// at levels 1, 13, 25 and up.
	for (const [age, set] of sets.slice(0, 6).entries())
		for (const row of set.filter(({ type }) => (type + age) % 2))
			createItem(role, row.ident, { level: 1 + 12 * age });
	giveMaterials(role);
	if (role.level >= BATTLE_FLAG_OPEN_LEVEL) giveFlags(role);
	items.of(role).cells += Math.floor(role.level / 4);
});

/** Rates, stamps and refined attributes of a well-kept item. */
function traits(role: Role, row: ItemsRow): Partial<Item> {
	const { type, hasNotch, qualityType } = row;
	if (!hasNotch) return {};
	const refined = {
		first: 1 + (type % 3),
		second: isJewelry(row) ? 5 : 0,
		offered: 0,
		locked: 0,
	};
	// Type 4 of quality 5 gets rates 1, 2, 0 and stamps 5, 3, 0; only odd types get a third stamp
	// or refined attributes.
	return {
		rates: [type % 3, (type + 1) % 3, (type + 2) % 3],
		stamps: [qualityType, qualityType - 2, type % 2 ? qualityType - 1 : 0],
		refined:
			role.level >= REFINE_EQUIPMENT_OPEN_LEVEL && type % 2
				? refined
				: undefined,
	};
}

function giveMaterials(role: Role): void {
	const casts = table("ItemCast").Cast.filter(
		({ levelLimit }) => levelLimit <= role.level,
	);
	// Several casts may ask for the same material; the set gives it once.
	const kinds = new Set(
		casts.flatMap(({ itemId1 }) => (itemId1 > 0 ? itemId1 : [])),
	);
	for (const kind of kinds) createItem(role, kind, { count: 6 });
	if (role.level >= REFINE_EQUIPMENT_OPEN_LEVEL)
		for (const kind of REFINE_MATERIALS) createItem(role, kind, { count: 40 });
	// Nothing up to level 110; level 130 gives 4000 of each jade.
	const jade = Math.max(0, role.level - 110) * 200;
	role.gain(
		{ type: Kind.PURPLE_JADE, num: jade },
		{ type: Kind.ORANGE_JADE, num: jade },
		{ type: Kind.EXPLOIT, num: role.level * 100 },
		...FIRST_STONES.flatMap((first, i) => [
			{ type: Kind.ATTSTONE, id: first, num: Math.floor(role.level / (4 + i)) },
			{ type: Kind.ATTSTONE, id: first + 1, num: 7 - 2 * i },
		]),
	);
}

function giveFlags(role: Role): void {
	const rows = Object.values(table("Items").Items).filter(isFlag);
	const fighters = membersOf(role).slice(0, FORMATION_MAX_GENERAL);
	for (const [rank, { id }] of fighters.entries()) {
		// Counts from the end in steps of three: the last row at level 7, then the fourth from the
		// end at level 6.
		const row = rows.at(-1 - 3 * rank);
		if (row) createItem(role, row.ident, { general: id, level: 7 - rank });
	}
	for (const [i, { ident }] of rows.slice(0, SPARE_FLAGS).entries())
		createItem(role, ident, { level: i % 4 });
	role.gain({ type: Kind.CLOTH, num: 60_000 });
}
