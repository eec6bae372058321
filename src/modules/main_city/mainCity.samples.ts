import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

export default {
	BUILD_LEVEL_UP_VIEW() {
		const hall = needed(app.staticData.castleMap.getBuildById(0));
		openView(V.BUILD_LEVEL_UP_VIEW, app.role.level, hall);
	},
	VIP_MANAGEMENT: () => openView(V.VIP_MANAGEMENT, "vip_butler_1"),
} satisfies Samples;
