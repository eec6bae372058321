import { followSelection } from "./EquipHandleList";
import { EquipHandleView } from "./EquipHandleView";
import { Showcase } from "./Showcase";

/** The tab that lists the items whose rates could be rolled anew. The rolling itself is not offered. */
export class IntensifyRebuildView extends EquipHandleView {
	override onLoad(): void {
		const showcase = this.node.part("middle/showcase", Showcase);
		followSelection(this, (item) => showcase.show(item));
	}
}
