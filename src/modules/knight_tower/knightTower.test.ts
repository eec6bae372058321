/*
 * Plays the knights' tower through its real views against the sandbox server. Tests tap nodes and
 * pass game time, then compare what the client believes, in app.role, with what the server holds,
 * through partyOf(). Many of them bend the server first, by delaying, refusing, withholding or
 * distorting its messages, to show that the client neither acts twice nor gets stuck. createTeam()
 * and enterFight() provide the common beginnings.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import {
	knightTeams,
	partyOf,
} from "#sandbox/server/features/knightTower/teams";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { refuse } from "../../../tools/test/refuse";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";
import { KnightTowerPlayer } from "./KnightTowerPlayer";
import { KnightTowerTeamListItem } from "./teamRows";

/** Founds a team at the first master, and returns the window's body. */
async function createTeam(game: TestGame) {
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	// The teams' panel must be open first, because the create button belongs to it.
	await game.tap(body.need("master_show_ui/attack_btn"));
	await game.tap(body.need("team_ui/btn_group/create_btn"));
	return body;
}

/** Leads a team that others have joined into its fight. */
async function enterFight() {
	const game = await TestGame.enter(ELDER);
	const body = await createTeam(game);
	// The fire button only warns while the team is below the boss's minimum, so others get time to
	// join.
	await game.pass(10_000);
	await game.tap(body.need("team_ui/btn_group/fire_btn"));
	const { node } = game.view(V.KNIGHT_FIGHT_VIEW);
	// Lanes count from 0 here. The tap does not wait for the walk to end; the tests pass that time
	// themselves.
	const attack = (lane: number) =>
		game.tap(node.need(`field/lanes/effect_${lane}`));
	return { game, attack };
}

// Runs a whole visit in order: too few members, a kick, a refused kick of the leader, three free
// attacks, a paid one and the victory.
it("founds a team, kicks a member, and beats the boss with a paid fourth attack", async () => {
	const game = await TestGame.enter(ELDER);
	const { knightTower } = app.role;
	const body = await createTeam(game);
	// Tapped before anybody has joined, so the leader is alone and gets the warning about missing
	// players.
	await game.tap(body.need("team_ui/btn_group/fire_btn"));
	expect(game.toasts).toContain(lang("milleniumprison.lackplayer"));
	await game.pass(10_000);

	// A function, because the member list must be read anew after the kick.
	const names = () =>
		knightTower.selfTeamMemberInfo?.player_info_ary.map(({ name }) => name);
	// Index 1 is the first member after the leader, who stands in row 0.
	const kicked = names()?.[1];
	await game.tap(body.need("team_ui/team_info/team_member/content/listItem1"));
	await game.tap(body.need("team_ui/btn_group/kick_btn"));
	await game.pass(3000);
	expect(names()).toHaveLength(5);
	expect(names()).not.toContain(kicked);
	await game.tap(body.need("team_ui/team_info/team_member/content/listItem0"));
	await game.tap(body.need("team_ui/btn_group/kick_btn"));
	expect(game.toasts).toContain("队长不能踢出");

	await game.tap(body.need("team_ui/btn_group/fire_btn"));
	const view = game.view(V.KNIGHT_FIGHT_VIEW);
	// Taken before the first attack, so that the differences below show what was paid and won.
	const { gold, weaponSoul } = app.role;
	for (const lane of [0, 1, 2]) {
		await game.tap(view.node.need(`field/lanes/effect_${lane}`));
		// Redraws in the midst of an attack, which must not disturb it. The three seconds that
		// follow outlast the walk of two.
		view.updateView();
		await game.pass(3000);
	}
	await game.confirm();
	// The paid attack is under way but has not struck, so attacks is still 3 while the gold is
	// already 5 lower. Channel 3 is lane 2, as channels count from 1.
	expect(partyOf(game.role)?.fight?.fighters[game.role.id]).toMatchObject({
		channel: 3,
		attacks: 3,
	});
	expect(gold - app.role.gold).toBe(5);
	// At most 40 rounds of 2000 ms, thus 80 seconds. A fight that never ended would fail at the
	// title below instead of looping forever.
	for (let i = 0; i < 40 && knightTower.isBattle; i++) await game.pass(2000);
	expect(view.node.part("result_ui/bg/title", Label).text).toBe("讨伐成功");
	expect(app.role.weaponSoul - weaponSoul).toBe(2000);
});

