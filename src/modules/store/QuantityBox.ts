import { GoodsItem } from "#core/common/GoodsItem";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { Component } from "#engine/Component";
import type { CostInfoData } from "#utils/CostInfoData";

/** Asks how many of some goods, from one to all that there are. */
export class QuantityBox extends Component {
	get value(): number {
		return this.picker.value;
	}

	/** `onChange` runs at once, too. `most` is for a use that takes fewer than there are. */
	show(
		goods: CostInfoData,
		onChange?: (value: number) => void,
		most = goods.num,
	): void {
		const { picker } = this;
		const changed = () => onChange?.(picker.value);
		this.node.part("cell", GoodsItem).setData(goods);
		picker.setBounds(1, most).value = 1;
		picker.onChange(changed);
		picker.leadToMost(this.node.part("max", PushButton));
		changed();
	}

	private get picker(): NumberPicker {
		return this.node.part("picker", NumberPicker);
	}
}
