import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import type { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { drawName } from "./ConfidantHeadItem";
import { levelText } from "./household";

/** Somebody's large picture with the name, and a beauty's dear level. */
export class ConfidantCard extends ListItem<ConfidantData> {
	override setData(person: ConfidantData): void {
		const { node } = this;
		node.part("portrait", GeneralPortrait).head = person.filePath;
		drawName(node.part("plate/name", Label), person);
		node.part("plate/note", Label).text = person.isBeauty
			? `亲密 ${levelText(person.dearLv)}`
			: "有礼相赠";
	}
}

/** Width of a card and the gap beside it. */
export const CARD_STEP = 192;

/** Narrows a row of cards to so many, so that they stand in its middle. */
export function centreRows(
	{ node }: Component,
	count: number,
	most: number,
): void {
	node.width = Math.min(count, most) * CARD_STEP;
}