it("turns to the next boss of the table, whatever numbers an operator gives them", async () => {
	const game = await TestGame.enter(ELDER);
	const table = app.staticData.knightTower;
	// Idents 1 and 2 become 10 and 20, so adding 1 to an ident would find no boss. Only a step by
	// place in the table passes.
	const bosses = table.bosses.map((boss) => ({
		...boss,
		ident: 10 * boss.ident,
	}));
	// Both ways into the table must agree: the neighbours come from bosses, the chosen boss from a
	// search by ident.
	const spies = [
		vi.spyOn(table, "bosses", "get").mockReturnValue(bosses),
		vi
			.spyOn(table, "getBossById")
			.mockImplementation((id) => bosses.find(({ ident }) => ident === id)),
	];
	// The table outlives this test, so the spies are removed even when an expectation fails.
	onTestFinished(() => {
		for (const spy of spies) spy.mockRestore();
	});
	const view = await game.open(V.KNIGHT_TOWER_VIEW);
	const shown = view.need("screen/body/master_show_ui");
	await game.tap(shown.need("next_btn"));
	expect(shown.part("boss_name", Label).text).toBe(bosses[1]?.name);
	await game.tap(shown.need("pre_btn"));
	expect(shown.part("boss_name", Label).text).toBe(bosses[0]?.name);
});

it("shows two players one fight, tells who is away, and finds back after a lost connection", async () => {
	const game = await TestGame.enter(ELDER);
	const { world, role } = game;
	await game.logInByPage();
	const friend = world.join({
		account: "friend",
		name: "云长",
		country: role.country,
		level: 200,
	});
	const body = await createTeam(game);
	const { knightTower } = app.role;
	// The friend joins by a plain message, as he has no window of his own here.
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_JOIN, {
		ident: 1,
		create_id: knightTower.selfTeamId,
		server_id: world.game.saved.server,
	});
	await game.pass(3000);
	await game.tap(body.need("team_ui/btn_group/fire_btn"));

	const soldiers: number[] = [];
	// Collects the numbers that the friend is told, to compare the last one with the role's own.
	friend.on(
		P.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK,
		({ boss_soldier_num }) => soldiers.push(boss_soldier_num),
		"test",
	);
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE, { channel: 2 });
	// Long enough for the message but far shorter than the walk of two seconds, so the figure is
	// still on its lane.
	await game.pass(200);
	const { node } = game.view(V.KNIGHT_FIGHT_VIEW);
	// Searched by name, since places without a member have a null fighter.
	const figure = node
		.all(KnightTowerPlayer)
		.find(({ fighter }) => fighter?.name === "云长");
	expect(figure?.isOut).toBe(true);
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_ATTACK, {});
	await game.pass(200);
	// Only goHome() clears isOut, so the report has brought the figure home before its walk would
	// have ended.
	expect(figure?.isOut).toBe(false);
	expect(soldiers.at(-1)).toBe(knightTower.bossSoldiers);

	friend.closeSocket();
	await game.pass(1500);
	// An offline member's figure turns faint, which lowers its opacity from 255.
	expect(figure?.node.opacity).toBeLessThan(255);

	// Ten seconds are left for the client to connect again. The attack counted by the server
	// proves that the fight goes on over the new connection.
	world.cut();
	await game.pass(10_000);
	await game.tapIn(V.KNIGHT_FIGHT_VIEW, "field/lanes/effect_1");
	await game.pass(3000);
	expect(partyOf(role)?.fight?.fighters[role.id]?.attacks).toBe(1);
});

