/*
 * Shows the exchange's rows as offers beside the points that the player has. It draws on loading
 * and again after an exchange, new sacrifice data or new rules, each time from the role's current
 * data.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { onNewRules } from "#modules/activity/watchRules";
import { showOffers } from "#modules/colorful_activity/PointsOffer";
import { openView } from "#utils/ui";

/** Goods for the points that donations have brought. */
export class SacrificeExchangeUI extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.SACRIFICE_EXCHANGE_ITEM, () => this.draw());
		listen(this, EventEnum.SACRIFICE_HEAVEN_INFO, () => this.draw());
		onNewRules(this, ACTIVITY_TYPE.SACRIFICE, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { sacrificeNum, shopRows } = app.role.sacrifice;
		// A limit of 10 with 3 bought leaves 7.
		const offers = shopRows.map((data) => ({
			goods: data.itemInfo,
			price: data.donate,
			left: data.limitNum - data.buyNum,
			// Just the row is passed, so the panel starts from its defaults, a minimum of 0 and a
			// step of 1.
			take: () => openView(V.SACRIFICE_ONE_KEY_EXCHANGE_VIEW, { data }),
		}));
		showOffers(this.node, sacrificeNum, offers);
	}
}
