/*
 * Brings the game into states worth showing: the tower's choice of bosses, its list of teams and a
 * running fight. Each entry drives the ordinary views and messages and waits for the server's
 * answers before it finishes.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, type Samples, until } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView, shownView } from "#utils/ui";

async function gather(members: number): Promise<void> {
	const { knightTower } = app.role;
	openView(V.KNIGHT_TOWER_VIEW);
	// The spread supplies the boss and the difficulty now chosen; the zero limits leave the team
	// open to others.
	send(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, {
		...knightTower.teamNumInfo,
		limit_level: 0,
		server_limit: 0,
	});
	// Others join in their own time. While there is no team yet, the count is taken as 0.
	await until(() => (knightTower.selfTeamMemberInfo?.count ?? 0) >= members);
}

export default {
	KNIGHT_TOWER_VIEW: () => app.role.knightTower.enterKnightTower(),
	"KNIGHT_TOWER_VIEW.teams": async () => {
		openView(V.KNIGHT_TOWER_VIEW);
		const { node } = await until(() => shownView(V.KNIGHT_TOWER_VIEW));
		// Goes through the button's own handler, so the window changes its panel as it does for a
		// player.
		node.part("screen/body/master_show_ui/attack_btn", Button).click();
		await answer(P.S_2_C_KNIGHT_TOWER_TEAM_INFO);
	},
	KNIGHT_FIGHT_VIEW: async () => {
		// The fight needs enough members before its view is opened.
		await gather(3);
		openView(V.KNIGHT_FIGHT_VIEW);
		await answer(P.S_2_C_KNIGHT_TOWER_PLAYER_MOVE);
		// The role is free for other samples once the screen closes.
		until(() => !app.ui.getView(V.KNIGHT_FIGHT_VIEW)).then(() =>
			send(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, {}),
		);
	},
} satisfies Samples;
