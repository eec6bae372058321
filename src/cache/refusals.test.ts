/*
 * Checks which toast the player sees when a request brings him nothing. Both tables enter a game
 * as the same ready role, prepare an answer for one request with `refuse`, send that request, let
 * time pass and search the toasts. They differ in what the answer gives away: in the first it
 * shows the refusal itself, so the toast comes soon; in the second it only repeats a state, so the
 * client has to wait until its patience ends.
 */
import { expect, it } from "vitest";
import { asWished } from "#engine/wishes";
import type { MessageId } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { type Reply, reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { REFUSED, UNCONFIRMED } from "#utils/refusal";
import { refuse } from "../../tools/test/refuse";
import { TestGame } from "../../tools/test/TestGame";

const NO_DRAWS = {
	buy_num: 0,
	buy_num2: 0,
	buy_num3: 0,
	luck_value: 0,
	goldenLuckValue: 0,
	tenGoldenTimes: 0,
	appoint_times: 0,
	items: [],
};

// The last column names the text of a refusal that has words of its own; rows without it expect
// the general `REFUSED`.
it.each<[string, MessageId, object, Reply, string?]>([
	[
		"a draw, by bringing nothing",
		P.C_2_S_APPOINT_ITEM,
		{ cost_type: 1, is_auto: 0 },
		reply(P.S_2_C_APPOINT_ITEM, NO_DRAWS),
	],
	[
		"another flag, by naming the old one",
		P.C_2_S_NEWWORLD_EDIT_LEGION_LOGO,
		{ flag: 7 },
		reply(P.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO, { flag: 3 }),
	],
	[
		"a pass key, by naming none",
		P.C_2_S_PASS_PORT_SENIOR_UNLOCK,
		{ ep_id: 1 },
		reply(P.S_2_C_PASS_PORT_SENIOR_UNLOCK, { ep_id: 0 }),
		"passport.unlock.fail",
	],
])(
	"tells that the server refuses %s",
	async (_, request, values, answer, key) => {
		const game = await TestGame.enter(ELDER);
		refuse(game, request, answer);
		// The rows mix messages with different fields, hence the cast. The compiler therefore
		// doesn't check the values against the request.
		send(request, values as never);
		await game.pass(500);
		expect(game.toasts).toContain(key ? lang(key) : REFUSED);
	},
);

it.each<[string, MessageId, object, Reply]>([
	[
		"a task of the pass",
		P.C_2_S_PASSPORT_USE_SECRETORDER,
		{ bDayTask: 1, taskId: 1 },
		reply(P.S_2_C_PASSPORT_DAYLY_TASK_INFO, { PassPortTaskInfo: [] }),
	],
	[
		"a recalled troop",
		P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH,
		{ id: 1 },
		reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END, {}),
	],
	[
		"a troop's training",
		P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION,
		{ soldier_id: 1 },
		reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_LIST, { items: [] }),
	],
	[
		"a training that is sped up",
		P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD,
		{ soldier_id: 3, num: 1 },
		reply(P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
			canUnclokPos: 0,
			allUnclokPos: 0,
			enmeyCountryNum: 0,
			neutralCountryNum: 0,
			military_reset_cd: 0,
			soldierList: [],
		}),
	],
])(
	"tells that nothing has answered %s, where a server only repeats how things stand",
	async (_, request, values, state) => {
		const game = await TestGame.enter(ELDER);
		refuse(game, request, state);
		asWished(() => send(request, values as never));
		// The wait has to outlast `PATIENCE`, since nothing in the answer itself tells that the
		// request has failed.
		await game.pass(PATIENCE + 1000);
		expect(game.toasts).toContain(UNCONFIRMED);
	},
);
