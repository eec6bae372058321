/*
 * Keeps an offer of goods for each role and sells from it. Asking for the offer renews it when its
 * time is over, and a refresh paid in gold renews it at once; both then send the whole offer.
 * Purchases are checked against the stored offer, so the row ids in it must stay as the last
 * renewal set them.
 */
import { STAMPS } from "#core/enum/goodsKinds";
import { isEquipment } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	discountedPrice,
	refreshPrice,
	SHOP_GOODS_BY_LEVEL,
	secondsToRenewal,
} from "#rules/storeRules";
import { table } from "#sandbox/content/pack";
import { rowOf } from "../../bag/Item";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";

const ENTRIES = 8;
const NEWEST_SETS = 2;
const DISCOUNTS = [0.1, 0.2, 0.3, 0.5] as const;
/** Milliseconds by which the offer is renewed before clients ask for it. */
const HEAD_START = 30_000;
/** Kind of the chapter tasks that count purchases. */
const GOODS_BOUGHT = 17;

/** Eight goods for the role's level, one of them cheaper, each sold once. */
export const shop = new Feature("shop", {
	fresh: () => ({
		/** Rows of the table. */
		offered: [] as number[],
		bought: [] as number[],
		discounted: 0,
		discount: 0,
		/** In milliseconds of the calendar. */
		renewsAt: 0,
	}),
	// Kept apart from the offer: a renewal replaces the fields above but leaves this count, on
	// which the next refresh price depends.
	today: () => ({ refreshes: 0 }),
});

shop.measure(GOODS_BOUGHT, (role) => role.count("buy goods"));

shop.on(P.C_2_S_SHOP_ITEM_INFO, (role) => {
	if (clock.date.getTime() >= shop.of(role).renewsAt) renew(role);
	return offerOf(role);
});

shop.on(P.C_2_S_SHOP_ITEM_REFRESH, (role) => {
	const state = shop.of(role);
	// The price follows from the refreshes made before this one, so the count goes up after
	// payment. A role that can't pay keeps its offer and its count.
	if (!role.payGold(refreshPrice(state.refreshes))) return undefined;
	state.refreshes++;
	renew(role);
	return offerOf(role);
});

shop.on(P.C_2_S_SHOP_ITEM_BUY, (role, { id }) => {
	const { offered, bought, discounted, discount } = shop.of(role);
	const row = rows()[id];
	// The id comes from the client, so it must be in the table, in the present offer and not yet
	// bought, all before anything is paid.
	if (!row || !offered.includes(id) || bought.includes(id)) return undefined;
	const price = discountedPrice(row.buyCost, id === discounted ? discount : 0);
	if (!role.pay({ type: row.buyType, num: price })) return undefined;
	// Goods of these types grow with the role, though their price doesn't: a row of 100 brings
	// 3000 at level 30.
	const times = SHOP_GOODS_BY_LEVEL.includes(row.resourceType) ? role.level : 1;
	bought.push(id);
	role.gain({ type: row.resourceType, id: row.value, num: row.num * times });
	role.did("buy goods");
	return reply(P.S_2_C_SHOP_ITEM_BUY, { id });
});

const rows = () => table("ShopItem").ShopItem;

function renew(role: Role): void {
	const { dice } = role.game;
	const offered = dice.shuffled(rangeOf(role)).slice(0, ENTRIES);
	const now = clock.date.getTime();
	// The time left is measured from 30 seconds ahead but added to the present. With a renewal due
	// in an hour, 3570 seconds are left, and the offer runs out 30 seconds before the hour is
	// over.
	const left = secondsToRenewal(new Date(now + HEAD_START));
	Object.assign(shop.of(role), {
		offered,
		bought: [],
		discounted: dice.pick(offered) ?? 0,
		discount: dice.pick(DISCOUNTS),
		renewsAt: now + left * 1000,
	});
}

/** What the role's level has opened; of equipment only the newest sets. */
function rangeOf({ level }: Role): number[] {
	const open = Object.values(rows()).filter(
		({ openLevel }) => openLevel <= level,
	);
	const equipment = open.filter(
		({ resourceType, value }) =>
			resourceType === Kind.EQUIPMENT && isEquipment(rowOf({ kind: value })),
	);
	// Repeated levels are merged before the cut, or one set of several pieces would take both
	// places: 10, 20, 30, 30 leaves 30 and 20.
	const newest = [...new Set(equipment.map(({ openLevel }) => openLevel))]
		.sort((a, b) => b - a)
		.slice(0, NEWEST_SETS);
	return open
		.filter((row) => !equipment.includes(row) || newest.includes(row.openLevel))
		.map(({ ident }) => ident);
}

function offerOf(role: Role) {
	const { offered, bought, discounted, discount, refreshes } = shop.of(role);
	// Ids without a row in the table are dropped. For stamps the value tells which stamp it is,
	// for other goods how many.
	return reply(P.S_2_C_SHOP_ITEM_INFO, {
		buy_times: refreshes,
		item_list: offered
			.flatMap((id) => rows()[id] ?? [])
			.map(({ ident, resourceType, value, num }) => ({
				id: ident,
				value: STAMPS.includes(resourceType) ? value : num,
				is_buy: Number(bought.includes(ident)),
			})),
		discount_id: discounted,
		discount_value: discount,
	});
}
