/*
 * Plays the raid from lobby to drops against the sandbox server, checking the client's cache, its
 * views and the server's own records. The tests enter as the same ready role and move game time
 * forward with game.pass, since lords join, choose and fight after delays. Some tap through the
 * views, while others call crossBattle.msg or send server messages directly to reach orders of
 * events that taps can't produce reliably. Where an answer is replaced or withheld, the test looks
 * at what the client shows and believes afterwards.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { stage } from "#engine/Stage";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { MessageId } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { raidTeamLink } from "#rules/raidRules";
import {
	progressOf,
	raidPartyOf,
	raids,
} from "#sandbox/server/features/raid/parties";
import { reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { answerBy, refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";

const LOBBY = V.CROSSBATTLE_CREATE_TEAM_VIEW;

/** Founds a team in the lobby and waits until four lords have joined and are ready. */
async function gather(game: TestGame) {
	const lobby = await game.open(LOBBY);
	await game.tap(lobby.need("screen/body/bottom_parent/create_team"));
	await game.pass(15_000);
	return lobby.need("screen/body");
}

/** Leaves the replay that has begun, with the drops that follow a won one. */
async function skipReplay(game: TestGame) {
	// The first wait lets the replay open before it is hidden, and the second leaves time for the
	// drops to be shown.
	await game.pass(2000);
	app.ui.hide(V.BATTLE_VIEW);
	await game.pass(1000);
}

it("founds a team, replaces a member, and beats a foe who leaves a flag", async () => {
	const game = await TestGame.enter(ELDER);
	const { crossBattle } = app.role;
	const body = await gather(game);
	// Takes the second member, who is also the second row, listItem1, as both count from 0.
	const [, kicked] = crossBattle.members;
	await game.tap(
		body.need("create_team_right_item2/members/content/listItem1"),
	);
	// If there is no kick button the tap lands on the body, and the next expectation fails because
	// the member is still there.
	await game.tap(body.search("kick") ?? body);
	expect(crossBattle.members).not.toContainEqual(kicked);
	// One member short, the team can't start. After six more seconds somebody has filled the
	// place, and the same button works.
	await game.tap(body.need("bottom_parent/fight"));
	expect(game.toasts).toContain(lang("crossBattle.text21"));
	await game.pass(6000);
	await game.tap(body.need("bottom_parent/fight"));

	const { node } = game.view(V.CROSSBATTLE_FIGHT_VIEW);
	await game.tap(node.need("ui/body/cards").nodes[0]?.need("add") ?? node);
	const choice = game.view(V.CROSSBATTLE_SELECT_GENERAL_VIEW).node;
	// Confirms without picking, so the list's own selection counts, which is expected to be the
	// first general.
	await game.tap(choice.need("bg/general_list_ui/btnSure"));
	await game.confirm();
	expect(crossBattle.selfMember?.general.generalId).toBe(
		app.role.general.allGenerals[0]?.id,
	);
	// Gives the other lords time to choose, since the fight further down needs a general from each
	// member.
	await game.pass(6000);

	await game.tap(node.search("btn_formation") ?? node);
	const panel = node.need("team_formation_item");
	// It would slide out behind the panel.
	expect(node.search("show_list")?.activeInTree).toBe(false);
	// Nobody has a place in the formation yet, which onFight reports with text104.
	await game.tap(panel.need("bg/fight"));
	expect(game.toasts).toContain(lang("crossBattle.text104"));
	await game.tap(panel.need("bg/quick_on"));
	expect(panel.part("bg/formation", Label).text).toContain("五方阵");
	const place = () => crossBattle.selfMember?.general.formationPos ?? 0;
	// Positions count from 1 and nodes from 0, so a general at position 3 is in nodes[2].
	const slot = panel.need("bg/left_formation_parent").nodes[place() - 1];
	// Drops the general outside the grid, which moves him to position 0.
	game.screen.drag(slot?.need("bg/icon") ?? panel, 0, -400);
	await game.pass(500);
	expect(place()).toBe(0);
	// Gives him a place again; otherwise the fight would be refused as before.
	await game.tap(panel.need("bg/quick_on"));
	const flags = () => game.role.amount(Kind.EQUIPMENT, 401);
	// Counted before the fight, so that the difference is what this one win brought.
	const before = flags();
	await game.tap(panel.need("bg/fight"));
	await skipReplay(game);

	const drops = game.view(V.CROSSBATTLE_SELF_DROP_FLAG_VIEW).node;
	expect(drops.need("bg/body/spoils/gained/drops").nodes).toHaveLength(1);
	expect(flags() - before).toBe(1);
	// Progress has one bit for each beaten foe: beating the foe at mark 0 sets 1 << 0, which is 1.
	// The mark has moved on to the next foe.
	expect(crossBattle.team).toMatchObject({ mark: 1, progress: 1 });
	// One of the three attacks on this foe is used up.
	expect(crossBattle.getNpcAttackNum("1", 1)).toBe(2);
});

