/*
 * Opens the guard and task views as samples. Both openers first ask the server for the battle's
 * info and wait for the answer, so that the view does not open before that answer has come.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

async function loadGuards(): Promise<void> {
	send(P.C_2_S_HOLY_BATTLE_INFO, {});
	await answer(P.S_2_C_HOLY_BATTLE_INFO);
}

export default {
	HOLY_BATTLE_ENEMY_INFO_VIEW: async () => {
		await loadGuards();
		openView(
			V.HOLY_BATTLE_ENEMY_INFO_VIEW,
			needed(app.staticData.holyBattleMap.getMap(20)),
		);
	},
	HOLY_BATTLE_TASK_VIEW: async () => {
		await loadGuards();
		openView(V.HOLY_BATTLE_TASK_VIEW);
	},
} satisfies Samples;
