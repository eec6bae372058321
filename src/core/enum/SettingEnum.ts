/**
 * Numbers the setting groups from 0 and names the single options by text equal to their keys, so
 * renaming a key alone leaves its value unchanged.
 */
export const SettingGroupEnum = {
	ACCOUNT: 0,
	AUDIO: 1,
	CONSUME: 2,
	OTHER: 3,
} as const;
export type SettingGroupEnum =
	(typeof SettingGroupEnum)[keyof typeof SettingGroupEnum];

export const SettingOpTypeEnum = {
	SCREEN_KEEP_OPEN: "SCREEN_KEEP_OPEN",
	SKIP_BATTLE_REPORT: "SKIP_BATTLE_REPORT",
	PUSH_MESSAGE: "PUSH_MESSAGE",
	LOCK_MAIN_CITY: "LOCK_MAIN_CITY",
	HIDE_VIP_LVL: "HIDE_VIP_LVL",
	CAMERA_SCALE_MIN: "CAMERA_SCALE_MIN",
	RIGHT_ON_RIGHT: "RIGHT_ON_RIGHT",
} as const;
export type SettingOpTypeEnum =
	(typeof SettingOpTypeEnum)[keyof typeof SettingOpTypeEnum];
