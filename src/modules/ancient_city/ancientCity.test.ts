/*
 * Plays the ancient city through its windows: a test logs a role in on the sandbox server, taps
 * buttons and compares the windows, the client's state and the server's state. `enter` opens the
 * map and hands out the helpers for play by hand; `startSeries` builds on it for explorations that
 * run by themselves. Tests reach behind the windows by writing to the server's state, by
 * withholding or distorting its messages, or by emitting events. Such a write is unknown to the
 * client until an answer tells it, so some tests send `enterReq` first and others rely on the
 * stale state. Game time moves on by `game.pass`.
 */
import { expect, it, vi } from "vitest";
import { AncientCity } from "#cache/AncientCity";
import {
	AncientMode,
	BuyStrategy,
	SilkStrategy,
} from "#core/enum/AncientCityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { LAST_LAYER, tradePrice } from "#rules/ancientRules";
import {
	explorations,
	type Meeting,
} from "#sandbox/server/features/ancient/explorations";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import { sum } from "#utils/sum";
import { isOpen } from "#utils/ui";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { OneKeyLog } from "./OneKeyLog";
import { RewardTally } from "./RewardTally";
import { goodsOnOffer } from "./steps";

/** The elder before the first city. Replays are not watched: `endReplay` stands for leaving one. */
async function enter() {
	const game = await TestGame.enter(ELDER);
	app.role.battle.skipReport = true;
	const map = await game.open(V.ANCIENT_CITY);
	const server = explorations.of(game.role);
	const tap = (view: string, path: string) => game.tapIn(view, path);
	/** Returns the gold that a confirmed tap has cost. */
	const pay = async (view: string, path: string) => {
		// Read before the tap, as a plain number, so that the payment can't change it.
		const { gold } = app.role;
		await tap(view, path);
		await game.confirm();
		return gold - app.role.gold;
	};
	const endReplay = async () => {
		// `afterFight` holds an outcome back until this event, so a fight without it leads
		// nowhere.
		events.emit(EventEnum.BATTLE_SINGLE_EXIT);
		await game.pass(700);
	};
	/** Walks on by hand, to the given meeting or straight to the troop. */
	const walk = async (...ahead: Meeting[]) => {
		// Replaces the next thing that the server has planned for the layer. Without arguments the
		// first entry is just dropped, and without a running exploration nothing changes.
		server.run?.layer.ahead.splice(0, 1, ...ahead);
		await tap(V.ANCIENT_CITY_EXPLORE, "screen/body/btn_go");
	};
	const choose = (way: string) => game.tap(map.need("screen/body").need(way));
	return { game, server, tap, pay, endReplay, walk, choose };
}

const NPC = V.ANCIENT_CITY_NPC;
const FINAL = V.ANCIENT_CITY_FINAL_REWARD;
const SERIES = V.ANCIENT_CITY_ONEKEY_REWARD;
const SWEEP = V.ANCIENT_CITY_SWEEP;

