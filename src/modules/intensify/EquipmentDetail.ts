/*
 * Keeps an item card in step with the selected item and with news about its rates. Selection and
 * news both end in show, which fills the card and decides whether the ticks survive; news also
 * lets the grown rates flash. Ticks are reported as events, so that other panels can follow them.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { SYNTHESIS_TYPE } from "#core/enum/ItemEnum";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Toggle } from "#engine/Toggle";
import { events } from "#framework/events";
import { EquipmentCard } from "#modules/equipment/EquipmentCard";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { followSelection } from "./EquipHandleList";

/**
 * highlight pairs these with the gains by index, so both must keep the same order.
 */
const RATES = Object.values(SYNTHESIS_TYPE);
const MOST_TICKED = 2;

/** The details of the item that is selected in the list beside it. Where rates have check boxes, two may be ticked. */
export class EquipmentDetail extends Component {
	override onLoad(): void {
		followSelection(this, (item) => this.show(item));
		listen(this, EventEnum.EQ_INTENSIFY_UPDATE_ATTR, (news) => {
			this.show(news.item.itemData);
			this.highlight([news.crit_rate, news.beat_back, news.decinjure]);
		});
		listen(this, EventEnum.EQ_INTENSIFY_REBUILD_RIGHT_INFO, (news) => {
			const { select_com: item, data, isstone } = news;
			if (!item) return;
			this.show(item);
			const rates = [
				data.epcritrate,
				data.epbeatbackrate,
				data.epdecinjurerate,
			];
			// A gain below 1 is cut to 0 and does not flash: 0.6 becomes 0, while 1.4 becomes 1.
			this.highlight(rates.map(Math.trunc));
			// Unless a stone made the change, the item's data is requested again from the server.
			if (!isstone)
				send(P.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, {
					ep_db_id: item.dbId,
				});
		});
		listen(this, EventEnum.REBUILD_EQUIPMENT_CLEAR_ATTR, () => this.untick());
		for (const box of this.boxes) box.onToggle(() => this.onCheckBoxClick(box));
	}

	get selectCount(): number {
		return this.boxes.filter(({ isOn }) => isOn).length;
	}

	private get boxes(): Toggle[] {
		return this.node.need("card/rates").all(Toggle);
	}

	private show(item: EquipmentData | null): void {
		const card = this.node.part("card", EquipmentCard);
		// Compared before the card takes the new item. Showing the same item again, after a change
		// of its values, keeps the ticks.
		if (item !== card.item) this.untick();
		card.show(item);
		this.node.need("empty").active = !item;
	}

	/** Lets the rates flash whose gain is above 0. */
	private highlight(gains: readonly number[]): void {
		for (const [i, type] of RATES.entries())
			if ((gains[i] ?? 0) > 0)
				this.node.part(`card/rates/${type}/effect_node`, EffectNode).play();
	}

	private untick(): void {
		for (const box of this.boxes) box.isOn = false;
	}

	private onCheckBoxClick(box: Toggle): void {
		// The box has already switched when this runs: a third tick makes the count 3, so it is
		// taken back and no event is sent.
		if (this.selectCount > MOST_TICKED) box.isOn = false;
		else
			events.emit(EventEnum.EQ_INTENSIFY_CLICK_CHECKBOX, {
				num: box.isOn ? 1 : -1,
				type: box.node.label,
			});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Rates above 0 have grown. */
		[EventEnum.EQ_INTENSIFY_UPDATE_ATTR]: {
			/**
			 * May hold null, in which case the card is emptied and the notice for no item appears.
			 */
			readonly item: { readonly itemData: EquipmentData | null };
			readonly crit_rate: number;
			readonly beat_back: number;
			readonly decinjure: number;
		};
		/** What rebuilding, or a stone, has added to an item's rates. */
		[EventEnum.EQ_INTENSIFY_REBUILD_RIGHT_INFO]: {
			/**
			 * Without an item the news is ignored.
			 */
			readonly select_com?: EquipmentData;
			readonly data: Readonly<
				Record<"epcritrate" | "epbeatbackrate" | "epdecinjurerate", number>
			>;
			readonly isstone?: boolean;
		};
		/** A rate was ticked (1) or unticked (-1); its `SYNTHESIS_TYPE` as a text. */
		[EventEnum.EQ_INTENSIFY_CLICK_CHECKBOX]: {
			readonly num: 1 | -1;
			readonly type: string;
		};
	}
}
