/*
 * Plays one way through the arena in a world of its own: a fighter is picked and saved, a rival is
 * challenged, and the result is closed. The history must then offer a replay in its first entry.
 */
import { expect, onTestFinished, test } from "vitest";
import { playGame } from "./playGame";

test("veteran names a fighter, and his duel in the arena is replayed", async () => {
	const game = await playGame({ path: "?view=ARENA_VIEW&role=veteran" });
	onTestFinished(game.close);
	const confirm = async () => {
		await game.tap("message_box_ui/btnConfirm");
		await game.rest();
	};
	await game.tap("own/portrait");
	await game.tap("choose_general_ui/confirm");
	await confirm();
	await game.tap("btn_save");
	await confirm();
	await game.tap("rival2/challenge");
	await game.tap("result_btn");
	await game.tap("sign_out_btn");
	await game.tap("btn_history");
	await game.place("arena_battles/listItem0/replay");
	expect(game.faults).toEqual([]);
});
