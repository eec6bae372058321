/*
 * Checks, deed by deed, that the cache learns of a change while no window is open to receive the
 * answer. Each entry of `DEEDS` becomes one test with a freshly entered game, whose server state
 * is set up before a second login. The deed then goes to the shared helper, together with a
 * function that loads the persons concerned.
 */
import { it } from "vitest";
import { CONFIDANT_BREAK_TYPE as Deal } from "#core/enum/ConfidantEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { household } from "#sandbox/server/features/confidants/household";
import { offspring } from "#sandbox/server/features/confidants/offspring";
import { search } from "#sandbox/server/features/confidants/search";
import { ELDER } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";
import { expectKnownWithoutWindow } from "../../../tools/test/withoutWindow";

/**
 * The ids are tied to the role `ELDER`: the deeds rely on how each of these persons stands to it.
 */
const [FARMER, WIFE, FAMOUS, PLAIN, OF_TERRACE, UNBOUND] = [
	1, 68, 67, 42, 106, 44,
];

const cache = () => app.role.confidant;

/**
 * The keys complete the test's title. The values are functions, so nothing is sent before a game
 * has been entered.
 */
const DEEDS: Readonly<Record<string, () => void>> = {
	"a search": () => cache().searches.sendSearch(),
	"a paid search": () => cache().searches.sendAdvancedSearch(),
	"a townsperson's gift": () => cache().searches.sendGetNpcReward(FARMER),
	"a talk with a confidant": () =>
		cache().searches.sendConfidantTalk(FAMOUS, 0, 1),
	"a talk with the wife": () => cache().searches.sendConfidantTalk(WIFE, 0, 1),
	"a treasure that was given": () =>
		cache().searches.sendConfidantTalk(PLAIN, 3, 2),
	"a new confidant": () => cache().sendDeal(UNBOUND, Deal.BE_CONFIDANT),
	"a parting": () => cache().sendDeal(FAMOUS, Deal.BREAK),
	"a parting for gold": () => cache().sendDeal(FAMOUS, Deal.ZHI_CHI),
	"a parting with a greeter": () => cache().sendDeal(OF_TERRACE, Deal.BREAK),
	"a forgotten confidant": () => cache().sendReset(FAMOUS, true),
	"a divorce": () => cache().sendConfidantDevice(false),
	"a dear divorce": () => cache().sendConfidantDevice(true),
	"a forgotten wife": () => cache().sendReset(WIFE, true),
	"a lock": () => send(P.C_2_S_CONFIDANT_BIND, { npcId: FAMOUS }),
	"a greeter": () => send(P.C_2_S_CONFIDANT_SET_WELCOME, { id: OF_TERRACE }),
	"a formation of confidants": () =>
		send(P.C_2_S_AUTO_BOSOM_FRIEND_BATTLE, { formation_id: 1 }),
};

it.each(Object.entries(DEEDS))(
	"knows of %s although no window is open when the answer comes",
	async (_, act) => {
		const game = await TestGame.enter(ELDER);
		offspring.of(game.role).children = [];
		// Keeps the first three confidants and drops the rest: of five, the last two go.
		household.of(game.role).confidants.splice(3);
		search.of(game.role).present = [FARMER];
		// The lines above change the server's state directly, so the client has to log in again to
		// take it over.
		await game.logInAgain();
		await expectKnownWithoutWindow(game, act, () => {
			for (const id of [WIFE, FAMOUS, PLAIN, OF_TERRACE, UNBOUND])
				cache().getPersonalInfo(id);
		});
	},
);
