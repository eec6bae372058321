/*
 * Follows a finger on a button that also has a LongPress and logs which of their handlers run. A
 * press gives either a click or a begin with repeats and one end, depending on how long it lasts.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Button } from "./Button";
import { LongPress } from "./LongPress";
import type { SceneNode } from "./SceneNode";
import { TestScreen } from "./testing";

let screen: TestScreen;
let node: SceneNode;
let log: string[];

beforeEach(() => {
	screen = new TestScreen();
	node = screen.show(
		<Button size={[50, 50]} with={[<LongPress interval={0.2} />]} />,
	);
	log = [];
	node.get(Button)?.onClick(() => log.push("click"));
	node
		.get(LongPress)
		?.onBegin(() => log.push("begin"))
		.onRepeat(() => log.push("again"))
		.onEnd(() => log.push("end"));
});
afterEach(() => screen.close());

test("a short press clicks, a long one repeats until the finger leaves", () => {
	screen.press(node);
	screen.time.pass(400);
	screen.release(node);
	screen.time.pass(1000);
	// Emptying the log with `splice` lets the next press be checked alone.
	expect(log.splice(0)).toEqual(["click"]);
	screen.press(node);
	screen.time.pass(950);
	screen.release(node);
	screen.time.pass(1000);
	// The long press begins after more than 400 ms, then repeats every 200 ms, and its release
	// gives no click.
	expect(log).toEqual(["begin", "again", "again", "end"]);
});

test("repeats nothing while the finger is beside the node", () => {
	screen.press(node);
	screen.time.pass(750);
	screen.move({ x: 0, y: 0 });
	screen.time.pass(1000);
	// Leaving the node halts the repeats but does not end the press.
	expect(log).toEqual(["begin", "again"]);
	screen.move(node);
	screen.time.pass(200);
	expect(log).toEqual(["begin", "again", "again"]);
});

test("ends on a cancel and with the node, and never begins beside it", () => {
	screen.press(node);
	screen.time.pass(600);
	screen.touches.cancel(1);
	expect(log.splice(0)).toEqual(["begin", "end"]);
	screen.press(node);
	screen.time.pass(600);
	node.active = false;
	node.active = true;
	// Switching the node off ends the press once; switching it on doesn't begin another, though
	// the finger is still down.
	expect(log.splice(0)).toEqual(["begin", "end"]);
	screen.touches.cancel(1);
	screen.press(node);
	screen.move({ x: 0, y: 0 });
	screen.time.pass(1000);
	screen.release({ x: 0, y: 0 });
	expect(log).toEqual([]);
});
