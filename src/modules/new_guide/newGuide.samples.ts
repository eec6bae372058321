/*
 * Opens four tutorial popups on rows of the newGuide table, so each sample shows a text that a
 * step holds. step finds the row by its showType, and the entries pass on what the view's init
 * takes.
 */
import { GUIDE_TYPE } from "#core/enum/GuideEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

/** The first step of the tutorial that is shown in this way. */
function step(kind: GUIDE_TYPE) {
	const steps = [...app.staticData.newGuide.dataMap.values()];
	return needed(steps.find(({ showType }) => showType === kind));
}

/**
 * Both reward samples use the same step; only the kind differs.
 */
function reward() {
	const { desc, rewardId } = step(GUIDE_TYPE.REWARD_VIEW_NOR);
	return [desc, rewardId] as const;
}

export default {
	NEW_GUIDE_IMG_PANEL: async () => {
		openView(V.NEW_GUIDE_IMG_PANEL, step(GUIDE_TYPE.IMG_PANEL));
		// The wait below also ends if the view is closed before its text is full.
		const { node } = await until(() => app.ui.getView(V.NEW_GUIDE_IMG_PANEL));
		// The text has been written.
		await until(() => !node.isValid || node.need("continueLb").active);
	},
	NEW_GUIDE_REWARD_PANEL: () => openView(V.NEW_GUIDE_REWARD_PANEL, ...reward()),
	NEW_GUIDE_REWARD_PANEL_NOR: () =>
		openView(
			V.NEW_GUIDE_REWARD_PANEL_NOR,
			...reward(),
			GUIDE_TYPE.REWARD_VIEW_NOR,
		),
	NEW_GUIDE_SKIP_PANEL: () =>
		openView(V.NEW_GUIDE_SKIP_PANEL, step(GUIDE_TYPE.TALK_SKIP).desc),
} satisfies Samples;
