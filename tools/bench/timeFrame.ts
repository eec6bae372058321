import { clock } from "#engine/clock";
import { resources } from "#engine/Resources";
import { stage } from "#engine/Stage";

/** Pictures come by promises even when they are loaded already. */
const PROMISE_TURNS = 10;
/** In milliseconds. */
const LONGEST_LOADING = 60_000;

/** While files come, the page's own frames wait: each run shall have the same ones. */
let isHeld = false;
const next = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = (job) =>
	next((time) => (isHeld ? requestAnimationFrame(job) : job(time)));

/** Runs and draws one frame, and returns the milliseconds that it took. What was asked for before comes first. */
export async function timeFrame(): Promise<number> {
	if (resources.coming.length) await filesCome();
	const start = performance.now();
	clock.frame(1 / 60);
	for (let turn = 0; turn < PROMISE_TURNS; turn++) await Promise.resolve();
	stage.draw();
	return performance.now() - start;
}

async function filesCome(): Promise<void> {
	const latest = performance.now() + LONGEST_LOADING;
	isHeld = true;
	while (resources.coming.length) {
		if (performance.now() > latest)
			throw new Error(`still loading ${resources.coming.join()}`);
		await new Promise((goOn) => setTimeout(goOn));
	}
	isHeld = false;
}
