import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const BorrowArrowsExchangeInfo = nested({
	id: DT_INT,
	count: DT_INT,
});

export const BorrowArrowsRankInfo = nested({
	server_name_len: size(DT_USHORT),
	server_name: text(),
	name_len: size(DT_USHORT),
	name: text(),
	value: DT_INT,
});

/** Asks for the state of the straw boat. */
export const C_2_S_BORROW_ARROWS_INFOS = query(
	Protocol.C_2_S_BORROW_ARROWS_INFOS,
	{},
	[Protocol.S_2_C_BORROW_ARROWS_INFOS],
);

/**
 * Boat level (at most 10) and experience, arrows aboard, points, calculate 1 while a divination is in
 * force, sail times left, sail times that can still be bought and the gold for one.
 */
export const S_2_C_BORROW_ARROWS_INFOS = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_INFOS,
	{
		level: DT_INT,
		exp: DT_INT,
		arrowNum: DT_INT,
		intergate: DT_INT,
		calculate: DT_CHAR,
		leftSailNum: DT_INT,
		maxBuySail: DT_INT,
		buySailCost: DT_INT,
	},
);

/** Buys a divination (2 gold). */
export const C_2_S_BORROW_ARROWS_CALCUL = ppclass(
	Protocol.C_2_S_BORROW_ARROWS_CALCUL,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BORROW_ARROWS_CALCUL],
);

/** 1: the divination is in force. */
export const S_2_C_BORROW_ARROWS_CALCUL = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_CALCUL,
	{
		calculate: DT_CHAR,
	},
);

/** Sails into a cloud bank; level 0, 1 or 2 names the cloud. */
export const C_2_S_BORROW_ARROWS_SAIL = ppclass(
	Protocol.C_2_S_BORROW_ARROWS_SAIL,
	{
		level: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_BORROW_ARROWS_SAIL,
		Protocol.S_2_C_BORROW_ARROWS_BACK,
	],
);

/**
 * The boat sails into that cloud: arrows gained, arrows aboard and sail times left afterwards; ends a
 * divination.
 */
export const S_2_C_BORROW_ARROWS_SAIL = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_SAIL,
	{
		level: DT_INT,
		addArrowNum: DT_INT,
		arrowNum: DT_INT,
		leftSailNum: DT_INT,
	},
);

/** Calls the boat home. */
export const C_2_S_BORROW_ARROWS_BACK = ppclass(
	Protocol.C_2_S_BORROW_ARROWS_BACK,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BORROW_ARROWS_BACK],
);

/**
 * Return report: status (normal, full or overloaded), experience and points gained, goods found (costType 0
 * none), then the boat's new level, experience, arrows and points.
 */
export const S_2_C_BORROW_ARROWS_BACK = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_BACK,
	{
		status: DT_CHAR,
		addExp: DT_INT,
		addIntergate: DT_INT,
		costType: DT_INT,
		value: DT_INT,
		num: DT_INT,
		level: DT_INT,
		exp: DT_INT,
		arrowNum: DT_INT,
		intergate: DT_INT,
	},
);

/** Buys num sail times. */
export const C_2_S_BORROW_ARROWS_BUY_TIMES = ppclass(
	Protocol.C_2_S_BORROW_ARROWS_BUY_TIMES,
	{
		num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BORROW_ARROWS_BUY_TIMES],
);

/** Sail times left, still to be bought, and the gold for one. */
export const S_2_C_BORROW_ARROWS_BUY_TIMES = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_BUY_TIMES,
	{
		leftSailNum: DT_INT,
		maxBuySail: DT_INT,
		buySailCost: DT_INT,
	},
);

/** One automatic sail (5 gold); the next is asked for after the return report. */
export const C_2_S_BORROW_ARROWS_AUTO = ppclass(
	Protocol.C_2_S_BORROW_ARROWS_AUTO,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_BORROW_ARROWS_SAIL,
		Protocol.S_2_C_BORROW_ARROWS_BACK,
	],
);

/** Asks how often each exchange was made. */
export const C_2_S_BORROW_ARROWS_EXCHANGE_INFOS = query(
	Protocol.C_2_S_BORROW_ARROWS_EXCHANGE_INFOS,
	{},
	[Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS],
);

/** Exchanges made per row; id is the row's position from 0. */
export const S_2_C_BORROW_ARROWS_EXCHANGE_INFOS = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS,
	{
		exchangeNum: size(DT_SHORT),
		exchangeInfos: list(BorrowArrowsExchangeInfo),
	},
);

/** Exchanges points for num times the goods of the row at that position. */
export const C_2_S_BORROW_ARROWS_EXCHANGE_AWARD = ppclass(
	Protocol.C_2_S_BORROW_ARROWS_EXCHANGE_AWARD,
	{
		index: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD],
);

/** The exchange was made: row position, times exchanged now, points left. */
export const S_2_C_BORROW_ARROWS_EXCHANGE_AWARD = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD,
	{
		id: DT_INT,
		count: DT_INT,
		intergate: DT_INT,
	},
);

/** Asks for the ranking. */
export const C_2_S_BORROW_ARROWS_Rank = query(
	Protocol.C_2_S_BORROW_ARROWS_Rank,
	{},
	[Protocol.S_2_C_BORROW_ARROWS_RANK],
);

/** Own rank and value (0 none), then the players by falling value. */
export const S_2_C_BORROW_ARROWS_RANK = ppclass(
	Protocol.S_2_C_BORROW_ARROWS_RANK,
	{
		selfRank: DT_INT,
		selfValue: DT_INT,
		rankNum: size(DT_SHORT),
		rankInfos: list(BorrowArrowsRankInfo),
	},
);
