/*
 * Checks where a Layout puts its children and what size it takes from them. Trees are shown on a
 * fresh screen, and `places` turns the box of each active child into distances from its parent's
 * left and top edge. After a change the tests let time pass or call `updateNow`, as the new places
 * are not there at once.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { clock } from "./clock";
import { Label } from "./Label";
import { Layout } from "./Layout";
import { SceneNode } from "./SceneNode";
import { TestScreen } from "./testing";

let screen: TestScreen;
beforeEach(() => {
	screen = new TestScreen();
});
afterEach(() => screen.close());

/** Distances of the active children from the left and the top of their parent. */
const places = (node: SceneNode) =>
	node.nodes
		.filter((child) => child.active)
		.map((child) => {
			// The box is told from the parent's anchor with y going up, so the parent's share on
			// that side is added. In a parent 100 high with anchor 0.8, a child 10 high at y -35
			// gives 20 + 35 - 10 = 45.
			const { x, y, height } = child.boxInParent();
			return [
				x + node.anchorX * node.width,
				(1 - node.anchorY) * node.height - y - height,
			];
		});

const box = (width: number, height: number, more: object = {}) => (
	<Layout size={[width, height]} {...more} />
);
const three = [box(20, 10), box(30, 20, { anchor: [0, 1] }), box(40, 30)];

// Grid rows keep the widths of their children and are as high as the tallest. In the last case the
// third child would reach 80 + 40 = 120, past the edge at 90, so it opens a second row at 10 + 20
// + 10 = 40.
test.each([
	[
		{},
		[
			[0, 45],
			[20, 40],
			[50, 35],
		],
	],
	[
		{ gap: 5, align: "right", valign: "top" },
		[
			[0, 0],
			[25, 0],
			[60, 0],
		],
	],
	[
		{ direction: "column", gap: 5, padding: [0, 8, 20, 0] },
		[
			[30, 8],
			[25, 23],
			[20, 48],
		],
	],
	[
		{ direction: "column", align: "left", valign: "bottom" },
		[
			[0, 40],
			[0, 50],
			[0, 70],
		],
	],
	[
		{ direction: "grid", columns: 2, gap: [2, 4] },
		[
			[0, 0],
			[22, 0],
			[0, 24],
		],
	],
	[
		{ direction: "grid", columns: 2, align: "center", centersLast: true },
		[
			[25, 0],
			[45, 0],
			[30, 20],
		],
	],
	[
		{ direction: "grid", gap: 10, padding: 10 },
		[
			[10, 10],
			[40, 10],
			[10, 40],
		],
	],
] as const)("%j", (fields, expected) => {
	const node = screen.show(
		<Layout size={[100, 100]} anchor={[0.3, 0.8]} {...fields}>
			{three}
		</Layout>,
	);
	// Anchors such as 0.3 bring rounding errors, so the places are compared as nearly equal.
	expect(places(node)).toEqual(
		expected.map(([x, y]) => [expect.closeTo(x), expect.closeTo(y)]),
	);
});

test("follows changes before the next frame, and takes the size of its content", () => {
	const node = screen.show(
		<Layout hug="both" gap={10}>
			{three}
			<Label name="text" text="a" />
		</Layout>,
	);
	const [first, second, third] = node.nodes as [
		SceneNode,
		SceneNode,
		SceneNode,
	];
	const text = node.need("text");
	const before = node.width;
	// 20 + 30 + 40 and three gaps of 10 make 120; the height is that of the tallest child.
	expect([node.width, node.height]).toEqual([120 + text.width, text.height]);
	text.get(Label)?.setFields({ text: "longer" });
	second.active = false;
	third.siblingIndex = 0;
	first.scale.x = -2;
	expect(node.width).toBe(before);
	screen.time.pass(16);
	// The inactive child takes neither room nor a gap, and a scale of -2 counts as 2: 40 + 10 + 40
	// + 10 = 100 before the text.
	expect(node.width).toBe(100 + text.width);
	expect(places(node).map(([x]) => x)).toEqual([0, 50, 100]);
	first.destroy();
	node.get(Layout)?.updateNow();
	expect(node.width).toBe(50 + text.width);
});

test("an outer layout sees the size of an inner one in the same frame", () => {
	const node = screen.show(
		<Layout hug="width">
			<Layout name="inner" hug="width" />
			{box(10, 10)}
		</Layout>,
	);
	const added = new SceneNode();
	added.resize(70, 10);
	node.need("inner").addChild(added);
	screen.time.pass(16);
	expect(node.width).toBe(80);
	// The outer layout has no height, so a box 10 high in its middle begins 5 above its top.
	expect(places(node)).toEqual([
		[0, 0],
		[70, -5],
	]);
});

test("follows what changes within a frame before that is drawn", () => {
	const node = screen.show(<Layout hug="width">{three}</Layout>);
	const stop = clock.onFrame(() => {
		node.nodes[0]?.resize(70, 10);
	});
	screen.time.pass(16);
	stop();
	expect(places(node)[1]?.[0]).toBe(70);
});

test("switched off it leaves its children where they are", () => {
	const node = screen.show(<Layout size={[100, 100]}>{three}</Layout>);
	const layout = node.get(Layout) as Layout;
	const [first] = node.nodes as [SceneNode];
	layout.enabled = false;
	first.x = 7;
	node.resize(300, 300);
	screen.time.pass(32);
	expect(first.x).toBe(7);
	layout.enabled = true;
	screen.time.pass(16);
	// The left edge is now at -150, and the middle of a child 20 wide lies 10 further in.
	expect(first.x).toBe(-140);
});