it("follows an invitation into a lord's team, and comes back to its fight after a new log-in", async () => {
	const game = await TestGame.enter(ELDER);
	const { crossBattle } = app.role;
	crossBattle.msg.enterBattleReq(1);
	await game.pass(500);
	// Takes a team from the server's own list, so the link built below points to one that exists.
	const [team] = raids.ofAll(game.world.game).teams;
	// Whoever writes such a link himself can name a raid that isn't there.
	crossBattle.joinFromChat(["24", "9", "", "1"]);
	const link = { raid: 1, serverName: "", mark: 0, foes: 8 };
	const fields = raidTeamLink({ ...link, teamId: team?.id ?? 0 }).split(",");
	crossBattle.joinFromChat(fields);
	// Looks every 200 ms for the lobby and gives up after 20 rounds, about four seconds.
	for (let i = 0; i < 20 && !app.ui.getView(LOBBY); i++) await game.pass(200);
	// The lobby lies over the world map.
	expect(app.ui.getView(V.WORLD_MAP_VIEW)).toBeDefined();
	const lobby = game.view(LOBBY).node;
	// The role is in that team by now, so following the same link again has to be refused.
	crossBattle.joinFromChat(fields);
	await game.pass(100);
	expect(game.toasts).toContain(lang("crossBattle.text16"));

	const ready = lobby.need("screen/body/bottom_parent/ready");
	await game.tap(ready);
	expect(ready.get(PushButton)?.text).toBe(lang("crossBattle.text19"));
	// Readiness alone doesn't open the fight; the lord who leads starts it, for which the loop
	// allows 20 seconds.
	for (let i = 0; i < 20 && !team?.isFighting; i++) await game.pass(1000);
	game.view(V.CROSSBATTLE_FIGHT_VIEW);

	await game.logInAgain();
	// Asks for the raid that was running before the log-in; the fight view and all five members
	// have to return.
	app.role.crossBattle.msg.reconnectReq(true);
	await game.pass(2000);
	const view = game.view(V.CROSSBATTLE_FIGHT_VIEW);
	expect(app.role.crossBattle.members).toHaveLength(5);

	// The lord who leads goes on by himself once everybody has chosen.
	app.role.crossBattle.msg.selectGeneralReq(
		app.role.general.allGenerals[0]?.id ?? 0,
	);
	// A function, so that each round of the loop asks the server's records again.
	const now = () => raidPartyOf(game.role);
	for (let i = 0; i < 30 && !now()?.progress; i++) await game.pass(1000);
	// The first win sets the bit of the foe at mark 0, hence 1.
	expect(now()?.progress).toBe(1);
	await skipReplay(game);
	const drops = game.view(V.CROSSBATTLE_SELF_DROP_FLAG_VIEW);
	await game.tap(drops.node.need("bg/body/buttons/btnConfirm"));
	// The exit asks first; the confirmation sends the request, and its event leads to the world
	// map checked at the end.
	await game.tap(view.node.need("ui/body/btn_exit"));
	await game.confirm();
	await game.pass(2000);
	// The lords are free again for other teams.
	const { teams } = raids.ofAll(game.world.game);
	expect(teams.filter(({ isFighting }) => isFighting)).toEqual([]);
	expect(app.ui.getView(V.WORLD_MAP_VIEW)).toBeDefined();
});

