import { CommonConfig } from "#core/config/CommonConfig";

export const SEA_TRADE_LEVEL = 130;
export const SEA_SLOTS = 4;
/** Gold for a voyage before the wind. */
export const DOWNWIND_PRICE = 5;

/** `isRobber` of the message that the robber gets. */
export const ROBBER = 0;

/** The goods that so many steps load. */
export const goodsCount = (steps: number) =>
	Math.min(
		steps * CommonConfig.SEA_TRADE_GOOD_ADD_STEP,
		CommonConfig.SEA_TRADE_GOOD_MAX_NUM,
	);

/** What speeding up another's ship brings. */
export const speedUpReward = (level: number) => 5 * level;
