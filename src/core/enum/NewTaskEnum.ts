/** State of a chapter task: open, done, drawn. */
export const NewTaskRewardEnum = {
	UNFINISHED: 0,
	FINISH: 1,
	RECEIVED: 2,
} as const;
export type NewTaskRewardEnum =
	(typeof NewTaskRewardEnum)[keyof typeof NewTaskRewardEnum];

/** Sort key, highest first: a reward to draw comes before open tasks, drawn ones come last. */
export const TaskSortEnum = {
	RECEIVED: 1,
	UNFINISHED: 2,
	FINISH: 3,
} as const;
export type TaskSortEnum = (typeof TaskSortEnum)[keyof typeof TaskSortEnum];