it("replays one fight after the other, and writes a late win where nothing is left of the raid", async () => {
	const game = await TestGame.enter(ELDER);
	const { crossBattle, battle } = app.role;
	await gather(game);
	// Sends the notice of a won fight straight from the server's side, so results can arrive
	// faster than real fights would end.
	const tell = (mark: number) =>
		game.role.send(P.S_2_C_CROSSBATTLE_BATTLERESULT_NTF, {
			isWin: 1,
			mark,
			nextMark: mark + 1,
			reportId: "0",
			address: "",
		});
	const shown: string[] = [];
	// Records the report instead of opening a replay. No replay ends by itself then, and
	// onBattleExit has to be called to stand for its end.
	battle.showBattle = (report) => void shown.push(report);
	tell(0);
	tell(1);
	await game.pass(100);
	// Two results have come in, but the second waits until the first replay is left.
	expect(shown).toHaveLength(1);
	crossBattle.msg.onBattleExit();
	expect(shown).toHaveLength(2);

	// This result waits behind the second replay. Leaving that one during a new log-in must not
	// start another, so the count stays at 2.
	tell(1);
	await game.pass(100);
	app.role.isRelogin = true;
	crossBattle.msg.onBattleExit();
	app.role.isRelogin = false;
	expect(shown).toHaveLength(2);

	crossBattle.reset();
	crossBattle.battleID = 1;
	tell(2);
	await game.pass(100);
	// The raid was reset before this result, so mark 2 alone is recorded: 1 << 2 is 4. The win
	// counts although there is no team to update.
	expect(crossBattle.getProgress(1)).toBe(4);
	expect(crossBattle.team).toBeNull();
});

it("builds the list of teams from its chunks", async () => {
	const game = await TestGame.enter(ELDER);
	const { crossBattle } = app.role;
	crossBattle.msg.enterBattleReq(1);
	await game.pass(300);
	// A real team serves as the pattern for the one sent below under another ID.
	const team = crossBattle.getTeamByIndex(0).team;
	const chunk = (
		status: number,
		teamIds: number[],
		teams: (typeof team)[] = [],
	) =>
		game.role.send(P.S_2_C_CROSSBATTLE_TEAMLIST_NTF, {
			status,
			teamIds,
			teams: teams.flatMap((one) => one ?? []),
			battleID: 2,
		});
	// The IDs of the list arrive in two messages, and the data of team 6 comes in the later one,
	// after its ID.
	chunk(1, [5, 6]);
	chunk(0, [7], [team && { ...team, teamId: 6 }]);
	await game.pass(100);
	const slots = [0, 1, 2, 3].map((i) => crossBattle.getTeamByIndex(i));
	// The IDs keep their order across both chunks, and an index past the end gives a slot without
	// an ID.
	expect(slots.map(({ id }) => id)).toEqual([5, 6, 7, undefined]);
	// Teams 5 and 7 are known by ID alone, so their slots have no data yet.
	expect(slots.map((slot) => slot.team?.teamId)).toEqual([
		undefined,
		6,
		undefined,
		undefined,
	]);
	// The raid of the chunks replaces raid 1, and no progress is known for it.
	expect([crossBattle.battleID, crossBattle.progress]).toEqual([2, null]);
});

it("changes to the harder raid, and buys its attacks back once a day", async () => {
	const game = await TestGame.enter(ELDER);
	const { crossBattle } = app.role;
	const body = (await game.open(LOBBY)).need("screen/body");
	const panel = body.need("create_team_left_item");
	expect(panel.need("buy_times").active).toBe(false);
	// Uses up three attacks on foe 1 in the server's records before the raid is changed, so the
	// client learns of them with the change.
	progressOf(game.role, 2).attacks = { 1: 3 };
	await game.tap(panel.need("modes/hard"));
	expect(crossBattle.battleID).toBe(2);
	// The harder raid has ten foes, so the list must have been rebuilt from the easier one's
	// eight.
	expect(panel.need("progress/content").nodes).toHaveLength(10);

	const { gold } = app.role;
	await game.tap(panel.need("buy_times"));
	await game.confirm();
	expect(gold - app.role.gold).toBe(100);
	// The purchase brings the foe back from 0 attacks to the full 3, and the button goes because
	// it can't be used twice a day.
	expect(crossBattle.getNpcAttackNum(1, 2)).toBe(3);
	expect(panel.need("buy_times").active).toBe(false);
});

