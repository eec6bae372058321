/*
 * Opens the reward windows with ready arguments, so that each can be looked at by its name; the
 * detail window takes the role's present rewards at triple rate.
 */
import { REWARD_DIALOG_TYPE as Reward } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

export default {
	REWARD_DIALOG_VIEW: () => openView(V.REWARD_DIALOG_VIEW, Reward.ONLINE),
	"REWARD_DIALOG_VIEW.offline": () =>
		openView(V.REWARD_DIALOG_VIEW, Reward.OFFLINE),
	LOGIN_REWARD_DETAIL_VIEW: () =>
		openView(
			V.LOGIN_REWARD_DETAIL_VIEW,
			app.role.activity.getLoginRewardDatas().rewards,
			3,
		),
} satisfies Samples;
