import { ViewModule as V } from "#core/enum/ViewModule";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { resources } from "#engine/Resources";
import { app } from "#framework/app";
import { shownView } from "#utils/ui";
import type { Budget } from "./Budget";
import { timeFrame } from "./timeFrame";

const ARMIES = 100;
const FRAMES = 120;
const HOUR = 3600;

/** Returns what moves the map, with all cities laid and the armies on the roads nearest to the middle. */
async function openMap(): Promise<ScaleDrag> {
	const { newWorld } = app.role;
	if (!shownView(V.NEW_WORLD_VIEW)) {
		const now = clock.serverUTCTime;
		const { redLandMap } = app.staticData;
		const roads = [...redLandMap.cityMap.values()]
			.sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y))
			.flatMap(({ ident }) =>
				redLandMap
					.getRoundCitysId(ident)
					.map((to_city_id) => ({ from_city_id: ident, to_city_id })),
			);
		newWorld.marches.add(
			roads.slice(0, ARMIES).map((road, i) => ({
				...road,
				country_id: 1 + (i % 3),
				move_start_time: now - i,
				move_end_time: now + HOUR,
			})),
		);
		newWorld.showMap();
	}
	// Frames in a row leave no time in which files could come.
	while (!shownView(V.NEW_WORLD_MENU_VIEW) || resources.coming.length) {
		await timeFrame();
		await new Promise((goOn) => setTimeout(goOn));
	}
	return needed(shownView(V.NEW_WORLD_VIEW)).node.ensure(ScaleDrag);
}

/** Every run has the same frames, so the best time of each is free of what else the machine did. */
const best: number[] = [];

export default [
	{
		name: "the slowest frame of the season map with 100 armies, dragged",
		limit: 4,
		async run() {
			const drag = await openMap();
			for (let at = 0; at < FRAMES; at++) {
				const turn = (2 * Math.PI * at) / FRAMES;
				drag.setMapPosi({ x: 400 * Math.cos(turn), y: 300 * Math.sin(turn) });
				best[at] = Math.min(await timeFrame(), best[at] ?? Infinity);
			}
			return Math.max(...best);
		},
	},
] satisfies Budget[];
