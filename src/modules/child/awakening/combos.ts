import { CHILD_AWAKE_EVENT_TYPE as Bonus } from "#core/enum/ChildEnum";
import { app } from "#framework/app";
import type { EventHitRow } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";

/** The goods that a complete run of events brings. */
export const rewardsOf = ({ Reward }: EventHitRow): CostInfoData[] =>
	Reward.map(({ costType, value, num }) =>
		Goods.getCostInfo(costType, value, num),
	);

/** What else it brings. */
export function bonusOf({ eventRewardType, eventRewardValue }: EventHitRow) {
	const name = app.staticData.types.getEventTypeRewardName(eventRewardType);
	if (eventRewardType === Bonus.COST_REDUCE)
		return `${name}${Math.round(100 * eventRewardValue)}%`;
	return eventRewardType === Bonus.TAIN_TIMES
		? `${name}+${Math.floor(eventRewardValue)}`
		: name;
}

export function announceCombo(id: number): void {
	const row = app.staticData.eventHitJson.getItemById(id);
	if (!row) return;
	const gains = rewardsOf(row).map((info) => goodsText(info));
	for (const text of [...gains, bonusOf(row)])
		if (text) app.ui.showHyperText(text);
}
