/*
 * Plays the posters of the main city against the sandbox server: their order, where they lead and
 * the tick that leaves one out, then how they share the screen with the butler and with windows
 * the player opens. Each test opens the city and lets a second of game time pass before it looks
 * at what is on show.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { ELDER } from "#sandbox/server/readyRoles";
import { openView } from "#utils/ui";
import { arrive } from "../../../tools/test/arrive";
import { TestGame } from "../../../tools/test/TestGame";

it("shows the pictures in turn, leads on, and leaves out the one that was ticked", async () => {
	const game = await TestGame.enter({ level: 30 }, { hasPosters: true });
	vi.spyOn(SDKMgr.instance, "getPlatform").mockReturnValue("dovi");
	vi.spyOn(app.guide, "needStartGuide").mockReturnValue(false);
	// Looks the view up at each call, because the poster on show changes as others are closed.
	const poster = () => game.view(V.PATFACE_VIEW).node.need("bg");
	const shown = () => poster().part("spr_pic", Sprite).path;

	await game.open(V.MAIN_CITY_VIEW);
	await game.pass(1000);
	expect(shown()).toContain("first_recharge");
	await game.tap(poster().need("toggle_notShowToday"));
	await game.tap(poster().need("btn_close"));
	// Whoever changes his mind sees it again.
	await game.tap(poster().need("toggle_notShowToday"));
	// The second tap takes the tick back, so this poster stays in the run.
	await game.tap(poster().need("toggle_notShowToday"));
	// One tap does two things: it opens the activity view and brings up the next poster, the
	// survey.
	await game.tap(poster().need("spr_pic"));
	expect(shown()).toContain("survey");
	expect(app.ui.getView(V.COLORFUL_ACTIVITY_VIEW)).toBeTruthy();
	await game.tap(poster().need("btn_close"));
	// The survey was the last in the run.
	expect(app.ui.getView(V.PATFACE_VIEW)).toBeFalsy();

	app.ui.hideAll();
	game.world.cut();
	await arrive(game.world);
	await game.open(V.MAIN_CITY_VIEW);
	await game.pass(1000);
	// After the role has come back, the ticked first_recharge is left out and the run begins with
	// star_box, whose tick was taken back.
	expect(shown()).toContain("star_box");
});

it("lets the butler wait until it has gone", async () => {
	runtime.pose({ kind: "browser", os: "windows" });
	// The pose outlives the test unless it is reset.
	onTestFinished(() => runtime.pose());
	const game = await TestGame.enter(ELDER, { hasPosters: true });
	await game.open(V.MAIN_CITY_VIEW);
	const shown = async () => {
		await game.pass(1000);
		const greetings = [V.VIP_MANAGEMENT, V.PATFACE_VIEW];
		return greetings.filter((id) => app.ui.getView(id));
	};
	// The butler is due as well but comes only when the poster has been hidden.
	expect(await shown()).toEqual([V.PATFACE_VIEW]);
	app.ui.hide(V.PATFACE_VIEW);
	expect(await shown()).toEqual([V.VIP_MANAGEMENT]);
});

// Each row gives the pause between the two deeds and whether the player's window comes after the
// news.
it.each([
	["long before", 1000, false],
	["right before", 0, false],
	["right after", 0, true],
])(
	"waits until the player has closed what he opens %s the news",
	async (_when, pause, isLate) => {
		const game = await TestGame.enter({ level: 30 }, { hasPosters: true });
		vi.spyOn(SDKMgr.instance, "getPlatform").mockReturnValue("dovi");
		vi.spyOn(app.guide, "needStartGuide").mockReturnValue(false);
		const { patFace } = app.role;
		// Silences the check made on opening the city, so no poster comes before the deeds. The
		// real method is back before the second deed calls it.
		const news = vi.spyOn(patFace, "checkShowPatface").mockReturnValue();
		await game.open(V.MAIN_CITY_VIEW);
		news.mockRestore();
		const deeds = [
			() => openView(V.ALL_MAIL_VIEW),
			() => patFace.checkShowPatface(),
		];
		for (const deed of isLate ? deeds.toReversed() : deeds) {
			deed();
			if (pause) await game.pass(pause);
		}
		await game.pass(1000);
		expect(app.ui.getView(V.ALL_MAIL_VIEW)).toBeTruthy();
		expect(app.ui.getView(V.PATFACE_VIEW)).toBeFalsy();
		// The poster was held back, not dropped: it appears once the mail is closed.
		app.ui.hide(V.ALL_MAIL_VIEW);
		await game.pass(1000);
		expect(app.ui.getView(V.PATFACE_VIEW)).toBeTruthy();
	},
);
