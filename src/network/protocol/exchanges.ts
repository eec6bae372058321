import {
	DT_INT,
	DT_SHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const DeityStonesMaterialItem = nested({
	mType: DT_SHORT,
	mCount: DT_INT,
});

export const TimeLimitShopItem = nested({
	mIdent: DT_INT,
	mBuyNum: DT_INT,
});

/** Orange jades left for exchange. */
export const S_2_C_EXCHANGE_JADE_ORANGE = ppclass(
	Protocol.S_2_C_EXCHANGE_JADE_ORANGE,
	{
		exchangeNum: DT_INT,
	},
);

/** Gold price and rate of the jade exchange. */
export const S_2_C_EXCHANGE_JADE_INFO = ppclass(
	Protocol.S_2_C_EXCHANGE_JADE_INFO,
	{
		goldcost: DT_INT,
		exchangeScale: DT_INT,
	},
);

/** Insight material exchanged: offer and times. */
export const S_2_C_EPIPHANY_MATERIAL_EXCHANGE = ppclass(
	Protocol.S_2_C_EPIPHANY_MATERIAL_EXCHANGE,
	{
		id: DT_INT,
		num: DT_INT,
	},
);

/** Deity stones exchanged: offer and times. */
export const S_2_C_MATERIALS_DEITYSTONES_EXCHANGES = ppclass(
	Protocol.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES,
	{
		id: DT_INT,
		num: DT_INT,
	},
);

/** Counts of deity stones. */
export const S_2_C_MATERIALS_DEITYSTONES_INFO = news(
	Protocol.S_2_C_MATERIALS_DEITYSTONES_INFO,
	{
		count: size(DT_SHORT),
		materials: list(DeityStonesMaterialItem),
	},
);

/** Exchange purple jade for orange jade. */
export const C_2_S_EXCHANGE_JADE_ORANGE = ppclass(
	Protocol.C_2_S_EXCHANGE_JADE_ORANGE,
	{
		exchangeNum: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_EXCHANGE_JADE_ORANGE,
	],
);

/** Exchange insight materials, num times. */
export const C_2_S_EPIPHANY_MATERIAL_EXCHANGE = ppclass(
	Protocol.C_2_S_EPIPHANY_MATERIAL_EXCHANGE,
	{
		id: DT_INT,
		num: DT_INT,
	},
	[
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_EPIPHANY_MATERIAL_EXCHANGE,
	],
);

/** Exchange deity stones, num times. */
export const C_2_S_EXCHANGES_DEITYSTONES = ppclass(
	Protocol.C_2_S_EXCHANGES_DEITYSTONES,
	{
		id: DT_INT,
		num: DT_INT,
	},
	[
		Protocol.S_2_C_MATERIALS_DEITYSTONES_INFO,
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES,
	],
);

/** Buy an offer of the time-limited shop. */
export const Protocol_C2S_TimeLimitShopBuy = ppclass(
	Protocol.C_2_S_TIME_LIMIT_SHOP_BUY,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_TIME_LIMIT_SHOP_BUY],
);

/** Ask how often each offer of the time-limited shop was bought. */
export const Protocol_C2S_TimeLimitShopInfo = query(
	Protocol.C_2_S_TIME_LIMIT_SHOP_INFO,
	{},
	[Protocol.S_2_C_TIME_LIMIT_SHOP_INFO],
);

/** How often the offer was bought now. */
export const Protocol_S2C_TimeLimitShopBuy = ppclass(
	Protocol.S_2_C_TIME_LIMIT_SHOP_BUY,
	{
		ident: DT_INT,
		buyNum: DT_INT,
	},
);

/** How often each offer of the time-limited shop was bought. */
export const Protocol_S2C_TimeLimitShopInfo = ppclass(
	Protocol.S_2_C_TIME_LIMIT_SHOP_INFO,
	{
		count: size(DT_SHORT),
		items: list(TimeLimitShopItem),
	},
);
