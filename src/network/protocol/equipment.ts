import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_MONEY,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	result,
	size,
	text,
} from "./ProtocolBase";

export const BattleFlagEffect = nested({
	effect_type: DT_INT,
	effect_value: DT_DOUBLE,
});

/** An item in a packet of `S_2_C_EQUIPMENT_LOADALL`. */
export const BagEntry = nested({
	ep_db_id: DT_UINT,
	ep_id: DT_USHORT,
	ep_fighter_id: DT_USHORT,
	ep_expire_time: DT_INT,
	bind_type: DT_CHAR,
	ep_level: DT_USHORT,
	is_new: DT_CHAR,
	left_num: DT_INT,
});

export const ExclusiveWeaponInfo = nested({
	general_id: DT_UINT,
	ex_rank: DT_SHORT,
	ex_level: DT_SHORT,
	skillId1: DT_INT,
	skillId2: DT_INT,
});

export const ExclusiveWeaponResource = nested({
	type: DT_UINT,
	num: DT_UINT,
});

export const MedalInfo = nested({
	medalId: DT_SHORT,
	pos: DT_CHAR,
	count: DT_INT,
});

export const NewMedalInfo = nested({
	medalId: DT_SHORT,
	level: DT_SHORT,
	pos: DT_CHAR,
});

export const EquipmentWashingItem = nested({
	eqId: DT_INT,
	num: DT_INT,
});

/**
 * Load the whole item bag; then the full values of each wearable item and flag, which nothing else asks
 * for.
 */
export const C_2_S_EQUIPMENT_LOADALL = query(
	Protocol.C_2_S_EQUIPMENT_LOADALL,
	{},
	[
		Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN,
		Protocol.S_2_C_EQUIPMENT_LOADALL,
		Protocol.S_2_C_EQUIPMENT_LOADALL_END,
		Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO,
	],
);

/** The item bag follows in one or more packets. */
export const S_2_C_EQUIPMENT_LOADALL_BEGIN = ppclass(
	Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN,
	{},
);

/**
 * One packet of the item bag; data_len counts the bytes from the message id on, less 2.
 * Behind the declared fields: a `BagEntry` each until data_len + 2 bytes from the message id on.
 */
export const S_2_C_EQUIPMENT_LOADALL = ppclass(
	Protocol.S_2_C_EQUIPMENT_LOADALL,
	{
		data_len: DT_SHORT,
	},
);

/** The item bag is complete. */
export const S_2_C_EQUIPMENT_LOADALL_END = ppclass(
	Protocol.S_2_C_EQUIPMENT_LOADALL_END,
	{},
);

/** An item came into the bag, with all its values. */
export const S_2_C_ADD_NEW_EQUIPMENT = news(Protocol.S_2_C_ADD_NEW_EQUIPMENT, {
	ep_db_id: DT_UINT,
	ep_id: DT_UINT,
	ep_level: DT_SHORT,
	ep_value: DT_DOUBLE,
	ep_soldier_num: DT_UINT,
	ep_crit_rate: DT_DOUBLE,
	ep_beat_back_rate: DT_DOUBLE,
	ep_dec_injure_rate: DT_DOUBLE,
	ep_fighter_id: DT_UINT,
	ep_expire_time: DT_INT,
	etched_attack: DT_INT,
	etched_defense: DT_INT,
	etched_soldier_num: DT_INT,
	left_num: DT_INT,
	flag_effect_num: size(DT_SHORT),
	flag_effect: list(BattleFlagEffect),
});

/** Ask for one item's full values. */
export const C_2_S_LOAD_SINGLE_EQUIPMENT_INFO = query(
	Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO,
	{
		ep_db_id: DT_UINT,
	},
	[Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO],
);

/** One item's full values with lock, refine attributes and flag effects. */
export const S_2_C_LOAD_SINGLE_EQUIPMENT_INFO = ppclass(
	Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO,
	{
		ep_db_id: DT_UINT,
		ep_level: DT_SHORT,
		ep_value: DT_DOUBLE,
		ep_soldier_num: DT_UINT,
		ep_crit_rate: DT_DOUBLE,
		ep_beat_back_rate: DT_DOUBLE,
		ep_dec_injure_rate: DT_DOUBLE,
		leave_time: DT_INT,
		etched_attack: DT_INT,
		etched_defense: DT_INT,
		etched_soldier_num: DT_INT,
		bind_type: DT_CHAR,
		is_new: DT_CHAR,
		attr_id: DT_INT,
		attr_type: DT_INT,
		attr_id2: DT_INT,
		attr_type2: DT_INT,
		replace_id: DT_INT,
		replace_type: DT_INT,
		lock_attr: DT_INT,
		flag_effect_num: size(DT_SHORT),
		flag_effect: list(BattleFlagEffect),
	},
);

