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
	remark,
	size,
	text,
} from "./ProtocolBase";

export const SupremacyStateInfo = nested({
	stateId: DT_INT,
	endTime: DT_UINT,
	firstReward: DT_CHAR,
	globalReward: DT_CHAR,
	progress: DT_UINT,
});

export const SupremacyPlayerInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
});

export const SupremacyRewardInfo = nested({
	costType: DT_INT,
	value: DT_INT,
	num: DT_INT,
});

/** Ask for the server-wide stages; every feature gate stays shut until the answer. */
export const C_2_S_SUPREMACY_LIST_INFO = query(
	Protocol.C_2_S_SUPREMACY_LIST_INFO,
	{},
	[Protocol.S_2_C_SUPREMACY_LIST_INFO],
);

/**
 * Present stage (0 or below: closed on this server), all stages, and the stage before; of a stage: unix end
 * time (0 not open), state of the first-player reward, server reward (1 earned at the end, 2 taken, 3 not
 * earned) and progress; lastCurStateId differs only right after a change of stage.
 */
export const S_2_C_SUPREMACY_LIST_INFO = ppclass(
	Protocol.S_2_C_SUPREMACY_LIST_INFO,
	{
		curStateId: DT_INT,
		stateInfos_count: size(DT_SHORT),
		stateInfos: list(SupremacyStateInfo),
		lastCurStateId: DT_INT,
	},
);

/** Ask who reached a stage's target first. */
export const C_2_S_SUPREMACY_FIRST_INFO = query(
	Protocol.C_2_S_SUPREMACY_FIRST_INFO,
	{
		stateId: DT_INT,
	},
	[Protocol.S_2_C_SUPREMACY_FIRST_INFO],
);

/** Names of the first players of the stage asked for, in order. */
export const S_2_C_SUPREMACY_FIRST_INFO = ppclass(
	Protocol.S_2_C_SUPREMACY_FIRST_INFO,
	{
		count: size(DT_SHORT),
		players: list(SupremacyPlayerInfo),
	},
);

/** Draw a stage's reward; rewardType names the first-player or the server reward. */
export const C_2_S_SUPREMACY_DRAW_REWARD = ppclass(
	Protocol.C_2_S_SUPREMACY_DRAW_REWARD,
	{
		stateId: DT_INT,
		rewardType: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SUPREMACY_DRAW_REWARD],
);

/** The reward was drawn, with its goods; sent for a success only. */
export const S_2_C_SUPREMACY_DRAW_REWARD = ppclass(
	Protocol.S_2_C_SUPREMACY_DRAW_REWARD,
	{
		stateId: DT_INT,
		rewardType: DT_INT,
		rewards_count: size(DT_SHORT),
		rewards: list(SupremacyRewardInfo),
	},
);

/** Report once when the role's fight power reaches powerBound. */
export const S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER = ppclass(
	Protocol.S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER,
	{
		powerBound: DT_INT,
	},
);

/** The role's fight power has reached the bound; it is not answered. */
export const C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER = remark(
	Protocol.C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER,
	{},
);

/** Whether the server's second set of skills and level limits is on (above 0). */
export const S_2_C_SUPREMACY_SKILL_STAT = ppclass(
	Protocol.S_2_C_SUPREMACY_SKILL_STAT,
	{
		isOpen: DT_CHAR,
	},
);

/** Limit on purple generals: 0 never limited, 1 limited, 2 over. */
export const S_2_C_PURPLE_GENERAL_FUNCTION = ppclass(
	Protocol.S_2_C_PURPLE_GENERAL_FUNCTION,
	{
		status: DT_CHAR,
	},
);
