import type { Competition } from "#cache/Competition";
import {
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, skipPhases } from "#core/view/samples";
import { Button } from "#engine/Button";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

/** Signs the role up where it still can, and goes on to a stage. */
async function reach(status: number): Promise<Competition> {
	const { competition } = app.role;
	competition.msg.signupReq();
	await skipPhases("MATCH", () => competition.status === status);
	return competition;
}

async function screenIn(status: number) {
	await reach(status);
	openView(V.COMPETITION_VIEW);
	await answer(P.S_2_C_COMPETITION_CONFIGJSON);
	return needed(app.ui.getView(V.COMPETITION_VIEW)).node;
}

async function lowZoneIn(status: number) {
	const screen = await screenIn(status);
	await answer(P.S_2_C_COMPETITION_FIGHT_PLAYERS_END);
	screen.part("screen/body/head/zones/low", Toggle).check();
	await answer(P.S_2_C_COMPETITION_FIGHT_PLAYERS_END);
	return screen;
}

export default {
	"COMPETITION_VIEW.schedule": async () => {
		const screen = await screenIn(Status.Top64);
		await answer(P.S_2_C_COMPETITION_FIGHT_PAIR);
		screen.part("screen/body/bar/button/schedule", Button).click();
	},
	"COMPETITION_VIEW.groups": () => lowZoneIn(Status.Top16),
	"COMPETITION_VIEW.pair": async () => {
		await lowZoneIn(Status.Top8);
		const { competition } = app.role;
		competition.msg.cheerReq(needed(competition.getPlayerInTree(8)));
		await answer(P.S_2_C_COMPETITION_FIGHT_PAIR);
	},
	"COMPETITION_VIEW.final": () => lowZoneIn(Status.Final),
	COMPETITION_BATTLE_RECORD_VIEW: async () => {
		(await reach(Status.Final)).zone = Zone.LOW;
		openView(V.COMPETITION_BATTLE_RECORD_VIEW);
	},
	COMPETITION_HERO_STORY_VIEW: async () => {
		app.role.competition.msg.challenge16Req();
		const { players } = await answer(P.S_2_C_COMPETITION_CHALLENGEINFOS);
		openView(V.COMPETITION_HERO_STORY_VIEW, needed(players[0]));
	},
} satisfies Samples;