/** Sell pieces of an item. */
export const C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE = ppclass(
	Protocol.C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE,
	{
		ep_db_id: DT_UINT,
		num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE],
);

/** Sale: ret 0 sold, left_num pieces left. */
export const S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE = ppclass(
	Protocol.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE,
	{
		ret: DT_CHAR,
		ep_db_id: DT_UINT,
		left_num: DT_INT,
	},
);

/** Raise an item by up_level levels (action_id 1), lower it by one (2) or to level 1 (3). */
export const C_2_S_EQUIPMENT_ACTION = ppclass(
	Protocol.C_2_S_EQUIPMENT_ACTION,
	{
		ep_db_id: DT_UINT,
		action_id: DT_CHAR,
		is_force: DT_CHAR,
		up_level: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_GENERALINFOS,
		Protocol.S_2_C_EQUIPMENT_ACTION,
	],
);

/** Item level changed: ret 0 done, 1 refused; with jade and coin given back. */
export const S_2_C_EQUIPMENT_ACTION = ppclass(Protocol.S_2_C_EQUIPMENT_ACTION, {
	ret: DT_CHAR,
	ep_db_id: DT_UINT,
	action_id: DT_CHAR,
	packet_para: DT_UINT,
	ep_level: DT_INT,
	jade: DT_INT,
	add_money: DT_MONEY,
});

/** Let a general wear an item. */
export const C_2_S_EQUIP_ITEM = ppclass(
	Protocol.C_2_S_EQUIP_ITEM,
	{
		genaral_id: DT_UINT,
		item_id: DT_UINT,
	},
	[Protocol.S_2_C_GENERALINFOS, Protocol.S_2_C_ITEM_CHAGE_RES],
);

/** Take an item off a general. */
export const C_2_S_UNEQUIP_ITEM = ppclass(
	Protocol.C_2_S_UNEQUIP_ITEM,
	{
		genaral_id: DT_UINT,
		item_id: DT_UINT,
	},
	[Protocol.S_2_C_GENERALINFOS, Protocol.S_2_C_ITEM_CHAGE_RES],
);

/**
 * Wearing: ret 0 put on, 2 taken off, 1 and 3 no room in the warehouse; effect_item_id is the item that
 * made room.
 */
export const S_2_C_ITEM_CHAGE_RES = ppclass(Protocol.S_2_C_ITEM_CHAGE_RES, {
	ret: DT_CHAR,
	genaral_id: DT_UINT,
	req_item_id: DT_UINT,
	res_item_pos: DT_CHAR,
	effect_item_id: DT_UINT,
	effect_item_pos: DT_CHAR,
});

/** Exchange the items of two generals; exchangeFlag 1 takes flags along; both generals' records come first. */
export const C_2_S_EXCHANGE_ITEM = ppclass(
	Protocol.C_2_S_EXCHANGE_ITEM,
	{
		generalId1: DT_SHORT,
		generalId2: DT_SHORT,
		exchangeFlag: DT_SHORT,
	},
	[Protocol.S_2_C_GENERALINFOS, Protocol.S_2_C_EXCHANGE_ITEM],
);

/** Exchange of two generals' items: ret 0 done. */
export const S_2_C_EXCHANGE_ITEM = ppclass(Protocol.S_2_C_EXCHANGE_ITEM, {
	ret: result(DT_CHAR),
});

/** Lock an item (bind_type 2), begin to unlock it (0) or stop unlocking (1). */
export const C_2_S_EQUIP_BIND = ppclass(
	Protocol.C_2_S_EQUIP_BIND,
	{
		eqid: DT_INT,
		bind_type: DT_CHAR,
	},
	[Protocol.S_2_C_EQUIP_BIND],
);

/** An item's lock state and the time at which unlocking ends. */
export const S_2_C_EQUIP_BIND = ppclass(Protocol.S_2_C_EQUIP_BIND, {
	eqid: DT_INT,
	leavetime: DT_INT,
	bindtype: DT_CHAR,
});

