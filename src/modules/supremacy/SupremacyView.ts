/*
 * Lists the server's stages and keeps the chosen one in `curChooseState`, which the rows and the
 * detailed part both read. A choice is stored, the list redrawn and the event emitted, in that
 * order. News from the server redraws the list, and the request for it is repeated through
 * `keepAsking`.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { keepAsking } from "#core/view/keepAsking";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { BoundList } from "#engine/BoundList";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { SupremacyRow } from "#static_data/Tables";
import { SupremacyStageItem } from "./SupremacyStageItem";

const load = () => send(P.C_2_S_SUPREMACY_LIST_INFO, {});

/** The stages that the whole server goes through, one of them in detail. */
export class SupremacyView extends ViewBase {
	override start(): void {
		const { list } = this;
		list.onSelect((_index, _row, stage: SupremacyRow) => {
			// Must be stored before the next two steps, since the rows and the listeners of the
			// event read it from there.
			app.role.supremacy.curChooseState = stage.ident;
			this.draw();
			events.emit(EventEnum.SUPREMACY_ON_TASK_CHOOSE);
		});
		// The list needs its data before a stage can be selected in it.
		this.draw();
		const { firstChoice } = this;
		if (firstChoice >= 0) {
			list.select(firstChoice);
			list.scrollToItem(firstChoice);
		}
		for (const event of [
			EventEnum.SUPREMACY_ON_LIST_INFO,
			EventEnum.SUPREMACY_ON_TAKE_REWAD,
		] as const)
			listen(this, event, () => this.draw());
		load();
		keepAsking(this, load);
	}

	private get list() {
		return this.node.part("list", BoundList).of(SupremacyStageItem);
	}

	private draw(): void {
		this.list.setData(app.staticData.supremacy.getAllTasks());
	}

	/** A stage with something to take, else the one that runs; -1 when the table has none. */
	private get firstChoice(): number {
		const { supremacy } = app.role;
		const stages = app.staticData.supremacy.getAllTasks();
		const waiting = stages.findIndex(({ ident }) =>
			supremacy.hasStateRedPoint(ident),
		);
		if (waiting >= 0) return waiting;
		// Stages count from 1 and places from 0. With 13 stages, a current stage of 0 gives place
		// 0 and one of 20 gives place 12; an empty table gives 0 - 1 = -1.
		return Math.min(stages.length, Math.max(1, supremacy.curState)) - 1;
	}
}
