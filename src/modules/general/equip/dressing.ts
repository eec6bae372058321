/*
 * Holds the rules shared by the slots, the bag and the dressing key: which slots exist, what is
 * worn, and which items would be better. `putOn` and `takeOff` check a condition locally and then
 * only send a request, so the cache doesn't change until the server answers.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { CommonConfig } from "#core/config/CommonConfig";
import { EQUIP_TYPE, ITEM_TYPE } from "#core/enum/ItemEnum";
import { isFlag } from "#core/enum/itemKinds";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** The item types of a general's slots, in their order. */
export const SLOT_TYPES: readonly number[] = Object.values(EQUIP_TYPE);

export const hasSlot = (type: number): boolean =>
	type !== ITEM_TYPE.ITEM_FLAG ||
	app.role.level >= CommonConfig.BATTLE_FLAG_OPEN_LEVEL;

/**
 * Gives null both for a general without any equipment and for an empty slot.
 */
export const wornItem = (general: number, type: number) =>
	app.role.equipment.getEquipsByGeneralID(general)?.get(type) ?? null;

export function putOn(item: EquipmentData, genaral_id: number): void {
	if (item.needLvl > app.role.level) warn(lang("eq.error1", item.needLvl));
	else send(P.C_2_S_EQUIP_ITEM, { genaral_id, item_id: item.dbId });
}

/**
 * The wearer is taken from the item itself, so it has to be an item that is worn.
 */
export function takeOff(item: EquipmentData): void {
	const { generalId: genaral_id, dbId: item_id } = item;
	// Flags have a bag of their own.
	if (!isFlag(item) && app.role.remainWareHouse <= 0)
		warn(lang("eq.uneqfailed"));
	else send(P.C_2_S_UNEQUIP_ITEM, { genaral_id, item_id });
}

/** For each type, the best item of the bag if it beats what the general wears. */
export function betterItems(general: number): EquipmentData[] {
	const best = new Map<number, EquipmentData>();
	for (const type of SLOT_TYPES.filter(hasSlot)) {
		const worn = wornItem(general, type);
		// The worn item enters as the first rival, so an item of the bag has to beat it and not
		// merely match it.
		if (worn) best.set(type, worn);
	}
	for (const item of app.role.equipment.equipBagList.values()) {
		if (item.isTemporary || item.needLvl > app.role.level) continue;
		const rival = best.get(item.type);
		// Quality decides, and level counts only between equals. Quality 4 at level 1 against
		// quality 3 at level 9 gives 1 and wins; at equal quality, level 2 against level 5 gives
		// -3 and loses.
		const lead =
			rival &&
			(item.qualityType - rival.qualityType || item.level - rival.level);
		// `undefined` means that the type has no rival yet. A lead of 0 keeps the item found
		// earlier.
		if (lead === undefined || lead > 0) best.set(item.type, item);
	}
	// Worn items that kept their place carry a `generalId` and drop out, which leaves the ones to
	// put on.
	return [...best.values()].filter(({ generalId }) => !generalId);
}
