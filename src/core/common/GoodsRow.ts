import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import type { CostInfoData } from "#utils/CostInfoData";
import { GoodsItem } from "./GoodsItem";

/** A few goods beside each other; put it on a `Layout`. For many, take a list. */
export class GoodsRow extends Component {
	/** Prefab of one of them. */
	cell: Element | null = null;

	show(goods: readonly CostInfoData[]): void {
		this.node.clear();
		for (const info of goods) {
			if (!this.cell) return;
			const cell = instantiate(this.cell);
			this.node.addChild(cell);
			cell.get(GoodsItem)?.setData(info);
		}
	}
}
