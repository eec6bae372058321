/*
 * Draws one place of a confidants' formation; `drawCell` shows its state, and her face, name and
 * bonus follow if somebody stands there. `drawFace` is shared with the picture that follows a
 * drag.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { PortraitCell } from "#core/look/PortraitCell";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { drawName } from "#modules/confidant/ConfidantHeadItem";
import { drawCell, type Place } from "./field";

export const drawFace = (node: SceneNode, { filePath, rim }: ConfidantData) =>
	node.ensure(PortraitCell).setFields({ picture: filePath, quality: rim });

/** A place of a formation: closed, empty, or with a confidant and her bonus. */
export class GeneralFormationBeautyItem extends Component {
	initItem(place: Place, beauty?: ConfidantData): void {
		drawCell(this.node, place, !!beauty);
		// `drawCell` has already handled a place without a confidant.
		if (!beauty) return;
		const head = this.node.need("haveNode/head");
		drawFace(head, beauty);
		drawName(head.part("name", Label), beauty);
		head.part("bonus", Label).text = beauty.formationBonus;
	}
}
