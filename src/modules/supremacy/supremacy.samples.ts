import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { openView } from "#utils/ui";

/** 赤壁鏖兵, which opens the most features. */
const STAGE = 5;

export default {
	SUPREMACY_READY_VIEW: () => openView(V.SUPREMACY_READY_VIEW, STAGE),
} satisfies Samples;
