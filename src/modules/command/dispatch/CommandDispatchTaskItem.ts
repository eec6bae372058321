/*
 * Draws one task of the board in whichever of its states it is. A waiting task shows one group of
 * nodes and other tasks the second group, where the status picks the button. Everything is set
 * again on each call, since a row may be reused for another task. The countdown reports its end
 * through the callback given to show.
 */
import type { DispatchTaskInfo } from "#cache/command/DispatchTaskInfo";
import { GeneralHead } from "#core/common/GeneralHead";
import { BuildEnum } from "#core/enum/BuildEnum";
import { DISPATCH_STATUS_TYPE as Status } from "#core/enum/TypeEnum";
import { Countdown } from "#core/look/Countdown";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { fitRate } from "#rules/troopRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { TaskSummary } from "./TaskSummary";

/** The seconds that the whole bar stands for. */
const DURATION = 7200;

/** A task on the board: waiting, on its way, or finished. */
export class CommandDispatchTaskItem extends Component {
	show(task: DispatchTaskInfo, onEnd: () => void): void {
		const { node } = this;
		const { mainCity } = app.role;
		const summary = node.part("summary", TaskSummary);
		const office = mainCity.getBuildIdByBuildType(BuildEnum.ARMY_OFFICE);
		summary.show(task, 0, mainCity.getBuildLevelById(office));
		// A place is lit only when a general stands in it and he fits; an id of 0 leaves it dark.
		summary.showTypes(
			task,
			task.generals.map(({ gernalId, isFit }) => gernalId > 0 && isFit),
		);
		node.need("waiting").active = task.status === Status.WILL;
		node.need("running").active = task.status !== Status.WILL;
		node.need("running/btnRecall").active = task.status === Status.ING;
		node.need("running/btnCollect").active = task.status === Status.GET;
		node.part("running/rate", Label).text =
			`${fitRate(task.ident, task.fitNum)}%${lang("gameshared.text12")}`;
		// Empty places are dropped and a general who fills two places gets one head: ids 7, 7 and
		// 0 give just 7.
		const away = [
			...new Set(task.generals.flatMap(({ gernalId }) => gernalId || [])),
		];
		for (const [i, head] of node
			.need("running/heads")
			.all(GeneralHead)
			.entries()) {
			head.node.active = i < away.length;
			head.show(away[i]);
		}
		this.drawTime(task, onEnd);
	}

	private drawTime(task: DispatchTaskInfo, onEnd: () => void): void {
		const bar = this.node.part("running/progress", ProgressBar);
		// Only a running task counts down. Others give 0, which fills the bar and shows the
		// finished text.
		const left = () => (task.status === Status.ING ? task.timeLeft : 0);
		this.node.part("running/time", Countdown).run(left, {
			format: (seconds) => {
				// With 1800 seconds left, the bar stands at 1 - 1800 / 7200 = 0.75.
				bar.progress = 1 - seconds / DURATION;
				return seconds
					? DateTimeUtil.downTime(seconds)
					: lang("command.dispatch.13");
			},
			onEnd,
		});
	}
}
