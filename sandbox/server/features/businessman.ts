/*
 * Sells the day's limited offers and exchanges materials and stones at the rates of the content
 * tables. Each purchase looks up its row, takes the price and only then hands over the goods, and
 * a request that fails on the way gets no answer. The counts of bought offers belong to the day
 * and are what limits further purchases.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { reply } from "../Reply";

/** The `exchangeType` of stones for stones. */
const FOR_STONES = 3;

/** The secret businessman: limited offers that are new each day, and exchanges of materials and stones. */
export const businessman = new Feature("businessman", {
	today: () => ({ bought: {} as Record<number, number> }),
});

businessman.onArrival((role) => role.game.stocks.get(Kind.STONE)?.record(role));

businessman.on(P.C_2_S_TIME_LIMIT_SHOP_INFO, (role) =>
	reply(P.S_2_C_TIME_LIMIT_SHOP_INFO, {
		items: Object.entries(businessman.of(role).bought).map(
			([ident, mBuyNum]) => ({ mIdent: Number(ident), mBuyNum }),
		),
	}),
);

businessman.on(P.C_2_S_TIME_LIMIT_SHOP_BUY, (role, { ident }) => {
	const { bought } = businessman.of(role);
	const offer = table("TimeLimitShop").Item[ident];
	// Counts this purchase too: with a limit of 3, the third has buyNum 3 and passes, the fourth
	// has 4 and is refused.
	const buyNum = (bought[ident] ?? 0) + 1;
	// Payment stands last, so the role is charged only when the offer exists, its level is enough
	// and the limit is not reached.
	const isSold =
		offer &&
		role.level >= offer.openLevel &&
		buyNum <= offer.count &&
		role.pay({ type: offer.buyType, num: offer.buyCost });
	if (!isSold) return undefined;
	bought[ident] = buyNum;
	role.gain(...goodsOf([{ ...offer, costType: offer.resourceType }]));
	return reply(P.S_2_C_TIME_LIMIT_SHOP_BUY, { ident, buyNum });
});

businessman.on(P.C_2_S_EPIPHANY_MATERIAL_EXCHANGE, (role, { id, num }) => {
	const row = table("Exchange").Materials[id];
	// What is asked for is num of the new material, and the price is a multiple of it: at a scale
	// of 3, 10 pieces cost 30 of the old one.
	if (!row || !role.pay({ type: row.displace, num: num * row.scale }))
		return undefined;
	role.gain({ type: row.replace, num });
	return reply(P.S_2_C_EPIPHANY_MATERIAL_EXCHANGE, { id, num });
});

businessman.on(P.C_2_S_EXCHANGES_DEITYSTONES, (role, { id, num }) => {
	const row = table("Exchange").DeityStones[id];
	const isPaid =
		row &&
		role.pay({ type: Kind.STONE, id: row.displace, num: num * row.scale });
	if (!isPaid) return undefined;
	const type = row.exchangeType === FOR_STONES ? Kind.STONE : Kind.EQUIPMENT;
	role.gain({ type, id: row.replace, num });
	return reply(P.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES, { id, num });
});

businessman.past((role) => {
	const { DeityStones, Materials } = table("Exchange");
	// From the common stones to the rare ones.
	const stones = new Set(
		Object.values(DeityStones).map(({ displace }) => displace),
	);
	// Each further kind gets a third of the one before, rounded up: 30, 10, 4, 2, 1. Rounding up
	// keeps the number from falling to 0, however many kinds there are.
	let num = 30;
	for (const id of stones) {
		role.gain({ type: Kind.STONE, id, num });
		num = Math.ceil(num / 3);
	}
	const materials = Materials[1];
	if (materials) role.gain({ type: materials.displace, num: 100 });
});
