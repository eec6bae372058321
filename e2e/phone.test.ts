/*
 * Tries what is special about a phone in one small touch window: the on-screen keyboard, a notch,
 * a lost drawing context and imprecise fingers. The tests share one game and build on each other,
 * so their order matters: the first opens the reply window, which the last ones close before the
 * mail window behind it.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import type { OpenGame } from "./openGame";
import { playGame } from "./playGame";

const size = { width: 667, height: 375 };
/** In CSS pixels: so far from its middle a finger hits a small button. */
const BESIDE = 20;
let game: OpenGame;

beforeAll(async () => {
	game = await playGame({
		path: "?view=ALL_MAIL_VIEW&role=elder",
		size,
		isPhone: true,
	});
});
afterAll(() => game.close());

test("a keyboard that takes half of the page leaves what is written as large as it was, and in sight", async () => {
	const { page } = game;
	await game.tap("btn_new");
	await game.tap("reply_ui/content_txt");
	const field = page.locator("textarea");
	const heightOf = async () => (await field.boundingBox())?.height;
	const before = await heightOf();
	await page.setViewportSize({ width: size.width, height: 180 });
	await game.rest();
	expect(await heightOf()).toBe(before);
	const surroundings = await field.evaluate((field) => {
		// The point lies one pixel outside the field's lower left corner. It yields no element if
		// it is out of the viewport, so finding the canvas there shows that the bottom of the
		// field is in sight.
		const { left, bottom } = field.getBoundingClientRect();
		return document.elementFromPoint(left - 1, bottom - 1)?.tagName;
	});
	expect(surroundings).toBe("CANVAS");
	// The following tests use the same page and need its full size back.
	await page.setViewportSize(size);
	await page.keyboard.press("Escape");
});

test("what stands at the edge follows a notch that changes sides", async () => {
	const turn = (left: number, right: number) =>
		game.page.evaluate(
			([left, right]) => {
				const { style } = document.documentElement;
				style.setProperty("--inset-left", `${left}px`);
				style.setProperty("--inset-right", `${right}px`);
			},
			[left, right],
		);
	const back = async () => (await game.place("close_btn")).x;
	const before = await back();
	// Only the left inset moves the button: 44 pixels shift it by 44, and with the notch on the
	// right it returns to its old place.
	await turn(44, 0);
	await expect.poll(back).toBe(before + 44);
	await turn(0, 44);
	await expect.poll(back).toBe(before);
});

test("pictures come back after the phone has taken the drawing context away", async () => {
	const { page } = game;
	await game.rest();
	let before = await page.screenshot();
	// On a busy machine the window still follows the notch.
	const stands = async () => {
		// Compares each picture with the one taken before it and keeps the newer, so that `before`
		// ends up as the picture that stood still.
		const last = before;
		before = await page.screenshot();
		return before.equals(last);
	};
	await page.waitForTimeout(500);
	await expect.poll(stands, { interval: 500, timeout: 10_000 }).toBe(true);
	const looksAsBefore = async () => (await page.screenshot()).equals(before);
	// The handle keeps one extension object for both calls, since a context lost through it is
	// restored through it as well.
	const card = await page.evaluateHandle(() =>
		document
			.querySelector("canvas")
			?.getContext("webgl2")
			?.getExtension("WEBGL_lose_context"),
	);
	await card.evaluate((card) => card?.loseContext());
	// Seeing the picture change first proves that the context was really lost; otherwise the last
	// check could pass on the old picture.
	await expect.poll(looksAsBefore).toBe(false);
	await card.evaluate((card) => card?.restoreContext());
	await expect.poll(looksAsBefore, { timeout: 30_000 }).toBe(true);
});

test.each([
	["reply_ui/btnClose", "reply_ui"],
	["close_btn", "all_mail_ui"],
])("%s is hit from beside", async (button, view) => {
	const { x, y } = await game.place(button);
	// Taps 20 pixels to the right of the button's middle, and the view must still close.
	await game.page.touchscreen.tap(x + BESIDE, y);
	await expect
		.poll(() => game.page.evaluate(`Boolean(__game.scene.search("${view}"))`))
		.toBe(false);
});
