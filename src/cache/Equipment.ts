import { Cache } from "#cache/Cache";
import { EquipmentData, type ItemRecord } from "#cache/equipment/EquipmentData";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";

type Items = Map<number, EquipmentData>;
type Change = ReceivedRecord<typeof P.S_2_C_ITEM_CHAGE_RES>;

/** Answers to putting an item on or taking it off. */
const CHANGE = { EQUIP: 0, FULL_1: 1, UN_EQUIP: 2, FULL_2: 3 } as const;
const ALL_ITEMS = CommonConfig.GENERAL_MAX_VALUE_ID;

const isFlag = ({ type }: EquipmentData) => type === ITEM_TYPE.ITEM_FLAG;
const isWearable = (item: EquipmentData) =>
	isFlag(item) ||
	(item.type >= ITEM_TYPE.ITEM_WEAPON && item.type <= ITEM_TYPE.ITEM_JEWELRY);
const isSoloWeapon = ({ type }: EquipmentData) =>
	type >= ITEM_TYPE.ITEM_HIDDEN_WEAPON && type <= ITEM_TYPE.ITEM_ARMOUR;
const isCastMaterial = ({ type }: EquipmentData) =>
	type === ITEM_TYPE.ITEM_CAST_MATERIALS;

/** All items of the role, by the server's ids: in the bags, in the warehouse, and worn by its generals. */
export class Equipment extends Cache {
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
	/** Materials for casting by the id of their row. */
	readonly castItemList: Items = new Map();
	soloWeaponsBagList: Items = new Map();
	/** Flags, and all that is neither worn nor a weapon. */
	readonly itemList: Items = new Map();

	constructor() {
		super("Equipment");
		this.onLoad();
		this.onItems();
	}

	getEquipsByGeneralID(general: number): Items | null {
		return this.equipWearList.get(general) ?? null;
	}

	/** Unworn items of a kind. */
	getEquipsByType(kind: number): Items {
		return new Map(
			[...this.equipBagList].filter(([, { type }]) => type === kind),
		);
	}

	addItem(record: ItemRecord, sorts = true): EquipmentData {
		const item = new EquipmentData();
		item.updateBaseInfo(record);
		const { dbId, id, generalId } = item;
		if (isWearable(item)) {
			if (generalId > 0) this.wornBy(generalId).set(item.type, item);
			else this.putIntoBag(item);
			this.equipList.set(dbId, item);
			if (sorts) this.sortEquipment();
		} else if (isCastMaterial(item)) this.castItemList.set(id, item);
		else if (isSoloWeapon(item)) this.soloWeaponsBagList.set(dbId, item);
		if (item.type > ITEM_TYPE.ITEM_ARMOUR) this.itemList.set(dbId, item);
		this.allEquipList.set(dbId, item);
		if (isStored(item)) {
			this.storeItemsList.set(dbId, item);
			if (sorts) this.updateUsedWarehouseNum();
		}
		return item;
	}

	/** Takes an item that nobody wears away; of casting materials one piece. */
	deleteItem(dbId: number): void {
		const item = this.allEquipList.get(dbId);
		if (!item) return;
		if (isCastMaterial(item)) {
			this.useCastMaterial(item);
			return;
		}
		if (isWearable(item)) {
			this.equipList.delete(dbId);
			events.emit(EventEnum.REFRESH_EQUIPMENT_LIST);
			this.equipBagList.delete(dbId);
		} else this.soloWeaponsBagList.delete(dbId);
		this.forget(dbId);
		this.updateUsedWarehouseNum();
	}

	/** Hands what a general wears to his successor, or puts it back into the bags when there is none. */
	passOn(general: number, successor: number): void {
		const worn = this.equipWearList.get(general);
		if (!worn?.size) return;
		for (const item of worn.values()) {
			item.generalId = successor;
			if (successor <= 0) this.putBack(item);
		}
		if (successor > 0) this.equipWearList.set(successor, worn);
		this.equipWearList.delete(general);
	}

	/** Counts the used cells of the warehouse; items that last a while only take none. */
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

