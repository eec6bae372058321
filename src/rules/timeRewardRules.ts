/** The last reward for having stayed. */
export const LAST_ONLINE = 20;
/** A role of this level gets as much for each hour away as the tables say. */
const FULL_LEVEL = 200;

/** What of `value` a role gets for its hours away. */
export const offlineAmount = (value: number, hours: number, level: number) =>
	Math.floor((value * hours * level) / FULL_LEVEL);
