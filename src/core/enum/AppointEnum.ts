/**
 * Three appointment codes counted from 1, so the type refuses 0.
 */
export const AppointType = {
	BT_SILVER: 1,
	BT_GOLD: 2,
	BT_FINAL: 3,
} as const;
export type AppointType = (typeof AppointType)[keyof typeof AppointType];
