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

export const SacrificeShopInfo = nested({
	shopIndex: DT_INT,
	buyNum: DT_INT,
});

export const SacrificeTimeInfo = nested({
	activityIdenx: DT_INT,
	startTime: DT_UINT,
	endTime: DT_UINT,
});

export const SacrificeRankInfo = nested({
	rank: DT_INT,
	name_len: size(DT_USHORT),
	name: text(),
	country_id: DT_CHAR,
	value: DT_INT,
});

/** Asks for the running sacrifice. */
export const C_2_S_SACRIFICE_HEAVEN_INFO = query(
	Protocol.C_2_S_SACRIFICE_HEAVEN_INFO,
	{},
	[Protocol.S_2_C_SACRIFICE_HEAVEN_INFO],
);

/**
 * Index of the running sacrifice (0 none), spendable points, the player's total, the three country totals,
 * thresholds of the country boxes already claimed, exchanges made per shop row.
 */
export const S_2_C_SACRIFICE_HEAVEN_INFO = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_INFO,
	{
		activityIdenx: DT_INT,
		sacrificeNum: DT_INT,
		sacrificeAddNum: DT_INT,
		pointShu: DT_UINT,
		pointWu: DT_UINT,
		pointWei: DT_UINT,
		boxNum: size(DT_SHORT),
		box: list(DT_INT),
		shopNum: size(DT_SHORT),
		shopInfos: list(SacrificeShopInfo),
	},
);

/** Asks how much of the goods (kind and id) the player can donate. */
export const C_2_S_SACRIFICE_HEAVEN_ITEM_NUM = query(
	Protocol.C_2_S_SACRIFICE_HEAVEN_ITEM_NUM,
	{
		itemType: DT_INT,
		itemId: DT_INT,
	},
	[Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM],
);

/** The most that the player can donate of the goods asked for. */
export const S_2_C_SACRIFICE_HEAVEN_ITEM_NUM = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM,
	{
		itemValue: DT_UINT,
	},
);

/** Donates num of the goods (kind and id). */
export const C_2_S_SACRIFICE_HEAVEN_DONATE = ppclass(
	Protocol.C_2_S_SACRIFICE_HEAVEN_DONATE,
	{
		itemType: DT_INT,
		itemId: DT_INT,
		num: DT_UINT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SACRIFICE_HEAVEN_DONATE],
);

/** The donation was made: new spendable points and new total of the player. */
export const S_2_C_SACRIFICE_HEAVEN_DONATE = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_DONATE,
	{
		sacrificeNum: DT_INT,
		sacrificeAddNum: DT_INT,
	},
);

/** Buys num times the goods of one exchange row. */
export const C_2_S_SACRIFICE_HEAVEN_BUY = ppclass(
	Protocol.C_2_S_SACRIFICE_HEAVEN_BUY,
	{
		shopIndex: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SACRIFICE_HEAVEN_BUY],
);

/** The exchange was made: exchanges of the row so far and points left. */
export const S_2_C_SACRIFICE_HEAVEN_BUY = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_BUY,
	{
		shopIndex: DT_INT,
		buyNum: DT_INT,
		sacrificeNum: DT_INT,
	},
);

/** Claims the country box of that threshold. */
export const C_2_S_SACRIFICE_HEAVEN_REWARD_BOX = ppclass(
	Protocol.C_2_S_SACRIFICE_HEAVEN_REWARD_BOX,
	{
		box: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX,
	],
);

/** The country box of that threshold was claimed. */
export const S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX,
	{
		box: DT_INT,
	},
);

/** Asks for the times of all sacrifices. */
export const C_2_S_SACRIFICE_HEAVEN_TIME_LIST = query(
	Protocol.C_2_S_SACRIFICE_HEAVEN_TIME_LIST,
	{},
	[Protocol.S_2_C_SACRIFICE_HEAVEN_TIME_LIST],
);

/** Start and end of each sacrifice by its index; donating ends one day before endTime. */
export const S_2_C_SACRIFICE_HEAVEN_TIME_LIST = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_TIME_LIST,
	{
		timeNum: size(DT_SHORT),
		timeInfos: list(SacrificeTimeInfo),
	},
);

/** Asks for country totals and player ranking of one sacrifice, running or past. */
export const C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK = query(
	Protocol.C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK,
	{
		activityIdenx: DT_INT,
	},
	[
		Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK,
		Protocol.S_2_C_SACRIFICE_HEAVEN_RANK,
		Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK,
		Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END,
	],
);

/** The three country totals of one sacrifice. */
export const S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK,
	{
		activityIdenx: DT_INT,
		pointShu: DT_UINT,
		pointWu: DT_UINT,
		pointWei: DT_UINT,
	},
);

/** The player's own rank (0 none) and value; starts a new ranking list. */
export const S_2_C_SACRIFICE_HEAVEN_RANK = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_RANK,
	{
		activityIdenx: DT_INT,
		selfRank: DT_INT,
		selfValue: DT_INT,
	},
);

/** One chunk of the player ranking, best first. */
export const S_2_C_SACRIFICE_HEAVEN_SUB_RANK = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK,
	{
		activityIdenx: DT_INT,
		rankNum: size(DT_SHORT),
		rankInfos: list(SacrificeRankInfo),
	},
);

/** The ranking is complete. */
export const S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END = ppclass(
	Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END,
	{
		activityIdenx: DT_INT,
	},
);
