/*
 * Opens windows of the main city with arguments that suit them, one function under each window's
 * name.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

const FIRST_AREA = 1;

export default {
	BUILD_LEVEL_UP_VIEW() {
		const hall = needed(app.staticData.castleMap.getBuildById(0));
		openView(V.BUILD_LEVEL_UP_VIEW, app.role.level, hall);
	},
	/** As a lord of the first areas sees it, who has fought little. */
	MOVE_CITY_GUIDE_VIEW: async () => {
		const { role } = app;
		const { worldAreaId } = role;
		const info = needed(role.charInfo);
		const { counterpart_loc } = info;
		// The live role is changed only while the window opens. Both values are put back once the
		// window is there, so it must have read them by then.
		role.worldAreaId = FIRST_AREA;
		info.counterpart_loc = [];
		openView(V.MOVE_CITY_GUIDE_VIEW);
		await until(() => app.ui.getView(V.MOVE_CITY_GUIDE_VIEW));
		role.worldAreaId = worldAreaId;
		info.counterpart_loc = counterpart_loc;
	},
	VIP_MANAGEMENT: () => openView(V.VIP_MANAGEMENT, "vip_butler_1"),
} satisfies Samples;
