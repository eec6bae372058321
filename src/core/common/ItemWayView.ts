/*
 * Asks `waysTo` for the ways to an item when the popup is initialised, and hands them to a list
 * that shows each as an `ItemWayItem`.
 */
import type { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { ItemWayItem } from "./ItemWayItem";
import { waysTo } from "./itemWays";

/** Tells where an item that is short is to be had. */
export class ItemWayView extends PopView {
	override init(id: number, type: SWEEP_POP_TYPE): void {
		const ways = waysTo(id, type);
		const frame = this.node.need("bg");
		frame.part("list", DataScrollList).of(ItemWayItem).setData(ways);
		// The tips appear only when there is no way to list.
		frame.need("tips").active = !ways.length;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.ITEM_WAY_VIEW]: ItemWayView;
	}
}
