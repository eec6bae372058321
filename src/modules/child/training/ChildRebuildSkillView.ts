/*
 * Gives a child in section FOUR its lessons, grouped by series. Picking a series fills the list of
 * lessons, and the train button sends the picked one through `spend`. The lesson is kept in
 * `given`, because the answer is a project record that doesn't say which lesson it was for. When
 * that record shows a new training, the teacher speaks the lesson's first line, and the event that
 * continues the talk lets the child reply with the second.
 */
import type { ProjectRecord } from "#cache/child/ChildData";
import { hushSchool } from "#cache/child/panels";
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { CONFIDANT_TALK_EVENT } from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { PickList } from "#core/look/PickList";
import { onTaps, partOf } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { askToRestudy } from "#modules/child/restudy";
import { askForChild } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { trainingPrice } from "#rules/childRules";
import { lang } from "#static_data/lang";
import type { ChildTrainSeriesRow } from "#static_data/Tables";
import { WAIT } from "#utils/refusal";
import { type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { childSays, teacherSays } from "./lines";
import { forcedTraining, TrainingView } from "./TrainingView";

/** By the id of the series. */
const SERIES_PICTURES: Readonly<Record<number, string>> = {
	1: "xl025",
	2: "xl030",
	3: "xl034",
	4: "xl037",
};

export class ChildSeriesItem extends ListItem<number> {
	/**
	 * The path is joined from the folder and `SERIES_PICTURES`, so a series added to the static
	 * data needs an entry there as well.
	 */
	override setData(series: number): void {
		this.node.part("icon", Sprite).path =
			MavoPath.CHILD_TRAIN_UI + SERIES_PICTURES[series];
		this.node.part("name", Label).text =
			app.staticData.types.getSeriesNameByType(series);
	}
}

/** A lesson of a series, with what it adds. */
export class ChildSkillProjectItem extends ListItem<ChildTrainSeriesRow> {
	override setData(lesson: ChildTrainSeriesRow): void {
		this.node.part("name", Label).text = lesson.name;
		this.node.part("facts", FactRows).show([
			["统率", `+${lesson.leader}`],
			["武力", `+${lesson.strength}`],
			["智力", `+${lesson.intellect}`],
			["兵力", `+${lesson.soldierNum}`],
		]);
	}
}

/** The lessons of a series, after which the child chooses its skill. */
export class ChildRebuildSkillView extends TrainingView {
	protected override readonly section = Section.FOUR;
	/** The lesson that was last given, of which teacher and child speak. */
	private given?: ChildTrainSeriesRow;

	override onLoad(): void {
		super.onLoad();
		const { node, child } = this;
		onTaps(node, {
			btnTrain: () => this.onTrain(),
			btnReStudy: () =>
				askToRestudy(child, undefined, () => this.disposeSelf()),
			btnPreview: () => openView(V.CHILD_FINISH_PREVIEW, child),
		});
		// `given` is read when the event fires, not when the window loads, so the child speaks of
		// the latest lesson.
		listen(this, EventEnum.CHILD_SKILL_TALK_CONTINUE, () =>
			childSays(child, this.given?.After[0]?.content),
		);
		// Talk started by this window is hushed when the window ends.
		this.atEnd(hushSchool);
		// A child without a series may pick from all of them. Once it has one, say 3, the list
		// holds just that series.
		const series = Object.values(app.staticData.types.getTypesByKey("Series"))
			.map(({ ident }) => ident)
			.filter((id) => !child.seriesType || id === child.seriesType);
		partOf(node, "series", PickList)
			.of(ChildSeriesItem)
			.onPick((id) => this.showLessons(id))
			.show(series);
	}

	protected override onProject(
		{ teacherId }: ProjectRecord,
		isTrained: boolean,
	): void {
		const hasFinished =
			this.child.trainProgress >= CommonConfig.CHILD_TRAIN_RANK2;
		// The first record after opening never counts as a training, as the base class has no
		// earlier count to compare: 4 then 5 is a training, 4 alone isn't. At the full rank the
		// result and the talk are left out.
		if (!isTrained || hasFinished) return;
		this.showTraining(true);
		teacherSays(
			teacherId,
			this.given?.Before[0]?.content ?? "",
			CONFIDANT_TALK_EVENT.CHILD_SKILL_TALK_CONTINUE,
		);
	}

	private get lessons(): PickList<ChildTrainSeriesRow> {
		return partOf(this.node, "lessons", PickList).of(ChildSkillProjectItem);
	}

	/**
	 * Read straight after sending, before the answer can raise the progress, hence the minus 1.
	 * With a rank of 10, progress 9 means that the lesson just sent is the last.
	 */
	private get isLastLesson(): boolean {
		return this.child.trainProgress >= CommonConfig.CHILD_TRAIN_RANK2 - 1;
	}

	/** The choice keeps its place when the series changes. */
	private showLessons(series: number): void {
		// The old index is looked up in the new rows: with the third lesson selected, the third of
		// the new series is selected next. If the new series has no row there, nothing matches.
		const { lessons } = this;
		const rows = app.staticData.childTrainSeries.getSeriesById(series);
		const samePlace = rows[lessons.selectedIndex];
		lessons.show(rows, (row) => row === samePlace);
	}

	private onTrain(): void {
		const lesson = this.lessons.picked;
		if (lesson) spend(() => this.training(lesson));
		else warn(lang("wifeandson.firstchooseproject"));
	}

	/**
	 * Returns a message while the record is awaited, and null once the child has left this
	 * section, where no lesson may be sent. A free lesson has price 0 and asks nothing.
	 */
	private training(lesson: ChildTrainSeriesRow): PaidAction | string | null {
		const { child } = this;
		const { pos, project } = child;
		if (!project) return WAIT;
		if (child.section !== this.section) return null;
		const price = trainingPrice(project.tainNum);
		return {
			price,
			questions: price ? [forcedTraining(price)] : [],
			askFirst: true,
			target: `lesson ${lesson.ident} of ${pos}`,
			run: () => {
				// Set before sending, so that `onProject` finds it when the record arrives.
				this.given = lesson;
				send(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, {
					pos,
					ident: lesson.ident,
				});
				// Its new record makes the school go on to the skill.
				if (this.isLastLesson) askForChild(child);
			},
		};
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_REBUILD_SKILL_VIEW]: ChildRebuildSkillView;
	}
}
