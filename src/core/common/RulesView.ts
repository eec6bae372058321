import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** A pop-up whose prefab holds all that it says. */
export class RulesView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.CHILD_CITY_PLAY_GUIDE_VIEW]: RulesView;
		[ViewModule.CHILD_DESC_VIEW]: RulesView;
		[ViewModule.CHILD_PURPLE_DESC_VIEW]: RulesView;
		[ViewModule.CONFIDANT_SEARCH_DESC_VIEW]: RulesView;
		[ViewModule.EIGHT_MATRIX_DESC_VIEW]: RulesView;
		[ViewModule.MANSION_DESC_VIEW]: RulesView;
		[ViewModule.WORLD_BOSS_EXPLAIN_VIEW]: RulesView;
		[ViewModule.HOLY_BATTLE_EXPLAIN_VIEW]: RulesView;
		[ViewModule.EIGHTTROOPS_EXPLAIN_VIEW]: RulesView;
		[ViewModule.EIGHTTROOPS_STRATEGY_VIEW]: RulesView;
		[ViewModule.STABLE_DESC_VIEW]: RulesView;
		[ViewModule.PROTECT_RULE_WINDOW_UI]: RulesView;
		[ViewModule.INHERIT_NOTICE_VIEW]: RulesView;
		[ViewModule.PUSH_GIFT_DESC_VIEW]: RulesView;
		[ViewModule.RED_BAG_DESC_VIEW]: RulesView;
		[ViewModule.SUPREMACY_RULE_VIEW]: RulesView;
	}
}
