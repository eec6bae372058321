import {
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
	size,
	text,
} from "./ProtocolBase";

export const SkillCardInfo = nested({
	material_type: DT_INT,
	material_count: DT_INT,
});

/**
 * The role's main resources as they are now (never differences): silver, gold, merit, food, military
 * orders, insignia, soul points, soldiers, crosses and arena points; sent before the reply of the action
 * that changed them; where a request can grant or cost goods of several kinds, its answers name this one
 * for all of them: the stock message of every other kind that changed (items, jades, materials, cards, food
 * and the like) goes with it.
 */
export const S_2_C_UPDATE_BENEFIT = news(Protocol.S_2_C_UPDATE_BENEFIT, {
	money: DT_MONEY,
	goldenCoins: DT_UINT,
	geste: DT_INT,
	food: DT_UINT,
	militoryOrder: DT_INT,
	insignia_num: DT_INT,
	soul_num: DT_UINT,
	soldier_num: DT_INT,
	silver_cross: DT_INT,
	athletics_integral: DT_INT,
});

/** How many farmlands and silver mines the role holds on the world map. */
export const S_2_C_UPDATE_RES_NUMS = ppclass(Protocol.S_2_C_UPDATE_RES_NUMS, {
	fram_nums: DT_INT,
	silver_nums: DT_INT,
});

/** Ask for the jade counts. */
export const C_2_S_SHOW_JADES_NUM = query(Protocol.C_2_S_SHOW_JADES_NUM, {}, [
	Protocol.S_2_C_SHOW_JADES_NUM,
]);

/** Jades held: entry 0 purple, entry 1 orange. */
export const S_2_C_SHOW_JADES_NUM = news(Protocol.S_2_C_SHOW_JADES_NUM, {
	jades_mum: list(DT_INT, 2),
});

/** City-defence battle credit held now. */
export const S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT = news(
	Protocol.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT,
	{
		credit: DT_INT,
	},
);

/**
 * The whole resource warehouse as a JSON text: goods type to a count or to a list of [id, count]; it
 * replaces every slot, so it names all goods held.
 */
export const S_2_C_LOAD_RESOURCE_WAREHOUSE = news(
	Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE,
	{
		data_len: size(DT_USHORT),
		data: text(),
	},
);

/** All skill cards held, by card id; replaces the list. */
export const S_2_C_SKILL_CARD_INFO = news(Protocol.S_2_C_SKILL_CARD_INFO, {
	items_count: size(DT_SHORT),
	items: list(SkillCardInfo),
});

/**
 * Pushed at arrival: number of the next warehouse cell earned by online time and the seconds already
 * counted towards it.
 */
export const S_2_C_LOAD_WAREHOUSE_CELL_INFO = ppclass(
	Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO,
	{
		id: DT_INT,
		online_second: DT_INT,
	},
);

/** Ask for the market's trade of the day. */
export const C_2_S_LOAD_MARKET_INFO = query(
	Protocol.C_2_S_LOAD_MARKET_INFO,
	{},
	[Protocol.S_2_C_LOAD_MARKET_INFO],
);

/** Food traded on the market so far, held against the market level's quota. */
export const S_2_C_LOAD_MARKET_INFO = ppclass(Protocol.S_2_C_LOAD_MARKET_INFO, {
	cumulate_trade_num: DT_INT,
});

/** Ask for the levy counts of the day. */
export const C_2_S_LOAD_COLLECTION_INFO = query(
	Protocol.C_2_S_LOAD_COLLECTION_INFO,
	{},
	[Protocol.S_2_C_LOAD_COLLECTION_INFO],
);

/** Levies allowed today and levies made today. */
export const S_2_C_LOAD_COLLECTION_INFO = ppclass(
	Protocol.S_2_C_LOAD_COLLECTION_INFO,
	{
		perDayCollectionTotalNum: DT_INT,
		perDayCollectionNum: DT_INT,
	},
);

/** Ask for the festival bonuses. */
export const C_2_S_LOAD_FESTIVAL_INFO = query(
	Protocol.C_2_S_LOAD_FESTIVAL_INFO,
	{},
	[Protocol.S_2_C_LOAD_FESTIVAL_INFO],
);

/** Festival bonus by index, 0 for none; a fraction (0.2 is 20 %), at index 4 and 5 a percentage. */
export const S_2_C_LOAD_FESTIVAL_INFO = ppclass(
	Protocol.S_2_C_LOAD_FESTIVAL_INFO,
	{
		add_count: size(DT_SHORT),
		add: list(DT_DOUBLE),
	},
);

/** Ask for the soldier draft. */
export const C_2_S_DRAFT_INFO = query(Protocol.C_2_S_DRAFT_INFO, {}, [
	Protocol.S_2_C_DRAFT_INFO,
]);

/** Soldiers that the barracks can draft for free. */
export const S_2_C_DRAFT_INFO = ppclass(Protocol.S_2_C_DRAFT_INFO, {
	freeNum: DT_INT,
});

/** The free soldiers of the barracks changed. */
export const S_2_C_DRAFT_FREE_SOLDIER = ppclass(
	Protocol.S_2_C_DRAFT_FREE_SOLDIER,
	{
		freeNum: DT_INT,
	},
);
