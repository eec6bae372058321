import { expect, onTestFinished, test } from "vitest";
import { playGame } from "./playGame";

test("a player who comes back changes the account, mistypes its password, and enters the game", async () => {
	const game = await playGame();
	onTestFinished(game.close);
	const { keyboard } = game.page;
	// On a busy machine the page's word of the chosen server comes after its socket.
	await game.page.route(/\/vere5\/history/, async (route) => {
		await game.page.waitForTimeout(300);
		await route.continue();
	});
	const type = async (text: string, key: string) => {
		await keyboard.press("Control+A");
		await keyboard.type(text);
		await keyboard.press(key);
	};
	await game.tap("btnAccept");
	await game.place("new_role");
	await game.page.reload();

	await game.tap("notice_ui/bg/btnClose");
	await game.tap("change_account");
	await game.tap("btnAccount");
	const panel = "nodePSWLogin";
	await game.tap(`${panel}/row_account/account`);
	await type("veteran", "Tab");
	await type("wrong", "Enter");
	await game.place("HyperTextItem");
	// The button rests for a while after each try.
	await game.page.waitForTimeout(5000);
	await game.tap(`${panel}/row_password/password`);
	await type("veteran", "Enter");
	await game.tap("start");
	await game.place("main_city_ui");
	expect(game.faults).toEqual([]);
});
