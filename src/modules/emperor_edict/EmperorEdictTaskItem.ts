/*
 * Draws one task of the pass and carries out what the player chooses: claim it, finish it with a
 * secret order, swap it for gold, or go where it can be done. setData picks the buttons from the
 * task's state and usesOrders. The order and the swap ask first, and they check the task and the
 * player's means when the offer is made, since the row may have grown old by then.
 */
import type { PassTask } from "#cache/EmperorEditct";
import { GoodsRow } from "#core/common/GoodsRow";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { whileRulesHold } from "#modules/activity/watchRules";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { TASK_SWAP_PRICE } from "#rules/passRules";
import { lang } from "#static_data/lang";
import { describeRewards } from "#utils/describeRewards";
import { StringUtil } from "#utils/StringUtil";
import { ask, spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { passJumps } from "./passJumps";

export interface TaskRow {
	readonly task: PassTask;
	/** Unfinished tasks offer a secret order in place of their other buttons. */
	readonly usesOrders: boolean;
}

/**
 * The server gets the kind of task along with its ident, as 1 for a daily task and 0 for the other
 * kind.
 */
export const claimTask = ({ isDaily, ident }: PassTask) =>
	send(P.C_2_S_PASSPORT_GET_TASK_REWARD, {
		bDayReward: Number(isDaily),
		ident,
	});

/** A task of the pass: its progress, its rewards, and what can be done about it. */
export class EmperorEdictTaskItem extends ListItem<TaskRow> {
	/**
	 * The task now shown, set again by each setData; 0 until the first one.
	 */
	ident = 0;

	override setData(row: TaskRow): void {
		const { node } = this;
		const { task, usesOrders } = row;
		const { taskData, isTaken, isFinished } = task;
		// A claimed task reads as complete whatever its own counter says: with a taskData of 5 it
		// shows (5/5).
		const progress = isTaken ? taskData : task.progress;
		// Open means neither claimed nor ready to be claimed. An open task shows either the order
		// button or the pair to go and to swap, never both.
		const isOpen = !isTaken && !isFinished;
		this.ident = task.ident;
		node.part("describe", Label).text = task.detail;
		node.part("label_progress", Label).text = `(${progress}/${taskData})`;
		node.part("progress", ProgressBar).show(progress, taskData);
		node.part("reward_list", GoodsRow).show(describeRewards(task.Reward));
		node.need("sp_geted").active = isTaken;
		this.offer("btn_get", isFinished, () => claimTask(task));
		this.offer("btn_one_key_finish", isOpen && usesOrders, () =>
			useOrder(task),
		);
		this.offer("btn_goto", isOpen && !usesOrders, () => goTo(task));
		this.offer("btn_refresh", isOpen && !usesOrders, () => swap(task));
	}

	/**
	 * Gives the row its claimed look without a new setData; the progress and the other buttons
	 * stay as they are.
	 */
	showBtnGeted(): void {
		this.node.need("btn_get").active = false;
		this.node.need("sp_geted").active = true;
	}

	/**
	 * The handler is set on each drawing, even for a hidden button, because it is bound to the
	 * task of that row.
	 */
	private offer(name: string, isShown: boolean, tap: () => void): void {
		this.node.part(name, Button).onClick(tap).node.active = isShown;
	}
}

/**
 * Searches the current list by ident instead of relying on the task that was drawn. A task that
 * has been swapped away, finished or claimed since then gives false.
 */
const isOpenStill = ({ isDaily, ident }: PassTask): boolean =>
	app.role.emperorEdict
		.getTasks(isDaily)
		.some((task) => task.ident === ident && !task.isTaken && !task.isFinished);

function useOrder(task: PassTask): void {
	const { isDaily, ident } = task;
	ask(
		whileRulesHold(ACTIVITY_TYPE.PASSPORT, () => {
			// The result takes three forms: null when the task is no longer open, a text when no
			// order is left, and otherwise the question with what to run. The task comes first, so
			// one that is gone doesn't bring a complaint about orders.
			if (!isOpenStill(task)) return null;
			// Without passportInfo the count of orders is taken as 0.
			const { taskPoint = 0 } = app.role.emperorEdict.passportInfo ?? {};
			if (taskPoint <= 0) return lang("passport.onekey.finish.lack");
			return {
				question: lang("passport.onekey.finish.tip"),
				target: ident,
				run: () =>
					send(P.C_2_S_PASSPORT_USE_SECRETORDER, {
						bDayTask: Number(isDaily),
						taskId: ident,
					}),
			};
		}),
	);
}

function swap(task: PassTask): void {
	const { isDaily, ident } = task;
	// The two kinds of task are swapped by separate messages with the same content.
	const message = isDaily
		? P.C_2_S_PASSPORT_REFRESH_DAILY_TASK
		: P.C_2_S_PASSPORT_REFRESH_WEEK_TASK;
	// Price and gold are compared so that equality is refused too: at a price of 50, a role with
	// 50 gold is turned away and one with 51 can swap.
	spend(
		whileRulesHold(ACTIVITY_TYPE.PASSPORT, () => {
			if (!isOpenStill(task)) return null;
			// It must leave him some gold.
			if (app.role.gold <= TASK_SWAP_PRICE)
				return lang("train.auto.train.text4");
			return {
				price: TASK_SWAP_PRICE,
				question: `${lang(isDaily ? "passport.text26" : "passport.text26_1")}\n需${StringUtil.goldstr(TASK_SWAP_PRICE)}`,
				target: ident,
				run: () => send(message, { ident }),
			};
		}),
	);
}

function goTo({ level, ident }: PassTask): void {
	// Checked before the window is hidden, so a role whose level is too low stays where it is and
	// sees the reason.
	if (level > app.role.level) {
		warn(lang("passport.lvl.limit", level));
		return;
	}
	app.ui.hide(V.EMPEROR_EDICT_VIEW);
	// A task without an entry in passJumps only closes the window.
	passJumps.get(ident)?.();
}
