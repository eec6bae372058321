/*
 * Builds small trees with Align in them and compares the boxes that come out, with y growing
 * upwards. Two tests measure against a detached parent, the last against the screen. Each test
 * gets a fresh TestScreen, closed afterwards.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Align } from "./Align";
import { Group } from "./Group";
import { instantiate } from "./jsx-runtime";
import { Label } from "./Label";
import { TestScreen } from "./testing";

let screen: TestScreen;
beforeEach(() => {
	screen = new TestScreen();
});
afterEach(() => screen.close());

// In a parent of 200 by 100, right 10 puts a node 40 wide at 200 - 10 - 40 = 150. Two opposite
// edges stretch it instead: 200 - 10 - 30 = 160. A scale of -2 counts as 80 wide.
test.each([
	[{ left: 10, bottom: 5 }, [10, 5, 40, 20]],
	[{ right: 10, top: 5 }, [150, 75, 40, 20]],
	[{ middleX: 0, middleY: -10 }, [80, 30, 40, 20]],
	[{ left: 10, right: 30, top: 0, bottom: 0 }, [10, 0, 160, 100]],
	[{ left: 10, scale: [-2, 1] as const }, [10, 40, 80, 20]],
	[{ left: 10, right: 10, scale: 0.5 }, [10, 45, 180, 10]],
])("%j", (fields, expected) => {
	const parent = instantiate(
		<Group size={[50, 50]} anchor={[0, 0]}>
			<Align size={[40, 20]} anchor={[0.2, 0.5]} y={50} {...fields} />
		</Group>,
	);
	// The tree is built at 50 by 50, so the expected boxes appear only if Align follows a later
	// resize.
	parent.resize(200, 100);
	const { x, y, width, height } = parent.nodes[0]?.boxInParent() ?? parent;
	expect([x, y, width, height].map(Math.round)).toEqual(expected);
});

test("a text that grows stays at its edge", () => {
	const parent = instantiate(
		<Group size={[200, 100]} anchor={[1, 1]}>
			<Label text="1" with={[<Align right={10} />]} />
		</Group>,
	);
	const label = parent.nodes[0]?.get(Label) as Label;
	label.text = "12345";
	const { x, width } = label.node.boxInParent();
	// With anchor 1, 1 the parent's right edge is at x 0, so a margin of 10 ends at -10.
	expect(x + width).toBeCloseTo(-10);
});

test("holds the edges of the screen from within a moved, scaled parent", () => {
	const panel = screen.show(
		<Group x={100} scale={0.5} size={[10, 10]}>
			<Align to="screen" size={[40, 20]} right={20} top={4} />
		</Group>,
	);
	const node = panel.nodes[0] ?? panel;
	// The parent's scale halves the margin too: 1334 - 20 * 0.5 - 40 * 0.5 = 1304.
	expect(node.boxInWorld()).toEqual({ x: 1304, y: 738, width: 20, height: 10 });
	screen.scene.fit(1000, 750);
	expect(node.boxInWorld().x).toBe(970);
	const align = node.get(Align) as Align;
	align.right = null;
	align.left = 0;
	panel.x = 0;
	align.alignNow();
	expect(node.boxInWorld().x).toBe(0);
	node.destroy();
	screen.scene.fit(900, 750);
});
