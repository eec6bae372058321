/**
 * Numbers the mini-game platforms, recorder uses and contact places; each set starts at 1, so 0 or
 * an unset value matches none.
 */
export const MIN_GAME_CHANNEL = {
	WECHAT: 1,
	DOUYIN: 2,
} as const;
export type MIN_GAME_CHANNEL =
	(typeof MIN_GAME_CHANNEL)[keyof typeof MIN_GAME_CHANNEL];

export const DOU_YIN_RECORDER_TYPE = {
	ATTACK: 1,
} as const;
export type DOU_YIN_RECORDER_TYPE =
	(typeof DOU_YIN_RECORDER_TYPE)[keyof typeof DOU_YIN_RECORDER_TYPE];

export const MIN_GAME_CONTACT_TYPE = {
	LOGIN: 1,
	MAIN_CITY: 2,
} as const;
export type MIN_GAME_CONTACT_TYPE =
	(typeof MIN_GAME_CONTACT_TYPE)[keyof typeof MIN_GAME_CONTACT_TYPE];
