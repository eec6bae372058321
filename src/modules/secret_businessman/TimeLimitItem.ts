/*
 * Draws an offer of the time-limited shop as a list row: its goods, its price, and either the
 * purchases left or the level it needs.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsItem } from "#core/common/GoodsItem";
import { shortAmount } from "#core/look/amounts";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { TimeLimitOffer } from "#static_data/TimeLimitShop";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/**
 * Shared with the window, so that row, detail and question name the same goods in the same number.
 */
export const goodsOfOffer = ({
	resourceType,
	value,
	num,
}: TimeLimitOffer): CostInfoData =>
	Goods.getCostInfoNew(resourceType, value, num);

/** One offer of the time-limited shop. */
export class TimeLimitItem extends Component {
	initItem(offer: TimeLimitOffer): void {
		const { node } = this;
		const { buyType, buyCost, openLevel, count, buyNum, discount } = offer;
		const isOpen = app.role.level >= openLevel;
		node.part("goods", GoodsItem).setData(goodsOfOffer(offer));
		node.part("price/picture", Sprite).path =
			`${MavoPath.IMAGES_RES_TYPE}res_${buyType}.png`;
		node.part("price/text", Label).text = shortAmount(buyCost);
		// With one of two bought, an open offer shows 1/2. Below the needed level, that level
		// takes the place of the count, in the colour of a shortage.
		node.part("left", Label).setFields({
			text: isOpen
				? `${lang("resource.exchange.times")}${count - buyNum}/${count}`
				: openLevel + lang("exchane.limit.level"),
			color: isOpen ? colors.quiet : colors.shortage,
		});
		// A discount of 0 hides the badge together with its text.
		node.need("spr_discount_bg").active = discount > 0;
		node.part("spr_discount_bg/text", Label).text =
			discount + lang("resource.exchange.discount");
	}
}
