import { UrlConfig } from "#core/config/UrlConfig";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { openView } from "#utils/ui";

export default {
	AGREEMENT_SHOW_VIEW: () =>
		openView(V.AGREEMENT_SHOW_VIEW, {
			url: UrlConfig.getAgreement(),
			title: "用户协议",
		}),
} satisfies Samples;
