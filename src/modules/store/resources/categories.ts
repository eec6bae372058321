/*
 * Turns the role's resources into shelves, one for each category of a fixed table that has
 * anything to show. The resources are first flattened to items of kind, ident and count, then each
 * category picks the items of its kinds. Nothing is cached, so each call gives the state of that
 * moment in new arrays.
 */
import { ResourceTypeEnum as Category } from "#core/enum/StoreEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/** The goods of one category that the role holds. */
export interface Shelf {
	readonly category: Category;
	readonly title: string;
	/**
	 * Holds at least one item in all that shelves returns.
	 */
	readonly goods: readonly CostInfoData[];
}

/**
 * The order here is the order of the shelves. A kind that no category lists appears on no shelf,
 * and one listed in two categories would appear on both.
 */
const CATEGORIES: readonly (readonly [
	Category,
	title: string,
	kinds: readonly number[],
])[] = [
	[Category.FLAG, "战旗", [Kind.CLOTH]],
	[Category.LIMIT_TIME, "限时", [Kind.PASSPORT_POINT, Kind.SEAFOOD]],
	[Category.TOWER, "试炼", [Kind.TOWERSOUL, Kind.SOULWILL, Kind.TRIEDTO]],
	[
		Category.EPIPHANY,
		"顿悟",
		[
			Kind.BUN,
			Kind.MEAT,
			Kind.WINE,
			Kind.PEARL,
			Kind.JADE,
			Kind.CENSER,
			Kind.AMBER,
			Kind.SAPPHIRE,
			Kind.LANGYA_JADE,
			Kind.SNOW_LOTUS,
			Kind.GANODERMA,
			Kind.POLYGONUM_MULTIFLORUM,
			Kind.IRON_VOUCHER,
			Kind.EW_STONE,
			Kind.JIU_XI,
			Kind.BLUELOTUS,
			Kind.FLATPEACH,
			Kind.GINSENGFRUIT,
		],
	],
	[
		Category.REINFORCE,
		"强化",
		[
			Kind.REINFORCED,
			Kind.LEADERTAVERN,
			Kind.STRENGTHTAVERN,
			Kind.INTELLECTTAVERN,
			Kind.SOLDIERSTAVERN,
			Kind.KAOSHANG,
			Kind.PURPLE_JADE,
			Kind.ORANGE_JADE,
			Kind.EXPLOIT,
		],
	],
	[Category.QUNXIONG, "兵符", [Kind.ARMYSOUL, Kind.TIGER_AMULET]],
	[Category.RECAST, "宝石", [Kind.ATTSTONE]],
	[Category.ARENA, "竞技", [Kind.ARENA_INTEGRAL]],
	[Category.SKILL_BOOK, "技能", [Kind.SKILL_CARD]],
	[Category.CASH_GIFT, "礼金", [Kind.CASH_GIFT]],
	[Category.STONE, "神石", [Kind.STONE]],
	[Category.SUPER_GENERAL, "神将", [Kind.SUPER_GENERAL]],
	[Category.TOKEN, "信物", [Kind.TOKEN]],
	[
		Category.ELITE_FORCE,
		"精锐",
		[Kind.ELITE_FORCE1, Kind.ELITE_FORCE2, Kind.ELITE_FORCE3],
	],
	[
		Category.MILITARY_BOOK,
		"兵书",
		[Kind.MILITARY_BOOK_FRAGS, Kind.MILITARY_BOOK_EXP],
	],
	[Category.RED_CONFIDANT_FAMOUS, "红颜", [Kind.RARE, Kind.BREAK_BOOK]],
	[Category.FORAGE, "草料", [Kind.FORAGE, Kind.LOW_FORAGE]],
	[Category.SOULJADE, "魂玉", [Kind.SOULJADE]],
];

/** The categories of which the role holds anything. */
export function shelves(): Shelf[] {
	// A resource is either a plain amount, which gives one item with ident 0, or a list of pairs,
	// which gives one item each. The pairs [1, 5] and [2, 0] give two items, of which the last
	// filter drops the second. Sorting goes by the stored kind, before ownKind replaces it, and
	// this order, not that of the kinds in the table, holds within a shelf. The spread makes a new
	// array, as sort works in place.
	const held = [...app.role.material.resource]
		.sort(([a], [b]) => a - b)
		.flatMap(([kind, amount]) =>
			typeof amount === "number"
				? [{ kind, ident: 0, count: amount }]
				: amount.map(([ident, count]) => ({
						kind: ownKind(kind, ident),
						ident,
						count,
					})),
		)
		.filter(({ count }) => count > 0);
	return CATEGORIES.map(([category, title, kinds]) => ({
		category,
		title,
		goods: held
			.filter(({ kind }) => kinds.includes(kind))
			.map(({ kind, ident, count }) =>
				Goods.getCostInfoNew(kind, ident, count),
			),
	})).filter(({ goods }) => goods.length > 0);
}

/** All materials are kept under one kind, but each has its own. */
function ownKind(kind: number, ident: number): number {
	if (kind !== Kind.MATERIAL) return kind;
	// Without a row or a type the common kind stays, and as no category lists it, such a material
	// is not shown.
	return Number(app.staticData.material.findItem(ident)?.type ?? kind);
}