it("explores by hand, from the first fight to the first-pass reward", async () => {
	const { game, server, tap, pay, endReplay, walk, choose } = await enter();
	const state = AncientCity.instance;
	const { leftTimes } = state;
	await choose("btn_explore");
	// Sets the state of the secret room by hand, so that the repair after layer 6 can be counted
	// on.
	Object.assign(server.run ?? {}, { room: "ruined" });
	const heading = game
		.view(V.ANCIENT_CITY_EXPLORE)
		.node.part("screen/body/heading/title", Label);
	// The heading changes with the first win. The text must not be there yet, or the check after
	// the fight would prove nothing.
	expect(heading.text).not.toBe("本次所得");
	const win = async () => {
		await tap(NPC, "bg/normal/btn_attack");
		await endReplay();
	};
	await walk();
	await tap(NPC, "bg/btn_inspire");
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("*1<");
	// Declining must cost nothing and leave the offer open: the next tap pays the 1 gold that the
	// question named.
	await game.cancel();
	expect(await pay(NPC, "bg/btn_inspire")).toBe(1);
	expect(state.inspire).toEqual([10, 0]);
	await win();
	expect(heading.text).toBe("本次所得");

	await walk("gold");
	await tap(V.ANCIENT_CITY_GOLD_MERCHANT, "bg/btn_buy");
	expect(state.getExchangedNum(1)).toBe(10);
	await tap(V.ANCIENT_CITY_GOLD_MERCHANT, "bg/btnClose");
	// The 10 gained by inspiring on the first layer are gone on the second.
	expect(state.inspire).toEqual([0, 0]);
	// Going round the troop costs 20 on layer 2 and, further down, 30 on layer 3.
	expect(await pay(NPC, "bg/normal/btn_detour")).toBe(20);

	await walk("player");
	await tap(V.ANCIENT_CITY_PLAYER, "bg/btn_accept");
	await endReplay();
	expect(await pay(NPC, "bg/normal/btn_detour")).toBe(30);
	for (let layer = 4; layer <= 7; layer++) {
		expect(state.layer).toBe(layer);
		await walk();
		await win();
		// The win on layer 6 leads to the secret room. Its repair for 5 gold opens layer 7, which
		// the last turn of the loop then wins.
		if (layer !== 6) continue;
		const { gold } = app.role;
		await tap(V.ANCIENT_CITY_SECRET_ROOM, "bg/btn_repair");
		expect(gold - app.role.gold).toBe(5);
	}

	expect(await pay(FINAL, "bg/btn_small")).toBe(20);
	expect(await pay(FINAL, "bg/btn_big")).toBe(100);
	const tally = game.view(FINAL).node.part("bg/rewards", RewardTally);
	const rewards = [{ cost_type: Kind.ORANGE_JADE, id: 0, value: 24 }];
	// The window is already open when this message comes, so its tally has to follow it.
	game.role.send(P.S_2_C_ANCIENT_CITY_MEET_TREASURE, { rewards });
	await game.pass(100);
	expect(tally.rewards[0]?.value).toBe(24);
	const jade = app.role.orangeJade;
	await tap(FINAL, "bg/btn_take");
	expect(app.role.orangeJade - jade).toBe(24);
	expect(isOpen(V.ANCIENT_CITY_EXPLORE)).toBe(false);
	expect(state.leftTimes).toBe(leftTimes - 1);
	app.ui.hide(V.COMMON_REWARD_UI);
	await choose("btn_first");
	// 24 from the treasure and 50 from the first-pass reward, both counted from the amount before
	// the take.
	expect(game.role.amount(Kind.ORANGE_JADE) - jade).toBe(74);
});

it("leads on after a lost fight by a further attack, a bribe or quitting", async () => {
	const { game, server, tap, pay, endReplay, walk, choose } = await enter();
	// Overrides the result in the battle messages from here on: 0 is a loss, 1 a win.
	const report = (res: number) =>
		game.world.distort(P.S_2_C_ANCIENT_CITY_BATTLE_RES, {
			battle_type: 0,
			res,
		});
	report(0);
	await choose("btn_explore");
	const lose = async () => {
		// The distorted message tells only the client of a loss, so the server's layer is set to
		// match before the next step is asked of it.
		Object.assign(server.run?.layer ?? {}, { at: "lost" });
		await endReplay();
	};
	const attackInVain = async () => {
		await walk();
		await tap(NPC, "bg/normal/btn_attack");
		await lose();
	};
	await attackInVain();
	// No bribe is offered on the first layer; on the second one it costs 20.
	expect(game.view(NPC).node.need("bg/lost/btn_bribe").active).toBe(false);
	expect(await pay(NPC, "bg/lost/btn_again")).toBe(5);
	await lose();
	// The first further attack cost 5 and was lost. The second costs 10, and as it is reported as
	// won, it leads to layer 2.
	report(1);
	expect(await pay(NPC, "bg/lost/btn_again")).toBe(10);
	await endReplay();
	expect(AncientCity.instance.layer).toBe(2);

	report(0);
	await attackInVain();
	expect(await pay(NPC, "bg/lost/btn_bribe")).toBe(20);
	await attackInVain();
	await tap(NPC, "bg/lost/btn_quit");
	expect([isOpen(NPC), isOpen(V.ANCIENT_CITY_EXPLORE)]).toEqual([false, false]);
});

