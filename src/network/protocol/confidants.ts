import {
	DT_INT,
	DT_REPORT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	result,
	size,
	text,
} from "./ProtocolBase";

export const ConfidantLevelItem = nested({
	ident: DT_INT,
	level: DT_INT,
	happyLv: DT_INT,
});

export const ConfidantRewardItem = nested({
	type: DT_INT,
	num: DT_INT,
});

export const FamousCountItem = nested({
	ident: DT_INT,
	count: DT_INT,
});

/** Load the townspeople's levels. */
export const C_2_S_CONFIDANT_NPC_INFO = query(
	Protocol.C_2_S_CONFIDANT_NPC_INFO,
	{},
	[Protocol.S_2_C_CONFIDANT_NPC_INFO],
);

/** Townspeople as "id,packed;..." where packed is experience times 256 plus level. */
export const S_2_C_CONFIDANT_NPC_INFO = ppclass(
	Protocol.S_2_C_CONFIDANT_NPC_INFO,
	{
		len: size(DT_SHORT),
		npcInfo: text(Protocol.NETWORK_MAX_PACKET_BYTES >> 1),
	},
);

/** Load the confidants, the place searched last and the persons met there. */
export const C_2_S_CONFIDANT_INFO = query(Protocol.C_2_S_CONFIDANT_INFO, {}, [
	Protocol.S_2_C_CONFIDANT_INFO,
]);

/**
 * Search state, persons met and bound confidants; bit 31 of cdTime clear means the pause must be bought
 * off.
 */
export const S_2_C_CONFIDANT_INFO = ppclass(Protocol.S_2_C_CONFIDANT_INFO, {
	placeId: DT_INT,
	cdTime: DT_INT,
	talkNum: DT_INT,
	searchNum: DT_INT,
	heliBook: DT_INT,
	npcNum: size(DT_INT),
	npc: list(DT_INT),
	surplusLookforCount: DT_INT,
	confidantNum: size(DT_INT),
	confidants: list(ConfidantLevelItem),
});

/** Ask for one person's level, favour and lock. */
export const C_2_S_CONFIDANT_PERSONAL_INFO = query(
	Protocol.C_2_S_CONFIDANT_PERSONAL_INFO,
	{
		npcId: DT_INT,
	},
	[Protocol.S_2_C_CONFIDANT_PERSONAL_INFO],
);

/** One person's level, experience, favour level and end of the lock. */
export const S_2_C_CONFIDANT_PERSONAL_INFO = ppclass(
	Protocol.S_2_C_CONFIDANT_PERSONAL_INFO,
	{
		npcId: DT_INT,
		level: DT_UINT,
		exp: DT_UINT,
		happyLevel: DT_INT,
		lockTime: DT_INT,
	},
);

/** Take a met townsperson's reward. */
export const C_2_S_CONFIDANT_NPC_REWARD = ppclass(
	Protocol.C_2_S_CONFIDANT_NPC_REWARD,
	{
		npcId: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CONFIDANT_NPC_REWARD],
);

/** A townsperson's reward: the event chosen and the goods. */
export const S_2_C_CONFIDANT_NPC_REWARD = ppclass(
	Protocol.S_2_C_CONFIDANT_NPC_REWARD,
	{
		npcId: DT_INT,
		rewardId: DT_INT,
		count: size(DT_SHORT),
		reward: list(ConfidantRewardItem),
	},
);

/** Search a place for persons. */
export const C_2_S_CONFIDANT_SEARCH = ppclass(
	Protocol.C_2_S_CONFIDANT_SEARCH,
	{},
	[Protocol.S_2_C_CONFIDANT_INFO],
);

/** Search with better chances for gold. */
export const C_2_S_CONFIDANT_ADVANCED_SEARCH = ppclass(
	Protocol.C_2_S_CONFIDANT_ADVANCED_SEARCH,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CONFIDANT_ADVANCED_SEARCH,
		Protocol.S_2_C_CONFIDANT_INFO,
	],
);

/** Ask for the rare gifts owned. */
export const C_2_S_CONFIDANT_RED_FAMOUS_INFO = query(
	Protocol.C_2_S_CONFIDANT_RED_FAMOUS_INFO,
	{},
	[Protocol.S_2_C_CONFIDANT_RED_FAMOUS_INFO],
);

/** Rare gifts owned with their counts. */
export const S_2_C_CONFIDANT_RED_FAMOUS_INFO = ppclass(
	Protocol.S_2_C_CONFIDANT_RED_FAMOUS_INFO,
	{
		count: size(DT_INT),
		famous: list(FamousCountItem),
	},
);

/** Ask for the treasures owned, as gifts. */
export const C_2_S_CONFIDANT_FAMOUS_INFO = query(
	Protocol.C_2_S_CONFIDANT_FAMOUS_INFO,
	{},
	[Protocol.S_2_C_CONFIDANT_FAMOUS_INFO],
);

/** Treasures owned with their counts. */
export const S_2_C_CONFIDANT_FAMOUS_INFO = ppclass(
	Protocol.S_2_C_CONFIDANT_FAMOUS_INFO,
	{
		count: size(DT_INT),
		famous: list(FamousCountItem),
	},
);

/** Talk to a person (ident 0), give num gifts (gift id) or take leave (-1). */
export const C_2_S_CONFIDANT_TALK = ppclass(
	Protocol.C_2_S_CONFIDANT_TALK,
	{
		npcId: DT_INT,
		ident: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CONFIDANT_TALK],
);

