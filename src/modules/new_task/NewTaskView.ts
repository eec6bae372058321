/*
 * Fills a popup from the role's task cache and redraws the whole of it whenever one of two task
 * events arrives. The list hands each task to a TaskRow, which draws it and handles its buttons;
 * the view itself looks after the chapter's title, bar, rewards and draw button.
 */
import { taskGoods } from "#cache/task/rewardTexts";
import { GoodsRow } from "#core/common/GoodsRow";
import { EventEnum } from "#core/enum/EventEnum";
import { NewTaskRewardEnum } from "#core/enum/NewTaskEnum";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { drawChapter } from "#modules/menu/taskActions";
import { TaskRow } from "./TaskRow";

/** All tasks of the present chapter, and the reward for the whole of it. */
export class NewTaskView extends PopView {
	override onLoad(): void {
		for (const event of [
			EventEnum.NEW_TASK_UPDATE,
			EventEnum.UPDATE_TARGET_TASK,
		])
			listen(this, event, () => this.draw());
		this.node.part("bg/body/chapter/btnDraw", Button).onClick(() => {
			// Read at the tap and not at load, since the chapter may have changed while the popup
			// stood open.
			const { taskInfo, isChapterDue } = app.role.newTask;
			if (taskInfo && isChapterDue) drawChapter(taskInfo.chapter_id);
		});
		this.draw();
	}

	private draw(): void {
		const { newTask } = app.role;
		const { tasks, chapter } = newTask;
		const { node } = this;
		node.part("bg", PopupFrame).title = newTask.chapterTitle;
		node.part("bg/body/list", DataScrollList).of(TaskRow).setData(tasks);
		// A finished task counts whether or not its reward has been drawn: with one task in each
		// of the three states the bar shows 2 of 3.
		const done = tasks.filter(
			({ reward_status }) => reward_status !== NewTaskRewardEnum.UNFINISHED,
		);
		node
			.part("bg/body/chapter/done", ProgressBar)
			.show(done.length, tasks.length);
		node.need("bg/body/chapter/btnDraw").active = newTask.isChapterDue;
		node
			.part("bg/body/chapter/rewards", GoodsRow)
			.show(taskGoods(chapter?.Reward ?? []));
	}
}
