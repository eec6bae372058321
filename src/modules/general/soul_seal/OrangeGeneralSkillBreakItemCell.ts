/*
 * Lets the player count out one material for a break, within what is held and what the break still
 * needs. The cell writes the count into the shared `BreakMaterial` and emits a refresh event; the
 * cells and the view listen to it and redraw, since one row's count changes the room left in
 * others. `draw` also runs when goods change.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { warn } from "#utils/ui";

/** Goods of which the player counts some out for a break. */
export interface BreakMaterial {
	readonly goods: CostInfoData;
	/**
	 * A function, so that each redraw sees the present stock.
	 */
	readonly held: () => number;
	/**
	 * Written by the cell and summed by the view, so both must hold the same object.
	 */
	chosen: number;
}

/** The material, and a function that returns how many its kind still lacks. */
type Counted = readonly [BreakMaterial, missing: () => number];

/** Counts out one material, no more than is held and than is still missing. */
export class OrangeGeneralSkillBreakItemCell extends ListItem<Counted> {
	private counted?: Counted;

	override onLoad(): void {
		onGoodsChange(this, () => this.draw());
		listen(this, EventEnum.GENERAL_ORANGL_GENERAL_REFRESH_COST, () =>
			this.draw(),
		);
		this.picker.leadToMost(this.node.part("btnMax", PushButton));
	}

	override setData(counted: Counted): void {
		const [material] = counted;
		this.counted = counted;
		this.node.part("cell", GoodsItem).setData(material.goods);
		this.picker.onChange((chosen) => this.choose(chosen));
		this.picker.onBeyond((wanted) => {
			// Stopping at the amount still missing is silent; the warning is for wanting more than
			// is held.
			if (wanted > material.held()) warn(lang("soulseal.txt.20140"));
		});
		this.draw();
	}

	private get picker(): NumberPicker {
		return this.node.part("picker", NumberPicker);
	}

	private choose(chosen: number): void {
		const material = this.counted?.[0];
		// The comparison ends the circle of `choose`, event, `draw` and `choose` again: an
		// unchanged count emits nothing.
		if (!material || material.chosen === chosen) return;
		material.chosen = chosen;
		events.emit(EventEnum.GENERAL_ORANGL_GENERAL_REFRESH_COST);
	}

	private draw(): void {
		if (!this.counted) return;
		const [material, missing] = this.counted;
		const { picker } = this;
		const held = material.held();
		this.node.part("held", Label).text = lang("soulseal.txt.20134") + held;
		this.node.part("btnMax", PushButton).interactable = held > 0;
		// The row's own count is already taken off `missing`, so it is added back. With 8 needed,
		// 3 chosen here and 2 elsewhere, 3 are missing, and this row may go up to 6 if that many
		// are held.
		picker.max = Math.min(held, material.chosen + missing());
		picker.value = material.chosen;
		// Reads the value back, so that if a lowered maximum has cut it, the material and the
		// totals follow.
		this.choose(picker.value);
	}
}
