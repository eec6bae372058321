import type { ChapterTask } from "#cache/NewTask";
import { taskGoods } from "#cache/task/rewardTexts";
import { GoodsRow } from "#core/common/GoodsRow";
import { NewTaskRewardEnum } from "#core/enum/NewTaskEnum";
import { PushButton } from "#core/look/PushButton";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { drawTask, goToTask } from "#modules/menu/taskActions";

/** What the row offers in each state of its task, by the name of the node. */
const OFFERS: readonly (readonly [string, NewTaskRewardEnum])[] = [
	["btnGo", NewTaskRewardEnum.UNFINISHED],
	["btnDraw", NewTaskRewardEnum.FINISH],
	["drawn", NewTaskRewardEnum.RECEIVED],
];

/** How high a name stands that has a line below it. */
const LIFTED = 13;

/** A task of the chapter with its rewards, and the way to it. */
export class TaskRow extends ListItem<ChapterTask> {
	override setData({ task_id, reward_status }: ChapterTask): void {
		const { node } = this;
		const { newTask, level } = app.role;
		const row = newTask.taskRow(task_id);
		if (!row) return;
		const isEarly = row.level > level;
		const [name, limit] = [node.part("name", Label), node.part("limit", Label)];
		name.text = row.name;
		name.node.y = isEarly ? LIFTED : 0;
		limit.text = `主城${row.level}级可做`;
		limit.node.active = isEarly;
		node.part("rewards", GoodsRow).show(taskGoods(row.Reward));
		for (const [name, state] of OFFERS)
			node.need(name).active = state === reward_status;
		const go = node.part("btnGo", PushButton);
		go.isReady = !isEarly;
		go.onClick(() => {
			// Windows of features lie below this one.
			if (goToTask(task_id)) node.getAbove(ViewBase)?.disposeSelf();
		});
		node.part("btnDraw", Button).onClick(() => {
			if (newTask.taskInfo) drawTask(newTask.taskInfo.chapter_id, task_id);
		});
	}
}
