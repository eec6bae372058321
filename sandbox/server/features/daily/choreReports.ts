import { type Goods, mergeGoods } from "../../goods";

// Goods as the reports of the assistant's chores list them. A number takes 32 bits there, and a bigint 64.

/** A count, then kind and amount of each. */
export function pairs(goods: readonly Goods[]) {
	const entries = mergeGoods(goods);
	return [
		entries.length,
		...entries.flatMap(({ type, num }) => [type, BigInt(num)]),
	];
}

/** A count, then of items kind, id and number, of others kind, amount and 0. */
export function triples(goods: readonly Goods[]) {
	const entries = mergeGoods(goods);
	return [
		entries.length,
		...entries.flatMap(({ type, id, num }) =>
			id ? [type, id, num] : [type, num, 0],
		),
	];
}

/** How much there is of each of these kinds. */
export const sums = (goods: readonly Goods[], kinds: readonly number[]) =>
	kinds.map((kind) =>
		goods.reduce((sum, { type, num }) => (type === kind ? sum + num : sum), 0),
	);
