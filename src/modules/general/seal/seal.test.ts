/*
 * Plays the seal screens through a `TestGame` and checks the client against the sandbox server.
 * `app.role` is what the client knows, while `game.role` is the server's role, so a change made on
 * `game.role` reaches the client only after `game.pass` has let time run. Taps go to nodes by
 * their path, and `game.confirm` answers the question that a tap has opened. Where messages are
 * counted, the spy is set just before the step in question, which keeps earlier traffic out of the
 * count.
 */
import { beforeEach, expect, it, vi } from "vitest";
import type { SealRecord } from "#cache/Medal";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { shortAmount } from "#core/look/amounts";
import { PickList } from "#core/look/PickList";
import { needed } from "#core/view/samples";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { MedalTipsItem } from "#modules/tips/MedalTipsItem";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import {
	type SealEffect,
	sealPrice,
	seniorEffects,
	UNOWNED,
} from "#rules/sealRules";
import { powerOf } from "#sandbox/server/features/generals/power";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import type { SeniorMedalRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { openView } from "#utils/ui";
import {
	expectSameGenerals,
	expectSamePower,
	textOf,
} from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";

let game: TestGame;
// The exact numbers below, such as the amulets left or the levels of seals, rest on what the
// `ELDER` role starts with.
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
});

/**
 * Opens the view and picks the senior seal with this id. The list is returned too, so that a test
 * can move the pick or read it later.
 */
async function openIntensify(id: number) {
	const body = (await game.open(V.GENERAL_SEAL_INTENSIFY_VIEW)).need(
		"screen/body",
	);
	const list = body.part("left/list", PickList<SeniorMedalRow>);
	list.select(list.data.findIndex(({ ident }) => ident === id));
	return { body, list };
}

it("buys a seal for the price shown and puts it on; the power follows", async () => {
	const tab = await game.openTab(17);
	const power = powerOf(game.role);
	await game.tap(tab.need("body/positions/position6"));
	const popup = game.view(V.GENERAL_SEAL_LIST_VIEW).node.need("bg");
	const list = popup.part("left/list", PickList<SealRecord>);
	list.select(list.data.findIndex(({ medalId }) => medalId === 24));
	const gold = app.role.gold;
	await game.tap(popup.need("detail/buy/btnBuy"));
	await game.confirm();
	// The price depends on the progress towards the seal's condition, so the expected value is
	// worked out from the picked record's count.
	expect(gold - app.role.gold).toBe(
		sealPrice(
			needed(app.staticData.medal.getItemById(24)),
			list.picked?.count ?? 0,
		),
	);
	// The purchase has to be answered before the seal can be put on.
	await game.pass(500);
	await game.tap(popup.need("detail/btnWear"));
	expect(textOf(tab, "body/positions/position6/cell/name")).toBe("镇国符");
	expect(powerOf(game.role)).toBeGreaterThan(power);
	await expectSamePower(game);
	expectSameGenerals(game);
});

it("takes off all seals, and asks once how they lie then", async () => {
	const tab = await game.openTab(17);
	// Set after the tab has opened, so that only messages caused by the tap are counted.
	const sent = vi.spyOn(Connection.get(), "send");
	await game.tap(tab.need("body/sum/btnTakeOffAll"));
	await game.pass(500);
	const ids = sent.mock.calls.map(([id]) => id);
	// However many seals come off, their new places are asked for in a single request.
	expect(ids.filter((id) => id === P.C_2_S_MEDAL_INFO)).toHaveLength(1);
	expect(textOf(tab, "body/sum/stand/count")).toMatch(/^已佩戴 0/);
});

it("gives nothing for an effect whose value a table has misspelt", () => {
	const [row] = Object.values(app.staticData.seniorMedal.json);
	// `Number("1,5|2")` would be NaN, which would spread through every sum it enters; the effect
	// has to count as 0 instead.
	const misspelt = { ...needed(row), effectValue: "1,5|2" };
	expect(seniorEffects(misspelt, 1)[0]?.value).toBe(0);
});

