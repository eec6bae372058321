import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_REPORT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	object,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const GoodsInfo = nested({
	goodId: DT_INT,
	goodNums: DT_INT,
});

export const SeaShip = nested({
	accId: DT_LONGLONG,
	remainTime: DT_INT,
	level: DT_INT,
	cdtime: DT_INT,
	nameLen: size(DT_SHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	pos: DT_INT,
	countryId: DT_CHAR,
	channelIndex: DT_CHAR,
	isBeAccelerated: DT_CHAR,
});

/** Enter the port (portId always 0); never answer it with a single ship, which makes the client enter again. */
export const C_2_S_SEA_TRADE_ENTER_PORT = ppclass(
	Protocol.C_2_S_SEA_TRADE_ENTER_PORT,
	{
		portId: DT_INT,
	},
	[
		Protocol.S_2_C_SEA_TRADE_ENTER_PORT,
		Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN,
		Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS,
		Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_END,
	],
);

/** Send the ship with 1 to 4 loads of 5, 10, 15 or 20 goods; isDownWind 1 costs 5 gold. */
export const Protocol_C2S_SeaTradeStart = ppclass(
	Protocol.C_2_S_SEA_TRADE_START,
	{
		portId: DT_INT,
		isDownWind: DT_CHAR,
		goodCount: size(DT_SHORT),
		goods: list(GoodsInfo),
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SEA_TRADE_START],
);

/** Enter the channel; no screen sends it. */
export const C_2_S_SEA_TRADE_ENTER = ppclass(
	Protocol.C_2_S_SEA_TRADE_ENTER,
	{
		portId: DT_INT,
	},
	[Protocol.S_2_C_SEA_TRADE_ENTER],
);

/** Speed up the ship of the role accId; brings a reward. */
export const C_2_S_SEA_TRADE_ACCELERATE = ppclass(
	Protocol.C_2_S_SEA_TRADE_ACCELERATE,
	{
		portId: DT_INT,
		accId: DT_LONGLONG,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SEA_TRADE_ACCELERATE],
);

/** Rob the ship of the role accId. */
export const C_2_S_SEA_TRADE_ROB = ppclass(
	Protocol.C_2_S_SEA_TRADE_ROB,
	{
		portId: DT_INT,
		accId: DT_LONGLONG,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SEA_TRADE_ROB],
);

/** Leave the port; no screen sends it. */
export const C_2_S_SEA_TRADE_LEAVE_PORT = remark(
	Protocol.C_2_S_SEA_TRADE_LEAVE_PORT,
	{
		portId: DT_INT,
	},
);

/** Ask for the role's own sea trade; sent at arrival and after entering the port. */
export const C_2_S_SEA_TRADE_LOAD_SELF_INFO = query(
	Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO,
	{
		portId: DT_INT,
	},
	[Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO],
);

/** Ask for the ship of the role accId; no screen sends it. */
export const C_2_S_SEA_TRADE_OTHER_INFO = query(
	Protocol.C_2_S_SEA_TRADE_OTHER_INFO,
	{
		portId: DT_INT,
		accId: DT_LONGLONG,
	},
	[Protocol.S_2_C_SEA_TRADE_OTHER_INFO],
);

/** Ret 0 entered. */
export const S_2_C_SEA_TRADE_ENTER_PORT = ppclass(
	Protocol.S_2_C_SEA_TRADE_ENTER_PORT,
	{
		ret: DT_CHAR,
	},
);

/** The list of ships at sea begins. */
export const S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN = ppclass(
	Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN,
	{},
);

/**
 * A part of the ships at sea; dataLen is the byte count of all entries that follow.
 * Behind the declared fields: dataLen bytes of SeaShip records back to back, 65 bytes each: accId
 * DT_LONGLONG, remainTime DT_INT, level DT_INT, cdtime DT_INT, nameLen DT_SHORT, name DT_STRING of 36
 * bytes, pos DT_INT, countryId DT_CHAR, channelIndex DT_CHAR, isBeAccelerated DT_CHAR.
 */
export const S_2_C_SEA_TRADE_LOAD_SHIPS = ppclass(
	Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS,
	{
		dataLen: DT_USHORT,
	},
);

/** The list of ships at sea is complete. */
export const S_2_C_SEA_TRADE_LOAD_SHIPS_END = ppclass(
	Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_END,
	{},
);

/** Ret 0 sailed, 1 the ship is still at sea, 2 refused. */
export const S_2_C_SEA_TRADE_START = ppclass(Protocol.S_2_C_SEA_TRADE_START, {
	ret: DT_CHAR,
});

/** Ret 0 entered; no screen reads it. */
export const S_2_C_SEA_TRADE_ENTER = ppclass(Protocol.S_2_C_SEA_TRADE_ENTER, {
	ret: DT_CHAR,
});

/**
 * Ret 0 done, 1 cooling down, 2 no speed-ups left, 3 that ship was sped up enough, 4 that ship is not in
 * the channel.
 */
export const S_2_C_SEA_TRADE_ACCELERATE = ppclass(
	Protocol.S_2_C_SEA_TRADE_ACCELERATE,
	{
		ret: DT_CHAR,
	},
);

/**
 * Ret 0 fought, 1 cooling down, 2 protected, 3 no robberies left, 4 not at sea; isRobber 0 to the robber, 1
 * to the robbed; robCDTime protection in seconds; goodId -1 no goods taken; an all-zero report id means no
 * report.
 */
export const S_2_C_SEA_TRADE_ROB = ppclass(Protocol.S_2_C_SEA_TRADE_ROB, {
	ret: DT_CHAR,
	isRobber: DT_CHAR,
	robCDTime: DT_INT,
	goodId: DT_INT,
	objName_len: size(DT_USHORT),
	objName: text(),
	costType: DT_INT,
	costValue: DT_INT,
	reportId: DT_REPORT,
});

/** One ship at sea has changed; pushed to roles in the port. */
export const S_2_C_SEA_TRADE_SHIP_INFO = ppclass(
	Protocol.S_2_C_SEA_TRADE_SHIP_INFO,
	{
		ship: object(SeaShip),
	},
);

/**
 * The role's own sea trade: voyages left, seconds until the ship arrives (0 or less: none at sea), seconds
 * of protection, speed-ups and robberies left.
 */
export const Protocol_S2C_SeaTradeLoadSelfInfo = ppclass(
	Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO,
	{
		accId: DT_LONGLONG,
		remainVoyageNums: DT_INT,
		remainTime: DT_INT,
		cdTime: DT_INT,
		remainAccelerateNums: DT_INT,
		remainRobNums: DT_INT,
	},
);

/** The battle of a robbery; no screen reads it. */
export const S_2_C_SEA_TRADE_ROB_BATTLE = ppclass(
	Protocol.S_2_C_SEA_TRADE_ROB_BATTLE,
	{
		reportId: DT_REPORT,
	},
);

/** The ship of another role; no screen reads it. */
export const S_2_C_SEA_TRADE_OTHER_INFO = ppclass(
	Protocol.S_2_C_SEA_TRADE_OTHER_INFO,
	{
		ship: object(SeaShip),
	},
);
