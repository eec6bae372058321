import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { shownView } from "#utils/ui";
import type { Budget } from "./Budget";
import { comes, nextFrame } from "./opening";
import { timeFrame } from "./timeFrame";

const FRAMES = 120;
/** After so many its people are in the streets. */
const SETTLING = 300;

export async function openCity(): Promise<void> {
	if (shownView(V.MAIN_CITY_VIEW)) return;
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await comes("the city", () => Boolean(shownView(V.MENU_VIEW)));
	for (let frame = 0; frame < SETTLING; frame++) await nextFrame();
}

/** What is due every 60 frames falls on the same ones in each run, so the best time of each is free of what else the machine did. */
const best: number[] = [];

export default [
	{
		name: "the slowest frame of the city",
		limit: 4,
		async run() {
			await openCity();
			for (let frame = 0; frame < FRAMES; frame++) {
				const at = clock.frames % FRAMES;
				best[at] = Math.min(await timeFrame(), best[at] ?? Infinity);
			}
			return Math.max(...best);
		},
	},
] satisfies Budget[];
