/*
 * Wires the buttons over the map to other windows, to the main city and to a reset, which asks for
 * consent before it sends the current difficulty. The view draws nothing itself and keeps no
 * state.
 */
import { EightTroops } from "#cache/EightTroops";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { onTaps } from "#core/view/lookup";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { openView } from "#utils/ui";

/**
 * Starts with a line break because it is joined straight onto the reset question.
 */
const REWARD_LEFT = "<br/>尚有奖励未领取，重置后可能无法再领取";

/** The buttons over the map of the eight troops. */
export class EightTroopsMapUIView extends ViewBase {
	override onLoad(): void {
		const { node } = this;
		fixSafeArea(node.need("body"));
		onTaps(node, {
			btn_exit: () => app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL),
			chat: () => openView(V.CHAT_VIEW),
			explain: () => openView(V.EIGHTTROOPS_EXPLAIN_VIEW),
			notice: () => openView(V.EIGHTTROOPS_STRATEGY_VIEW),
			reward: () => openView(V.EIGHTTROOPS_REWARD_VIEW),
			reset: () =>
				ask(() => {
					// Read when ask calls the function, not when the view loads, so the difficulty
					// and the warning about rewards fit that moment.
					const { mode: level, hasReward } = EightTroops.instance;
					const question = lang("eightTroops.reset.tips");
					return {
						question: hasReward ? question + REWARD_LEFT : question,
						run: () => send(P.C_2_S_EIGHT_TROOS_RESET, { level }),
					};
				}),
		});
	}
}
