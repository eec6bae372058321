import { MATERIALS, STAMPS } from "#core/enum/goodsKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { report } from "#engine/fault";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/** Kinds of which a mail holds an amount; all others come as lists of [id, count]. */
const AMOUNTS: ReadonlySet<number> = new Set([
	Kind.COIN,
	Kind.GOLD,
	Kind.MILITARY,
	Kind.PRESTIGE,
	Kind.FOOD,
	Kind.SOULWILL,
	Kind.TRIEDTO,
	Kind.ORDERS,
	Kind.PURPLE_JADE,
	Kind.ORANGE_JADE,
	Kind.BUN,
	Kind.MEAT,
	Kind.WINE,
	Kind.EXPLOIT,
	Kind.KAOSHANG,
	Kind.ARMYSOUL,
	Kind.ARMYFOOD,
	Kind.PEARL,
	Kind.JADE,
	Kind.CENSER,
	Kind.MONEYSTRING,
	Kind.MAJESTY_EXP,
	Kind.AMBER,
	Kind.SAPPHIRE,
	Kind.LANGYA_JADE,
	Kind.CASH_GIFT,
	Kind.IRON_VOUCHER,
	Kind.EW_STONE,
	Kind.PASS_EXP,
	Kind.SNOW_LOTUS,
	Kind.EX_APPOINT_TICKET,
	Kind.JIU_XI,
	Kind.TIGER_AMULET,
	Kind.BREAK_BOOK,
]);

const ITEMS: ReadonlySet<number> = new Set([
	Kind.EQUIPMENT,
	Kind.RARE,
	...STAMPS,
	Kind.SKILL_CARD,
	Kind.ATTSTONE,
	Kind.EX_DRAWING,
	...MATERIALS,
]);

/** The goods that lie in a mail, by rising kind. Kinds that nobody can show are left out. */
export function rewardsIn(reward: string): CostInfoData[] {
	if (!reward) return [];
	try {
		const kinds = JSON.parse(reward) as Record<string, unknown>;
		return Object.entries(kinds)
			.sort(([a], [b]) => Number(a) - Number(b))
			.flatMap(([kind, held]) => goodsOf(Number(kind), held));
	} catch (error) {
		report("read a mail's reward", error);
		return [];
	}
}

function goodsOf(kind: number, held: unknown): CostInfoData[] {
	const entries = Array.isArray(held) ? (held as number[][]) : [];
	if (AMOUNTS.has(kind)) {
		const amount = entries.length ? entries[0]?.[1] : held;
		return [Goods.getCostInfo(kind, Number(amount))];
	}
	if (!ITEMS.has(kind)) return [];
	return entries.flatMap((entry) => {
		// Stamps may name their kind first; 0 is none.
		const [type, id, count] = entry.length > 2 ? entry : [kind, ...entry];
		if (!Number(type)) return [];
		return Goods.getCostInfo(Number(type), Number(id), Number(count));
	});
}
