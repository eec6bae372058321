/*
 * Raises technologies in the opened tab against a sandbox server, by the single button and by the
 * one-key run. The helpers share the game and the tab's body, which have to be set before a tap.
 * Late, withheld or missing answers check that a run goes on, stops or explains itself, and that
 * the client's power agrees with the server's.
 */
import { expect, it } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { powerOf } from "#sandbox/server/features/generals/power";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import { textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;
let tab: SceneNode;

async function enter(who: Partial<NewRole>) {
	game = await TestGame.enter(who);
	tab = (await game.openTab(MOUDLE_TYPE.MOUDLE_TECHNOLOGY)).need("body");
}
/**
 * The sum over the loaded technologies, so one rise of one of them adds exactly 1; the navy is not
 * among them.
 */
const levels = () =>
	[...app.role.tech.techs.values()].reduce(
		(sum, { techLevel }) => sum + techLevel,
		0,
	);
const press = (name: string) => game.tap(tab.need(`RightTechInfo/${name}`));
const pick = (path: string) =>
	game.tap(tab.need(`storeContents/content/${path}`));

it("raises a technology for merit, and refuses without merit or at one-key", async () => {
	await enter({ level: 9 });
	// Pays away whatever the new role owns, to reach exactly 0.
	game.role.pay({ type: Kind.MILITARY, num: game.role.amount(Kind.MILITARY) });
	await game.pass(100);
	await press("up_level");
	await press("one_key_up_level");
	expect(game.toasts).toEqual(["军功不足", "VIP4或主城100级后可使用一键升级"]);

	game.role.gain({ type: Kind.MILITARY, num: 25 });
	await game.pass(100);
	await press("up_level");
	// Of 25 merit 5 are left, so the first level has cost 20.
	expect(app.role.geste).toBe(5);
	expect(textOf(tab, "RightTechInfo/level/now")).toBe("1级");
	expect(textOf(tab, "RightTechInfo/effect/now")).toBe("+12");
	expect(app.role.tech.forceValue).toBe(12);
});

it("opens a formation's place, and lets one key bring all to the building's cap", async () => {
	await enter(VETERAN);
	// Without this message the client has to work out the formations' new level from the rise
	// alone.
	game.world.withhold(P.S_2_C_ALL_FORMATION_INFOS);
	await pick("content2/tech28");
	expect(textOf(tab, "RightTechInfo/desc/label_next")).toBe("30级时可出战5名");
	await press("up_level");
	const { formationList, beautyFormationList } = app.role.formation;
	expect(formationList.get(8)?.lvl).toBe(30);
	expect(beautyFormationList?.get(8)?.lvl).toBe(30);
	// Level 30 was the last step that adds a place, so the hint goes.
	expect(tab.need("RightTechInfo/desc/label_next").active).toBe(false);

	await press("one_key_up_level");
	await game.confirm();
	// At 0.125 s between steps, 60 s leave room for at most 480 levels.
	await game.pass(60_000);
	const techs = [...app.role.tech.techs.values()];
	expect(techs.filter(({ isMaxLevel }) => !isMaxLevel)).toEqual([]);
	expect(app.role.fightForce).toBe(powerOf(game.role));
});

it("goes on with one key when the list of the opening comes late", async () => {
	game = await TestGame.enter(VETERAN);
	// The run starts from the cached list, and the loaded one replaces it 2500 ms after the
	// opening; the queue has to survive that.
	game.world.delay = 2500;
	tab = (await game.openTab(MOUDLE_TYPE.MOUDLE_TECHNOLOGY)).need("body");
	await press("one_key_up_level");
	await game.confirm();
	game.world.delay = 0;
	await game.pass(60_000);
	const techs = [...app.role.tech.techs.values()];
	expect(techs.filter(({ isMaxLevel }) => !isMaxLevel)).toEqual([]);
});

it("ends one key when merit runs out, for good", async () => {
	await enter(VETERAN);
	// Sets merit to an exact amount by paying off the old one first.
	const give = (num: number) => {
		game.role.pay({
			type: Kind.MILITARY,
			num: game.role.amount(Kind.MILITARY),
		});
		game.role.gain({ type: Kind.MILITARY, num });
		return game.pass(100);
	};
	await give(5000);
	await press("one_key_up_level");
	await game.confirm();
	await game.pass(1500);
	expect(game.toasts).toContain("军功不足");
	const before = levels();
	// New merit must not wake the old run: one tap raises one level, and 3 s later there is still
	// no more.
	await give(100_000);
	await press("up_level");
	await game.pass(3000);
	expect(levels()).toBe(before + 1);
});

it("asks for no level that one key is raising", async () => {
	await enter(VETERAN);
	await press("one_key_up_level");
	// The run's first level stays unanswered for 3 s, so the tap falls into the wait and has to
	// bring the hint alone.
	game.world.deedDelay = 3000;
	await game.confirm();
	await press("up_level");
	expect(game.toasts).toEqual([WAIT]);
});

it("ends one key when the player leaves the tab", async () => {
	await enter(ELDER);
	game.world.delay = 200;
	const turnTo = (place: number) =>
		game.tapIn(V.COMMON_VIEW, `btn_group/content/btn_${place}`);
	await press("one_key_up_level");
	await game.confirm();
	await turnTo(1);
	// Counted after the tab was left. Coming back must not take the queue up again.
	const before = levels();
	await turnTo(0);
	await game.pass(1000);
	expect(levels()).toBe(before);
});

it("raises one level for each of eight quick taps, also when answers are late", async () => {
	await enter(ELDER);
	await pick("content1/tech40");
	// Plenty of merit, so that the cost can't be what stops a tap.
	game.role.gain({ type: Kind.MILITARY, num: 1e7 });
	// Taps come 250 ms apart and answers 400 ms late, so a tap regularly falls before the answer
	// to the one before it.
	game.world.delay = 400;
	const before = app.role.navyLevel;
	for (let tap = 0; tap < 8; tap++) {
		game.screen.tap(tab.need("RightTechInfo/up_level"));
		await game.pass(250);
	}
	await game.pass(3000);
	expect(app.role.navyLevel).toBe(before + 8);
});

it("says why one key stands still when an answer is lost", async () => {
	await enter(VETERAN);
	await press("one_key_up_level");
	await game.confirm();
	// The run is already going when its answers are cut off, so one rise happens on the server
	// that the client doesn't hear of.
	game.world.withhold(P.S_2_C_TECHNOLOGY_INTERSIFY);
	game.world.withhold(P.S_2_C_UPDATE_BENEFIT);
	await game.pass(PATIENCE + 500);
	expect(game.toasts).toContain(UNCONFIRMED);
	// The level that was paid for is loaded.
	await game.pass(1500);
	expect(app.role.fightForce).toBe(powerOf(game.role));
});

it("lists the navy first, and keeps its level out of the power", async () => {
	await enter(ELDER);
	const { forceRate } = app.role.tech;
	expect(tab.need("storeContents/content/content1").nodes[0]?.label).toBe(
		"tech40",
	);
	const merit = app.role.geste;
	await pick("content1/tech40");
	// On a new day the technologies are loaded anew.
	await game.skip(86_400_000);
	await press("up_level");
	expect(app.role.navyLevel).toBe(41);
	// 40 * 40 * 60 = 96000 merit for the step from level 40 to 41.
	expect(merit - app.role.geste).toBe(40 * 40 * 60);
	expect(app.role.tech.forceRate).toBe(forceRate);
});
