/*
 * Plays the insight windows against a simulated server, from the tap on a button to the stocks,
 * ids and toasts that result. Each test enters its own TestGame, prepares goods, an altered answer
 * or a spy where it needs them, and then opens a window. The game sits in a module variable
 * because the check after each test receives it, so a test has to assign it first.
 */
import { afterEach, expect, test, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { INSIGHT_MATERIALS } from "#rules/trainingRules";
import { memberOf } from "#sandbox/server/features/generals/roster";
import { wornBy } from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { own } from "../../../../tools/test/bag";
import { expectSameGenerals, textOf } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";

/**
 * Ids of the General table. One insight turns WHITE into BLUE, and RED - 2 is a green form.
 */
const [WHITE, BLUE, RED, ORANGE] = [1490, 2012, 2015, 2017];

let game: TestGame;

afterEach(() => expectSameGenerals(game));

const open = async (id: number) =>
	(await game.open(V.GENERAL_INSIGHT_VIEW, { id })).need("bg/content");

test("a short material opens its sources; with all of them he changes quality and keeps place and equipment", async () => {
	game = await TestGame.enter({ level: 22, country: 1 });
	await own(game, 21, { general: WHITE });
	// The insight costs 30 buns and 20 meat. The buns suffice, but 7 meat don't, so the first tap
	// leads to the sources of meat.
	game.role.gain({ type: Kind.BUN, num: 31 }, { type: Kind.MEAT, num: 7 });
	app.role.general.selGeneralId = WHITE;
	const content = await open(WHITE);
	await game.tap(content.need("future/btnInsight"));
	const sources = game.view(V.RES_WAY_VIEW);
	expect([
		textOf(sources.node, "bg/body/goods/res_name"),
		textOf(sources.node, "bg/body/goods/res_count"),
	]).toEqual(["烤肉", "7"]);
	sources.disposeSelf();
	// 7 and 13 make exactly the 20 that are needed.
	game.role.gain({ type: Kind.MEAT, num: 13 });
	await game.pass(700);

	await game.tap(content.need("future/btnInsight"));
	// Holds the answer back while the button is tapped a second time. The count of 1 below proves
	// that he is promoted just once.
	game.world.delay = 1000;
	await game.confirm();
	await game.tap(content.need("future/btnInsight"));
	await game.pass(2000);
	game.world.delay = 0;
	for (const view of [V.GENERAL_INSIGHT_VIEW, V.MESSAGE_BOX_VIEW])
		expect(app.ui.getView(view)).toBeUndefined();
	expect([
		game.role.amount(Kind.BUN),
		game.role.count("gain insight"),
		wornBy(game.role, BLUE).length,
	]).toEqual([1, 1, 1]);
	// His place in the formation and the selection must have moved from the old id to the new one.
	expect(app.role.formation.generalInDefaultFormation(BLUE)).toBe(true);
	expect(app.role.general.selGeneralId).toBe(BLUE);

	// The next quality is green, which a role at level 22 can't reach yet.
	await game.tap((await open(BLUE)).need("future/btnInsight"));
	expect(game.toasts).toContain(lang("general.insight.tip.2"));
});

test("keeps the stocks that only its own answer has told when other goods change", async () => {
	game = await TestGame.enter({ level: 22, country: 1 });
	const stocks = INSIGHT_MATERIALS.map(({ name }) => [`${name}_num`, 99]);
	// The 99 of each material stand only in this altered answer. The coin then changes the role's
	// goods, and the button stays ready only if that leaves the 99 alone.
	game.world.distort(P.S_2_C_GENERAL_EPIPHANY_INFO, {
		general_id: WHITE,
		...Object.fromEntries(stocks),
	});
	const content = await open(WHITE);
	game.role.gain({ type: Kind.COIN, num: 1 });
	await game.pass(100);
	expect(content.part("future/btnInsight", PushButton).isReady).toBe(true);
});

test("offers the insight only for the quality that the role has, and nothing at the end of the chain", async () => {
	game = await TestGame.enter({ level: 22, country: 1 });
	const content = await open(WHITE);
	const state = () => [
		textOf(content, "now/quality"),
		content.need("future/btnInsight").active,
	];
	// The role doesn't have the blue form, so looking at it hides the insight button.
	await game.tap(content.need("future/btnNext"));
	expect(state()).toEqual(["蓝色", false]);
	await game.tap(content.need("btnPrevious"));
	expect(state()).toEqual(["白色", true]);
	app.ui.hideAll();
	expect((await open(ORANGE)).need("future").active).toBe(false);
});

test("while purple is held back, browsing returns to the opened general, and a red one gets no insight", async () => {
	game = await TestGame.enter(ELDER);
	vi.spyOn(app.role, "purpleGeneralStatus", "get").mockReturnValue(true);
	const green = await open(RED - 2);
	await game.tap(green.need("future/btnNext"));
	// The tap put a held-back form on the path, so the draw returned to the green one.
	expect(textOf(green, "now/quality")).toBe("绿色");
	app.ui.hideAll();
	// Needs a red general with a successor, so that the missing button comes from the hold and not
	// from the end of the chain.
	const red = app.role.general.allGenerals.find(
		(one) => one.quality_type === 5 && one.next_id,
	);
	expect((await open(red?.id ?? 0)).need("future/btnInsight").active).toBe(
		false,
	);
	// Undoes the spy, whose getter would otherwise go on returning true.
	vi.restoreAllMocks();
});

test("the one-page screen gives materials one by one and takes them back; an insight doesn't take them twice", async () => {
	game = await TestGame.enter({ level: 22, country: 1 });
	game.role.gain({ type: Kind.BUN, num: 40 }, { type: Kind.MEAT, num: 20 });
	await game.tap(
		(await game.open(V.GENERAL_VIEW)).need(
			"screen/body/details/buttons/btnInsight",
		),
	);
	// Looks the slot up anew on each call, because the window is closed and opened again in
	// between.
	const buns = () =>
		game.view(V.INSIGHT_VIEW).node.need("bg/body/slots").nodes[0] as SceneNode;
	const give = async () => {
		await game.tap(buns());
		await game.confirm();
	};
	await give();
	// The gift took 30 of the 40 buns.
	expect(game.role.amount(Kind.BUN)).toBe(10);
	app.ui.hideAll();
	await game.open(V.INSIGHT_VIEW, WHITE);
	// Tapping the filled slot takes the gift back, so 10 and 30 make 40 again.
	await game.tap(buns());
	expect(game.role.amount(Kind.BUN)).toBe(40);
	await give();
	send(P.C_2_S_GENERAL_EPIPHANY, { general_id: WHITE });
	await game.pass(200);
	// The 30 buns were given beforehand, so the insight itself takes only the 20 meat and the
	// other 10 buns remain.
	expect([
		memberOf(game.role, BLUE)?.id,
		game.role.amount(Kind.BUN),
		game.role.amount(Kind.MEAT),
	]).toEqual([BLUE, 10, 0]);
});
