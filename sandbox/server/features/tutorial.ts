import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { compareSteps } from "#static_data/NewGuideJson";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { reply } from "../Reply";

/** How far roles have come in the tutorial, and what they got on the way. */
export const tutorial = new Feature("tutorial", {
	fresh: () => ({
		/** The furthest step that is done. */
		step: "",
		/** Steps whose reward the role has. */
		drawn: [] as string[],
	}),
});

tutorial.on(P.C_2_S_H5_TUTOR_INFO, (role, { key }) => {
	const state = tutorial.of(role);
	if (!key) return reply(P.S_2_C_H5_TUTOR_INFO, { key: state.step });
	const step = table("NewGuide").NewGuide[key];
	if (!step) return undefined;
	if (compareSteps(key, state.step) > 0) state.step = key;
	const reward = table("H5GuideReward").H5GuideReward[step.rewardId];
	if (!reward) return undefined;
	if (!state.drawn.includes(key)) {
		state.drawn.push(key);
		role.gain(...goodsOf(reward.Reward, role.level));
	}
	// A client that skips steps waits for each of their rewards, also for those it had before.
	return reply(P.S_2_C_H5GUIDE_DRAW_ALL_REWARD, { key });
});
