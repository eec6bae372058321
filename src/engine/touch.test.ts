/*
 * Sends fingers through a TouchRouter and checks which nodes hear them, in what order, and how a
 * touch ends. The setup nests a row in a clipping list on a map, all centred on (667, 375), and
 * hear() makes a node write its phases into log. One group of tests sets router.unit to 2 and taps
 * beside small things; the last asks isLeftOver whether a further tap would fall on something that
 * the tap before it brought up.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { clock } from "./clock";
import { HandTime } from "./HandTime";
import { Scene, SceneNode } from "./SceneNode";
import type { Touch, TouchPhase } from "./Touch";
import { TouchRouter } from "./TouchRouter";

const PHASES: TouchPhase[] = ["start", "move", "end", "cancel", "wheel"];
/** Milliseconds after which a tap has nothing to do with the one before. */
const APART = 1000;
let time: HandTime;
let log: string[];
let scene: Scene;
let router: TouchRouter;
let map: SceneNode;
let list: SceneNode;
let row: SceneNode;

/**
 * A new node sits with its middle on the parent's origin, which for another box is that box's
 * middle.
 */
function box(parent: SceneNode, name: string, w: number, h: number) {
	const node = new SceneNode(name);
	node.resize(w, h);
	parent.addChild(node);
	return node;
}

const hear = (node: SceneNode) => {
	for (const phase of PHASES)
		node.onTouch(phase, () => log.push(`${node.label}.${phase}`));
};

/** A row in a list on a map, all around the middle of the screen; the list scrolls after 8 units. */
beforeEach(() => {
	time = HandTime.take();
	log = [];
	scene = new Scene(1334, 750);
	router = new TouchRouter(scene);
	map = box(scene, "map", 3000, 2000);
	map.position.set(667, 375);
	list = box(map, "list", 300, 400);
	list.clips = true;
	row = box(box(list, "content", 300, 3000), "row", 280, 60);
	hear(map);
	hear(row);
	// Stays set for the whole test, so the list takes one touch and leaves later ones alone.
	let taken: Touch | null = null;
	list.onTouch("move", (touch) => {
		if (!taken && touch.distance > 8) {
			taken = touch;
			touch.take(list);
		}
	});
});

test("a tap reaches the row, then the map below it in the tree", () => {
	router.start(1, 667, 375);
	router.end(1, 667, 375);
	expect(log).toEqual(["row.start", "map.start", "row.end", "map.end"]);
});

test("a released finger outside its first node is a drop for the ancestors", () => {
	router.start(1, 667, 375);
	router.end(1, 1300, 377);
	// The map still lies under the finger at x = 1300, but the release is outside the row where
	// the touch began, so both hear a cancel and no end.
	expect(log.slice(2)).toEqual(["row.cancel", "map.cancel"]);
});

test("once the list scrolls, the row hears a cancel and the map nothing more", () => {
	router.start(1, 667, 375);
	router.move(1, 667, 379);
	log.length = 0;
	router.move(1, 667, 475);
	router.move(1, 667, 480);
	router.end(1, 667, 480);
	// The row is innermost and hears the long move first. Then the list takes the touch, which
	// cancels the row and keeps this move and the rest from the map.
	expect(log).toEqual(["row.move", "row.cancel"]);
});

test("an overlay lets a touch through where it wants", () => {
	const overlay = box(scene, "top", 1334, 750);
	overlay.position.set(667, 375);
	hear(overlay);
	// Gets the point in scene coordinates: the middle gives x = 667 and passes, 100 doesn't.
	overlay.letsThrough = ({ x }) => x > 600;
	router.start(1, 667, 375);
	router.end(1, 667, 375);
	expect(log.filter((l) => l.endsWith("end"))).toEqual([
		"top.end",
		"row.end",
		"map.end",
	]);
	log.length = 0;
	router.start(2, 100, 100);
	expect(log).toEqual(["top.start"]);
});

test("listeners may hear a touch first, stop it, or come later", () => {
	// The last argument puts this listener before those of the nodes inside the map, so stop()
	// keeps even the row from hearing the start.
	const deaf = map.onTouch("start", (touch) => touch.stop(), true);
	router.start(1, 667, 375);
	expect(log).toEqual([]);
	deaf();
	// Added while the finger is down, and still called for its end.
	list.onTouch("end", () => log.push("late"));
	router.end(1, 667, 375);
	expect(log).toContain("late");
});