// The rows differ in the messages that are lost. In each case the start button has to carry the
// halted sweep on without a second fee.
it.each([
	["nothing", []],
	[
		"a layer",
		[
			P.S_2_C_ANCIENT_CITY_DETOUR,
			P.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM,
			P.S_2_C_ANCIENT_CITY_MEET_TREASURE,
			P.S_2_C_ANCIENT_CITY_GET_REWARD,
		],
	],
	["a troop", [P.S_2_C_ANCIENT_CITY_MEET_NPC]],
] as const)(
	"sweeps for one fee when %s is lost and the last window is closed",
	async (_, lost) => {
		const { game, tap, pay, choose } = await enter();
		const { gold } = app.role;
		await choose("btn_sweep");
		// Holds the functions that let the withheld messages through again; the first row has
		// none.
		const releases = lost.map((id) => game.world.withhold(id));
		await pay(SWEEP, "bg/btn_start");
		const ways = [
			[V.ANCIENT_CITY_PLAYER, "bg/btn_refuse"],
			[V.ANCIENT_CITY_MERCHANT, "bg/btn_leave"],
			[V.ANCIENT_CITY_GOLD_MERCHANT, "bg/btn_leave"],
			[V.ANCIENT_CITY_SECRET_ROOM, "bg/btn_skip"],
		] as const;
		const mayClose = () => game.view(SWEEP).node.need("bg/btnClose").active;
		// One turn does one thing: it dismisses a meeting, waits a second while the sweep is busy,
		// or, once the window may be closed, takes the sweep as halted, lets the messages through
		// and starts again. The limit of 60 turns keeps a sweep that gets nowhere from hanging the
		// test.
		for (let turn = 0; !isOpen(FINAL) && turn < 60; turn++) {
			const way = ways.find(([view]) => isOpen(view));
			if (way) await tap(way[0], way[1]);
			else if (!mayClose()) await game.pass(1000);
			else {
				for (const release of releases) release();
				await tap(SWEEP, "bg/btn_start");
			}
		}
		// A server may tell of the treasure last, or once more.
		game.role.send(P.S_2_C_ANCIENT_CITY_MEET_TREASURE, { rewards: [] });
		// Longer than the patience with an unanswered request, so one that still counts as open
		// would have raised its toast by now.
		await game.pass(PATIENCE + 1000);
		expect(game.toasts).not.toContain(UNCONFIRMED);
		await tap(FINAL, "bg/btnClose");
		expect(mayClose()).toBe(true);
		// The reward has not been taken yet, so this tap brings the final window back.
		await tap(SWEEP, "bg/btn_start");
		// Held back until the next question has been declined, so that the window must know the
		// end of the sweep from the reward alone.
		const tellCounts = game.world.withhold(P.S_2_C_ANCIENT_CITY_ENTER);
		await tap(FINAL, "bg/btn_take");
		// A single fee of 5, though the start button has been tapped at least twice.
		expect(gold - app.role.gold).toBe(5);
		// With the reward the sweep is over, however late the day's counts come.
		await tap(SWEEP, "bg/btn_start");
		expect(isOpen(FINAL)).toBe(false);
		await game.cancel();
		tellCounts();
		expect(game.view(SWEEP).tally.rewards).toContainEqual({
			cost_type: Kind.ORANGE_JADE,
			id: 0,
			value: 6,
		});
		await tap(SWEEP, "bg/btnClose");
		expect(AncientCity.instance.mode).toBe(AncientMode.NORMAL);
	},
);

