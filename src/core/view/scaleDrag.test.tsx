/*
 * Drives a `ScaleDrag` with simulated fingers, wheel and time, and checks the map's scale and
 * place, the state and the events sent. Before each test a new screen and an empty log are made;
 * `open` then builds a window of 1334 × 750 with a map of the wanted size in it and fills `map`
 * and `drag`, so a test has to call it first.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { InteractionStateEnum } from "#core/enum/GameEnum";
import { Group } from "#engine/Group";
import type { SceneNode } from "#engine/SceneNode";
import { TestScreen } from "#engine/testing";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ScaleDrag } from "./ScaleDrag";

/**
 * Half of 1334 × 750. A centred map has its place at 0, 0, so `from` gives finger positions as
 * offsets from here.
 */
const MIDDLE = { x: 667, y: 375 };
let screen: TestScreen;
let map: SceneNode;
let drag: ScaleDrag;
let log: unknown[];

function open(size: readonly [number, number], fields = {}): void {
	const view = screen.show(
		<Group size={[1334, 750]} with={[<ScaleDrag {...fields} />]}>
			<Group name="map" size={size} />
		</Group>,
	);
	map = view.need("map");
	drag = view.get(ScaleDrag) as ScaleDrag;
	drag.init();
	screen.time.pass(16);
}

beforeEach(() => {
	screen = new TestScreen();
	app.ui = { realWidth: 1334, realHeight: 750 } as never;
	// The array is also the target of both listeners, so it has to be new before they are added;
	// `offTarget` later removes them by it.
	log = [];
	events.on("SCALE_DRAG_CHANGE", () => log.push("change"), log);
	events.on("SCALE_DRAG_DELTA", ({ data }) => log.push(data), log);
});

afterEach(() => {
	events.offTarget(log);
	screen.close();
});

const place = () => ({ x: Math.round(map.x), y: Math.round(map.y) });
const from = (x: number, y: number) => ({ x: MIDDLE.x + x, y: MIDDLE.y + y });

// After the fields come the expected least, present and greatest scale. The least is the larger
// ratio of window to map: for 2001 × 1000 that is max(0.667, 0.75) = 0.75. For 600 × 300 it is
// 2.5, which lifts the greatest scale, too.
test.each([
	["too small a map", [1000, 600], {}, 1.334, 1.334, 2],
	["a large one", [2001, 1000], {}, 0.75, 1, 2],
	[
		"a default beyond the bounds",
		[2001, 1000],
		{ minScale: 0.2, defaultScale: 3 },
		0.75,
		2,
		2,
	],
	["a tiny one", [600, 300], {}, 2.5, 2.5, 2.5],
] as const)(
	"%s is zoomed to cover the window",
	(_, size, fields, ...bounds) => {
		open(size, { minScale: 0.2, ...fields });
		expect(
			[drag.minScale, map.scaleX, drag.maxScale].map(
				(n) => Math.round(n * 1000) / 1000,
			),
		).toEqual(bounds);
	},
);

test("a window that grows is covered again", () => {
	open([2000, 1000]);
	drag.setMapPosi({ x: 333, y: 125 });
	app.ui = { realWidth: 2400, realHeight: 750 } as never;
	drag.node.resize(2400, 750);
	// 2400 / 2000 = 1.2 fits the width exactly, which leaves x no play. The height is now 1200, so
	// y may reach 225 and stays at 125.
	expect([map.scaleX, place()]).toEqual([1.2, { x: 0, y: 125 }]);
});

test("a tap moves nothing; a drag follows the finger and ends at the map's edge", () => {
	open([2000, 1000]);
	screen.press(MIDDLE);
	screen.move(from(7, 0));
	screen.release(from(7, 0));
	expect([place(), log, drag.state]).toEqual([
		{ x: 0, y: 0 },
		[],
		InteractionStateEnum.NORMAL,
	]);

	screen.press(MIDDLE);
	// 6 and 8 make a distance of 10, enough for a drag, where the 7 before was still a tap.
	screen.move(from(6, 8));
	expect([place(), drag.state]).toEqual([
		{ x: 6, y: 8 },
		InteractionStateEnum.DRAG,
	]);
	// A further 4 is too little to move the map, but it isn't lost: the next move brings y to 12.
	screen.move(from(6, 12));
	expect(place()).toEqual({ x: 6, y: 8 });
	screen.move(from(600, 12));
	// The map overhangs the window by (2000 - 1334) / 2 = 333 on each side, so x ends there.
	expect(place()).toEqual({ x: 333, y: 12 });
	expect(log).toEqual(["change", { x: 6, y: 8 }, "change", { x: 333, y: 12 }]);
	// After this rest the release starts no glide, and the state is normal at once.
	screen.time.pass(200);
	screen.release(from(600, 12));
	expect([place(), drag.state]).toEqual([
		{ x: 333, y: 12 },
		InteractionStateEnum.NORMAL,
	]);
});

