import { chipAmount, ownedOfNeeded } from "#core/look/amounts";
import { ItemCell } from "#core/look/ItemCell";
import { onGoodsChange } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Goods } from "#utils/Goods";
import { type GoodsPrice, stockOf } from "#utils/price";

/** Goods that something takes: picture, name and "owned/needed", which follows what the role owns. */
export class StockCell extends Component {
	private price: GoodsPrice | null = null;

	override onLoad(): void {
		onGoodsChange(this, () => this.drawStock());
	}

	/** `looks` take the place of the goods' usual name and picture. */
	show(price: GoodsPrice, looks: { name?: string; icon?: string } = {}): void {
		const { node } = this;
		const { kind, ident = 0 } = price;
		const goods = Goods.getCostInfo(kind, ident);
		node.part("cell", ItemCell).setFields({
			quality: Goods.getQualityByType(kind, ident),
			picture: looks.icon ?? goods.icon,
		});
		node.part("name", Label).text = looks.name ?? goods.name;
		this.price = price;
		this.drawStock();
	}

	private drawStock(): void {
		const { price, node } = this;
		if (price)
			node.part("stock", RichText).text = ownedOfNeeded(
				stockOf(price),
				price.amount,
				chipAmount,
			);
	}
}
