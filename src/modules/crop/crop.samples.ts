/*
 * Supplies two samples of the contribution dialog, one for coin and one for gold, both with the
 * same technology at level 3.
 */
import { CropsContiributeEnum } from "#core/enum/CropsEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { openView } from "#utils/ui";

const tech = { tech_id: 71, tech_level: 3, cost_plan: 24_000 };

export default {
	CROPS_CONTRIBUTE_VIEW: () =>
		openView(V.CROPS_CONTRIBUTE_VIEW, CropsContiributeEnum.MONEY, tech),
	"CROPS_CONTRIBUTE_VIEW.gold": () =>
		openView(V.CROPS_CONTRIBUTE_VIEW, CropsContiributeEnum.GOLD, tech),
} satisfies Samples;
