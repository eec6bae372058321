import { GoodsItem } from "#core/common/GoodsItem";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { repeatWhileHeld } from "#core/view/repeatWhileHeld";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { CostInfoData } from "#utils/CostInfoData";

interface Lots {
	/** One lot. */
	readonly goods: CostInfoData;
	readonly note: string;
	readonly min: number;
	readonly max: number;
	readonly value: number;
	readonly step?: number;
	/** Tells in rich text what so many lots come to. */
	readonly describe: (count: number) => string;
	/** Gilt once a lot is chosen. */
	readonly confirm: PushButton;
}

/** Some goods, and how many lots of them the player chooses. */
export class LotPicker extends Component {
	get value(): number {
		return this.picker.value;
	}

	show({
		goods,
		note,
		min,
		max,
		value,
		step = 1,
		describe,
		confirm,
	}: Lots): void {
		const { node, picker } = this;
		const explain = () => {
			node.part("sum", RichText).text = describe(picker.value);
			confirm.isReady = picker.value > 0;
		};
		const choose = (count: number) => {
			picker.value = count;
			explain();
		};
		node.part("goods", GoodsItem).setData(goods);
		node.part("note", Label).text = note;
		picker.setBounds(min, max).step = step;
		picker.onChange(explain);
		picker.leadToMost(node.part("max", PushButton));
		// A tap is the picker's own; a long press repeats it.
		for (const [name, way] of [
			["add", 1],
			["reduce", -1],
		] as const)
			repeatWhileHeld(
				picker.node.need(name),
				() => choose(picker.value + way * step),
				() => {},
			);
		choose(value);
	}

	private get picker(): NumberPicker {
		return this.node.part("picker", NumberPicker);
	}
}
