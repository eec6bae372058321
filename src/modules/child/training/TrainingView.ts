import type { ProjectRecord } from "#cache/child/ChildData";
import { selectChild } from "#cache/child/panels";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { partOf } from "#core/view/lookup";
import type { SingleRequest } from "#core/view/SingleRequest";
import { listen, onNewDay } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { stopTweens, tween } from "#engine/Tween";
import { ChildProgressPanel } from "#modules/child/ChildProgressPanel";
import { ChildView } from "#modules/child/ChildView";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { FREE_TRAININGS } from "#rules/childRules";
import { lang } from "#static_data/lang";
import type { Question } from "#utils/spend";

/** Asked before a training that isn't free. */
export const forcedTraining = (price: number): Question => ({
	question: lang("wifeandson.nonoitce6", price),
	consumeTip: ConsumeTipEnum.STORM_GUIDE_TRAIN,
});

/** What both trainings share: the child's progress, its project record and the free trainings. */
export abstract class TrainingView extends ChildView {
	/** A training or new projects that are under way; their answer is a project record too. */
	protected readonly request?: SingleRequest;
	/** Trainings of the day that the window knows of. */
	private known?: number;

	/** The `CHILD_SECTION` in which this training takes place. */
	protected abstract readonly section: number;

	override onLoad(): void {
		const { node, child } = this;
		node.part("screen/common_head_ui", CommonHeadView).initData(() => {
			this.disposeSelf();
			selectChild(child);
		});
		partOf(node, "progress", ChildProgressPanel).updateInfo(child);
		listen(this, EventEnum.CHILD_PROJECT_UPDATE, (project) => {
			if (project.pos !== child.pos || child.section !== this.section) return;
			const { tainNum } = project;
			const isTrained = tainNum > 0 && tainNum !== (this.known ?? tainNum);
			this.known = tainNum;
			this.drawCount(project);
			this.onProject(project, isTrained);
		});
		this.child.project = undefined;
		this.askForProject();
		onNewDay(this, () => {
			if (!this.request?.isPending) this.askForProject();
		});
	}

	/** `isTrained`: there has been a training since the record before. */
	protected abstract onProject(
		project: ProjectRecord,
		isTrained: boolean,
	): void;

	protected showTraining(isSuccess: boolean): void {
		const result = partOf(this.node, "result", Label);
		result.setFields({
			text: isSuccess ? "教导成功" : "收效甚微",
			color: isSuccess ? colors.gain : colors.quiet,
		});
		stopTweens(result.node);
		result.node.opacity = 255;
		tween(result.node).delay(1).to(0.4, { opacity: 0 }).start();
		if (isSuccess) partOf(this.node, "flash", Flash).play();
	}

	protected askForProject(): void {
		const { pos, teacherId } = this.child;
		send(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
	}

	private drawCount({ tainNum }: ProjectRecord): void {
		const left = Math.max(0, FREE_TRAININGS - tainNum);
		partOf(this.node, "trainNum", Label).text = `${left}/${FREE_TRAININGS}`;
		partOf(this.node, "btnTrain", PushButton).text = lang(
			left ? "wifeandson.gotrain" : "wifeandson.train.force",
		);
	}
}