	private onLoad(): void {
		// After a lost connection the role may own other things than before.
		this.on(P.S_2_C_EQUIPMENT_LOADALL_BEGIN, () => this.clear());
		this.on(P.S_2_C_EQUIPMENT_LOADALL, ({ data_len, pp }) => {
			pp.end = data_len + 2;
			while (pp.remaining > 0)
				this.addItem(
					{
						ep_db_id: pp.readUInt(),
						ep_id: pp.readUShort(),
						ep_fighter_id: pp.readUShort(),
						ep_expire_time: pp.readInt(),
						bind_type: pp.readChar(),
						ep_level: pp.readUShort(),
						is_new: pp.readChar(),
						left_num: pp.readInt(),
					},
					false,
				);
			this.sortEquipment();
			this.updateUsedWarehouseNum();
		});
		this.on(P.S_2_C_EQUIPMENT_LOADALL_END, () => {
			this.sortSoloWeaponList();
			events.emit(EventEnum.EQUIP_LOAD_FINISHED, true);
		});
	}

	private clear(): void {
		for (const items of [
			this.allEquipList,
			this.equipList,
			this.equipWearList,
			this.equipBagList,
			this.flagsBagList,
			this.storeItemsList,
			this.castItemList,
			this.soloWeaponsBagList,
			this.itemList,
		])
			items.clear();
	}

	private onItems(): void {
		this.on(P.S_2_C_ADD_NEW_EQUIPMENT, (record) => {
			const item = this.addItem(record);
			events.emit(EventEnum.EQUIP_ADD_NEW_EQUIPMENT, item);
			const isGift = item.type === ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX;
			if (isGift && item.expireTime <= 0)
				openView(ViewModule.COLLECTED_GENERAL_VIEW, item.dbId);
		});
		this.on(P.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, (record) => {
			const item = this.allEquipList.get(record.ep_db_id);
			if (!item) return;
			item.updateSingleEquipment(record);
			events.emit(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, item);
			if (item.isNew) events.emit(EventEnum.EQUIP_FLAG_SHOW_NEW);
		});
		this.on(P.S_2_C_EQUIPMENT_ACTION, ({ ret, ep_db_id, ep_level }) => {
			const item = this.allEquipList.get(ep_db_id);
			if (ret !== 0 || !item) return;
			item.level = ep_level;
			send(P.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id });
		});
		this.on(P.S_2_C_EQUIPMENT_DELETE, ({ ep_db_id, left_num }) => {
			const item = this.storeItemsList.get(ep_db_id);
			if (!item) return;
			if (left_num > 0 && left_num !== item.leftNum) item.leftNum = left_num;
			else this.takeFromStore(item);
			events.emit(EventEnum.EQUIP_LOAD_FINISHED);
			events.emit(EventEnum.EQUIP_DELETE_FINISHED, item);
		});
		this.on(P.S_2_C_ITEM_CHAGE_RES, (change) => {
			if (change.ret === CHANGE.EQUIP) this.putOn(change);
			else if (change.ret === CHANGE.UN_EQUIP) this.takeOff(change);
			else if (change.ret === CHANGE.FULL_1 || change.ret === CHANGE.FULL_2)
				warn(lang("eq.uneqfailed"));
		});
	}

	private putOn({ genaral_id, req_item_id, effect_item_id }: Change): void {
		const item = this.equipList.get(req_item_id);
		if (!item) return;
		const worn = this.wornBy(genaral_id);
		const displaced = this.equipList.get(effect_item_id);
		if (displaced) this.unwear(displaced, worn);
		item.generalId = genaral_id;
		this.equipBagList.delete(item.dbId);
		this.flagsBagList.delete(item.dbId);
		this.storeItemsList.delete(item.dbId);
		worn.set(item.type, item);
		app.role.usedWarehouseNum--;
		events.emit(EventEnum.EQUIP_INSTALL_EQUIPMENT, {
			equip_data: item,
			type: item.type,
			general_id: genaral_id,
		});
	}

	private takeOff({ genaral_id, req_item_id, effect_item_id }: Change): void {
		const worn = this.equipWearList.get(genaral_id);
		const all = req_item_id === ALL_ITEMS && effect_item_id === ALL_ITEMS;
		const one = this.equipList.get(req_item_id);
		const items = all ? [...(worn?.values() ?? [])] : one ? [one] : [];
		const [first] = items;
		if (!worn || !first) return;
		for (const item of items) this.unwear(item, worn);
		events.emit(EventEnum.EQUIP_UNINSTALL_EQUIPMENT, {
			id: all ? ALL_ITEMS : first.dbId,
			type: all ? ALL_ITEMS : first.type,
			equip_data: first,
			general_id: genaral_id,
		});
	}

	private unwear(item: EquipmentData, worn: Items): void {
		item.generalId = 0;
		worn.delete(item.type);
		this.putBack(item);
	}

	/** An item that was worn needs a place again. */
	private putBack(item: EquipmentData): void {
		this.putIntoBag(item);
		if (!isFlag(item)) this.storeItemsList.set(item.dbId, item);
		app.role.usedWarehouseNum++;
	}

	private putIntoBag(item: EquipmentData): void {
		this.equipBagList.set(item.dbId, item);
		if (isFlag(item)) this.flagsBagList.set(item.dbId, item);
	}

	private takeFromStore(item: EquipmentData): void {
		this.storeItemsList.delete(item.dbId);
		this.equipList.delete(item.dbId);
		this.equipBagList.delete(item.dbId);
		if (isSoloWeapon(item)) this.soloWeaponsBagList.delete(item.dbId);
		else if (item.expireTime <= 0) app.role.usedWarehouseNum--;
	}

	private useCastMaterial({ dbId, id }: EquipmentData): void {
		const stack = this.castItemList.get(id);
		if (!stack || !this.storeItemsList.has(dbId) || --stack.leftNum > 0) return;
		this.forget(dbId);
		this.castItemList.delete(id);
	}

	private forget(dbId: number): void {
		this.itemList.delete(dbId);
		this.storeItemsList.delete(dbId);
		this.allEquipList.delete(dbId);
	}

	private wornBy(general: number): Items {
		let worn = this.equipWearList.get(general);
		if (!worn) {
			worn = new Map();
			this.equipWearList.set(general, worn);
		}
		return worn;
	}

	private sortEquipment(): void {
		this.equipList = sorted(
			this.equipList,
			(a, b) =>
				b.generalId - a.generalId ||
				b.qualityType - a.qualityType ||
				b.needLvl - a.needLvl ||
				b.type - a.type,
		);
	}
}