it("sells no attacks back that a new day has brought anyway", async () => {
	const game = await TestGame.enter(ELDER);
	// Sets one win and three spent attacks on the server before the lobby opens: 1/8 passed and
	// 0/3 left.
	Object.assign(progressOf(game.role, 1), { beaten: 1, attacks: { 1: 3 } });
	const lobby = await game.open(LOBBY);
	const panel = lobby.need("screen/body/create_team_left_item");
	const shown = () => [
		panel.need("buy_times").active,
		panel.part("passed", Label).text,
		panel.part("progress/content/listItem0/attacks", Label).text,
	];
	expect(shown()).toEqual([true, "今日已胜 1/8", "0/3"]);
	// Skips a whole day of 86,400,000 ms with the lobby open, so the panel has to renew itself
	// without being opened again.
	await game.skip(86_400_000);
	expect(shown()).toEqual([false, "今日已胜 0/8", "3/3"]);
});

it("shows the present raid again when the server refuses another one like a fight", async () => {
	const game = await TestGame.enter(ELDER);
	const modes = (await game.open(LOBBY)).need(
		"screen/body/create_team_left_item/modes",
	);
	// The server answers the change of raid with the message for a failed battle, not with the
	// usual acknowledgement.
	const refusal = reply(P.S_2_C_BATTLE_FAILED, { failed_res: 1 });
	refuse(game, P.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ, refusal);
	await game.tap(modes.need("hard"));
	// The tap had moved the toggle to the harder raid; the refusal has to bring it back to index
	// 0, the raid still in force.
	expect(modes.get(ToggleGroup)?.index).toBe(0);
});

it("lists the teams of one raid, and keeps the player's limits while they change", async () => {
	const game = await TestGame.enter(ELDER);
	const { crossBattle } = app.role;
	const body = (await game.open(LOBBY)).need("screen/body");
	const rows = () => body.need("create_team_mid_item/teams/content").nodes;
	// Changing there and back brings two lists of teams; the rows must be those of the easier raid
	// and not a mixture.
	await game.tap(body.need("create_team_left_item/modes/hard"));
	await game.tap(body.need("create_team_left_item/modes/easy"));
	expect(rows()).toHaveLength(3);

	const limit = body.part("create_team_right_item1/level_limit", NumberPicker);
	limit.value = 250;
	// The list's news redraws the panel, which must not overwrite the limit of 250 that the player
	// has just set.
	events.emit(EventEnum.CROSSBATTLE_UPDATE_TEAMLIST);
	expect(limit.value).toBe(250);

	const open = () =>
		raids.ofAll(game.world.game).teams.filter(({ raid }) => raid === 2);
	// Accepts an invitation to a team of raid 2 while the lobby shows raid 1, so both the raid and
	// the rows have to change.
	crossBattle.msg.inviteReq(2, open()[0]?.id ?? 0);
	await game.pass(500);
	expect(crossBattle.battleID).toBe(2);
	expect(rows()).toHaveLength(open().length);
});

it("tells a member that his readiness was passed over, whatever the lobby's news", async () => {
	const game = await TestGame.enter(ELDER);
	const body = (await game.open(LOBBY)).need("screen/body");
	const { nodes } = body.need("create_team_mid_item/teams/content");
	await game.tap(needed(nodes[0]).need("join"));
	// News of this kind can look like an answer to the readiness request, but it names no player
	// and so confirms nothing.
	const news = reply(P.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, {
		teamId: 0,
		playerStatus: [],
	});
	refuse(game, P.C_2_S_CROSSBATTLE_READY_REQ, news);
	// Cleared here so that just the messages after the tap are counted.
	const told = vi.spyOn(app.ui, "showHyperText").mockClear();
	await game.tap(body.need("bottom_parent/ready"));
	// Waits as long as a request waits for its answer; the client then has to say once that it is
	// unconfirmed.
	await game.pass(PATIENCE);
	expect(told.mock.calls.map(([text]) => text)).toEqual([UNCONFIRMED]);
});