// Covers the gap between giving up on an answer and getting it.
it("sends no second free attack while the first one is unreported, however late the server is", async () => {
	const { game, attack } = await enterFight();
	const sent = vi.spyOn(Connection.get(), "send");
	// Set only now, so that founding the team is not slowed. The second tap comes at 1.5 times
	// PATIENCE, before the first deed is done at 2 times, and must send nothing.
	game.world.deedDelay = 2 * PATIENCE;
	for (const lane of [0, 1]) {
		await attack(lane);
		await game.pass(1.5 * PATIENCE);
	}
	// Counts the messages sent rather than the attacks done, as a repeated message is the mistake
	// to catch.
	const moves = sent.mock.calls.filter(
		([id]) => id === P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE,
	);
	expect(moves).toHaveLength(1);
});

it("lets the role attack again when the server has passed over a free attack, but asks first", async () => {
	const { game, attack } = await enterFight();
	// The server passes over the move until agree() is called.
	const agree = refuse(game, P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE);
	await attack(0);
	// Just beyond PATIENCE, so the client has stopped waiting for the first move.
	await game.pass(PATIENCE + 100);
	agree();
	await attack(0);
	// The second attempt asks the player first, because the client cannot know whether the first
	// one counted.
	await game.confirm();
	await game.pass(3000);
	// One attack, not two: the move that was passed over has used up nothing.
	expect(partyOf(game.role)?.fight?.fighters[game.role.id]?.attacks).toBe(1);
});

it("offers a paid attack again once the server has refused one, but not while it is late", async () => {
	const { game, attack } = await enterFight();
	// Uses up the three free attacks, after which the next one is offered for gold.
	for (const lane of [0, 1, 2]) {
		await attack(lane);
		await game.pass(3000);
	}
	const gold = game.role.amount(Kind.GOLD);
	// Empties the purse on the server, so that confirming brings only the message about missing
	// gold. The same sum is given back below.
	game.role.pay({ type: Kind.GOLD, num: gold });
	await game.pass(100);
	await game.confirm();
	expect(game.toasts).toEqual([lang("dialog.ancientCity.text67")]);
	game.role.gain({ type: Kind.GOLD, num: gold });

	const agree = refuse(game, P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE);
	await attack(0);
	await game.confirm();
	// After this time the refused attack is reported as unconfirmed, and a new one may be offered.
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
	agree();

	// Now the server is slow instead of refusing. The paid attack is still open when lane 1 is
	// tapped, so no second question may appear.
	game.world.deedDelay = 3000;
	await attack(0);
	await game.confirm();
	await attack(1);
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
	await game.pass(3000);
	// Three confirmations, but one payment of 5: the one without gold and the refused one cost
	// nothing.
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 5);
});

it("lists a friend's new team at once, but only for those who look at that boss's teams", async () => {
	const game = await TestGame.enter(ELDER);
	const friend = game.world.join({ ...ELDER, account: "friend", name: "云长" });
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	// Reads the names of the teams' leaders from the client's map, not from the rows.
	const leaders = () =>
		[...app.role.knightTower.teamInfoMap.values()].map(({ name }) => name);
	const found = async () => {
		friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, {
			ident: 1,
			limit_level: 0,
			server_limit: false,
			chaos_level: 1,
		});
		await game.pass(700);
	};
	// The role still looks at the bosses, so the new team must not reach its list.
	await found();
	expect(leaders()).toEqual([]);
	// The friend has to leave before he can found again with the teams in view.
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {});
	await game.pass(700);
	await game.tap(body.need("master_show_ui/attack_btn"));
	expect(leaders()).not.toContain("云长");
	// The list is open now, and the same 700 ms must be enough for the team to appear.
	await found();
	expect(leaders()).toContain("云长");
});