it("names the gains of an ingredient in full", async () => {
	const { body } = await openIntensify(1003);
	await game.tap(body.need("combine/stand/first"));
	const [tip] = app.ui.getTypeNode(ViewEnum.TIPS)?.all(MedalTipsItem) ?? [];
	// The text must begin with the whole name. A dot doesn't match a line break, so the name and
	// its +80 must also share a line.
	expect(tip?.node.part("des", RichText).text).toMatch(/^策略攻击 .*\+80/);
});

it("buys an ingredient, combines once the player gives up the worn one, and keeps the new seal picked", async () => {
	const { body, list } = await openIntensify(1003);
	// Seal 3 is an ingredient of 1003. Wearing it makes the combination ask before it is used up.
	send(P.C_2_S_MEDAL_HANDLE, { medalId: 3, pos: 6 });
	await game.pass(500);
	// The second ingredient is still lacking, so the first try ends in a toast; it is bought
	// through the add button before the second try.
	await game.tap(body.need("combine/btnCombine"));
	expect(game.toasts).toEqual(["尚未集齐合成所需的兵符"]);
	await game.tap(body.need("combine/stand/second/add"));
	await game.confirm();
	await game.tap(body.need("combine/btnCombine"));
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("正在佩戴");
	const sending = vi.spyOn(Connection.get(), "send");
	await game.confirm();
	// The order matters: the places are asked for after the combination, so the answer already
	// includes it.
	expect(sending.mock.calls.map(([id]) => id)).toEqual([
		P.C_2_S_MEDAL_COMBINE,
		P.C_2_S_MEDAL_INFO,
	]);
	// The pick stays on 1003, now owned, and the body changes from combining to raising.
	expect([list.picked?.ident, body.need("intensify").active]).toEqual([
		1003,
		true,
	]);
	expect(app.role.medal.getSeal(3)?.pos).toBe(UNOWNED);
});

it("gives a late level to the seal that the answer names, and pays once", async () => {
	const { body, list } = await openIntensify(1009);
	const { gold } = app.role;
	await game.tap(body.need("intensify/gold"));
	// Answers now come a second late, which leaves room for a second tap and a change of the pick
	// before the first one arrives.
	game.world.delay = 1000;
	await game.tap(body.need("intensify/btnIntensify"));
	await game.tap(body.need("intensify/btnIntensify"));
	list.select(0);
	await game.pass(4000);
	// Row 0 is picked when the answer comes, yet the level must go to 1009, the seal that was
	// tapped for.
	expect([1001, 1009].map((id) => app.role.medal.getSeal(id)?.level)).toEqual([
		128, 97,
	]);
	// The gold option costs 30 for one level; 60 would mean that both taps had paid.
	expect(gold - app.role.gold).toBe(30);
	await expectSamePower(game);
});

it("says that insignia are short before it offers to take a worn seal off", async () => {
	const addsSoldiers = ({ effectType }: SealEffect) =>
		effectType === EFFECT_TYPE.MILITARY_STRENGTH;
	// Looks for a seal by what the test needs, not by a fixed id: owned, below level 200 and
	// adding soldiers. An unowned seal counts as level 250 and so drops out.
	const { ident } = needed(
		app.staticData.seniorMedal.rows.find(
			(row) =>
				(app.role.medal.getSeal(row.ident)?.level ?? 250) < 200 &&
				seniorEffects(row, 1).some(addsSoldiers),
		),
	);
	send(P.C_2_S_MEDAL_HANDLE, { medalId: ident, pos: 7 });
	await game.pass(500);
	const { body } = await openIntensify(ident);
	const insignia = game.role.amount(Kind.ARMYSOUL);
	// Paying the whole amount leaves none, so the shortage holds whatever the level costs.
	game.role.pay({ type: Kind.ARMYSOUL, num: insignia });
	await game.pass(500);
	await game.tap(body.need("intensify/btnIntensify"));
	expect(game.toasts).toEqual([lang("secondMedal.label.tips4")]);
	// With the insignia back, the same tap gets past the shortage and reaches the question about
	// the worn seal.
	game.role.gain({ type: Kind.ARMYSOUL, num: insignia });
	await game.pass(500);
	await game.tap(body.need("intensify/btnIntensify"));
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toBe(
		lang("secondMedal.label.tips5"),
	);
});

