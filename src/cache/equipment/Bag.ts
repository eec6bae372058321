import { Awaited } from "#cache/Awaited";
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import {
	isCastMaterial,
	isFlag,
	isSoloWeapon,
	isWearable,
} from "#core/enum/itemKinds";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Formula } from "#rules/Formula";
import { EquipmentData, type ItemRecord } from "./EquipmentData";

export type Items = Map<number, EquipmentData>;

/** The role's items by the server's ids, sorted into overlapping lists. Keeps the count of used warehouse cells. */
export abstract class Bag extends Cache {
	readonly allEquipList: Items = new Map();
	/** What can be worn, flags too: worn items first, then the best. */
	equipList: Items = new Map();
	/** What each general wears, by `ITEM_TYPE`. */
	readonly equipWearList = new Map<number, Items>();
	/** What could be worn but is not. */
	readonly equipBagList: Items = new Map();
	readonly flagsBagList: Items = new Map();
	/** The warehouse. */
	readonly storeItemsList: Items = new Map();
	/** Materials for casting by the id of their row; of several stacks the last. */
	readonly castItemList: Items = new Map();
	soloWeaponsBagList: Items = new Map();
	/** Flags, and all that is neither worn nor a weapon. */
	readonly itemList: Items = new Map();
	protected readonly awaited = new Awaited(EquipmentData);

	getEquipsByGeneralID(general: number): Items | null {
		return this.equipWearList.get(general) ?? null;
	}

	/** Whether the bags have room for all that the general wears. */
	canUndress(general: number): boolean {
		const worn = [...(this.equipWearList.get(general)?.values() ?? [])];
		const flags = worn.filter(isFlag).length;
		const hasFlagRoom = this.flagsBagList.size < Formula.maxFlagNum();
		const cells = Math.max(0, app.role.remainWareHouse);
		return (!flags || hasFlagRoom) && worn.length - flags <= cells;
	}

	/** Unworn items of a kind. */
	getEquipsByType(kind: number): Items {
		return new Map(
			[...this.equipBagList].filter(([, { type }]) => type === kind),
		);
	}

	/** Who wears the item, 0 for nobody. */
	getGeneralByEquipID(dbId: number): number {
		return this.equipList.get(dbId)?.generalId ?? 0;
	}

	/** Adds an item, or replaces the one of that id. Without sorting, the caller calls `tidy` after the last one. */
	addItem(record: ItemRecord, sorts = true): EquipmentData {
		const dbId = record.ep_db_id;
		const replaced = this.equipList.get(dbId);
		if (replaced) this.unplace(replaced);
		const item = this.awaited.take(dbId);
		item.updateBaseInfo(record);
		this.allEquipList.set(dbId, item);
		if (isWearable(item)) this.equipList.set(dbId, item);
		if (isCastMaterial(item)) this.castItemList.set(item.id, item);
		if (isSoloWeapon(item)) this.soloWeaponsBagList.set(dbId, item);
		if (item.type > ITEM_TYPE.ITEM_ARMOUR) this.itemList.set(dbId, item);
		this.place(item);
		if (sorts) this.tidy();
		return item;
	}

	/** Takes an item away; of casting materials one piece. */
	deleteItem(dbId: number): void {
		const item = this.allEquipList.get(dbId);
		if (!item || (isCastMaterial(item) && --item.leftNum > 0)) return;
		this.remove(item);
		if (isWearable(item)) events.emit(EventEnum.REFRESH_EQUIPMENT_LIST);
	}

	/** Hands what a general wears to his successor, or puts it back into the bags when there is none. */
	passOn(general: number, successor: number): void {
		const worn = this.equipWearList.get(general);
		if (!worn?.size || general === successor) return;
		for (const item of [...worn.values()]) this.move(item, successor);
		this.equipWearList.delete(general);
	}

	/** Counts the used cells of the warehouse; temporary items take none. */
	updateUsedWarehouseNum(): void {
		let used = 0;
		for (const { expireTime } of this.storeItemsList.values())
			if (expireTime < 0) used++;
		app.role.usedWarehouseNum = used;
	}

	sortSoloWeaponList(): void {
		this.soloWeaponsBagList = sorted(
			this.soloWeaponsBagList,
			(a, b) => b.jsonLevel - a.jsonLevel || b.dbId - a.dbId,
		);
	}

	/** Sorts and counts after items were added. */
	protected tidy(): void {
		this.equipList = sorted(
			this.equipList,
			(a, b) =>
				b.generalId - a.generalId ||
				b.qualityType - a.qualityType ||
				b.needLvl - a.needLvl ||
				b.type - a.type,
		);
		this.updateUsedWarehouseNum();
	}

	/** Puts an item on a general, or with 0 back into the bags. */
	protected move(item: EquipmentData, general: number): void {
		this.unplace(item);
		item.generalId = general;
		this.place(item);
		this.updateUsedWarehouseNum();
	}

	/** Takes an item, or a whole stack, out of every list. */
	protected remove(item: EquipmentData): void {
		this.unplace(item);
		for (const list of this.inventories) list.delete(item.dbId);
		if (this.castItemList.get(item.id) === item) {
			this.castItemList.delete(item.id);
			for (const other of this.itemList.values())
				if (other.id === item.id) this.castItemList.set(item.id, other);
		}
		this.updateUsedWarehouseNum();
	}

	/** Begins a new load. */
	protected clear(): void {
		this.awaited.keep(this.allEquipList);
		for (const list of [...this.inventories, ...this.shelves]) list.clear();
		this.equipWearList.clear();
		this.castItemList.clear();
	}

	protected wornBy(general: number): Items {
		const worn = this.equipWearList.get(general) ?? new Map();
		this.equipWearList.set(general, worn);
		return worn;
	}

	/** Lists that hold an item wherever it is. */
	private get inventories(): Items[] {
		const { allEquipList, equipList, soloWeaponsBagList, itemList } = this;
		return [allEquipList, equipList, soloWeaponsBagList, itemList];
	}

	/** Lists that hold an item while nobody wears it. */
	private get shelves(): Items[] {
		return [this.equipBagList, this.flagsBagList, this.storeItemsList];
	}

	private place(item: EquipmentData): void {
		const { dbId, generalId } = item;
		if (generalId > 0) {
			if (isWearable(item)) this.wornBy(generalId).set(item.type, item);
			return;
		}
		if (isWearable(item)) this.equipBagList.set(dbId, item);
		if (isFlag(item)) this.flagsBagList.set(dbId, item);
		else if (!isSoloWeapon(item) && !isInSlot(dbId))
			this.storeItemsList.set(dbId, item);
	}

	private unplace(item: EquipmentData): void {
		for (const list of this.shelves) list.delete(item.dbId);
		const worn = this.equipWearList.get(item.generalId);
		if (worn?.get(item.type) === item) worn.delete(item.type);
	}
}

function sorted(
	items: Items,
	order: (a: EquipmentData, b: EquipmentData) => number,
): Items {
	return new Map([...items].sort(([, a], [, b]) => order(a, b)));
}

/** It lies in one of the slots for solo weapons. */
const isInSlot = (dbId: number) =>
	app.role.gfItemId.includes(dbId) || app.role.compItemId.includes(dbId);
