import type { SealRecord } from "#cache/Medal";
import { SHOW_TYPE } from "#core/enum/ChatEnum";
import { colors } from "#core/look/colors";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { langById } from "#static_data/lang";
import { SPARE, sealPrice, UNOWNED } from "#utils/sealRules";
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
		node.part("state", Label).setFields({
			text: row
				? `${langById(1752)} ${sealPrice(row, count)}`
				: pos > SPARE
					? "佩戴中"
					: "已拥有",
			color: row ? colors.body : colors.gain,
		});
		const share = node.part("btnShare", Button);
		share.node.active = isOwned;
		share.onClick(() => app.ui.share(medalId, share.node, SHOW_TYPE.MEDAL));
	}
}
