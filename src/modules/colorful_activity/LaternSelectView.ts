/*
 * Offers the rewards of one kind of lantern and sends the chosen index together with that kind.
 * The window does not close on choosing but waits for the lantern info that shows a wish under
 * way.
 */
import { listedRewards } from "#cache/activity/rewards";
import type { LaternEnum } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { receive } from "#core/view/subscriptions";
import { ChooseRewardView } from "#modules/activity/ChooseRewardView";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { ActivityReward } from "#utils/Goods";
import { tellRefusal } from "#utils/refusal";

/** Asks which reward a new wish names, and makes the wish. */
export class LaternSelectView extends ChooseRewardView {
	override init(
		rewards: readonly ActivityReward[],
		wish_type: LaternEnum,
	): void {
		this.offer(
			ACTIVITY_TYPE.LATERN,
			listedRewards(rewards),
			-1,
			(reward_index) =>
				send(P.C_2_S_LATERN_SELECT, { wish_type, reward_index }),
		);
		receive(this, P.S_2_C_LATERN_INFO, ({ cd_time }) => {
			// A cooldown in the info means that a wish is running, so the window has done its
			// work. Without one, the refusal is told just when the info answers this window's own
			// request; an info that came for another reason leaves the choice open.
			if (cd_time) this.disposeSelf();
			else if (answeredRequest(P.C_2_S_LATERN_SELECT)) tellRefusal();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.LATERN_SELECT_VIEW]: LaternSelectView;
	}
}
