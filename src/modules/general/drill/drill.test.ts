import { afterEach, expect, onTestFinished, test } from "vitest";
import { SUDDEN_FLIGHT_TYPE } from "#core/enum/GeneralEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { PATIENCE } from "#network/Requests";
import { drills } from "#sandbox/server/features/generals/drills";
import { roster } from "#sandbox/server/features/generals/roster";
import { Game } from "#sandbox/server/Game";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { MAY_RISE } from "#utils/spend";
import {
	amend,
	expectSameGenerals,
	selectGeneral,
	textOf,
} from "../../../../tools/test/generals";
import { raiseCity } from "../../../../tools/test/raiseCity";
import { TestGame } from "../../../../tools/test/TestGame";
import { fly } from "./drillRules";

const [HERO, COMPANION] = [1490, 519];
const HOUR = 3_600_000;

let game: TestGame;

afterEach(() => expectSameGenerals(game));

/** The drill tab, with the hero in drill. */
async function drill(level: number, heroLevel: number) {
	game = await TestGame.enter({ level, country: 1 });
	game.role.gain({
		type: Kind.MILITARY,
		num: 100_000 - game.role.amount(Kind.MILITARY),
	});
	const hero = await amend(game, HERO, { level: heroLevel });
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL);
	const panel = tab.need("body/nodeDrillInfo");
	await game.tap(panel.need("merit/button"));
	expect(game.toasts).toContain(lang("error.train.error4"));
	await game.tap(panel.need("btnDrill"));
	return { hero, tab, panel };
}

test("a general who had enough experience rises with his lord", async () => {
	game = await TestGame.enter({ level: 10, country: 1 });
	const hero = await amend(game, HERO, { level: 10, exp: 1200 });
	await game.pass(2500);
	expect(hero.level).toBe(10);
	game.role.saved.level = 12;
	await game.pass(2500);
	expect([hero.level, hero.exp]).toEqual([11, 0]);
});

test("flies for merit, for ever more gold and by many levels, and leaves the drill at his lord's level", async () => {
	const { hero, panel } = await drill(66, 10);
	await amend(game, HERO, { exp: 360 });
	await game.tap(panel.need("merit/button"));
	expect([hero.level, app.role.geste]).toEqual([11, 100_000 - 70]);

	app.role.general.goldFlyTime = roster.of(game.role).goldFlights = 9;
	for (const flights of [10, 11]) {
		const price = Math.trunc(
			flights * app.role.getDiscountById(DISCOUNT_TYPE.DRILL_GOLD),
		);
		const { gold } = app.role;
		await game.tap(panel.need("gold/button"));
		await game.confirm();
		expect([gold - app.role.gold, app.role.general.goldFlyTime]).toEqual([
			price,
			flights,
		]);
	}

	await game.tap(panel.need("btnRapid"));
	const rapid = game.view(V.GENERAL_RAPID_DRILL_VIEW).node.need("bg/body");
	await game.tap(rapid.need("amount/btnMax"));
	await game.tap(rapid.need("buttons/btnConfirm"));
	expect([
		hero.level,
		hero.reincarnations,
		app.role.general.goldFlyTime,
	]).toEqual([66, 2, 11]);
	expect([
		textOf(panel, "slotCount"),
		textOf(panel, "reincarnations/lbVal"),
	]).toEqual(["0/2", "2/2"]);
	await game.tap(panel.need("btnDrill"));
	expect(game.toasts).toContain(lang("error.train.error1"));
});

test("a double tap ends the drill, and doesn't begin it again", async () => {
	const { panel } = await drill(30, 10);
	game.world.deedDelay = 0;
	for (const _ of [1, 2]) {
		game.screen.tap(panel.need("btnDrill"));
		await game.pass(100);
	}
	await game.pass(500);
	expect(textOf(panel, "slotCount")).toBe("0/2");
});

