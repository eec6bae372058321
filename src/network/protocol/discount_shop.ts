import {
	DT_INT,
	DT_SHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const DiscountGiftInfo = nested({
	id: DT_INT,
	buyNum: DT_INT,
});

/** Asks for the purchases in the discount market, the player's and the server's. */
export const C_2_S_DISCOUNT_SHOP_INFO = query(
	Protocol.C_2_S_DISCOUNT_SHOP_INFO,
	{},
	[
		Protocol.S_2_C_DISCOUNT_SHOP_INFO,
		Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM,
	],
);

/** The player's purchases per pack. */
export const S_2_C_DISCOUNT_SHOP_INFO = ppclass(
	Protocol.S_2_C_DISCOUNT_SHOP_INFO,
	{
		count: size(DT_SHORT),
		gift: list(DiscountGiftInfo),
	},
);

/** The whole server's purchases per pack; the pages are built on it, so it comes last. */
export const S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM = ppclass(
	Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM,
	{
		count: size(DT_SHORT),
		gift: list(DiscountGiftInfo),
	},
);

/** Buys one discount pack; index is its position in the activity's table. */
export const C_2_S_DISCOUNT_SHOP_GIFT_BUY = ppclass(
	Protocol.C_2_S_DISCOUNT_SHOP_GIFT_BUY,
	{
		index: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY,
		Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM,
	],
);

/** The pack was bought; buyNum is the player's purchases of it so far. */
export const S_2_C_DISCOUNT_SHOP_GIFT_BUY = ppclass(
	Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY,
	{
		index: DT_INT,
		buyNum: DT_INT,
	},
);

/** New number of purchases of one pack on the whole server; goes to everyone. */
export const S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM = news(
	Protocol.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM,
	{
		index: DT_INT,
		buyTotalNum: DT_INT,
	},
);
