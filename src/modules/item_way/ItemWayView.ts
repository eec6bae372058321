/*
 * Fetches the ways to the item with which it is opened and fills the list with them, or shows the
 * tips if there are none.
 */
import type { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { ItemWayItem } from "./ItemWayItem";
import { waysTo } from "./itemWays";

/** Tells where an item that is short is to be had. */
export class ItemWayView extends PopView {
	override init(id: number, type: SWEEP_POP_TYPE): void {
		void waysTo(id, type).then((ways) => {
			// The ways come later, and the window may have been closed by then.
			if (!this.isValid) return;
			const body = this.node.need("bg/body");
			body.part("list", DataScrollList).of(ItemWayItem).setData(ways);
			body.need("tips").active = !ways.length;
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ITEM_WAY_VIEW]: ItemWayView;
	}
}
