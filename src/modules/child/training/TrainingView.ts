import type { ProjectRecord } from "#cache/Child";
import type { ChildData } from "#cache/child/ChildData";
import { selectChild } from "#cache/child/panels";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { partOf } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { stopTweens, tween } from "#engine/Tween";
import { ChildProgressPanel } from "#modules/child/ChildProgressPanel";
import { askForChild } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { FREE_TRAININGS } from "#utils/childRules";
import { spend } from "#utils/spend";

/** What both trainings share: the child's progress, its project record and the free trainings. */
export abstract class TrainingView extends ViewBase {
	protected child!: ChildData;
	/** Missing until the server has sent it. */
	protected project?: ProjectRecord;
	protected readonly request = new SingleRequest(this, () => this.reload());

	/** The `CHILD_SECTION` in which this training takes place. */
	protected abstract readonly section: number;

	override init(child: ChildData): void {
		this.child = child;
	}

	override onLoad(): void {
		const { node, child } = this;
		node.part("screen/common_head_ui", CommonHeadView).initData(() => {
			this.disposeSelf();
			selectChild(child);
		}, [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN]);
		this.progress.updateInfo(child);
		listen(this, EventEnum.CHILD_PROJECT_UPDATE, (project) => {
			if (project.pos !== child.pos || child.section !== this.section) return;
			this.project = project;
			this.drawCount(project);
			this.onProject(project, this.request.answered());
		});
		receive(this, P.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD, () =>
			this.request.answered(),
		);
		this.askForProject();
	}

	/** `wasAwaited`: it answers a request of the player. */
	protected abstract onProject(
		project: ProjectRecord,
		wasAwaited: boolean,
	): void;

	/** After a lost answer. */
	protected reload(): void {
		askForChild(this.child);
		this.askForProject();
	}

	protected countTraining(isSuccess: boolean): void {
		this.child.trainProgress++;
		this.progress.refresh();
		// Its record has the values that the training has changed.
		askForChild(this.child);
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

	/** Runs a free training at once, and asks before one that costs gold. */
	protected payForTraining(price: number, run: () => void): void {
		if (!price) run();
		else
			spend({
				price,
				question: lang("wifeandson.nonoitce6", price),
				consumeTip: ConsumeTipEnum.STORM_GUIDE_TRAIN,
				askFirst: true,
				run,
			});
	}

	private get progress(): ChildProgressPanel {
		return partOf(this.node, "progress", ChildProgressPanel);
	}

	private askForProject(): void {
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
