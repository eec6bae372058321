/*
 * Opens three of the boss's views with example figures, so that each can be looked at without
 * playing up to it.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { answer, type Samples } from "#core/view/samples";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { BOSS_IS_OPEN } from "#rules/worldBossRules";
import { openView } from "#utils/ui";

export default {
	WORLD_BOSS_VIEW: () => openView(V.WORLD_BOSS_VIEW, 5, BOSS_IS_OPEN),
	WORLD_BOSS_OFFER_REWARD_VIEW: () =>
		openView(V.WORLD_BOSS_OFFER_REWARD_VIEW, 400_000, 3, [1]),
	WORLD_BOSS_RANK_INFO_VIEW: async () => {
		// The main view comes first, because it asks for the boss's data, and the ranking window
		// needs a ranking to open with.
		openView(V.WORLD_BOSS_VIEW, 5, BOSS_IS_OPEN);
		openView(
			V.WORLD_BOSS_RANK_INFO_VIEW,
			await answer(P.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO),
		);
	},
} satisfies Samples;
