import { clock } from "#engine/clock";
import { stage } from "#engine/Stage";

/** Pictures come by promises even when they are loaded already. */
const PROMISE_TURNS = 10;

/** Runs and draws one frame, and returns the milliseconds that it took. */
export async function timeFrame(): Promise<number> {
	const start = performance.now();
	clock.frame(1 / 60);
	for (let turn = 0; turn < PROMISE_TURNS; turn++) await Promise.resolve();
	stage.draw();
	return performance.now() - start;
}
