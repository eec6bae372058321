import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { selectSpeed } from "#modules/battle/replaySettings";
import { Troops } from "#modules/battle/Troops";
import type { Budget } from "./Budget";
import { timeFrame } from "./timeFrame";

/** The sandbox's sample of nine armies against nine; at top speed it lasts a minute. */
const FULL_BATTLE = "1001010000005";
const MOST_FRAMES = 90 * 60;

/** Every replay has the same frames, so the best time of each is free of what else the machine did. */
const best: number[] = [];

/** Returns the two sides, ready for the first blow. */
async function beginBattle(): Promise<Troops[]> {
	const view = () => app.ui.getView(V.BATTLE_VIEW);
	selectSpeed(true);
	if (!view()) app.role.battle.showBattle(FULL_BATTLE);
	while (!view()) await new Promise((goOn) => setTimeout(goOn));
	await timeFrame();
	events.emit(EventEnum.BATTLE_REPLAY);
	await timeFrame();
	return view()?.node.all(Troops) ?? [];
}

export default [
	{
		name: "the slowest frame of a full battle at top speed",
		limit: 4,
		async run() {
			const sides = await beginBattle();
			for (let at = 0; sides.every(({ soldiers }) => soldiers > 0); at++) {
				if (at > MOST_FRAMES) throw new Error("The replay has stalled.");
				best[at] = Math.min(await timeFrame(), best[at] ?? Infinity);
			}
			return Math.max(...best);
		},
	},
] satisfies Budget[];