test("touches can be kept from a subtree, or for one", () => {
	router.pause(list);
	router.start(1, 667, 375);
	expect(log).toEqual(["map.start"]);
	router.resume(list);
	router.restrictTo(list);
	// Falls on the map but outside the list, so nobody hears it.
	router.start(2, 100, 100);
	expect(log).toEqual(["map.start"]);
	router.start(3, 667, 375);
	expect(log).toContain("row.start");
});

test("what a clipping node hides can't be touched, and each finger has its own target", () => {
	// Moves the row to 595 to 655, above the list's upper edge at 575. It is clipped away there,
	// and the finger reaches the map.
	row.y = 250;
	router.start(1, 667, 625);
	expect(log).toEqual(["map.start"]);
	router.start(2, 667, 375);
	router.cancel(1);
	expect(log.slice(1)).toEqual(["map.start", "map.cancel"]);
});

describe("on a phone that shows the scene at half its size", () => {
	let window: SceneNode;
	let close: SceneNode;

	/** A window with a button of 20 points, and something else to tap 30 points below it. */
	beforeEach(() => {
		// One point is two scene units here, so the 40-unit button measures 20 points.
		router.unit = 2;
		window = box(scene, "window", 800, 600);
		window.position.set(667, 375);
		window.isGround = true;
		close = box(window, "close", 40, 40);
		const other = box(window, "other", 200, 40);
		other.y = -60;
		for (const node of [window, close, other]) hear(node);
	});

	// Taps relative to the window's middle and names the node that heard the end first. The wait
	// keeps the tap from counting as the second half of the one before.
	const tapped = (x: number, y: number) => {
		time.pass(APART);
		log = [];
		router.start(1, 667 + x, 375 + y);
		router.end(1, 667 + x, 375 + y);
		return log.find((event) => event.endsWith(".end"))?.slice(0, -4);
	};

	// The reach is a square: 43 units off the middle on both axes still hits, 46 on one doesn't.
	// The gap between close and other runs from -20 to -40: at -25 close is nearer, at -36 other
	// is, and at -30 they tie, so neither is hit.
	test.each([
		["close", 43, 43],
		["window", 46, 0],
		["close", 0, -25],
		["other", 0, -36],
		["other", 0, -41],
		["window", 0, -30],
	])("small things are hit from beside: %s at %i, %i", (hit, x, y) => {
		expect(tapped(x, y)).toBe(hit);
	});

	// free ends at 100 and pay begins at 130. At 108 the wide free is nearest, at 114 the
	// distances are 14 and 16, and neither gives pay the tap; at 124 pay is 6 away against 24. 185
	// lies on the card, and 286 is 24 from info.
	test.each([
		["the nearest one is wide enough", 108, "window"],
		["both are as near", 114, "window"],
		["clearly beside the small one", 124, "pay"],
		["on a card that is large enough to hold small things", 185, "card"],
		["beside a small thing on that card", 286, "info"],
	])("no finger hits the neighbour of what it means: %s", (_, x, hit) => {
		const place = (name: string, size: number, x: number) => {
			const node = box(window, name, size, name === "free" ? 40 : size);
			node.position.set(x, 100);
			hear(node);
		};
		place("free", 200, 0);
		place("pay", 40, 150);
		place("card", 300, 330);
		place("info", 40, 330);
		expect(tapped(x, 100)).toBe(hit);
	});

	test("what is covered, hidden or on a lower window isn't hit", () => {
		const cover = box(scene, "cover", 60, 60);
		cover.position.set(667, 375);
		cover.isGround = true;
		hear(cover);
		// The tap is 20 units beside close, but the cover spans 30 to each side and hides close
		// entirely. The cover itself isn't hit from beside either.
		expect(tapped(40, 0)).toBe("window");
		cover.destroy();
		expect(tapped(40, 0)).toBe("close");
		close.active = false;
		expect(tapped(40, 0)).toBe("window");
	});

	test("what lies beyond the screen's edge isn't hit through the window that ends there", () => {
		const sign = box(scene, "sign", 40, 40);
		// Spans x from -40 to 0, just off the screen and 10 units from the tap.
		sign.position.set(-20, 375);
		const page = box(scene, "page", 1334, 750);
		page.position.set(667, 375);
		page.isGround = true;
		for (const node of [sign, page]) hear(node);
		expect(tapped(10 - 667, 0)).toBe("page");
	});

	test("the nearest thing counts by what is seen of it", () => {
		const shop = box(window, "shop", 200, 100);
		shop.position.set(0, 170);
		shop.clips = true;
		const hidden = box(shop, "hidden", 200, 60);
		// Spans 80 to 140 in the window, of which the shop shows the part above 120. The tap at
		// 112 misses that part by 8 and still counts for it.
		hidden.position.set(0, -60);
		const tent = box(window, "tent", 60, 60);
		tent.position.set(150, 50);
		tent.silhouette = ({ x, y }) => Math.abs(x) + Math.abs(y) < 30;
		const next = box(window, "next", 40, 40);
		next.position.set(230, 50);
		for (const node of [hidden, tent, next]) hear(node);
		expect(tapped(0, 112)).toBe("hidden");
		// In the tent's own coordinates this is (26, 26), inside its box but outside the
		// silhouette, since 26 + 26 is more than 30. The tent still is nearer than next, which
		// begins at 210.
		expect(tapped(176, 76)).toBe("tent");
	});

	test("a finger that drags moves what it lies on, and not the thing beside it", () => {
		const board = box(scene, "board", 800, 600);
		board.position.set(667, 375);
		const button = box(board, "button", 40, 40);
		button.position.set(200, 0);
		for (const node of [board, button]) hear(node);
		board.isGround = true;
		const sign = box(scene, "sign", 40, 40);
		sign.position.set(667, 375);
		hear(sign);
		log = [];
		router.start(1, 667 + 40, 375);
		router.move(1, 667 + 50, 375);
		// 20 units are 10 points, too far for a tap. The sign, hit from beside, is cancelled, and
		// the board under the finger gets a start of its own before it hears the move.
		router.move(1, 667 + 60, 375);
		router.end(1, 667 + 60, 375);
		expect(log).toEqual([
			"sign.start",
			"sign.move",
			"sign.cancel",
			"board.start",
			"board.move",
			"board.end",
		]);
	});

	test("a finger may roll by 8 points, also off the edge of what it taps", () => {
		router.start(1, 667 + 19, 375);
		// 15 units are 7.5 points, so the tap holds although the finger is past the edge at 20.
		// The 17 units further down are 8.5 points and cancel it.
		router.move(1, 667 + 34, 375);
		router.end(1, 667 + 34, 375);
		expect(log).toContain("close.end");
		router.start(1, 667 + 19, 375);
		router.end(1, 667 + 36, 375);
		expect(log).toContain("close.cancel");
	});
});

