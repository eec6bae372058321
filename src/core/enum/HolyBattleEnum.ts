/** Which of the two guard lists; only compared. */
export const EHolyBattleDayWeek = {
	DAY: 0,
	WEEK: 1,
} as const;
export type EHolyBattleDayWeek =
	(typeof EHolyBattleDayWeek)[keyof typeof EHolyBattleDayWeek];

/** Part of an effect path; in the order of the name plates 1 to 5. */
export const EHolyBattleGuardType = {
	DEMON: 1,
	STONE: 2,
	NORMAL: 3,
	MIDDLE: 4,
	SENIOR: 5,
} as const;
export type EHolyBattleGuardType =
	(typeof EHolyBattleGuardType)[keyof typeof EHolyBattleGuardType];

export const HolyTaskState = { OPEN: 0, REACHED: 1, TAKEN: 2 } as const;
