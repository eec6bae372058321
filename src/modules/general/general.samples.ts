/*
 * Opens each of these general pop-ups with fitting arguments taken from the current role or the
 * static data, so that it can be shown without playing up to it.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

const SKIN = 20001;
const SOLDIER_SKIN = 191;

/**
 * Looked up on each call, since the list may have changed between two samples.
 */
const best = () => needed(app.role.general.allGenerals[0]);

export default {
	GENERAL_ATTR_SOURCE_VIEW: () => openView(V.GENERAL_ATTR_SOURCE_VIEW, best()),
	// This view takes a few named fields instead of the general himself.
	GENERAL_SOLDIRES_LOCK_VIEW: () => {
		const { id: general_id, current_soldiers, max_soldiers } = best();
		openView(V.GENERAL_SOLDIRES_LOCK_VIEW, {
			general_id,
			current_soldiers,
			max_soldiers,
		});
	},
	GENERAL_SOLDIER_RESET_VIEW: () =>
		openView(V.GENERAL_SOLDIER_RESET_VIEW, best()),
	"GENERAL_SOLDIER_RESET_VIEW.rebuilt": async () => {
		// The view opens only after the rebuild's answer has come, so it can start from that
		// result.
		send(P.C_2_S_REBUILD_SOLDIER, { general_id: best().id });
		await answer(P.S_2_C_REBUILD_SOLDIER_IDS);
		openView(V.GENERAL_SOLDIER_RESET_VIEW, best());
	},
	GENERAL_INTENSIFY_VIEW: () => openView(V.GENERAL_INTENSIFY_VIEW, best()),
	GENERAL_SKIN_LIST_VIEW: () => openView(V.GENERAL_SKIN_LIST_VIEW, best()),
	GENERAL_GET_SKIN_VIEW: () =>
		openView(
			V.GENERAL_GET_SKIN_VIEW,
			needed(app.staticData.soldier.getItemById(SOLDIER_SKIN)),
		),
	COLLECTED_GENERAL_EFFECT_VIEW: () =>
		openView(V.COLLECTED_GENERAL_EFFECT_VIEW, SKIN),
} satisfies Samples;
