import type { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { waysTo } from "./itemWays";

/** Tells where an item that is short is to be had. */
export class ItemWayView extends PopView {
	override init(id: number, type: SWEEP_POP_TYPE): void {
		const ways = waysTo(id, type);
		const frame = this.node.need("bg");
		frame.part("list", DataScrollList).setData(ways);
		frame.need("tips").active = !ways.length;
	}
}
