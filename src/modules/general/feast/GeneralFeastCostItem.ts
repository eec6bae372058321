import type { SceneNode } from "#engine/SceneNode";
import { StockCell } from "#modules/general/StockCell";
import type { SeniorCost } from "./feastCosts";

/** One of the materials of a senior feast. */
export class GeneralFeastCostItem extends StockCell {
	/** Without a cost the cell is hidden. */
	initItem(cost: SeniorCost | undefined): void {
		this.node.active = !!cost;
		if (cost) this.show(cost, cost);
	}
}

/** Fills the cost cells below a node. */
export function showSeniorCosts(
	list: SceneNode,
	costs: readonly SeniorCost[],
): void {
	for (const [i, cell] of list.all(GeneralFeastCostItem).entries())
		cell.initItem(costs[i]);
}
