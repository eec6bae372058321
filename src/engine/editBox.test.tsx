/*
 * Types into an EditBox through the simulated text field and checks events, label and field. A tap
 * opens the field and leaving closes it; between the two, the field stands in for the label. The
 * box is shown at half scale, which the expected places reflect. The log collects the three events
 * with their text, in order.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { EditBox } from "./EditBox";
import { Label } from "./Label";
import type { SceneNode } from "./SceneNode";
import { TestScreen } from "./testing";

let screen: TestScreen;
let node: SceneNode;
let box: EditBox;
let log: string[];

beforeEach(() => {
	screen = new TestScreen();
	node = screen.show(
		<EditBox scale={0.5} size={[224, 48]} placeholder="name" maxLength={4} />,
	);
	box = node.get(EditBox) as EditBox;
	log = [];
	for (const event of ["BEGAN", "CHANGED", "ENDED"] as const)
		node.on(EditBox[event], (text: string) => log.push(`${event} ${text}`));
});
afterEach(() => screen.close());

const shown = () => node.part("text", Label);

test("tells what the player types, up to its longest text", () => {
	screen.type(node, "赵云𠮷子龙");
	// The limit of 4 counts whole characters: the third one takes two UTF-16 units but counts
	// once.
	expect(log).toEqual(["BEGAN ", "CHANGED 赵云𠮷子", "ENDED 赵云𠮷子"]);
	expect([box.text, shown().text]).toEqual(["赵云𠮷子", "赵云𠮷子"]);
});

test("a handler that writes the text causes no second event", () => {
	box.onChange((text) => {
		box.text = Math.min(50, Number(text));
	});
	screen.tap(node);
	screen.field?.write("99");
	expect(screen.field?.text).toBe("50");
	// The handler has already put 50 into the field, so writing 50 again changes nothing and
	// raises no event.
	screen.field?.write("50");
	screen.field?.leave();
	expect(log).toEqual(["BEGAN ", "CHANGED 99", "ENDED 50"]);
});

test("the field lies over the label, also when the box moves", () => {
	screen.tap(node);
	expect(shown().node.active).toBe(false);
	// The box is 224 * 0.5 = 112 wide around x 667; the field is 100 wide around the same middle.
	const place = { x: 617, y: 363, width: 100, height: 24 };
	expect(screen.field).toMatchObject({ box: place, scale: 0.5 });
	node.x += 10;
	// The field takes its new place only as time passes, not when x is set.
	screen.time.pass(32);
	expect(screen.field?.box).toEqual({ ...place, x: 627 });
	screen.field?.leave();
	expect(shown().node.active).toBe(true);
});

test("shows the placeholder or dots, and opens only while it is enabled", () => {
	expect([shown().text, shown().node.opacity]).toEqual(["name", 130]);
	box.setFields({ password: true, text: "abc" });
	expect([shown().text, shown().node.opacity]).toEqual(["•••", 255]);
	box.enabled = false;
	screen.tap(node);
	expect(screen.field).toBeNull();
	box.enabled = true;
	screen.tap(node);
	node.destroy();
	// Destroying the box closes the field without an ENDED event, and the text set by code raised
	// no CHANGED.
	expect([screen.field, log]).toEqual([null, ["BEGAN abc"]]);
});
