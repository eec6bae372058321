import { report } from "#engine/fault";
import { app } from "#framework/app";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { isItemKind } from "#utils/GoodsItems";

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

/** Amounts come as they are, or in a list of one pair; items as lists of [id, count]. */
function goodsOf(kind: number, held: unknown): CostInfoData[] {
	if (!app.staticData.types.getCostTypeById(kind)) return [];
	const entries = Array.isArray(held) ? (held as number[][]) : [];
	if (!isItemKind(kind)) {
		const amount = entries.length ? entries[0]?.[1] : held;
		return [Goods.getCostInfo(kind, Number(amount))];
	}
	return entries.flatMap((entry) => {
		// Stamps may name their kind first; 0 is none.
		const [code, id, count] = entry.length > 2 ? entry : [kind, ...entry];
		if (!Number(code)) return [];
		const type = entry.length > 2 ? Goods.stampKind(Number(code)) : kind;
		return Goods.getCostInfoNew(type, Number(id), Number(count));
	});
}
