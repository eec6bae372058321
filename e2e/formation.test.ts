/*
 * Drags a general out of cell 5 with the mouse, then brings one from the list into that cell with
 * a finger. The first half must succeed for the second, which needs the cell empty.
 */
import { expect, onTestFinished, test } from "vitest";
import { playGame } from "./playGame";

test("mouse and finger drag generals within the formation and into it", async () => {
	const game = await playGame({
		path: "?view=tab15&role=veteran",
		isPhone: true,
	});
	onTestFinished(game.close);
	const { page } = game;
	const grid = "formationInfoNode/listNode";
	await game.rest();

	// Off the grid, which takes him down.
	await game.drag(`${grid}/5/haveNode`, -600, 0);
	// Waiting for the empty cell proves that he is gone, and its middle is where the finger lets
	// go later.
	const to = await game.place(`${grid}/5/empty`);

	const from = await game.place("svList/listItem0/general");
	const device = await page.context().newCDPSession(page);
	const touch = (type: "touchStart" | "touchMove", x: number, y: number) =>
		device.send("Input.dispatchTouchEvent", { type, touchPoints: [{ x, y }] });
	await touch("touchStart", from.x, from.y);
	await touch("touchMove", from.x + 60, from.y);
	await touch("touchMove", to.x, to.y);
	await device.send("Input.dispatchTouchEvent", {
		type: "touchEnd",
		touchPoints: [],
	});
	await game.place(`${grid}/5/head`);
	expect(game.faults).toEqual([]);
});