it("takes an amulet for a break, and a demotion gives it back with the insignia shown", async () => {
	const { body } = await openIntensify(1012);
	await game.tap(body.need("intensify/btnIntensify"));
	await game.confirm();
	expect(game.role.amount(Kind.TIGER_AMULET)).toBe(3);
	// Read after the raise, so the difference below is the refund alone.
	const before = app.role.insigniaNum;
	await game.tap(body.need("intensify/btnDemote"));
	const popup = game.view(V.GENERAL_SEAL_DEMOTION_VIEW).node.need("bg/body");
	const shown = popup.part("refund/goods/goods0", RichText).text;
	await game.tap(popup.need("buttons/btnConfirm"));
	await game.confirm();
	// The refund is read from the popup before confirming and has to match what really arrives.
	// The amulets go from 3 back to 4.
	expect(shown).toContain(shortAmount(app.role.insigniaNum - before));
	expect(game.role.amount(Kind.TIGER_AMULET)).toBe(4);
	expect(app.role.medal.getSeal(1012)?.level).toBe(1);
});

// Progress takes its share off the full price of 100: 50 of 200 is a quarter, which leaves 75.
// Progress beyond the count stops at 0 and negative progress at 100, and a count of 0 gives the
// full price instead of a division by zero.
it.each([
	[50, 200, 75],
	[300, 200, 0],
	[-5, 200, 100],
	[0, 0, 100],
])("prices progress %i of %i at %i", (progress, count, price) => {
	const row = {
		...needed(app.staticData.medal.getItemById(1)),
		Condition: [{ desc: "", count }],
	};
	expect(sealPrice(row, progress)).toBe(price);
});

it("opens the next position whichever locked one is tapped, and learns of it when the answer is lost", async () => {
	const tab = await game.openTab(17);
	const { gold } = app.role;
	await game.tap(tab.need("body/positions/position8"));
	// Only the answer is held back. The server still opens the position and takes the gold.
	game.world.withhold(P.S_2_C_BUY_MEDAL_POS);
	const sending = vi.spyOn(Connection.get(), "send");
	await game.confirm();
	// The client must not ask while it may still expect an answer; it does so only once `PATIENCE`
	// has run out.
	expect(sending).not.toHaveBeenCalledWith(P.C_2_S_MEDAL_INFO, {});
	await game.pass(PATIENCE + 500);
	expect([app.role.medal.openPositions, gold - app.role.gold]).toEqual([
		8, 4000,
	]);
	await game.pass(500);
	await game.tap(tab.need("body/sum/btnWearAll"));
	// Seal 8 lands in position 8, which shows that the newly opened place is really used.
	expect([1012, 8].map((id) => app.role.medal.getSeal(id)?.pos)).toEqual([
		7, 8,
	]);
});

it("brings the seal of a condition that is met, which others can then look at", async () => {
	// What earned it may just be rewarded.
	openView(V.COMMON_REWARD_UI, Goods.getCostInfo(Kind.GOLD, 1));
	await game.pass(700);
	game.role.did("win a fight", 200);
	await game.pass(700);
	// The seal's view has to appear although another reward was already open.
	const reward = game.view(V.GENERAL_SEAL_REWARD_VIEW).node;
	expect(textOf(reward, "bg/body/stand/cell/name")).toBe("乡勇符");
	await game.tap(reward.need("bg/body/buttons/btnConfirm"));
	app.ui.hide(V.COMMON_REWARD_UI);

	const tab = await game.openTab(17);
	await game.tap(tab.need("body/positions/position6"));
	const list = game
		.view(V.GENERAL_SEAL_LIST_VIEW)
		.node.part("bg/left/list", PickList<SealRecord>);
	const index = list.data.findIndex(({ medalId }) => medalId === 1);
	// The row must be scrolled into view before it can be looked up in `rows` and tapped.
	list.scrollToItem(index);
	await game.tap(needed(list.rows.get(index)).need("btnShare"));
	await game.tap(needed(game.screen.scene.search("channel_1")));
	const line = app.role.chatMgr.getMsgByChannel(Channel.CHAT_ALL).at(-1);
	expect(line?.content).toContain("乡勇符");
});
