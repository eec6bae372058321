/*
 * Puts armies on the season map and has `mapBudget` time its frames while it is dragged. They are
 * added in `open`, which runs only if the map isn't shown yet.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { mapBudget } from "./mapBudget";

const ARMIES = 100;
const HOUR = 3600;

/** Opens the map with armies on the roads nearest to the middle. */
function open(): void {
	const { newWorld } = app.role;
	const now = clock.serverUTCTime;
	const { redLandMap } = app.staticData;
	// Sorts a copy of the cities by their distance from (0, 0), then lists the roads that leave
	// each, so the first 100 are those of the innermost cities.
	const roads = [...redLandMap.cityMap.values()]
		.sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y))
		.flatMap(({ ident }) =>
			redLandMap
				.getRoundCitysId(ident)
				.map((to_city_id) => ({ from_city_id: ident, to_city_id })),
		);
	// Countries take turns as 1, 2, 3, and starts are staggered: the army at 4 is of country 2 and
	// set out 4 before now. All are still on their way when the map opens.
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

export default [
	mapBudget({
		name: `the season map with ${ARMIES} armies`,
		map: V.NEW_WORLD_VIEW,
		hud: V.NEW_WORLD_MENU_VIEW,
		open,
	}),
];