/** Result of a talk or gift; add_exp is twice the gain plus 1 when it was a lucky one. */
export const S_2_C_CONFIDANT_TALK = ppclass(Protocol.S_2_C_CONFIDANT_TALK, {
	npcId: DT_INT,
	op: DT_INT,
	ident: DT_INT,
	happlyLevel: DT_INT,
	num: DT_INT,
	add_exp: DT_INT,
});

/** Bind a met person (op 1) or part with a confidant (0), for gold (-1) or as strangers (-2). */
export const C_2_S_CONFIDANT_FAMOUS_DEAL_WITH = ppclass(
	Protocol.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH,
	{
		npcId: DT_INT,
		op: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH],
);

/** A person was bound or left; the client loads its lists again. */
export const S_2_C_CONFIDANT_FAMOUS_DEAL_WITH = ppclass(
	Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH,
	{
		npcId: DT_INT,
		op: DT_INT,
	},
);

/** Lock or unlock a confidant against parting. */
export const C_2_S_CONFIDANT_BIND = ppclass(
	Protocol.C_2_S_CONFIDANT_BIND,
	{
		npcId: DT_INT,
	},
	[Protocol.S_2_C_CONFIDANT_BIND],
);

/** End of a confidant's lock. */
export const S_2_C_CONFIDANT_BIND = ppclass(Protocol.S_2_C_CONFIDANT_BIND, {
	npcId: DT_INT,
	lockTime: DT_INT,
});

/** Who the wife is, 0 for none. */
export const S_2_C_CONFIDANT_WIFE = ppclass(Protocol.S_2_C_CONFIDANT_WIFE, {
	wifeId: DT_INT,
});

/** Ask for the household: wife and number of children. */
export const C_2_S_CONFIDANT_SYS_INFO = query(
	Protocol.C_2_S_CONFIDANT_SYS_INFO,
	{},
	[Protocol.S_2_C_CONFIDANT_SYS_INFO],
);

/** Wife, 0 for none, and number of children. */
export const S_2_C_CONFIDANT_SYS_INFO = ppclass(
	Protocol.S_2_C_CONFIDANT_SYS_INFO,
	{
		wifeId: DT_INT,
		childrenNum: DT_INT,
	},
);

/** Divorce the wife; useGold 1 pays gold. */
export const C_2_S_CONFIDANT_DIVORCE = ppclass(
	Protocol.C_2_S_CONFIDANT_DIVORCE,
	{
		useGold: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CONFIDANT_DIVORCE],
);

/** Divorce: flag 0 done. */
export const S_2_C_CONFIDANT_DIVORCE = ppclass(
	Protocol.S_2_C_CONFIDANT_DIVORCE,
	{
		flag: DT_INT,
	},
);

/** Part with a confidant for good; useHeliBook 1 spends a break book. */
export const C_2_S_CONFIDANT_WIFE_RESET = ppclass(
	Protocol.C_2_S_CONFIDANT_WIFE_RESET,
	{
		npcId: DT_INT,
		useHeliBook: DT_INT,
	},
	[Protocol.S_2_C_CONFIDANT_WIFE_RESET],
);

/** A confidant was reset; heliBook break books left. */
export const S_2_C_CONFIDANT_WIFE_RESET = ppclass(
	Protocol.S_2_C_CONFIDANT_WIFE_RESET,
	{
		npcId: DT_INT,
		useHeliBook: DT_INT,
		heliBook: DT_INT,
	},
);

/** A confidant proposes marriage; pushed by the server alone. */
export const S_2_C_CONFIDANT_MARRY_PROMISE = ppclass(
	Protocol.S_2_C_CONFIDANT_MARRY_PROMISE,
	{
		ret: DT_INT,
		npcId: DT_INT,
	},
);

/** Answer the proposal: ret tells yes or no. */
export const C_2_S_CONFIDANT_MARRY = ppclass(
	Protocol.C_2_S_CONFIDANT_MARRY,
	{
		ret: DT_INT,
	},
	[Protocol.S_2_C_CONFIDANT_MARRY],
);

/** Marriage: ret tells the outcome, with the report of the fight for the bride. */
export const S_2_C_CONFIDANT_MARRY = ppclass(Protocol.S_2_C_CONFIDANT_MARRY, {
	ret: DT_INT,
	npcId: DT_INT,
	reportId: DT_REPORT,
});

/** The wife expects a child; pushed. */
export const S_2_C_CONFIDANT_PREGNANCY = ppclass(
	Protocol.S_2_C_CONFIDANT_PREGNANCY,
	{},
);

/** Choose who welcomes the player at the mansion. */
export const C_2_S_CONFIDANT_SET_WELCOME = ppclass(
	Protocol.C_2_S_CONFIDANT_SET_WELCOME,
	{
		id: DT_INT,
	},
	[Protocol.S_2_C_CONFIDANT_SET_WELCOME],
);

/** The welcoming beauty chosen. */
export const S_2_C_CONFIDANT_SET_WELCOME = ppclass(
	Protocol.S_2_C_CONFIDANT_SET_WELCOME,
	{
		id: DT_INT,
	},
);

/** The welcoming beauty and all that can be chosen; pushed once after arrival. */
export const S_2_C_CONFIDANT_SEND_WELCOME = ppclass(
	Protocol.S_2_C_CONFIDANT_SEND_WELCOME,
	{
		setId: DT_INT,
		num: size(DT_SHORT),
		ids: list(DT_INT),
	},
);

/** Search with better chances: ret 0 done. */
export const S_2_C_CONFIDANT_ADVANCED_SEARCH = ppclass(
	Protocol.S_2_C_CONFIDANT_ADVANCED_SEARCH,
	{
		ret: result(DT_INT),
	},
);
