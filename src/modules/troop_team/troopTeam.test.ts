/*
 * Plays the team window against a sandbox server: founding a team, filling and ordering it,
 * fighting, joining others and following an invitation from the chat. Each test enters a new game,
 * brings up the window through openFoe or a team through followInvitation, and then moves game
 * time on with game.pass so that answers and other players can arrive. Checks compare what the
 * client shows, mostly through names() and the toasts, with what the server holds, through teamOf
 * and hasBeaten. Several tests delay, withhold or refuse single messages to fix the order in which
 * client and server hear of things.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { followLink } from "#modules/chat/chatLinks";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { hasBeaten } from "#sandbox/server/features/campaigns/progress";
import { setMembers, teamOf } from "#sandbox/server/features/teams/Team";
import { VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { textOf } from "../../../tools/test/generals";
import { refuse } from "../../../tools/test/refuse";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";

const [CAMPAIGN, FOE] = [18, 1881];

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter(VETERAN);
});

/**
 * Reads the client's list anew at each call, in the order of the places, so a result taken earlier
 * does not follow later changes.
 */
const names = () =>
	app.role.troopTeam.teamPlayerInfoAry.map(({ name }) => name);

/** Maps are loaded in real time. */
const waitFor = (isThere: () => unknown) =>
	vi.waitUntil(() => game.pass(300).then(isThere), {
		timeout: 20_000,
		interval: 1,
	});

async function openFoe(): Promise<SceneNode> {
	const { campaign } = app.role;
	campaign.enterInstance(CAMPAIGN, CampaignTypeEnum.NORMAL);
	// Both are needed before the window can open: the menu must be up and the map must already
	// hold the foe, otherwise needed() below would fail. The map is read again at each poll
	// because entering the instance loads it.
	await waitFor(
		() => app.ui.getView(V.MENU_VIEW) && campaign.map.getObjectById(FOE),
	);
	const { map } = campaign;
	return game.open(V.TROOP_TEAM_VIEW, CAMPAIGN, needed(map.getObjectById(FOE)));
}

it("founds a team, invites, orders, kicks and fights", async () => {
	const view = await openFoe();
	const own = view.need("bg/self_team_ui");
	// Looks the cell up at each use, by its place in the grid; place 0 belongs to the leader.
	const cell = (pos: number) => needed(own.need("grid_layout").nodes[pos]);
	await game.tap(view.need("bg/team_ui/create_team_btn"));
	// With the founder still alone, the order to fight brings only a toast, and the team stays as
	// it is for the steps below.
	await game.tap(own.need("fire_btn"));
	expect(game.toasts).toContain(lang("dialog.af.error6"));

	await game.tap(own.need("invite_btn"));
	const line = app.role.chatMgr.getMsgByChannel(Channel.CHAT_ALL).at(-1);
	// The leading 18 is a literal part of the link and the second number comes from CAMPAIGN; they
	// merely happen to be equal. followInvitation searches for the same leading 18, so a change to
	// the link's form touches both places.
	expect(line?.show_content).toContain(
		`param="18,${CAMPAIGN},0,${app.role.troopTeam.selfCreateId},${FOE},0,0,0,"`,
	);
	expect(own.part("invite_btn", PushButton).interactable).toBe(false);

	// Other players join as game time passes. The loop has no limit of its own, so a team that
	// never fills up ends only with the test's timeout.
	while (names().length < 7) await game.pass(1000);
	const [leader, first, second, ...rest] = names();
	// Carrying a cell onto another swaps the two: leader, A, B becomes leader, B, A.
	await game.carry(cell(1), cell(2));
	expect(names()).toEqual([leader, second, first, ...rest]);
	// Place 1 now holds B, the former second member, so the kick must leave leader, A and the
	// rest. A kick that went by the old order would remove A instead.
	await game.tap(cell(1));
	await game.tap(own.need("kick_btn"));
	expect(names()).toEqual([leader, first, ...rest]);

	// Holds back the battle's result, so that the time between the order to fight and the replay
	// can be looked at.
	sendLate(game, P.S_2_C_BATTLE_RES);
	await game.tap(own.need("fire_btn"));
	expect(isOpen(V.BATTLE_GROUP_VIEW)).toBe(false);
	await game.pass(1500);
	// That toast is the news for a member whose team is broken up. A team that ends by fighting
	// must not bring it, even while the result is still on its way.
	expect(game.toasts).not.toContain("队伍已解散");
	game.world.delay = 0;
	expect(hasBeaten(game.role, FOE)).toBe(true);
	// The replay must lie over the team's window, or these taps don't reach it.
	const replay = game.view(V.BATTLE_GROUP_VIEW).node;
	await game.tap(replay.need("buttons/result_btn"));
	await game.pass(5000);
	await game.tap(replay.need("buttons/sign_out_btn"));
	expect(app.ui.getView(V.BATTLE_GROUP_VIEW)).toBeUndefined();
	// Leaves time for the window to learn of the used attack. With none left, the label shows 0/1
	// and founding another team is refused with a toast.
	await game.pass(8000);
	expect(textOf(view, "bg/legion_info_ui/leftNum")).toBe("剩余次数：0/1");
	await game.tap(view.need("bg/team_ui/create_team_btn"));
	expect(game.toasts).toContain(lang("resource.occupyNoTimes"));
});

