import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { MapObject } from "#static_data/InstanceMap";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

type Reward = MapObject["Reward"][number];

/** Something that a foe may drop. */
export interface FoeDrop {
	readonly goods: CostInfoData;
	/** The quality in whose colour it is named. */
	readonly quality: number;
	/** Its chance in words, or its number. */
	readonly value: string | number;
}

const rateOf = ({ rate }: { rate: number }) =>
	app.staticData.types.getRateString(rate);
/** Of goods without rows of their own, `value` is the amount. */
const amountOf = ({ value }: Reward) => value;
const numberOf = ({ num }: Reward) => num;

/** The kinds of rewards that are named before a fight. */
const NAMED: Readonly<
	Record<number, readonly [quality: number, (row: Reward) => string | number]>
> = {
	[Kind.MATERIAL]: [1, numberOf],
	[Kind.REINFORCED]: [1, numberOf],
	[Kind.SEAFOOD]: [1, rateOf],
	[Kind.SKILL_CARD]: [1, numberOf],
	[Kind.ORANGE_JADE]: [7, amountOf],
	[Kind.MILITARY]: [1, amountOf],
	[Kind.EW_STONE]: [6, amountOf],
};

/** Equipment first, then the other rewards; what the tables don't know is left out. */
export function dropsOf({ DropItem = [], Reward = [] }: MapObject): FoeDrop[] {
	const items = DropItem.map((drop) => ({
		goods: Goods.getCostInfo(Kind.EQUIPMENT, drop.itemId),
		quality: Goods.getQualityByType(Kind.EQUIPMENT, drop.itemId),
		value: rateOf(drop),
	}));
	const rewards = Reward.flatMap((row) => {
		const [quality, valueFor] = NAMED[row.costType] ?? [];
		if (!quality || !valueFor) return [];
		const goods = Goods.getCostInfo(row.costType, row.value, row.num || 1);
		return [{ goods, quality, value: valueFor(row) }];
	});
	return [...items, ...rewards].filter(({ goods }) => goods.name);
}
