/** Kind of a notice that the player can switch off. */
export const ShowNoticeEnum = {
	BUY_ORDER: 1,
} as const;
export type ShowNoticeEnum =
	(typeof ShowNoticeEnum)[keyof typeof ShowNoticeEnum];