it("tells whoever joins a team that has just broken up, and lets him join another one", async () => {
	const game = await TestGame.enter(ELDER);
	const { world, role } = game;
	const friend = world.join({ ...ELDER, account: "friend", name: "云长" });
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, {
		ident: 1,
		limit_level: 0,
		server_limit: false,
		chaos_level: 1,
	});
	// Lets the server deal with the founding, so that the team is there when the list is opened.
	world.settle();
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	await game.tap(body.need("master_show_ui/attack_btn"));
	const list = body
		.part("team_ui/team_list/list", RecyclingList)
		.of(KnightTowerTeamListItem);
	// Finds a join button by the leader's name. Every name includes the empty default, so without
	// an argument the first row is taken. Rows exist only for what is scrolled into view, hence
	// the scrolling before the lookup.
	const joinButton = (leader = "") => {
		const index = list.data.findIndex(({ team }) => team.name.includes(leader));
		list.scrollToShowItem(index);
		return needed(list.rows.get(index)).need("join_btn");
	};
	const his = joinButton("云长");
	// The delay keeps the broken-up team on the screen for a while, so that its button can still
	// be tapped.
	world.delay = 300;
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {});
	world.settle();
	game.screen.tap(his);
	await game.tap(body.need("team_ui/team_info/head"));
	await game.pass(700);
	// No answer tells of the failure; the client concludes it from a list that lacks the wanted
	// team.
	expect(game.toasts).toContain(lang("battle.failed.text2"));
	// The failed wish must not block a new one.
	await game.tap(joinButton());
	expect(partyOf(role)?.members).toContain(role.id);
});

it("says nothing of a team that sets out long after it let the role's wish to join unanswered", async () => {
	const game = await TestGame.enter(ELDER);
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	await game.tap(body.need("master_show_ui/attack_btn"));
	// The join gets no answer at all, while the team stays in the list.
	refuse(game, P.C_2_S_KNIGHT_TOWER_TEAM_JOIN);
	await game.tap(
		body.need("team_ui/team_list/list/content/listItem0/join_btn"),
	);
	// By now the client has given up, which clears the remembered team. The list emptied below
	// therefore has nothing to report.
	await game.pass(PATIENCE + 3000);
	knightTeams.ofAll(game.world.game).teams = [];
	app.role.knightTower.loadTeams();
	await game.pass(700);
	expect(game.toasts).not.toContain(lang("battle.failed.text2"));
});

it("tells whether the role has left its team, was thrown out, or has lost it", async () => {
	const game = await TestGame.enter(ELDER);
	const { world, role } = game;
	const friend = world.join({ ...ELDER, account: "friend", name: "云长" });
	const boss = { ident: 1, chaos_level: 1 };
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, {
		...boss,
		limit_level: 0,
		server_limit: false,
	});
	world.settle();
	const team = partyOf(needed(world.game.rolesOf("friend")[0]));
	const server_id = world.game.saved.server;
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	// Each key is the message expected after its action. The order matters: the friend's leaving
	// breaks up the team, so it has to come last.
	const ways = {
		已离开队伍: () => game.tap(body.need("team_ui/btn_group/sign_out_btn")),
		已被请出队伍: () =>
			friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_KICK, {
				player_name: role.name,
				server_id,
			}),
		队伍已解散: () => friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {}),
	};
	for (const [news, leave] of Object.entries(ways)) {
		// The role joins anew in each round, since the action before has put it out of the team.
		send(P.C_2_S_KNIGHT_TOWER_TEAM_JOIN, {
			ident: boss.ident,
			create_id: needed(team).id,
			server_id,
		});
		await game.pass(700);
		await leave();
		await game.pass(700);
		expect(game.toasts.at(-1)).toBe(news);
	}
});

