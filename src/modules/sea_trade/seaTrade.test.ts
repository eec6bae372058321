/*
 * Plays sea trade against the sandbox server, in game time that the tests pass by hand. `enter`
 * fills the shared `game` and `tab`, which `press` and `fleet` read, so a test must set them
 * before it uses either helper. Results are read from three places: the client's role in
 * `app.role`, the server's role and fleet, and the nodes and toasts that the player sees.
 */
import { expect, it, vi } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { seaTrade } from "#sandbox/server/features/estate/seaTrade";
import { reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { MAY_BE_DONE } from "#utils/spend";
import { textOf } from "../../../tools/test/generals";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { seaSetting } from "./port";
import { type Robbery, robberyText } from "./robberyText";

/**
 * Menu id of the tab that lists the ships at sea, where they are robbed and sped up.
 */
const CHANNEL = 43;
/**
 * Milliseconds that the tests let pass for a ship to leave the port.
 */
const DEPARTURE = 5500;

let game: TestGame;
let tab: SceneNode;

async function enter(menuId: number = MOUDLE_TYPE.MODULE_SEA_TRADE) {
	game = await TestGame.enter(ELDER);
	tab = (await game.openTab(menuId)).need("body");
}
const press = (path: string) => game.tap(tab.need(path));
const fleet = () => seaTrade.ofAll(game.world.game).fleet;

it("sails downwind with the chosen goods, and brings home what it showed", async () => {
	await enter();
	await press("cargo/set_list/slot0");
	const choice = game.view(V.AUTO_SEA_GOOD_CHOOSE).node.need("bg/body");
	await game.tap(choice.need("list/content/listItem1"));
	await game.tap(choice.need("list/content/listItem2"));
	await game.tap(choice.need("btnSure"));
	// Eight slots are stored, and 0 is an empty one: the case "without goods" below writes eight
	// zeros.
	expect(seaSetting().get("s1")).toEqual([2, 1, 0, 0, 0, 0, 0, 0]);
	await press("cargo/sizes/num_3");

	const { gold, money, food, geste } = app.role;
	await press("btn_gold_go");
	await game.confirm();
	// The confirmed wind has already set the ship going. This second press must not start or
	// charge another voyage, which the sums below check.
	await press("btn_go");
	await game.pass(DEPARTURE);
	const paid = [
		gold - app.role.gold,
		money - app.role.money,
		food - app.role.food,
	];
	// The wind costs 5 gold once; size 3 costs 9000 money and 13500 food.
	expect(paid).toEqual([5, 3 * 3000, 9 * 1500]);
	// The voyage takes three minutes, so 2:50 to 2:59 are left soon after departure.
	expect(textOf(tab, "card/item2")).toMatch(/^00:02:5/);
	expect(tab.need("sea/boat").active).toBe(false);

	await game.skip(180_000);
	await game.pass(2500);
	expect(app.role.geste - geste).toBe(15 * 25);
	expect(tab.need("sea/boat")).toMatchObject({ active: true, x: 0 });
});

// Each case is a function because it needs `game`, which exists only after `enter`.
it.each([
	["refused", () => Object.assign(seaTrade.of(game.role), { voyages: 0 })],
	["without goods", () => seaSetting().set("s1", Array(8).fill(0))],
	["never answered", () => refuse(game, P.C_2_S_SEA_TRADE_START)],
])("brings the boat back from a start that is %s", async (_, spoil) => {
	await enter();
	spoil();
	await press("btn_go");
	// The seven seconds beyond the departure leave room for the start that never gets an answer.
	await game.pass(DEPARTURE + 7000);
	expect(tab.need("going").active).toBe(false);
	expect(tab.need("sea/boat")).toMatchObject({ active: true, x: 0 });
});

it("brings the boat back when the gold for it is gone before it leaves the port", async () => {
	await enter();
	await press("btn_gold_go");
	await game.confirm();
	await game.pass(1000);
	// Only the client's gold is emptied, after the player has confirmed. That the server counts no
	// sail shows that the price is checked again when the ship leaves.
	app.role.gold = 0;
	await game.pass(DEPARTURE);
	expect(game.role.count("sail")).toBe(0);
	expect(tab.need("going").active).toBe(false);
	expect(tab.need("sea/boat")).toMatchObject({ active: true, x: 0 });
});

it("says before another voyage is paid for that the one without an answer may still begin", async () => {
	await enter();
	game.world.deedDelay = 10_000;
	await press("btn_gold_go");
	await game.confirm();
	// The deed is held back for ten seconds, so the start is still open after these 12.5 seconds,
	// and nobody can tell yet whether it will count.
	await game.pass(DEPARTURE + 7000);
	await press("btn_gold_go");
	const box = game.view(V.MESSAGE_BOX_VIEW).node;
	expect(box.part("bg/body/layout/tips", RichText).text).toContain(MAY_BE_DONE);
});

it("sails also when the window closes while the ship leaves the port", async () => {
	await enter();
	await press("btn_gold_go");
	await game.confirm();
	await game.pass(1000);
	app.ui.hideAll();
	await game.pass(500);
	// Only 1.5 of the 5.5 seconds have passed: closing the window sends the start early. The
	// second count below shows that it isn't sent again when the departure would have ended.
	expect(game.role.count("sail")).toBe(1);
	await game.pass(DEPARTURE);
	expect(game.role.count("sail")).toBe(1);
});

it("tells of a ship that is refused after its window has closed", async () => {
	await enter();
	// The server has no voyages left for the role, while the client still lets the ship go.
	Object.assign(seaTrade.of(game.role), { voyages: 0 });
	await press("btn_go");
	app.ui.hideAll();
	await game.pass(500);
	expect(game.toasts).toEqual([lang("seatrade.enterinerror1")]);
});

it("leaves a ship in port when a late heartbeat sets the clock back", async () => {
	await TestGame.enter(ELDER);
	const { seaTradeInfo } = app.role;
	expect(needed(seaTradeInfo.selfInfo).remainTime).toBe(0);
	// An arrival reckoned as clock plus 0 would now lie three seconds ahead, and the ship in port
	// would seem to be at sea.
	clock.serverUTCTime -= 3;
	expect(seaTradeInfo.voyageLeft).toBe(0);
});

it("sails by itself once for each server entry", async () => {
	await enter();
	await press("cargo/sizes/num_4");
	await press("auto/switch");
	await game.logInAgain();
	// The skip gives the first ship time to return before the second call. The count of 1 then
	// comes from the rule of one sail for each entry, and the empty toasts show that the second
	// call stays silent.
	for (let trip = 0; trip < 2; trip++) {
		app.role.seaTradeInfo.autoSeaTrade(seaSetting());
		await game.pass(100);
		expect(game.toasts).toEqual([]);
		await game.skip(400_000);
	}
	expect(game.role.count("sail")).toBe(1);
});

it("robs and speeds up other ships, never the own one", async () => {
	await enter();
	await press("btn_go");
	// The ship also leaves while its tab is hidden.
	await game.tapIn(V.COMMON_VIEW, "btn_group/content/btn_0");
	await game.pass(DEPARTURE);
	expect(app.role.seaTradeInfo.voyageLeft).toBeGreaterThan(0);
	app.ui.hideAll();
	// Protected ships can't be robbed, so the protection is ended on the server before the tab
	// loads the ships.
	for (const voyage of fleet()) voyage.protectedUntil = 0;
	tab = (await game.openTab(CHANNEL)).need("body");
	// No row has been tapped yet, so this meets the ship that is selected at first, the own one.
	await press("btn_pirate");
	expect(game.toasts).toContain("不能劫掠自己的商船");

	await press("list/content/listItem2");
	const { arrives } = needed(fleet()[2]);
	await press("btn_speed_up");
	// One speed-up brings the arrival 30 seconds nearer.
	expect(fleet()[2]?.arrives).toBe(arrives - 30);
	await press("list/content/listItem5");
	await press("btn_pirate");
	// One use of each kind leaves four.
	expect([textOf(tab, "speedup_num"), textOf(tab, "pirate_num")]).toEqual([
		"4",
		"4",
	]);

	const line = needed(tab.need("log/content").nodes[1]);
	expect(line.get(RichText)?.text).toMatch(/您劫掠了.*夺得.*\[战报\]/);
	await game.tap(line);
	while (!app.ui.getView(V.BATTLE_VIEW)) await game.pass(100);
});

it("robs a ship once, also when the own one is robbed before the answer", async () => {
	await enter();
	app.ui.hideAll();
	tab = (await game.openTab(CHANNEL)).need("body");
	for (const voyage of fleet()) voyage.protectedUntil = 0;
	await press("list/content/listItem2");
	game.world.deedDelay = 4000;
	await press("btn_pirate");
	// This has the same id as the awaited answer, but tells of an attack on the own ship. It must
	// not release the button for a second robbery.
	game.role.send(P.S_2_C_SEA_TRADE_ROB, {
		ret: 0,
		isRobber: 1,
		robCDTime: 0,
		goodId: -1,
		objName: "甲",
		costType: 0,
		costValue: 0,
		reportId: "",
	});
	await game.pass(500);
	// The spy starts after the first robbery was sent, so it sees only what the second press does.
	const sending = vi.spyOn(Connection.get(), "send");
	await press("btn_pirate");
	expect(sending).not.toHaveBeenCalled();
	expect(game.toasts).toContain(WAIT);
	await game.pass(4000);
	expect(textOf(tab, "pirate_num")).toBe("4");
});

it("names no ship that a new window doesn't know yet when a speed-up is answered", async () => {
	await enter(CHANNEL);
	await press("list/content/listItem2");
	game.world.deedDelay = 1000;
	// Tapped without waiting, so that the window closes and opens again while the answer is still
	// due.
	game.screen.tap(tab.need("btn_speed_up"));
	app.ui.hideAll();
	tab = (await game.openTab(CHANNEL)).need("body");
	await game.pass(3000);
	expect(game.role.count("speed up a ship")).toBe(1);
	// The new window can't name the ship, so it must write no line into the log.
	expect(tab.need("noLog").active).toBe(true);
});

it("looks how many robberies are left when one stays without an answer", async () => {
	await enter(CHANNEL);
	for (const voyage of fleet()) voyage.protectedUntil = 0;
	await press("list/content/listItem2");
	// With both messages held back, the client can learn the new number only by asking once its
	// patience has run out.
	game.world.withhold(P.S_2_C_SEA_TRADE_ROB);
	game.world.withhold(P.S_2_C_UPDATE_BENEFIT);
	await press("btn_pirate");
	await game.pass(PATIENCE + 1000);
	expect(textOf(tab, "pirate_num")).toBe("4");
});

it("acts on a ship of which only single news has told, and counts no speed-ups below 0", async () => {
	game = await TestGame.enter(ELDER);
	// Without the list, the ship is known only from the single message sent below.
	game.world.withhold(P.S_2_C_SEA_TRADE_LOAD_SHIPS);
	game.world.withhold(P.S_2_C_SEA_TRADE_LOAD_SHIPS_END);
	tab = (await game.openTab(CHANNEL)).need("body");
	const ship = {
		accId: needed(fleet()[2]).owner,
		remainTime: 100,
		level: 50,
		cdtime: 0,
		name: "甲",
		pos: 0,
		countryId: 1,
		channelIndex: 0,
		isBeAccelerated: 0,
	};
	game.role.sendAll(reply(P.S_2_C_SEA_TRADE_SHIP_INFO, { ship }));
	await game.pass(500);
	game.world.withhold(P.S_2_C_SEA_TRADE_SHIP_INFO);
	// The client believes that no speed-up is left, while the server still grants one. Counting
	// down from here must stop at 0 and not show -1.
	needed(app.role.seaTradeInfo.selfInfo).remainAccelerateNums = 0;
	await press("btn_speed_up");
	expect(game.role.count("speed up a ship")).toBe(1);
	expect(textOf(tab, "speedup_num")).toBe("0");
});

it("words a robbery for both sides, and keeps a name from being markup", async () => {
	game = await TestGame.enter();
	// Strips the colour tags, so that the sentences can be compared as plain text.
	const text = (fields: Partial<Robbery>) =>
		robberyText({
			objName: "甲",
			costType: Kind.COIN,
			costValue: 30,
			...fields,
		} as Robbery).replace(/<\/?color[^>]*>/g, "");
	// With `isRobber` 0 the role is the one who robs, with 1 its own ship is attacked. A `goodId`
	// of -1 means that nothing was taken.
	expect([
		text({ isRobber: 0, goodId: 7 }),
		text({ isRobber: 0, goodId: -1, robCDTime: 0 }),
		text({ isRobber: 1, goodId: 2 }),
		text({ isRobber: 1, goodId: -1, robCDTime: 0 }),
	]).toEqual([
		"您劫掠了甲的商船，夺得药材，收获银币*30",
		"您劫掠了甲的商船，但未能得手",
		"您的商船遭到甲劫掠，被夺走海盐，损失银币*30",
		"您的商船击退了甲的劫掠",
	]);
	expect(text({ isRobber: 0, goodId: -1, objName: "<b>" })).not.toContain(
		"<b>",
	);
});