it("buys an exploration only at the price that the player has read", async () => {
	const { game, server } = await enter();
	const question = () => game.view(V.MESSAGE_BOX_VIEW).contentStr;
	const state = AncientCity.instance;
	// Written straight to the server; the client learns of it by the request below.
	server.bought = 4;
	state.msg.enterReq();
	await game.pass(700);
	state.buyExploreTime();
	await game.pass(700);
	expect(question()).toContain("10");
	// A purchase behind the open question: it raises the price to 15 while the player still reads
	// 10.
	state.msg.buyTimesReq();
	await game.pass(700);
	// Taken after that purchase, so that only the two confirmations count: the first costs nothing
	// and brings the new price, the second costs 15.
	const { gold } = app.role;
	await game.confirm();
	expect([question(), app.role.gold]).toEqual([
		expect.stringContaining("15"),
		gold,
	]);
	await game.confirm();
	expect(app.role.gold).toBe(gold - 15);
});

it("sells an exploration also to a role that has made more than it may by now, as its VIP time is over", async () => {
	const { game, server, tap, choose } = await enter();
	// Puts the used explorations one past the allowed number. The purchase must be offered all the
	// same, here for 10.
	server.used += AncientCity.instance.leftTimes + 1;
	AncientCity.instance.msg.enterReq();
	await game.pass(100);
	await choose("btn_sweep");
	await tap(SWEEP, "bg/btn_start");
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("10");
});

it("says so when the server has no exploration left for the role", async () => {
	const { game, server, choose } = await enter();
	// The client isn't told, so it still takes an exploration for possible and has to learn from
	// the server that there is none.
	server.used += AncientCity.instance.leftTimes;
	await choose("btn_explore");
	expect(game.toasts).toContain(lang("dialog.ancientCity.text124"));
	expect(isOpen(V.ANCIENT_CITY_EXPLORE)).toBe(false);
	expect(AncientCity.instance.leftTimes).toBe(0);

	await choose("btn_one_key");
	const { node } = game.view(V.ANCIENT_CITY_ONEKEY);
	const count = node.part("bg/count", NumberPicker);
	const { leftBuyTimes, msg } = AncientCity.instance;
	// Buys the rest and uses it up in one go. With nothing left to explore or to buy, the picker
	// must fall to 0.
	server.bought += leftBuyTimes;
	server.used += leftBuyTimes;
	msg.enterReq();
	await game.pass(100);
	expect(count.value).toBe(0);
	await game.tap(node.need("bg/btn_explore"));
	expect(isOpen(SERIES)).toBe(false);
	// One day in milliseconds, 24 * 60 * 60 * 1000. The window stays open meanwhile and has to
	// follow the new day by itself.
	await game.skip(86_400_000);
	expect(count.value).toBeGreaterThan(1);
	app.ui.hide(V.ANCIENT_CITY_ONEKEY);
	await choose("btn_explore");
	expect(isOpen(V.ANCIENT_CITY_EXPLORE)).toBe(true);
});

/**
 * Starts a series from its options window and adds three helpers to those of `enter`: `finish`
 * waits for the end and returns the progress, `counts` sets the tally against the role's goods,
 * and `spent` gives a net cost.
 */
