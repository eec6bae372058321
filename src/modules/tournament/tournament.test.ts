/*
 * Plays the tournament through its view against the sandbox server, and checks both what the
 * player sees and what the server holds. Most cases begin with enter(), which hands out the open
 * view together with the live server state of the same role, so a test can read that state or
 * change it. Time moves when a test passes or skips it, and answers can be withheld to act out a
 * slow or broken connection.
 */
import { expect, it } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import {
	tournament,
	tournamentRankOf,
} from "#sandbox/server/features/contests/tournament";
import { mail } from "#sandbox/server/features/mail";
import { VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { textOf } from "../../../tools/test/generals";
import { watchReplays } from "../../../tools/test/replays";
import { TestGame } from "../../../tools/test/TestGame";
import { TournamentBattleItemView } from "./TournamentBattleItemView";

const NOBODY = { name: "", level: 1, formationId: 1, fighters: [] };

async function enter() {
	const game = await TestGame.enter(VETERAN);
	const replays = watchReplays();
	const view = await game.open(V.TOURNAMENT_VIEW);
	return {
		game,
		replays,
		view,
		body: view.need("screen/body"),
		state: tournament.of(game.role),
	};
}

it("plays a match, and draws the reward that it has earned, which is to be earned again on the next day", async () => {
	const { game, replays, view, body, state } = await enter();
	await game.tap(body.need("doors/button/first"));
	await game.confirm();
	expect(state.attack).not.toBeNull();

	await game.tap(body.need("middle/start"));
	await game.pass(5000);
	expect(state.battles).toBe(1);
	// The replay shown must be the one the server logged for this very match.
	expect(replays).toEqual([state.log[0]?.report_id]);
	expect(textOf(body, "middle/points/value")).toBe(String(state.points));
	await game.pass(60_000);
	expect(textOf(body, "left/rank/value")).toBe(
		String(tournamentRankOf(game.role)),
	);
	expect(body.all(TournamentBattleItemView)).toHaveLength(1);
	expect(body.need("doors/button/reward/glow").active).toBe(true);

	await game.tap(body.need("doors/button/reward"));
	const list = view.need("rewards/bg/list/content");
	await game.tap(list.need("listItem0/draw"));
	expect(state.drawn).toEqual([1]);
	// The first row was drawn, yet the mark is looked for on the eighth: a drawn reward goes to
	// the end of the list.
	expect(list.need("listItem7/drawn").active).toBe(true);

	// One day in milliseconds, after which the rewards can be earned anew.
	await game.skip(86_400_000);
	expect(list.need("listItem7/drawn").active).toBe(false);
});

it("says that the season is awaited when its rewards are asked for first", async () => {
	const game = await TestGame.enter(VETERAN);
	// Slowed down after entering, so the role is loaded but the season has not arrived when the
	// button is tapped.
	game.world.delay = 3000;
	const view = await game.open(V.TOURNAMENT_VIEW);
	await game.tap(view.need("screen/body/doors/button/reward"));
	expect(game.toasts).toEqual([WAIT]);
});

it("learns of a drawn reward whose answer was lost", async () => {
	const { game, view, body } = await enter();
	await game.tap(body.need("middle/start"));
	await game.pass(5000);
	await game.tap(body.need("doors/button/reward"));
	// The server still books the reward; the view must find that out by itself once its patience
	// has run out.
	game.world.withhold(P.S_2_C_TOURNAMENT_DRAW_REWARD);
	await game.tap(view.need("rewards/bg/list/content/listItem0/draw"));
	await game.pass(PATIENCE);
	expect(view.need("rewards/bg/list/content/listItem7/drawn").active).toBe(
		true,
	);
});

it("mails the rank's reward once when the week has ended", async () => {
	const { game, body, state } = await enter();
	await game.tap(body.need("middle/start"));
	await game.pass(5000);
	state.weekEnd = 1;
	// The second round would bring a second mail if the week were rewarded again.
	for (let i = 0; i < 2; i++) await game.skip(61_000);
	expect(JSON.stringify(mail.of(game.role)).match(/排名奖励/g)).toHaveLength(1);
	expect(state.credit).toBe(0);
});

it("waits for an opponent whom the server takes long to find", async () => {
	const { game, replays, body } = await enter();
	const find = game.world.withhold(P.S_2_C_TOURNAMENT_BATTLE_RESULT);
	const start = body.part("middle/start", PushButton);
	await game.tap(start.node);
	// Ten halves make five times the usual patience, and still there may be no toast and no second
	// start.
	for (let i = 0; i < 10; i++) {
		await game.pass(PATIENCE / 2);
		expect([game.toasts, start.isReady]).toEqual([[], false]);
	}
	find();
	// Asked once more after answers pass again; both requests together must lead to a single
	// replay.
	send(P.C_2_S_TOURNAMENT_ENTER_MATCH, {});
	await game.pass(5000);
	expect([replays.length, start.isReady]).toEqual([1, true]);
});

it("asks before it looks for a second opponent from a window that was opened anew", async () => {
	const { game, body, state } = await enter();
	const find = game.world.withhold(P.S_2_C_TOURNAMENT_BATTLE_RESULT);
	await game.tap(body.need("middle/start"));
	app.ui.hide(V.TOURNAMENT_VIEW);
	const view = await game.open(V.TOURNAMENT_VIEW);
	const start = view.need("screen/body/middle/start");
	await game.tap(start);
	// The first battle is counted although its answer was withheld. The tap in the new window has
	// added none, since it waits for the confirmation below.
	expect(state.battles).toBe(1);
	find();
	await game.confirm();
	await game.pass(5000);
	expect(state.battles).toBe(2);
	// No confirmation here: with the second result received, the next start goes ahead at once.
	await game.tap(start);
	expect(state.battles).toBe(3);
});

it("can start again after a match was refused", async () => {
	const { game, replays, body, state } = await enter();
	// Sides without fighters make the server refuse the match, so no replay may start and the
	// button must come back.
	Object.assign(state, { attack: NOBODY, defence: NOBODY });
	await game.tap(body.need("middle/start"));
	await game.pass(5000);
	expect(replays).toEqual([]);
	expect(body.part("middle/start", PushButton).isReady).toBe(true);
});

it("rewards the season's rank, whatever place the list of ranks gives", async () => {
	const { game, view, body } = await enter();
	// Kept before the list's answer overwrites the displayed rank with 0, to compare the rewards
	// window with the season's own number.
	const rank = game.view(V.TOURNAMENT_VIEW).tournamentInfo?.rank ?? 0;
	game.role.send(P.S_2_C_TOURNAMENT_LOAD_RANK_END, { my_rank: 0 });
	await game.pass(100);
	expect(textOf(body, "left/rank/value")).toBe("0");
	await game.tap(body.need("doors/button/reward"));
	expect(textOf(view, "rewards/bg/rank")).toBe(
		lang("new.city.battle.help.text110", rank),
	);
});

it("rewards a rank by the row whose limit it keeps", async () => {
	await TestGame.enter();
	const { qxRankReward: ranks } = app.staticData;
	expect(
		[0, 3, 5, 10, 11, 1001].map(
			(rank) =>
				ranks.rows.find(({ Reward }) => Reward === ranks.getReward(rank))
					?.rewardRankLimit,
		),
	).toEqual([undefined, 3, 10, 10, 50, undefined]);
});