/** Buy a material with merit. */
export const C_2_S_BUY_EQUIPMENT = ppclass(
	Protocol.C_2_S_BUY_EQUIPMENT,
	{
		equipmentTypeId: DT_UINT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BUY_EQUIPMENT],
);

/** Purchase: ret 0 done, with the item's id, kind and pieces now owned. */
export const S_2_C_BUY_EQUIPMENT = ppclass(Protocol.S_2_C_BUY_EQUIPMENT, {
	ret: DT_CHAR,
	op: DT_CHAR,
	equipmentId: DT_UINT,
	equipmentTypeId: DT_UINT,
	left_num: DT_INT,
	epCritRate: DT_DOUBLE,
	epBeatBackRate: DT_DOUBLE,
	epDecInjureRate: DT_DOUBLE,
});

/** Raise a battle flag by one level for cloth. */
export const C_2_S_BATTLE_FLAG_UPGRADE = ppclass(
	Protocol.C_2_S_BATTLE_FLAG_UPGRADE,
	{
		eqId: DT_INT,
	},
	[Protocol.S_2_C_RESOURCES_INFO, Protocol.S_2_C_BATTLE_FLAG_UPGRADE],
);

/** Battle flag: ret 0 raised, 1 failed, 2 failed with a changed level. */
export const S_2_C_BATTLE_FLAG_UPGRADE = ppclass(
	Protocol.S_2_C_BATTLE_FLAG_UPGRADE,
	{
		ret: DT_INT,
		eqId: DT_INT,
		eqLevel: DT_INT,
	},
);

/** Load the exclusive weapons of all generals. */
export const C_2_S_EXCLUSIVE_WEAPON_LIST = query(
	Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST,
	{},
	[Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS],
);

/** Rank, level and skill switches of the generals' exclusive weapons. */
export const S_2_C_EXCLUSIVE_WEAPON_INFOS = ppclass(
	Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS,
	{
		weaponNum: size(DT_SHORT),
		weapons: list(ExclusiveWeaponInfo),
	},
);

/** Load the weapon drawings and pieces. */
export const C_2_S_EXCLUSIVE_WEAPON_MATERIAL = query(
	Protocol.C_2_S_EXCLUSIVE_WEAPON_MATERIAL,
	{},
	[
		Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES,
		Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END,
	],
);

/** Counts of weapon drawings and pieces, in one or more packets. */
export const S_2_C_EXCLUSIVE_WEAPON_RESOURCES = ppclass(
	Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES,
	{
		objectNum: size(DT_SHORT),
		objects: list(ExclusiveWeaponResource),
	},
);

/** The drawings are complete; stone counts the weapon stones. */
export const S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END = ppclass(
	Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END,
	{
		stone: DT_INT,
	},
);

/** Compose an exclusive weapon's drawing from its pieces. */
export const C_2_S_EXCLUSIVE_WEAPON_COMPOSE = ppclass(
	Protocol.C_2_S_EXCLUSIVE_WEAPON_COMPOSE,
	{
		targetObject: DT_UINT,
	},
	[Protocol.S_2_C_EXCLUSIVE_WEAPON_COMPOSE],
);

/** Composing: success 1 done, target the drawing made. */
export const S_2_C_EXCLUSIVE_WEAPON_COMPOSE = ppclass(
	Protocol.S_2_C_EXCLUSIVE_WEAPON_COMPOSE,
	{
		success: DT_INT,
		target: DT_UINT,
		s1: DT_UINT,
		s2: DT_UINT,
		s3: DT_UINT,
		s4: DT_UINT,
	},
);

/** Activate an exclusive weapon or raise its level or rank; the server tells by the present ones. */
export const C_2_S_EXCLUSIVE_WEAPON_UPGRADE = ppclass(
	Protocol.C_2_S_EXCLUSIVE_WEAPON_UPGRADE,
	{
		general_id: DT_UINT,
		rank: DT_SHORT,
		level: DT_SHORT,
	},
	[Protocol.S_2_C_RESOURCES_INFO, Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE],
);

/** Exclusive weapon: success 1 done, with new rank and level. */
export const S_2_C_EXCLUSIVE_WEAPON_UPGRADE = ppclass(
	Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE,
	{
		success: DT_INT,
		general_id: DT_UINT,
		ex_rank: DT_SHORT,
		ex_level: DT_SHORT,
	},
);