async function startSeries(
	times: number,
	options: BuyStrategy[] = [],
	silk = 0,
) {
	const player = await enter();
	const { game, tap, choose } = player;
	// Undoes the setting from `enter`, so that a test can tell whether the series leaves replays
	// out by itself and puts the setting back.
	app.role.battle.skipReport = false;
	await choose("btn_one_key");
	const view = V.ANCIENT_CITY_ONEKEY;
	for (const option of options) await tap(view, `bg/options/option${option}`);
	await tap(view, `bg/silk/silk${silk}`);
	game.view(view).node.part("bg/count", NumberPicker).value = times;
	// A copy, because the series changes these goods, and taken before the start so that its first
	// payment counts too.
	const before = structuredClone(game.role.saved.goods);
	// Answers are slow from here on, which leaves a test time to change the server's run between
	// two steps.
	game.world.delay = 50;
	await tap(view, "bg/btn_explore");
	const { node, tally } = game.view(SERIES);
	return {
		...player,
		async finish() {
			// Waits for the button that ends a series, at most 120 * 500 ms, a minute of game
			// time. If that runs out, the progress text shows how far the series came.
			for (let i = 0; i < 120 && !node.need("bg/btn_take").active; i++)
				await game.pass(500);
			return node.part("bg/progress/value", Label).text;
		},
		/** Of the resources in the tally: what it shows, and what the role has gained. */
		counts() {
			// Goods with an id, and kinds that the role doesn't store as an amount, are left out:
			// they have no plain number to compare.
			const shown = tally.rewards.filter(
				({ id, cost_type }) => !id && cost_type in game.role.saved.goods,
			);
			// Both lists keep the order of `shown`, so they can be compared entry by entry. The
			// second is net: a payment in the same resource would show as a difference.
			return [
				shown.map(({ value }) => value),
				shown.map(
					({ cost_type }) =>
						game.role.amount(cost_type) - Number(before[cost_type] ?? 0),
				),
			] as const;
		},
		// A gain in between lowers this: 100 before and 130 after give -30.
		spent: (kind: Kind = Kind.GOLD) =>
			Number(before[kind]) - game.role.amount(kind),
	};
}

it("pays for the repair of a secret room and the way into it", async () => {
	const { ENTER_SECRET, BUY_SECRET } = BuyStrategy;
	const series = await startSeries(1, [ENTER_SECRET, BUY_SECRET]);
	// The run exists once `startSeries` has returned, and the room must be set before the series
	// gets there.
	Object.assign(needed(series.server.run), { room: "ruined" });
	expect(await series.finish()).toBe("1/1");
	// 5 for the repair and 10 for the way in, the two parts that `roomPrice` adds up.
	expect(series.spent()).toBe(5 + 10);
});

it("leaves out a secret room whose repair the role can't pay for, and brings the treasure home", async () => {
	const series = await startSeries(1, [BuyStrategy.ENTER_SECRET]);
	Object.assign(needed(series.server.run), { room: "ruined" });
	// Emptied after the start, so that the gold is missing only when the series is already under
	// way.
	series.game.role.payGold(series.game.role.amount(Kind.GOLD));
	expect(await series.finish()).toBe("1/1");
});

it("leads a series into the secret room also where only the treasure tells that it is repaired", async () => {
	const series = await startSeries(1, [BuyStrategy.ENTER_SECRET]);
	Object.assign(needed(series.server.run), { room: "ruined" });
	series.game.world.withhold(P.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM);
	expect(await series.finish()).toBe("1/1");
});

it("buys the missing exploration of a series, tallies what was gained and keeps the options", async () => {
	const { BUY_TIMES, AGREE_CHALLENGE } = BuyStrategy;
	const series = await startSeries(5, [BUY_TIMES, AGREE_CHALLENGE]);
	expect(await series.finish()).toBe("5/5");
	// Four explorations are left to the role, and the fifth is bought for 10.
	expect(series.spent()).toBe(10);
	const [shown, gained] = series.counts();
	expect(shown.length).toBeGreaterThan(1);
	expect(shown).toEqual(gained);
	expect(isOpen(V.BATTLE_VIEW)).toBe(false);
	await series.tap(SERIES, "bg/btn_take");
	expect(app.role.battle.skipReport).toBe(false);

	series.game.world.delay = 0;
	await series.game.logInAgain();
	const config = AncientCity.instance.getConfig();
	// Goes through all options, so one that was switched on by mistake would show as well.
	expect(
		Object.values(BuyStrategy).filter((one) => config.getBuyStrategy(one)),
	).toEqual([BUY_TIMES, AGREE_CHALLENGE]);
});