test("the rapid drill sells nothing from the moment the general reaches his lord's level until that rises", async () => {
	const { panel } = await drill(60, 59);
	await game.tap(panel.need("btnRapid"));
	const rapid = game.view(V.GENERAL_RAPID_DRILL_VIEW).node.need("bg/body");
	const { confirm } = rapid.part("buttons", ConfirmRow);
	expect(confirm.isReady).toBe(true);
	await amend(game, HERO, { level: 60 });
	expect(confirm.isReady).toBe(false);
	await game.tap(confirm.node);
	expect(game.toasts).toContain(lang("error.train.error1"));
	expect(app.role.geste).toBe(100_000);
	raiseCity(game.role);
	await game.pass(1000);
	expect(confirm.isReady).toBe(true);
	expect(rapid.part("amount/picker", NumberPicker).value).toBe(1);
});

test("a late answer raises the general who was asked for, once, and leaves the selected one on show", async () => {
	const { hero, tab, panel } = await drill(30, 10);
	game.world.delay = 1000;
	await game.tap(panel.need("merit/button"));
	await game.tap(panel.need("merit/button"));
	await selectGeneral(game, tab, COMPANION);
	await game.pass(3000);
	expect([hero.level, textOf(panel, "exp/label")]).toEqual([
		11,
		`0/${30 * 30 * 12}`,
	]);
});

test("counts a flight for gold also when one for merit follows before its answer", async () => {
	const { hero } = await drill(66, 10);
	const general = needed(app.role.general.getGeneralById(hero.id));
	game.world.delay = 1000;
	fly(general, SUDDEN_FLIGHT_TYPE.SILVER);
	fly(general, SUDDEN_FLIGHT_TYPE.GESTE);
	await game.pass(3000);
	expect([hero.level, roster.of(game.role).goldFlights]).toEqual([12, 1]);
	expect(app.role.general.goldFlyTime).toBe(1);
});

test("asks before the day's first flight for gold, too, which is free", async () => {
	const { hero, panel } = await drill(30, 10);
	const { gold } = app.role;
	await game.tap(panel.need("gold/button"));
	expect(hero.level).toBe(10);
	await game.confirm();
	expect([hero.level, app.role.gold]).toEqual([11, gold]);
});

test("sells slots up to the VIP level's number, and tells that an answer is late", async () => {
	const { panel } = await drill(30, 10);
	const { gold } = app.role;
	await game.tap(panel.need("btnAddSlot"));
	await game.confirm();
	await game.tap(panel.need("btnAddSlot"));
	expect([textOf(panel, "slotCount"), app.role.gold]).toEqual(["1/3", gold]);
	expect(game.toasts).toContain(lang("general.drill.tip.1"));

	game.world.delay = 7000;
	await game.tap(panel.need("merit/button"));
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(WAIT);
	await game.pass(2000);
});

test("a drill goes on while the tab is closed, and ends after a week", async () => {
	const { hero } = await drill(30, 10);
	app.ui.hideAll();
	await game.skip(HOUR);
	expect(hero.level).toBeGreaterThan(10);
	expectSameGenerals(game);
	await game.skip(7 * 24 * HOUR);
	expect([
		hero.level,
		app.role.general.getGeneralById(HERO)?.isDrilling,
	]).toEqual([30, false]);
});

test("a drill holds over a restart of the server", async () => {
	await drill(30, 10);
	const restarted = new Game(structuredClone(game.world.game.saved));
	onTestFinished(() => restarted.close());
	const [saved] = restarted.rolesOf("tester");
	expect(saved && drills.of(saved).running[HERO]).toBeDefined();
});

test("a flight that the server still owes is named before another general pays for the next", async () => {
	const { tab, panel } = await drill(66, 10);
	await game.tap(panel.need("btnAddSlot"));
	await game.confirm();
	await amend(game, COMPANION, { level: 10 });
	await selectGeneral(game, tab, COMPANION);
	await game.tap(panel.need("btnDrill"));
	app.role.general.goldFlyTime = roster.of(game.role).goldFlights = 9;
	game.world.deedDelay = 1.5 * PATIENCE;
	await selectGeneral(game, tab, COMPANION);
	await game.tap(panel.need("gold/button"));
	await game.confirm();
	await game.pass(PATIENCE);
	await selectGeneral(game, tab, HERO);
	await game.tap(panel.need("gold/button"));
	const { node } = game.view(V.MESSAGE_BOX_VIEW);
	const tips = node.part("bg/body/layout/tips", RichText);
	expect(tips.text).toContain(MAY_RISE);
	await game.cancel();
	await game.pass(PATIENCE);
});
