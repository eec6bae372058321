/*
 * Applies the server's answers about items to the bag and then emits events for the screens. The
 * constructor registers handlers in groups: the full load, stock, values, refining and wearing.
 * Most handlers look an item up by its database id, ignore an unknown one, change or move it, and
 * emit last, so that listeners find the bag already updated. Requests whose answers don't say what
 * was asked are queued when they are sent and taken from the queue when the answer comes.
 * Questions about who drops an item are passed on to a separate lookup.
 */
import { Bag } from "#cache/equipment/Bag";
import {
	DropSources,
	type EquipmentLinkData,
} from "#cache/equipment/DropSources";
import { type EquipmentData, PERMANENT } from "#cache/equipment/EquipmentData";
import { watchCells } from "#cache/equipment/warehouseCells";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import {
	EQUIP_CHANGE_RES,
	FLAG_UPGRADE_RES,
	ITEM_TYPE,
} from "#core/enum/ItemEnum";
import { isFlag } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { BagEntry } from "#network/protocol/equipment";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { decode } from "#network/RecordCodec";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { DialogOpener } from "#utils/DialogOpener";
import { tellRefusal } from "#utils/refusal";
import { openView, warn } from "#utils/ui";

type Change = ReceivedRecord<typeof P.S_2_C_ITEM_CHAGE_RES>;
type Purchase = ReceivedRecord<typeof P.S_2_C_BUY_EQUIPMENT>;
type Cast = ReceivedRecord<typeof P.S_2_C_ETCHED_HOUSE_CASTING>;

/**
 * Picked from the class so that Object.assign can copy an exchange straight onto the fields of the
 * same names.
 */
type Exchange = Pick<
	Equipment,
	"exchangeGeneralId1" | "exchangeGeneralId2" | "exchangeFlag"
>;

const { SUCCESS } = ServerRetEnum;
/**
 * As both item ids of a change it means everything that the general wears. The uninstall event
 * passes it on as id and type.
 */
const ALL_ITEMS = CommonConfig.GENERAL_MAX_VALUE_ID;

const tellUnsold = () => warn(lang("area.sell") + lang("lk.appiont.text5"));

/** What has come of strengthening an item. */
export const levelOutcome = ({ name }: EquipmentData, key: string): string =>
	`${lang("dialog.intensify.text2")}[${name}]${lang(key)}`;

/**
 * Without the item there is no name to put into the message, so the general refusal is shown
 * instead.
 */
const tellLevelFailure = (item?: EquipmentData) =>
	item ? warn(levelOutcome(item, "dialog.intensify.text4")) : tellRefusal();

/**
 * The role's items. Every answer that changes one is applied here, whichever
 * screen asked and whether or not it is still open.
 */
export class Equipment extends Bag {
	/** The generals of the exchange that was asked for or answered last. */
	exchangeGeneralId1 = 0;
	exchangeGeneralId2 = 0;
	/** 1: their flags are exchanged too. */
	exchangeFlag = 0;
	/** Levels that were asked for and not answered yet, whichever window asked. */
	readonly levelsAsked = new Asked<{ dbId: number; levels: number }>();

	private readonly drops = new DropSources();
	/** Exchanges that are on their way; their answers don't name them. */
	private readonly exchanges = new Asked<Exchange>();

	constructor() {
		super("Equipment");
		this.watchLoad();
		this.watchStock();
		this.watchValues();
		this.watchRefining();
		this.watchWearing();
		watchCells(this.on);
		this.on(P.S_2_C_MEDAL_GET, ({ medalId }) => {
			// The reward view is not opened while the guide is running.
			if (!app.guide.isGuideStart)
				openView(V.GENERAL_SEAL_REWARD_VIEW, medalId);
		});
	}

	/** Drop sources found so far, by `ITEM_TYPE`. */
	get dropEquipments(): ReadonlyMap<number, EquipmentLinkData[]> {
		return this.drops.byKind;
	}

	/** Lets two generals exchange what they wear. */
	askExchange(exchange: Exchange): void {
		Object.assign(this, exchange);
		const request = send(P.C_2_S_EXCHANGE_ITEM, {
			generalId1: exchange.exchangeGeneralId1,
			generalId2: exchange.exchangeGeneralId2,
			exchangeFlag: exchange.exchangeFlag,
		});
		// Queued together with its request, because the answer handler needs the two generals
		// again and reads nothing but a result code from the message.
		this.exchanges.add(exchange, request);
	}

	/** Who drops the item of that row. */
	getLinkData(id: number): Promise<EquipmentLinkData[]> {
		return this.drops.ofItem(id);
	}

	getSkillLinkData(skill: number): Promise<EquipmentLinkData[]> {
		return this.drops.ofSkill(skill);
	}