/** Take a whole weapon's drawing apart. */
export const C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE = ppclass(
	Protocol.C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE,
	{
		targetObject: DT_UINT,
	},
	[Protocol.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE],
);

/** Taking apart: success 1 done, get_object the drawing gained. */
export const S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE = ppclass(
	Protocol.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE,
	{
		success: DT_INT,
		target_object: DT_UINT,
		get_object: DT_UINT,
	},
);

/** Switch a general's weapon skill off (state 0) or on (1). */
export const C_2_S_GENERAL_EXTRA_SET_WEAPON = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SET_WEAPON,
	{
		general_id: DT_INT,
		skillId: DT_INT,
		state: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON],
);

/** Switch values of a general's weapon skills; above 0 means off. */
export const S_2_C_GENERAL_EXTRA_SET_WEAPON = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON,
	{
		general_id: DT_INT,
		count: size(DT_INT),
		skillIds: list(DT_INT),
	},
);

/** Put a solo weapon into a composing slot; resPosType is always -1. */
export const C_2_S_COMPOSITE_PUTIN_ITEM = ppclass(
	Protocol.C_2_S_COMPOSITE_PUTIN_ITEM,
	{
		destPosType: DT_CHAR,
		resPosType: DT_CHAR,
		newItemId: DT_UINT,
	},
	[Protocol.S_2_C_COMPOSITE_PUTIN_ITEM],
);

/** Composing slot filled: ret 0 done. */
export const S_2_C_COMPOSITE_PUTIN_ITEM = ppclass(
	Protocol.S_2_C_COMPOSITE_PUTIN_ITEM,
	{
		ret: DT_CHAR,
	},
);

/** Empty a composing slot. */
export const C_2_S_COMPOSITE_TAKEOUT_ITEM = ppclass(
	Protocol.C_2_S_COMPOSITE_TAKEOUT_ITEM,
	{
		posType: DT_CHAR,
		itemId: DT_UINT,
	},
	[Protocol.S_2_C_COMPOSITE_TAKEOUT_ITEM],
);

/** Composing slot emptied: ret 0 done. */
export const S_2_C_COMPOSITE_TAKEOUT_ITEM = ppclass(
	Protocol.S_2_C_COMPOSITE_TAKEOUT_ITEM,
	{
		ret: DT_CHAR,
	},
);

/** Compose the two solo weapons in the slots. */
export const C_2_S_COMPOSITE_ITEM = ppclass(
	Protocol.C_2_S_COMPOSITE_ITEM,
	{
		itemId1: DT_UINT,
		itemId2: DT_UINT,
	},
	[Protocol.S_2_C_COMPOSITE_ITEM],
);

/** Composing: ret 0 done, epDBId the new weapon. */
export const S_2_C_COMPOSITE_ITEM = ppclass(Protocol.S_2_C_COMPOSITE_ITEM, {
	ret: DT_CHAR,
	epDBId: DT_UINT,
});

/** Wear a solo weapon in a solo-force slot; resPos is always -1. */
export const C_2_S_EQUIP_GF_ITEM = ppclass(
	Protocol.C_2_S_EQUIP_GF_ITEM,
	{
		destPos: DT_CHAR,
		resPos: DT_CHAR,
		newItemId: DT_UINT,
	},
	[Protocol.S_2_C_EQUIP_GF_ITEM],
);

/** Solo-force slot filled: ret 0 done. */
export const S_2_C_EQUIP_GF_ITEM = ppclass(Protocol.S_2_C_EQUIP_GF_ITEM, {
	ret: DT_CHAR,
});

/** Empty a solo-force slot. */
export const C_2_S_UNEQUIP_GF_ITEM = ppclass(
	Protocol.C_2_S_UNEQUIP_GF_ITEM,
	{
		pos: DT_CHAR,
	},
	[Protocol.S_2_C_UNEQUIP_GF_ITEM],
);

/** Solo-force slot emptied: ret 0 done. */
export const S_2_C_UNEQUIP_GF_ITEM = ppclass(Protocol.S_2_C_UNEQUIP_GF_ITEM, {
	ret: DT_CHAR,
});

/** Let the server compose all solo weapons that it can. */
export const C_2_S_ONE_KEY_COMPOSITE_ITEM = ppclass(
	Protocol.C_2_S_ONE_KEY_COMPOSITE_ITEM,
	{},
	[Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM],
);

