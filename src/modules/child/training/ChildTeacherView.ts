/*
 * Lets the player pick one of the role's generals as teacher and then opens the training that fits
 * the child's section. A pick is announced by `CHILD_TEACHER_SELECT_EVENT`, from which the
 * general's card draws itself, and it also arms the choose button with that general. The button
 * sends the choice as a single request. The project record that comes back closes this window,
 * selects the child again and lets the teacher speak.
 */
import { selectChild, showInSchool } from "#cache/child/panels";
import { lineOf } from "#cache/confidant/speakers";
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ColorConfig } from "#core/config/ColorConfig";
import { SHOW_TYPE } from "#core/enum/ChatEnum";
import {
	CHILD_SECTION as Section,
	CHILD_PANEL_TYPE as Shown,
} from "#core/enum/ChildEnum";
import {
	CONFIDANT_TALK_EVENT,
	CONFIDANT_WOMEN_TALK_TYPE,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colorText } from "#core/look/colors";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onGeneralsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ChildProgressPanel } from "#modules/child/ChildProgressPanel";
import { ChildView } from "#modules/child/ChildView";
import { askForChild } from "#modules/child/SchoolPanel";
import type { AttrData } from "#modules/general/info/GeneralAttrItem";
import { GeneralAttrItem } from "#modules/general/info/GeneralAttrItem";
import { skillName } from "#modules/general/skill/SkillCard";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { teacherSays } from "./lines";

/** A general who could teach. */
export class ChildTeacherToggle extends ListItem<GeneralData> {
	/**
	 * Kept so that a change among the generals can redraw this item; before the first `setData`
	 * there is nothing to redraw.
	 */
	private general?: GeneralData;

	override onLoad(): void {
		onGeneralsChange(this, () => this.general && this.setData(this.general));
	}

	override setData(general: GeneralData): void {
		this.general = general;
		this.node.part("head", GeneralHead).show(general);
		this.node.part("level", Label).text = general.level + lang("eq.lvl");
	}
}

/**
 * The position is the link: title 0 belongs to the node named "0" and to the first row built in
 * `draw`. Adding or moving a title means doing the same in both places.
 */
const ROW_TITLES = [
	"general.newinfo.label1",
	"general.newinfo.label3",
	"general.newinfo.label4",
	"general.newinfo.label5",
	"general.newinfo.label6",
	"general.info.label6",
	"general.newinfo.label7",
];

/** The card of the general who is picked as teacher. */
export class ChildTeacherGeneralnfo extends Component {
	/**
	 * Undefined until a general is picked, and until then changes among the generals draw nothing.
	 */
	private general?: GeneralData;

	override onLoad(): void {
		for (const [i, key] of ROW_TITLES.entries())
			partOf(this.node, String(i), GeneralAttrItem).initItem(lang(key));
		listen(this, EventEnum.CHILD_TEACHER_SELECT_EVENT, (general) => {
			this.general = general;
			this.draw(general);
		});
		onGeneralsChange(this, () => this.general && this.draw(this.general));
	}

	/**
	 * Rows must stay in the order of `ROW_TITLES`: 0 is name and level, 1 to 3 the totals, 4 the
	 * soldiers, 5 the occupation and 6 the skill.
	 */
	private draw(general: GeneralData): void {
		const { node } = this;
		const { id, skill_id, max_soldiers } = general;
		const { types } = app.staticData;
		// Asked of the role, while the maximum is a field of the general; 350 of 500 is shown as
		// "350/500".
		const soldiers = app.role.general.getGeneralCurrentSoldiers(general);
		const rows: AttrData[] = [
			{
				val: general.name + general.level + lang("eq.lvl"),
				val_color: generalColor(general.quality_type),
			},
			...[general.totalLeader, general.totalAttack, general.totalMental].map(
				(val) => ({ val, val_color: colorText(ColorConfig.GREEN) }),
			),
			{
				val: `${soldiers}/${max_soldiers}`,
				cur_soldier: soldiers,
				max_soldiers,
				general_id: id,
			},
			{ val: types.getOccupation(general.occupationType).name ?? "" },
			{
				val: skillName(skill_id),
				val_color: colorText(ColorConfig.SKILL_BLUE),
				skill_id,
				skill_lvl: general.skill_level,
				general_id: id,
			},
		];
		for (const [i, row] of rows.entries())
			partOf(node, String(i), GeneralAttrItem).updateAttr(row);
		node.part("portrait", GeneralPortrait).show(general);
		const share = node.part("btnShare", Button);
		share.onClick(() => app.ui.share(id, share.node, SHOW_TYPE.GENERAL));
	}
}

/** Chooses a child's teacher among the role's generals, and leads on to the training. */
export class ChildTeacherView extends ChildView {
	/** The general who was sent as teacher. */
	private chosen?: number;
	private readonly request = new SingleRequest(this, () =>
		askForChild(this.child),
	);

	override onLoad(): void {
		partOf(this.node, "progress", ChildProgressPanel).updateInfo(this.child);
		partOf(this.node, "btnChoose", PushButton).text = lang(
			"wifeandson.chooseteacher",
		);
		// Records of other children are passed over. With teacher 7 sent and the request not yet
		// answered, a record naming 3 is ignored, while one naming 7 hands over.
		listen(this, EventEnum.CHILD_PROJECT_UPDATE, ({ pos, teacherId }) => {
			if (pos !== this.child.pos) return;
			// A training that was left may still bring its record.
			if (this.request.isAnswered || teacherId === this.chosen)
				this.handOver(teacherId);
		});
	}

	/**
	 * The card hears a pick only after its own `onLoad` has subscribed, so the list is filled here
	 * and not in this view's `onLoad`.
	 */
	override start(): void {
		const { node, child, request } = this;
		partOf(node, "teachers", PickList)
			.of(ChildTeacherToggle)
			.onPick((general) => {
				events.emit(EventEnum.CHILD_TEACHER_SELECT_EVENT, general);
				const choice = { pos: child.pos, teacherId: general.id };
				// Before the first pick the choose button has no handler from this view, so no
				// request can go out without a general.
				onTaps(node, {
					btnChoose: () =>
						request.run(() => {
							// Recorded inside the request, so a general who was merely looked at
							// doesn't count as chosen.
							this.chosen = general.id;
							send(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, choice);
						}),
				});
			})
			.show(app.role.general.allGenerals);
	}

	private handOver(teacherId: number): void {
		// Held in a local, as the steps after `disposeSelf` still need the child.
		const data = this.child;
		this.disposeSelf();
		// Selecting the child closes a training, so it comes first.
		selectChild(data);
		// The section is read after the child is selected. Sections other than TWO and FOUR open
		// no training here, and just the teacher's line follows.
		if (data.section === Section.TWO)
			showInSchool({ type: Shown.REBUILD_ATTR, data });
		if (data.section === Section.FOUR)
			showInSchool({ type: Shown.REBUILD_SKILL, data });
		// Takes the first talk of this type, whichever general was chosen.
		const [talk] = app.staticData.womenTalkJson.getTalkListByType(
			CONFIDANT_WOMEN_TALK_TYPE.TYPE_11,
		);
		teacherSays(
			teacherId,
			lineOf(talk),
			CONFIDANT_TALK_EVENT.CHILD_CHOOSE_TEACHER,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_TEACHER_VIEW]: ChildTeacherView;
	}
}

/**
 * Gives the event its payload type, so that the emitter in the view and the listener in the card
 * agree on a `GeneralData`.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_TEACHER_SELECT_EVENT]: GeneralData;
	}
}
