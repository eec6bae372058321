import { ownedOfNeeded, shortAmount } from "#core/look/amounts";
import { colors, colorText } from "#core/look/colors";
import { onGoodsChange } from "#core/view/subscriptions";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { SceneNode } from "#engine/SceneNode";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { goodsIcon } from "#utils/goodsText";
import { goodsOf, type Price, stockOf } from "#utils/price";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { StringUtil } from "#utils/StringUtil";

/** An icon is this much higher than the letters beside it. */
const ICON_PART = 1.36;

/** Goods as icon and amount, side by side; the node is as wide as they are. */
export class GoodsLine extends Layout {
	override hug: Layout["hug"] = "both";
	override gap: Layout["gap"] = [18, 6];
	fontSize = 22;
	/** Width of a dark edge around the letters, for a line on a painting. */
	outline = 0;
	/** Writes the name of the goods before the amount. */
	named = false;
	/** A tap on the goods explains them. */
	explains = true;

	private price: Price | null = null;

	override onLoad(): void {
		onGoodsChange(this, () => {
			if (this.price) this.showPrice(this.price);
		});
	}

	show(goods: readonly CostInfoData[]): void {
		this.price = null;
		this.write(
			goods.map((info) => {
				const amount = shortAmount(info.num);
				const name = StringUtil.rich(info.name, colorText(info.color));
				return [info, this.named ? `${name} ×${amount}` : amount];
			}),
		);
	}

	/** Writes "owned/needed" for all goods of the price, and follows what the role owns. */
	showPrice(price: Price): void {
		this.price = price;
		this.write(
			goodsOf(price).map((goods) => [
				Goods.getCostInfoNew(goods.kind, goods.ident ?? 0, goods.amount),
				ownedOfNeeded(stockOf(goods), goods.amount),
			]),
		);
	}

	private write(entries: readonly (readonly [CostInfoData, string])[]): void {
		const { node, fontSize, outline } = this;
		for (const spare of node.nodes.slice(entries.length)) spare.destroy();
		for (const [i, [info, text]] of entries.entries()) {
			const entry = node.nodes[i] ?? node.addChild(new SceneNode(`goods${i}`));
			const icon = goodsIcon(info, Math.round(fontSize * ICON_PART));
			const words = entry.ensure(RichText);
			if (words.text !== `${icon} ${text}`)
				words.setFields({
					text: `${icon} ${text}`,
					color: colors.title,
					fontSize,
					outline,
				});
			if (this.explains) StaticDataUtil.registTipsByCostInfo(info, entry);
		}
		this.updateNow();
	}
}
