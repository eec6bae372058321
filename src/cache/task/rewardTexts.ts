import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { TaskSectionRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";

/** Goods that are told by their name and how many. */
const COUNTED: readonly number[] = [
	Kind.EQUIPMENT,
	Kind.WEAPON,
	Kind.RARE,
	Kind.MATERIAL,
];

/** A text for each reward. Those of a whole chapter are told without their number. */
export const taskRewards = (
	rewards: TaskSectionRow["Reward"],
	isTask = true,
): string[] =>
	Object.values(rewards).map(({ costType, value, rate, num }) => {
		const info = Goods.getCostInfo(costType, value, rate, isTask ? num : 1);
		return COUNTED.includes(costType) ? `${info.name}*${num}` : info.desc;
	});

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
