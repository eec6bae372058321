import { EightTroops } from "#cache/EightTroops";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { openView } from "#utils/ui";

/** The buttons over the map of the eight troops. */
export class EightTroopsMapUIView extends ViewBase {
	override onLoad(): void {
		const { node } = this;
		fixSafeArea(node.need("body"));
		node
			.part("body/btn_exit", Button)
			.onClick(() => app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL));
		node.part("body/menu/chat", Button).onClick(() => openView(V.CHAT_VIEW));
		node
			.part("body/menu/explain", Button)
			.onClick(() => openView(V.EIGHTTROOPS_EXPLAIN_VIEW));
		node
			.part("body/menu/notice", Button)
			.onClick(() => openView(V.EIGHTTROOPS_STRATEGY_VIEW));
		node
			.part("body/menu/reward", Button)
			.onClick(() => openView(V.EIGHTTROOPS_REWARD_VIEW));
		node.part("body/menu/reset", Button).onClick(() =>
			ask(() => ({
				question: lang("eightTroops.reset.tips"),
				run: () =>
					send(P.C_2_S_EIGHT_TROOS_RESET, {
						level: EightTroops.instance.mode,
					}),
			})),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.EIGHTTROOPS_MAP_UI_VIEW]: EightTroopsMapUIView;
	}
}
