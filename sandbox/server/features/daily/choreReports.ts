import { type Goods, mergeGoods } from "../../goods";

// Goods as the reports of the assistant's chores list them

/** Kind and amount of each. */
export const amounts = (goods: readonly Goods[]) => ({
	goods: mergeGoods(goods).map(({ type, num }) => ({ type, value: num })),
});

/** Of items kind, id and number, of others kind, amount and 0. */
export const items = (goods: readonly Goods[]) => ({
	goods: mergeGoods(goods).map(({ type, id, num }) =>
		id ? { type, value: id, num } : { type, value: num, num: 0 },
	),
});

/** How much there is of a kind. */
export const amountOf = (goods: readonly Goods[], kind: number): number =>
	goods.reduce((sum, { type, num }) => (type === kind ? sum + num : sum), 0);
