/*
 * Shows one person in full and turns taps into talks, gifts, bonds and partings. `showByType`
 * starts a visit: it draws the figure, the details and the buttons, then sets the dear bar. Later
 * updates of the same person replace the kept data and pass through `refresh`, while changes in
 * the talks redraw the buttons alone. What is offered depends on the show type, her relation, her
 * dear level and whether she has talked during this visit.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { say, showPanel } from "#cache/confidant/speakers";
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { isClosed } from "#core/config/closedScreens";
import {
	BEAUTY_ANI_VIEW_TYPE,
	CONFIDANT_BREAK_TYPE,
	CONFIDANT_PANEL_KEY,
	CONFIDANT_RELATE_TYPE as Relation,
	CONFIDANT_SHOW_TYPE as Show,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import {
	beautyPicture,
	ConfidantAniCtl,
} from "#modules/confidant/ConfidantAniCtl";
import { drawName } from "#modules/confidant/ConfidantHeadItem";
import { CourtingBanner } from "#modules/confidant/gifts/CourtingBanner";
import {
	TERRACE_SCENE,
	talksLeftText,
	talkWith,
} from "#modules/confidant/household";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { openTab, openView, warn } from "#utils/ui";
import { ConfidantCharacterPanel } from "./ConfidantCharacterPanel";
import {
	ConfidantDetailBar,
	ConfidantWifeDetailBar,
} from "./ConfidantDetailBar";
import { DearBar } from "./DearBar";

const { CONFIDANT_BASE_LV, TONG_QUE_ID_BASE } = CommonConfig;
const { MODULE_EXCHANGE } = MOUDLE_TYPE;
const GARDEN_SCENE = `${MavoPath.CONFIDANT_UI}scene_3`;
const HOME_SCENE = `${MavoPath.CONFIDANT_UI}scene_4`;

/** One beauty, large, and all that the player can do with her. */
export class ConfidantInfoPanel extends Component {
	curConfidantData?: ConfidantData;
	private showType: Show = Show.CONFIDANT;
	/** Somebody who is not of the household talks once a visit. */
	private hasTalked = false;

	override onLoad(): void {
		listen(this, EventEnum.CONFIDANT_PERSON_INFO_UPDATE, (person) => {
			// Updates of other persons arrive here too, and so do those that come while the panel
			// is hidden. Neither may replace the person on show.
			if (!this.isActive || person.id !== this.curConfidantData?.id) return;
			this.curConfidantData = person;
			this.refresh(person);
			// `follow` lets the bar grow through a gain, where `show` would jump to the end and
			// clear it.
			this.bar.follow(person);
			if (person.talkDesc) say(person);
		});
		// Leaves the figure and the dear bar alone, so a bar that is still growing is not
		// disturbed.
		const redraw = () => {
			if (this.isActive && this.curConfidantData)
				this.drawButtons(this.curConfidantData);
		};
		listen(this, EventEnum.CONFIDANT_UPDATE_TALK_NUM, (id) => {
			// Set before the redraw, since `mayTalkTo` reads it for the state of the talk button.
			if (id === this.curConfidantData?.id) this.hasTalked = true;
			redraw();
		});
		// The talks of a new day are free again.
		listen(this, EventEnum.CONFIDANT_INFO_UPDATE, redraw);
		listen(this, EventEnum.CONFIDANT_MARRY_FAILD_EFF, () => this.play("tqab"));
	}

	showByType(person: ConfidantData | undefined, showType: Show): void {
		const { node } = this;
		this.curConfidantData = person;
		this.showType = showType;
		// A new visit, even to the same person, allows a talk again.
		this.hasTalked = false;
		const usual = showType === Show.WIFE ? HOME_SCENE : GARDEN_SCENE;
		// A beauty of the terrace keeps her own scene whatever the show type is.
		partOf(node, "ground", Sprite).path = person?.isTongQue
			? TERRACE_SCENE
			: usual;
		// Also closes a character panel that was left open for the person before.
		showNodes(node, { person: !!person, character: false });
		if (!person) return;
		this.drawFigure(person);
		this.refresh(person);
		// Starts the bar at her present level and drops a gain that is still pending. `refresh`
		// does not touch the bar, so this call is needed.
		this.bar.show(person);
	}