// One case for the leader, who breaks up the team, and one for a member, who leaves it.
it.each([
	["leads", "dissolution_btn"],
	["has joined", "sign_out_btn"],
])(
	"lets the role found another team once it has left the one that it %s, also where no server says so",
	async (_, button) => {
		const game = await TestGame.enter(ELDER);
		const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
		const tap = (path: string) => game.tap(body.need(`team_ui/${path}`));
		await game.tap(body.need("master_show_ui/attack_btn"));
		await tap(
			button === "sign_out_btn"
				? "team_list/list/content/listItem0/join_btn"
				: "btn_group/create_btn",
		);
		// The server's own record, kept to tell the new team from the old one by its id.
		const former = needed(partyOf(game.role));
		const { world } = game;
		// Neither message about the end of the membership reaches the client, so it has to work
		// that out by itself.
		world.withhold(P.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE);
		const tellOfDismissals = world.withhold(P.S_2_C_KNIGHT_TOWER_TEAM_DISMISS);
		await tap(`btn_group/${button}`);
		await game.pass(1000);
		expect(partyOf(game.role)).toBeUndefined();
		// The button is active only when the client counts the role as without a team.
		await tap("btn_group/create_btn");
		const { id } = needed(partyOf(game.role));
		expect(id).toBeGreaterThan(former.id);
		// Together with the 1000 ms above this makes up PATIENCE since leaving, so a wish still
		// held open would have been reported as unconfirmed.
		await game.pass(PATIENCE - 1000);
		expect(game.toasts).not.toContain(UNCONFIRMED);
		// Others break theirs up, too.
		tellOfDismissals();
		// Id 99 is not the role's team, so this news must leave the new one untouched.
		game.role.send(P.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, {
			server_id: world.game.saved.server,
			create_id: 99,
		});
		await game.pass(100);
		expect(app.role.knightTower.selfTeamId).toBe(id);
	},
);

it("keeps the role in its new team when the server tells only then that it has left the former one", async () => {
	const game = await TestGame.enter(ELDER);
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	const tap = (path: string) => game.tap(body.need(`team_ui/${path}`));
	await game.tap(body.need("master_show_ui/attack_btn"));
	await tap("team_list/list/content/listItem0/join_btn");
	// The news of leaving comes a second late, when the role may already be founding its next
	// team.
	sendLate(game, P.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, 1000);
	await tap("btn_group/sign_out_btn");
	// Others break theirs up meanwhile.
	game.role.send(P.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, {
		server_id: game.world.game.saved.server,
		create_id: 99,
	});
	await tap("btn_group/create_btn");
	// Exactly one message, so neither the foreign break-up nor the late news adds another.
	expect(game.toasts).toEqual([lang("milleniumprison.leaveteam")]);
	// Client and server must name the same team, which the late news has not cleared.
	expect(app.role.knightTower.selfTeamId).toBe(partyOf(game.role)?.id);
});

it("puts the role out of its new team, also after two taps to break up the former one", async () => {
	const game = await TestGame.enter(ELDER);
	const { world, role } = game;
	const friend = world.join({ ...ELDER, account: "friend", name: "云长" });
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, {
		ident: 1,
		limit_level: 0,
		server_limit: false,
		chaos_level: 1,
	});
	const body = await createTeam(game);
	// With an answer after 500 ms and taps 250 ms apart, the second tap falls while the first is
	// still unanswered.
	world.delay = 500;
	for (const _ of [1, 2]) {
		game.screen.tap(body.need("team_ui/btn_group/dissolution_btn"));
		await game.pass(250);
	}
	await game.pass(1000);
	world.delay = 0;
	const { saved } = world.game;
	const team = needed(partyOf(needed(world.game.rolesOf("friend")[0])));
	send(P.C_2_S_KNIGHT_TOWER_TEAM_JOIN, {
		ident: 1,
		create_id: team.id,
		server_id: saved.server,
	});
	await game.pass(700);
	expect(app.role.knightTower.selfTeamId).toBe(team.id);
	// A real removal after the doubled tap: it must be believed, not taken for a late echo of the
	// old leaving.
	friend.send(P.C_2_S_KNIGHT_TOWER_TEAM_KICK, {
		player_name: role.name,
		server_id: saved.server,
	});
	await game.pass(700);
	// -1 stands for no team.
	expect(app.role.knightTower.selfTeamId).toBe(-1);
});

