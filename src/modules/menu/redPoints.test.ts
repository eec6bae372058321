import { expect, it, onTestFinished, vi } from "vitest";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { PageFrame } from "#engine/PageFrame";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { VETERAN } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";

const LEARNER = { level: 45 };

// It would put an element into the page.
vi.spyOn(PageFrame.prototype, "onEnable").mockReturnValue();

it.each([
	["task_btn", LEARNER, ["btnDraw"]],
	["btnActive", VETERAN, ["checkin/btn", "signBox/btn"]],
	["btnDaily", LEARNER, ["jars", "jar0", "jar1", "jar2"]],
	["btnSevenDayReward", VETERAN, ["btnTake"]],
	["btnEmperorEdict", VETERAN, ["btn_onekey_reward"]],
	["btnEightMatrix", VETERAN, ["btnOpen"]],
	["btnSupremacy", { level: 150 }, ["first/take_btn"]],
	["btnRechargeGift", VETERAN, ["reward_btn", "reward_btn"]],
	["btnVipReward", VETERAN, []],
])("%s is red until all is done behind it", async (name, role, taps) => {
	const game = await TestGame.enter(role);
	onTestFinished(() => game.close());
	await game.open(V.MAIN_CITY_VIEW);
	const button = game.view(V.MENU_VIEW).node.search(name) as SceneNode;
	const isRed = () => button.active && button.need("red_point").active;
	const see = (path: string): SceneNode =>
		path
			.split("/")
			.reduce<SceneNode>(
				(node, name) => node.search(name) ?? node,
				game.screen.scene,
			);
	expect(isRed()).toBe(true);
	await game.tap(button);
	for (const tap of taps) {
		expect(isRed()).toBe(true);
		await game.pass(1500);
		await game.tap(see(tap));
	}
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await game.pass(1500);
	expect(isRed()).toBe(false);
});
