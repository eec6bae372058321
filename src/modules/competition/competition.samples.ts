/*
 * Brings the game into the states in which the contest's views are to be seen. Each sample first
 * moves the contest on to a stage with reach, then opens a view and, where needed, works its
 * controls; only the hero's sample needs no stage. Steps wait for the cache or the screen to be
 * ready, because answers come later than the requests.
 */
import {
	DisplayNodeType as Display,
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import {
	answer,
	needed,
	type Samples,
	skipPhases,
	toasts,
	until,
} from "#core/view/samples";
import { Button } from "#engine/Button";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

/** Goes on to a stage of a contest for which the role has signed up. */
async function reach(status: number): Promise<void> {
	const { competition } = app.role;
	await skipPhases("MATCH", () => {
		// Signing up is possible only in this stage, so it's done on the way; the goal counts as
		// reached only if the role has signed up as well.
		if (competition.isSignUpStage) competition.msg.signupReq();
		return competition.hasSignedup && competition.status === status;
	});
}

/** Opens the screen in a stage, and waits for the display with which it begins there. */
async function screenIn(status: number, display: Display) {
	await reach(status);
	openView(V.COMPETITION_VIEW);
	// Looked up anew at each call, since the view may not be there right after openView.
	const screen = () => app.ui.getView(V.COMPETITION_VIEW)?.node;
	await until(
		() => screen()?.find(`screen/body/stage/display${display}`)?.active,
	);
	return needed(screen());
}

async function lowZoneIn(status: number, display: Display) {
	const screen = await screenIn(status, display);
	screen.part("screen/body/head/zones/low", Toggle).check();
}

export default {
	"COMPETITION_VIEW.schedule": async () => {
		const screen = await screenIn(Status.Top64, Display.FIGHT_PAIR);
		screen.part("screen/body/bar/button/schedule", Button).click();
	},
	"COMPETITION_VIEW.groups": () => lowZoneIn(Status.Top16, Display.PLAYER_8),
	"COMPETITION_VIEW.pair": async () => {
		await screenIn(Status.Top8, Display.PLAYER_8);
		const { competition } = app.role;
		// The cheer needs a player, so it waits until the tree has one at this place.
		competition.msg.cheerReq(
			await until(() => competition.getPlayerInTree(15)),
		);
		await toasts();
	},
	"COMPETITION_VIEW.final": () => lowZoneIn(Status.Final, Display.PLAYER_4),
	COMPETITION_BATTLE_RECORD_VIEW: async () => {
		await reach(Status.Final);
		// The view gets no argument; the zone is set in the cache before it opens.
		app.role.competition.zone = Zone.LOW;
		openView(V.COMPETITION_BATTLE_RECORD_VIEW);
	},
	COMPETITION_HERO_STORY_VIEW: async () => {
		app.role.competition.msg.challenge16Req();
		// The view needs a whole hero, so it opens only after the list has come; an empty list
		// ends the sample here.
		const { players } = await answer(P.S_2_C_COMPETITION_CHALLENGEINFOS);
		openView(V.COMPETITION_HERO_STORY_VIEW, needed(players[0]));
	},
} satisfies Samples;
