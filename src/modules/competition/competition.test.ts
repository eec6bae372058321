/*
 * Plays the contest through its real views against the sandbox server, and compares the screen,
 * the toasts and the client's cache with what the server holds. The enter helper opens the contest
 * for a ready role and returns the means to move to a stage and to read the display. Other tests
 * send, hold back, delay or refuse single messages, to check that late, lost or doubled answers do
 * no harm. After each step that the server answers, time has to pass before the client can show
 * it.
 */
import { expect, it, vi } from "vitest";
import { GeneralHead } from "#core/common/GeneralHead";
import {
	DisplayNodeType as Display,
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { askAgain } from "#network/openings";
import { BattleRecord } from "#network/protocol/competition";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { encode } from "#network/RecordCodec";
import { PATIENCE } from "#network/Requests";
import {
	competition,
	contestOf,
	periods,
} from "#sandbox/server/features/contests/competition/knockout";
import { entrant } from "#sandbox/server/features/contests/duels";
import { storedReport } from "#sandbox/server/features/reports";
import { SAMPLE_REPORTS } from "#sandbox/server/fight/samples";
import { reply } from "#sandbox/server/Reply";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { NO_ANSWER, UNCONFIRMED, WAIT } from "#utils/refusal";
import { textOf } from "../../../tools/test/generals";
import { refuse } from "../../../tools/test/refuse";
import { watchReplays } from "../../../tools/test/replays";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";

/**
 * The replays are watched before the view opens, so none is missed. What comes back are mostly
 * functions, because displays and stages change during a test and must be read at the time of the
 * check.
 */
async function enter() {
	const game = await TestGame.enter(VETERAN);
	const replays = watchReplays();
	const body = (await game.open(V.COMPETITION_VIEW)).need("screen/body");
	const display = (type: Display) => body.need(`stage/display${type}`);
	const goTo = async (status: number) => {
		// Ends period after period, so the server really plays all stages on the way. It only goes
		// forward: the wanted stage must still lie ahead.
		while (periods.at(game.world.game).name.status !== status)
			periods.end(game.world.game);
		// Gives the client time to hear of the new stage and to change its display.
		await game.pass(700);
	};
	// Comparing the whole list, as the tests do, also proves that no second display has stayed
	// open.
	const shown = () =>
		Object.values(Display).filter((type) => display(type).active);
	return { game, replays, body, display, goTo, shown };
}

it("signs up, takes the attacker's side and replays the own match", async () => {
	const { game, replays, body, display, goTo, shown } = await enter();
	const zone = display(Display.Enter).need("zone0");
	// Read before the tap, so the check doesn't depend on how many others the sandbox has signed
	// up.
	const count = Number(textOf(zone, "count/value"));
	await game.tap(zone.need("sign"));
	expect(textOf(zone, "count/value")).toBe(String(count + 1));

	await goTo(Status.Top128);
	// The first stage has opened the records by itself.
	game.view(V.COMPETITION_SELF_BATTLE_RECORD_VIEW).disposeSelf();
	expect(shown()).toEqual([Display.FIGHT_PAIR]);
	const pair = display(Display.FIGHT_PAIR);
	// The other zone can't be chosen yet: a toast says so, and the toggles go back to the first.
	await game.tap(body.need("head/zones/mid"));
	expect(game.toasts).toContain(lang("dialog.competition.text120"));
	expect(body.part("head/zones", ToggleGroup).index).toBe(0);
	await game.pass(3000);
	await game.tap(pair.need("side1/rob"));
	// Its stage is still to come.
	expect(game.toasts.at(-1)).not.toContain("结束");
	// The same button works six seconds later, and now asks for a confirmation.
	await game.pass(6000);
	await game.tap(pair.need("side1/rob"));
	await game.confirm();
	// The rich text has a tag in front of the number. With its closing bracket in the pattern, 15%
	// wouldn't pass for 5%.
	expect(pair.part("middle/rate", RichText).text).toContain(">5%");
	expect(pair.part("side1/title", Sprite).path).toMatch(/118$/);
	// The first stage's schedule still lies below the pair.
	await game.tap(body.need("bar/button/schedule"));
	expect(shown()).toEqual([Display.SCHEDULE]);

	await goTo(Status.Top64);
	await game.tap(body.need("bar/button/self_report"));
	const rows = game
		.view(V.COMPETITION_SELF_BATTLE_RECORD_VIEW)
		.node.need("bg/body/list/content").nodes;
	// Newest first: the stage just reached, the one before it, then the numbered match of the
	// first stage.
	expect(rows.map((row) => textOf(row, "round"))).toEqual([
		"64强赛",
		"128强赛",
		"初选赛第1场",
	]);
	// The match of the last 128 is over by now, so it has a battle to replay.
	await game.tap(needed(rows[1]).need("report_1"));
	// The replay must name a report that the server has really stored, not just any text.
	expect(storedReport(game.world.game, replays[0] ?? "")).toBeDefined();
});

it("keeps the schedule open through a change of stage; only its button closes it", async () => {
	const { game, body, goTo, shown } = await enter();
	for (const status of [Status.Top128, Status.Top64]) {
		await goTo(status);
		expect(shown()).toEqual([Display.SCHEDULE]);
	}
	await goTo(Status.Top32);
	// One button does both: the first tap shows the schedule, the second brings the bracket back.
	for (const expected of [Display.SCHEDULE, Display.PLAYER_8]) {
		await game.tap(body.need("bar/button/schedule"));
		expect(shown()).toEqual([expected]);
	}
});

it("cheers among the last 32, pays from the second set on, and follows the bracket to its winner", async () => {
	const { game, body, display, goTo, shown } = await enter();
	await goTo(Status.Top32);
	// This zone has free places in its bracket, which must read as byes.
	await game.tap(body.need("head/zones/high"));
	expect(
		display(Display.PLAYER_8)
			.all(Label)
			.map(({ text }) => text),
	).toContain("轮空");
	await game.tap(body.need("head/zones/low"));
	await game.tap(display(Display.PLAYER_8).need("cells/cell4/fight"));
	// Always cheers the first side, so the second call adds a set to the same record.
	const cheer = async () => {
		await game.tap(display(Display.FIGHT_PAIR).need("side0/cheer/button"));
		await game.confirm();
	};
	await cheer();
	// Long enough for the match to come to its second set, for which the role may cheer again.
	await game.pass(38_000);
	// Read after the first cheer, so the difference of 75 is the price of the second alone.
	const { integral } = competition.of(game.role);
	await cheer();
	expect(competition.of(game.role).integral).toBe(integral - 75);
	// One record for both cheers: the status 3 is 1 + 2, a bit for each of the two sets.
	expect(app.role.competition.cheerRecords).toMatchObject([
		{ roundNumber: Status.Top32, status: 3 },
	]);

	await goTo(Status.Close);
	expect(shown()).toEqual([Display.PLAYER_4]);
	// After the close only the winner of a zone isn't out, so the first one found is the right
	// one.
	const winner = contestOf(game.world.game).entrants.find(
		({ zone, out }) => zone === Zone.LOW && !out,
	);
	expect(textOf(display(Display.PLAYER_4), "cells/cell1/player/label")).toBe(
		entrant(game.world.game, winner?.id ?? 0).name,
	);
	// The list must begin with the final, so the latest battle stands on top.
	await game.tap(body.need("bar/button/report"));
	expect(
		textOf(
			game.view(V.COMPETITION_BATTLE_RECORD_VIEW).node,
			"bg/list/content/listItem0/duel/heading",
		),
	).toMatch(/^决赛/);
});

it("says so when a cheer's answer is late, and shows that it was counted", async () => {
	const { game, display, goTo } = await enter();
	await goTo(Status.Top32);
	await game.tap(display(Display.PLAYER_8).need("cells/cell4/fight"));
	const button = display(Display.FIGHT_PAIR).need("side0/cheer/button");
	// Two seconds more than the client waits, so it gives up first and the answer still comes
	// afterwards.
	game.world.delay = PATIENCE + 2000;
	await game.tap(button);
	await game.confirm();
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(WAIT);
	// Later answers come at once again; the cheer's own is already on its way.
	game.world.delay = 0;
	await game.pass(2 * PATIENCE);
	// The late answer must still count: the button changes without another tap.
	expect(button.get(PushButton)?.text).toBe(lang("competition.tip.19"));
});

it("says so when the server doesn't show the match or the zone that the player wants to see", async () => {
	const { game, body, display, goTo } = await enter();
	await goTo(Status.Top32);
	// Covers both kinds of question: the first message answers for a match, the other two for a
	// zone's list and its end.
	for (const id of [
		P.S_2_C_COMPETITION_FIGHT_PAIR,
		P.S_2_C_COMPETITION_FIGHT_PLAYERS,
		P.S_2_C_COMPETITION_FIGHT_PLAYERS_END,
	])
		game.world.withhold(id);
	for (const button of [
		body.need("tools/button/own_pair"),
		display(Display.PLAYER_8).need("cells/cell4/fight"),
		body.need("head/zones/mid"),
	]) {
		// Emptied for each button, so the check proves exactly one toast for each tap.
		game.toasts.length = 0;
		await game.tap(button);
		await game.pass(PATIENCE);
		expect(game.toasts).toEqual([NO_ANSWER]);
	}
});

it("leaves the player at the match when his cheer is passed over or refused", async () => {
	const { game, display, goTo } = await enter();
	await goTo(Status.Top32);
	await game.tap(display(Display.PLAYER_8).need("cells/cell4/fight"));
	const pair = display(Display.FIGHT_PAIR);
	const refused = reply(P.S_2_C_COMPETITION_CHEER_RES, { status: 0 });
	// No answer at all leaves the client unsure, which it says only after its patience has run
	// out. A refusal with status 0 is told at once, so that round needs no waiting.
	for (const [answer, told] of [
		[undefined, UNCONFIRMED],
		[refused, lang("dialog.challenge.text15")],
	] as const) {
		refuse(game, P.C_2_S_COMPETITION_CHEER, answer);
		await game.tap(pair.need("side0/cheer/button"));
		await game.confirm();
		await game.pass(answer ? 0 : PATIENCE);
		expect(game.toasts).toContain(told);
		// The match must stay open both times, so that the player can try again; the second round
		// does so with the same button.
		expect(pair.active).toBe(true);
	}
});

it("shows a hero's formation and praises, and sells goods for points", async () => {
	const { game, body } = await enter();
	await game.tap(body.need("tools/button/heroes"));
	const heroes = game.view(V.COMPETITION_HERO_SHOW_VIEW).node;
	await game.tap(heroes.need("bg/list/content/listItem0"));
	const story = game.view(V.COMPETITION_HERO_STORY_VIEW).node;
	// Five filled heads show that the formation has come, as it isn't part of the hero in the
	// list.
	expect(
		story.all(GeneralHead).filter(({ isActive }) => isActive),
	).toHaveLength(5);
	const praises = Number(textOf(story, "bg/likes/value"));
	await game.tap(story.need("bg/like"));
	// The praise was given in the story, but the list beneath it must show the new number too.
	expect(textOf(heroes, "bg/list/content/listItem0/likes")).toBe(
		`点赞 ${praises + 1}`,
	);
	app.ui.hideAll();

	const tab = await game.openTab(MOUDLE_TYPE.COMPETITION_INTEGRAL_EXCHANGE);
	const silver = game.role.amount(Kind.COIN);
	await game.tap(tab.need("body/goods/list/content/listItem0/buy"));
	// Checks the goods on the server's side, then the points and the remaining stock on the
	// screen.
	expect(game.role.amount(Kind.COIN)).toBe(silver + 100_000);
	expect(textOf(tab, "body/side/points")).toBe("550");
	expect(textOf(tab, "body/goods/list/content/listItem0/rest")).toBe(
		"剩余 19/20",
	);
});

it("reads only whole battle records", async () => {
	const game = await TestGame.enter();
	// One whole record as bytes, from which the message below is put together.
	const entry = encode(BattleRecord, {
		roundNumber: 5,
		setNumber: 1,
		firstName: "甲",
		firstServerID: "1",
		secondName: "乙",
		secondServerID: "1",
		isFirstWin: 1,
		reportId: SAMPLE_REPORTS.won,
	}).rest;
	const loaded = vi.fn();
	events.on(EventEnum.COMPETITION_ON_BATTLE_RECORD_LOAD_END, loaded, game);
	// The length promises two records, but the second lacks its last three bytes. It must be
	// dropped without spoiling the first, so the list holds one battle.
	game.role.sendAll([
		reply(
			P.S_2_C_COMPETITION_BATTLE_RECORD,
			{ dataLen: 2 * entry.length },
			Uint8Array.of(...entry, ...entry.subarray(0, -3)),
		),
		reply(P.S_2_C_COMPETITION_BATTLE_RECORD_END, {}),
	]);
	await game.pass(100);
	expect(loaded.mock.lastCall?.[0]).toMatchObject([{ secondName: "乙" }]);
});

it("signs elder up by itself, and takes him on to the cross-server final of five sets", async () => {
	const game = await TestGame.enter(ELDER);
	const body = (await game.open(V.COMPETITION_VIEW)).need("screen/body");
	// The nodes of the zones count from 0, so this is the third and highest zone.
	await game.tap(body.need(`stage/display${Display.Enter}/zone2/auto`));
	expect(app.role.competition).toMatchObject({
		autoSign: true,
		hasSignedup: true,
	});

	const { game: world } = game.world;
	// Both conditions are needed, since the local contest has a final of its own, at which the
	// loop must not stop.
	while (
		periods.at(world).name.isLocal ||
		periods.at(world).name.status !== Status.Final
	)
		periods.end(world);
	await game.pass(700);
	// Put away because it can open by itself and would lie above the buttons.
	app.ui.hide(V.COMPETITION_SELF_BATTLE_RECORD_VIEW);
	await game.tap(body.need("tools/button/own_pair"));
	const marks = body.need(
		`stage/display${Display.FIGHT_PAIR}/side0/round_layout`,
	).nodes;
	expect(app.role.competition.isLocal).toBe(false);
	expect(marks.filter(({ active }) => active)).toHaveLength(5);
});

it("shows the zone that was chosen last, whose answers come behind those for another", async () => {
	const { game, goTo } = await enter();
	const { competition } = app.role;
	await goTo(Status.Top16);
	// The 32 players stand at the places 32 to 63 of the tree. An empty place gives 0, so the
	// joined text still shows where each one stands.
	const leaves = () =>
		Array.from({ length: 32 }, (_, i) => competition.getPlayerInTree(32 + i))
			.map((entry) => entry?.accid ?? 0)
			.join();
	const loaded = vi.fn();
	// Takes down the tree and a copy of the battles at the moment of the event, as later answers
	// may change both.
	events.on(
		EventEnum.COMPETITION_ON_BATTLE_RECORD_LOAD_END,
		(battles) => loaded(leaves(), [...battles]),
		game,
	);
	const load = async (wait: number, ...zones: number[]) => {
		loaded.mockClear();
		for (const zone of zones) {
			competition.msg.fightPlayers32Req(zone);
			competition.msg.battleRecordReq(zone);
		}
		await game.pass(wait);
		return loaded.mock.calls;
	};
	// Copied before the next load clears the mock's calls.
	const low = [...(await load(500, Zone.LOW))];
	// The two zones must differ, or the last check would hold whichever zone was shown.
	expect(low).not.toEqual(await load(500, Zone.MIDDLE));
	// Asked for both, the client must end up as if it had asked for the low zone alone, with no
	// additional event for the middle one.
	expect(await load(500, Zone.MIDDLE, Zone.LOW)).toEqual(low);
});

// With 2000 ms between them, the first list ends after 1500 ms, before the second request, so both
// are announced. With 300 ms the second request overtakes that end, and only the chosen zone may
// be announced.
it.each([
	["one after the other", 2000, 2],
	["in a row", 300, 1],
])(
	"shows the zone that was chosen although its list has stalled for a second, with two %s",
	async (_, wait, shown) => {
		const { game, goTo } = await enter();
		const { competition } = app.role;
		await goTo(Status.Top16);
		const leaves = Array.from({ length: 32 }, (_, i) => 32 + i);
		const loaded = vi.fn();
		// Notes whether the tree holds any player at the time of the event, so an announcement
		// with an empty tree fails the test.
		events.on(
			EventEnum.COMPETITION_ON_32PLAYER_LOAD_END,
			() => loaded(leaves.some((leaf) => competition.getPlayerInTree(leaf))),
			game,
		);
		for (const zone of [Zone.LOW, Zone.MIDDLE]) {
			sendLate(game, P.S_2_C_COMPETITION_FIGHT_PLAYERS_END, 1500);
			competition.msg.fightPlayers32Req(zone);
			await game.pass(wait);
		}
		await game.pass(2000);
		expect(loaded.mock.calls.flat()).toEqual(Array(shown).fill(true));
	},
);

it("shows the automatic sign-up as it is also when the server tells of it behind the zones", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.COMPETITION_VIEW);
	const state = { bAutoSignedUp: 1 };
	// Sent when the view has already drawn its zones, so the toggle is right only if the message
	// makes it draw again.
	game.role.send(P.S_2_C_COMPETITION_AUTOSIGNUP_INFO, state);
	await game.pass(100);
	const zone = `screen/body/stage/display${Display.Enter}/zone2`;
	expect(view.part(`${zone}/auto`, Toggle).isOn).toBe(true);
});

