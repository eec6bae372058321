/*
 * Draws a senior seal from its static row, so that seals which the role lacks appear too. Level
 * and position come from the role's own record, if there is one.
 */
import { colors } from "#core/look/colors";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { SPARE } from "#rules/sealRules";
import type { SeniorMedalRow } from "#static_data/Tables";
import { drawSeal, shortFact } from "./sealLooks";

/** A senior seal in the list of all that there are. */
export class GeneralSealLeftBigItem extends ListItem<SeniorMedalRow> {
	override setData({ ident }: SeniorMedalRow): void {
		const seal = app.role.medal.getSeal(ident);
		const { effects } = drawSeal(
			this.node.part("cell", ItemCell),
			ident,
			seal?.level,
			!!seal,
		);
		this.node.part("facts", FactRows).show(effects.map(shortFact));
		// Without a record the seal is not yet combined; with one, a `pos` above `SPARE` means
		// that it is worn.
		this.node.part("state", Label).setFields({
			text: seal ? (seal.pos > SPARE ? "佩戴中" : "已拥有") : "未合成",
			color: seal ? colors.gain : colors.quiet,
		});
	}
}
