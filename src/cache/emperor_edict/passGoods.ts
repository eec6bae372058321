import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import type { SingleReward } from "./PassLevels";

/** Describes rewards of the pass; equal goods are added up, in the order in which they first come. */
export function passGoods(
	rewards: readonly SingleReward[] = [],
): CostInfoData[] {
	const sums = new Map<string, [number, number, number]>();
	for (const { costType, tag, num } of rewards) {
		const key = `${costType} ${tag}`;
		sums.set(key, [costType, tag, num + (sums.get(key)?.[2] ?? 0)]);
	}
	return [...sums.values()].map((reward) => Goods.getCostInfoNew(...reward));
}
