/*
 * Plays the arena against the sandbox server: the tests tap the real window, let game time pass,
 * and check the screen as well as the server's own state. Most start from enter(), which opens the
 * arena for a veteran and hands out the server's state with helpers for choosing a fighter and
 * challenging. Late, missing or altered replies are staged with deedDelay, delay, withhold and
 * distort. The nodes that enter() returns belong to the first window, so a test that closes and
 * reopens the arena has to look its nodes up again.
 */
import { expect, it, vi } from "vitest";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { RichText } from "#engine/RichText";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { DuelLine } from "#modules/contest/DuelLine";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	arena,
	arenaRankOf,
	REACH,
} from "#sandbox/server/features/contests/arena/ladder";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { storedReport } from "#sandbox/server/features/reports";
import { VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { isOpen, openView } from "#utils/ui";
import { textOf } from "../../../tools/test/generals";
import { watchReplays } from "../../../tools/test/replays";
import { TestGame } from "../../../tools/test/TestGame";
import { ArenaAchievementItem } from "./ArenaAchievementView";
import { ArenaGeneralItemView } from "./ArenaChooseGeneralView";
import { CROSS_REQUESTS } from "./editions";

async function enter() {
	const game = await TestGame.enter(VETERAN);
	const replays = watchReplays();
	const view = await game.open(V.ARENA_VIEW);
	const body = view.need("screen/body");
	/** Takes the first general of the formation for the arena. */
	const chooseFirst = async () => {
		// Read before the taps, because the confirmation at the end takes him out of the
		// formation.
		const id = lineUp(game.role)[0]?.member.id ?? 0;
		await game.tap(body.need("own/portrait"));
		await game.tap(
			needed(
				view.all(ArenaGeneralItemView).find(({ general }) => general.id === id),
			).node,
		);
		await game.tap(view.need("choose_general_ui/bg/confirm"));
		await game.confirm();
		return id;
	};
	return {
		game,
		replays,
		view,
		body,
		chooseFirst,
		state: arena.of(game.role),
		// Rivals count from 0, so this is the third. The question that may follow is left to the
		// test, since a challenge refused at once brings a toast and nothing to confirm.
		challenge: () => game.tap(body.need("enemy/rival2/npc_property/challenge")),
	};
}

it("keeps the rivals of whoever enters while the server is still busy with a wish", async () => {
	const { game } = await enter();
	game.view(V.ARENA_VIEW).disposeSelf();
	// The deed takes 2000 ms and the window opens after 500, so the server is still busy then. The
	// later 2000 ms reach past the end of the deed.
	game.world.deedDelay = 2000;
	asWished(() => send(P.C_2_S_COMPETITION_SAVE, {}));
	await game.pass(500);
	// Spied on after the wish has been sent, so that the calls counted are those of the reopened
	// window.
	const sent = vi.spyOn(Connection.get(), "send");
	await game.open(V.ARENA_VIEW);
	await game.pass(2000);
	const entries = sent.mock.calls.filter(
		([id]) => id === P.C_2_S_ENTER_ATHLETICS,
	);
	// Exactly one: the entry is neither dropped because of the busy server nor sent twice.
	expect(entries).toHaveLength(1);
});

it("takes the fighter out of the formation, and out of the arena when he is put back", async () => {
	const { game, body, state, chooseFirst } = await enter();
	const id = await chooseFirst();
	// He leaves the formation with the choice itself, before the arena's save button is tapped.
	expect(lineUp(game.role).map(({ member }) => member.id)).not.toContain(id);
	await game.tap(body.need("own/btn_save"));
	await game.confirm();
	expect(state.fighter).toBe(id);

	// Stands for the step that really puts him up. It may run only after the player has agreed to
	// take him out of the arena.
	const putUp = vi.fn();
	events.emit(EventEnum.GENERAL_FORMATION_UP_WITH_ARENA, [
		{ formation_id: 1, genaral_battle_id: id, formation_pos: 5 },
		putUp,
		null as never,
	]);
	// Time for the question to appear; nothing may have been put up by then.
	await game.pass(700);
	expect(putUp).not.toHaveBeenCalled();
	await game.confirm();
	expect(putUp).toHaveBeenCalledOnce();
	// On the server 0 means that nobody fights. The window follows by showing the add sign again.
	expect(state.fighter).toBe(0);
	expect(body.need("own/portrait/add").active).toBe(true);
});

it("tells whoever has just been beaten that his rivals are out of reach, and shows new ones", async () => {
	const { game, body, challenge } = await enter();
	const { ladder } = arena.ofAll(game.world.game);
	// Rank r stands at index r - 1, so this moves the role to the end: rank 4 of 10 goes from
	// index 3 to index 9 and becomes rank 10. The window isn't told, so it still shows the rivals
	// of the old rank.
	ladder.push(...ladder.splice(arenaRankOf(game.role) - 1, 1));
	await challenge();
	await game.confirm();
	expect(game.toasts).toEqual(["对手已更换"]);
	expect(textOf(body, "own/rank")).toBe(`${ladder.length}`);
	// The new rival stands at most REACH places above the last rank. With 100 entries and a reach
	// of 10, rank 90 would pass and 89 would not.
	expect(
		Number(textOf(body, "enemy/rival2/npc_property/rank_value")),
	).toBeGreaterThan(ladder.length - REACH - 1);
});

it("challenges no rival while new ones are on their way", async () => {
	const { game, body, replays, challenge } = await enter();
	// Keeps the new rivals away for a second, so that the challenge falls into the wait.
	game.world.deedDelay = 1000;
	await game.tap(body.need("op/refresh"));
	await challenge();
	// Nothing is confirmed here, because the refusal comes before any question.
	expect(game.toasts).toEqual([WAIT]);
	game.world.deedDelay = 0;
	await game.pass(1500);
	await challenge();
	await game.confirm();
	// One replay, from the second challenge: the refused one wasn't kept and fought later.
	expect(replays).toHaveLength(1);
});

it("tells of a cool-down that only the server knows, as after a duel without an answer", async () => {
	const { game, state, challenge } = await enter();
	// Written into the server's state without a message, so the window lets the challenge through
	// and the refusal has to come from the server.
	state.coolsUntil = clock.serverUTCTime + 30;
	await challenge();
	await game.confirm();
	expect(game.toasts).toEqual([lang("athletics.res.text29")]);
});

it("takes a duel for fought that the server doesn't count, also when its report is late", async () => {
	const { game, replays, state, challenge } = await enter();
	// The reply shows the old count and no cool-down, so neither number can tell the client that a
	// duel took place.
	game.world.distort(P.S_2_C_ATHLETICS_CHALLENGE_PLAYER, {
		challenge_times: state.used,
		cd_time: 0,
	});
	// Holds the report back until the returned function is called. The battle is sent by hand
	// after that, and one replay must come of it all.
	const report = game.world.withhold(P.S_2_C_ATHLETICS_BATTLE_DATA);
	await challenge();
	await game.confirm();
	report();
	// The server has recorded the battle although its report was held back.
	const battle = needed(state.battles.at(-1));
	game.role.send(P.S_2_C_ATHLETICS_BATTLE_DATA, { rank: 1, battle });
	await game.pass(700);
	expect(replays).toHaveLength(1);
});

it("takes a duel for fought whose result comes behind the new state", async () => {
	const { game, state, challenge } = await enter();
	// Both replies to the challenge are held back, so for 7000 ms the client has no result to go
	// by.
	const results = [
		P.S_2_C_ATHLETICS_CHALLENGE_PLAYER,
		P.S_2_C_ATHLETICS_BATTLE_DATA,
	].map((id) => game.world.withhold(id));
	await challenge();
	await game.confirm();
	await game.pass(7000);
	for (const tell of results) tell();
	// Set up this late so that it catches just what the belated result brings about.
	const told = vi.spyOn(app.ui, "showHyperText");
	game.role.send(P.S_2_C_ATHLETICS_CHALLENGE_PLAYER, {
		challenge_times: state.used,
		cd_time: state.coolsUntil,
	});
	await game.pass(700);
	// The late result must not bring up a message, as the duel already counts as fought.
	expect(told).not.toHaveBeenCalled();
});

it("keeps a fighter who is saved late when a new window saves what it shows", async () => {
	const { game, body, state, chooseFirst } = await enter();
	const id = await chooseFirst();
	// Set after the choice, so it is the save that takes 3000 ms and is still under way when the
	// window closes.
	game.world.deedDelay = 3000;
	await game.tap(body.need("own/btn_save"));
	await game.confirm();
	app.ui.hide(V.ARENA_VIEW);
	const next = await game.open(V.ARENA_VIEW);
	// The new window was opened before the first save was done, so what it shows and saves again
	// may be older than the choice.
	await game.tap(next.need("screen/body/own/btn_save"));
	await game.confirm();
	// Longer than two delays of 3000 ms in a row, so both saves have been dealt with before the
	// check.
	await game.pass(8000);
	expect(state.fighter).toBe(id);
});

it("dismisses nobody before the server has told who fights", async () => {
	const { game } = await enter();
	app.ui.hide(V.ARENA_VIEW);
	// Set before the window opens, so the fighter isn't known yet when save is tapped.
	game.world.delay = 3000;
	const view = await game.open(V.ARENA_VIEW);
	await game.tap(view.need("screen/body/own/btn_save"));
	expect(game.toasts).toContain(WAIT);
	// An empty place must not be taken for the wish to dismiss the fighter, so no question may
	// appear.
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeUndefined();
});

it("climbs by a duel, waits out the cool-down and buys a sixth challenge", async () => {
	const { game, replays, view, body, state, challenge } = await enter();
	const before = arenaRankOf(game.role);
	// Three used and two duels below make five, which spends the free challenges. The one bought
	// afterwards is the sixth.
	state.used = 3;
	await challenge();
	await game.confirm();
	expect(storedReport(game.world.game, replays[0] ?? "")).toBeDefined();
	// A lower number is a better rank.
	expect(arenaRankOf(game.role)).toBeLessThan(before);
	expect(textOf(body, "own/rank")).toBe(String(arenaRankOf(game.role)));
	expect(game.role.count("win in the arena")).toBe(1);

	await challenge();
	expect(game.toasts).toContain(lang("athletics.res.text29"));
	// Outlasts the cool-down, as the empty countdown shows; the next challenge is then accepted.
	await game.pass(45_000);
	expect(textOf(body, "op/count_down")).toBe("");
	await challenge();
	await game.confirm();
	expect(replays).toHaveLength(2);

	const gold = game.role.amount(Kind.GOLD);
	await game.tap(body.need("op/buy"));
	await game.confirm();
	// The first extra challenge costs 10 gold and leaves 1 of 5 on the label.
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 10);
	expect(textOf(body, "op/times")).toBe("剩余挑战次数：1/5");

	await game.tap(body.need("doors/button/btn_history"));
	// One line for each of the two duels; the challenge refused during the cool-down left none.
	expect(game.view(V.ARENA_HISTORY_VIEW).node.all(DuelLine)).toHaveLength(2);

	app.ui.hide(V.ARENA_HISTORY_VIEW);
	await game.tap(body.need("doors/button/btn_achievement"));
	const won = view
		.all(ArenaAchievementItem)
		.find(({ node }) => textOf(node, "name") === "获胜1次");
	// The single victory has met the first achievement, and its reward is shown as already given.
	expect(textOf(needed(won).node, "state")).toBe("已发奖");
});

