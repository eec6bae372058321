import type { CostInfoData } from "#utils/CostInfoData";
import { type ActivityReward, Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { keyedEntries, type RewardEntry } from "#utils/rewardEntries";
import { toastGain } from "#utils/ui";

/** Describes rewards that an activity lists as [kind, id, amount]. */
export function listedRewards(
	rewards: readonly ActivityReward[],
): CostInfoData[] {
	return rewards.map((reward) => {
		const info = Goods.getActivityCostData(reward);
		info.desc = `${info.name}*${info.num}`;
		return info;
	});
}

/** Describes rewards that an activity keys by their kind; `flagged` as for `keyedEntries`. */
export const keyedRewards = (
	rewards: object,
	flagged = false,
): CostInfoData[] => keyedEntries(rewards, flagged).map(describeEntry);

export const describeEntry = ({
	type,
	id,
	num,
	perLevel,
}: RewardEntry): CostInfoData =>
	Goods.getCostInfoNew(type, id, num, 1, 1, perLevel);

/** Shows what the role has gained, in one toast. */
export function toastRewards(rewards: readonly CostInfoData[]): void {
	toastGain(rewards.map((info) => goodsText(info)));
}
