/*
 * Sells goods to a role whose run stands on the jade or the gold layer. Both handlers draw their
 * goods from offerOf, which goes by layer and role level, and settle through buy. What was bought
 * is counted in run.bought, and the limits are checked against it.
 */
import { AncientExChangeType } from "#core/enum/AncientCityEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { tradePrice } from "#rules/ancientRules";
import { table } from "#sandbox/content/pack";
import type { AncientTradeRow } from "#static_data/Tables";
import { sum } from "#utils/sum";
import { Feature } from "../../Feature";
import { goodsOf, multiplied } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import type { Run } from "./explorations";
import { onStep } from "./layers";

/** The two merchants of the ancient city: one takes orange jade, the other gold. */
export const ancientMerchants = new Feature("ancient merchants");

interface Order {
	readonly good: AncientTradeRow;
	readonly num: number;
}

/**
 * The layer is part of the key, so "jade 3" and "gold 3" are counted apart although the ident is
 * the same.
 */
const keyOf = ({ layer }: Run, { ident }: AncientTradeRow) =>
	`${layer.at} ${ident}`;

const boughtOf = (run: Run, good: AncientTradeRow) =>
	run.bought[keyOf(run, good)] ?? 0;

/** What the merchant before the role offers it. */
function offerOf(role: Role, { layer: { at } }: Run): AncientTradeRow[] {
	if (at !== "jade" && at !== "gold") return [];
	const { Item } = table(at === "jade" ? "AncientTrade" : "AncientGoldTrade");
	return Object.values(Item).filter((good) => good.levelLimit <= role.level);
}

/** All of it or nothing. */
function buy(role: Role, run: Run, orders: readonly Order[]): boolean {
	// With exchange 5, limit 20 and 10 already bought, 10 passes, 7 is no multiple and 15 exceeds
	// the limit. Each entry is checked against the count before this purchase, so a good may
	// appear only once in orders.
	const isInStock = orders.every(
		({ good, num }) =>
			num > 0 &&
			num % good.exchange === 0 &&
			boughtOf(run, good) + num <= good.qtyLimit,
	);
	const price = {
		type: run.layer.at === "gold" ? Kind.GOLD : Kind.ORANGE_JADE,
		num: sum(orders, ({ good, num }) => tradePrice(good, num)),
	};
	// Stock is checked first, so a refused order costs nothing.
	if (!isInStock || !role.pay(price)) return false;
	for (const { good, num } of orders) {
		run.bought[keyOf(run, good)] = boughtOf(run, good) + num;
		role.gain(...multiplied(goodsOf(good.Reward), num));
	}
	return true;
}

/** A refusal tells what was bought before. */
onStep(ancientMerchants, P.C_2_S_ANCIENT_CITY_EXCHANGE, (role, run, order) => {
	const { ident, count } = order;
	const good = offerOf(role, run).find((one) => one.ident === ident);
	if (!good) return undefined;
	// The result can be dropped: boughtOf below gives the new total after a purchase and the old
	// one after a refusal.
	buy(role, run, [{ good, num: count }]);
	const { GOLD, JADE } = AncientExChangeType;
	return reply(P.S_2_C_ANCIENT_CITY_EXCHANGE, {
		type: run.layer.at === "gold" ? GOLD : JADE,
		ident,
		count: boughtOf(run, good),
	});
});

onStep(
	ancientMerchants,
	P.C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL,
	(role, run) => {
		const orders = offerOf(role, run)
			.map((good) => ({ good, num: good.qtyLimit - boughtOf(run, good) }))
			.filter(({ num }) => num > 0);
		// The layer is tested before buy, so this request never spends jade.
		if (run.layer.at !== "gold" || !buy(role, run, orders)) return undefined;
		return reply(P.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, {
			goods: orders.map(({ good, num }) => ({ ident: good.ident, num })),
		});
	},
);
