/*
 * Plays the eight troops against the sandbox server: entering the map, attacking fronts, claiming
 * rewards and resetting. Each test puts a new game into the shared variable, which the helpers
 * read, so that must happen before any tap or request. Some steps tap through the windows, while
 * others send messages directly or change the sandbox's own records. The results are read from the
 * client's cache, its toasts and the letters on the server.
 */
import { expect, it, vi } from "vitest";
import { EightTroops, loadFronts } from "#cache/EightTroops";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { eightTroops } from "#sandbox/server/features/campaigns/eightTroops";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { mail } from "#sandbox/server/features/mail";
import { reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { REFUSED } from "#utils/refusal";
import { raiseCity } from "../../../tools/test/raiseCity";
import { refuse } from "../../../tools/test/refuse";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;

const tap = (view: string, name: string) =>
	game.tap(game.view<string>(view).node.search(name) as SceneNode);

/**
 * Goes in through the window as a player would. The time that passes after the tap lets the map
 * and its overlay open before a test searches them.
 */
async function enterFronts(): Promise<void> {
	game = await TestGame.enter(ELDER);
	const entry = await game.open(V.EIGHTTROOPS_ENTER_VIEW);
	await game.tap(entry.need("bg/body/buttons/btn_enter"));
	await game.pass(2000);
}

it("tells at once that a front can't be attacked, and lets the player try again", async () => {
	await enterFronts();
	const [first] = app.role.campaign.map.objects;
	await tap(V.CAMPAIGN_VIEW, String(first?.ident));
	await tap(V.BROKEN_FORMATION_VIEW, "btn_attack");
	const { mode: level } = EightTroops.instance;
	// From here on the attack is answered with a ret of 1, until attackAgain is called.
	const attackAgain = refuse(
		game,
		P.C_2_S_EIGHT_TROOS_BATTLE,
		reply(P.S_2_C_EIGHT_TROOS_BATTLE, { ret: 1, level, fronts: 1 }),
	);
	await tap(V.PRE_FIGHT_FORMATION_VIEW, "fight_btn");
	expect(game.toasts).toEqual([REFUSED]);

	// Lifts the refusal, so the same button must now lead to a real fight.
	attackAgain();
	// A lost fight has the same result, and its report.
	for (const { member } of lineUp(game.role)) member.limit = 1;
	await game.pass(3000);
	sendLate(game, P.S_2_C_BATTLE_RES);
	await tap(V.PRE_FIGHT_FORMATION_VIEW, "fight_btn");
	await game.pass(1000);
	// A replay is due, no front has fallen and no toast has come: a lost fight must not be
	// reported as a refusal.
	expect(app.role.battle.isReplayDue).toBe(true);
	expect(EightTroops.instance.passFronts).toEqual([]);
	expect(game.toasts).toEqual([]);
});

it("opens the last front after all others, pays each reward once, and resets", async () => {
	await enterFronts();
	// Stubbed so that the many fights below run without a replay.
	vi.spyOn(app.role.battle, "showBattle").mockReturnValue();
	const troops = EightTroops.instance;
	const jade = game.role.amount(Kind.ORANGE_JADE);
	// Sends the attack without going through the windows. An instanceId and npcId of 0 are enough
	// for the sandbox server, which goes by level and front here.
	const attackFront = async (fronts: number) => {
		send(P.C_2_S_EIGHT_TROOS_BATTLE, {
			level: troops.mode,
			fronts,
			instanceId: 0,
			npcId: 0,
			bShow: 1,
		});
		await game.pass(100);
	};
	const [first] = app.role.campaign.map.objects;
	await tap(V.CAMPAIGN_VIEW, String(first?.ident));
	await tap(V.BROKEN_FORMATION_VIEW, "btn_attack");
	await tap(V.PRE_FIGHT_FORMATION_VIEW, "fight_btn");
	expect(troops.passFronts).toEqual([first?.fronts]);
	// It closes with the replay, which doesn't play here.
	app.ui.hide(V.PRE_FIGHT_FORMATION_VIEW);

	// Fronts 2 to 14 fall, which makes 14 with the first. Front 16 must not fall while 15 still
	// stands, so the count stays at 14; once 15 has fallen, 16 can follow and the count is 16.
	for (let front = 2; front < 15; front++) await attackFront(front);
	await attackFront(16);
	expect(troops.passFronts).toHaveLength(14);
	await attackFront(15);
	await attackFront(16);
	expect(troops.passFronts).toHaveLength(16);

	const overlay = game.view(V.EIGHTTROOPS_MAP_UI_VIEW).node;
	await game.tap(overlay.need("body/menu/reward"));
	await game.tapIn(V.EIGHTTROOPS_REWARD_VIEW, "bg/body/btn_all");
	expect(troops.rewardFronts).toHaveLength(16);
	// Claims front 1 a second time, after the bulk claim has already taken it.
	send(P.C_2_S_EIGHT_TROOS_REWARD, { level: troops.mode, fronts: 1 });
	await game.pass(500);
	// The rewards come to 15 * 6 + 30 = 120 jade; a second payment for front 1 would push the gain
	// above that.
	expect(game.role.amount(Kind.ORANGE_JADE) - jade).toBe(15 * 6 + 30);

	// The two windows are closed before the menu of the map is used again.
	app.ui.hide(V.COMMON_REWARD_UI);
	app.ui.hide(V.EIGHTTROOPS_REWARD_VIEW);
	await game.tap(overlay.need("body/menu/reset"));
	await game.confirm();
	expect(troops.passFronts).toEqual([]);
});

/**
 * Fetches the server's state into the cache again, and leaves time for the answer to arrive.
 */
async function askAgain(): Promise<void> {
	loadFronts();
	await game.pass(500);
}

/** The first front of the present difficulty has fallen; its reward lies there still. */
async function breakFront(): Promise<void> {
	const { mode } = EightTroops.instance;
	// Written straight into the sandbox's record, so the client learns of it only through
	// askAgain.
	eightTroops.of(game.role).byLevel[mode] = { passed: [1], taken: [] };
	await askAgain();
	expect(EightTroops.instance.hasReward).toBe(true);
}

/**
 * Picks the letters of this feature by their title, so other mail of the role doesn't disturb the
 * counts.
 */
const letters = () =>
	mail.of(game.role).letters.filter(({ title }) => title.includes("八阵图"));

it("says before a reset that rewards are left, which then follow by letter", async () => {
	await enterFronts();
	const overlay = game.view(V.EIGHTTROOPS_MAP_UI_VIEW).node;
	const reset = () => game.tap(overlay.need("body/menu/reset"));
	const question = () => game.view(V.MESSAGE_BOX_VIEW).contentStr;
	// With nothing left to claim, the question must not mention rewards. Cancelling keeps the
	// reset from happening, so the same button can be tried again after a front has fallen.
	await reset();
	expect(question()).not.toContain("奖励");
	await game.cancel();
	await breakFront();
	await reset();
	expect(question()).toContain("奖励");
	await game.confirm();
	expect(EightTroops.instance.passFronts).toEqual([]);
	expect(letters()).toEqual([expect.objectContaining({ isClaimed: false })]);
});

it("sends by letter what was left at a difficulty that the role has outgrown", async () => {
	game = await TestGame.enter({ level: 159 });
	await askAgain();
	const { mode } = EightTroops.instance;
	await breakFront();
	raiseCity(game.role);
	// Asked twice on purpose: the second request must not send the letter again, hence exactly one
	// below.
	for (let i = 0; i < 2; i++) await askAgain();
	// Proves that the role really moved to a higher difficulty, which is the case this test is
	// about.
	expect(EightTroops.instance.mode).toBeGreaterThan(mode);
	expect(letters()).toHaveLength(1);
});
