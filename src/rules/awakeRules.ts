import { CommonConfig } from "#core/config/CommonConfig";
import type { AwakeRow } from "#static_data/Tables";

// What the panel and the server both know of an awakening.

/** The place of the special event or skill behind the event cards. */
export const EXTRA_CARD = 3;

/** What an event card adds to a child's values. */
export function awakeGains(card: AwakeRow) {
	const share = card.awakeIncrease / CommonConfig.CHILD_AWAKE_MAX_PROGRESS;
	return {
		leader: card.leaderIncrease * share,
		strength: card.strengthIncrease * share,
		intellect: card.intellectIncrease * share,
		leaderInc: card.leaderRateIncrease * share,
		strengthInc: card.strengthRateIncrease * share,
		intellInc: card.intellectRateIncrease * share,
	};
}