/** Result of composing all: used items "id,id", then ";" and pairs "new id,kind". */
export const S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM = ppclass(
	Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM,
	{
		packetNum: DT_CHAR,
		itemLen: size(DT_SHORT),
		item: text(),
	},
);

/** Sell a battle flag for cloth. */
export const C_2_S_BATTLE_FLAG_SELL = ppclass(
	Protocol.C_2_S_BATTLE_FLAG_SELL,
	{
		eqId: DT_UINT,
	},
	[Protocol.S_2_C_RESOURCES_INFO, Protocol.S_2_C_BATTLE_FLAG_SELL],
);

/** Flag sale: ret 0 sold, costCloth the cloth gained. */
export const S_2_C_BATTLE_FLAG_SELL = ppclass(Protocol.S_2_C_BATTLE_FLAG_SELL, {
	ret: DT_INT,
	eqId: DT_INT,
	costCloth: DT_INT,
});

/** Load all seals. */
export const C_2_S_MEDAL_INFO = query(Protocol.C_2_S_MEDAL_INFO, {}, [
	Protocol.S_2_C_MEDAL_INFO,
]);

/**
 * All seals: open positions, end of the demotion pause, ordinary and senior seals; fight power waits for
 * it.
 */
export const Protocol_S2C_MedalInfo = ppclass(Protocol.S_2_C_MEDAL_INFO, {
	num: DT_INT,
	count: size(DT_INT),
	cd_time: DT_INT,
	medalInfo: list(MedalInfo, "count"),
	new_medal_len: size(DT_SHORT),
	new_medal_info: list(NewMedalInfo),
});

/** Wear a seal at a position, 0 takes it off. */
export const C_2_S_MEDAL_HANDLE = ppclass(
	Protocol.C_2_S_MEDAL_HANDLE,
	{
		medalId: DT_INT,
		pos: DT_INT,
	},
	[Protocol.S_2_C_MEDAL_HANDLE, Protocol.S_2_C_MEDAL_INFO],
);

/** A seal's new position; only the full list changes the client's state. */
export const S_2_C_MEDAL_HANDLE = ppclass(Protocol.S_2_C_MEDAL_HANDLE, {
	medalId: DT_INT,
	pos: DT_INT,
});

/** A seal was won. */
export const S_2_C_MEDAL_GET = ppclass(Protocol.S_2_C_MEDAL_GET, {
	medalId: DT_INT,
});

/** Combine two seals into a senior one; the client then asks for the list itself. */
export const C_2_S_MEDAL_COMBINE = ppclass(
	Protocol.C_2_S_MEDAL_COMBINE,
	{
		medal_id1: DT_SHORT,
		medal_id2: DT_SHORT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_MEDAL_COMBINE],
);

/** Combining done: the two seals used and the new one. */
export const S_2_C_MEDAL_COMBINE = ppclass(Protocol.S_2_C_MEDAL_COMBINE, {
	del_medal_id1: DT_SHORT,
	del_medal_id2: DT_SHORT,
	new_medal_id: DT_SHORT,
});

/** Raise a seal by one level; with_golden 1 pays gold for certain success. */
export const C_2_S_MEDAL_INTENSIFY = ppclass(
	Protocol.C_2_S_MEDAL_INTENSIFY,
	{
		medal_id: DT_SHORT,
		with_golden: DT_CHAR,
		up_level: DT_SHORT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_MEDAL_INTENSIFY,
	],
);

/** A seal's new level. */
export const S_2_C_MEDAL_INTENSIFY = ppclass(Protocol.S_2_C_MEDAL_INTENSIFY, {
	medal_id: DT_SHORT,
	level: DT_SHORT,
});

/** Buy a seal that can be bought; the client then asks for the list itself. */
export const C_2_S_BUY_MEDAL = ppclass(
	Protocol.C_2_S_BUY_MEDAL,
	{
		medal_id: DT_SHORT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BUY_MEDAL],
);

/** Seal purchase: ret 1 bought. */
export const S_2_C_BUY_MEDAL = ppclass(Protocol.S_2_C_BUY_MEDAL, {
	medal_id: DT_SHORT,
	ret: DT_CHAR,
});

