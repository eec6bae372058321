/*
 * Fills a window with goods that an activity's points can buy. The balance is shown once at the
 * top and copied into every offer, and each card compares it with its price to colour the text and
 * ready its button. The purchase itself is left to the callback that comes with the offer.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { ShortList } from "#core/look/ShortList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";

/** Goods that an activity's points buy, so many times more. */
export interface Offer {
	readonly goods: CostInfoData;
	readonly price: number;
	readonly left: number;
	/** The points that the role has. */
	readonly points: number;
	readonly take: () => void;
}

/** The card of an offer. */
export class PointsOffer extends ListItem<Offer> {
	override setData({ goods, price, left, points, take }: Offer): void {
		const { node } = this;
		node.part("goods", GoodsItem).setData(goods);
		node.part("price", Label).setFields({
			text: `${price}积分`,
			color: points < price ? colors.shortage : colors.title,
		});
		node.part("left", Label).text = lang("common.ui.adjust.text_1", left);
		const button = node.part("btn", PushButton);
		// Having exactly the price is enough: 100 points buy an offer of 100, as long as one is
		// left.
		button.isReady = left > 0 && points >= price;
		button.onClick(take);
	}
}

/** Fills a window of offers. */
export function showOffers(
	view: SceneNode,
	points: number,
	offers: readonly Omit<Offer, "points">[],
): void {
	// Neither this number nor the cards follow the balance by themselves, so call again after it
	// changes.
	view.part("bg/body/points/value", Label).text = points;
	view
		.part("bg/body/list", ShortList)
		.of(PointsOffer)
		.setData(offers.map((offer) => ({ ...offer, points })));
}
