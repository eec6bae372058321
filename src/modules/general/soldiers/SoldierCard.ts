/*
 * Looks up soldiers in the static table and draws a card for one. An id without a row passes
 * through as undefined and ends as empty text, not as an error.
 */
import { MavoPath } from "#config/MavoPath";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { SoldierRow } from "#static_data/Tables";

export const soldierRow = (id: number): SoldierRow | undefined =>
	app.staticData.soldier.findItem(id);

export const descriptionOf = (soldier?: SoldierRow): string =>
	soldier?.Content[0]?.content ?? "";

/** A soldier's picture, and his name in the colour of his step. */
export class SoldierCard extends Component {
	show(soldier: SoldierRow | undefined): void {
		const { node } = this;
		node
			.part("iconSp", Sprite)
			.replaceBy(
				soldier
					? MavoPath.IMAGES_SOLDIER_ICON + soldier.file.toLowerCase()
					: "",
			);
		// Without a soldier the name is emptied and no colour is passed, since there is no ident
		// to find one by.
		node.part("nameLb", Label).setFields({
			text: soldier?.name ?? "",
			...(soldier && {
				color: app.staticData.soldier.getSoldierColorStr(soldier.ident),
			}),
		});
	}
}
