import { Cache } from "#cache/Cache";
import { taskGoods, textOfRewards } from "#cache/task/rewardTexts";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { NewTaskRewardEnum, TaskSortEnum } from "#core/enum/NewTaskEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { TaskSectionRow } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { StringUtil } from "#utils/StringUtil";
import { toast } from "#utils/ui";

type Chapter = ReceivedRecord<typeof P.S_2_C_CHAPTER_TASK_LOAD_INFO>;
export type TaskRow = TaskSectionRow["Task"][string];

/** A task of the chapter; its place in lists goes by `sort_index`, highest first. */
export type ChapterTask = Chapter["task_ary"][number] & {
	sort_index?: TaskSortEnum;
};

/** Stands for the chapter itself where a task's id is expected. */
export const WHOLE_CHAPTER = -1;

/** The task that the player is led to, or the finished chapter. */
export interface NewTaskTipsVo {
	readonly chapter_id: number;
	/** `WHOLE_CHAPTER` for the chapter's own reward. */
	readonly taskId: number;
	readonly taskTitle: string;
	readonly taskReward: readonly CostInfoData[];
	/** A `NewTaskRewardEnum`. */
	readonly taskStatus: number;
	readonly chapter_finish: boolean;
}

const SORT = {
	[NewTaskRewardEnum.UNFINISHED]: TaskSortEnum.UNFINISHED,
	[NewTaskRewardEnum.FINISH]: TaskSortEnum.FINISH,
	[NewTaskRewardEnum.RECEIVED]: TaskSortEnum.RECEIVED,
};
const NUMERALS = "十一二三四五六七八九";

/** The chapter of tasks that the role is in. */
export class NewTask extends Cache {
	taskInfo?: Omit<Chapter, "task_ary"> & { task_ary: ChapterTask[] };
	/** The player wants to see the present task. */
	isShow = true;

	constructor() {
		super("NewTask");
		this.atEnd(() => this.clear());
		this.on(P.S_2_C_CHAPTER_TASK_LOAD_INFO, (record) => {
			this.taskInfo = record;
			if (!app.staticData.isLoaded) return;
			for (const task of this.tasks)
				task.sort_index = SORT[task.reward_status as NewTaskRewardEnum];
			this.tasks.sort((a, b) => (b.sort_index ?? 0) - (a.sort_index ?? 0));
			events.emit(EventEnum.NEW_TASK_UPDATE);
		});
		this.on(P.S_2_C_LOAD_NEW_TASK, ({ new_task_info_ary }) => {
			const done = new Map(
				new_task_info_ary.map((task) => [task.task_id, task.is_complete]),
			);
			for (const task of this.tasks) {
				if (done.get(task.task_id) !== 1) continue;
				task.reward_status = NewTaskRewardEnum.FINISH;
				task.sort_index = TaskSortEnum.FINISH;
			}
			events.emit(EventEnum.UPDATE_TARGET_TASK);
		});
		this.on(P.S_2_C_CHAPTER_TASK_DRAW_REWARD, (drawn) => {
			toast(textOfRewards(drawn.reward_ary));
			const { maxChapter } = app.staticData.taskSection;
			// The chapter after the last one isn't told by itself.
			if (drawn.chapter_id === maxChapter && drawn.task_id === WHOLE_CHAPTER)
				send(P.C_2_S_CHAPTER_TASK_LOAD_INFO, {});
		});
	}

	clear(): void {
		this.taskInfo = undefined;
	}

	get tasks(): ChapterTask[] {
		return this.taskInfo?.task_ary ?? [];
	}

	/** The present chapter's row. */
	get chapter(): TaskSectionRow | undefined {
		if (!this.taskInfo) return undefined;
		return app.staticData.taskSection.findItem(this.taskInfo.chapter_id);
	}

	taskRow(taskId: number): TaskRow | undefined {
		const { chapter } = this;
		return chapter && app.staticData.taskSection.getTaskInfo(chapter, taskId);
	}

	/** All tasks are done and the chapter's own reward waits. */
	get isChapterDue(): boolean {
		const { taskInfo, chapter } = this;
		if (!taskInfo || !chapter) return false;
		const count = app.staticData.taskSection.getTaskCountBySection(chapter);
		return (
			taskInfo.finish_num === count &&
			taskInfo.chapter_status === NewTaskRewardEnum.FINISH
		);
	}

	/** "第三章·定广宗" */
	get chapterTitle(): string {
		const { taskInfo, chapter } = this;
		if (!taskInfo || !chapter) return "";
		const number = numerals(taskInfo.chapter_id);
		return `${lang("newTask.tips1", number)}·${chapter.name}`;
	}

	/** What to lead the player to; null when nothing is left. */
	getTaskInfoShowTips(): NewTaskTipsVo | null {
		const { taskInfo, chapter } = this;
		if (!taskInfo || !chapter) return null;
		const { chapter_id } = taskInfo;
		if (this.isChapterDue)
			return {
				chapter_id,
				taskId: WHOLE_CHAPTER,
				taskTitle: short(this.chapterTitle),
				taskReward: taskGoods(chapter.Reward),
				taskStatus: NewTaskRewardEnum.FINISH,
				chapter_finish: true,
			};
		const task = this.tasks.find(
			({ reward_status }) => reward_status !== NewTaskRewardEnum.RECEIVED,
		);
		const row = task && this.taskRow(task.task_id);
		if (!row) return null;
		return {
			chapter_id,
			taskId: task.task_id,
			taskTitle: short(row.name),
			taskReward: taskGoods(row.Reward),
			taskStatus: task.reward_status,
			chapter_finish: false,
		};
	}
}

const short = (text: string) =>
	StringUtil.strEllipsis(text, CommonConfig.MENU_TASK_LABEL_NUM);

/** 1 to 99 in Chinese; tens are always named by their number, also the first. */
function numerals(number: number): string {
	const [tens, ones] = [Math.trunc(number / 10), number % 10];
	if (!tens) return NUMERALS.charAt(ones);
	return `${NUMERALS.charAt(tens)}十${ones ? NUMERALS.charAt(ones) : ""}`;
}
