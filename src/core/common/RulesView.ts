import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** A pop-up whose prefab holds all that it says. */
export class RulesView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_CITY_PLAY_GUIDE_VIEW]: RulesView;
		[V.CHILD_DESC_VIEW]: RulesView;
		[V.CHILD_PURPLE_DESC_VIEW]: RulesView;
		[V.CONFIDANT_SEARCH_DESC_VIEW]: RulesView;
		[V.EIGHT_MATRIX_DESC_VIEW]: RulesView;
		[V.MANSION_DESC_VIEW]: RulesView;
		[V.WORLD_BOSS_EXPLAIN_VIEW]: RulesView;
		[V.HOLY_BATTLE_EXPLAIN_VIEW]: RulesView;
		[V.EIGHTTROOPS_EXPLAIN_VIEW]: RulesView;
		[V.EIGHTTROOPS_STRATEGY_VIEW]: RulesView;
		[V.STABLE_DESC_VIEW]: RulesView;
		[V.PROTECT_RULE_WINDOW_UI]: RulesView;
		[V.INHERIT_NOTICE_VIEW]: RulesView;
		[V.PUSH_GIFT_DESC_VIEW]: RulesView;
		[V.RED_BAG_DESC_VIEW]: RulesView;
		[V.SUPREMACY_RULE_VIEW]: RulesView;
	}
}