it("takes no automatic sign-up for refused of which the server has told before its answer", async () => {
	const game = await TestGame.enter(ELDER);
	const { competition } = app.role;
	// Set by hand, so the messages below find a role that has already signed up.
	competition.hasSignedup = true;
	const state = { bAutoSignedUp: 1 };
	game.role.send(P.S_2_C_COMPETITION_AUTOSIGNUP_INFO, state);
	// The answer brings the state that the message before it has already set. Finding nothing
	// changed, the client must not take it for a refusal, hence no toast.
	game.role.send(P.S_2_C_COMPETITION_AUTOSIGNUP, state);
	await game.pass(100);
	expect([competition.autoSign, game.toasts]).toEqual([true, []]);
});

it("shows the contest also when its rules come in parts, and behind a deed that was sent later", async () => {
	const game = await TestGame.enter(VETERAN);
	const { world, role } = game;
	const release = world.withhold(P.S_2_C_COMPETITION_CONFIGJSON);
	const view = await game.open(V.COMPETITION_VIEW);
	// This deed goes out while the rules are still held back, so their answer comes behind a later
	// request.
	asWished(() => app.role.competition.msg.saveReq());
	await game.pass(100);
	release();
	// Neither part is complete JSON by itself; the view must still come to show the sign-up.
	for (const index of [0, -1])
		role.send(P.S_2_C_COMPETITION_CONFIGJSON, { config: "{", index });
	await game.pass(500);
	const sign = view.need(`screen/body/stage/display${Display.Enter}`);
	expect(sign.active).toBe(true);
});

it.each([
	["answered", undefined],
	["passed over", P.C_2_S_COMPETITION_GET_BATTLE_RECORD],
])(
	"lists each battle once when it asks again, having been %s",
	async (_, id) => {
		const { game, goTo } = await enter();
		await goTo(Status.Top16);
		const { competition } = app.role;
		competition.zone = Zone.LOW;
		const lengths: number[] = [];
		events.on(
			EventEnum.COMPETITION_ON_BATTLE_RECORD_LOAD_END,
			(battles) => void lengths.push(battles.length),
			game,
		);
		// In the first case there is no id, so nothing is refused and the first request gets its
		// answer.
		const answer = id && refuse(game, id);
		await game.open(V.COMPETITION_BATTLE_RECORD_VIEW);
		await game.pass(PATIENCE);
		answer?.();
		// Asks anew once requests are answered again; the records must replace the earlier ones,
		// not be added to them.
		askAgain();
		await game.pass(100);
		const [first] = lengths;
		// Without this, two empty lists would pass as equal.
		expect(first).toBeGreaterThan(0);
		// Answered twice, the list has the same length both times. Passed over at first, it's
		// announced only once, after the second request.
		expect(lengths).toEqual(id ? [first] : [first, first]);
	},
);