	private get bar(): DearBar {
		return partOf(this.node, "dear", DearBar);
	}

	private drawFigure(person: ConfidantData): void {
		const { node } = this;
		const { isTongQue } = person;
		showNodes(node, { beautyNode: !isTongQue, tongQueBeautyNode: isTongQue });
		if (isTongQue) {
			// The pictures are numbered from the base: if that were 100, id 106 would take picture
			// 6.
			partOf(node, "nameIcon", Sprite).path =
				`${MavoPath.CONFIDANT_TONGQUE_UI}ui_d_1008_${person.id - TONG_QUE_ID_BASE}`;
			partOf(node, "beautySke", ConfidantAniCtl).showAni(
				person,
				BEAUTY_ANI_VIEW_TYPE.CONFIDANT_INFO,
			);
		} else {
			drawName(partOf(node, "nameLb", Label), person);
			partOf(node, "beautyImg", Sprite).replaceBy(beautyPicture(person));
		}
	}

	private refresh(person: ConfidantData): void {
		const { node, showType } = this;
		const isWife = showType === Show.WIFE;
		// The wife has her own detail bar and no happiness, so `drawHappiness` is left out for
		// her.
		showNodes(node, { detail: !isWife, wifeDetail: isWife, happy: !isWife });
		if (isWife)
			partOf(node, "wifeDetail", ConfidantWifeDetailBar).updateData(person);
		else {
			partOf(node, "detail", ConfidantDetailBar).updateData(person);
			this.drawHappiness(person);
		}
		this.drawButtons(person);
		// The handlers hold the person they were made with. Wiring them at each refresh keeps them
		// from acting on data that an update has replaced.
		this.handleTaps(person);
		// Sent with false as well, so that a listener can take back what it showed for the person
		// before.
		events.emit(
			EventEnum.CONFIDANT_SHOW_BREAK_BTN,
			person.relateType === Relation.CONFIDANT && this.isVisit,
		);
	}

	/** She is there to be courted, not just looked at. */
	private get isVisit(): boolean {
		return this.showType === Show.CONFIDANT || this.showType === Show.TONG_QUE;
	}

	private drawHappiness(person: ConfidantData): void {
		const icon = partOf(this.node, "stateIcon", Sprite);
		icon.path = `${MavoPath.TECH_UI}KJ10${person.attrType}`;
		// At level 0 the icon is dimmed to 200 of 255, and the label stays empty instead of
		// showing a 0.
		icon.node.opacity = person.happyLv ? 255 : 200;
		partOf(this.node, "itemValLb", Label).text = person.happyLv || "";
		partOf(this.node, "happyNote", Label).text = person.happyLv
			? "愉悦"
			: "尚无愉悦";
		if (person.isUpHappylv) this.play("ax");
		// Cleared once the effect has been played, or the next refresh with the same data would
		// play it again.
		person.isUpHappylv = false;
	}

	/**
	 * Works out which buttons fit her. Below the base level a visited beauty with a loved treasure
	 * gets the courting banner in place of the button row. From that level on, one who is still
	 * unbound can be made a confidant. The two cases exclude each other through `isNew`: with a
	 * base of 10, level 9 may be courted and level 10 may be bound.
	 */
	private drawButtons(person: ConfidantData): void {
		const { node, showType, isVisit } = this;
		const isNew = person.dearLv < CONFIDANT_BASE_LV;
		const isUnbound = person.relateType === Relation.NPC;
		const isCourted = isVisit && isNew && person.famousType > 0;
		const mayBind = isVisit && !isNew && isUnbound;
		showNodes(node, {
			btnLayout: showType !== Show.BEAUTY && !isCourted,
			lookOnly: showType === Show.BEAUTY,
			tongQueBanner: isCourted,
			btnBeConfidant: mayBind,
			btnCharacter: person.isTongQue,
			btnExchange: !isCourted && !mayBind && !isClosed(MODULE_EXCHANGE),
			welcomeSetBtn: person.isTongQue && app.role.confidant.hasTongQueConfidant,
		});
		partOf(node, "talkNumLb", RichText).text = talksLeftText();
		partOf(node, "btnTalk", PushButton).setFields({
			kind: mayBind ? "patina" : "gilt",
			isReady: this.mayTalkTo(person),
		});
		partOf(node, "btnSendFamous", PushButton).isReady = !isNew;
		// The banner asks the server for the treasures each time it is shown, so each redraw for a
		// courted beauty sends that request.
		if (isCourted) partOf(node, "tongQueBanner", CourtingBanner).show(person);
	}

