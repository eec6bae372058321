/*
 * Fills a popup with one soldier skin: its card, its rates and its description, all from the row
 * that the caller hands over.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import type { SoldierRow } from "#static_data/Tables";
import { descriptionOf, SoldierCard, soldierRow } from "./SoldierCard";
import { SoldierRates } from "./SoldierRates";

/** Presents a soldier skin that a rebuild has brought. */
export class GeneralGetSkinPopView extends PopView {
	override init(skin: SoldierRow): void {
		const body = this.node.need("bg/body");
		body.part("skin/card", SoldierCard).show(skin);
		// The second soldier is the one whom the skin dresses; the skin's rates are shown against
		// his.
		body
			.part("skin/rates", SoldierRates)
			.show(skin, soldierRow(skin.connectSoldier));
		body.part("desc", Label).text = descriptionOf(skin);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_GET_SKIN_VIEW]: GeneralGetSkinPopView;
	}
}
