/*
 * Plays the officer's and the noble's tab, and the list of generals, in a simulated game. Each of
 * these tests enters with a fresh or a ready-made role, taps nodes, and moves the game's time on
 * so that answers arrive. Some also delay the answers or send server records by hand to force an
 * awkward order. The table at the end checks a formula without any game.
 */
import { expect, it } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { fanaticalAddition } from "#rules/nobilityRules";
import { officerRank } from "#sandbox/server/features/officerRank";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";
import { nobilityName } from "./nobility";

it("pays an officer's salary once a day", async () => {
	const game = await TestGame.enter({ level: 60 });
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_PROTECT);
	const silver = game.role.amount(Kind.COIN);
	// The second tap must bring nothing: the silver grows by 1000, not 2000.
	for (let i = 0; i < 2; i++) await game.tap(tab.need("body/right/hat"));
	expect(game.role.amount(Kind.COIN)).toBe(silver + 1000);
	expect(tab.need("body/right/hat/glow").active).toBe(false);
	// One day in milliseconds; the tab stays open and has to light up again by itself.
	await game.skip(86_400_000);
	expect(tab.need("body/right/hat/glow").active).toBe(true);
});

it("leaves veteran room below the silver cap for his salary", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_PROTECT);
	await game.tap(tab.need("body/right/btn_salary"));
	// This text is toasted only after a successful answer, so the check against the silver cap
	// must have let the request through.
	expect(game.toasts.join()).toContain(lang("dialog.official.text1"));
});

it("draws a noble's weekly and level rewards, after which the arena's button is dark", async () => {
	const game = await TestGame.enter(ELDER);
	// The arena's glow is held from here on, to see it go out while the rewards are drawn in
	// another tab.
	const glow = (await game.open(V.ARENA_VIEW)).need(
		"screen/body/doors/button/btn_nobility/glow",
	);
	expect(glow.active).toBe(true);
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_PROTECT);
	// Three undrawn levels light the last three pips.
	expect(
		tab
			.need("body/middle/pips")
			.nodes.filter((pip) => pip.need("glow").active)
			.map(({ label }) => label),
	).toEqual(["pip3", "pip4", "pip5"]);
	await game.tap(tab.need("body/middle/icon"));
	// Read after the weekly reward, so that the difference below is the silver of the level
	// rewards alone.
	const silver = game.role.amount(Kind.COIN);
	await game.tap(tab.need("body/middle/pips/pip4"));
	await game.pass(1000);
	expect(game.toasts.join()).toContain(
		`银币*${game.role.amount(Kind.COIN) - silver}`,
	);
	expect(glow.active).toBe(false);
});

it("stays with the nobility when the officer's record comes behind it", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_PROTECT);
	const title = () => textOf(tab, "body/right/title");
	const office = title();
	const { prestigeInfo } = app.role;
	// Nothing is left to draw in this record; it only turns the tab to the nobility. The officer's
	// record sent after it must not turn the title back.
	game.role.send(P.S_2_C_BATTLE_PROTECT_INFO, {
		level: 12,
		exp: 0,
		week_exp: 0,
		week_reward: 1,
		level_reward: 12,
		times: [],
	});
	game.role.send(P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, needed(prestigeInfo));
	await game.pass(100);
	expect(title()).toBe(nobilityName(12));
	expect(title()).not.toBe(office);
});

it("marks the general whom the answer names, whoever is selected by then", async () => {
	const game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(87);
	const entry = (i: number) => tab.need(`body/left/list/content/listItem${i}`);
	// The long delay leaves time to select the second general while the request for the first is
	// still under way.
	game.world.delay = 1200;
	game.screen.tap(tab.need("body/left/get"));
	await game.tap(entry(1));
	await game.pass(3000);
	// The mark belongs to the first general, though the second is selected when the answer comes.
	expect([0, 1].map((i) => entry(i).need("not_achieve_bg").active)).toEqual([
		true,
		false,
	]);
	expect(officerRank.of(game.role).called).toHaveLength(1);
	// He waits there until the player recruits him.
	expect(game.toasts.join()).toContain("招募名单");
});

it.each([
	[30, 49, 300],
	[31, 50, 400],
	[71, 350, 900],
])(
	"adds for level %i and %i fanatical points %i percent",
	(level, points, addition) => {
		// The first two cases are one level and one point apart, yet the result jumps from 300 to
		// 400, so a step lies between them.
		expect(fanaticalAddition(level, points)).toBe(addition);
	},
);