it("tells who leaves his team that he has left, also when the server sends him its notice", async () => {
	const game = await TestGame.enter(ELDER);
	const told = vi.spyOn(app.ui, "showHyperText");
	const notice = reply(P.S_2_C_CROSSBATTLE_LEAVETEAM_NTF, {});
	const left = reply(P.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, { err_code: 0 });
	// The acknowledgement and the notice may come in either order, and in both cases the role is
	// told once, not twice.
	for (const answers of [
		[left, notice],
		[notice, left],
	]) {
		const lobby = await game.open(LOBBY);
		await game.tap(lobby.need("screen/body/bottom_parent/create_team"));
		// Forgets what was shown while the team was founded and in the round before.
		told.mockClear();
		app.role.crossBattle.msg.leaveTeamReq();
		game.role.sendAll(answers);
		await game.pass(1000);
		expect(told.mock.calls).toEqual([[lang("milleniumprison.leaveteam")]]);
	}
});

it("covers a screen that grows wider with its map", async () => {
	const game = await TestGame.enter(ELDER);
	const body = await gather(game);
	await game.tap(body.need("bottom_parent/fight"));
	const { node } = game.view(V.CROSSBATTLE_FIGHT_VIEW);
	// The stage is shared by the tests, so its size is restored even when an expectation fails.
	onTestFinished(() => stage.scene.fit(1334, 750));
	stage.scene.fit(1624, 750);
	app.ui.resize();
	await game.pass(100);
	// The ground has to fill the new width of 1624 after the resize, not the 1334 with which the
	// view was opened.
	expect(node.need("map/ground").boxInWorld().width).toBe(1624);
});

it("stays in its team when the connection is lost", async () => {
	const game = await TestGame.enter(ELDER);
	const body = await gather(game);
	await game.tap(body.need("bottom_parent/fight"));
	game.view(V.CROSSBATTLE_FIGHT_VIEW);
	// Set before the views are hidden, as it tells a lost connection from a player who closes the
	// fight and thereby leaves.
	app.role.isRelogin = true;
	app.ui.hideAll();
	await game.pass(500);
	expect(raidPartyOf(game.role)?.isFighting).toBe(true);
});

it("is back in its team after a lost connection, though the server won't let it come back twice, and out of one that has ended", async () => {
	const game = await TestGame.enter(ELDER);
	await game.logInByPage();
	const { crossBattle } = app.role;
	await gather(game);
	const lose = async () => {
		// Cuts the connection and allows ten seconds for the client to log in and ask for its team
		// again.
		game.world.cut();
		await game.pass(10_000);
	};
	let times = 0;
	const refusal = { err_code: 1, battleID: 0 };
	// times++ gives 0 for the first request, which gets the usual answer; later ones are refused.
	// The client asks twice, and the second refusal must not undo the first success.
	const stop = answerBy(game, P.C_2_S_CROSSBATTLE_RECONNECT_REQ, (usual) =>
		times++ ? reply(P.S_2_C_CROSSBATTLE_RECONNECT_ACK, refusal) : usual(),
	);
	await lose();
	expect([times, crossBattle.isTeamLeader()]).toEqual([2, true]);

	stop();
	// Empties the server's list, so the next request to come back finds no team and the client has
	// to drop its own.
	raids.ofAll(game.world.game).teams.length = 0;
	const told = vi.spyOn(app.ui, "showHyperText");
	await lose();
	expect(crossBattle.hasTeam()).toBe(false);
	expect(told).toHaveBeenCalledWith(lang("dialog.af.dismiss"));
});

