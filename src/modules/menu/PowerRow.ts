/*
 * Fills one row of the power list with a general's head, name, power and share, all worked out
 * beforehand by RankPowerView.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ProgressBar } from "#engine/ProgressBar";
import { qualityColor } from "#utils/qualityColor";
import type { PowerShare } from "./RankPowerView";

/** One general's share of the role's fight power. */
export class PowerRow extends ListItem<PowerShare> {
	override setData({ general, power, part }: PowerShare): void {
		const { node } = this;
		node.part("cell", GeneralHead).show(general);
		const name = node.part("name", Label);
		name.text = general.name;
		name.color = qualityColor(general.quality_type);
		// The fraction is cut off, so 1234.9 reads 1234, while the bar below keeps the exact
		// share.
		node.part("power", Label).text = Math.trunc(power);
		node.part("share", ProgressBar).progress = part;
	}
}
