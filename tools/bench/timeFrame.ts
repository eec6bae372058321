import { clock } from "#engine/clock";
import { resources } from "#engine/Resources";
import { stage } from "#engine/Stage";
import { http } from "#framework/HttpRequest";

/** Pictures come by promises even when they are loaded already. */
const PROMISE_TURNS = 10;
/** In milliseconds. */
const LONGEST_LOADING = 60_000;

/** Requests to services that have no answer yet. */
let asked = 0;
const { transport } = http;
http.transport = (...request) => {
	asked++;
	return transport(...request).finally(() => asked--);
};

const isWaiting = () => asked > 0 || resources.coming.length > 0;

/** While answers and files come, the page's own frames wait: each run shall have the same ones. */
let isHeld = false;
const next = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = (job) =>
	next((time) => (isHeld ? requestAnimationFrame(job) : job(time)));

/** Runs and draws one frame, and returns the milliseconds that it took. What was asked for before comes first. */
export async function timeFrame(): Promise<number> {
	if (isWaiting()) await allComes();
	const start = performance.now();
	clock.frame(1 / 60);
	for (let turn = 0; turn < PROMISE_TURNS; turn++) await Promise.resolve();
	stage.draw();
	return performance.now() - start;
}

async function allComes(): Promise<void> {
	const latest = performance.now() + LONGEST_LOADING;
	isHeld = true;
	while (isWaiting()) {
		if (performance.now() > latest)
			throw new Error(`still loading ${resources.coming.join()}`);
		await new Promise((goOn) => setTimeout(goOn));
	}
	isHeld = false;
}
