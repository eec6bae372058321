import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { TaskSectionRow } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";

/** Goods that are told by their name and how many. */
const COUNTED: readonly number[] = [
	Kind.EQUIPMENT,
	Kind.WEAPON,
	Kind.RARE,
	Kind.MATERIAL,
];

/** The rewards of a task or a chapter. */
export const taskGoods = (rewards: TaskSectionRow["Reward"]): CostInfoData[] =>
	Object.values(rewards).map(({ costType, value, rate, num }) =>
		Goods.getCostInfo(costType, value, rate, num),
	);

/** What has been drawn, in one line. */
export const textOfRewards = (
	rewards: readonly {
		readonly cost_type: number;
		readonly value: number;
		readonly num: number;
	}[],
): string =>
	rewards
		.map(({ cost_type, value, num }) => {
			const info = Goods.getCostInfo(cost_type, value);
			const text = COUNTED.includes(cost_type)
				? `${info.name}*${num}`
				: info.desc;
			return `${goodsText(info, text)}  `;
		})
		.join("");
