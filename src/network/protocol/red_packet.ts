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

export const RedPacketInfo = nested({
	index: DT_INT,
	name_len: size(DT_USHORT),
	name: text(),
	startTime: DT_UINT,
	num: DT_INT,
	leftNum: DT_INT,
	myNum: DT_INT,
	type: DT_INT,
});

/** Asks for the list of red bags. */
export const C_2_S_RED_PACKETS_INFO = query(
	Protocol.C_2_S_RED_PACKETS_INFO,
	{},
	[Protocol.S_2_C_RED_PACKETS_INFO],
);

/**
 * The red bags: shares in all (num) and left, the amount the player grabbed (myNum, 0 none), type the kind
 * of goods; can be grabbed from startTime on.
 */
export const S_2_C_RED_PACKETS_INFO = ppclass(Protocol.S_2_C_RED_PACKETS_INFO, {
	count: size(DT_SHORT),
	redPackets: list(RedPacketInfo),
});

/** Grabs a share of one red bag. */
export const C_2_S_RED_PACKETS_GRAB = ppclass(
	Protocol.C_2_S_RED_PACKETS_GRAB,
	{
		index: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RED_PACKETS_GRAB,
		Protocol.S_2_C_RED_PACKETS_REWARD_INFO,
		Protocol.S_2_C_RED_PACKETS_INFO,
	],
);

/** Result of the grab: ret 0 done, anything else refused. */
export const S_2_C_RED_PACKETS_GRAB = ppclass(Protocol.S_2_C_RED_PACKETS_GRAB, {
	ret: DT_CHAR,
	index: DT_INT,
});

/** What the share held, for the reward pop-up: kind of goods and amount. */
export const S_2_C_RED_PACKETS_REWARD_INFO = ppclass(
	Protocol.S_2_C_RED_PACKETS_REWARD_INFO,
	{
		index: DT_INT,
		type: DT_INT,
		num: DT_INT,
	},
);
