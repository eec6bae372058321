/*
 * Lists the chores open at the role's level, shows the price of those switched on, and has the due
 * ones done with one tap. A run empties the record, opens its window and sends the requests
 * together; answers come back as events that onFinish adds to the record. Once all requests are
 * settled, the unanswered ones are noted and the limits asked for again. The record lives in the
 * role's data, so it outlasts both windows.
 */
import type { AssistantData } from "#cache/assistant/AssistantData";
import { choresPrice, hasRisingPrice } from "#cache/assistant/choresPrice";
import type { FinishRecord } from "#cache/assistant/finishReport";
import { sendFinishRequest } from "#cache/assistant/finishRequest";
import { RunPrice } from "#core/common/RunPrice";
import { EventEnum } from "#core/enum/EventEnum";
import { ASSISTANT_TYPE, ELITE_IDENT } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { onTaps } from "#core/view/lookup";
import {
	followLevels,
	listen,
	onNewDay,
	receive,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import {
	AssistantItem,
	type ChoreRow,
	choreName,
} from "#modules/assistant/AssistantItem";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { afterAll, type SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { tellOfDelay, tellOfSilence } from "#utils/refusal";
import { openView, shownView, warn } from "#utils/ui";

/** Higher error codes are not meant for players. */
const LAST_SHOWN_ERROR = 100;

/** Those that the role's level has opened, in their order. */
const openChores = (): ChoreRow[] =>
	Object.values(app.staticData.types.getAssistantTypes())
		.filter((chore) => Number(chore.level) <= app.role.level)
		.sort((a, b) => Number(a.showIndex) - Number(b.showIndex));

/** An investment costs more the further the area is developed. */
function askForDevelopment(): void {
	// Called at each redraw while investing is switched on, so it asks just when no values are
	// known and no such request is under way.
	const { world, worldAreaId: world_area_id } = app.role;
	const isAsked = Connection.get().requests.underWay(P.C_2_S_WORLD_AREA_INFO);
	if (!world.devValues.length && !isAsked)
		send(P.C_2_S_WORLD_AREA_INFO, { world_area_id });
}

/** The chores that the server does for the player, all with one tap. */
export class AssistantUI extends ViewBase {
	private chores: readonly ChoreRow[] = [];

	override onLoad(): void {
		onTaps(this.node, {
			btnAuto: () => this.run(),
			btnRecord: () =>
				openView(V.ASSISTANT_FINISH_VIEW, app.role.assistant.finishDataArr),
		});
		listen(this, EventEnum.ASSISTANT_LOAD_LIMIT, () => this.loadLimits());
		listen(this, EventEnum.ASSISTANT_FINISH, (record) => this.onFinish(record));
		listen(this, EventEnum.ASSISTANT_EXECUTABLE_INFO, () => this.draw());
		onNewDay(this, () => this.loadLimits());
		// The list is renewed first, because drawing and asking for limits both read it.
		followLevels(this, () => {
			this.chores = openChores();
			this.draw();
			this.loadLimits();
		});
		// Given as functions, so that the price can be reckoned anew from the switches of the
		// moment. The second names the chores whose price rises.
		this.price.offer(
			() => choresPrice(this.switchedOn),
			() =>
				this.switchedOn
					.filter(hasRisingPrice)
					.map(({ ident }) => choreName(ident)),
		);
		// Brings the figures that askForDevelopment asked for, on which the price of investing
		// depends.
		receive(this, P.S_2_C_WORLD_AREA_INFO, () => this.price.refresh());
		send(P.C_2_S_SHOW_DAILY_INFO, {});
		send(P.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO, {});
		for (const ident of Object.values(ELITE_IDENT))
			send(P.C_2_S_ELITE_INSTANCE_INFO, { ident });
	}

	private get price(): RunPrice {
		return this.node.part("screen/body/price", RunPrice);
	}

	private draw(): void {
		this.node
			.part("screen/body/scrollItems", RecyclingList)
			.of(AssistantItem)
			.setData(this.chores);
		this.drawRun();
	}

	/** The button is clay while no chore would be done. */
	drawRun(): void {
		if (this.switchedOn.some(({ ident }) => ident === ASSISTANT_TYPE.INVEST))
			askForDevelopment();
		this.price.refresh();
		this.node.part("screen/body/btnAuto", PushButton).isReady =
			this.dueChores.length > 0;
	}

	/**
	 * In the order of the list. A chore without a setting drops out through the empty array.
	 */
	private get switchedOn(): AssistantData[] {
		const { assistant } = app.role;
		return this.chores
			.flatMap(({ ident }) => assistant.getSettingInfoById(ident) ?? [])
			.filter(({ isOpen }) => isOpen);
	}

	/** Those that are switched on and can run now. */
	private get dueChores(): AssistantData[] {
		const { limitIdMap } = app.role.assistant;
		return this.switchedOn.filter(({ ident }) => !limitIdMap.has(ident));
	}

	private loadLimits(): void {
		app.role.assistant.c2sAssistantExeInfo(this.chores);
	}

	private run(): void {
		const { assistant } = app.role;
		// Taken once, so the whole run works on the chores that were due at the tap. The getter
		// would reckon them anew at each use.
		const { dueChores: chores } = this;
		const { requests } = Connection.get();
		// Comes before saveSettingData, so nothing is saved while the settings are still loading.
		if (!checkKnown(assistant.checkIsLoadFinish())) return;
		// A second run now would empty the record that the first is still filling.
		if (requests.underWay(P.C_2_S_ASSISTANT_FINISH)) {
			tellOfDelay();
			return;
		}
		assistant.saveSettingData();
		// A new array, so the results of the last run don't mix with this one.
		assistant.finishDataArr = [];
		openView(V.ASSISTANT_FINISH_VIEW, assistant.finishDataArr);
		// The window is already open here and stays empty; the warning tells why.
		if (!chores.length) {
			warn("暂无可办理的事务");
			return;
		}
		// Collects the requests sent inside the callback, so that afterAll waits for these and no
		// others.
		const sent = requests.during(() => {
			for (const entry of chores) sendFinishRequest(entry);
		});
		afterAll(sent, () => {
			// The player may have closed the assistant before the last request is settled.
			if (!this.isValid) return;
			this.listPassedOver(sent);
			// Chores just done may have reached their limit.
			this.loadLimits();
		});
	}

	/** Else the record would look as if all had been done. */
	private listPassedOver(sent: readonly SentRequest[]): void {
		for (const { outcome, values } of sent) {
			// Of three requests with two answers, one is left to be noted.
			if (outcome === "answered") continue;
			// The ident that was sent names the chore, as there is no answer to take it from.
			this.onFinish({ type: Number(values.ident), isUnanswered: true });
			tellOfSilence();
		}
	}

	private onFinish(record: FinishRecord): void {
		// Code 100 still gets into the record, while 101 is merely logged.
		if ("errorCode" in record && record.errorCode > LAST_SHOWN_ERROR) {
			console.log("EventEnum.ASSISTANT_FINISH error:", record.errorCode);
			return;
		}
		const { assistant } = app.role;
		// A late answer takes the place of the note that there was none.
		const others = assistant.finishDataArr.filter(
			(one) => one.type !== record.type || !("isUnanswered" in one),
		);
		// A note of no answer for chore 3 goes when its rewards arrive. Earlier answers for chore
		// 3 stay, so a chore can have several rows.
		assistant.finishDataArr = [...others, record];
		// With the record window closed nothing is drawn; btnRecord shows the same data later.
		shownView(V.ASSISTANT_FINISH_VIEW)?.loadExecutableInfo(
			assistant.finishDataArr,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ASSISTANT_VIEW]: AssistantUI;
	}
}
