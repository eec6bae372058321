import {
	DT_INT,
	DT_SHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const PlayJarRecordItem = nested({
	nameLen: size(DT_SHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	costType: DT_INT,
	value: DT_INT,
});

/**
 * Jar board: free hits left, paid hits made and for each of four levels the bits of broken jars and prizes
 * won.
 */
export const S_2_C_PLAY_JAR_INFO = ppclass(Protocol.S_2_C_PLAY_JAR_INFO, {
	hitCount: DT_INT,
	times: DT_INT,
	jarInfo: DT_INT,
	rewardInfo: DT_INT,
	jarInfoAd: DT_INT,
	rewardInfoAd: DT_INT,
	jarInfoSp: DT_INT,
	rewardInfoSp: DT_INT,
	jarInfoOrg: DT_INT,
	rewardInfoOrg: DT_INT,
	rate: DT_INT,
});

/** Prize won (index 0 to 15) behind the jar at pos. */
export const S_2_C_PLAY_JAR_HIT = ppclass(Protocol.S_2_C_PLAY_JAR_HIT, {
	index: DT_INT,
	pos: DT_INT,
	jarType: DT_INT,
});

/** All jars of a level were blown up. */
export const S_2_C_PLAY_JAR_BOMB = ppclass(Protocol.S_2_C_PLAY_JAR_BOMB, {
	jarType: DT_INT,
});

/**
 * Prizes just won, with the names of their winners; the client appends them to its history, so each is sent
 * once.
 */
export const Protocol_S2C_PlayJarRecord = news(Protocol.S_2_C_PLAY_JAR_RECORD, {
	count: size(DT_INT),
	playJarRecord: list(PlayJarRecordItem),
});

/** A level's board was laid anew. */
export const S_2_C_PLAY_JAR_RESET = ppclass(Protocol.S_2_C_PLAY_JAR_RESET, {
	jarType: DT_INT,
});

/** Load the jar board. */
export const C_2_S_PLAY_JAR_INFO = query(Protocol.C_2_S_PLAY_JAR_INFO, {}, [
	Protocol.S_2_C_PLAY_JAR_INFO,
]);

/** Hit the jar at pos (0 to 15) on the board of level jarType. */
export const C_2_S_PLAY_JAR_HIT = ppclass(
	Protocol.C_2_S_PLAY_JAR_HIT,
	{
		pos: DT_INT,
		jarType: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_PLAY_JAR_HIT,
		Protocol.S_2_C_PLAY_JAR_RECORD,
	],
);

/** Blow up all jars of a level. */
export const C_2_S_PLAY_JAR_BOMB = ppclass(
	Protocol.C_2_S_PLAY_JAR_BOMB,
	{
		jarType: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_PLAY_JAR_BOMB,
		Protocol.S_2_C_PLAY_JAR_RECORD,
	],
);

/** Lay a level's board anew; the client asks for the new board itself once its animation has ended. */
export const C_2_S_PLAY_JAR_RESET = ppclass(
	Protocol.C_2_S_PLAY_JAR_RESET,
	{
		jarType: DT_INT,
	},
	[Protocol.S_2_C_PLAY_JAR_RESET],
);

/** Leave the jar game. */
export const C_2_S_PLAY_JAR_LEAVE = remark(Protocol.C_2_S_PLAY_JAR_LEAVE, {});
