import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const ShopItemInfo = nested({
	id: DT_INT,
	value: DT_INT,
	is_buy: DT_CHAR,
});

/** Ask for the present offer. */
export const C_2_S_SHOP_ITEM_INFO = query(Protocol.C_2_S_SHOP_ITEM_INFO, {}, [
	Protocol.S_2_C_SHOP_ITEM_INFO,
]);

/** Pay gold for a new offer: 10 × (refreshes bought + 1), at most 100. */
export const C_2_S_SHOP_ITEM_REFRESH = ppclass(
	Protocol.C_2_S_SHOP_ITEM_REFRESH,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SHOP_ITEM_INFO],
);

/** Buy one entry of the offer by its id. */
export const C_2_S_SHOP_ITEM_BUY = ppclass(
	Protocol.C_2_S_SHOP_ITEM_BUY,
	{
		id: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_SHOP_ITEM_BUY],
);

/**
 * The offer: buy_times refreshes bought, value quantity (level for etched goods), is_buy 1 sold;
 * discount_id the entry on sale or 0, discount_value the part taken off its price (0.2 = 20 %).
 */
export const S_2_C_SHOP_ITEM_INFO = ppclass(Protocol.S_2_C_SHOP_ITEM_INFO, {
	buy_times: DT_INT,
	count: size(DT_SHORT),
	item_list: list(ShopItemInfo),
	discount_id: DT_INT,
	discount_value: DT_DOUBLE,
});

/** The entry was bought; a refused purchase gets no answer. */
export const S_2_C_SHOP_ITEM_BUY = ppclass(Protocol.S_2_C_SHOP_ITEM_BUY, {
	id: DT_INT,
});
