import { expect, onTestFinished, test } from "vitest";
import { openGame } from "./openGame";

test("a newcomer gets from the first screen to his city, and finds it again", async () => {
	const game = await openGame();
	onTestFinished(game.close);

	await game.tap("btnAccept");
	await game.tap("map_node/shu");
	await game.tap("country_select/select");
	await game.tap("enter_game_btn");
	await game.place("leftTopBar/task_btn");

	await game.page.reload();
	await game.tap("notice_ui/btnClose");
	await game.tap("main_ui/start");
	await game.place("leftTopBar/task_btn");
	expect(game.faults).toEqual([]);
});
