/*
 * Drives a ScrollView with scripted fingers and a clock turned by hand, and checks its offset,
 * events and bar. Before each test a view of 200 by 300 gets a content 1000 units high, so the
 * offset runs from 0 at the top to 700 at the bottom. drag() sends touches through the router, and
 * log collects what the view and its content tell, in order.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Button } from "./Button";
import { Group } from "./Group";
import { HandTime } from "./HandTime";
import { instantiate } from "./jsx-runtime";
import { Scene, SceneNode } from "./SceneNode";
import { ScrollView } from "./ScrollView";
import { TouchRouter } from "./TouchRouter";

let time: HandTime;
let scene: Scene;
let router: TouchRouter;
let view: SceneNode;
let scroll: ScrollView;
let log: string[];

beforeEach(() => {
	time = HandTime.take();
	scene = new Scene(1334, 750);
	router = new TouchRouter(scene);
	view = instantiate(
		<ScrollView name="list" x={200} y={200} size={[200, 300]}>
			<Button name="content" size={[200, 1000]} anchor={[0.5, 1]} />
		</ScrollView>,
	);
	scene.addChild(view);
	scroll = view.get(ScrollView) as ScrollView;
	// Comes before the listeners, so log holds nothing of this first placement.
	scroll.scrollToTop();
	log = [];
	for (const event of ["BEGAN", "ENDED", "TO_TOP", "TO_BOTTOM"] as const)
		view.on(ScrollView[event], () => log.push(event));
	view.need("content").on(Button.CLICK, () => log.push("CLICK"));
});
afterEach(() => scene.destroy());

/**
 * Moves the finger in four equal steps of 16 ms each; the time that passes gives the drag the
 * speed with which the content glides on.
 */
function drag(from: number, to: number) {
	router.start(1, 200, from);
	for (let i = 1; i <= 4; i++) {
		time.pass(16);
		router.move(1, 200, from + ((to - from) * i) / 4);
	}
	router.end(1, 200, to);
}

test("a drag scrolls, glides on and comes to rest; a tap clicks", () => {
	drag(100, 200);
	// y points up: a finger going from 100 to 200 pushes the content up, and the offset grows by
	// 100.
	expect(scroll.offset.y).toBeCloseTo(100);
	time.pass(3000);
	expect(scroll.offset.y).toBeGreaterThan(150);
	expect(log).toEqual(["BEGAN", "ENDED"]);
	// Four units still count as a tap, so the content's button is clicked; the long drag before
	// gave it no click.
	drag(200, 204);
	expect(log).toEqual(["BEGAN", "ENDED", "CLICK"]);
});

test("pulled beyond its edge the content comes back", () => {
	drag(300, 100);
	expect(scroll.offset.y).toBeLessThan(0);
	time.pass(1000);
	expect(scroll.offset.y).toBeCloseTo(0);
	// Coming back to the edge isn't told as TO_TOP.
	expect(log).toEqual(["BEGAN", "ENDED"]);
});

test("moves to a place, at once or in time", () => {
	expect(scroll.largestOffset).toEqual({ x: 0, y: 700 });
	scroll.scrollToRatio(0.5);
	expect([scroll.offset.y, scroll.ratio]).toEqual([350, 0.5]);
	scroll.scrollToBottom(0.5);
	// Half of the 0.5 seconds; the 300 ms that follow go past the end.
	time.pass(250);
	expect(scroll.offset.y).toBeGreaterThan(350);
	expect(scroll.offset.y).toBeLessThan(700);
	time.pass(300);
	expect(scroll.ratio).toBe(1);
	router.wheel(200, 200, -100);
	expect(scroll.offset.y).toBe(640);
});

test("a finger that rests before it leaves lets nothing glide on", () => {
	router.start(1, 200, 100);
	router.move(1, 200, 200);
	// After this rest the speed of the last move no longer counts.
	time.pass(500);
	router.end(1, 200, 200);
	expect(log).toEqual(["BEGAN", "ENDED"]);
	time.pass(500);
	expect(scroll.offset.y).toBeCloseTo(100);
});

test("content that shrinks or was caught outside comes back to its edge", () => {
	scroll.scrollToBottom();
	scroll.content.height = 400;
	// 400 - 300 = 100 is the new largest offset, and the view is there without any time passing.
	expect(scroll.offset.y).toBe(100);
	scroll.content.height = 200;
	expect([scroll.offset.y, scroll.hasMore]).toEqual([0, false]);
	drag(300, 100);
	time.pass(50);
	// Catches the content on its way back and lets go without moving it. This counts as a scroll
	// of its own, hence two BEGAN and two ENDED, and the return must still finish.
	router.start(1, 200, 200);
	expect(scroll.offset.y).toBeLessThan(-1);
	router.end(1, 200, 200);
	time.pass(400);
	expect(scroll.offset.y).toBeCloseTo(0);
	expect(log.filter((l) => l === "BEGAN")).toHaveLength(2);
	expect(log.filter((l) => l === "ENDED")).toHaveLength(2);
});

test("the bar tells how much there is and where, and hides when all fits", () => {
	const bar = new SceneNode("bar");
	view.addChild(bar);
	const place = () => {
		const { y, height } = bar.boxInParent();
		return [y + height, height].map(Math.round);
	};
	// The room is 300 - 2 × 4 = 292 and the length 292 × 300 / 1000 = 87.6. The view's upper edge
	// is at 150, so the bar starts at 146; at the bottom it lies 204.4 lower.
	expect(place()).toEqual([146, 88]);
	scroll.scrollToBottom();
	expect(place()).toEqual([-58, 88]);
	scroll.content.height = 300;
	expect(bar.active).toBe(false);
});

test("a list that nothing has come for yet shows no bar", () => {
	const list = instantiate(
		<ScrollView size={[200, 300]}>
			<Group name="bar" />
		</ScrollView>,
	);
	scene.addChild(list);
	expect(list.need("bar").active).toBe(false);
});

test("a scaled view scrolls like another one", () => {
	view.scale.set(0.5);
	scroll.scrollToBottom();
	// The offset is in the view's own units, so the scale doesn't halve it.
	expect([scroll.offset.y, scroll.ratio]).toEqual([700, 1]);
});

test("a child is revealed by the shortest way", () => {
	const rows = [-50, -450, -950].map((y) => {
		const row = new SceneNode();
		row.setAnchor(0.5, 0.5);
		row.resize(200, 100);
		row.y = y;
		return view.need("content").addChild(row);
	}) as [SceneNode, SceneNode, SceneNode];
	const reveal = (index: 0 | 1 | 2) => {
		scroll.scrollToShow(rows[index]);
		return scroll.offset.y;
	};
	// From the content's top the rows span 0 to 100, 400 to 500 and 900 to 1000. Going down, a
	// row's end meets the window's end: 500 - 300 = 200. Going up, its start meets the window's
	// start: 400.
	expect([reveal(0), reveal(1), reveal(2)]).toEqual([0, 200, 700]);
	expect([reveal(1), reveal(1), reveal(0)]).toEqual([400, 400, 0]);
});
