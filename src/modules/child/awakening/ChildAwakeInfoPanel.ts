/*
 * Shows the awakening child's portrait, values, gained soldiers and skills. The owner calls `init`
 * with the child, which draws at once and again whenever child data or awakening records arrive.
 * The skills go to a list whose rows fetch their own names and descriptions by skill id.
 */
import type { ChildData } from "#cache/child/ChildData";
import { CommonTips } from "#core/common/CommonTips";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import {
	TIPS_PATH,
	TIPS_POS_TYPE,
	TIPS_TRIGGER_MODE,
} from "#core/enum/TipsPathEnum";
import { FactRows } from "#core/look/FactRows";
import { partOf, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { faceOf, nameColor } from "#modules/child/childRows";
import { skillName } from "#modules/general/skill/SkillCard";
import { growthText } from "#rules/childRules";

/** So many skills are seen without scrolling. */
const SKILLS_IN_VIEW = 6;

/** A skill that the child can take on; a long press explains it. */
export class AwakeSkillRow extends ListItem<number> {
	/**
	 * The tip functions close over `id`, so a row that is given another skill needs them set anew
	 * together with its name.
	 */
	override setData(id: number): void {
		const { skill } = app.staticData;
		this.node.part("lblName", Label).text = skillName(id);
		this.node.ensure(CommonTips).setFields({
			triggerMode: TIPS_TRIGGER_MODE.PRESS,
			posType: TIPS_POS_TYPE.LEFT_INSIDE,
			// Path and parameters are handed over as functions; the description is looked up for
			// level 1.
			pfbFun: () => TIPS_PATH.SIMPLE,
			paramFun: () => [skill.getSkillDescById(id, 1)],
		});
	}
}

/** The child who awakens: its picture, values and skills. */
export class ChildAwakeInfoPanel extends Component {
	init(child: ChildData): void {
		// The closure keeps this one child object and ignores what the events carry. A redraw
		// shows new values only if they were written into that same object, and an event about
		// another child merely repeats the drawing.
		const draw = () => this.draw(child);
		draw();
		listen(this, EventEnum.CHILD_DATA_CHANGED, draw);
		listen(this, EventEnum.CHILD_AWAKE_INFO, draw);
	}

	private draw(child: ChildData): void {
		const { node } = this;
		node.part("portrait", GeneralPortrait).show(faceOf(child));
		node
			.part("name", Label)
			.setFields({ text: child.name, color: nameColor(child) });
		partOf(node, "facts", FactRows).show([
			["统率", child.leader.toFixed(1)],
			["成长", growthText(child.leaderInc)],
			["武力", child.strength.toFixed(1)],
			["成长", growthText(child.strengthInc)],
			["智力", child.intellect.toFixed(1)],
			["成长", growthText(child.intellInc)],
		]);
		partOf(node, "soldiers", FactRows).show([
			["觉醒兵力", `+${child.awakeSoldierNum}`],
		]);
		node
			.part("skills", RecyclingList)
			.of(AwakeSkillRow)
			.setData(child.hasSkillIds);
		// The arrow hints at more skills below: it is hidden with 6 and appears with 7.
		showNodes(node, { arrow: child.hasSkillIds.length > SKILLS_IN_VIEW });
	}
}
