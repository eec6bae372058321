/*
 * Brings the game into the state that each window of the eight troops needs, then opens it. The
 * entries build on two steps: known waits for the server's entry message, and enterFronts goes on
 * from there into the map.
 */
import { EightTroops, loadFronts } from "#cache/EightTroops";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

/** The button that leads to them shows once the server has told of them. */
async function known(): Promise<void> {
	// The mode is read from the cache afterwards, so callers must await this before they look up a
	// campaign.
	loadFronts();
	await answer(P.S_2_C_EIGHT_TROOS_ENTRY);
}

async function enterFronts() {
	await known();
	const { campaign } = app.role;
	const row = needed(
		app.staticData.campaign.getShibingByLevel(EightTroops.instance.mode),
	);
	campaign.enterInstance(row.ident, row.type, true);
	// The map is up only once its overlay exists, not when enterInstance returns. The row is
	// handed back because the broken formation window takes it as an argument.
	await until(() => app.ui.getView(V.EIGHTTROOPS_MAP_UI_VIEW));
	return row;
}

export default {
	EIGHTTROOPS_ENTER_VIEW: async () => {
		await known();
		openView(V.EIGHTTROOPS_ENTER_VIEW);
	},
	EIGHTTROOPS_RANK_VIEW: async () => {
		await known();
		openView(V.EIGHTTROOPS_RANK_VIEW);
	},
	EIGHTTROOPS_MAP_UI_VIEW: enterFronts,
	EIGHTTROOPS_REWARD_VIEW: async () => {
		await enterFronts();
		openView(V.EIGHTTROOPS_REWARD_VIEW);
	},
	BROKEN_FORMATION_VIEW: async () => {
		const row = await enterFronts();
		const { map } = app.role.campaign;
		const npc = needed(map.objects[0]);
		openView(V.BROKEN_FORMATION_VIEW, row, npc, map.getTroopOf(npc));
	},
} satisfies Samples;
