/*
 * Opens views of the seal module with sample arguments, one entry for each view or state of a
 * view.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { PickList } from "#core/look/PickList";
import { type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

export default {
	GENERAL_SEAL_VIEW: null,
	GENERAL_SEAL_LIST_VIEW: () =>
		openView(V.GENERAL_SEAL_LIST_VIEW, app.role.medal.getSeal(1001)),
	GENERAL_SEAL_REWARD_VIEW: () => openView(V.GENERAL_SEAL_REWARD_VIEW, 24),
	GENERAL_SEAL_DEMOTION_VIEW: () =>
		openView(V.GENERAL_SEAL_DEMOTION_VIEW, 1012),
	"GENERAL_SEAL_INTENSIFY_VIEW.combine": async () => {
		openView(V.GENERAL_SEAL_INTENSIFY_VIEW);
		// The list exists only once the view does, so the pick has to wait for it. Rows count from
		// 0, which makes 5 the sixth.
		const view = await until(() =>
			app.ui.getView(V.GENERAL_SEAL_INTENSIFY_VIEW),
		);
		view.node.getBelow(PickList)?.select(5);
	},
} satisfies Samples;
