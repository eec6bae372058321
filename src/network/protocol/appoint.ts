import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const AppointRewardInfo = nested({
	item_id: DT_UINT,
	cost_type: DT_INT,
	value: DT_INT,
});

export const AppointExWeaponInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
	item_id: DT_UINT,
	cost_type: DT_INT,
	value: DT_INT,
});

/**
 * Draw: cost_type 1 silver, 2 gold, 3 final tier; is_auto 0 one draw, 1 ten; costs and new items come
 * before the answer, and a refused draw is answered too, without rewards.
 */
export const Protocol_C2S_APPOINT_ITEM = ppclass(
	Protocol.C_2_S_APPOINT_ITEM,
	{
		cost_type: DT_INT,
		is_auto: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_APPOINT_ITEM,
		Protocol.S_2_C_APPOINT_EXWEAPON,
	],
);

/**
 * State of the draws after a draw, and its rewards in order: for equipment item_id is the database id of
 * the new item, else the id of the goods; value is the count.
 */
export const S_2_C_APPOINT_ITEM = ppclass(Protocol.S_2_C_APPOINT_ITEM, {
	buy_num: DT_INT,
	buy_num2: DT_INT,
	buy_num3: DT_INT,
	luck_value: DT_INT,
	goldenLuckValue: DT_INT,
	tenGoldenTimes: DT_INT,
	appoint_times: DT_INT,
	items_count: size(DT_SHORT),
	items: list(AppointRewardInfo),
});

/** Ask for the state of the draws. */
export const C_2_S_LOAD_APPOINT_INFO = query(
	Protocol.C_2_S_LOAD_APPOINT_INFO,
	{},
	[Protocol.S_2_C_LOAD_APPOINT_INFO],
);

/**
 * State of the draws: draws made per tier, luck out of 100, final draws made out of 300, and the wishes
 * (general_id of the final tier, 0 none; choice 0 to 2 of the silver and the gold tier).
 */
export const S_2_C_LOAD_APPOINT_INFO = ppclass(
	Protocol.S_2_C_LOAD_APPOINT_INFO,
	{
		buy_num: DT_INT,
		buy_num2: DT_INT,
		buy_num3: DT_INT,
		luck_value: DT_INT,
		general_id: DT_INT,
		goldenLuckValue: DT_INT,
		tenGoldenTimes: DT_INT,
		appoint_times: DT_INT,
		wishReward: DT_INT,
		goldenWishReward: DT_INT,
	},
);

/**
 * Change the wish of a tier: value is the choice 0 to 2 for silver and gold, the family key of the weapon
 * for the final tier (0 gives the wish up).
 */
export const C_2_S_EXCLUSIVE_WEAPON_APPOINT = ppclass(
	Protocol.C_2_S_EXCLUSIVE_WEAPON_APPOINT,
	{
		costType: DT_INT,
		value: DT_INT,
	},
	[Protocol.S_2_C_APPOINT_EXWEAPON_GENERAL],
);

/** The wish of a tier has changed. */
export const S_2_C_APPOINT_EXWEAPON_GENERAL = ppclass(
	Protocol.S_2_C_APPOINT_EXWEAPON_GENERAL,
	{
		costType: DT_INT,
		value: DT_INT,
	},
);

/** Exclusive weapons just drawn, for the draw log, each with the name of the player. */
export const S_2_C_APPOINT_EXWEAPON = ppclass(Protocol.S_2_C_APPOINT_EXWEAPON, {
	appointExWeapons_count: size(DT_SHORT),
	appointExWeapons: list(AppointExWeaponInfo),
});
