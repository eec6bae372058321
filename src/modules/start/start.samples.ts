import { ViewModule as V } from "#core/enum/ViewModule";
import { BundleMgr } from "#core/manager/BundleMgr";
import { answer, type Samples, until } from "#core/view/samples";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openView, shownView } from "#utils/ui";

export default {
	LOADING_RES_UI: async () => {
		// As long as these files are missing, it stays. Otherwise it would log in, and give way to the city.
		BundleMgr.instance.loadOtherBundle = () => new Promise(() => {});
		openView(V.LOADING_RES_UI);
		const view = await until(() => shownView(V.LOADING_RES_UI));
		view.progress = 0.5;
		// Opening it has made the tutorial wait for a role's progress.
		send(P.C_2_S_H5_TUTOR_INFO, { len: 0, key: "" });
		await answer(P.S_2_C_H5_TUTOR_INFO);
	},
} satisfies Samples;