it("learns how things stand when an answer is lost", async () => {
	const game = await TestGame.enter(ELDER);
	progressOf(game.role, 1).attacks = { 1: 3 };
	const { crossBattle } = app.role;
	const lobby = (await game.open(LOBBY)).need("screen/body");
	const lose = async (answer: MessageId, job: () => Promise<unknown>) => {
		// Holds the answer back while the job runs. The server still carries out the request, so
		// client and server differ until the client asks how things stand.
		const deliver = game.world.withhold(answer);
		await job();
		deliver();
		await game.pass(6000);
	};
	const tap = (button: string) => game.tap(lobby.need(button));
	await lose(P.S_2_C_CROSSBATTLE_CREATETEAM_ACK, () =>
		tap("bottom_parent/create_team"),
	);
	// The client says that the founding is unconfirmed, yet afterwards knows that the role leads
	// the team, because the server had founded it.
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(crossBattle.isTeamLeader()).toBe(true);
	await lose(P.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, () =>
		tap("bottom_parent/dismiss"),
	);
	expect(lobby.need("bottom_parent/create_team").active).toBe(true);
});

it("restores the attacks once, also when the lobby has closed before the answer comes", async () => {
	const game = await TestGame.enter(ELDER);
	progressOf(game.role, 1).attacks = { 1: 3 };
	const lobby = (await game.open(LOBBY)).need("screen/body");
	const { gold } = app.role;
	// Delays the traffic by a second, so that the lobby is already closed when the answer arrives.
	game.world.delay = 1000;
	await game.tap(lobby.need("create_team_left_item/buy_times"));
	await game.confirm();
	app.ui.hide(LOBBY);
	await game.pass(3000);
	expect(app.role.crossBattle.isReset(1)).toBe(true);
	// A second purchase would make this 200, so the difference also proves that the request wasn't
	// repeated.
	expect(gold - app.role.gold).toBe(100);
});

it("gives a team a channel of its own in the chat", async () => {
	const game = await TestGame.enter(ELDER);
	const tab = async () => {
		const chat = await game.open(V.CHAT_VIEW);
		return chat.need(`channels/toggle_${Channel.CHAT_TEAM}`);
	};
	// Without a team the channel's tab is hidden; the chat is then closed and opened again to see
	// it with one.
	expect((await tab()).active).toBe(false);
	app.ui.hide(V.CHAT_VIEW);
	await gather(game);
	await game.tap(await tab());
	const { node } = game.view(V.CHAT_VIEW);
	node.part("input_bg/input_content", EditBox).text = "先打朱褒";
	await game.tap(node.need("btn_send"));
	const lines = app.role.chatMgr.getMsgByChannel(Channel.CHAT_TEAM);
	expect(lines.map(({ content }) => content)).toEqual(["先打朱褒"]);
});

it("lets the leader mark a target every 20 seconds", async () => {
	const game = await TestGame.enter(ELDER);
	await gather(game);
	const { crossBattle } = app.role;
	// The first mark starts the wait of 20 seconds.
	crossBattle.msg.markReq(1);
	await game.pass(15_000);
	crossBattle.msg.markReq(2);
	await game.pass(100);
	// After 15 of the 20 seconds five are left, which is the number in the message, and the old
	// target stays.
	expect(game.toasts).toContain(lang("crossBattle.text64", 5));
	expect(crossBattle.team?.mark).toBe(1);
	// Brings the total to just over 21 seconds, so the next mark is accepted.
	await game.pass(6000);
	crossBattle.msg.markReq(2);
	await game.pass(100);
	expect(crossBattle.team?.mark).toBe(2);
});

// The first two times are one second apart and fix the limit: 22:00 itself is already closed.
it.each([
	["2026-12-28T21:59:59", true],
	["2026-12-28T22:00:00", false],
	["2026-12-26T12:00:00", true],
	["2026-12-29T13:00:00", false],
])("is open from the season map at %s: %s", async (time, isOpen) => {
	const game = await TestGame.enter(ELDER);
	// getTime counts milliseconds and the clock seconds, hence the division.
	clock.serverUTCTime = new Date(time).getTime() / 1000;
	expect(app.role.crossBattle.canEnterBattle(1)).toBe(isOpen);
	await game.pass(100);
	// A refusal has to be told to the player, while an open raid passes without a message.
	expect(game.toasts).toEqual(isOpen ? [] : [lang("crossBattle.text55")]);
});
