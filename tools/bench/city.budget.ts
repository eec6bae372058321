import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { until } from "#core/view/samples";
import { app } from "#framework/app";
import { shownView } from "#utils/ui";
import type { Budget } from "./Budget";
import { timeFrame } from "./timeFrame";

/** Two seconds: what happens once a second happens in each run. */
const FRAMES = 120;

export async function openCity(): Promise<void> {
	if (shownView(V.MAIN_CITY_VIEW)) return;
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await until(() => shownView(V.MENU_VIEW));
}

export default [
	{
		name: "the slowest frame of the city",
		limit: 4,
		async run() {
			await openCity();
			let slowest = 0;
			for (let frame = 0; frame < FRAMES; frame++)
				slowest = Math.max(slowest, await timeFrame());
			return slowest;
		},
	},
] satisfies Budget[];
