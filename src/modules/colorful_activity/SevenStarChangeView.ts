/*
 * Lets the player pick one of a slot's candidates, using the shared window for choosing rewards.
 * It stores nothing itself: the pick goes back to the caller through a callback.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { ChooseRewardView } from "#modules/activity/ChooseRewardView";
import type { CostInfoData } from "#utils/CostInfoData";

/** Asks which of its candidates a slot of the seven stars shall offer. */
export class SevenStarChangeView extends ChooseRewardView {
	override init(
		candidates: readonly CostInfoData[],
		slot: number,
		chosen: readonly number[],
		take: (slot: number, index: number) => void,
	): void {
		const { variant } = app.role.activity.sevenStarBox;
		// A slot without a stored choice starts on its first candidate. The window closes itself
		// once the pick is handed over.
		this.offer(variant, candidates, chosen[slot] ?? 0, (index) => {
			take(slot, index);
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SEVENSTAR_CHANGE_VIEW]: SevenStarChangeView;
	}
}