function sorted(
	items: Items,
	order: (a: EquipmentData, b: EquipmentData) => number,
): Items {
	return new Map([...items].sort(([, a], [, b]) => order(a, b)));
}

/** Whether the item lies in the warehouse: not worn, no flag, no solo weapon, in no slot. */
function isStored(item: EquipmentData): boolean {
	const { gfItemId, compItemId } = app.role;
	return !(
		item.generalId > 0 ||
		isFlag(item) ||
		isSoloWeapon(item) ||
		gfItemId.includes(item.dbId) ||
		compItemId.includes(item.dbId)
	);
}

interface WornItem {
	readonly equip_data: EquipmentData;
	/** An `ITEM_TYPE`. */
	readonly type: number;
	readonly general_id: number;
}

declare module "#framework/events" {
	interface EventPayloads {
		/** True at the end of the load. */
		[EventEnum.EQUIP_LOAD_FINISHED]: true | undefined;
		[EventEnum.EQUIP_ADD_NEW_EQUIPMENT]: EquipmentData;
		[EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT]: EquipmentData;
		[EventEnum.EQUIP_DELETE_FINISHED]: EquipmentData;
		[EventEnum.EQUIP_INSTALL_EQUIPMENT]: WornItem;
		[EventEnum.EQUIP_UNINSTALL_EQUIPMENT]: WornItem & { readonly id: number };
	}
}
