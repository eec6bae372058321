/*
 * Shows what the log-in rewards come to at one given rate, under a title that names the rate. The
 * goods are worked out inside the followLevels callback, so each run asks loginRewardAt afresh
 * instead of keeping amounts from init.
 */
import { loginRewardAt, type RewardData } from "#cache/activity/loginReward";
import { GoodsRow } from "#core/common/GoodsRow";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { followLevels } from "#core/view/subscriptions";

/** The goods of the log-in reward at one rate. */
export class LoginRewardDetailUI extends PopView {
	override init(rewards: readonly RewardData[], rate: number): void {
		this.node.part("bg", PopupFrame).title = `${rate}倍奖励`;
		followLevels(this, () =>
			this.node
				.part("bg/body/rewards", GoodsRow)
				.show(rewards.map((reward) => loginRewardAt(reward, rate))),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.LOGIN_REWARD_DETAIL_VIEW]: LoginRewardDetailUI;
	}
}
