/*
 * Drives buttons with a simulated finger and checks their look, their click handler and what
 * covers them. Each test shows its nodes on a new TestScreen, whose moves, presses and releases
 * run in the order written. Expectations read the sprite's path or what the handlers recorded.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Button } from "./Button";
import { InputBlocker } from "./InputBlocker";
import { Sprite } from "./Sprite";
import { TestScreen } from "./testing";

let screen: TestScreen;
beforeEach(() => {
	screen = new TestScreen();
});
afterEach(() => screen.close());

const looks = { normal: "a", hover: "b", pressed: "c", disabled: "d" };

test("looks as it is touched, hovered or closed", () => {
	const node = screen.show(
		<Button size={[100, 40]} looks={looks} with={[<Sprite path="a" />]} />,
	);
	const button = node.get(Button) as Button;
	const look = () => node.get(Sprite)?.path;
	const away = { x: 1, y: 1 };
	// The look is read after each step, so the order matters: a held button shows its hover look
	// while the finger is away and looks pressed again on its return.
	const seen = [
		() => screen.move(node),
		() => screen.press(node),
		() => screen.move(away),
		() => screen.move(node),
		() => screen.release(node),
		() => screen.move(away),
		() => {
			button.interactable = false;
		},
		() => screen.press(node),
	].map((step) => {
		step();
		return look();
	});
	expect(seen.join("")).toBe("bcbcbadd");
});

test("a tap means what the button did when the finger went down", () => {
	const done: string[] = [];
	const node = screen.show(<Button size={[100, 40]} />);
	const button = node.get(Button) as Button;
	// A new handler replaces the former one, as each completed tap adds just one entry.
	const mean = (what: string) => button.onClick(() => done.push(what));
	mean("the old");
	screen.press(node);
	// The handler changes while the finger is down, yet this release still runs the old one.
	mean("the new");
	screen.release(node);
	screen.tap(node);
	screen.press(node);
	mean("the last");
	// Letting go outside the button is no click, so "the last" comes from the tap that follows.
	screen.release({ x: 1, y: 1 });
	screen.tap(node);
	expect(done).toEqual(["the old", "the new", "the last"]);
});

test("a blocker keeps taps from what lies below it, while it is active", () => {
	let clicks = 0;
	const below = screen.show(<Button size={[100, 40]} />);
	below.get(Button)?.onClick(() => clicks++);
	const veil = screen.show(<InputBlocker size={[1334, 750]} />);
	screen.tap(below);
	expect(clicks).toBe(0);
	veil.active = false;
	screen.time.pass(1000);
	screen.tap(below);
	expect(clicks).toBe(1);
});
