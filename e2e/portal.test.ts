/*
 * Plays a purchase through the portal page that surrounds the game: it accepts, starts, closes
 * four windows and then orders gold.
 */
import { expect, onTestFinished, test } from "vitest";
import { playGame } from "./playGame";

test("the page around the game lists the servers, lets the player in and takes his order", async () => {
	const game = await playGame({ path: "operator/portal" });
	onTestFinished(game.close);
	const gold = () => game.page.evaluate<number>("__game.app.role.gold");
	await game.tap("btnAccept");
	await game.tap("start");
	for (let picture = 0; picture < 3; picture++) {
		await game.tap("patface_ui/btn_close");
		await game.rest();
	}
	await game.tap("vip_butler/btnClose");
	const before = await gold();

	await game.tap("gold_btn");
	await game.tap("pay_confirm_ui/btnConfirm");
	await game.tap("tier1/btnBuy");
	await game.page.getByRole("button", { name: "确认" }).click();
	// The gold comes some time after the click, so the value is polled: with 1000 before, it has
	// to reach exactly 1300.
	await expect.poll(gold).toBe(before + 300);
	expect(game.faults).toEqual([]);
});