	/**
	 * The limit of one talk a visit holds for unbound persons; a confidant or the wife may talk
	 * on.
	 */
	private mayTalkTo({ relateType }: ConfidantData): boolean {
		return relateType !== Relation.NPC || !this.hasTalked;
	}

	private handleTaps(person: ConfidantData): void {
		const { node } = this;
		onTaps(node, {
			// Checked at the tap, because `hasTalked` can change after the handlers were made.
			btnTalk: () =>
				this.mayTalkTo(person)
					? talk(person)
					: warn("此番已经叙过话，下次相见再谈"),
			btnSendFamous: () =>
				person.dearLv < CONFIDANT_BASE_LV
					? warn(lang("confidant.hint.text19"))
					: openView(V.CONFIDANT_FAMOUS_PANEL, person),
			btnBye: () => this.leave(person),
			tongQueBackBtn: () =>
				showPanel({ key: CONFIDANT_PANEL_KEY.SEARCH_PANEL }),
			btnBeConfidant: () => bind(person),
			btnExchange: () => openTab(MODULE_EXCHANGE),
			welcomeSetBtn: () => openView(V.CONFIDANT_WELCOME_SET_VIEW),
			beautySke: () => openView(V.CONFIDANT_BEAUTY_VIEW, person),
			btnCharacter: () => {
				// The talk panel is hidden before her character is shown.
				events.emit(EventEnum.CONFIDANT_HIDE_TALK_PANEL);
				partOf(node, "character", ConfidantCharacterPanel).initData(person);
			},
		});
	}

	private leave({ id }: ConfidantData): void {
		// The wife has a view of her own, which is closed here for the general one. For anybody
		// else the server is told of the leaving, and nothing in this method closes the panel.
		if (this.showType === Show.WIFE) {
			app.ui.hide(V.CONFIDANT_WIFE_VIEW);
			openView(V.CONFIDANT_VIEW);
		} else {
			events.emit(EventEnum.CONFIDANT_HIDE_TALK_PANEL);
			app.role.confidant.searches.sendLeave(id);
		}
	}

	private play(name: string): void {
		const effect = partOf(this.node, "effectAni", EffectNode);
		// One effect node serves all the effects, so its path must be set before it plays.
		effect.path = MavoPath.EFFECT_CONFIDANT + name;
		effect.onFinish(() => effect.stop()).play();
	}
}

function talk(person: ConfidantData): void {
	const { id } = person;
	const { searches } = app.role.confidant;
	// The 0 stands for no treasure: this is a talk without a gift.
	const run = () => searches.sendConfidantTalk(id, 0, 1);
	const atTop = { question: lang("wifeandson.toplevel") };
	// At her top level that question comes first, and the one about the price follows once the
	// free talks are used up. With 5 free talks, the fifth still costs nothing and the sixth has a
	// price.
	spend(() => talkWith(id, run, person.isAtTop ? [atTop] : []));
}

function bind({ id }: ConfidantData): void {
	const { confidant } = app.role;
	// With no place left, such as 5 confidants at a limit of 5, the result is a text and not an
	// action. The target carries a word before the id, so it differs from that of a talk, which is
	// the bare id.
	spend(() =>
		confidant.confidantsMap.size >= confidant.confidantLimit
			? lang("confidant.hint.text17")
			: {
					target: `binding ${id}`,
					run: () => confidant.sendDeal(id, CONFIDANT_BREAK_TYPE.BE_CONFIDANT),
				},
	);
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CONFIDANT_SHOW_BREAK_BTN]: boolean;
	}
}
