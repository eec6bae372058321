/*
 * Draws the school's panels for the stages of a child: the next step while it learns, the choice
 * of a look, and the career of a child who has become a general. The school hands each panel a
 * child through updateInfo, which fills the named parts of the scene and ties the buttons to that
 * child. What to show is looked up by the child's section in STEPS and CAREERS, each with a
 * fallback for sections that have no entry. The buttons open further panels or windows, or send a
 * request.
 */
import type { ChildData } from "#cache/child/ChildData";
import type { ChildPanelRequest } from "#cache/child/panels";
import { hushSchool, showInSchool } from "#cache/child/panels";
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { PayButton } from "#core/common/PayButton";
import {
	CHILD_SECTION as Section,
	CHILD_PANEL_TYPE as Shown,
} from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { generalTypeOf } from "#rules/childRules";
import { openView } from "#utils/ui";
import { withoutExtension } from "#utils/withoutExtension";
import { ChildProgressPanel } from "./ChildProgressPanel";
import { CAREER_STEPS } from "./careerSteps";
import { askBeforeStep, SchoolPanel } from "./SchoolPanel";
import { showSkill } from "./skillChoice";

/**
 * What the panel says about a stage, the label of its button and where the button leads.
 */
interface Step {
	readonly text: string;
	readonly button: string;
	readonly go: (child: ChildData) => void;
}

/**
 * Fixes the panel now and takes the child later, at the tap, so the steps can be constants that
 * serve each child.
 */
const toPanel = (type: ChildPanelRequest["type"]) => (data: ChildData) =>
	showInSchool({ type, data });

/**
 * Also the fallback of nextStep for a section without an entry in STEPS.
 */
const NAME: Step = {
	text: "孩子尚无名字，取名之后便可入学。",
	button: "取名",
	go: (child) => openView(V.CHILD_CHANGE_NAME_VIEW, child, false),
};
/**
 * Stands in for the step of a section as long as the child has no teacher.
 */
const TEACHER: Step = {
	text: "从麾下武将中择一位良师，师父品质越高，教导越见成效。",
	button: "拜师",
	go: toPanel(Shown.CHOOSE_TEACHER),
};
const STEPS: Readonly<Record<number, Step>> = {
	[Section.TWO]: {
		text: "开蒙：修习各门课目，提升属性与成长。",
		button: "前往教导",
		go: toPanel(Shown.REBUILD_ATTR),
	},
	[Section.THREE]: {
		text: "基础课业已成，孩子已长成少年，请为其选定形象。",
		button: "选择形象",
		go: toPanel(Shown.CHOOSE_HEAD),
	},
	[Section.FOUR]: {
		text: "专修：钻研一门所长，学成即可出师为将。",
		button: "前往教导",
		go: toPanel(Shown.REBUILD_SKILL),
	},
};

/**
 * The lack of an entry is checked first, then the teacher. In section TWO a child with teacherId 0
 * is sent to choose one and sees the lessons afterwards; section THREE is about the look and goes
 * ahead without a teacher.
 */
function nextStep({ section, teacherId }: ChildData): Step {
	const step = STEPS[section];
	if (!step) return NAME;
	return teacherId > 0 || section === Section.THREE ? step : TEACHER;
}

/** The next step of a child who is at school. */
export class ChildSectionInfoPanel extends SchoolPanel {
	/**
	 * The child shown last, kept for redrawing on an event. It is undefined until the first
	 * updateInfo, and events before that do nothing.
	 */
	private child?: ChildData;

	override onLoad(): void {
		// The answer about a teacher may come when his window is closed.
		listen(this, EventEnum.CHILD_PROJECT_UPDATE, () => {
			if (this.child) this.updateInfo(this.child);
		});
	}

	override updateInfo(child: ChildData): void {
		const { node } = this;
		this.child = child;
		const { text, button, go } = nextStep(child);
		partOf(node, "progress", ChildProgressPanel).updateInfo(child);
		partOf(node, "step", Label).text = text;
		partOf(node, "btnNext", PushButton).text = button;
		onTaps(node, {
			btnNext: () => {
				hushSchool();
				go(child);
			},
		});
	}
}

/** One of the looks that a child can take. */
export class LookCard extends ListItem<number> {
	/**
	 * The value of the list item is the id of the general whose head is shown.
	 */
	override setData(generalId: number): void {
		this.node.part("head", GeneralHead).show(generalId);
	}
}