	/** Who drops any item of a kind. */
	getEquipmentsTypeById(
		kind: number,
		passedOnly = false,
	): Promise<EquipmentLinkData[]> {
		return this.drops.ofKind(kind, passedOnly);
	}

	getdropEquipmentData(
		kind: number,
		passedOnly = false,
	): Promise<EquipmentLinkData[]> {
		return this.getEquipmentsTypeById(kind, passedOnly);
	}

	/** Starts the lookup for every kind; the lists go on filling after the answer. */
	async getDropEquipmentsType(): Promise<Equipment["dropEquipments"]> {
		return this.drops.ofAllKinds();
	}

	private watchLoad(): void {
		// After a lost connection the role may own other things than before.
		this.on(P.S_2_C_EQUIPMENT_LOADALL_BEGIN, () => this.clear());
		// Adds to the bag without clearing it, which happens at BEGIN, so the load may be spread
		// over several of these messages.
		this.on(P.S_2_C_EQUIPMENT_LOADALL, ({ data_len, pp }) => {
			// Must be set before the loop, which decodes entries until nothing remains before this
			// end. A data_len of 40 puts the end at 42.
			pp.end = data_len + 2;
			while (pp.remaining > 0) this.addItem(decode(BagEntry, pp), false);
			this.tidy();
		});
		// Sorting and counting wait for the last entry, so they run once per load. The payload
		// true sets this event apart from the one after a deletion, which carries none.
		this.on(P.S_2_C_EQUIPMENT_LOADALL_END, () => {
			this.sortSoloWeaponList();
			this.updateUsedWarehouseNum();
			events.emit(EventEnum.EQUIP_LOAD_FINISHED, true);
		});
	}

	/** Items that come and go. */
	private watchStock(): void {
		this.on(P.S_2_C_ADD_NEW_EQUIPMENT, (record) => {
			const item = this.addItem(record);
			item.isNew = isFlag(item);
			events.emit(EventEnum.EQUIP_ADD_NEW_EQUIPMENT, item);
			const isGift = item.type === ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX;
			// A temporary box doesn't open the view.
			if (isGift && !item.isTemporary)
				DialogOpener.show(V.COLLECTED_GENERAL_VIEW, item.dbId);
		});
		this.on(P.S_2_C_EQUIPMENT_DELETE, ({ ep_db_id, left_num }) => {
			const item = this.storeItemsList.get(ep_db_id);
			if (!item) return;
			// A new positive count shrinks or grows the stack; everything else removes the item.
			// With 5 in the stack, 3 left sets it to 3, while 0 left, or 5 again, takes it out.
			if (left_num > 0 && left_num !== item.leftNum) item.leftNum = left_num;
			else this.remove(item);
			events.emit(EventEnum.EQUIP_LOAD_FINISHED);
			events.emit(EventEnum.EQUIP_DELETE_FINISHED, item);
		});
		this.on(P.S_2_C_DRAW_EQUIPMENT, ({ ret, ep_db_id }) => {
			if (ret !== SUCCESS) return;
			const item = this.allEquipList.get(ep_db_id);
			if (!item) return;
			// Drawing an item ends its time limit, so the used places of the warehouse are counted
			// again right after.
			item.expireTime = PERMANENT;
			this.updateUsedWarehouseNum();
		});
		this.on(
			P.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE,
			({ ret, ep_db_id, left_num }) => {
				if (ret !== SUCCESS) return tellUnsold();
				const item = this.allEquipList.get(ep_db_id);
				if (!item) return;
				// Worked out before leftNum is overwritten. Going from 5 to 2 gives 3 sold; when
				// the difference is 0, as with a count that already matched, it is reported as 1.
				const sold = item.leftNum - left_num || 1;
				item.leftNum = left_num;
				if (left_num <= 0) this.remove(item);
				events.emit(EventEnum.EQUIP_SOLD, { item, sold });
			},
		);
		this.on(P.S_2_C_BATTLE_FLAG_SELL, (record) => {
			if (record.ret === SUCCESS) this.onSellEquipment(record);
			else tellUnsold();
		});
		this.on(P.S_2_C_BUY_EQUIPMENT, (record) => this.onBuyEquipment(record));
		this.on(P.S_2_C_ETCHED_HOUSE_CASTING, (record) => this.onCast(record));
	}

