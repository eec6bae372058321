/*
 * Draws one choice as a card: its picture, count, name in the colour of its quality, and marks for
 * being picked or owned.
 */
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { qualityColor } from "#utils/qualityColor";
import type { Choice } from "./boxChoices";

/** What a card shows of a choice. */
export type CardFace = Omit<Choice, "take">;

/** One of several things to pick from. */
export class ChoiceCard extends ListItem<CardFace> {
	override setData(choice: CardFace, isSelected = false): void {
		const { node } = this;
		node.ensure(RowFrame).isChosen = isSelected;
		node.need("face").active = choice.isFace ?? false;
		node.need("cell").active = !choice.isFace;
		// The card has two cells in the same place of which one is active, and only that one is
		// filled. A count appears from 2 upwards; for 1 the corner stays empty.
		node.part(choice.isFace ? "face" : "cell", ItemCell).setFields({
			quality: choice.quality,
			picture: choice.icon,
			count: choice.num > 1 ? choice.num : "",
			sealText: "已有",
			state: choice.isOwned ? "taken" : "normal",
		});
		node
			.part("name", Label)
			.setFields({ text: choice.name, color: qualityColor(choice.quality) });
		node.part("mark", Frame).frame = isSelected ? "radio_on" : "radio";
	}
}