it("leads a leader who was on another page into the city", async () => {
	const game = await TestGame.enter(ELDER);
	const body = await createTeam(game);
	await game.pass(5000);
	await game.tap(body.need("team_ui/btn_group/fire_btn"));
	// Closes the tower's window, so that the leader is elsewhere when the app is hidden and shown
	// again.
	await game.tapIn(V.KNIGHT_TOWER_VIEW, "screen/common_head_ui/close_btn");
	expect(app.ui.getView(V.KNIGHT_TOWER_VIEW)).toBeFalsy();
	// The two events stand for leaving the app and returning to it.
	events.emit(EventEnum.APP_HIDE);
	events.emit(EventEnum.APP_SHOW);
	await game.pass(1500);
	expect(app.ui.getView(V.KNIGHT_FIGHT_VIEW)).toBeFalsy();
	expect(app.ui.getView(V.MENU_VIEW)).toBeTruthy();
	// The fight was only out of sight: entering the tower leads back into it.
	app.role.knightTower.enterKnightTower();
	await game.pass(1000);
	expect(app.ui.getView(V.KNIGHT_FIGHT_VIEW)).toBeTruthy();
});

it("follows an invitation of any difficulty, and comes back to the fight after a new log-in", async () => {
	const game = await TestGame.enter(ELDER);
	// Asks for the teams of boss 2 at difficulty 3, so that the invitation leads away from the
	// first boss and the lowest difficulty.
	send(P.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, { ident: 2, chaos_level: 3 });
	await game.pass(500);
	const [team] = knightTeams.ofAll(game.world.game).teams;
	// Sets what following an invitation in the chat leaves behind; -1 would mean none.
	app.role.knightTower.chatAutoJoinTeamId = team?.id ?? -1;
	app.role.knightTower.enterKnightTower(2);
	// Waits up to 15 seconds for another leader to start the fight.
	for (let i = 0; i < 15 && !app.ui.getView(V.KNIGHT_FIGHT_VIEW); i++)
		await game.pass(1000);
	expect(team?.fight?.fighters[game.role.id]).toBeDefined();

	await game.logInAgain();
	// Emitted by hand, as the city's loading is what leads back to the fight after the log-in.
	events.emit(EventEnum.MAINCITY_LOAD, true);
	await game.pass(1000);
	const { node } = game.view(V.KNIGHT_FIGHT_VIEW);
	// Places without a member have a null fighter and are not counted.
	expect(
		node.all(KnightTowerPlayer).filter(({ fighter }) => fighter),
	).toHaveLength(5);

	// Three minutes without beating the boss end in defeat, and the server dissolves the party.
	await game.skip(180_000);
	expect(node.need("result_ui/bg/body/fail").active).toBe(true);
	expect(partyOf(game.role)).toBeUndefined();
});

it("ends with a team that was left as it started", async () => {
	const game = await TestGame.enter(ELDER);
	await createTeam(game);
	await game.pass(5000);
	// Sends the start without the button, and the leaving follows 100 ms later. The fight has
	// begun for the client, but its view must not remain or open afterwards.
	send(P.C_2_S_KNIGHT_TOWER_TEAM_START, {});
	await game.pass(100);
	expect(app.role.knightTower.isBattle).toBe(true);
	send(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {});
	await game.pass(1000);
	expect(app.ui.getView(V.KNIGHT_FIGHT_VIEW)).toBeFalsy();
});

it("shows an empty list under the boss it was asked for", async () => {
	const game = await TestGame.enter(ELDER);
	const { knightTower } = app.role;
	// Makes the server's team lists arrive empty, so nothing in them tells which boss they belong
	// to.
	game.world.distort(P.S_2_C_KNIGHT_TOWER_TEAM_INFO, { team_info_ary: [] });
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	// Four seconds leave room to turn to the next boss before the answer for the first one comes.
	game.world.delay = 4000;
	await game.tap(body.need("master_show_ui/attack_btn"));
	await game.tap(body.need("master_show_ui/next_btn"));
	expect(knightTower.teamNumInfo.ident).toBe(2);
	await game.pass(4000);
	expect(body.need("team_ui").active).toBe(true);
	// The choice goes back from 2 to 1, so the empty list stands under the boss it was asked for.
	expect(knightTower.teamNumInfo.ident).toBe(1);
});
