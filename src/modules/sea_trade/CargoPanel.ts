/*
 * Shows what the ship's slots carry and keeps the player's changes. The size buttons and the goods
 * window's event both go through one save, which writes the slots to the assistant's entry and
 * draws again from there. Drawing uses the same slots as a voyage by hand, so the cost shown is
 * that of the load that will sail.
 */
import {
	cargoPrice,
	goodsOfSlot,
	offeredGoods,
	type Slot,
	storedSlots,
	storeSlots,
} from "#cache/sea_trade/cargo";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { showFaint } from "#core/look/faint";
import { ItemCell } from "#core/look/ItemCell";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { goodsCount, SEA_SLOTS } from "#rules/seaTradeRules";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";
import { openView } from "#utils/ui";
import { followWharf, seaSetting } from "./port";

const MOST_STEPS = 4;
const QUALITY = 3;

/**
 * Every place holds the same object, so a slot must be replaced by a copy and never changed in
 * place.
 */
const allSlots = (steps: number) =>
	Array<Slot>(SEA_SLOTS).fill({ value: 0, steps });

/** What a voyage by hand carries. Goods that the wharf doesn't offer give way to its first ones. */
export function portSlots(): Slot[] {
	const [first] = offeredGoods();
	if (!first) return [];
	// Without a stored load each slot takes one step of the first goods. A stored slot with 0
	// steps keeps its 0.
	return (storedSlots(seaSetting()) ?? allSlots(1)).map((slot) => ({
		value: (goodsOfSlot(slot) ?? first).ident,
		steps: slot.steps,
	}));
}

/** The ship's four slots with their load size, cost and rewards. Every change is saved at once. */
export class CargoPanel extends Component {
	/** The slot tapped last wears a ring. */
	marksSlot = true;

	private highlighted = 0;

	override onLoad(): void {
		// The ticked size follows the first slot, so a stored 5 goes back to 1 before the first
		// drawing, while 1 to 4 stay.
		const [first, ...others] = storedSlots(seaSetting()) ?? [];
		if (first && first.steps > MOST_STEPS)
			storeSlots(seaSetting(), [{ ...first, steps: 1 }, ...others]);
		// One size holds for all slots: index 2 stores 3 steps in each.
		this.sizes.onChange(() =>
			this.save((slot) => ({ ...slot, steps: this.sizes.index + 1 })),
		);
		// New goods take over the first slot's steps, or 1 if it has none yet.
		listen(this, EventEnum.SEA_CHOOSE_GOOD_ITEM, ({ index, ident }) =>
			this.save((slot, k, [head]) =>
				k === index ? { value: ident, steps: head?.steps || 1 } : slot,
			),
		);
		onGoodsChange(this, () => this.draw());
		followWharf(this, () => this.draw());
	}

	private get sizes(): ToggleGroup {
		return this.node.part("sizes", ToggleGroup);
	}

	private save(change: (slot: Slot, k: number, all: Slot[]) => Slot): void {
		const setting = seaSetting();
		// Starting from 0 steps keeps untouched slots recognisable as not yet loaded.
		storeSlots(setting, (storedSlots(setting) ?? allSlots(0)).map(change));
		app.role.assistant.saveSettingData();
		this.draw();
	}

	private draw(): void {
		const slots = portSlots();
		// Nothing is ticked while a slot has no stored load, so that one tap fills them all.
		const stored = storedSlots(seaSetting());
		// Loads of 2 steps tick index 1; -1 ticks nothing.
		this.sizes.index = stored?.every(({ steps }) => steps > 0)
			? (stored[0]?.steps ?? 0) - 1
			: -1;
		this.node.part("cost", GoodsLine).showPrice(cargoPrice(slots));
		for (const [k, node] of this.node.need("set_list").nodes.entries()) {
			const slot = slots[k];
			const goods = slot && goodsOfSlot(slot);
			// An unloaded slot is drawn faint, but with the amount of one step.
			const count = goodsCount(slot?.steps || 1);
			showFaint(node, !slot?.steps);
			node.part("name", Label).text = goods?.name ?? "";
			node.ensure(ItemCell).setFields({
				quality: goods ? QUALITY : 0,
				picture: picturePath(goods?.icon),
				count: goods ? count : "",
				state: this.marksSlot && k === this.highlighted ? "selected" : "normal",
			});
			node
				.part("reward", GoodsLine)
				.show(
					goods ? [Goods.getCostInfo(goods.toType, goods.toValue, count)] : [],
				);
			node.ensure(Button).onClick(() => this.choose(k));
		}
	}

	private choose(slot: number): void {
		this.highlighted = slot;
		this.draw();
		openView(V.AUTO_SEA_GOOD_CHOOSE, slot);
	}
}
