import { VipFuncEnum } from "#core/enum/RoleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { type Answer, reply } from "../Reply";
import type { Role } from "../Role";
import { discounted } from "./activities/discounts";

export const ORDERS_AT_ONCE = 20;
/** Kind of discount that the price of orders falls under. */
const ORDER_DISCOUNT = 0;

/** Military orders for gold: the first ones of a day are free, the next ones grow dearer. */
export const orders = new Feature("orders", {
	today: () => ({ bought: 0 }),
});

orders.describe((role) => ({ buy_military_times: orders.of(role).bought }));

orders.on(P.C_2_S_BUY_MILITARY_ORDERS, buyOrders);

export function buyOrders(role: Role): Answer {
	const state = orders.of(role);
	const usual = Formula.getBuyOrderCost(state.bought);
	const price = discounted(role, usual, ORDER_DISCOUNT);
	const isSold = state.bought < purchasesADay(role) && role.payGold(price);
	if (isSold) {
		role.gain({ type: Kind.ORDERS, num: ORDERS_AT_ONCE });
		state.bought++;
		role.did("buy orders");
		if (price) role.did("pay for orders");
	}
	return reply(P.S_2_C_BUY_MILITYORDER_RES, { result: isSold ? 0 : 1 });
}

/** The free ones, and as many more as the VIP level allows. */
function purchasesADay({ saved: { vip } }: Role): number {
	const row = table("VipFunc").VipFunc[VipFuncEnum.BUY_MILITARY];
	return 1 + Number(row?.content.split(",")[vip] ?? 0);
}
