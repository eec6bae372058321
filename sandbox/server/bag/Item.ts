import { isEquipment, isFlag } from "#core/enum/itemKinds";
import { EQUIPMENT_LOCK_TYPE as Lock } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { table } from "#sandbox/content/pack";
import type { ItemsRow } from "#static_data/Tables";

/** An item of a role. Things to wear stand alone, all else is stacked. */
export interface Item {
	/** The number under which this very item is known. */
	readonly id: number;
	/** Its row in the table of items. */
	readonly kind: number;
	level: number;
	/** The general who wears it, 0 for none. */
	general: number;
	count: number;
	/** Server time at which it is lost unless it is claimed; left out when it is kept for good. */
	expiresAt?: number;
	/** Where a solo weapon is worn or waits to be composed. */
	slot?: number;
	lock?: Lock;
	/** Server time at which unlocking ends. */
	unlocksAt?: number;
	/** A flag that the player has not looked at yet. */
	isNew?: boolean;
	/** Whole percents: critical hit, counter-attack, less damage. */
	rates?: [number, number, number];
	/** Levels of the stamps for attack, defence and soldiers, 0 for none. */
	stamps?: [number, number, number];
	refined?: Refined;
	/** A flag's effects in battle, the main one first; the values are fractions. */
	flagEffects?: { effect_type: number; effect_value: number }[];
}

/** Ids of attributes in the refine table, 0 for none. */
export interface Refined {
	first: number;
	second: number;
	/** The roll that waits for the player's decision. */
	offered: number;
	/** Place of the locked attribute: 1, 2, or 0 for none. */
	locked: number;
}

export function rowOf({ kind }: Pick<Item, "kind">): ItemsRow {
	const row = table("Items").Items[kind];
	if (!row) throw new Error(`no item ${kind}`);
	return row;
}

/** The sets of equipment that can be worn at this level, the best one first. */
export function setsUpTo(level: number): ItemsRow[][] {
	const rows = Object.values(table("Items").Items).filter(
		(row) => isEquipment(row) && row.needLevel <= level,
	);
	return [...new Set(rows.map(({ needLevel }) => needLevel))]
		.sort((a, b) => b - a)
		.map((needed) => rows.filter(({ needLevel }) => needLevel === needed));
}

export function lockOf({ lock = Lock.UNLOCK, unlocksAt = 0 }: Item): Lock {
	const isOver = lock === Lock.LOCKING && unlocksAt <= clock.serverUTCTime;
	return isOver ? Lock.UNLOCK : lock;
}

export const isLocked = (item: Item): boolean => lockOf(item) !== Lock.UNLOCK;

/** The main attribute and the soldiers that an item gives its wearer at its level. */
export function strengthOf(item: Item): { value: number; soldiers: number } {
	const row = rowOf(item);
	if (isFlag(row)) {
		const upgrade = table("BattleFlagUpgrade").BattleFlagUpgrade[item.level];
		const value = (row.effectValue * (upgrade?.upgradeEffect ?? 100)) / 100;
		return { value, soldiers: 0 };
	}
	const steps = item.level - 1;
	const [soldiers = { value: 0, increase: 0 }] = row.SubEffect;
	return {
		value: row.effectValue + (row.increase ?? 0) * steps,
		soldiers: soldiers.value + soldiers.increase * steps,
	};
}

/** The row of the refine table for this kind of equipment. */
export function refiningOf(item: Item) {
	const { type } = rowOf(item);
	return Object.values(table("Enchant").Enchant).find(
		({ itemType }) => itemType === type,
	);
}
