import { AncientCity } from "#cache/AncientCity";
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { AncientTradeRow } from "#static_data/Tables";
import { goodsOfRow } from "./steps";

/** Lots of a good that can still be bought; a lot has as many units as one price buys. */
export function lotsLeft(good: AncientTradeRow): number {
	const { ident, qtyLimit, exchange } = good;
	const left = qtyLimit - AncientCity.instance.getExchangedNum(ident);
	return exchange ? Math.max(0, Math.floor(left / exchange)) : 0;
}

/** A lot of a merchant's good. */
export class MerchantGood extends ListItem<AncientTradeRow> {
	override setData(good: AncientTradeRow): void {
		const [unit] = good.Reward;
		const left = lotsLeft(good);
		if (unit)
			this.node
				.part("cell", GoodsItem)
				.setData(goodsOfRow(unit, good.exchange));
		this.node.part("cost", Label).text = `单价 ${good.cost}`;
		this.node.part("left", Label).setFields({
			text: left ? `余${left}份` : "售罄",
			color: left ? colors.gain : colors.shortage,
		});
	}
}
