import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { lang } from "#static_data/lang";
import { drawSide, type ExchangeRow, sidesOf } from "./exchangeSides";

/** One exchange of materials or stones. */
export class MaterialItem extends Component {
	initItem(record: ExchangeRow, isStone: boolean): void {
		const [left, right] = sidesOf(record, isStone);
		this.node.part("scale", Label).text =
			`${lang("material.exchange.text3")} ${record.scale}:1`;
		drawSide(this.node.need("left"), left);
		drawSide(this.node.need("right"), right);
	}
}
