/*
 * Fills a ranked list with the legions handed to init, in the order given, and shows the empty
 * notice when there are none.
 */
import type { NewWorldLegionData } from "#cache/new_world/NewWorldLegionData";
import { RankLine } from "#core/common/RankLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";

/** The legions in a city, with their shares of its score. */
export class NewWorldOccupancyUI extends PopView {
	override init(legions: readonly NewWorldLegionData[]): void {
		this.node.need("empty").active = !legions.length;
		this.node
			.part("bg/body/list", ShortList)
			.of(RankLine)
			.setData(
				legions.map(({ name, integral, totalIntegral }, i) => ({
					rank: i + 1,
					name,
					values: [
						integral,
						`${Math.round((100 * integral) / (totalIntegral || 1))}%`,
					],
				})),
			);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_OCCUPANCY_UI]: NewWorldOccupancyUI;
	}
}
