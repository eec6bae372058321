/*
 * Turns the rules into a heading with the conditions and one tile for each general on offer.
 * Generals already used are marked from the role's activity data, and an event redraws the panel
 * when that changes.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import type { DemotionRules } from "#rules/demotionRefund";
import { lang } from "#static_data/lang";
import type { Tile } from "./OfferTile";

/** Shows the generals who can be demoted on better terms now. */
export class DecomposeActivityView extends CommonActivityPartBase<
	DemotionRules,
	Tile
> {
	protected override _addEvents(): void {
		listen(this, EventEnum.ACTIVITY_REBUILD_GENERAL_INFO, this.redraw);
	}

	protected override head(rules: DemotionRules | null): PanelHead {
		// Each condition appears only if its amount is set: a `paygold` of 100 alone gives one
		// clause, and absent rules give none.
		const first = [
			rules?.paygold ? `充值${rules.paygold}元宝，` : "",
			rules?.costgold ? `消费${rules.costgold}元宝，` : "",
		].join("");
		return {
			text: `活动期间，${first}可在武将界面分解以下武将并返还材料，每位限一次`,
		};
	}

	protected override rows({ generallist }: DemotionRules): Tile[] {
		const used = app.role.activity.getActivityDecomposeData()?.generalId ?? [];
		// The list holds objects keyed by general. An entry { 12: [50, 80] } becomes the tile of
		// general 12 with 50 gold and 80%. Keys come out as strings, hence `Number`.
		return generallist.flatMap(Object.entries).map(([id, [gold, refund]]) => ({
			general: Number(id),
			offer: `${gold}${lang("gold")} · 返还${refund}%`,
			isUsed: used.includes(Number(id)),
		}));
	}
}