	private watchValues(): void {
		this.on(P.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, (record) => {
			const item = this.allEquipList.get(record.ep_db_id);
			// Values can arrive for an item that the bag doesn't hold. They are then written to
			// the object that is expected under this id, and no event is emitted.
			const known = item ?? this.awaited.expect(record.ep_db_id);
			known.updateSingleEquipment(record);
			if (!item) return;
			events.emit(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, item);
			if (item.isNew) events.emit(EventEnum.EQUIP_FLAG_SHOW_NEW);
		});
		this.on(P.S_2_C_EQUIPMENT_ACTION, ({ ret, ep_db_id, ep_level }) => {
			// Comes before all the returns, since a refusal answers a request too. Otherwise its
			// levels would go on counting as asked for.
			this.levelsAsked.take();
			const item = this.allEquipList.get(ep_db_id);
			if (ret !== SUCCESS) return tellLevelFailure(item);
			if (!item) return;
			item.updateLevel(ep_level);
			// The answer brings only the new level. The other values are asked for, and the
			// screens hear of the change from the handler of that record.
			send(P.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id });
		});
		this.on(P.S_2_C_BATTLE_FLAG_UPGRADE, ({ ret, eqId, eqLevel }) => {
			const flag = this.equipList.get(eqId);
			// A demotion is told as a warning but still changes the level, so it goes on like an
			// upgrade. Other results leave the flag untouched.
			const isDemoted = ret === FLAG_UPGRADE_RES.DEMOTED;
			if (!isDemoted && ret !== FLAG_UPGRADE_RES.UPGRADED)
				return tellLevelFailure(flag);
			if (!flag) return;
			if (isDemoted) warn(levelOutcome(flag, "dialog.intensify.text29"));
			flag.updateLevel(eqLevel);
			events.emit(EventEnum.FLAG_UPDATE_INFO, { ep_level: eqLevel });
		});
		this.on(P.S_2_C_EQUIP_BIND, ({ eqid, leavetime, bindtype }) => {
			const item = this.allEquipList.get(eqid);
			if (!item) return;
			item.updateLockType(leavetime, bindtype);
			events.emit(EventEnum.EQUIP_BIND_EQUIPMENT);
		});
		this.on(P.S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW, (record) => {
			const item = this.allEquipList.get(record.ident);
			if (!item) return;
			item.updateNewInfo(record);
			events.emit(EventEnum.EQUIP_CHANGE_NEW);
		});
	}

	private watchRefining(): void {
		this.on(P.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, (record) => {
			const item = this.equipList.get(record.eqId);
			if (!item) return;
			item.updateRefineInfo(record);
			events.emit(EventEnum.EQUIP_REFINE_NET_BACK);
		});
		this.on(P.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK, ({ eqId, num }) => {
			const item = this.equipList.get(eqId);
			if (!item) return;
			item.lockAttr = num;
			events.emit(EventEnum.EQUIP_REFINE_NET_BACK);
		});
		this.on(P.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS, ({ item: materials }) => {
			for (const { eqId, num } of materials) {
				const stack = this.castItemList.get(eqId);
				if (!stack) continue;
				// The message gives what is left of a material, not what was used up, so the count
				// is replaced and a stack at 0 goes.
				stack.leftNum = num;
				if (num <= 0) this.remove(stack);
			}
		});
	}

	private watchWearing(): void {
		const { EQUIP, UN_EQUIP, FULL_1, FULL_2 } = EQUIP_CHANGE_RES;
		this.on(P.S_2_C_ITEM_CHAGE_RES, (change) => {
			if (change.ret === EQUIP) this.putOn(change);
			else if (change.ret === UN_EQUIP) this.takeOff(change);
			else {
				// Both codes for a lack of room share one message; other failures fall back to the
				// general refusal.
				const isFull = change.ret === FULL_1 || change.ret === FULL_2;
				tellRefusal(isFull ? "eq.uneqfailed" : undefined);
			}
		});
		this.on(P.S_2_C_EXCHANGE_ITEM, ({ ret }) => {
			// Taken whatever the result, or the next answer would be matched with the generals of
			// a refused exchange. When nothing is queued, Object.assign leaves the fields as they
			// are.
			Object.assign(this, this.exchanges.take());
			if (ret === SUCCESS) this.exchange();
		});
	}

	private onBuyEquipment(record: Purchase): void {
		const { ret, equipmentId, equipmentTypeId, left_num } = record;
		if (ret !== SUCCESS) {
			// The reason is derived from the free room at this moment: with none left the purchase
			// is blamed on the warehouse, otherwise the general refusal is shown.
			const hasRoom = app.role.remainWareHouse > 0;
			tellRefusal(hasRoom ? undefined : "eq.utensils.notice4");
			return;
		}
		const known = this.equipList.get(equipmentId);
		// For an item already held, left_num is the new total of the stack and not the number
		// bought. A new item starts unworn, permanent and at level 1.
		if (known) known.leftNum = left_num;
		else
			this.addItem({
				ep_db_id: equipmentId,
				ep_id: equipmentTypeId,
				ep_fighter_id: 0,
				ep_expire_time: PERMANENT,
				ep_level: 1,
				left_num,
			});
	}

	/**
	 * Removes the item whole, whatever its count, and does nothing for an unknown id.
	 */
	onSellEquipment({ eqId }: { readonly eqId: number }): void {
		const item = this.allEquipList.get(eqId);
		if (item) this.remove(item);
	}

	/** The new item takes the place of the one that was cast. */
	private onCast(cast: Cast): void {
		for (const material of [cast.materialId1, cast.materialId2])
			this.deleteItem(material);
		// The reference is kept beyond the removal, because the new item takes over its general
		// and its expiry. Without a source the new item is unworn and permanent.
		const source = this.equipList.get(cast.srcEqid);
		if (source) this.remove(source);
		const item = this.addItem({
			ep_db_id: cast.epId,
			ep_id: cast.epTemplateId,
			ep_fighter_id: source?.generalId ?? 0,
			ep_expire_time: source?.expireTime ?? PERMANENT,
			ep_level: cast.epLevel,
			left_num: 1,
		});
		// The answer leaves out stamps, rates and refined attributes.
		send(P.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id: item.dbId });
		events.emit(EventEnum.EQUIP_CAST_NET_BACK, { item, source });
		events.emit(EventEnum.REFRESH_EQUIPMENT_LIST);
	}

	private putOn({ genaral_id, req_item_id, effect_item_id }: Change): void {
		const item = this.equipList.get(req_item_id);
		if (!item) return;
		const displaced = this.equipList.get(effect_item_id);
		// The displaced item goes back to the bag first, so that the general's place is free when
		// the new one moves in.
		if (displaced) this.move(displaced, 0);
		this.move(item, genaral_id);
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
		// The worn items are copied into an array before the loop below moves them, so it doesn't
		// walk a collection that is changing. An unknown single item gives an empty list, and the
		// method ends without an event.
		const items = all ? [...(worn?.values() ?? [])] : one ? [one] : [];
		const [first] = items;
		if (!worn || !first) return;
		for (const item of items) this.move(item, 0);
		events.emit(EventEnum.EQUIP_UNINSTALL_EQUIPMENT, {
			id: all ? ALL_ITEMS : first.dbId,
			type: all ? ALL_ITEMS : first.type,
			equip_data: first,
			general_id: genaral_id,
		});
	}

	private exchange(): void {
		const { exchangeGeneralId1: left, exchangeGeneralId2: right } = this;
		// Both generals' items are gathered before the first move. Collected one general after the
		// other, items just handed over would be found again and sent back. Flags stay where they
		// are unless exchangeFlag is set.
		const moving = [left, right]
			.flatMap((general) => [...this.wornBy(general).values()])
			.filter((item) => this.exchangeFlag || !isFlag(item));
		// With generals 3 and 8, an item worn by 3 goes to 8 and one worn by 8 goes to 3.
		for (const item of moving)
			this.move(item, item.generalId === left ? right : left);
		// Cleared before the event, so listeners can't read from these fields which generals took
		// part.
		this.exchangeGeneralId1 = 0;
		this.exchangeGeneralId2 = 0;
		events.emit(EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA);
	}
}

