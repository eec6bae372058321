import { AppointType } from "#core/enum/AppointEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, type Samples, until } from "#core/view/samples";
import { DataScrollList } from "#engine/DataScrollList";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

export default {
	APPOINT_TEN: async () => {
		const drawn = answer(P.S_2_C_APPOINT_ITEM);
		openView(V.APPOINT_TEN, AppointType.BT_GOLD);
		const { node } = await until(() => app.ui.getView(V.APPOINT_TEN));
		node.part("bg/skip", Toggle).isOn = true;
		await drawn;
		await until(() => node.part("bg/list", DataScrollList).rows.length > 0);
	},
} satisfies Samples;
