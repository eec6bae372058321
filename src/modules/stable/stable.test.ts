/*
 * Plays the stable through its screen against a test game: taps change the role, and the checks
 * read both the labels and the role's data. The game and the open view are shared variables that
 * entering sets, so a test has to enter before it uses the helpers for parts and presses. The last
 * test differs in that it calls the rules directly.
 */
import { expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { HorseTipsItem } from "#modules/tips/HorseTipsItem";
import { achievementHourExp, starsOf } from "#rules/stableRules";
import { powerOf } from "#sandbox/server/features/generals/power";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import type { HorsesRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";

const HOUR = 3_600_000;

let game: TestGame;
let view: SceneNode;

/**
 * The picker is opened as well, because the tests choose horses by its rows.
 */
async function enter(who: Partial<NewRole>) {
	game = await TestGame.enter(who);
	view = await game.open(V.STABLE_VIEW);
	await press("btnHorse");
}
const part = (path: string) => view.need(`screen/body/${path}`);
const press = (path: string) => game.tap(part(path));
/**
 * Rows count from 0 and bloodlines from 1, so bloodline 3 is found at listItem2.
 */
const row = (blood: number) =>
	`StableSelPanel/body/content/listItem${blood - 1}`;
const horse = (blood: number) => app.role.stable.getHorseByBloodId(blood);

it("unlocks a horse, trains, rushes and feeds it to its next step", async () => {
	await enter(VETERAN);
	await game.pass(3000);
	const { gold, fightForce } = app.role;
	await press(row(3));
	await press("lock/unlock");
	await press("actions/startTrainBtn");
	// The place is already taken by bloodline 3, so a second start has to end in the refusal.
	await press(row(1));
	await press("actions/startTrainBtn");
	expect(game.toasts).toContain("没有可用的训练位");

	await press(row(3));
	await press("actions/interactBtn");
	await game.confirm();
	expect(gold - app.role.gold).toBeGreaterThan(0);
	// One of the 25 daily rushes has been used up.
	expect(textOf(part("actions"), "rushLeft")).toBe("24/25");
	expect(horse(3)?.exp).toBeGreaterThan(10_000);

	await press("actions/btnEat");
	const panel = view.need("StableAddForagePanel/bg/body");
	await game.tap(panel.need("kinds/lowBtn/name"));
	// The button is held for two seconds of game time, long enough for the count to run into its
	// limit, which must be the number missing.
	game.screen.press(panel.need("counter/btnAdd"));
	await game.pass(2000);
	game.screen.release(panel.need("counter/btnAdd"));
	// One unit of this kind brings 10,000 experience, so a remainder of 25,000 would need 3 units.
	const missing = Math.ceil((horse(3)?.expLeft ?? 0) / 10_000);
	expect(textOf(panel, "counter/lbTimes")).toBe(String(missing));
	await game.tap(panel.need("btnBox/btnConfirm"));

	// The role starts with 120 units, and exactly the confirmed number may be gone.
	expect(Goods.getResourceNum(Kind.LOW_FORAGE)).toBe(120 - missing);
	// The step has changed the ident, yet the search by bloodline still finds the horse, and it
	// goes on training.
	expect(horse(3)).toMatchObject({ ident: 32, isTrain: true });
	expect(textOf(part(row(3)), "name")).toBe("白鹄·良马");
	await game.pass(1500);
	expect(app.role.fightForce).toBeGreaterThan(fightForce);
	expect(app.role.fightForce).toBe(powerOf(game.role));
});

it("buys a place and inspires; the buff and the growth outlast a restart", async () => {
	await enter(ELDER);
	const { gold, stable } = app.role;
	await press("values/posAddBtn");
	await game.confirm();
	expect([gold - app.role.gold, stable.horsePosNum]).toEqual([1000, 2]);
	await press(row(3));
	await press("actions/interactBuffBtn");
	await game.confirm();
	// Taken before the time jump, as the starting point for the growth measured after the new
	// log-in.
	const before = horse(1)?.exp ?? 0;
	const hourly = Number(textOf(part("values"), "hourly/lbVal"));

	await game.skip(2 * HOUR);
	await game.logInAgain();
	view = await game.open(V.STABLE_VIEW);
	// The buff is still shown with its strength, and a little under six hours remain after the two
	// that passed.
	expect(textOf(part("stage"), "buff")).toMatch(/1\.05.*05:59:/);
	expect(app.role.stable.curRushTrainNum).toBe(1);
	// Two hours at a strength of 1.05 should bring 2 × 1.05 = 2.1 times the hourly gain.
	expect(((horse(1)?.exp ?? 0) - before) / hourly).toBeCloseTo(2.1, 1);
});

it("shows a horse in the chat, where a tap explains it", async () => {
	await enter(ELDER);
	await press(row(1));
	await press("values/horseInfoBtn");
	const steps = game.view(V.STABLE_HORSE_VIEW).node;
	await game.tap(steps.need("bg/body/btnShare"));
	// Sharing first asks for a channel; its entry is searched in the whole scene because it lies
	// outside the view of steps.
	await game.tap(needed(game.screen.scene.search("channel_1")));
	app.ui.hideAll();

	const chat = await game.open(V.CHAT_VIEW);
	const line = needed(chat.search("msg_self"));
	await game.tap(line.need("paper/text"));
	const { node } = needed(game.screen.scene.all(HorseTipsItem)[0]);
	expect(textOf(node, "head/texts/res_name")).toBe(horse(1)?.name);
	expect(textOf(node, "head/texts/level")).toBe("4星");
});

it("joins the pieces of the achievement rate, and takes a step without experience as full", async () => {
	game = await TestGame.enter();
	// Each border is tested together with the number right after it, 3000 with 3001 and 5000 with
	// 5001, to show that the rate doesn't jump where two pieces meet.
	expect([2, 3000, 3001, 5000, 5001].map(achievementHourExp)).toEqual([
		1, 1800, 1800, 4200, 4200,
	]);
	// With starExp at 0 there is nothing to earn, so 0 experience has to count as all 3 stars.
	expect(starsOf({ row: { star: 3, starExp: 0 } as HorsesRow, exp: 0 })).toBe(
		3,
	);
});