it("draws the waiting reward", async () => {
	const { game, body } = await enter();
	const button = body.need("doors/button/btn_reward");
	// The glow marks a reward that waits, and has to go out once it is drawn.
	expect(button.need("glow").active).toBe(true);
	const points = game.role.amount(Kind.ARENA_INTEGRAL);
	await game.tap(button);
	await game.confirm();
	expect(game.role.amount(Kind.ARENA_INTEGRAL)).toBe(points + 50);
	expect(button.need("glow").active).toBe(false);
});

it("offers a drawn reward no more, also when the arena has closed before the answer came", async () => {
	const { game, body } = await enter();
	const points = app.role.arena.currentIntegral;
	// The answer takes a second and the window closes before that, so the role's data must take
	// the reward in without the window's help.
	game.world.delay = 1000;
	await game.tap(body.need("doors/button/btn_reward"));
	await game.confirm();
	app.ui.hide(V.ARENA_VIEW);
	await game.pass(2000);
	expect(app.role.arena.arenaReward).toEqual([]);
	expect(app.role.arena.currentIntegral).toBe(points + 50);
});

it("sells no challenge after midnight, when the free ones are back", async () => {
	const { game, body, state } = await enter();
	// No free challenge is left, so that buying is on offer. Reopening the window makes it show
	// this count.
	state.used = 5;
	app.ui.hide(V.ARENA_VIEW);
	const view = (await game.open(V.ARENA_VIEW)).need("screen/body/op");
	// Makes sure that the old window is gone and the nodes below belong to the new one.
	expect(body.isValid).toBe(false);
	await game.tap(view.need("buy"));
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(true);
	// A whole day in milliseconds crosses midnight at whatever time the test starts.
	await game.skip(86_400_000);
	// The open question goes away by itself, as its offer no longer holds.
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
	expect(view.need("buy").active).toBe(false);
});

