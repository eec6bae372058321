import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { lang } from "#static_data/lang";
import { Goods } from "./Goods";
import { goodsText } from "./goodsText";
import { warn } from "./ui";

/** An amount of one kind of goods that an action takes. */
export interface GoodsPrice {
	/** A `REWARD_GOODS_TYPE`. */
	readonly kind: number;
	readonly amount: number;
	/** The item's row, for goods that are not a resource. */
	readonly ident?: number;
	/** The role's stock, for goods that `Goods.getResourceNum` doesn't count, such as equipment. */
	readonly owned?: () => number;
	/** The warning when these goods are short. */
	readonly refusal?: string;
}

/** A plain number is gold. */
export type Price = number | GoodsPrice | readonly GoodsPrice[];

/** Whether the role can pay; warns of the first goods that are short. */
export function checkPrice(price?: Price, refusal?: string): boolean {
	const shortage = shortageOf(price, refusal);
	if (shortage) warn(shortage);
	return !shortage;
}

/** Why the role can't pay; empty when it can. */
export function shortageOf(price?: Price, refusal?: string): string {
	const short = goodsOf(price).find(isShort);
	return short ? (short.refusal ?? refusal ?? usualRefusal(short)) : "";
}

/** Whether the role can pay, without a warning. */
export const canPay = (price?: Price): boolean => !goodsOf(price).some(isShort);

export const isFree = (price?: Price): boolean =>
	goodsOf(price).every(({ amount }) => amount <= 0);

export function goodsOf(price: Price = []): readonly GoodsPrice[] {
	if (typeof price === "number") return [{ kind: Kind.GOLD, amount: price }];
	return "kind" in price ? [price] : price;
}

/** What these prices come to, with one entry for each kind of goods. */
export function totalOf(prices: readonly Price[]): GoodsPrice[] {
	const sums = new Map<number, number>();
	for (const { kind, amount } of prices.flatMap(goodsOf))
		sums.set(kind, amount + (sums.get(kind) ?? 0));
	return [...sums].map(([kind, amount]) => ({ kind, amount }));
}

/** What has to be paid, as rich text; empty when it's free. */
export const priceText = (price?: Price): string =>
	goodsOf(price)
		.filter(({ amount }) => amount > 0)
		.map(({ kind, ident = 0, amount }) =>
			goodsText(Goods.getCostInfo(kind, ident), `${amount}`),
		)
		.join("、");

export function isSamePrice(one?: Price, other?: Price): boolean {
	const [goods, others] = [goodsOf(one), goodsOf(other)];
	return (
		goods.length === others.length &&
		goods.every(
			({ kind, ident, amount }, i) =>
				kind === others[i]?.kind &&
				ident === others[i]?.ident &&
				amount === others[i]?.amount,
		)
	);
}

export const stockOf = ({ kind, ident, owned }: GoodsPrice): number =>
	owned?.() ?? Goods.getResourceNum(kind, ident);

const isShort = (goods: GoodsPrice) => stockOf(goods) < goods.amount;

function usualRefusal({ kind, ident = 0 }: GoodsPrice): string {
	return kind === Kind.GOLD
		? lang("dialog.ancientCity.text67")
		: `${Goods.getCostInfo(kind, ident).name}不足`;
}
