import { listedRewards } from "#cache/activity/rewards";
import type { LaternEnum } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { ChooseRewardView } from "#modules/activity/ChooseRewardView";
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
		const request = new SingleRequest(this, () =>
			send(P.C_2_S_LATERN_INFO, {}),
		);
		this.offer(
			ACTIVITY_TYPE.LATERN,
			listedRewards(rewards),
			-1,
			(reward_index) =>
				request.run(() =>
					send(P.C_2_S_LATERN_SELECT, { wish_type, reward_index }),
				),
		);
		receive(this, P.S_2_C_LATERN_INFO, ({ cd_time }) => {
			if (cd_time) this.disposeSelf();
			else if (request.answered()) tellRefusal();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.LATERN_SELECT_VIEW]: LaternSelectView;
	}
}
