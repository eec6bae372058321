import { expect, it, onTestFinished } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	knightTeams,
	partyOf,
} from "#sandbox/server/features/knightTower/teams";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { TestGame } from "../../../tools/test/TestGame";
import { KnightTowerPlayer } from "./KnightTowerPlayer";

async function enter() {
	const game = await TestGame.enter(ELDER);
	onTestFinished(() => game.close());
	return game;
}

it("founds a team, kicks a member, and beats the boss with a paid fourth attack", async () => {
	const game = await enter();
	const { knightTower } = app.role;
	const body = (await game.open(V.KNIGHT_TOWER_VIEW)).need("screen/body");
	await game.tap(body.need("master_show_ui/attack_btn"));
	await game.tap(body.need("team_ui/btn_group/create_btn"));
	await game.tap(body.need("team_ui/btn_group/fire_btn"));
	expect(game.toasts).toContain(lang("milleniumprison.lackplayer"));
	await game.pass(10_000);

	const names = () =>
		knightTower.selfTeamMemberInfo?.player_info_ary.map(({ name }) => name);
	const kicked = names()?.[1];
	await game.tap(body.need("team_ui/team_info/team_member/content/listItem1"));
	await game.tap(body.need("team_ui/btn_group/kick_btn"));
	await game.pass(3000);
	expect(names()).toHaveLength(5);
	expect(names()).not.toContain(kicked);

	await game.tap(body.need("team_ui/btn_group/fire_btn"));
	const view = game.view(V.KNIGHT_FIGHT_VIEW);
	const { gold, weaponSoul } = app.role;
	for (const lane of [0, 1, 2]) {
		await game.tap(view.node.need(`field/lanes/effect_${lane}`));
		view.updateView();
		await game.pass(3000);
	}
	await game.answer();
	expect(partyOf(game.role)?.fight?.fighters[game.role.id]).toMatchObject({
		channel: 3,
		attacks: 3,
	});
	expect(gold - app.role.gold).toBe(5);
	for (let i = 0; i < 40 && knightTower.isBattle; i++) await game.pass(2000);
	expect(view.node.part("result_ui/bg/title", Label).text).toBe("讨伐成功");
	expect(app.role.weaponSoul - weaponSoul).toBe(2000);
});

it("follows an invitation of any difficulty, and comes back to the fight after a new log-in", async () => {
	const game = await enter();
	send(P.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, { ident: 2, chaos_level: 3 });
	await game.pass(500);
	const [team] = knightTeams.ofAll(game.world.game).teams;
	app.role.knightTower.chatAutoJoinTeamId = team?.id ?? -1;
	app.role.knightTower.enterKnightTower(2);
	for (let i = 0; i < 15 && !app.ui.getView(V.KNIGHT_FIGHT_VIEW); i++)
		await game.pass(1000);
	expect(team?.fight?.fighters[game.role.id]).toBeDefined();

	await game.logInAgain();
	events.emit(EventEnum.MAINCITY_LOAD, true);
	await game.pass(1000);
	const { node } = game.view(V.KNIGHT_FIGHT_VIEW);
	expect(
		node.all(KnightTowerPlayer).filter(({ fighter }) => fighter),
	).toHaveLength(5);

	await game.skip(180_000);
	expect(node.need("result_ui/bg/body/fail").active).toBe(true);
	expect(partyOf(game.role)).toBeUndefined();
});
