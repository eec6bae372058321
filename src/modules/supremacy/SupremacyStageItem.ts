/*
 * Draws one row of the stage list from the table's row and the role's supremacy state. It keeps
 * nothing itself, so the list has to be set again whenever the state or the chosen stage changes.
 */
import { colors } from "#core/look/colors";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import type { SupremacyRow } from "#static_data/Tables";

/** A stage in the list: how many have reached it, and whether something waits there. */
export class SupremacyStageItem extends ListItem<SupremacyRow> {
	override setData({ ident, name, value2 }: SupremacyRow): void {
		const { supremacy } = app.role;
		const { node } = this;
		const isOpen = supremacy.isStateOpen(ident);
		const isOver = supremacy.isStateFinish(ident);
		const isChosen = ident === supremacy.curChooseState;
		// A stage without news from the server counts as 0.
		const reached = supremacy.stateInfo(ident)?.progress ?? 0;
		node.part("ground", RowFrame).isChosen = isChosen;
		node.part("number", Label).text = ident;
		const title = node.part("name", Label);
		title.text = name;
		title.color = isOpen ? colors.title : colors.quiet;
		// The number is capped at the target: 120 reached of 100 shows as 100/100.
		node.part("progress", Label).text =
			`${Math.min(reached, value2)}/${value2}`;
		// Progress shows only while the stage runs; once it is over, the "over" mark takes its
		// place.
		node.need("progress").active = isOpen && !isOver;
		node.need("over").active = isOver;
		node.part("red_point", RedPoint).shown = supremacy.hasStateRedPoint(ident);
	}
}
