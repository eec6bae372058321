import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const PassPortTaskInfo = nested({
	ident: DT_INT,
	progress: DT_INT,
});

/** Asks for the pass record and both task lists. */
export const C_2_S_PASSPORT_INFO = query(Protocol.C_2_S_PASSPORT_INFO, {}, [
	Protocol.S_2_C_PASSPORT_INFO,
	Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO,
	Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO,
]);

/**
 * Pass level and experience; drawLevel is twice the highest claimed level, plus 1 when the senior rewards
 * up to it are taken; senior 1 when owned; taskPoint secret orders held.
 */
export const S_2_C_PASSPORT_INFO = ppclass(Protocol.S_2_C_PASSPORT_INFO, {
	level: DT_INT,
	curExp: DT_INT,
	drawLevel: DT_INT,
	senior: DT_CHAR,
	taskPoint: DT_INT,
});

/** The daily pass tasks; progress -1 once the reward is taken. */
export const S_2_C_PASSPORT_DAYLY_TASK_INFO = ppclass(
	Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO,
	{
		taskNum: size(DT_SHORT),
		PassPortTaskInfo: list(PassPortTaskInfo),
	},
);

/** The weekly pass tasks; progress -1 once the reward is taken. */
export const S_2_C_PASSPORT_WEEK_TASK_INFO = ppclass(
	Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO,
	{
		taskNum: size(DT_SHORT),
		PassPortTaskInfo: list(PassPortTaskInfo),
	},
);

/** IsDraw 1: something can be claimed. */
export const S_2_C_PASSPORT_REWARD_TIP = ppclass(
	Protocol.S_2_C_PASSPORT_REWARD_TIP,
	{
		isDraw: DT_CHAR,
	},
);

/** Pass experience was gained; the open pass window asks for the record again. */
export const S_2_C_PASSPORT_ADDEXP = ppclass(
	Protocol.S_2_C_PASSPORT_ADDEXP,
	{},
);

/** Claims all due level rewards. */
export const C_2_S_PASSPORT_GET_LEVEL_REWARD = ppclass(
	Protocol.C_2_S_PASSPORT_GET_LEVEL_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD],
);

/** Level rewards were claimed; the new claim counter. */
export const S_2_C_PASSPORT_GET_LEVEL_REWARD = ppclass(
	Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD,
	{
		drawLevel: DT_INT,
	},
);

/** The senior line was bought (1). */
export const S_2_C_PASSPORT_RECHARGE = ppclass(
	Protocol.S_2_C_PASSPORT_RECHARGE,
	{
		senior: DT_CHAR,
	},
);

/** Claims a finished task: bDayReward 1 daily, 0 weekly; only the list of that kind is sent again. */
export const C_2_S_PASSPORT_GET_TASK_REWARD = ppclass(
	Protocol.C_2_S_PASSPORT_GET_TASK_REWARD,
	{
		bDayReward: DT_CHAR,
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_PASSPORT_GET_TASK_REWARD,
		Protocol.S_2_C_PASSPORT_ADDEXP,
	],
);

/** The reward of that task was claimed. */
export const S_2_C_PASSPORT_GET_TASK_REWARD = ppclass(
	Protocol.S_2_C_PASSPORT_GET_TASK_REWARD,
	{
		ident: DT_INT,
	},
);

/** Swaps a daily task for another, for gold. */
export const Protocol_C2S_PassportRefreshDayleTask = ppclass(
	Protocol.C_2_S_PASSPORT_REFRESH_DAILY_TASK,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO],
);

/** Swaps a weekly task for another, for gold. */
export const Protocol_C2S_PassportRefreshWeekTask = ppclass(
	Protocol.C_2_S_PASSPORT_REFRESH_WEEK_TASK,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO],
);

/**
 * Finishes a task with a secret order: bDayTask 1 daily, 0 weekly; the client then asks for the pass
 * record.
 */
export const Protocol_C2S_PassportUseSecretOrder = ppclass(
	Protocol.C_2_S_PASSPORT_USE_SECRETORDER,
	{
		bDayTask: DT_CHAR,
		taskId: DT_INT,
	},
	[
		Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE,
		Protocol.S_2_C_PASSPORT_USE_SECRETORDER,
	],
);

/** The secret order was used. */
export const S_2_C_PASSPORT_USE_SECRETORDER = ppclass(
	Protocol.S_2_C_PASSPORT_USE_SECRETORDER,
	{},
);

/** Buys that many pass levels for gold. */
export const C_2_S_PASSPORT_BUY_LEVEL = ppclass(
	Protocol.C_2_S_PASSPORT_BUY_LEVEL,
	{
		num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PASSPORT_INFO],
);