/** Open the next seal position for gold. */
export const C_2_S_BUY_MEDAL_POS = ppclass(Protocol.C_2_S_BUY_MEDAL_POS, {}, [
	Protocol.S_2_C_UPDATE_BENEFIT,
	Protocol.S_2_C_BUY_MEDAL_POS,
	Protocol.S_2_C_MEDAL_INFO,
]);

/** Number of open seal positions. */
export const S_2_C_BUY_MEDAL_POS = ppclass(Protocol.S_2_C_BUY_MEDAL_POS, {
	maxNum: DT_INT,
});

/** Demote a seal and get part of its cost back. */
export const C_2_S_MEDAL_REBUILD = ppclass(
	Protocol.C_2_S_MEDAL_REBUILD,
	{
		medal_id: DT_SHORT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_MEDAL_REBUILD,
	],
);

/** Seal demoted: new level, insignia and tiger amulets returned, end of the pause. */
export const S_2_C_MEDAL_REBUILD = ppclass(Protocol.S_2_C_MEDAL_REBUILD, {
	medal_id: DT_SHORT,
	level: DT_SHORT,
	num: DT_INT,
	tigerAmulet: DT_INT,
	cd_time: DT_INT,
});

/** Roll the first empty refine attribute of an item; effectType is always 1. */
export const C_2_S_EQUIPMENT_EXTRA_ENCHANTING = ppclass(
	Protocol.C_2_S_EQUIPMENT_EXTRA_ENCHANTING,
	{
		eqId: DT_INT,
		effectType: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS,
		Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING,
	],
);

/** Roll a refine attribute again; effectType is always 1. */
export const C_2_S_EQUIPMENT_EXTRA_WASHING = ppclass(
	Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING,
	{
		eqId: DT_INT,
		effectType: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS,
		Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING,
	],
);

/** Keep the present refine attribute and drop the rolled one. */
export const C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD = ppclass(
	Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD,
	{
		eqId: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS,
		Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING,
	],
);

/** Take the rolled refine attribute. */
export const C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE = ppclass(
	Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE,
	{
		eqId: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS,
		Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING,
	],
);

/** An item's refine attributes, the rolled one waiting and the locked position. */
export const Protocol_S2C_EquipmentEnchanting = ppclass(
	Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING,
	{
		eqId: DT_INT,
		attrid: DT_INT,
		attrtype: DT_INT,
		attrid2: DT_INT,
		attrtype2: DT_INT,
		replaceid: DT_INT,
		replacetype: DT_INT,
		lock_attr: DT_INT,
	},
);

/** Lock the refine attribute at position 1 or 2. */
export const C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK = ppclass(
	Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK,
	{
		eqId: DT_INT,
		pos: DT_INT,
	},
	[Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK],
);

/** The locked refine position of an item. */
export const Protocol_S2C_EquipmentWashingLock = ppclass(
	Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK,
	{
		eqId: DT_INT,
		num: DT_INT,
	},
);

/** Counts of the refine materials after a roll. */
export const Protocol_S2C_EquipmentWashingItems = news(
	Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS,
	{
		count: size(DT_INT),
		item: list(EquipmentWashingItem),
	},
);

/** Compose a battle flag by a recipe. */
export const C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE = ppclass(
	Protocol.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE,
	{
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE,
	],
);

/** Flag composed: recipe and kind of the flag made. */
export const Protocol_S2C_BattleFlagCompose = ppclass(
	Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE,
	{
		ident: DT_INT,
		eqId: DT_INT,
		eqNum: DT_INT,
	},
);

/** Sell weapon pieces for weapon stones. */
export const C_2_S_EXCLUSIVE_WEAPON_SELL = ppclass(
	Protocol.C_2_S_EXCLUSIVE_WEAPON_SELL,
	{
		ident: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_RESOURCES_INFO, Protocol.S_2_C_EXCLUSIVE_WEAPON_SELL],
);

/** Weapon pieces sold. */
export const Protocol_S2C_ExclusiveWeaponSell = ppclass(
	Protocol.S_2_C_EXCLUSIVE_WEAPON_SELL,
	{
		ident: DT_INT,
		num: DT_INT,
	},
);

/** Clear a flag's "new" mark. */
export const C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW = ppclass(
	Protocol.C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW],
);

/** An item's "new" mark, 0 cleared. */
export const S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW = ppclass(
	Protocol.S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW,
	{
		ident: DT_INT,
		isNew: DT_CHAR,
	},
);
