/*
 * Fills a row of the exchange list with the rate and both sides; a side that is null has its cell
 * hidden by `drawSide`.
 */
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { drawSide, type ExchangeRow, rateText, sidesOf } from "./exchangeSides";

/** One exchange of materials or stones. */
export class MaterialItem extends Component {
	initItem(record: ExchangeRow, isStone: boolean): void {
		const [left, right] = sidesOf(record, isStone);
		this.node.part("scale", Label).text = rateText(record);
		drawSide(this.node.need("left"), left);
		drawSide(this.node.need("right"), right);
	}
}
