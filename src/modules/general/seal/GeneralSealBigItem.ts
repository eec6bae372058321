/*
 * Draws one seal as a list row, whether the role owns it or not. For an unowned seal it shows the
 * progress of the condition and the price in gold, for an owned one whether it is worn, along with
 * a share button. The static row is looked up only for an unowned seal, and the fields below take
 * its presence as the sign of which case to draw.
 */
import type { SealRecord } from "#cache/Medal";
import { SHOW_TYPE } from "#core/enum/ChatEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { SPARE, sealPrice, UNOWNED } from "#rules/sealRules";
import { langById } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { drawSeal, shortFact } from "./sealLooks";

/** A seal in the list from which one is bought, put on or taken off. */
export class GeneralSealBigItem extends ListItem<SealRecord> {
	override setData({ medalId, level, pos, count = 0 }: SealRecord): void {
		const { node } = this;
		const isOwned = pos !== UNOWNED;
		const { effects } = drawSeal(
			node.part("cell", ItemCell),
			medalId,
			level,
			isOwned,
		);
		node.part("facts", FactRows).show(effects.map(shortFact));
		const row = isOwned ? undefined : app.staticData.medal.getItemById(medalId);
		// Only the first condition counts. The text keeps the progress between 0 and this target,
		// so 12 of 10 reads 10/10, while `sealPrice` gets the count as it is.
		const target = row?.Condition[0]?.count ?? 0;
		const price = row ? sealPrice(row, count) : 0;
		node.part("state", Label).setFields({
			text: row
				? `${langById(1753)} ${Math.min(Math.max(0, count), target)}/${target}`
				: pos > SPARE
					? "佩戴中"
					: "已拥有",
			color: row ? colors.quiet : colors.gain,
		});
		node.part("price", RichText).text = row
			? `${langById(1752)} ${goodsText(Goods.getCostInfoNew(Kind.GOLD, 0, price), String(price))}`
			: "";
		const share = node.part("btnShare", Button);
		share.node.active = isOwned;
		share.onClick(() => app.ui.share(medalId, share.node, SHOW_TYPE.MEDAL));
	}
}