// The last move alone counts, not the 100 before it: 60, 80 adds 180, 240. The map is large enough
// that no edge cuts the glide short, and the state is checked 30 ms before and after its end.
test.each([
	[60, 80, 0.7],
	[12, 16, 0.4],
])(
	"a flick by %i, %i glides on three times as far for %f seconds",
	(x, y, seconds) => {
		open([4000, 4000]);
		screen.press(from(-100, 0));
		screen.move(from(0, 0));
		screen.move(from(x, y));
		screen.release(from(x, y));
		const released = place();
		expect(drag.state).toBe(InteractionStateEnum.DRAG);
		screen.time.pass(seconds * 1000 - 30);
		expect(drag.state).toBe(InteractionStateEnum.DRAG);
		screen.time.pass(60);
		expect(drag.state).toBe(InteractionStateEnum.NORMAL);
		expect(place()).toEqual({ x: released.x + 3 * x, y: released.y + 3 * y });
	},
);

test("a tap stops a gliding map where it is", () => {
	open([4000, 4000]);
	screen.drag(MIDDLE, 100, 0);
	screen.time.pass(100);
	screen.tap(MIDDLE);
	const stopped = place();
	screen.time.pass(1000);
	expect([place(), drag.state]).toEqual([stopped, InteractionStateEnum.NORMAL]);
});

test("two fingers zoom once they have rested a moment and parted far enough", () => {
	open([4000, 4000]);
	screen.press(from(-100, 0), 1);
	screen.press(from(100, 0), 2);
	const part = (distance: number) => {
		screen.move(from(distance - 100, 0), 2);
		return Math.round(map.scaleX * 100) / 100;
	};
	// The fingers began 200 apart and haven't rested yet, so 30 more doesn't zoom.
	expect(part(230)).toBe(1);
	screen.time.pass(160);
	expect([200, 215, 250, 225].map(part)).toEqual([1, 1, 1.2, 1.12]);
	expect(drag.state).toBe(InteractionStateEnum.SCALE);
	screen.release(from(125, 0), 2);
	const left = place();
	// The finger that stays down doesn't go on to drag the map.
	screen.move(from(-300, 0), 1);
	expect([place(), drag.state]).toEqual([left, InteractionStateEnum.NORMAL]);
});

test("the wheel zooms about the mouse, within the bounds, also where fingers may not", () => {
	open([2000, 1000], { isScale: false });
	const at = from(100, 50);
	screen.touches.wheel(at.x, at.y, -120);
	expect(map.scaleX).toBeCloseTo(1.24);
	// The point under the mouse stays put: 100 - 100 × 1.24 = -24 and 50 - 50 × 1.24 = -12.
	expect(place()).toEqual({ x: -24, y: -12 });
	screen.touches.wheel(at.x, at.y, -1000);
	expect(map.scaleX).toBe(2);
});

test("the map brings a place to the middle as far as it still covers the window", () => {
	open([2000, 1000]);
	drag.moveToTarget(MIDDLE, from(200, 500));
	// y would have to be -500, but the map overhangs by just (1000 - 750) / 2 = 125.
	expect(log).toEqual([{ x: -200, y: -125 }]);
	// The place is measured on the screen as the map lies now: from x = -200 it moves 100 back to
	// -100. The callback comes before the event.
	drag.moveToTarget(MIDDLE, from(-100, 0), 0.5, () => log.push("there"));
	screen.time.pass(600);
	expect(log.slice(1)).toEqual(["there", { x: -100, y: -125 }]);
});

test("a phone that is turned upright and back shows the map as before", () => {
	open([2001, 1000], { minScale: 0.5, defaultScale: 0.8, maxScale: 1.5 });
	const scales = [2885, 750].map((realHeight) => {
		Object.assign(app.ui, { realHeight });
		drag.node.height = realHeight;
		return map.scaleX;
	});
	// Upright, covering takes 2885 / 1000 = 2.885, beyond the greatest scale of 1.5. Turned back,
	// neither the default nor the bounds may keep a trace of that.
	expect(scales).toEqual([2.885, 0.8]);
	expect([drag.minScale, drag.maxScale]).toEqual([0.75, 1.5]);
});
