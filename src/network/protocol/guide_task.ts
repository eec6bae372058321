import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_USHORT,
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

export const ChapterTaskInfo = nested({
	task_id: DT_INT,
	reward_status: DT_CHAR,
});

export const ChapterRewardInfo = nested({
	cost_type: DT_INT,
	value: DT_INT,
	num: DT_INT,
});

export const NewTaskInfo = nested({
	task_id: DT_INT,
	is_complete: DT_CHAR,
});

/**
 * An empty key asks for the saved tutorial step and is answered by it; any other key saves that step as
 * finished, answered only by its reward when it has one.
 */
export const C_2_S_H5_TUTOR_INFO = remark(
	Protocol.C_2_S_H5_TUTOR_INFO,
	{
		len: size(DT_USHORT),
		key: text(),
	},
	[
		Protocol.S_2_C_H5_TUTOR_INFO,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_H5GUIDE_DRAW_ALL_REWARD,
	],
);

/**
 * The tutorial step finished last, as group-step (text before a first colon; empty for none); only sent
 * when asked for.
 */
export const S_2_C_H5_TUTOR_INFO = ppclass(Protocol.S_2_C_H5_TUTOR_INFO, {
	key_len: size(DT_USHORT),
	key: text(),
});

/** The reward of this tutorial step is the role's; sent for every save of such a step, granted once. */
export const S_2_C_H5GUIDE_DRAW_ALL_REWARD = ppclass(
	Protocol.S_2_C_H5GUIDE_DRAW_ALL_REWARD,
	{
		key_len: size(DT_USHORT),
		key: text(),
	},
);

/** Ask for the present chapter; only sent after the last chapter's reward. */
export const C_2_S_CHAPTER_TASK_LOAD_INFO = query(
	Protocol.C_2_S_CHAPTER_TASK_LOAD_INFO,
	{},
	[Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO],
);

/**
 * The role's chapter with the state of its own reward and of each task (open, done, drawn) and the number
 * of finished tasks; pushed at arrival and after each draw.
 */
export const S_2_C_CHAPTER_TASK_LOAD_INFO = news(
	Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO,
	{
		chapter_id: DT_INT,
		chapter_status: DT_CHAR,
		finish_num: DT_INT,
		task_ary_count: size(DT_SHORT),
		task_ary: list(ChapterTaskInfo),
	},
);

/** Draw the reward of a task, or with task_id -1 that of the chapter. */
export const C_2_S_CHAPTER_TASK_DRAW_REWARD = ppclass(
	Protocol.C_2_S_CHAPTER_TASK_DRAW_REWARD,
	{
		chapter_id: DT_INT,
		task_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CHAPTER_TASK_DRAW_REWARD,
		Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO,
	],
);

/** The reward was drawn, with its goods; sent for a success only. */
export const S_2_C_CHAPTER_TASK_DRAW_REWARD = ppclass(
	Protocol.S_2_C_CHAPTER_TASK_DRAW_REWARD,
	{
		chapter_id: DT_INT,
		task_id: DT_INT,
		reward_ary_count: size(DT_SHORT),
		reward_ary: list(ChapterRewardInfo),
	},
);

/** Tasks of the chapter that were completed just now (is_complete 1). */
export const S_2_C_LOAD_NEW_TASK = news(Protocol.S_2_C_LOAD_NEW_TASK, {
	task_count: size(DT_SHORT),
	new_task_info_ary: list(NewTaskInfo),
});