/**
 * The x of the large look when the list takes up room beside it; alone it stands at 0.
 */
const LOOK_BESIDE_LIST = -59;

/** The looks that no brother or sister has, and the picked one at large. */
export class ChildChooseHeadPanel extends SchoolPanel {
	override updateInfo(child: ChildData): void {
		const { node } = this;
		const { pos, sex } = child;
		// Starts from the looks for the child's sex and leaves out those that are already in use
		// among the role's children.
		const looks = app.staticData.general
			.getChildHeadsDataByType(generalTypeOf(sex))
			.map(({ ident }) => ident)
			.filter((id) => !app.role.child.checkHeadFileExit(id));
		// With no look left there is nothing to send, so the button is disabled.
		partOf(node, "btnLook", PushButton).interactable = looks.length > 0;
		// A single one needs no list beside it.
		const isChoice = looks.length > 1;
		node.need("looks").active = isChoice;
		node.need("look").x = isChoice ? LOOK_BESIDE_LIST : 0;
		// The button gets its action with each pick, so the request names the look that is drawn
		// at that moment. The choice is final, hence the question before it is sent.
		partOf(node, "looks", PickList)
			.of(LookCard)
			.onPick((generalId) => {
				this.drawLook(generalId);
				onTaps(node, {
					btnLook: () =>
						askBeforeStep(child, "形象选定后不能更换，确定选定吗？", () =>
							send(P.C_2_S_GENERAL_SCHOOL_CHILD_HEAD, { pos, generalId }),
						),
				});
			})
			.show(looks);
	}

	private drawLook(generalId: number): void {
		const { general, types } = app.staticData;
		// An unknown id gives an empty icon and occupation 0 instead of an error.
		const { icon = "", occupationType = 0 } =
			general.getItemById(generalId) ?? {};
		partOf(this.node, "look", GeneralPortrait).head = withoutExtension(icon);
		partOf(this.node, "job", FactRows).show([
			["职业", types.getOccupation(occupationType).name ?? ""],
		]);
	}
}

/** How far a grown child has come, and the scene that goes with it. */
const CAREERS: Readonly<
	Record<number, readonly [title: string, picture: string]>
> = {
	[Section.SEVEN]: ["觉醒途中", "images/Child/career_awakening"],
	[Section.NINE]: ["觉醒已成", "images/Child/career_awakened"],
	[Section.TWELVE]: ["主政归来", "images/Child/career_governor"],
	[Section.THIRTEEN]: ["历练途中", "images/Child/career_drill"],
	[Section.FOURTEEN]: ["历练有成", "images/Child/career_drilled"],
};
/**
 * For sections that CAREERS does not list, such as that of a child who has just left school.
 */
const GRADUATION = ["学成出师", "images/Child/career_graduation"] as const;

/** A child who has become a general, and what it can do next. */
export class ChildInfoPanel extends SchoolPanel {
	override updateInfo(child: ChildData): void {
		const { node } = this;
		// May be missing from the cache. The skill level is then undefined, and showSkill falls
		// back to level 1.
		const general = app.role.general.getGeneralById(child.generalId);
		const [title, picture] = CAREERS[child.section] ?? GRADUATION;
		partOf(node, "title", Label).text = title;
		partOf(node, "picture", Sprite).path = picture;
		showSkill(node, child.skillId, general?.skill_level);
		// Just the steps offered to this child, in the order of CAREER_STEPS. They fill the
		// buttons from the first on.
		const steps = CAREER_STEPS.filter(({ isOffered }) => isOffered(child));
		for (const [i, button] of node.need("steps").all(PayButton).entries()) {
			const step = steps[i];
			// Buttons beyond the number of steps are hidden, also those that an earlier child had
			// used.
			button.node.active = !!step;
			if (!step) continue;
			const { name, text, kind, price, question, go } = step;
			button.node.label = name;
			// One or two buttons are 200 wide; from three on they shrink to 140 to share the row.
			button.node.resize(steps.length < 3 ? 200 : 140, 56);
			button.setFields({ text, kind });
			// Passed as a function, so the price is worked out when the offer is evaluated and not
			// when the panel is drawn. A step without a price costs 0. The target joins the step's
			// name and the child's position, which keeps the same step of two children apart.
			button.offer(() => ({
				price: price?.() ?? 0,
				question,
				target: [name, child.pos].join(),
				run: () => go(child),
			}));
		}
	}
}
