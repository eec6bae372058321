import { ViewBase } from "#core/view/ViewBase";
import { EquipHandleList } from "./EquipHandleList";

/** A tab of the equipment window: a list of items, and beside it what is done with the selected one. */
export class EquipHandleView extends ViewBase {
	/** Takes the database id of the item to select. A further tab of the window goes on with what the player has chosen since. */
	override init(dbId?: unknown): void {
		const isFurther = this.node.parentNode?.nodes.some(
			(tab) => tab !== this.node && tab.get(EquipHandleView),
		);
		this.list.setDefaultId(typeof dbId === "number" && !isFurther ? dbId : 0);
	}

	protected get list(): EquipHandleList {
		return this.node.part("nodeEquip", EquipHandleList);
	}
}
