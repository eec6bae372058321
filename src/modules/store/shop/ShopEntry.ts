import { STAMPS } from "#core/enum/goodsKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { discountedPrice, SHOP_GOODS_BY_LEVEL } from "#rules/storeRules";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { MathUtil } from "#utils/MathUtil";

export type Offer = ReceivedRecord<typeof P.S_2_C_SHOP_ITEM_INFO>;

/** One thing on sale. */
export interface ShopEntry {
	/** Of its row in the shop's table. */
	readonly id: number;
	readonly goods: CostInfoData;
	/** The kind of goods that it is paid in. */
	readonly currency: number;
	readonly price: number;
	readonly fullPrice: number;
	/** Number of its discount's picture; none without a discount. */
	readonly badge?: number;
	isBought: boolean;
}

const LAST_BADGE = 9;

export function entriesOf(offer: Offer): ShopEntry[] {
	return offer.item_list.flatMap(({ id, value, is_buy }) => {
		const row = app.staticData.shopItem.getItemById(id);
		if (!row) return [];
		const isBought = is_buy > 0;
		const discount =
			id === offer.discount_id && !isBought ? offer.discount_value : 0;
		return {
			id,
			goods: goodsOf(row.resourceType, row.value, value),
			currency: row.buyType,
			price: discountedPrice(row.buyCost, discount),
			fullPrice: row.buyCost,
			badge: discount > 0 ? badgeOf(discount) : undefined,
			isBought,
		};
	});
}

/** The server's value is the level of a stamp, and the amount of all else. */
function goodsOf(kind: number, ident: number, value: number): CostInfoData {
	if (STAMPS.includes(kind)) return Goods.getCostInfo(kind, value);
	const times = SHOP_GOODS_BY_LEVEL.includes(kind) ? app.role.level : 1;
	return Goods.getCostInfoNew(kind, ident, Math.max(1, value) * times);
}

/** There is one for every five percent. */
function badgeOf(discount: number): number {
	const steps = Math.floor(MathUtil.roundDecimal(20 * discount)) - 1;
	return Math.max(0, Math.min(steps, LAST_BADGE));
}

/** Keys of the warnings when a currency is short. */
export const SHORTAGES: Readonly<Record<number, string>> = {
	[Kind.COIN]: "dialog.shop.moneyIsNotEnough",
	[Kind.GOLD]: "lk.error.text1",
	[Kind.FOOD]: "dialog.shop.food.text01",
};
