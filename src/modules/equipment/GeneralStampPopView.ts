/*
 * Fills a small window with a stamp's cell, its title in the colour of its quality, and the
 * attribute that it raises.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { qualityColor } from "#utils/qualityColor";
import { drawStamp, type Stamp, stampAttribute, stampTitle } from "./stamps";

/** Shows what a stamp on an item gives. */
export class GeneralStampPopView extends PopView {
	override init(shown: { stamp_data: Stamp; stamp_type: number }): void {
		// The field stamp_type serves as the slot, from which both the title and the attribute's
		// name are derived.
		const { stamp_data: stamp, stamp_type: slot } = shown;
		drawStamp(this.node.part("bg/body/cell", ItemCell), stamp);
		this.node.part("bg/body/name", Label).setFields({
			text: stampTitle(slot, stamp),
			color: qualityColor(stamp.quality),
		});
		this.node.part("bg/body/value", Label).text =
			`${stampAttribute(slot)} +${stamp.value}`;
	}
}

/**
 * Links the id to the class in the types; nothing of it runs.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_STAMP_VIEW]: GeneralStampPopView;
	}
}
