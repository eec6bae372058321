import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { ListItem } from "#engine/ListItem";
import { drawHead } from "#modules/confidant/ConfidantHeadItem";

/** A head with its name, which the player ticks. */
export class ConfidantTickItem extends ListItem<ConfidantData> {
	override setData(person: ConfidantData): void {
		drawHead(this.node, person);
	}
}
