/*
 * Opens the window of the RULE gifts with all of them on offer until one HOUR from now.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

export default {
	SUPREMACY_PUSH_GIFT_VIEW: () => {
		const { allPushGiftMap, curPushGiftMap } = app.role.activity;
		const time = clock.serverUTCTime + CommonConfig.HOUR;
		const gifts = allPushGiftMap.get(PUSH_GIFT_TYPE.RULE) ?? [];
		// Must come before the window opens, which reads this map. The copies leave the times in
		// allPushGiftMap unchanged.
		curPushGiftMap.set(
			PUSH_GIFT_TYPE.RULE,
			gifts.map((gift) => ({ ...gift, time })),
		);
		openView(V.SUPREMACY_PUSH_GIFT_VIEW);
	},
} satisfies Samples;
