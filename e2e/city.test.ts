/*
 * Zooms the city with the wheel, then pinches it smaller with two fingers, and turns the screen
 * upright and back. The width of the map on the page serves as the measure of the zoom throughout.
 */
import { expect, onTestFinished, test } from "vitest";
import { playGame } from "./playGame";

test("wheel and fingers zoom the city, and a phone that is turned gets it back", async () => {
	const game = await playGame({
		path: "?view=MAIN_CITY_VIEW&role=veteran",
		isPhone: true,
	});
	onTestFinished(game.close);
	const { page } = game;
	const widthOfMap = async () => (await game.place("main_city_ui/map")).width;
	await game.rest();
	const atFirst = await widthOfMap();

	await page.mouse.move(667, 480);
	await page.mouse.wheel(0, -200);
	await expect.poll(widthOfMap).toBeGreaterThan(atFirst);
	const closer = await widthOfMap();

	const device = await page.context().newCDPSession(page);
	// Playwright's own touchscreen can only tap, so two fingers go through the DevTools protocol.
	// They lie at the same distance on both sides of x = 667, the middle of the 1334 wide window:
	// 200 gives 467 and 867.
	const touch = (type: "touchStart" | "touchMove", apart: number) =>
		device.send("Input.dispatchTouchEvent", {
			type,
			touchPoints: [-1, 1].map((side) => ({ x: 667 + side * apart, y: 480 })),
		});
	await touch("touchStart", 200);
	await page.waitForTimeout(500);
	for (const apart of [190, 175, 160]) await touch("touchMove", apart);
	await device.send("Input.dispatchTouchEvent", {
		type: "touchEnd",
		touchPoints: [],
	});
	const pinched = await widthOfMap();
	expect(pinched).toBeLessThan(closer);

	await page.setViewportSize({ width: 390, height: 844 });
	await page.getByText("请将手机横过来").waitFor();
	await game.rest();
	await page.setViewportSize({ width: 1334, height: 750 });
	await expect.poll(widthOfMap).toBeCloseTo(pinched);
	expect(game.faults).toEqual([]);
});
