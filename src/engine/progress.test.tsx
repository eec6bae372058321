/*
 * Checks how a progress bar turns two numbers into a fill and a text, and how a slider turns a
 * finger's place into a part from 0 to 1.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Group } from "./Group";
import { Label } from "./Label";
import { ProgressBar } from "./ProgressBar";
import { Slider } from "./Slider";
import { Sprite } from "./Sprite";
import { TestScreen } from "./testing";

let screen: TestScreen;
beforeEach(() => {
	screen = new TestScreen();
});
afterEach(() => screen.close());

test.each([
	[0, 0, 1],
	[0, 5, 0],
	[3, 4, 0.75],
	[9, 4, 1],
	[-1, 4, 0],
	[5, 0, 1],
])("%d of %d fills %d", (value, most, part) => {
	const node = screen.show(
		<ProgressBar size={[100, 20]}>
			<Sprite name="bar" />
			<Label name="label" />
		</ProgressBar>,
	);
	node.get(ProgressBar)?.show(value, most);
	// The fill stays between 0 and 1, and a maximum of 0 counts as full; the text keeps the
	// numbers as given.
	expect(node.part("bar", Sprite).fill).toBe(part);
	expect(node.part("label", Label).text).toBe(`${value}/${most}`);
});

test("a slider follows the finger, and is silent when code moves it", () => {
	const node = screen.show(
		<Slider size={[200, 30]} anchor={[0, 0.5]} progress={0.5}>
			<Group name="knob" />
		</Slider>,
	);
	const slider = node.get(Slider) as Slider;
	const told: number[] = [];
	slider.onSlide((part) => told.push(part));
	// With an anchor of 0 this is the slider's left end.
	const { x, y } = node.toWorld({ x: 0, y: 0 });
	slider.progress = 0.1;
	expect([node.need("knob").x, told]).toEqual([20, []]);
	screen.press({ x: x + 50, y });
	screen.move({ x: x + 150, y: y + 90 });
	screen.move({ x: x + 900, y });
	screen.move({ x: x + 950, y });
	// 50 / 200 is 0.25. Leaving sideways doesn't stop the slide, and the last move tells nothing,
	// as the part stays 1.
	expect([node.need("knob").x, told]).toEqual([200, [0.25, 0.75, 1]]);
});
