/*
 * Draws one line of the resource list: a heading if the line has a title, and a cell for each of
 * its goods, whose button reports the goods through the given callback.
 */
import { drawGoods } from "#core/common/drawGoods";
import { shortAmount } from "#core/look/amounts";
import { ItemCell } from "#core/look/ItemCell";
import { fillPlaces } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { CostInfoData } from "#utils/CostInfoData";
import type { Shelf } from "./categories";

/** One line of goods; a category that goes on from the line above has no title. */
export class WareHouseResourceRowView extends Component {
	/**
	 * The resource view cuts its categories by this number, so that no line has more goods than
	 * this.
	 */
	static readonly CELLS = 8;

	show(
		{ title, goods }: Shelf,
		selected: CostInfoData | null,
		select: (goods: CostInfoData) => void,
	): void {
		this.node.need("heading").active = title !== "";
		this.node.part("heading/title", Label).text = title;
		fillPlaces(this.node.need("cells").nodes, goods, (node, some) => {
			const cell = node.ensure(ItemCell);
			drawGoods(cell, some);
			cell.count = shortAmount(some.num);
			// Compared by identity: selected must be the very object in goods, as an equal copy
			// would leave the cell normal.
			cell.state = some === selected ? "selected" : "normal";
			node.ensure(Button).onClick(() => select(some));
		});
	}
}