it("asks before a series is given up, and waits for the answer", async () => {
	const series = await startSeries(4);
	const close = () => series.tap(SERIES, "bg/btnClose");
	await close();
	// A snapshot to compare with: during ten seconds of an unanswered question the server's state
	// must not move.
	const before = structuredClone(series.server);
	await series.game.pass(10_000);
	expect(series.server).toEqual(before);
	await series.game.cancel();
	expect(await series.finish()).toBe("4/4");
	// Nothing is left to give up now, so the same tap closes the window without a question.
	await close();
	expect(isOpen(SERIES)).toBe(false);
});

it.each([
	["all goods of the merchants whom a series meets, if the options say so", []],
	[
		"nothing more, and says so, once the server refuses",
		[P.C_2_S_ANCIENT_CITY_EXCHANGE, P.C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL],
	],
] as const)("buys %s", async (_, refused) => {
	const series = await startSeries(4, [
		BuyStrategy.BUY_JADE_MERCHANT,
		BuyStrategy.BUY_GOLD_MERCHANT,
	]);
	for (const request of refused) refuse(series.game, request);
	expect(await series.finish()).toBe("4/4");
	const { node, tally } = series.game.view(SERIES);
	// The log tells which merchants were bought from: a line with the matching text stands for one
	// whole offer.
	const lines = node
		.all(OneKeyLog)
		.map((line) => line.node.get(RichText)?.text);
	/** What all goods of the merchants of that kind cost who were bought from. */
	const priceOf = (table: "AncientTrade" | "AncientGoldTrade", text: string) =>
		lines.filter((line) => line === lang(text)).length *
		sum(goodsOnOffer(table), (good) => tradePrice(good, good.qtyLimit));
	// Jade from the treasure hides a part of the cost: 30 paid and 6 found leave 24 spent, and 24
	// + 6 gives the 30 again.
	const found = tally.rewards.find((one) => one.cost_type === Kind.ORANGE_JADE);
	const paid = {
		gold: priceOf("AncientGoldTrade", "dialog.ancientCity.text134"),
		jade: priceOf("AncientTrade", "dialog.ancientCity.text131"),
	};
	// Guards the comparison below, which would also hold with 0 on both sides if no merchant had
	// been met.
	if (refused.length) expect(paid.gold).toBe(0);
	else expect(Math.min(paid.gold, paid.jade)).toBeGreaterThan(0);
	expect(paid).toEqual({
		gold: series.spent(),
		jade: series.spent(Kind.ORANGE_JADE) + (found?.value ?? 0),
	});
});

it("stops a series after the running exploration", async () => {
	const series = await startSeries(4, [BuyStrategy.ENTER_SECRET]);
	await series.tap(SERIES, "bg/btn_stop");
	// The exploration in progress is still played to its end, so one of four counts and no run
	// stays open on the server.
	expect(await series.finish()).toBe("1/4");
	expect(series.game.toasts).toContain(lang("dialog.ancientCity.text122"));
	expect(series.server.run).toBeNull();
});

it.each([
	["only once", undefined],
	["on each layer from there on", { exists: 1 }],
])(
	"goes through the secret room once, though the server tells of it %s",
	async (_, news) => {
		const series = await startSeries(2, [BuyStrategy.ENTER_SECRET]);
		const { world } = series.game;
		const room = P.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM;
		Object.assign(needed(series.server.run), { room: "ruined" });
		// Steps of 20 ms are shorter than the answer delay of 50, so the loop ends soon after the
		// first exploration has entered the secret room. The messages are changed only from there
		// on.
		while (AncientCity.instance.layer <= LAST_LAYER) await series.game.pass(20);
		if (news) world.distort(room, news);
		else world.withhold(room);
		expect(await series.finish()).toBe("2/2");
	},
);

