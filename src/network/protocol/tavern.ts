import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	remark,
	size,
} from "./ProtocolBase";

export const TavernNpcInfo = nested({
	npcId: DT_INT,
	npcType: DT_INT,
});

export const TavernSpeGeneralInfo = nested({
	npcId: DT_INT,
	recruitCount: DT_INT,
	isRecruited: DT_CHAR,
});

/** Old request for new guests; no screen sends it. */
export const C_2_S_FLASH_TAVERN = ppclass(Protocol.C_2_S_FLASH_TAVERN, {}, [
	Protocol.S_2_C_TAVERN_FLASH_RES,
]);

/** Go to another city's tavern; 10 gold before discount once the free searches are used. */
export const C_2_S_TAVERN_LOOK_FOR_OTHER_CITY = ppclass(
	Protocol.C_2_S_TAVERN_LOOK_FOR_OTHER_CITY,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_TAVERN_FREE_EXPIRE_TIME,
		Protocol.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY,
	],
);

/**
 * Talk with a guest, 6 free talks a period; a repeated request for the same activity guest must succeed
 * too; the extra state belongs to special generals, the point pool to gods.
 */
export const C_2_S_TAVERN_TALK_WITH_NPC = ppclass(
	Protocol.C_2_S_TAVERN_TALK_WITH_NPC,
	{
		id: DT_INT,
		npcType: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE,
		Protocol.S_2_C_TAVERN_TALK_WITH_NPC,
		Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
	],
);

/** Invite new guests for a drink; 50 gold before discount once the free drinks are used. */
export const C_2_S_TAVERN_INVITE_FOR_DRINK = ppclass(
	Protocol.C_2_S_TAVERN_INVITE_FOR_DRINK,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_TAVERN_FREE_EXPIRE_TIME,
		Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK,
	],
);

/** Give the points of the god just talked with to one general. */
export const C_2_S_TAVERN_ALLOCATE_POINTS = ppclass(
	Protocol.C_2_S_TAVERN_ALLOCATE_POINTS,
	{
		generalId: DT_INT,
		npcId: DT_INT,
		npcType: DT_INT,
	},
	[
		Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
		Protocol.S_2_C_TAVERN_ALLOCATE_POINTS,
	],
);

/** Drop a guest whose activity has ended; no screen sends it. */
export const C_2_S_TAVERN_DEL_EXPIRE_NPC = remark(
	Protocol.C_2_S_TAVERN_DEL_EXPIRE_NPC,
	{
		id: DT_INT,
		npcType: DT_INT,
	},
);

/**
 * Move points from the pool to a general; attriType 27 leadership, 28 attack, 29 mentality, 7 soldiers; the
 * client has already booked them.
 */
export const C_2_S_TAVERN_ATTRI_ADD = ppclass(
	Protocol.C_2_S_TAVERN_ATTRI_ADD,
	{
		generalId: DT_INT,
		attriType: DT_INT,
		addNum: DT_INT,
	},
	[Protocol.S_2_C_TAVERN_ATTRI_ADD],
);

/** Invite a god; needs an immortal value of 100. */
export const C_2_S_TAVERN_REQUEST_IMMORTAL = ppclass(
	Protocol.C_2_S_TAVERN_REQUEST_IMMORTAL,
	{},
	[Protocol.S_2_C_TAVERN_REQUEST_IMMORTAL],
);

/** Result of the old request for new guests; no screen reads it. */
export const S_2_C_TAVERN_FLASH_RES = ppclass(Protocol.S_2_C_TAVERN_FLASH_RES, {
	res: DT_CHAR,
});

/** Result of an old talk request; no screen reads it. */
export const S_2_C_TAVERN_TALK_RES = ppclass(Protocol.S_2_C_TAVERN_TALK_RES, {
	res: DT_CHAR,
});

/**
 * The whole tavern: immortal value 0 to 100, talks used, city, special generals, guests; opens the tavern
 * screen.
 */
export const S_2_C_TAVERN_LOAD_TAVERN_INFO = ppclass(
	Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO,
	{
		immortal: DT_INT,
		talkCounts: DT_INT,
		cityId: DT_INT,
		immNpcNum: size(DT_SHORT),
		immNpcs: list(TavernSpeGeneralInfo),
		npcNum: size(DT_SHORT),
		npcInfos: list(TavernNpcInfo),
	},
);

/** The new city and its guests. */
export const S_2_C_TAVERN_LOOK_FOR_OTHER_CITY = ppclass(
	Protocol.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY,
	{
		immortal: DT_INT,
		cityId: DT_INT,
		npcNum: size(DT_SHORT),
		npcInfos: list(TavernNpcInfo),
	},
);

/** Result of a talk: res 1 success, anything else failure. */
export const S_2_C_TAVERN_TALK_WITH_NPC = ppclass(
	Protocol.S_2_C_TAVERN_TALK_WITH_NPC,
	{
		talkCounts: DT_INT,
		res: DT_CHAR,
		npcId: DT_INT,
		npcType: DT_INT,
	},
);

/** The new guests after a drink. */
export const S_2_C_TAVERN_INVITE_FOR_DRINK = ppclass(
	Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK,
	{
		immortal: DT_INT,
		npcNum: size(DT_SHORT),
		npcInfos: list(TavernNpcInfo),
	},
);

/**
 * TotalPoints is the general's new tavern total for addType (27, 28, 29 or 7), not the gain; addType 0
 * changes nothing.
 */
export const S_2_C_TAVERN_ALLOCATE_POINTS = ppclass(
	Protocol.S_2_C_TAVERN_ALLOCATE_POINTS,
	{
		talkCounts: DT_INT,
		addType: DT_INT,
		totalPoints: DT_INT,
		generalId: DT_INT,
	},
);

/** Points moved to a general; addNum 0 when refused. */
export const S_2_C_TAVERN_ATTRI_ADD = ppclass(Protocol.S_2_C_TAVERN_ATTRI_ADD, {
	generalId: DT_INT,
	addNum: DT_INT,
	attriType: DT_INT,
});

/** Searches and drinks used in the current period; pushed after log-in and whenever one changes. */
export const S_2_C_TAVERN_FREE_EXPIRE_TIME = news(
	Protocol.S_2_C_TAVERN_FREE_EXPIRE_TIME,
	{
		search: DT_INT,
		drink: DT_INT,
	},
);

/** The guests with the invited god. */
export const S_2_C_TAVERN_REQUEST_IMMORTAL = ppclass(
	Protocol.S_2_C_TAVERN_REQUEST_IMMORTAL,
	{
		immortal: DT_INT,
		npcNum: size(DT_SHORT),
		npcInfos: list(TavernNpcInfo),
	},
);

/** The pool of points waiting to be given to generals; pushed after log-in and when a talk adds to it. */
export const S_2_C_GENERAL_SOUL_TAVERN_ATTRI = news(
	Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
	{
		leader: DT_INT,
		attack: DT_INT,
		mentality: DT_INT,
		soldierNum: DT_INT,
	},
);

/**
 * 1 makes the next successful talk with a special general open the talk panel, 0 not; sent before the
 * talk's result.
 */
export const S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE,
	{
		res: DT_CHAR,
	},
);
