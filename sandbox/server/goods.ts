import { ITEMS, MATERIALS } from "#core/enum/goodsKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { table } from "#sandbox/content/pack";

/** Some goods: a kind, for kinds with rows of their own the row's id, and how many. */
export interface Goods {
	readonly type: number;
	readonly id?: number;
	readonly num: number;
}

/** Costs and rewards as tables write them: resources hold their amount in `value`, items their id. */
export interface GoodsRow {
	readonly costType: number;
	readonly value: number;
	readonly num?: number;
	/** Not 0: the amount counts once for each level of the role. */
	readonly multiplyLv?: number;
}

const ITEM_KINDS: ReadonlySet<number> = new Set([...ITEMS, Kind.EX_DRAWING]);

export const isItem = (type: number): boolean => ITEM_KINDS.has(type);

/** Rewards name a material by its own kind or by this common one; it is kept in one place. */
const MATERIAL_KINDS: ReadonlySet<number> = new Set(MATERIALS);

/** The kind under which goods are kept. */
export function shelfOf(type: number, id: number): number {
	if (type === Kind.WEAPON) return Kind.EQUIPMENT;
	if (!MATERIAL_KINDS.has(type)) return type;
	const row = table("Material").Material[id];
	return row?.type === Kind.STONE ? Kind.STONE : Kind.MATERIAL;
}

/** What the rows of a table stand for, for a role of this level. */
export function goodsOf(rows: readonly GoodsRow[], level = 1): Goods[] {
	return rows.map(({ costType: type, value, num, multiplyLv }) =>
		isItem(type)
			? { type, id: value, num: num || 1 }
			: { type, num: value * (multiplyLv ? level : 1) },
	);
}

/** What the game asks for a service, by its `GOLD_PAY_TYPE`. */
export const servicePrice = (type: number): number =>
	table("Types").GoldPay[0]?.Type[type]?.value ?? 0;

/** What the rules of `#utils` name as kinds and amounts. */
export const goodsFor = (
	amounts: readonly { readonly kind: number; readonly amount: number }[],
): Goods[] => amounts.map(({ kind, amount }) => ({ type: kind, num: amount }));

/** The same goods so many times over. */
export const multiplied = (goods: readonly Goods[], times: number): Goods[] =>
	goods.map((some) => ({ ...some, num: some.num * times }));

/** Adds up the goods of each kind and id. */
export function mergeGoods(goods: readonly Goods[]): Goods[] {
	const sums = new Map<string, Goods>();
	for (const { type, id = 0, num } of goods) {
		const key = `${type} ${id}`;
		sums.set(key, { type, id, num: num + (sums.get(key)?.num ?? 0) });
	}
	return [...sums.values()];
}
