/*
 * Draws two pages from one `draw`: the persons at the place searched last, or the terrace gallery,
 * as `isTerrace` decides. Taps turn into offers for `spend`, into views to open, or into a change
 * of page. Their results come back as events, which lead to `draw` again, so no tap handler edits
 * the lists itself. The automatic run lives in an `AutoSearch` component on the same node; this
 * panel stops it, but starts it only indirectly, through the view that `switchAuto` opens.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { showPanel } from "#cache/confidant/speakers";
import { PayButton } from "#core/common/PayButton";
import {
	CONFIDANT_PANEL_KEY,
	CONFIDANT_SHOW_TYPE as Show,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen, onRise, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ConfidantCard, centreRows } from "#modules/confidant/ConfidantCard";
import {
	TERRACE_SCENE,
	talksLeftText,
	talkWith,
} from "#modules/confidant/household";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang, langById } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { type Offer, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { AutoSearch } from "./AutoSearch";
import {
	advancedSearch,
	endOfWait,
	mustWait,
	plainSearch,
	searchWait,
} from "./searches";

/**
 * The lowest VIP level that may use the automatic search: 7 gets a warning, 8 gets in.
 */
const AUTO_VIP = 8;
const MOST_SEEN = 5;
const MUST_WAIT = "#33ffff";
const TERRACE_NAME = 3631;

/** The place that was searched last with the persons there, or the gallery of the terrace. */
export class ConfidantSearchPanel extends Component {
	private isTerrace = false;

	override onLoad(): void {
		const { node } = this;
		// The button gets the same function that a tap passes to `spend`, so the price on show and
		// the price asked come from one source.
		partOf(node, "btnAdvanced", PayButton).offer(advancedSearch);
		onTaps(node, {
			btnSearch: () => this.search(plainSearch),
			btnAdvanced: () => this.search(advancedSearch),
			btnAuto: () => this.switchAuto(),
			btnWait: () => spend(endOfWait),
			btnTongQue: () => this.showTongQuePanel(true),
			btnBack: () => this.showTongQuePanel(false),
			btnDesc: () => openView(V.CONFIDANT_SEARCH_DESC_VIEW),
			toLeft: () => this.list("gallery").scrollToRatio(0, 0.3),
			toRight: () => this.list("gallery").scrollToRatio(1, 0.3),
		});
		this.fill("persons", (person) => this.meet(person));
		this.fill("gallery", (person) => visit(person, Show.TONG_QUE));
		this.list("gallery").handle(ScrollView.SCROLLING, () => this.drawArrows());

		listen(this, EventEnum.CONFIDANT_INFO_UPDATE, () => this.updateInfo());
		// These events only schedule the redraw instead of running it inside the event.
		for (const event of [
			EventEnum.CONFIDANT_UPDATE_TALK_NUM,
			EventEnum.CONFIDANT_PERSON_INFO_UPDATE,
			EventEnum.CONFIDANT_START_AUTO_FIND,
			EventEnum.CONFIDANT_STOP_AUTO_FIND,
			EventEnum.ON_DELETE_CD_TIME,
		])
			listen(this, event, () => this.scheduleOnce(this.draw));
		onRise(this, this.draw);
		// A non-zero `ret` in the answer to an advanced search ends the automatic run; zero lets
		// it go on.
		receive(this, P.S_2_C_CONFIDANT_ADVANCED_SEARCH, ({ ret }) => {
			if (ret) node.ensure(AutoSearch).stop();
		});
	}

	override onEnable(): void {
		this.draw();
	}

	showTongQuePanel(isShown: boolean): void {
		this.isTerrace = isShown;
		this.draw();
	}

	private updateInfo(): void {
		const { confidant } = app.role;
		// Details are fetched for beauties alone. An id without a known person is skipped by the
		// optional chaining.
		for (const id of confidant.searches.npcIdArr)
			if (confidant.personOf(id)?.isBeauty) confidant.getPersonalInfo(id);
		this.draw();
	}

	private list(name: string): RecyclingList<ConfidantData> {
		return partOf(this.node, name, RecyclingList).of(ConfidantCard);
	}

	private fill(list: string, tap: (person: ConfidantData) => void): void {
		this.list(list).onRow((row, person) => {
			row.ensure(ConfidantCard).setData(person);
			row.ensure(Button).onClick(() => tap(person));
		});
	}

