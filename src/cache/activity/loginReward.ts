import type { ActivityRules } from "#cache/activity/ActivityTexts";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/** What it takes to draw the daily log-in reward at a rate. */
export interface VipLimitData {
	readonly rate: number;
	readonly vipLv: number;
	/** In gold. */
	readonly vipCost: number;
}

export interface RewardData {
	readonly costType: number;
	/** The amount. */
	readonly value: number;
	/** An item's id; of a resource, 1 when it counts once a level. */
	readonly level: number;
}

export interface LoginRewardDatas {
	readonly limits: VipLimitData[];
	readonly rewards: RewardData[];
}

type Numbers = readonly number[];

const ITEMS: Numbers = [
	Kind.EQUIPMENT,
	Kind.MATERIAL,
	Kind.DRAWING,
	Kind.RARE,
	Kind.REINFORCED,
];

/** The rates, lowest first, and the rewards of the highest level that the role has passed. */
export function readLoginReward(rules: ActivityRules): LoginRewardDatas {
	const { limit = {}, reward = {} } = rules as {
		limit?: Record<string, Numbers>;
		reward?: Record<string, readonly Numbers[]>;
	};
	const passed = Object.keys(reward)
		.map(Number)
		.filter((level) => level < app.role.level);
	return {
		limits: Object.entries(limit)
			.map(([rate, [vipLv = 0, vipCost = 0]]) => ({
				rate: Number(rate),
				vipLv,
				vipCost,
			}))
			.sort((a, b) => a.rate - b.rate),
		rewards: (reward[Math.max(...passed)] ?? []).map(
			([costType = 0, value = 0, level = 0]) => ({ costType, value, level }),
		),
	};
}

/** Describes one of the log-in rewards when it is drawn at this rate. */
export function loginRewardAt(
	{ costType, value, level }: RewardData,
	rate: number,
): CostInfoData {
	if (!ITEMS.includes(costType))
		return Goods.getCostInfo(costType, value, rate, level, level === 1);
	return Goods.getCostInfoNew(costType, level, value * rate, value, rate);
}
