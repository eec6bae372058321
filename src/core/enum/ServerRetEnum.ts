/** Replies use 0 for success; the warehouse tells 1 from it. */
export const ServerRetEnum = {
	SUCCESS: 0,
	FAILED: 1,
} as const;
export type ServerRetEnum = (typeof ServerRetEnum)[keyof typeof ServerRetEnum];
