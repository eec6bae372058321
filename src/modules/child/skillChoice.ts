/*
 * Lets a child choose among skills: on leaving school, after an awakening or a term in a city, and
 * after a restudy, where the former skill competes with the new one. The panels share offerSkills,
 * which lists the skills, explains the picked one and reports the pick, whereupon the panel ties
 * its button to that skill. Leaving school ends in graduate(), while the other choices are sent by
 * the SkillSource in use. Each of these choices is confirmed through askBeforeStep before its
 * request goes out.
 */
import type { ChildData } from "#cache/child/ChildData";
import type { ChildPanelRequest } from "#cache/child/panels";
import { showInSchool } from "#cache/child/panels";
import {
	CHILD_SKILL_PANEL_TYPE,
	CHILD_PANEL_TYPE as Shown,
} from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { onTaps, partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { SkillCard, skillName } from "#modules/general/skill/SkillCard";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { ChildSkillRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { warn } from "#utils/ui";
import { askForCity } from "./city/askForCity";
import { governedPicture } from "./city/cityPicture";
import { askBeforeStep, SchoolPanel } from "./SchoolPanel";

/** Fills the skill box and the label "skillName" below the node. */
export function showSkill(node: SceneNode, skillId: number, level = 1): void {
	partOf(node, "skillName", Label).text = skillName(skillId);
	partOf(node, "skill", SkillCard).show(skillId, level);
}

/**
 * Reduced to two fields, so that skills without a row in the table of school skills can be listed
 * as well.
 */
type Learnable = Pick<ChildSkillRow, "skillId" | "seriesId">;

/** A skill that a child can learn. */
export class ChildSkillItem extends ListItem<Learnable> {
	override setData({ skillId, seriesId }: Learnable): void {
		const { skill, types } = app.staticData;
		// Can be undefined for an unknown id, which the picture allows for.
		const row = skill.getItemById(skillId);
		this.node.part("icon", ItemCell).picture = picturePath(row?.icon);
		this.node.part("name", Label).text = skillName(skillId);
		this.node.part("series", Label).text = types.getSeriesNameByType(seriesId);
	}
}

/** What the child can learn at school. */
const openTo = ({ seriesType }: ChildData): Learnable[] =>
	app.staticData.childSkill.rows.filter(
		({ countryId, seriesId, skillId }) =>
			countryId === app.role.countryId &&
			(!seriesType || seriesId === seriesType) &&
			!app.role.child.getHaveCoexistSkill(skillId),
	);

/** Lists skills and explains the chosen one: first the named one, if it is there. */
function offerSkills(
	node: SceneNode,
	skills: readonly Learnable[],
	onChoice?: (skillId: number) => void,
	chosen = 0,
): void {
	// The box is filled before the caller hears of the pick. With chosen left at 0 no listed skill
	// matches, unless one has the id 0.
	partOf(node, "skills", PickList)
		.of(ChildSkillItem)
		.onPick(({ skillId }) => {
			showSkill(node, skillId);
			onChoice?.(skillId);
		})
		.show(skills, ({ skillId }) => skillId === chosen);
}

const graduation = (skillId: number) =>
	`出师后须重新学习才能更换技能，确定以“${skillName(skillId)}”出师吗？`;

/**
 * A full roster brings a warning but does not hold the request back, since the child then waits at
 * the recruitment. isOld travels as 0 or 1 and tells whether the former skill was kept.
 */
function graduate({ pos }: ChildData, skillId: number, isOld = false) {
	if (app.role.general.isFull)
		warn(`${lang("general.recruit.tip.1")}，孩子出师后在招募处等候`);
	return send(P.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, {
		pos,
		skillId,
		isOld: Number(isOld),
	});
}

/** The skill with which a child leaves school. */
export class ChildChooseSkillPanel extends SchoolPanel {
	override updateInfo(child: ChildData): void {
		offerSkills(this.node, openTo(child), (skillId) =>
			onTaps(this.node, {
				// Tied anew on each pick, so the button acts on the skill that is explained. A
				// child with a former skill goes to the comparison first and is asked there; the
				// others are asked here.
				btnGraduate: () => {
					if (child.oldSkill)
						showInSchool({ type: Shown.COMPARE_OLD, data: child, skillId });
					else
						askBeforeStep(child, graduation(skillId), () =>
							graduate(child, skillId),
						);
				},
			}),
		);
	}
}

/**
 * What differs between the two occasions that ChildAwakeFinishPanel serves: the title, the
 * picture, the skills that were found and the request that settles the choice.
 */
interface SkillSource {
	readonly title: string;
	readonly picture: (child: ChildData) => string;
	readonly found: (child: ChildData) => readonly number[];
	/**
	 * Gives undefined when no request was sent.
	 */
	readonly choose: (record: {
		pos: number;
		skillId: number;
	}) => SentRequest | undefined;
}

const AWAKENING: SkillSource = {
	title: "所悟技能",
	picture: () => "images/Child/career_awakened",
	// Taken from the record as it stands, while the skills from a city are filtered below.
	found: ({ hasSkillIds }) => hasSkillIds,
	choose: (record) => send(P.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE, record),
};

const CITY: SkillSource = {
	title: "城中所学",
	picture: governedPicture,
	// A brother or sister may have taken one in the meantime.
	found: ({ redSkills }) =>
		redSkills.filter((id) => !app.role.child.getHaveCoexistSkill(id)),
	choose: (record) =>
		send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, record),
};

/** After an awakening or a term: the present skill, and those that were found. */
export class ChildAwakeFinishPanel extends SchoolPanel {
	/**
	 * The child and source drawn last, so that an event can repeat the drawing. Undefined until
	 * the first updateInfo.
	 */
	private shown?: readonly [ChildData, SkillSource];
	/** What the player has chosen so far; the child's record can come anew at any time. */
	private chosen = 0;

	override onLoad(): void {
		// Does nothing before a child is shown. Afterwards it draws from the same record, which
		// holds the new skills by then.
		const redraw = () => this.shown && this.draw(...this.shown);
		listen(this, EventEnum.CHILD_AWAKE_INFO, redraw);
		receive(this, P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL, redraw);
	}

	override updateInfo(
		child: ChildData,
		{ panelType }: ChildPanelRequest,
	): void {
		const isAfterTerm = panelType === CHILD_SKILL_PANEL_TYPE.CITY;
		// The pick is kept when the same child is drawn again and dropped for another one, whose
		// skills may not include it. Records are compared by identity.
		if (child !== this.shown?.[0]) this.chosen = 0;
		this.shown = [child, isAfterTerm ? CITY : AWAKENING];
		// Drawn at once with what is known. If the term's skills are still missing they are
		// requested next, and their arrival redraws the panel.
		this.draw(...this.shown);
		// Every term finds a skill.
		if (isAfterTerm && !child.redSkills.length) askForCity(child);
	}

	private draw(child: ChildData, source: SkillSource): void {
		const { node } = this;
		const { pos, skillId: present } = child;
		const { child: cache } = app.role;
		// The present skill comes first, and the set drops it from the found ones: present 31 with
		// found 32 and 31 gives 31, 32.
		const skills = new Set([present, ...source.found(child)]);
		partOf(node, "title", Label).text = source.title;
		partOf(node.need("scene"), "picture", Sprite).path = source.picture(child);
		// The entries are built here from ids alone, with series 0 where the cache knows none.
		// Passing the earlier pick keeps it selected through a redraw.
		offerSkills(
			node,
			[...skills].map((skillId) => ({
				skillId,
				seriesId: cache.getSkillSeriesBySkillid(skillId) ?? 0,
			})),
			(skillId) => {
				// Stored on each pick, as a redraw replaces the list and would otherwise fall back
				// to no named skill.
				this.chosen = skillId;
				onTaps(node, {
					btnChoose: () =>
						askBeforeStep(
							child,
							`选定“${skillName(skillId)}”后，其余技能不再保留。确定选定吗？`,
							() => source.choose({ pos, skillId }),
						),
				});
			},
			this.chosen,
		);
	}
}

/** After a restudy: the former skill and occupation beside the new ones. */
export class ChildCompareOldPanel extends SchoolPanel {
	/**
	 * A request without a skill shows the new side with skill 0; the panel for choosing a skill
	 * passes the picked one along.
	 */
	override updateInfo(
		child: ChildData,
		{ skillId = 0 }: ChildPanelRequest,
	): void {
		const { node } = this;
		// Asks and graduates for either side. The flag is set for the former skill alone, so the
		// server can tell it from a new one.
		const leave = (skill: number, isOld = false) =>
			askBeforeStep(child, graduation(skill), () =>
				graduate(child, skill, isOld),
			);
		drawSelf(node.need("selves/old"), child.oldSkill, child.oldOccId);
		drawSelf(node.need("selves/new"), skillId, child.occId);
		onTaps(node, {
			btnOld: () => leave(child.oldSkill, true),
			btnNew: () => leave(skillId),
			// Leads back to the list without sending anything, so another new skill can be
			// compared.
			btnAgain: () => showInSchool({ type: Shown.CHOOSE_SKILL, data: child }),
		});
	}
}

/**
 * Both sides use the same part names, so the node passed in has to be the one side and not the
 * whole panel. An occupation without a name leaves the label empty.
 */
function drawSelf(node: SceneNode, skillId: number, occupation: number): void {
	showSkill(node, skillId);
	partOf(node, "job", Label).text =
		app.staticData.types.getOccupation(occupation).name ?? "";
}

/** What a child can be when it leaves school. */
export class ChildFinishPreview extends PopView {
	override init(child: ChildData): void {
		partOf(this.node, "job", Label).text =
			`职业与兵种：${child.getProfessionName(true)}`;
		// Without a callback a pick just explains the skill, so the preview sends nothing.
		offerSkills(this.node, openTo(child));
	}
}

/**
 * Adds the window to the shared map of views, which ties its key to this class for the type
 * checker.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_FINISH_PREVIEW]: ChildFinishPreview;
	}
}
