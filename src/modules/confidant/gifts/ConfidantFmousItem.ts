/*
 * Draws a treasure into a node, for list rows and for other places that show one. A row adds its
 * count and a tip, and is marked as chosen or liked in a separate step.
 */
import type { FamousData } from "#cache/confidant/FamousData";
import { CommonTips } from "#core/common/CommonTips";
import { TIPS_PATH, TIPS_TRIGGER_MODE } from "#core/enum/TipsPathEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import type { FamousRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";

/** Fills the node's cell "icon", and its label "name" if it has one. */
export function drawTreasure(node: SceneNode, treasure: FamousRow): void {
	// A treasure without a quality of its own gets the one that Goods finds by its ident.
	node.part("icon", ItemCell).setFields({
		quality:
			treasure.qualityType ?? Goods.getQualityByType(Kind.RARE, treasure.ident),
		picture: picturePath(treasure.icon),
	});
	node.find("name")?.get(Label)?.setFields({ text: treasure.name });
}

/** A treasure with its count; a long press explains it. */
export class ConfidantFmousItem extends ListItem<FamousData> {
	override setData(treasure: FamousData): void {
		const { node } = this;
		drawTreasure(node, treasure);
		node.part("icon", ItemCell).count = treasure.count;
		node.ensure(CommonTips).setFields({
			triggerMode: TIPS_TRIGGER_MODE.PRESS,
			pfbFun: () => TIPS_PATH.RARE,
			// The tip keeps hold of this treasure, so it has to be set anew whenever the row is
			// filled with another.
			paramFun: () => [Kind.RARE, treasure.ident],
		});
	}

	/**
	 * Touches neither picture nor count, so a choice can move without filling the rows again.
	 */
	mark(isChosen: boolean, isLike: boolean): void {
		this.node.part("icon", ItemCell).state = isChosen ? "selected" : "normal";
		this.node.need("isLike").active = isLike;
	}
}
