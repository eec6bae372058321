/*
 * Opens the two windows of the draws as samples, each with the state it needs. Both ask for the
 * draw information first, since drawsOf gives no action before it is known. The sample of ten
 * draws ends only when rewards stand in the grid.
 */
import { AppointType } from "#core/enum/AppointEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, type Samples, until } from "#core/view/samples";
import { DataScrollList } from "#engine/DataScrollList";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView } from "#utils/ui";

/** The tab of the draws, which leads to these windows, asks for their counts. */
const load = () => send(P.C_2_S_LOAD_APPOINT_INFO, {});

export default {
	APPOINT_GOLD_CHOOSE_VIEW: () => {
		load();
		openView(V.APPOINT_GOLD_CHOOSE_VIEW);
	},
	APPOINT_TEN: async () => {
		load();
		// The wait is set up before the window opens, so that a quick answer isn't missed.
		const drawn = answer(P.S_2_C_APPOINT_ITEM);
		openView(V.APPOINT_TEN, AppointType.BT_GOLD);
		const { node } = await until(() => app.ui.getView(V.APPOINT_TEN));
		// With skip on, reveal adds the rewards without flights, so nothing is left moving.
		node.part("bg/skip", Toggle).isOn = true;
		await drawn;
		await until(() => node.part("bg/list", DataScrollList).rows.length > 0);
	},
} satisfies Samples;
