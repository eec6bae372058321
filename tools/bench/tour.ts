import "./scriptTime";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { type LoneView, loneViews } from "../../src/devViews";
import { loadPrefab } from "../../src/prefabs";
import { inTime } from "./Budget";
import { openCity } from "./city.budget";
import { comes, nextFrame } from "./opening";
import type { Result } from "./Result";

/** Milliseconds of work that a window may take until it stands, with what the server has answered. */
const LONGEST = 50;
/** One that takes longer is opened so many times: the first time it loads its files, and a busy machine slows others. */
const OPENINGS = 10;
/** In milliseconds; after these it isn't opened again. Some samples wait for other lords each time. */
const LONGEST_TRYING = 60_000;
/** In milliseconds; some samples wait until other lords have come, before or after the window opens. */
const LONGEST_SAMPLE = 60_000;
/** What may be left of a tour, as a multiple of what the city takes. */
const MOST_LEFT = 1.1;
/** Whoever waits is told after so many windows. */
const TOLD = 50;
/** In frames. */
const SETTLING = 15;
/** What a window asks for as it opens counts as a second tap, and is ignored, before so many have passed. */
const BETWEEN_OPENINGS = 30;
/** Unused pictures have gone after so many. */
const RESTING = 15 * 60;

const { ui } = app;

/** The processor time at which the last window was asked for: samples do much before that. */
let asked = 0;
const show = ui.showByLoadingInfo.bind(ui);
ui.showByLoadingInfo = async (info) => {
	asked = await processorTime();
	show(info);
};

async function frames(count: number): Promise<void> {
	for (let frame = 0; frame < count; frame++) await nextFrame();
}

/** Opens a window and closes it again. Returns the milliseconds of work until it stood. */
async function visit({ name, prefab, open }: LoneView): Promise<number> {
	const source = await loadPrefab(prefab);
	asked = await processorTime();
	let isReady = false;
	const ready = Promise.resolve(open()).then(() => {
		isReady = true;
	});
	await comes(name, () => shows(stage.scene, source), LONGEST_SAMPLE);
	const begin = asked;
	stage.draw();
	await frames(SETTLING);
	stage.draw();
	const time = (await processorTime()) - begin;
	await Promise.race([ready, comes(name, () => isReady, LONGEST_SAMPLE)]);
	ui.hideAll();
	await frames(2);
	return time;
}

const shows = (node: SceneNode, source: unknown): boolean =>
	node.activeInTree &&
	(node.source === source || node.nodes.some((child) => shows(child, source)));

async function time(window: LoneView): Promise<Result> {
	const begin = performance.now();
	const isLate = () => performance.now() - begin > LONGEST_TRYING;
	let fastest = await visit(window);
	for (let i = 1; i < OPENINGS && fastest > LONGEST && !isLate(); i++) {
		await frames(BETWEEN_OPENINGS);
		fastest = Math.min(fastest, await visit(window));
	}
	return inTime(`${window.name} opened`, fastest, LONGEST);
}

/** Megabytes that the game takes while the player is in the city. */
async function weigh(): Promise<{ pictures: number; data: number }> {
	await openCity();
	await frames(RESTING);
	stage.draw();
	return { pictures: stage.textureSize, data: await heapSize() };
}

function compare(name: string, before: number, after: number): Result {
	const part = after / before;
	return {
		isWell: part <= MOST_LEFT,
		line: `${name} in the city after a tour of all windows: ${part.toFixed(2)} × before, at most ${MOST_LEFT} (${after.toFixed(1)} MB)`,
	};
}

const windows = await loneViews(({ name }) => !name.includes("."));

/** Goes through all windows, and tells how far it is: that takes minutes. */
async function tour<T>(
	what: string,
	go: (window: LoneView) => Promise<T>,
): Promise<T[]> {
	const results: T[] = [];
	for (const window of windows) {
		const { length } = results;
		if (length % TOLD === 0)
			console.info(`${length} of ${windows.length} windows ${what} …`);
		results.push(await go(window));
	}
	return results;
}

const times = await tour("timed", time);
const slow = times.filter(({ isWell }) => !isWell);

// Every script has run by now, so that only what the tour leaves behind counts.
const before = await weigh();
await tour("opened once more", visit);
const after = await weigh();

export const results: Result[] = [
	...slow,
	{
		isWell: !slow.length,
		line: `${times.length - slow.length} of ${times.length} windows open within ${LONGEST} ms`,
	},
	compare("pictures", before.pictures, after.pictures),
	compare("data", before.data, after.data),
];