it("serves the cross-server edition once that is open", async () => {
	const game = await TestGame.enter(VETERAN);
	// Run on the server directly. If there were no such code nothing would happen, and the check
	// of the requests would fail.
	game.world.game.codes.get("ARENA")?.(game.world.game);
	await game.pass(100);
	await game.open(V.ARENA_VIEW);
	// Compared by identity: the view holds the constant itself, not a copy.
	expect(game.view(V.ARENA_VIEW).requests).toBe(CROSS_REQUESTS);
	expect(game.view(V.ARENA_VIEW).rank).toBeGreaterThan(0);
});

it("marks the rivals who come from a server of another name", async () => {
	const { game, body } = await enter();
	// A function, because the names are read both before and after the new rivals arrive.
	const names = () =>
		[0, 1, 2].map(
			(i) => body.part(`enemy/rival${i}/npc_property/name`, RichText).text,
		);
	const mark = `[${lang("chat.crossserver")}]`;
	expect(names().some((name) => name.includes(mark))).toBe(false);
	const rival = (server_id: string) => ({
		id: { server_id, acc_id: 1, acc_name: "甲" },
		img_type: 1,
		img_id: 1,
		level: 1,
		rank: 1,
		power: 1,
		country: 1,
	});
	const { peerName } = app.role.peers;
	// The first and third rival carry the name the role counts as its own, the second another one,
	// hence the marks false, true, false.
	game.role.send(P.S_2_C_ATHLETICS_CHANGE_PLAYER, {
		challangers: [peerName, "桃园", peerName].map(rival),
	});
	await game.pass(100);
	expect(names().map((name) => name.includes(mark))).toEqual([
		false,
		true,
		false,
	]);
});

