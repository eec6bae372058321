import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

const ZHOU_CANG = 5;

/** One who still has much to gain. */
const pupil = () => needed(app.role.general.allGenerals[5]);

export default {
	GENERAL_GOT_NEW_VIEW: () => openView(V.GENERAL_GOT_NEW_VIEW, ZHOU_CANG),
	GENERAL_RAPID_DRILL_VIEW: () => openView(V.GENERAL_RAPID_DRILL_VIEW, pupil()),
} satisfies Samples;
