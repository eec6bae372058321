/*
 * Checks from the player's side that screens listed in closedScreens can't be reached: first that
 * the ways to them are hidden, then that going there anyway gives a toast and no view. Each case
 * plays in a game of its own.
 */
import { beforeEach, expect, test } from "vitest";
import { BuildEnum } from "#core/enum/BuildEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { ELDER } from "#sandbox/server/readyRoles";
import { openTab, openView } from "#utils/ui";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;

// A fresh game for each case, so toasts and open views of an earlier one can't be counted.
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
});

test("closed tabs and building functions are not offered", async () => {
	const tabs = app.staticData.mainCityDialogConfig.getMenus(
		MOUDLE_TYPE.MOUDLE_TECHNOLOGY,
	);
	// Compares the order too, and fails if a closed tab such as the conscription one appears.
	expect(tabs).toEqual([7, 91, 17]);

	app.role.mainCity.showBuildLevelView(BuildEnum.MAIN_CITY);
	await game.pass(700);
	const functions = game
		.view(V.BUILD_LEVEL_UP_VIEW)
		.node.need("bg/functions")
		.nodes.filter(({ active }) => active);
	// Hidden functions stay among the nodes but are inactive, hence the filter before the labels
	// are read.
	expect(functions.map((one) => one.part("text", Label).text)).toEqual([
		"官爵",
	]);
});

// The steps are wrapped in functions because the game exists only after beforeEach. Two rows share
// a view id, so the title tells them apart by index.
test.each<[string, () => void]>([
	[V.NATION_MAIN_VIEW, () => openView(V.NATION_MAIN_VIEW)],
	[
		V.COMMON_VIEW,
		() => app.ui.showMoudle(MOUDLE_TYPE.MOUDLE_TECHNOLOGY_CONSCRIPT),
	],
	[V.COMMON_VIEW, () => openTab(MOUDLE_TYPE.MODULE_WORK_SHOP)],
])(
	"any other way to a closed screen ends in a toast (%#)",
	async (view, go) => {
		go();
		await game.pass(700);
		expect(game.toasts).toEqual([expect.stringContaining("暂未开放")]);
		// Looking up a view that isn't open throws, so the call is wrapped for expect to catch it.
		expect(() => game.view(view)).toThrow("not open");
	},
);
