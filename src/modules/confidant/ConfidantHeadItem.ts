import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { MavoPath } from "#config/MavoPath";
import { PortraitCell } from "#core/look/PortraitCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { levelText } from "./household";

const attributeIcon = (attrType: number): string =>
	`${MavoPath.CONFIDANT_TONGQUE_UI}ui_d_1016_${attrType}`;

/** Writes her name in its colour. */
export function drawName(label: Label, { name, nameColor }: ConfidantData) {
	label.setFields({ text: name, color: nameColor });
}

/** Fills the node's portrait cell "icon" and its label "name". */
export function drawHead(node: SceneNode, person: ConfidantData): void {
	node
		.part("icon", PortraitCell)
		.setFields({ picture: person.filePath, quality: person.rim });
	drawName(node.part("name", Label), person);
}

/** A beauty in a list, with her attribute and her dear level. */
export class ConfidantHeadItem extends ListItem<ConfidantData> {
	override setData(person: ConfidantData): void {
		const { node } = this;
		drawHead(node, person);
		node.part("levelLb", Label).text = levelText(person.dearLv);
		node.part("stateIcon", Sprite).replaceBy(attributeIcon(person.attrType));
	}

	showAttr(isShown: boolean): void {
		this.node.need("levelLb").active = isShown;
		this.node.need("stateIcon").active = isShown;
	}
}
