/*
 * Lets levels be chosen for several items, shows their joint price and sends one request per item.
 * Rows report through `GENERAL_EQUIPMENT_INTENSIFY_COST`, which updates `chosen`; the list and the
 * price are then drawn from that map. Confirming moves the ids into `asked` as well. A refusal
 * removes its id from there, while the new record of an asked item ends the window.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { EQUIP_ACTION } from "#core/enum/ItemEnum";
import { isEquipment } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import {
	asGoods,
	changeLevel,
	pricingOf,
} from "#modules/equipment/strengthening";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { type Price, upgradeCost } from "#rules/intensifyCost";
import { lang } from "#static_data/lang";
import { canPay } from "#utils/price";
import { WAIT } from "#utils/refusal";
import { spend } from "#utils/spend";
import { toast, warn } from "#utils/ui";
import { GeneralEquipmentIntensifyItem } from "./GeneralEquipmentIntensifyItem";

/** Strengthens several items at once. */
export class GeneralEquipmentIntensityPopView extends PopView {
	/** Levels to add by database id, in the order of first choice. */
	private readonly chosen = new Map<number, number>();
	/** Items whose levels were asked for. However late their answer, it closes the window, or they would be bought again. */
	private readonly asked = new Set<number>();

	override init(items: ReadonlyMap<number, EquipmentData>): void {
		// Temporary items and those that aren't equipment are left out, so they can't be chosen
		// here.
		const listed = [...items.values()].filter(
			(item) => isEquipment(item) && !item.isTemporary,
		);
		this.list
			.onRow((row, item) =>
				row.get(GeneralEquipmentIntensifyItem)?.setData(item, {
					levels: this.chosen.get(item.dbId) ?? 0,
					// Passed as a function, so the row gets the sum that is left at the moment of
					// the tap.
					purse: () => this.purseFor(item),
				}),
			)
			.setData(listed);
		this.node.need("empty").active = !listed.length;
		this.button.onClick(() => this.confirm());
		this.draw();
		app.guide.doNextGuide(1);
	}

	override onLoad(): void {
		listen(
			this,
			EventEnum.GENERAL_EQUIPMENT_INTENSIFY_COST,
			({ db_id, lvl }) => {
				if (lvl > 0) this.chosen.set(db_id, lvl);
				else this.chosen.delete(db_id);
				this.list.redraw();
				this.draw();
			},
		);
		// A change of goods affects what can be paid but not the chosen levels, so the list isn't
		// redrawn.
		onGoodsChange(this, () => this.draw());
		listen(this, EventEnum.EQUIP_BIND_EQUIPMENT, () => this.list.redraw());
		listen(this, EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, ({ dbId }) => {
			// The first record of an asked item is enough to close the window; the others aren't
			// waited for.
			if (this.asked.has(dbId)) this.onStrengthened();
			else {
				this.list.redraw();
				this.draw();
			}
		});
		receive(this, P.S_2_C_EQUIPMENT_ACTION, ({ ret, ep_db_id }) => {
			// Answers about items that weren't asked for from this window leave its choice alone.
			if (!this.asked.has(ep_db_id)) return;
			// What was granted closes the window with its new record. Until that comes, another tap would buy it again.
			if (ret !== ServerRetEnum.SUCCESS) this.asked.delete(ep_db_id);
			// The choice is dropped on success and on refusal alike, so the same levels aren't
			// counted in the price again.
			this.chosen.delete(ep_db_id);
			this.list.redraw();
			this.draw();
		});
	}

	private get list(): RecyclingList<EquipmentData> {
		return this.node
			.part("bg/sv", RecyclingList)
			.of(GeneralEquipmentIntensifyItem);
	}

	private get button(): PushButton {
		return this.node.part("bg/equipBtn", PushButton);
	}

	/** What the chosen levels cost, without those of one item. */
	private total(except?: EquipmentData): Price {
		let [coin, jade] = [0, 0];
		for (const [dbId, levels] of this.chosen) {
			const item = app.role.equipment.equipList.get(dbId);
			// An item that has left the role's list costs nothing, and `except` is recognised by
			// identity, not by id.
			if (!item || item === except) continue;
			const price = upgradeCost(
				pricingOf(item),
				item.level,
				item.level + levels,
			);
			// A price that is NaN makes the whole sum NaN, whatever is added later. `draw` and
			// `confirm` rely on that to notice an item without a price.
			coin += price.coin;
			jade += price.jade;
		}
		return { coin, jade };
	}

	/** What the other choices leave for this item. */
	private purseFor(item: EquipmentData): Price {
		// The item's own choice is left out, since a new number replaces it. With 1000 coin, 300
		// for other items and 200 for this one, 700 may be spent here.
		const { coin, jade } = this.total(item);
		return { coin: app.role.money - coin, jade: app.role.orangeJade - jade };
	}

	private draw(): void {
		const total = this.total();
		const price = asGoods(total);
		// Without a valid sum the price line stays empty and the button isn't ready.
		const hasPrice = !Number.isNaN(total.coin);
		this.node.part("bg/cost", GoodsLine).showPrice(hasPrice ? price : []);
		const isReady = this.chosen.size > 0 && hasPrice && canPay(price);
		this.button.isReady = isReady;
	}

	private confirm(): void {
		const total = this.total();
		// The choice can be empty because the answers have come while the new records haven't.
		// `asked` tells this case, which calls for waiting, from a window in which nothing was
		// chosen.
		if (!this.chosen.size)
			warn(this.asked.size ? WAIT : lang("general.equip.tip.10"));
		else if (Number.isNaN(total.coin)) warn("所选装备暂时无法强化");
		else
			spend(() => ({
				price: asGoods(total),
				run: () => {
					for (const [dbId, levels] of this.chosen) {
						// The id is noted before its request goes out, so that an answer is always
						// recognised.
						this.asked.add(dbId);
						changeLevel(dbId, EQUIP_ACTION.UPGRADE, levels);
					}
				},
			}));
	}

	private onStrengthened(): void {
		this.asked.clear();
		toast(lang("general.Reinforced.sucess"));
		this.disposeSelf();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_EQUIPMENT_INTENSIFY_VIEW]: GeneralEquipmentIntensityPopView;
	}
}
