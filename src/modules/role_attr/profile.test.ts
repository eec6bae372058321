/*
 * Checks the player's own card and the window for a new name that belongs to it. Each test enters
 * its own game at the level it needs through openProfile, which also sets the shared game
 * variable. Some tests then play the server's part by sending a message or withholding an answer,
 * and compare what the card, the field or the toasts show.
 */
import { expect, test } from "vitest";
import { RoleTitleEnum } from "#core/enum/RoleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { lord } from "#sandbox/server/features/lord";
import { UNCONFIRMED } from "#utils/refusal";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;

async function openProfile(level: number): Promise<SceneNode> {
	game = await TestGame.enter({ level });
	return (await game.open(V.ROLE_ATTR_VIEW)).need("bg");
}

// The pairs stand on both sides of a limit: the office opens at 50 and the new name at 150.
test.each([
	[49, false, false],
	[50, true, false],
	[149, true, false],
	[150, true, true],
])("at level %i: office %s, new name %s", async (level, office, rename) => {
	const card = await openProfile(level);
	expect(card.need("office/open").active).toBe(office);
	expect(card.need("office/closed").active).toBe(!office);
	expect(card.need("btn_rename").active).toBe(rename);
});

test("the first three places earn a title, and the tapped one is worn at once", async () => {
	const card = await openProfile(60);
	expect(card.need("titles").active).toBe(false);
	// Places 1 and 2 earn their titles, while 4 falls outside the first three and its title stays
	// hidden.
	const places = { officer: 1, athletics_rank: 2, tournament_rank: 4 };
	game.role.send(P.S_2_C_MASTER_TITLE_INFO, { select: 2, ...places });
	await game.pass(100);
	const shown = ["officer", "athletics", "tournament"].map(
		(name) => card.need(`titles/${name}`).active,
	);
	expect(shown).toEqual([true, true, false]);
	const worn = (name: string) => card.need(`titles/${name}/selected`).active;
	expect([worn("officer"), worn("athletics")]).toEqual([false, true]);
	const picture = (name: string) =>
		card.part(`titles/${name}/picture`, Sprite).path;
	expect(picture("officer")).not.toBe(picture("athletics"));
	// No game time passes before the next check, so the mark has to move without waiting for the
	// server. The server's own state is compared after 100 ms.
	game.screen.tap(card.need("titles/officer"));
	expect([worn("officer"), worn("athletics")]).toEqual([true, false]);
	await game.pass(100);
	expect(lord.of(game.role).title).toBe(RoleTitleEnum.OFFICER);
});

test("the lord's experience counts from his level on", async () => {
	const card = await openProfile(60);
	Object.assign(lord.of(game.role), { level: 1, exp: 0 });
	game.role.gain({ type: Kind.MAJESTY_EXP, num: 35 });
	await game.pass(100);
	// The message repeats the experience that the client already holds, so the label must still
	// count 35 towards the 40 of level 1. The one free point lights the red point on the skills
	// button.
	game.role.send(P.S_2_C_MASTER_LOAD_ALL_INFO, {
		charac_level: 60,
		master_level: 1,
		exp: app.role.master.exp,
		point_num: 1,
		point_ary: [0, 1, 0, 0, 0],
		skill_info_ary: [],
	});
	await game.pass(100);
	expect(card.part("lord/open/exp/label", Label).text).toBe("35/40");
	expect(card.need("lord/open/btn_skills/red_point").active).toBe(true);
});

test("the player may ask for a name again when the server proposes none", async () => {
	await openProfile(150);
	await game.open(V.ROLE_CHANGE_NAME);
	// Withheld once the window is open, so that it is the tapped request that gets no answer.
	game.world.withhold(P.S_2_C_RAND_NAME);
	await game.tapIn(V.ROLE_CHANGE_NAME, "bg/body/form/btn_rand_name");
	await game.pass(PATIENCE);
	expect(game.toasts).toEqual([UNCONFIRMED]);
});

test("a typed name stays when the server doesn't answer", async () => {
	await openProfile(150);
	const view = await game.open(V.ROLE_CHANGE_NAME);
	const field = view.part("bg/body/form/name", EditBox);
	field.text = "赵云";
	game.world.withhold(P.S_2_C_MODITY_ACCOUNT_NAME);
	await game.tap(view.need("bg/body/buttons/btnConfirm"));
	// The name is sent after the question has been confirmed; until then there is no answer to
	// miss.
	await game.confirm();
	await game.pass(PATIENCE);
	expect([field.text, ...game.toasts]).toEqual(["赵云", UNCONFIRMED]);
});
