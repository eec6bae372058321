import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const ActivityDropInfo = nested({
	cost_type: DT_INT,
	value: DT_INT,
	num: DT_INT,
});

/**
 * One timed activity: value -1 closed, 0 and above open (type 23: first-pay state; type 49: bits of the
 * rewards taken); times in server seconds; pushed after log-in for every activity and at each change;
 * activityName labels its button.
 */
export const S_2_C_ACTIVITY_DAY = ppclass(Protocol.S_2_C_ACTIVITY_DAY, {
	activityType: DT_INT,
	value: DT_INT,
	startTime: DT_UINT,
	endTime: DT_UINT,
	activityName_len: size(DT_USHORT),
	activityName: text(),
});

/**
 * Asks for the rules and rewards of one open activity; the status word follows the text, for the types that
 * have one (10, 15, 37, 49, 73).
 */
export const C_2_S_ACTIVITY_INFO = query(
	Protocol.C_2_S_ACTIVITY_INFO,
	{
		activityType: DT_INT,
	},
	[
		Protocol.S_2_C_ACTIVITY_INFO,
		Protocol.S_2_C_ACTIVITY_STATUS_INFO,
		Protocol.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN,
		Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
	],
);

/**
 * One chunk of the activity's JSON text, in order; index 0 marks the last chunk; startTime and endTime are
 * the same in every chunk of one text.
 */
export const S_2_C_ACTIVITY_INFO = ppclass(Protocol.S_2_C_ACTIVITY_INFO, {
	activityType: DT_INT,
	index: DT_INT,
	startTime: DT_UINT,
	endTime: DT_UINT,
	activityInfo_len: size(DT_USHORT),
	activityInfo: text(),
});

/**
 * Packed state: types 10 and 15: from bit 8 on one bit per reward taken, type 15 also days logged in in the
 * low 4 bits; type 37: low 2 bits draw state (0 not recharged, 1 ready, 2 drawn), above them the gold
 * recharged; type 49: the fights won; type 73: days reached in the low 3 bits, then 7 bits for the days
 * drawn, above them the gold recharged today.
 */
export const S_2_C_ACTIVITY_STATUS_INFO = news(
	Protocol.S_2_C_ACTIVITY_STATUS_INFO,
	{
		activity_type: DT_INT,
		status_info: DT_UINT,
	},
);

/**
 * A reward of the activity was drawn; ident repeats what the request named: goal from 0 (type 10) or day
 * from 1 (type 15) or day from 0 (type 73).
 */
export const S_2_C_ACTIVITY_REWAERD_INFO = ppclass(
	Protocol.S_2_C_ACTIVITY_REWAERD_INFO,
	{
		activity_type: DT_INT,
		ident: DT_INT,
	},
);

/** Takes a reward of the rebel suppression (type 49); index from 0. */
export const C_2_S_ACTIVITY_DRAW_REWARD = ppclass(
	Protocol.C_2_S_ACTIVITY_DRAW_REWARD,
	{
		index: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACTIVITY_DRAW_REWARD],
);

/** A reward of the rebel suppression (type 49) was taken; index from 0. */
export const S_2_C_ACTIVITY_DRAW_REWARD = ppclass(
	Protocol.S_2_C_ACTIVITY_DRAW_REWARD,
	{
		index: DT_INT,
	},
);

/** Whether the festival runs (a festival state). */
export const S_2_C_FESTIVAL_STAT = ppclass(Protocol.S_2_C_FESTIVAL_STAT, {
	state: DT_CHAR,
});

/** Whether the accumulated-recharge activity runs. */
export const S_2_C_PAY_ACTIVITY_STATE = ppclass(
	Protocol.S_2_C_PAY_ACTIVITY_STATE,
	{
		state: DT_CHAR,
	},
);

/** The built-in activity whose task kinds give double rewards now; activityType is its row id. */
export const S_2_C_LOAD_PLAYER_ACTIVITY_INFO = ppclass(
	Protocol.S_2_C_LOAD_PLAYER_ACTIVITY_INFO,
	{
		activityType: DT_INT,
	},
);

/**
 * Goods that an activity added to the last action, shown as toasts; an entry with value 1 counts num times
 * the role's level.
 */
export const S_2_C_ACTIVITY_DAY_ITEM_DROP = news(
	Protocol.S_2_C_ACTIVITY_DAY_ITEM_DROP,
	{
		num: size(DT_SHORT),
		item_res_ary: list(ActivityDropInfo),
	},
);

/** Asks for the role's state in the general-demotion discount. */
export const C_2_S_REBUILD_GENERAL_INFO = query(
	Protocol.C_2_S_REBUILD_GENERAL_INFO,
	{},
	[Protocol.S_2_C_REBUILD_GENERAL_INFO],
);

/**
 * Generals whose demotion discount is used up, and the gold recharged (payNum) and spent (consumeNum)
 * during the activity.
 */
export const S_2_C_REBUILD_GENERAL_INFO = ppclass(
	Protocol.S_2_C_REBUILD_GENERAL_INFO,
	{
		generalNum: size(DT_SHORT),
		generalId: list(DT_INT),
		payNum: DT_INT,
		consumeNum: DT_INT,
	},
);
