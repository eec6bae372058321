/*
 * Puts the gains of a complete run of events into words, for lists and for toasts.
 */
import { CHILD_AWAKE_EVENT_TYPE as Bonus } from "#core/enum/ChildEnum";
import { app } from "#framework/app";
import type { EventHitRow } from "#static_data/Tables";
import { describeRewards } from "#utils/describeRewards";
import { goodsText } from "#utils/goodsText";
import { toast } from "#utils/ui";

/** What a complete run of events brings beside goods. */
export function bonusOf({ eventRewardType, eventRewardValue }: EventHitRow) {
	// A reduction is stored as a share: 0.29 becomes 28.999999999999996 when multiplied by 100,
	// and rounding makes it 29%.
	const name = app.staticData.types.getEventTypeRewardName(eventRewardType);
	if (eventRewardType === Bonus.COST_REDUCE)
		return `${name}${Math.round(100 * eventRewardValue)}%`;
	return eventRewardType === Bonus.TAIN_TIMES
		? `${name}+${Math.floor(eventRewardValue)}`
		: name;
}

export function announceCombo(id: number): void {
	const row = app.staticData.eventHitJson.getItemById(id);
	// An id without a row is passed over silently.
	if (!row) return;
	const gains = describeRewards(row.Reward).map((info) => goodsText(info));
	// Goods come first, the bonus last; empty texts raise no toast.
	for (const text of [...gains, bonusOf(row)]) if (text) toast(text);
}