it("says so when no edition is open", async () => {
	const game = await TestGame.enter(VETERAN);
	// Both editions are reported with the same status, so there is none to fall back on.
	for (const is_local of [0, 1])
		game.role.send(P.S_2_C_ATHLETICS_STATUS, {
			is_local,
			status: 1,
			master_address: "",
		});
	await game.pass(100);
	openView(V.ARENA_VIEW);
	await game.pass(500);
	expect([isOpen(V.ARENA_VIEW), game.toasts]).toEqual([
		false,
		[lang("button.unstart")],
	]);
});

it("reads the rewards' text, and keeps markup in names out of the chat", async () => {
	// The level matters for the amounts below.
	const game = await TestGame.enter({ level: 80 });
	// Entries are parted by #, goods by a semicolon. At level 80 the goods 1,100,1 become 100 × 80
	// = 8000, while 2,20,0 stay at 20. The x of the second entry isn't a number and counts as 0
	// points, and without goods its list is empty.
	game.role.send(P.S_2_C_ATHLETICS_VIEW_REWARD, {
		reward: "3,50:1,100,1;2,20,0#5,x",
	});
	const battle = {
		atk_acc_id: 1,
		atk_name: "<b>甲",
		atk_rank: 2,
		def_name: "乙",
		def_rank: 1,
		is_win: 1,
		battle_time: 0,
		general_report_id: "",
		player_report_id: "",
	};
	game.role.send(P.S_2_C_ATHLETICS_BATTLE_RESULT, { battle });
	await game.pass(100);
	expect(app.role.arena.arenaReward).toMatchObject([
		{ rank: 3, integral: 50, reward: [{ num: 8000 }, { num: 20 }] },
		{ rank: 5, integral: 0, reward: [] },
	]);
	// The whole message is searched as text, so markup in any of its fields would be found.
	const line = JSON.stringify(
		app.role.chatMgr.getMsgByChannel(Channel.CHAT_SYSTEM).at(-1),
	);
	expect(line).toContain("夺得竞技场第一名");
	expect(line).not.toContain("<b>");
});

it("offers the day's reward to who has the arena open at 21:30", async () => {
	const { game, body } = await enter();
	game.world.game.isQuiet = true;
	// Draws the reward that waits from the start, so that the list is empty before 21:30.
	await game.tap(body.need("doors/button/btn_reward"));
	await game.confirm();
	// The distance to 21:29:50, reckoned on a copy because setHours changes its date. From
	// 20:00:00 it is 5,390,000 ms. The clock must not be past that time yet, or the result would
	// be negative.
	await game.skip(new Date(clock.date).setHours(21, 29, 50) - +clock.date);
	app.ui.hide(V.ARENA_VIEW);
	await game.open(V.ARENA_VIEW);
	expect(app.role.arena.arenaReward).toEqual([]);
	// Goes from ten seconds before 21:30 to after it while the window stays open.
	await game.pass(15_000);
	expect(app.role.arena.arenaReward).toHaveLength(1);
});
