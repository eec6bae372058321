/*
 * Draws one position for a seal as locked with the terms for opening it, as empty, or with the
 * seal and its facts. Each call sets the parts anew, so a node can pass from one state to another.
 */
import type { SealRecord } from "#cache/Medal";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { nextSealPosition } from "#rules/sealRules";
import { lang } from "#static_data/lang";
import { drawSeal, shortFact } from "./sealLooks";

/** One of the positions for seals: locked, empty, or with a seal in it. */
export class GeneralSealItem extends Component {
	/** `pos` counts from 0. */
	initItem(seal: SealRecord | undefined, pos: number): void {
		const { node } = this;
		// `openPositions` is a count: with 3 open, 0 to 2 can be used and 3 is the first locked
		// one.
		const isLocked = pos >= app.role.medal.openPositions;
		const cell = node.part("cell", ItemCell);
		const terms = nextSealPosition(pos);
		node.need("add").active = !seal && !isLocked;
		node.part("note", Label).text = seal
			? ""
			: isLocked
				? `${terms?.gold ?? ""}${lang("gold")}开启`
				: "点击佩戴";
		node.part("level", Label).text =
			isLocked && terms?.level ? `主城${terms.level}级` : "";
		// Clearing comes before the lock or the seal is drawn, or it would wipe them out again.
		cell.clear();
		node.need("cell/name").active = !!seal;
		if (isLocked) cell.state = "locked";
		const effects = seal
			? drawSeal(cell, seal.medalId, seal.level).effects
			: [];
		node.part("facts", FactRows).show(effects.map(shortFact));
	}
}
