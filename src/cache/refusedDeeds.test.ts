/*
 * Sends the client one refusing reply after another and checks that each is told exactly once,
 * with the general text. The spies and the snapshot are set up after the role has entered, so that
 * only the refusals count. After the loop, no sound effect may have been played and the held state
 * must equal the snapshot.
 */
import { expect, test, vi } from "vitest";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { REFUSED } from "#utils/refusal";
import { differences, snapshot } from "../../tools/test/HeldState";
import { TestGame } from "../../tools/test/TestGame";

const NOBODY = { general_id: 0, res: 1 };

test("refusals are told and book nothing, whatever window is open", async () => {
	const game = await TestGame.enter(ELDER);
	const { formation } = app.role;
	// The mark of a refusal depends on the message: most carry a result or error code other than
	// 0, but `S_2_C_ATHLETICS_DRAW_REWARD` and `S_2_C_GET_REWARD_REPLY` refuse with 0.
	const refusals = [
		reply(P.S_2_C_CITY_LVLUP, { result: 1, build_id: 0, level: 0 }),
		reply(P.S_2_C_MOVEIN_RES, { result: 1, world_area_id: 1, area_id: 1 }),
		reply(P.S_2_C_DELETE_CD_TIME, { result: 1, cd_type: 1, index: 0 }),
		reply(P.S_2_C_CRUITEGENERAL_RES, NOBODY),
		reply(P.S_2_C_DISMISSGENERAL_RES, NOBODY),
		reply(P.S_2_C_ADD_GENERAL_RES, { ...NOBODY, style: 0, training_num: 0 }),
		reply(P.S_2_C_OVER_GENERAL_RES, { ...NOBODY, style: 0 }),
		reply(P.S_2_C_ADD_TRAINSOLT_RES, { res: 1, nums: 99 }),
		reply(P.S_2_C_SET_MAIN_GENERAL, { ret: 1, general_id: 0 }),
		reply(P.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
			formation_id: formation.defaultID,
			change_res: 1,
			genaral_id: 0,
			formation_pos: 1,
			effect_genaral_id: 0,
			effect_formation_pos: 0,
		}),
		reply(P.S_2_C_ATHLETICS_DRAW_REWARD, { res: 0 }),
		reply(P.S_2_C_DRAW_SALARY, { ret: 1 }),
		reply(P.S_2_C_EXIT_CROPS, { result: 1 }),
		reply(P.S_2_C_DRAW_EQUIPMENT, { ret: 1, ep_db_id: 0 }),
		reply(P.S_2_C_EXCHANGE_ITEM, { ret: 1 }),
		reply(P.S_2_C_ADD_WAREHOUSE_NUM, { ret: 1 }),
		reply(P.S_2_C_GET_REWARD_REPLY, { reply: 0 }),
		reply(P.S_2_C_BATTLE_FAILED, { failed_res: 99 }),
		reply(P.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, { err_code: 1 }),
		reply(P.S_2_C_CROSSBATTLE_READY_ACK, { err_code: 1 }),
		reply(P.S_2_C_CROSSBATTLE_MOVEGENERAL_ACK, { err_code: 1 }),
	];
	const told = vi.spyOn(app.ui, "showHyperText");
	const heard = vi.spyOn(sound, "playEffect");
	const held = snapshot();
	for (const refusal of refusals) {
		// Cleared for each reply, so that a text told twice, or told late by the reply before,
		// isn't hidden in a sum.
		told.mockClear();
		game.role.sendAll(refusal);
		await game.pass(50);
		const texts = told.mock.calls.map(([text]) => text);
		// The message's name labels the failure, as all replies share this one line.
		expect(texts, messageName(refusal.id)).toEqual([REFUSED]);
	}
	// This spy is not cleared in the loop, so it answers for all replies together.
	expect(heard).not.toHaveBeenCalled();
	expect(differences(held, snapshot())).toEqual(new Map());
});
