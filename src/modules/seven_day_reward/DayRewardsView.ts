import { SEVEN_LOGIN_REWARD } from "#core/enum/TypeEnum";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import type { CostInfoData } from "#utils/CostInfoData";
import { DayCard } from "./DayCard";

/** What a day brings, and whether it has been taken: a `SEVEN_LOGIN_REWARD`. */
export interface RewardDay {
	readonly day: number;
	readonly state: number;
	readonly goods: readonly CostInfoData[];
	readonly take: () => void;
}

/** Rewards for coming back, a card for each day. */
export abstract class DayRewardsView extends PopView {
	override onLoad(): void {
		this.listen();
		this.draw();
	}

	/** Calls `draw` whenever the days may have changed. */
	protected abstract listen(): void;
	protected abstract days(): RewardDay[];

	protected draw(): void {
		this.node
			.part("bg/body/list", DataScrollList)
			.of(DayCard)
			.setData(this.days());
	}
}

/** The state of a day of which it is known how many have come, and how many are taken. */
export function stateOf(day: number, reached: number, taken: number): number {
	const { CAN_GET, CAN_NOT_GET, GOT } = SEVEN_LOGIN_REWARD;
	if (day <= taken) return GOT;
	// They are taken in their order.
	return day === taken + 1 && day <= reached ? CAN_GET : CAN_NOT_GET;
}
