/*
 * Checks which part of a picture a covering Sprite shows, and what is visible while another one
 * loads. The test screen's pictures are 64 by 64 and arrive once time.live has run.
 */
import type { Sprite as Picture } from "pixi.js";
import { expect, onTestFinished, test } from "vitest";
import { Sprite } from "./Sprite";
import { TestScreen } from "./testing";

// For 30 by 40 the full height stays and 64 × 3/4 = 48 of the width, starting at (64 - 48) / 2 =
// 8. For 80 by 20 a strip of 16 remains, starting at 24.
test.each([
	[
		[30, 40],
		[8, 0, 48, 64],
	],
	[
		[80, 20],
		[0, 24, 64, 16],
	],
])(
	"a square picture that covers a node of %j keeps its proportions",
	async (size, shown) => {
		const screen = new TestScreen();
		onTestFinished(() => screen.close());
		const node = screen.show(
			<Sprite path="head" size={size as [number, number]} cover />,
		);
		await screen.time.live(1);
		const [{ texture, width, height }] = node.children as [Picture];
		const { frame } = texture;
		expect([frame.x, frame.y, frame.width, frame.height]).toEqual(shown);
		expect([width, height]).toEqual(size);
	},
);

test("shows nobody else while the picture that replaces another is on its way", async () => {
	const screen = new TestScreen();
	onTestFinished(() => screen.close());
	const node = screen.show(<Sprite path="head" size={[64, 64]} />);
	await screen.time.live(1);
	const sprite = node.ensure(Sprite);
	// A new path keeps the old picture until the next has come, while replaceBy() drops it at
	// once.
	sprite.path = "ground";
	expect(sprite.texture).not.toBeNull();
	await screen.time.live(1);
	sprite.replaceBy("other");
	expect(sprite.texture).toBeNull();
	await screen.time.live(1);
	expect(sprite.texture).not.toBeNull();
});