	/**
	 * An arrow function in a field, because it is passed bare to `scheduleOnce`, `onRise` and the
	 * countdown; as a plain method it would lose `this` there.
	 */
	private readonly draw = () => {
		const { node, isTerrace } = this;
		const { confidant } = app.role;
		const { types, womenJson } = app.staticData;
		const place = types.getConfidantSceneInfo(confidant.searches.placeId);
		const ids = isTerrace
			? womenJson.getTongQueIds()
			: confidant.searches.npcIdArr;
		// Ids without a known person drop out here: 3 ids with one unknown give 2 cards. The sign
		// for a deserted place goes by this shorter list, not by the ids.
		const persons = ids.flatMap((id) => confidant.personOf(id) ?? []);
		showNodes(node, {
			searchPage: !isTerrace,
			tongQuePage: isTerrace,
			deserted: !persons.length,
			btnWait: searchWait() > 0,
		});
		const list = this.list(isTerrace ? "gallery" : "persons");
		if (!isTerrace) centreRows(list, persons.length, MOST_SEEN);
		list.setData(persons);
		// Comes after `setData`, since the arrows depend on how far the gallery is scrolled with
		// its present rows.
		this.drawArrows();

		const ground = picturePath(place?.icon);
		partOf(node, "ground", Sprite).path = isTerrace ? TERRACE_SCENE : ground;
		partOf(node, "place", Label).text = isTerrace
			? langById(TERRACE_NAME)
			: (place?.name ?? "");
		partOf(node, "talksLeft", RichText).text = talksLeftText();
		partOf(node, "searchesLeft", RichText).text = lang(
			"wifeandson.highfind.left2",
			`<color=#ffffdd>${confidant.searches.surplusLookforCount}</c>`,
		);
		partOf(node, "btnAdvanced", PayButton).refresh();
		const { isAutoTalking } = confidant.searches;
		// During a run the button stays ready whatever the VIP level, and its text and look change
		// to those for stopping.
		partOf(node, "btnAuto", PushButton).setFields({
			text: lang(`wifeandson.${isAutoTalking ? "onekeystop" : "onekey"}`),
			kind: isAutoTalking ? "cinnabar" : "patina",
			isReady: isAutoTalking || app.role.vipLevel >= AUTO_VIP,
		});
		const wait = partOf(node, "wait", Countdown);
		wait.color = mustWait() ? MUST_WAIT : colors.gain;
		// The end of the countdown draws once more, which hides the wait button and resets the
		// colour without any event from outside.
		wait.run(searchWait, { onEnd: this.draw });
	};

	private drawArrows(): void {
		// At ratio 0 only the right arrow shows, at 1 only the left one, and at 0.4 both.
		const { ratio } = this.list("gallery");
		showNodes(this.node, { toLeft: ratio > 0, toRight: ratio < 1 });
	}

	/**
	 * A beauty opens her own panel, while anyone else is talked to on the spot for a reward.
	 */
	private meet(person: ConfidantData): void {
		if (person.isBeauty) visit(person, Show.CONFIDANT);
		else {
			const { id } = person;
			const { searches } = app.role.confidant;
			const run = () => searches.sendGetNpcReward(id);
			// The check sits inside the function given to `spend`, so it sees the list as it is
			// when that function runs. Someone no longer there gives null instead of a talk.
			spend(() => (searches.npcIdArr.includes(id) ? talkWith(id, run) : null));
		}
	}

	private search(offer: Offer): void {
		// Sent before the offer is made, so the talk panel is told to hide even if the player then
		// declines to pay.
		events.emit(EventEnum.CONFIDANT_HIDE_TALK_PANEL);
		spend(offer);
	}

	private switchAuto(): void {
		if (app.role.vipLevel < AUTO_VIP) warn(lang("train.vipneed", AUTO_VIP));
		else if (app.role.confidant.searches.isAutoTalking)
			this.node.ensure(AutoSearch).stop();
		else openView(V.CONFIDANT_ONEKEY_FIND_VIEW);
	}
}

function visit(data: ConfidantData, type: Show): void {
	// The result is not awaited: the panel opens at once with the data at hand.
	app.role.confidant.getPersonalInfo(data.id);
	showPanel({ key: CONFIDANT_PANEL_KEY.BEAUTY_INFO, params: { data, type } });
}
