/*
 * Draws a child's nature, its grades, its progress towards graduation and its teacher. updateInfo
 * stores the child and draws it; after that two events redraw the same child from its current
 * values. refresh does the drawing and ends with drawTeacher, which does nothing where the node
 * has no teacher row.
 */
import type { ChildData } from "#cache/child/ChildData";
import { GeneralHead } from "#core/common/GeneralHead";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors, colorText } from "#core/look/colors";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { GeneralAttrItem } from "#modules/general/info/GeneralAttrItem";
import { TEACHER_PRICE } from "#rules/childRules";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { openView } from "#utils/ui";
import { drawChild } from "./childRows";

/** How far a child's schooling has come, in grades. */
export class ChildProgressPanel extends Component {
	/**
	 * Unset until updateInfo; an event that comes earlier finds no child and draws nothing.
	 */
	private child?: ChildData;

	override onLoad(): void {
		// The events aren't matched against the shown child; a redraw just reads its current
		// values again.
		listen(this, EventEnum.CHILD_DATA_CHANGED, () => this.refresh());
		listen(this, EventEnum.CHILD_PROJECT_UPDATE, () => this.refresh());
	}

	updateInfo(child: ChildData): void {
		this.child = child;
		this.refresh();
	}

	refresh(): void {
		const { node, child } = this;
		if (!child) return;
		const { types } = app.staticData;
		drawChild(node.need("child"), child);
		node.part("child/nature", Label).text = [
			child.sexName,
			child.hobbyName,
			child.characterName,
		].join(" · ");
		// Three values, then their three growths; the rows are filled by position, so both orders
		// must agree. Values are cut to whole numbers, 72.9 to 72, and growths to one decimal,
		// 1.27 to 1.2, before their grade is looked up.
		const grades = [
			...[child.leader, child.strength, child.intellect].map((value) =>
				types.getBaseValueNameAndColor(Math.floor(value)),
			),
			...[child.leaderInc, child.strengthInc, child.intellInc].map((value) =>
				types.getIncValueNameAndColor(Math.floor(value * 10) / 10),
			),
		];
		for (const [i, row] of node.need("grades").all(GeneralAttrItem).entries()) {
			// A row beyond the last grade is drawn with an empty name in the title colour.
			const { name = "", color = colors.title } = grades[i] ?? {};
			row.updateAttr({ val: name, val_color: colorText(color) });
		}
		// A fraction for the bar, a percentage for the label: a quarter of the needed training
		// gives 0.25 and "25.00%".
		const progress = child.trainProgress / CommonConfig.CHILD_TRAIN_RANK2;
		node.part("graduation", ProgressBar).progress = progress;
		node.part("percent", Label).text = `${(100 * progress).toFixed(2)}%`;
		this.drawTeacher(child);
	}

	private drawTeacher(child: ChildData): void {
		const row = this.node.find("teacher");
		if (!row) return;
		// He may have left the role, or have risen in quality.
		const teacher =
			app.role.general.getGeneralById(child.teacherId) ?? child.teacherId;
		row.part("head", GeneralHead).show(teacher);
		// Comes after show, so that this text is the last one written to the name.
		if (child.teacherId <= 0)
			row.part("head/name", Label).setFields({
				text: "尚未拜师",
				color: colors.quiet,
			});
		row
			.find("btnChangeTeacher")
			?.get(Button)
			?.onClick(() =>
				spend(() => ({
					price: TEACHER_PRICE,
					question: `${lang("wifeandson.reteachernotice1")}<color=#ffcc66>${TEACHER_PRICE}</color>${lang("wifeandson.reteachernotice2")}`,
					consumeTip: ConsumeTipEnum.CHANGE_TUTOR,
					askFirst: true,
					// Only opens the choice of a teacher; no request is sent from here.
					run: () => openView(V.CHILD_TEACHER_VIEW, child),
				})),
			);
	}
}
