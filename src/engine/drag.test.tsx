/*
 * Checks how one finger is shared between tapping, dragging a node and scrolling the list around
 * it. The setup puts a head that takes double taps and drags into a scrolling list, with a cell
 * beside it as the drop target. Handlers write to a shared log, and a node named "ghost" exists
 * only during a drag. Tests move the finger step by step, as the first direction decides who gets
 * it.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { middleOf } from "./boxes";
import { DoubleTap } from "./DoubleTap";
import { Draggable } from "./Draggable";
import { Group } from "./Group";
import { SceneNode } from "./SceneNode";
import { ScrollView } from "./ScrollView";
import { TestScreen } from "./testing";

let screen: TestScreen;
let list: ScrollView;
let head: SceneNode;
let log: string[];

/**
 * Looked up anew at each call, as the ghost comes and goes; null means that no drag is on.
 */
const ghost = () => screen.scene.find("ghost");

beforeEach(() => {
	screen = new TestScreen();
	const page = screen.show(
		<Group>
			<ScrollView name="list" size={[100, 200]}>
				<Group name="content" size={[100, 600]} anchor={[0.5, 1]}>
					<DoubleTap
						name="head"
						size={[80, 80]}
						y={-100}
						lock={1}
						with={[<Draggable axis="x" />]}
					/>
				</Group>
			</ScrollView>
			<Group name="cell" size={[80, 80]} x={200} y={40} />
		</Group>,
	);
	list = page.part("list", ScrollView);
	head = page.need("list/content/head");
	log = [];
	head
		.ensure(DoubleTap)
		.onSingle(() => log.push("single"))
		.onDouble(() => log.push("double"));
	head.ensure(Draggable).offer({
		ghost: () => new SceneNode("ghost"),
		targets: () => [page.need("cell")],
		onDrop: (target) => log.push(`drop on ${target?.label}`),
	});
});
afterEach(() => screen.close());

// The cell spans x 160 to 240 from the head, so 200 hits it and 400 drops on nothing. A drag by 30
// ends within the head's own box and tells nothing, not even a tap. A mostly upward drag goes to
// the list.
test.each([
	{ x: 200, y: 40, told: ["drop on cell"], scrolls: false },
	{ x: 400, y: 40, told: ["drop on undefined"], scrolls: false },
	{ x: 30, y: 0, told: [], scrolls: false },
	{ x: 10, y: 80, told: [], scrolls: true },
])("a drag by $x, $y in a list", ({ x, y, told, scrolls }) => {
	screen.drag(head, x, y);
	screen.time.pass(500);
	expect([log, list.scrollY > 0, ghost()]).toEqual([told, scrolls, null]);
});

test.each([
	{ way: "up out of the list", y: 250, told: ["drop on cell"] },
	{ way: "along the list", y: 20, told: [] },
	{ way: "down out of the list", y: -150, told: [] },
])("a finger that scrolls first and goes on $way", ({ y, told }) => {
	const page = screen.show(
		<Group>
			<ScrollView name="tray" size={[400, 100]} y={-200}>
				<Group name="content" size={[900, 100]}>
					<Group name="head" size={[80, 80]} with={[<Draggable axis="y" />]} />
				</Group>
			</ScrollView>
			<Group name="cell" size={[120, 120]} x={-100} y={50} />
		</Group>,
	);
	const tray = page.part("tray", ScrollView);
	Object.assign(tray, { horizontal: true, vertical: false });
	// The content is 900 wide in a view of 400, so 250 is half of the 500 to scroll and puts the
	// head in the middle.
	tray.scrollTo({ x: 250 });
	const draggable = page.part("tray/content/head", Draggable);
	draggable.liftOutOf(tray.node);
	draggable.offer({
		ghost: () => new SceneNode("ghost"),
		// Searched within this page, because the page from the setup has a "cell" too.
		targets: () => [page.need("cell")],
		onDrop: (target) => log.push(`drop on ${target?.label}`),
	});
	const { x, y: low } = middleOf(draggable.node.boxInWorld());
	screen.press({ x, y: low });
	// Mostly sideways, so the tray takes the finger first and scrolls by 20, from 250 to 270.
	screen.move({ x: x - 20, y: low + 10 });
	const { scrollX } = tray;
	screen.move({ x: x - 100, y: low + y });
	expect(scrollX).toBe(270);
	// Leaving the tray towards the cell shows a ghost and stops the scrolling. Staying inside, or
	// leaving on the side away from the cell, goes on scrolling.
	expect([ghost() !== null, tray.scrollX === scrollX]).toEqual(
		told.length ? [true, true] : [false, false],
	);
	const cell = middleOf(page.need("cell").boxInWorld());
	screen.release(told.length ? cell : { x: x - 100, y: low + y });
	expect([log, ghost()]).toEqual([told, null]);
});

test("a finger that scrolls a column first drags once it leaves it towards the cell", () => {
	head.ensure(Draggable).liftOutOf(list.node);
	const { x, y } = middleOf(head.boxInWorld());
	screen.press({ x, y });
	screen.move({ x: x + 10, y: y + 30 });
	const { scrollY } = list;
	// 30 sideways is still inside the list, which reaches 50 from its middle, so it scrolls on
	// without a ghost.
	screen.move({ x: x + 30, y: y + 60 });
	expect([scrollY > 0, list.scrollY > scrollY, ghost()]).toEqual([
		true,
		true,
		null,
	]);
	const cell = screen.scene.search("cell") as SceneNode;
	screen.move(cell);
	screen.release(cell);
	expect([log, ghost()]).toEqual([["drop on cell"], null]);
});

test("the ghost follows the finger, and goes with the dragged node", () => {
	screen.press(head);
	screen.move({ x: 50, y: 375 });
	expect(ghost()?.x).toBe(50);
	// The finger is still down here: the drag ends with its node, and no drop is told.
	head.destroy();
	expect([ghost(), log]).toEqual([null, []]);
});

// In the last row the taps come at 0, 100, 200, 300 and 1300 ms. The first two make the double,
// the next two add nothing, and the fifth is a single again.
test.each([
	{ pauses: [300], told: ["single"] },
	{ pauses: [300, 300], told: ["single", "single"] },
	{ pauses: [100, 100, 100, 1000, 300], told: ["double", "single"] },
])("taps with pauses of $pauses are $told", ({ pauses, told }) => {
	for (const pause of pauses) {
		screen.tap(head);
		screen.time.pass(pause);
	}
	expect(log).toEqual(told);
});
