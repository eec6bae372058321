/*
 * Runs a chain of talks and paid searches until the chosen number of talks is reached or the purse
 * refuses. The start event sets the number, the persons and the purse; each `step` then does one
 * talk or one search, and the next-search event leads to the following step. `isAutoTalking` in
 * the role's cache tells whether the chain still runs.
 */
import type { AutoFindChoice } from "#cache/confidant/ConfidantAutoFindCache";
import { showPanel } from "#cache/confidant/speakers";
import { CONFIDANT_PANEL_KEY } from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { checkPrice } from "#utils/price";
import { afterQuestions, Purse } from "#utils/runs";

/** Talks to the chosen persons, and buys searches when none of them is there. It ends with its node. */
export class AutoSearch extends Component {
	private talksLeft = 0;
	private persons: readonly number[] = [];
	private purse = new Purse(0);

	override onLoad(): void {
		listen(this, EventEnum.CONFIDANT_START_AUTO_FIND, ({ times, persons }) => {
			this.talksLeft = times;
			this.persons = persons;
			const { searches } = app.role.confidant;
			this.purse = new Purse(searches.autoPrice(times));
			// Set before the first step, which may already end the run.
			searches.isAutoTalking = true;
			this.step();
		});
		listen(this, EventEnum.CONFIDANT_DO_NEXT_AUTO_SEARCH, () =>
			afterQuestions(() => {
				// The player may have stopped it meanwhile.
				if (app.role.confidant.searches.isAutoTalking) this.step();
			}, this),
		);
	}

	override onDestroy(): void {
		// The flag lives in the cache and would outlast this node.
		app.role.confidant.searches.isAutoTalking = false;
	}

	stop(): void {
		this.talksLeft = 0;
		app.role.confidant.searches.stopAuto();
	}

	private step(): void {
		const { confidant } = app.role;
		const { searches } = confidant;
		showPanel({ key: CONFIDANT_PANEL_KEY.SEARCH_PANEL });
		// Talks are counted, searches are not: with 2 chosen, the step after the second talk
		// stops.
		if (this.talksLeft <= 0) {
			this.stop();
			return;
		}
		events.emit(EventEnum.CONFIDANT_HIDE_TALK_PANEL);
		// The order of those present decides, not that of the choice: with 5, 9, 2 present and 2,
		// 9 chosen, 9 comes first.
		const id = searches.npcIdArr.find((one) => this.persons.includes(one));
		const person = id && confidant.personOf(id);
		if (!person) this.searchOn();
		else if (this.purse.pay(searches.getTalkPrice(), refusal())) {
			this.talksLeft--;
			searches.doAutoTalk(person);
		} else this.stop();
	}

	/** Without the gold it waits: the next search by hand sets it going again. */
	private searchOn(): void {
		const { searches } = app.role.confidant;
		const price = searches.getHightSearchCost();
		// Returns without `stop`, so the flag stays set and a later event can continue the run. A
		// purse that refuses ends it.
		if (!checkPrice(price, refusal())) return;
		if (this.purse.take(price)) searches.sendAdvancedSearch();
		else this.stop();
	}
}

const refusal = () => lang("cities.battle.text120");

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CONFIDANT_START_AUTO_FIND]: AutoFindChoice;
	}
}
