import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { DialogOpener } from "#utils/DialogOpener";

export default {
	// Only an app has an update: "/?as=android&update=flaky".
	HOT_UPDATE_VIEW: null,
	COMMON_BOARD_VIEW: () =>
		DialogOpener.show(
			V.COMMON_BOARD_VIEW,
			`各位主公：\n${"服务器正在停机维护，预计两小时后开放。".repeat(8)}`,
		),
} satisfies Samples;
