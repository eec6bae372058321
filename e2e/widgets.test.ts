/*
 * Tries buttons, lists and text boxes on a small page of their own, with a real browser's input.
 * All tests share that page and its `log`, and its faults are checked once, after it is closed.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import type { OpenGame } from "./openGame";
import { playGame } from "./playGame";

// Smaller than the game's own screen and twice as sharp: places must still agree.
const window = { size: { width: 1000, height: 562 }, sharpness: 2 };
let game: OpenGame;

beforeAll(async () => {
	game = await playGame({ path: "e2e/widgets/", ...window });
});
afterAll(async () => {
	await game.close();
	expect(game.faults).toEqual([]);
});

/**
 * Takes the entries out while returning them, so that the next test doesn't find them again.
 */
const log = () => game.page.evaluate<string[]>("log.splice(0)");

test("a tap clicks; a finger that leaves the button doesn't", async () => {
	await game.tap("button");
	// The button is 200 wide, so 300 sideways ends outside it wherever the drag begins.
	await game.drag("button", 300, 0);
	expect(await log()).toEqual(["button"]);
});

test("a list scrolls under the finger and the wheel, and a tap finds the row that is there now", async () => {
	await game.tap("listItem2");
	const before = await game.place("listItem2");
	await game.drag("listItem2", 0, 140);
	const after = await game.place("listItem2");
	expect(before.y - after.y).toBeGreaterThan(100 * after.scale);

	await game.page.mouse.wheel(0, 1200);
	// The browser doesn't wait for what a wheel does.
	const heightOfRow = async () => (await game.place("listItem12")).y;
	// Rows lie 70 apart, 60 and a gap of 10, so row 12 starts 840 below the first, beyond the 500
	// that the list shows.
	await expect.poll(heightOfRow).toBeLessThan(window.size.height);
	await game.tap("listItem12");
	expect(await log()).toEqual(["row 2", "row 12"]);
});

test("a text is written in the box that was tapped", async () => {
	await game.tap("name");
	// Five characters for a box that takes four: the last one is dropped.
	await game.page.keyboard.insertText("曹操孟德公");
	await game.page.keyboard.press("Enter");
	expect(await log()).toEqual(["曹操孟德"]);
	expect(await game.page.locator("input").count()).toBe(0);
});

test("the key that ends a composition doesn't end the text where the browser tells of it afterwards", async () => {
	await game.tap("name");
	const field = game.page.locator("input");
	// Browsers give key code 229 for a key that the input method handles.
	const ofComposition = { key: "Enter", keyCode: 229 };
	await field.dispatchEvent("keydown", ofComposition);
	expect(await field.count()).toBe(1);
	await game.page.keyboard.press("Enter");
	expect(await field.count()).toBe(0);
});