it("gives a role that joins after a lost creation only the way out, and leaves on closing", async () => {
	const view = await openFoe();
	// Stands for a creation whose answer never came: the client believes it is creating a team
	// though the server knows of none.
	app.role.troopTeam.isCreateTeam = true;
	await game.tap(view.need("bg/teams/list/content/listItem0/join_btn"));
	// Asks activeInTree and not the button's own flag, so a button under a hidden parent does not
	// count as shown.
	const shown = ["fire_btn", "sign_out_btn"].filter(
		(name) => view.need(`bg/self_team_ui/${name}`).activeInTree,
	);
	expect(shown).toEqual(["sign_out_btn"]);

	// Closing the window has to leave the team on the server too, not just hide it.
	await game.tap(view.need("bg/btnClose"));
	expect(teamOf(game.role)).toBeUndefined();
});

it("lets a role without an attack left join others, as far as the server does", async () => {
	vi.spyOn(app.role.campaign, "isNpcPass").mockReturnValue(true);
	const view = await openFoe();
	// Tells the client that the foe is beaten and that no attack is left, since counts is 0.
	// Founding a team must then fail, while joining one is still accepted by the server.
	game.role.send(P.S_2_C_INSTANCE_NPCINFO, {
		instance_id: CAMPAIGN,
		npc_id: FOE,
		is_pass: 1,
		is_can_atk: 1,
		counts: 0,
		force_couts: 0,
		evaluate: 0,
	});
	await game.pass(100);
	await game.tap(view.need("bg/team_ui/create_team_btn"));
	expect(teamOf(game.role)).toBeUndefined();
	await game.tap(view.need("bg/teams/list/content/listItem0/join_btn"));
	expect(teamOf(game.role)).toBeDefined();
});

it.each([
	["throws him out", "已被请出队伍", 1],
	["breaks it up", "队伍已解散", 0],
])("tells a member when the leader of his team %s", async (_, news, left) => {
	const view = await openFoe();
	await game.tap(view.need("bg/teams/list/content/listItem0/join_btn"));
	const team = needed(teamOf(game.role));
	// The leader stands first, so slice(0, 1) keeps him alone and the role is thrown out, while
	// slice(0, 0) empties the team and so breaks it up.
	setMembers(game.world.game, team, team.members.slice(0, left));
	await game.pass(1000);
	// Compares the whole list, so that neither a second toast nor the other case's news can slip
	// in.
	expect(game.toasts).toEqual([news]);
});

it("lists no team that waits at the foe before", async () => {
	const view = await openFoe();
	const { troopTeam } = app.role;
	const team = needed(troopTeam.teamInfoAry[0]);
	// Taken before the window closes, so that reopening it does not depend on what closing leaves
	// in troopTeam.
	const { instanceId, npcInfo } = troopTeam;
	// With this delay the list holding team 4321 is still under way when the window closes and
	// opens again. It then arrives at a window that has asked anew, and must not add its team
	// there.
	game.world.delay = 1000;
	game.role.send(P.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, {
		team_info_ary: [{ ...team, create_id: 4321 }],
	});
	await game.tap(view.need("bg/btnClose"));
	await game.open(V.TROOP_TEAM_VIEW, instanceId, needed(npcInfo));
	await game.pass(2000);
	expect(troopTeam.getTeam(team.create_id)).toBeDefined();
	expect(troopTeam.getTeam(4321)).toBeUndefined();
});

it("lists the teams, and lets the role found one, while a server leaves heartbeats unanswered", async () => {
	const { world } = game;
	// Holds back the heartbeat's answers until hear() is called. Up to then the list, the founding
	// and the joining of others must work without them.
	const hear = world.withhold(P.S_2_C_KEEP_ALIVE);
	const view = await openFoe();
	await game.tap(view.need("bg/team_ui/create_team_btn"));
	expect(names()).toHaveLength(1);
	await game.pass(6000);
	expect(names().length).toBeGreaterThan(1);
	hear();
	await game.pass(5000);
	expect(app.role.troopTeam.teamInfoAry.length).toBeGreaterThan(1);
});

async function followInvitation(): Promise<void> {
	await game.open(V.CHAT_VIEW);
	// Lines without such a link give undefined, which find(Boolean) skips, so the result is the
	// first invitation in the channel's order. needed() fails the test if there is none.
	const invitation = app.role.chatMgr
		.getMsgByChannel(Channel.CHAT_ALL)
		.map(({ show_content }) => /param="(18,[^"]*)"/.exec(show_content)?.[1])
		.find(Boolean);
	// Sets the split link on chatMgr as well as passing it on, so both hold the same fields when
	// followLink runs.
	app.role.chatMgr.chatStrs = needed(invitation).split(",");
	followLink(app.role.chatMgr.chatStrs, {});
}

it("says so when the server lets nobody into the team of an invitation any more", async () => {
	// Must come before the link is followed, or the request to join would already have been
	// answered.
	refuse(game, P.C_2_S_MUTI_NPC_BATTLE_JION);
	await followInvitation();
	await waitFor(() => game.toasts.includes(UNCONFIRMED));
});

it("follows the invitation in the chat into a team that starts by itself", async () => {
	await followInvitation();
	await waitFor(() => names().includes(VETERAN.name));
	// Nobody taps the button to fight here: the team starts in this time, after which neither the
	// server nor the client may still hold the role in it.
	await game.pass(8000);
	expect(teamOf(game.role)).toBeUndefined();
	expect(app.role.troopTeam.selfCreateId).toBe(0);
});
