import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { text } from "../../../content/activities/EXCHANGE_ACTIVITY_NEW.json";
import type { Item } from "../../bag/Item";
import { type Goods, multiplied } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { itemOf, useUp } from "../items";
import { ActivityFeature } from "./ActivityFeature";
import { keyedGoods, type Listed, listedGoods } from "./rewards";

const OFFERS: Readonly<
	Record<number, { require: Listed; reward: object; count: number }>
> = text;
const REFUSED = 0;

/** Goods for goods, each offer a few times a round. */
export const exchange = new ActivityFeature(
	ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
	{
		fresh: () => ({ made: {} as Record<number, number> }),
	},
);

const counts = (role: Role) =>
	reply(P.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN, {
		sea_fest: Object.entries(exchange.of(role).made).map(([ident, num]) => ({
			ident: Number(ident),
			num,
		})),
	});

exchange.announce({ records: counts });

exchange.on(P.C_2_S_SEA_FEST_EXCHANGE_GIFT, (role, { index, ep_id }) => {
	const { made } = exchange.of(role);
	const offer = OFFERS[index];
	const costs = listedGoods(offer?.require ?? [], role);
	const stock = costs.filter(({ type }) => type !== Kind.EQUIPMENT);
	const units = ep_id.flatMap((id) => itemOf(role, id) ?? []);
	const times = made[index] ?? 0;
	if (
		!offer ||
		times >= offer.count ||
		!role.has(...stock) ||
		!fits(units, costs)
	)
		return reply(P.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index: REFUSED });

	// The client lowers what was given when the answer comes, so new amounts may only follow it.
	made[index] = times + 1;
	role.sendAll([
		counts(role),
		reply(P.S_2_C_SEA_FEST_EXCHANGE_GIFT, { index }),
	]);
	role.flush();
	for (const item of units) useUp(role, item, 1);
	role.pay(...stock);
	role.gain(...keyedGoods(offer.reward, role, true));
	return undefined;
});

/** Whether the named units of the bag exist, and are just those that the costs ask for. */
function fits(units: readonly Item[], costs: readonly Goods[]): boolean {
	const needed = costs
		.filter(({ type }) => type === Kind.EQUIPMENT)
		.flatMap(({ id, num }) => Array(num).fill(id));
	const exists = (item: Item) =>
		!item.general && units.filter((one) => one === item).length <= item.count;
	const named = units.map(({ kind }) => kind);
	return units.every(exists) && named.sort().join() === needed.sort().join();
}

/** Enough for a few of the first offers. */
exchange.past((role) => {
	for (const index of [1, 2])
		role.gain(
			...multiplied(listedGoods(OFFERS[index]?.require ?? [], role), 3),
		);
});
