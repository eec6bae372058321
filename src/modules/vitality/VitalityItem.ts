/*
 * Fills one row of the task list from a task and the day's record. The task's state decides
 * between two buttons: a due task shows the one that claims, any other the one that leads to its
 * feature. The row sends nothing itself, as the claim comes in with its data.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { vitalityJumps } from "#modules/vitality/vitalityJumps";
import {
	lacksDoublePrice,
	livenessGoods,
	progressOf,
	stateOf,
	TaskState,
	type VitalityInfo,
} from "#modules/vitality/vitalityState";
import type { LivenessTask } from "#rules/livenessRules";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

export interface TaskRow {
	readonly task: LivenessTask;
	readonly info: VitalityInfo;
	/**
	 * Built by the view, which knows the request for this task.
	 */
	readonly claim: () => void;
}

/** One daily task: what it asks and brings, and the way to it or to its reward. */
export class VitalityItem extends ListItem<TaskRow> {
	/**
	 * Sets each part for every state, also to empty or inactive, so a row filled again with
	 * another task keeps nothing of the former one.
	 */
	override setData({ task, info, claim }: TaskRow): void {
		const { node } = this;
		// A task above the role's level counts as open whatever its progress, so it never offers
		// its reward. Its bar is hidden and a line names the level instead.
		const isLocked = task.needlevel > app.role.level;
		const state = isLocked ? TaskState.OPEN : stateOf(info, task);
		const isClaimed = state === TaskState.CLAIMED;
		// The progress of a claimed task is a marker and not a count, so claimed and due tasks
		// show the full total. An open task without an entry shows 0.
		const done =
			state === TaskState.OPEN
				? Math.max(0, progressOf(info, task) ?? 0)
				: task.total;
		node.ensure(RowFrame).isChosen = state === TaskState.DUE;
		node.part("desc", Label).text = task.detail;
		node.part("tips", Label).text = isLocked
			? lang("dailyactive.text14", task.needlevel)
			: "";
		node.need("progress").active = !isLocked;
		node.part("progress", ProgressBar).show(done, task.total);
		node.part("prize", GoodsRow).show(livenessGoods(task.rewards));
		node.part("points", ItemCell).count = task.credit;

		const goto = node.part("goto", PushButton);
		goto.node.active = state !== TaskState.DUE;
		goto.setFields({
			text: isClaimed ? lang("dailyactive.text9") : lang("dailyactive.text8"),
			interactable: !isLocked && !isClaimed,
		});
		// Hides the tab first, so that it does not stay up beside the feature. A task without an
		// entry in vitalityJumps only closes the tab.
		goto.onClick(() => {
			app.ui.hide(V.COMMON_VIEW, MOUDLE_TYPE.MODULE_VITALITY);
			vitalityJumps.get(task.ident)?.();
		});
		node.need("get").active = state === TaskState.DUE;
		// The gold is checked at the tap and not on drawing, since it can change while the row is
		// shown.
		node.part("get", Button).onClick(() => {
			if (lacksDoublePrice(info)) warn(lang("goldNotEnough"));
			else claim();
		});
	}
}
