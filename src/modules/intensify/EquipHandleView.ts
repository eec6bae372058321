import { ViewBase } from "#core/view/ViewBase";
import { EquipHandleList } from "./EquipHandleList";

/** A tab of the equipment window: a list of items, and beside it what is done with the selected one. */
export class EquipHandleView extends ViewBase {
	/** Takes the database id of the item to select. */
	override init(dbId?: unknown): void {
		this.list.setDefaultId(typeof dbId === "number" ? dbId : 0);
	}

	protected get list(): EquipHandleList {
		return this.node.part("nodeEquip", EquipHandleList);
	}
}