interface WornItem {
	readonly equip_data: EquipmentData;
	/** An `ITEM_TYPE`. */
	readonly type: number;
	readonly general_id: number;
}

/**
 * Merges into the interface of the events module, so that emitting and listening are checked
 * against these payloads. It exists for the type checker only.
 */
declare module "#framework/events" {
	interface EventPayloads {
		/** True at the end of the load. */
		[EventEnum.EQUIP_LOAD_FINISHED]: true | undefined;
		[EventEnum.EQUIP_ADD_NEW_EQUIPMENT]: EquipmentData;
		[EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT]: EquipmentData;
		[EventEnum.EQUIP_DELETE_FINISHED]: EquipmentData;
		[EventEnum.EQUIP_SOLD]: {
			readonly item: EquipmentData;
			/**
			 * Never 0, because a difference of 0 is reported as 1.
			 */
			readonly sold: number;
		};
		[EventEnum.EQUIP_INSTALL_EQUIPMENT]: WornItem;
		/**
		 * When everything was taken off at once, id and type hold the marker for all items, and
		 * equip_data is just the first of them.
		 */
		[EventEnum.EQUIP_UNINSTALL_EQUIPMENT]: WornItem & { readonly id: number };
		/** What an item was cast into; without its source when the bag didn't hold it. */
		[EventEnum.EQUIP_CAST_NET_BACK]: {
			readonly item: EquipmentData;
			readonly source: EquipmentData | undefined;
		};
		[EventEnum.FLAG_UPDATE_INFO]: { readonly ep_level: number };
	}
}
