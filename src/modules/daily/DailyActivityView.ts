/*
 * Gathers two server answers into one record and hands it to an item for each configured entry.
 * Loading asks for the daily info; its answer triggers the tournament request, whose answer adds
 * two more fields. Each answer redraws the hub, so the entries appear before the tournament's data
 * is there.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onRise, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { DailyActivityItemView } from "#modules/daily/DailyActivityItemView";
import { DAILY_CONFIG, type DailyRecord } from "#modules/daily/DailyConfig";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** The hub that leads to everything that can be done each day. */
export class DailyActivityView extends ViewBase {
	/** Prefab of an entry. */
	entry: Element | null = null;
	private record?: DailyRecord;

	override onLoad(): void {
		receive(this, P.S_2_C_SHOW_DAILY_INFO, (info) => {
			// Spreading the old record first keeps the tournament fields of an earlier answer
			// while the new info overrides the rest. This makes a new object, which the items get
			// through the draw below.
			this.record = { ...this.record, ...info };
			send(P.C_2_S_TOURNAMENT_LOAD, {});
			this.draw();
		});
		receive(this, P.S_2_C_TOURNAMENT_LOAD, ({ start_time, cur_integral }) => {
			if (!this.record) return;
			this.record.tournament_start_time = start_time;
			this.record.cur_integral = cur_integral;
			this.draw();
		});
		listen(this, EventEnum.DAILY_ACTIVITY_UPDATE, () => this.draw());
		onRise(this, () => this.draw());
		new SingleRequest(this).send(P.C_2_S_SHOW_DAILY_INFO, {});
	}

	private draw(): void {
		const { record, entry } = this;
		if (!record || !entry) return;
		const list = this.node.need("screen/body/entries");
		for (const [i, config] of DAILY_CONFIG.entries()) {
			// Nodes are reused by index and only missing ones are created, so a redraw does not
			// add the entries a second time.
			const node = list.nodes[i] ?? list.addChild(instantiate(entry));
			node.get(DailyActivityItemView)?.init(this, config, record);
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.DAILY_ACTIVITY_VIEW]: DailyActivityView;
	}
}
