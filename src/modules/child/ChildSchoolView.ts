/*
 * Shows the chosen child with its values and lock, and the panel or window for its next step.
 * select makes a child the current one, asks for its record and has app.role.child choose a panel
 * by section; showPanel acts on the panel requests that arrive as events. follow redraws the child
 * when its data changes and has a panel chosen again once its section has moved on. Apart from
 * speech, requests and changes that concern another child are ignored. Speech goes either to the
 * school's own bubble or to a window above it.
 */
import type { ChildData } from "#cache/child/ChildData";
import type { SchoolRequest } from "#cache/child/panels";
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { CHILD_PANEL_TYPE as Shown } from "#core/enum/ChildEnum";
import {
	CONFIDANT_PANEL_KEY,
	CONFIDANT_TALK_EVENT,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { FactRows } from "#core/look/FactRows";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { ConfidantAppearEventPanel } from "#modules/confidant/ConfidantAppearEventPanel";
import { ConfidantTalkPanel } from "#modules/confidant/ConfidantTalkPanel";
import { enterHousehold } from "#modules/confidant/household";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { growthText } from "#rules/childRules";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { isOpen, openView } from "#utils/ui";
import { faceOf, nameColor } from "./childRows";
import { askForChild, SchoolPanel } from "./SchoolPanel";

/** The panel of the right-hand side for each request; any other grown child gets "info". */
const PANELS: Readonly<Record<number, string>> = {
	[Shown.NONE]: "",
	[Shown.CHILD_BORN]: "section",
	[Shown.SECTION_INFO]: "section",
	[Shown.CHOOSE_HEAD]: "chooseHead",
	[Shown.CHOOSE_SKILL]: "chooseSkill",
	[Shown.COMPARE_OLD]: "compare",
	[Shown.AWAKE_FINISH]: "foundSkills",
	[Shown.CHILD_CITY]: "cityList",
	[Shown.RED_CHILD_SELECT_SKILL]: "foundSkills",
};

/** Windows over the school, which hide its own bubble. */
const COVERING = [
	V.CHILD_AWAKE_PANEL,
	V.CHILD_REBUILD_ATTR_VIEW,
	V.CHILD_REBUILD_SKILL_VIEW,
];

/** The school: the children, the chosen one's values, and its next step. */
export class ChildSchoolView extends ViewBase {
	/**
	 * Undefined while there is no child to show. Events are matched against it by object identity,
	 * not by pos.
	 */
	private child?: ChildData;
	/** The section for which the panel was chosen. */
	private shownSection = 0;
	/** What is said over the windows of the school. */
	private line?: ConfidantData;

	override init(child?: ChildData): void {
		// Only stored here; start selects it, or the first child of the player if none was given.
		this.child = child;
	}

	override onLoad(): void {
		enterHousehold(this);
		onTaps(this.node, {
			btnChildDesc: () => openView(V.CHILD_DESC_VIEW),
			btnGoWife: () => {
				this.disposeSelf();
				openView(V.CONFIDANT_WIFE_VIEW);
			},
		});
		listen(this, EventEnum.CHILD_SCHOOL_SHOW_PANEL, (request) =>
			this.showPanel(request),
		);
		listen(this, EventEnum.CHILD_SCHOOL_SEL_ITEM, (child) =>
			this.select(child),
		);
		listen(this, EventEnum.CHILD_DATA_CHANGED, (child) => this.follow(child));
		// The event's own content isn't used: the current child is redrawn, and follow does
		// nothing if there is none.
		listen(this, EventEnum.CHILD_SCHOOL_RENAME, () => this.follow(this.child));
		listen(this, EventEnum.CONFIDANT_SHOW_PANEL, (request) => {
			if (request.key === CONFIDANT_PANEL_KEY.TALK_PANEL)
				this.talk(request.params.data);
		});
		listen(this, EventEnum.CHILD_SHOW_GLOABL_EFF, (path) => {
			const effect = partOf(this.node, "globalEffect", EffectNode);
			effect.path = path;
			effect.play();
		});
		// The first one may be born while the school is open.
		receive(this, P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, () => {
			if (!this.child) this.start();
		});
		// The talk window is a view of its own, so it has to be hidden when the school ends.
		this.atEnd(() => this.hushOver());
		send(P.C_2_S_LOAD_REWARD_RESOURCE_INFO, {});
	}

	override start(): void {
		const child = this.child ?? app.role.child.childDataArr[0];
		showNodes(this.node, { chosen: !!child, noChild: !child });
		if (child) this.select(child);
	}

	private select(child: ChildData): void {
		// Choosing the same child again keeps its bubble and its event on screen.
		if (child !== this.child) {
			this.bubble.hide();
			// It may show the birth of another child.
			showNodes(this.node, { event: false });
		}
		this.child = child;
		// Set before the calls below, so that a follow running during them finds the section known
		// and doesn't choose a panel as well.
		this.shownSection = child.section;
		new SingleRequest(this).follow(() => askForChild(child));
		// First of all, because panels ask what the other children have.
		app.role.child.requestChildDataChanged(child);
		app.role.child.showChildPanelBySection(child);
		// Read again, in case the section has changed during the calls above.
		this.shownSection = child.section;
	}

	private follow(child?: ChildData): void {
		if (!child || child !== this.child) return;
		this.drawChild(child);
		this.drawLock(child);
		// Other changes redraw the values but leave the open panel alone. The new section is
		// stored before the panel is chosen, so that a nested change event doesn't choose it
		// again.
		if (child.section !== this.shownSection) {
			this.shownSection = child.section;
			app.role.child.showChildPanelBySection(child);
		}
	}

	private showPanel(request: SchoolRequest): void {
		if (request.type === Shown.TALK_PANEL) {
			// Only an isShow of 0 hides the speech; one that is left out counts as shown.
			this.talk(request.data, request.isShow !== 0);
			return;
		}
		// A late record of another child asks for panels too.
		if (request.data !== this.child) return;
		// Cases that open a window return and leave the panel beneath as it is. Cases that hide a
		// window go on to choose the panel that follows it, and so does a birth, which first fills
		// the event node.
		switch (request.type) {
			case Shown.CHOOSE_TEACHER:
				openView(V.CHILD_TEACHER_VIEW, request.data);
				return;
			case Shown.REBUILD_ATTR:
				openView(V.CHILD_REBUILD_ATTR_VIEW, request.data);
				return;
			case Shown.REBUILD_SKILL:
				openView(V.CHILD_REBUILD_SKILL_VIEW, request.data);
				return;
			case Shown.SECTION_INFO:
				app.ui.hide(V.CHILD_REBUILD_ATTR_VIEW);
				break;
			case Shown.CHOOSE_SKILL:
				app.ui.hide(V.CHILD_REBUILD_SKILL_VIEW);
				break;
			case Shown.AWAKE_FINISH:
				app.ui.hide(V.CHILD_AWAKE_PANEL);
				break;
			case Shown.CHILD_BORN:
				partOf(this.node, "event", ConfidantAppearEventPanel).initData(
					CONFIDANT_PANEL_KEY.BORN_PANEL,
				);
		}
		// Must be ?? and not ||: NONE maps to "", which has to survive to leave the named panels
		// hidden, while a type outside the table gives "info".
		const name = PANELS[request.type] ?? "info";
		for (const panel of this.node.need("screen/body/chosen/panels").nodes) {
			panel.active = panel.label === name;
			// Only the panel now shown gets the data; a hidden one keeps what it had until its
			// turn comes.
			if (panel.active)
				panel.get(SchoolPanel)?.updateInfo(request.data, request);
		}
	}

	private get bubble(): ConfidantTalkPanel {
		return partOf(this.node, "bubble", ConfidantTalkPanel);
	}

	private hushOver(): void {
		// Cleared together with the window, which was given a function that reads this field.
		this.line = undefined;
		app.ui.hide(V.CONFIDANT_TALK_VIEW);
	}

	private talk(speaker: ConfidantData, isShown = true): void {
		// Closes the window before anything else, so that a line in the bubble has no older one
		// above it, and a request to hide ends both.
		this.hushOver();
		// A new teacher speaks while the training is still opening.
		const isGreeting =
			speaker.talkEvent === CONFIDANT_TALK_EVENT.CHILD_CHOOSE_TEACHER;
		if (!isShown) this.bubble.hide();
		else if (isGreeting || COVERING.some(isOpen)) {
			// Set after hushOver, which clears it, and before the window opens, so that the
			// window's function finds the speaker from the start.
			this.line = speaker;
			openView(V.CONFIDANT_TALK_VIEW, speaker, () => this.line);
		} else this.bubble.showTalk(speaker);
	}

	private drawChild(child: ChildData): void {
		const status = this.node.need("screen/body/chosen/status");
		const none = lang("childskillitem.soldier0");
		const { weapon } = child;
		status.part("portrait", GeneralPortrait).show(faceOf(child));
		status.part("name", Label).setFields({
			text: child.name || child.relateName,
			color: nameColor(child),
		});
		// Without a skill name the row says "待定" if there is an old skill, and otherwise the text
		// for none.
		status.part("nature", FactRows).show([
			["性别", child.sexName],
			["爱好", child.hobbyName],
			["性格", child.characterName],
			["技能", child.skillName || (child.oldSkill ? "待定" : none)],
			["专属", weapon?.name ?? lang("parite.business.dialogNew.item.text11")],
		]);
		status
			.part("job", FactRows)
			.show([["职业", child.getProfessionName(true)]]);
		status.part("values", FactRows).show([
			["统率", Math.floor(child.leader)],
			["统率成长", growthText(child.leaderInc)],
			["武力", Math.floor(child.strength)],
			["武力成长", growthText(child.strengthInc)],
			["智力", Math.floor(child.intellect)],
			["智力成长", growthText(child.intellInc)],
		]);
		status.need("btnWeapon").active = !!weapon;
		// Bound anew at each drawing, because the handler keeps the weapon that was read for this
		// drawing.
		onTaps(status, {
			btnWeapon: () =>
				weapon && openView(V.CHILD_PURPLE_WEAPON_INFO_VIEW, weapon),
		});
	}

	/**
	 * lockTime carries three states. 0 shows no lock; a negative value shows the lock and a button
	 * to undo it; a positive one shows the lock with a running countdown, while the button keeps
	 * its locking text.
	 */
	private drawLock(child: ChildData): void {
		const { node } = this;
		const { lockTime } = child;
		const countdown = partOf(node, "lockTime", Countdown);
		if (lockTime > 0)
			countdown.run(() => child.lockTime, {
				// Draws from the child's lockTime at that moment, not from the value read above.
				onEnd: () => this.drawLock(child),
			});
		else countdown.stop();
		showNodes(node, { locked: lockTime !== 0 });
		partOf(node, "btnLock", PushButton).text = lockTime < 0 ? "解锁" : "锁定";
		onTaps(node, { btnLock: () => askToTurnLock(child) });
	}
}

/**
 * Also stands for the state of the lock, since askToTurnLock compares its results: 0, -1 and 600
 * give three different questions, but 600 and 599 the same one.
 */
const lockQuestion = ({ lockTime }: ChildData): string => {
	if (!lockTime) return lang("child.lock.hint1");
	return lang(lockTime < 0 ? "child.lock.hint2" : "confidant.hint.text24");
};

/** The request only turns the lock, so it must still be as the player has seen it. */
function askToTurnLock(child: ChildData): void {
	const { pos } = child;
	const question = lockQuestion(child);
	// Gives null once the state has changed: if the player was asked at 0 and the lock is now
	// negative, the questions differ and nothing is sent. A countdown that merely goes on doesn't
	// matter.
	ask(() =>
		lockQuestion(child) === question
			? {
					question,
					target: pos,
					run: () => send(P.C_2_S_GENERAL_SCHOOL_CHILD_BIND, { pos }),
				}
			: null,
	);
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_SCHOOL_VIEW]: ChildSchoolView;
	}
}