describe("the second half of a double tap", () => {
	const tap = () => {
		router.start(1, 667, 375);
		time.pass(70);
		router.end(1, 667, 375);
	};
	const isLost = (x = 667) => router.isLeftOver(x, 375, clock.now);

	// Covers the whole scene and hears touches but lets them through, so what lies below it still
	// decides.
	beforeEach(() => {
		const rings = box(scene, "rings", 1334, 750);
		rings.position.set(667, 375);
		rings.letsThrough = () => true;
		hear(rings);
	});

	test.each([
		["uncovers", () => (row.active = false)],
		["opens", () => hear(box(row, "button", 100, 40))],
	])("isn't meant for what the first one %s", (_, happen) => {
		tap();
		time.pass(50);
		// Nothing has changed yet, so a second tap here is as good as the first.
		expect(isLost()).toBe(false);
		row.onTouch("end", () => void happen());
		tap();
		time.pass(50);
		// The tap's own place is lost, but a point 93 units away is not.
		expect([isLost(670), isLost(760)]).toEqual([true, false]);
		map.onTouch("enter", () => log.push("hover"));
		router.start(1, 670, 375);
		router.move(1, 672, 375);
		router.end(1, 672, 375);
		// The router keeps the whole leftover tap, its move included, from the map.
		expect(log).not.toContain("hover");
		time.pass(130);
		// This is 180 ms after the release of the tap that changed the scene; 60 ms later the
		// place is free again.
		expect(isLost()).toBe(true);
		time.pass(60);
		expect(isLost()).toBe(false);
	});

	test("isn't meant for a cover that let the first one pass", () => {
		const cover = box(scene, "cover", 1334, 750);
		cover.position.set(667, 375);
		cover.letsThrough = () => true;
		hear(cover);
		tap();
		time.pass(50);
		expect(isLost()).toBe(false);
		row.active = false;
		// The cover hears taps before and after alike; what counts is that the row below it has
		// gone.
		expect(isLost()).toBe(true);
	});

	test("is none after a drag", () => {
		router.start(1, 667, 375);
		router.move(1, 667, 475);
		router.end(1, 667, 475);
		row.active = false;
		time.pass(100);
		// The finger moved 100 units, so there was no first tap that a second could belong to,
		// although the row has gone.
		expect(router.isLeftOver(667, 475, clock.now)).toBe(false);
	});
});