it("ends a series whose answers stay away, and is ready for the next", async () => {
	const { game, server, tap, counts } = await startSeries(4);
	const give = game.world.withhold(P.S_2_C_ANCIENT_CITY_MOVE);
	await game.pass(PATIENCE + 1000);
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(counts()[0]).toEqual(counts()[1]);
	// The late answers arrive when the series has already ended, and must not set it going again.
	give();
	await tap(SERIES, "bg/btn_take");
	// The broken exploration counts as used, 4 - 1 = 3, and its run is closed.
	expect([server.run, AncientCity.instance.leftTimes]).toEqual([null, 3]);
});

it.each([
	[SilkStrategy.ONCE20, 2],
	[SilkStrategy.ALWAYS, 5],
])("raises the final reward by option %i to rate %i", async (silk, rate) => {
	const { game, finish } = await startSeries(1, [], silk);
	const jade = app.role.orangeJade;
	expect(await finish()).toBe("1/1");
	// The plain reward is 6: the first option doubles it to 12, the other brings it to 5 * 6 = 30.
	expect(game.role.amount(Kind.ORANGE_JADE) - jade).toBe(6 * rate);
});

it("ends a series when the connection was cut, without starting another", async () => {
	const { game, server, finish, counts } = await startSeries(4);
	// Stands for the return after a cut. The exploration in progress isn't counted in the
	// progress, but the server has used one, and the two seconds below must not use another.
	events.emit(EventEnum.RELOGIN_SUCCESS);
	expect(await finish()).toBe("0/4");
	await game.pass(2000);
	expect([server.run, server.used]).toEqual([null, 1]);
	expect(counts()[0]).toEqual(counts()[1]);
});

it("knows of an exploration whose purchase was lost with the connection", async () => {
	const { game } = await enter();
	const state = AncientCity.instance;
	const { leftTimes } = state;
	// The server sells the exploration but its answer is lost, so the client's number stays behind
	// until the reconnection.
	game.world.withhold(P.S_2_C_ANCIENT_CITY_BUY_TIMES);
	state.msg.buyTimesReq();
	await game.pass(500);
	expect(state.leftTimes).toBe(leftTimes);
	events.emit(EventEnum.RELOGIN_SUCCESS);
	await game.pass(500);
	expect(state.leftTimes).toBe(leftTimes + 1);
});

it("tells who repairs the secret room while a step is under way to wait", async () => {
	const { game, tap } = await enter();
	await game.open(V.ANCIENT_CITY_SECRET_ROOM);
	game.world.delay = 3000;
	// Stays unanswered for three seconds, so the tap on the repair falls into that wait.
	AncientCity.instance.msg.enterReq();
	await tap(V.ANCIENT_CITY_SECRET_ROOM, "bg/btn_repair");
	expect(game.toasts).toContain(WAIT);
});

it("leaves it to the server whether a poor role may have the secret room repaired", async () => {
	const { game, tap } = await enter();
	await game.open(V.ANCIENT_CITY_SECRET_ROOM);
	game.role.payGold(app.role.gold);
	await game.pass(100);
	// Spied on only now, so that the first recorded call is the one that the tap causes.
	const sent = vi.spyOn(Connection.get(), "send");
	await tap(V.ANCIENT_CITY_SECRET_ROOM, "bg/btn_repair");
	expect(sent.mock.calls[0]?.[0]).toBe(P.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM);
});

it("expects no answer when the player declines a challenge", async () => {
	const { game, tap, endReplay, walk, choose } = await enter();
	await choose("btn_explore");
	await walk("player");
	await tap(V.ANCIENT_CITY_PLAYER, "bg/btn_refuse");
	await tap(NPC, "bg/normal/btn_attack");
	await endReplay();
	expect(AncientCity.instance.layer).toBe(2);
	// By now a refusal that wrongly waited for an answer would have been reported as unconfirmed.
	await game.pass(PATIENCE);
	expect(game.toasts).not.toContain(UNCONFIRMED);
});
