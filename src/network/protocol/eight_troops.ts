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
	result,
	size,
	text,
} from "./ProtocolBase";

export const EightTroopsRankInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
	serverNameLen: size(DT_USHORT),
	serverName: text(),
	countryId: DT_INT,
	value: DT_INT,
});

/** Choose a difficulty and ask for its state; level 0 asks for the one played last. */
export const C_2_S_EIGHT_TROOS_ENTRY = query(
	Protocol.C_2_S_EIGHT_TROOS_ENTRY,
	{
		level: DT_INT,
	},
	[Protocol.S_2_C_EIGHT_TROOS_ENTRY],
);

/** Ask for the ranking of a difficulty. */
export const C_2_S_EIGHT_TROOS_LOAD_RANK = query(
	Protocol.C_2_S_EIGHT_TROOS_LOAD_RANK,
	{
		level: DT_INT,
	},
	[
		Protocol.S_2_C_EIGHT_TROOS_RANK_BEGIN,
		Protocol.S_2_C_EIGHT_TROOS_SUB_RANK,
		Protocol.S_2_C_EIGHT_TROOS_RANK_END,
	],
);

/** Draw the reward of a passed front (1 to 16). */
export const C_2_S_EIGHT_TROOS_REWARD = ppclass(
	Protocol.C_2_S_EIGHT_TROOS_REWARD,
	{
		level: DT_INT,
		fronts: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_EIGHT_TROOS_REWARD],
);

/** Draw every open reward of a difficulty. */
export const C_2_S_EIGHT_TROOS_REWARD_ONEKEY = ppclass(
	Protocol.C_2_S_EIGHT_TROOS_REWARD_ONEKEY,
	{
		level: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY],
);

/** Start a difficulty anew: all its fronts stand again. */
export const C_2_S_EIGHT_TROOS_RESET = ppclass(
	Protocol.C_2_S_EIGHT_TROOS_RESET,
	{
		level: DT_INT,
	},
	[Protocol.S_2_C_EIGHT_TROOS_RESET],
);

/**
 * The mode: isOpen 1 while it may be played, the difficulty, the fronts passed and the fronts whose reward
 * was drawn (numbers 1 to 16); also pushed on arrival.
 */
export const S_2_C_EIGHT_TROOS_ENTRY = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_ENTRY,
	{
		isOpen: DT_CHAR,
		level: DT_INT,
		passFronts_count: size(DT_SHORT),
		passFronts: list(DT_INT),
		rewardFronts_count: size(DT_SHORT),
		rewardFronts: list(DT_INT),
	},
);

/** A front was attacked: ret 0 won, which adds it to the fronts passed. */
export const S_2_C_EIGHT_TROOS_BATTLE = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_BATTLE,
	{
		ret: DT_CHAR,
		level: DT_INT,
		fronts: DT_INT,
	},
);

/** Ret 0: the reward of a front was drawn. */
export const S_2_C_EIGHT_TROOS_REWARD = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_REWARD,
	{
		ret: result(DT_CHAR),
		level: DT_INT,
		fronts: DT_INT,
	},
);

/** Ret 0: the fronts whose rewards were drawn. */
export const S_2_C_EIGHT_TROOS_REWARD_ONEKEY = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY,
	{
		ret: result(DT_CHAR),
		level: DT_INT,
		rewardFronts_count: size(DT_SHORT),
		rewardFronts: list(DT_INT),
	},
);

/** Ret 0: the difficulty starts anew, with no front passed. */
export const S_2_C_EIGHT_TROOS_RESET = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_RESET,
	{
		ret: result(DT_CHAR),
		level: DT_INT,
	},
);

/** The ranking of a difficulty begins. */
export const S_2_C_EIGHT_TROOS_RANK_BEGIN = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_RANK_BEGIN,
	{
		level: DT_INT,
	},
);

/** One chunk of the ranking, best first; value is the number of fronts passed. */
export const S_2_C_EIGHT_TROOS_SUB_RANK = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_SUB_RANK,
	{
		ranks_count: size(DT_SHORT),
		ranks: list(EightTroopsRankInfo),
	},
);

/** The ranking is complete; own place (0 none) and own value. */
export const S_2_C_EIGHT_TROOS_RANK_END = ppclass(
	Protocol.S_2_C_EIGHT_TROOS_RANK_END,
	{
		selfRank: DT_INT,
		selfValue: DT_INT,
	},
);
