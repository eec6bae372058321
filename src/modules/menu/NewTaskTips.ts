/*
 * Shows the present task as a strip that slides in and out, and acts on a tap by the task's
 * status. The caller hands a task to showTaskTips, which keeps it in shown; another task than
 * before is written and slid into place, while the same one only has its tips renewed. Whether the
 * strip ends up open depends on newTask.isShow, the player's wish, and on isCovered. The arrows
 * belong to the caller and change when a slide ends, except that makeWay hides the right one at
 * once.
 */
import { type NewTaskTipsVo, WHOLE_CHAPTER } from "#cache/NewTask";
import { MavoPath } from "#config/MavoPath";
import { GoodsLine } from "#core/common/GoodsLine";
import { NewTaskRewardEnum } from "#core/enum/NewTaskEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { drawChapter, drawTask, goToTask } from "./taskActions";

const OPEN_X = 76;
const CLOSED_X = -250;
const MOVING = 0.5;
const SHOWN_REWARDS = 2;

/** The strip that names the present task and leads to it, or to its reward. */
export class NewTaskTips extends Component {
	/** Something else stands in its place. */
	isCovered = false;

	private shown: NewTaskTipsVo | null = null;
	private shine: EffectNode | null = null;

	override onLoad(): void {
		this.node.ensure(Button).onClick(() => this.act());
	}

	/** Shows the task, in the form in which the player wants to see tasks. */
	showTaskTips(
		task: NewTaskTipsVo | null,
		rightArrow: SceneNode,
		leftArrow: SceneNode,
	): void {
		const before = this.shown;
		// A task without a title counts as none: the strip is hidden and a tap finds nothing to
		// act on.
		this.shown = task?.taskTitle ? task : null;
		if (!task?.taskTitle) {
			this.node.active = false;
			return;
		}
		// With no task before, the first comparison is against undefined and fails, so
		// before.taskId is not read.
		const isSame =
			before?.chapter_id === task.chapter_id && before.taskId === task.taskId;
		if (!isSame) {
			this.write(task);
			this.settle(rightArrow, leftArrow);
		}
		this.mark(task.taskStatus);
	}

	openTips(arrowToShow: SceneNode, arrowToHide: SceneNode): void {
		app.role.newTask.isShow = true;
		this.move(true, arrowToShow, arrowToHide);
	}

	closeTips(arrowToShow: SceneNode, arrowToHide: SceneNode): void {
		app.role.newTask.isShow = false;
		this.move(false, arrowToShow, arrowToHide);
	}

	/** Folds the strip while something lies over it, whatever the player prefers. */
	makeWay(
		isCovered: boolean,
		rightArrow: SceneNode,
		leftArrow: SceneNode,
	): void {
		this.isCovered = isCovered;
		if (!this.shown) return;
		// The right arrow goes with the open strip. Waiting for the slide to hide it would leave
		// it visible for another half second.
		if (isCovered) rightArrow.active = false;
		this.settle(rightArrow, leftArrow);
	}

	private settle(rightArrow: SceneNode, leftArrow: SceneNode): void {
		if (app.role.newTask.isShow && !this.isCovered)
			this.move(true, rightArrow, leftArrow);
		else this.move(false, leftArrow, rightArrow);
	}

	private write({ taskTitle, taskReward }: NewTaskTipsVo): void {
		const { node } = this;
		node.part("task_name", Label).text = taskTitle;
		node
			.part("reward_value_0", GoodsLine)
			.show(taskReward.slice(0, SHOWN_REWARDS));
		// The new task starts closed and transparent, so settle must follow, or an open strip
		// would stay invisible.
		node.active = true;
		node.x = CLOSED_X;
		node.opacity = 0;
	}

	private move(isOpen: boolean, shown: SceneNode, hidden: SceneNode): void {
		const { node } = this;
		// A slide still under way would pull the other way, and its callback would set the arrows
		// for the old direction.
		stopTweens(node);
		tween(node)
			.to(MOVING, {
				x: isOpen ? OPEN_X : CLOSED_X,
				opacity: isOpen ? 255 : 0,
			})
			.call(() => {
				shown.active = true;
				hidden.active = false;
			})
			.start();
	}

	/** Tells whether there is something to do or something to take. */
	private mark(status: number): void {
		const isDone = status === NewTaskRewardEnum.FINISH;
		this.node.need("go_tip").active = status === NewTaskRewardEnum.UNFINISHED;
		this.node.need("reward_tip").active = isDone;
		// The effect is made for the first finished task and reused after that.
		if (isDone) this.shine ??= this.makeShine();
		if (this.shine) this.shine.node.active = isDone;
	}

	private makeShine(): EffectNode {
		const node = new SceneNode("shine");
		node.position.set(143, -2);
		node.scale.set(0.9, 1.1);
		this.node.addChild(node);
		const effect = node.add(EffectNode);
		effect.setFields({ sample: 24, speed: 0.5, loop: true });
		effect.path = `${MavoPath.EFFECT_UI}QT_006`;
		return effect;
	}

	private act(): void {
		const { shown } = this;
		if (!shown) return;
		const { taskStatus, taskId, chapter_id } = shown;
		if (taskStatus === NewTaskRewardEnum.UNFINISHED) goToTask(taskId);
		else if (taskStatus !== NewTaskRewardEnum.FINISH) return;
		else if (taskId === WHOLE_CHAPTER) drawChapter(chapter_id);
		else drawTask(chapter_id, taskId);
	}
}
