/*
 * Draws one row of a skin list from a skin and three flags that the caller has worked out. It
 * keeps no state, so a changed flag shows only after another call of show.
 */
import { RowFrame } from "#core/look/RowFrame";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import type { SoldierRow } from "#static_data/Tables";
import { SoldierCard, soldierRow } from "./SoldierCard";
import { SoldierRates } from "./SoldierRates";

export type SkinState = Readonly<
	Record<"isGot" | "isActive" | "isSelected", boolean>
>;

/** A soldier skin below the name of the soldier whom it dresses, with what it adds to his rates. */
export class GeneralSkinItem extends Component {
	show(skin: SoldierRow, { isGot, isActive, isSelected }: SkinState): void {
		const { node } = this;
		const base = soldierRow(skin.connectSoldier);
		node.part("base", Label).text = base?.name ?? "";
		node.ensure(SoldierCard).show(skin);
		node.ensure(RowFrame).isChosen = isSelected;
		node.part("iconSp", Sprite).grey = !isGot;
		node.part("rates", SoldierRates).show(skin, base);
		// Exactly one of the three marks shows, and isActive wins: a skin that is on counts
		// neither as merely owned nor as missing.
		node.need("activeSp").active = isActive;
		node.need("gotNode").active = isGot && !isActive;
		node.need("noNode").active = !isGot && !isActive;
	}
}
