/*
 * Joins a list of persons with a stage that holds either the search or one person's info. Taps on
 * rows and requests from elsewhere both end in showPanel, which switches the nodes and then
 * redraws the list. Who is chosen isn't stored here: it follows from the info node being active
 * and from the person that panel holds. Updates of the player's data redraw the list, the bonuses
 * and the count.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import type { PanelRequest } from "#cache/confidant/speakers";
import {
	CONFIDANT_PANEL_KEY as Key,
	CONFIDANT_SHOW_TYPE as Show,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RowFrame } from "#core/look/RowFrame";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { openView } from "#utils/ui";
import { ConfidantAppearEventPanel } from "./ConfidantAppearEventPanel";
import { ConfidantHeadItem } from "./ConfidantHeadItem";
import { bonusesOf, ConfidantStateItem } from "./ConfidantStateItem";
import { ConfidantTalkPanel, hideBubbles, speakIn } from "./ConfidantTalkPanel";
import { enterHousehold } from "./household";
import { ConfidantInfoPanel } from "./info/ConfidantInfoPanel";
import { ConfidantSearchPanel } from "./search/ConfidantSearchPanel";

/** The confidants and all beauties met at the left; at the right the search, or one of them. */
export class ConfidantUI extends ViewBase {
	override onLoad(): void {
		const { node } = this;
		enterHousehold(this);
		// Rows are recycled, so each call must set all that depends on the person: the head, the
		// attributes, the frame and the tap. Anything left out would still show or open the row's
		// former person.
		this.list.onRow((row, person) => {
			const { isOn } = partOf(node, "infoToggle", Toggle);
			row.ensure(ConfidantHeadItem).setData(person);
			row.ensure(ConfidantHeadItem).showAttr(isOn);
			// Compares the objects themselves, not their ids.
			row.ensure(RowFrame).isChosen = person === this.curConfidantData;
			row.ensure(Button).onClick(() => this.choose(person));
		});
		// Changing the tab returns to the search, so nobody of the other list stays chosen.
		this.tabs.onChange(() => {
			this.list.scrollToTop();
			this.showPanel({ key: Key.SEARCH_PANEL });
			this.drawList();
		});
		partOf(node, "infoToggle", Toggle).onToggle(() => this.list.redraw());
		onTaps(node, { btnBreak: () => this.askToPart() });

		for (const event of [
			EventEnum.CONFIDANT_INFO_UPDATE,
			EventEnum.CONFIDANT_PERSON_INFO_UPDATE,
			EventEnum.CONFIDANT_NUMBER_LIMIT,
		])
			listen(this, event, () => this.drawList());
		listen(this, EventEnum.CONFIDANT_SHOW_PANEL, (request) =>
			this.showPanel(request),
		);
		listen(this, EventEnum.CONFIDANT_HIDE_TALK_PANEL, () => hideBubbles(node));
		listen(this, EventEnum.CONFIDANT_SHOW_BREAK_BTN, (btnBreak) =>
			showNodes(node, { btnBreak }),
		);

		// Sent after the listeners are in place, so that no answer is missed. The list is drawn at
		// once from what is already known, without waiting.
		send(P.C_2_S_CONFIDANT_INFO, {});
		send(P.C_2_S_MASTER_LOAD_OTHER_SKILL, {});
		this.drawList();
	}

	/** She whom the info panel shows. */
	get curConfidantData(): ConfidantData | undefined {
		// The panel may still hold the last person while it is hidden, hence the look at its node
		// first.
		return this.info.node.active ? this.info.curConfidantData : undefined;
	}

	/**
	 * The search must be brought up first, as its inner panel would otherwise open on a hidden
	 * node.
	 */
	showTongQue(): void {
		this.showPanel({ key: Key.SEARCH_PANEL });
		partOf(this.node, "search", ConfidantSearchPanel).showTongQuePanel(true);
	}

	private get tabs(): ToggleGroup {
		return partOf(this.node, "titles", ToggleGroup);
	}

	private get list(): RecyclingList<ConfidantData> {
		return partOf(this.node, "heads", RecyclingList).of(ConfidantHeadItem);
	}

	private get info(): ConfidantInfoPanel {
		return partOf(this.node, "info", ConfidantInfoPanel);
	}

	/**
	 * Tab 0 lists the confidants, any other tab the beauties.
	 */
	private get listType(): Show {
		return this.tabs.index ? Show.BEAUTY : Show.CONFIDANT;
	}

	private drawList(): void {
		const { confidantsArr, npcInfoArr } = app.role.confidant;
		const persons =
			this.listType === Show.CONFIDANT
				? confidantsArr
				: npcInfoArr.filter(({ isBeauty }) => isBeauty);
		// Counted from the confidants on both tabs, so the bonuses don't change with the list
		// shown.
		const bonuses = bonusesOf(confidantsArr);
		this.list.setData(persons);
		partOf(this.node, "stateNode", RecyclingList)
			.of(ConfidantStateItem)
			.setData(bonuses);
		showNodes(this.node, { nobody: !persons.length, noBonus: !bonuses.length });
		this.drawCount();
	}

	private drawCount(): void {
		const { confidantsMap, confidantLimit } = app.role.confidant;
		// While the limit is 0 or unknown the label is left as it is. Later 3 confidants of 10
		// read 3/10.
		if (!confidantLimit) return;
		partOf(this.node, "numLb", RichText).text =
			`${lang("hint.confidant.text1")}<color=#ffffdd>${confidantsMap.size}/${confidantLimit}</c>`;
	}

	/**
	 * Asks for her details and opens the panel with the data at hand, before the answer comes.
	 */
	private choose(data: ConfidantData): void {
		app.role.confidant.getPersonalInfo(data.id);
		const params = { data, type: this.listType };
		this.showPanel({ key: Key.BEAUTY_INFO, params });
	}

	/**
	 * Brings the stage to what the request asks for. Keys without a case, such as that of a birth,
	 * change no panel and only redraw the list.
	 */
	private showPanel(request: PanelRequest): void {
		switch (request.key) {
			case Key.BEAUTY_INFO:
				app.role.confidant.searches.stay();
				hideBubbles(this.node);
				showNodes(this.node, { info: true, search: false });
				this.info.showByType(request.params.data, request.params.type);
				break;
			case Key.SEARCH_PANEL:
				// She has left the stage beside which it stands.
				partOf(this.node, "ownBubble", ConfidantTalkPanel).hide();
				showNodes(this.node, { info: false, search: true, btnBreak: false });
				break;
			case Key.TALK_PANEL:
				// With the info hidden there is nobody on stage, so the talk goes to the common
				// bubble.
				speakIn(this.node, request.params.data, this.curConfidantData);
				break;
			case Key.HINT_PANEL:
				hideBubbles(this.node);
				partOf(this.node, "bubble", ConfidantTalkPanel).showHint(
					request.params.str,
					request.params.type,
				);
				break;
			case Key.MARRY_PANEL:
				partOf(this.node, "event", ConfidantAppearEventPanel).initData(
					request.key,
				);
		}
		// Must come after the switch: the rows' frames depend on whether the info node is active
		// now.
		this.list.redraw();
	}

	private askToPart(): void {
		// Empty while the search is shown; the tap then does nothing.
		const person = this.curConfidantData;
		if (person) openView(V.CONFIDANT_BREAK_VIEW, person);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CONFIDANT_VIEW]: ConfidantUI;
	}
}
