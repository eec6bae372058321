/*
 * Fills a small panel from one person's data and shows it, with her temperament as text and her
 * loved treasure as a picture.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { drawTreasure } from "#modules/confidant/gifts/ConfidantFmousItem";

/** Her temperament and the treasure that she loves. A tap closes it. */
export class ConfidantCharacterPanel extends Component {
	initData({ temperaType, famousType }: ConfidantData): void {
		const { node } = this;
		const { types, famous } = app.staticData;
		const treasure = famous.getItemById(famousType);
		node.active = true;
		node.part("temper", Label).text =
			types.getWomanTemperaTypeName(temperaType);
		// Without a treasure for `famousType` the node hides, so that the picture of the person
		// shown before does not stay.
		node.need("treasure").active = !!treasure;
		if (treasure) drawTreasure(node.need("treasure"), treasure);
		node.ensure(Button).onClick(() => {
			node.active = false;
		});
	}
}
