/** 1 and 2 are the side codes of a report; no side is neither. */
export const BattleSideEnum = {
	NONE: 0,
	LEFT: 1,
	RIGHT: 2,
} as const;
export type BattleSideEnum =
	(typeof BattleSideEnum)[keyof typeof BattleSideEnum];

/** Results count from 3 in this order; the result view picks its pictures by result minus 3. */
export const BattleResultEnum = {
	WIN: 3,
	FAIL: 4,
	EVEN: 5,
} as const;
export type BattleResultEnum =
	(typeof BattleResultEnum)[keyof typeof BattleResultEnum];

/** Normal speed is 1, the value of a missing setting; fast plays effects and shots twice as fast and halves the pauses. */
export const BattleSpeedEnum = {
	SPEED_NORMAL: 1,
	SPEED_FAST: 2,
	SOLDIER_SPEED_NORMAL: 1,
	SOLDIER_SPEED_FAST: 2,
	BLOOD_NORMAL: 1,
	BLOOD_FAST: 0.5,
	SHOT_SPEED_NORMAL: 1000,
	SHOT_SPEED_FAST: 2000,
	SAMPLE_NORMAL: 12,
	BUFF_SAMPLE_NORMAL: 10,
} as const;
export type BattleSpeedEnum =
	(typeof BattleSpeedEnum)[keyof typeof BattleSpeedEnum];

/** Type of a row in the skill table; a row without one is an ordinary blow. */
export const BattleAtkTypeEnum = {
	COMMON: 0,
	SKILL: 1,
	PRE_WAR: 2,
	PRE_ROUND: 3,
} as const;
export type BattleAtkTypeEnum =
	(typeof BattleAtkTypeEnum)[keyof typeof BattleAtkTypeEnum];

/** Effect of an attack in a report; 0 adds no picture; both together are the sum. */
export const BattleAtkEffectEnum = {
	CRITICAL: 1,
	BACK: 2,
	CRITICAL_BACK: 3,
} as const;
export type BattleAtkEffectEnum =
	(typeof BattleAtkEffectEnum)[keyof typeof BattleAtkEffectEnum];

/** Names of the picture fields in the skill table. */
export const BattleSkillIconEnum = {
	LAUNCH_ICON: "launchIcon",
	SHOT_ICON: "shotIcon",
	EFFECT_ICON: "effectIcon",
	EFFECT_BUFF_ICON: "effectBuffIcon",
	ON_BUFF_ICON: "onBuffIcon",
	ON_DEBUFF_ICON: "onDebuffIcon",
	ON_OTHER_BUFF_ICON: "onOtherBuffIcon",
	MORALE_ICON: "moraleIcon",
	DEMORALE_ICON: "demoraleIcon",
} as const;
export type BattleSkillIconEnum =
	(typeof BattleSkillIconEnum)[keyof typeof BattleSkillIconEnum];

/** How a skill picture is shown; a record without a value shows it on each target. */
export const BattleFullEnum = {
	NORMAL: 0,
	FULL: 1,
	BALLISTIC: 2,
} as const;
export type BattleFullEnum =
	(typeof BattleFullEnum)[keyof typeof BattleFullEnum];

/** Stands in the upper-cased file name of a picture that fills the scene. */
export const BattleSkillExtraEnum = {
	FULL: "FULL",
} as const;
export type BattleSkillExtraEnum =
	(typeof BattleSkillExtraEnum)[keyof typeof BattleSkillExtraEnum];

/** Endings of the three parts of a shot picture, none of which contains FULL. */
export const BattleBallisticExtraEnum = {
	LAUNCH: "_LAUNCH",
	FLIGHT: "_FLIGHT",
	HIT: "_HIT",
} as const;
export type BattleBallisticExtraEnum =
	(typeof BattleBallisticExtraEnum)[keyof typeof BattleBallisticExtraEnum];

/** `isBuff` of a buff row. */
export const BattleBuffEffectEnum = {
	ADD: 1,
	REDUCE: 2,
	CONFUSE: 3,
	OTHER: 4,
	TIRED: 5,
} as const;
export type BattleBuffEffectEnum =
	(typeof BattleBuffEffectEnum)[keyof typeof BattleBuffEffectEnum];

/** Id of the shield among the buff rows; keep the row free for it. */
export const BattleBuffSpecialEnum = {
	YAO_DUN: 100,
} as const;
export type BattleBuffSpecialEnum =
	(typeof BattleBuffSpecialEnum)[keyof typeof BattleBuffSpecialEnum];

/** `battle_type` of a fight against a campaign NPC. */
export const BattlePveEnum = {
	PVE_NORMAL: 1,
} as const;
export type BattlePveEnum = (typeof BattlePveEnum)[keyof typeof BattlePveEnum];

/** Refusal codes; every other code has a text of its own, where 1 says that no general stands in the formation and 2 that the team is full. */
export const BattleFailedEnum = {
	BATTLE_START: 0,
} as const;
export type BattleFailedEnum =
	(typeof BattleFailedEnum)[keyof typeof BattleFailedEnum];

/** `fillType` of a soldier row; a row without one is filled neatly. */
export const SoldierFillTypeEnum = {
	NEAT: 0,
	STAGGER: 1,
	BOSS: 2,
	MYTHICAL_ANIMALS: 3,
	WORLD_BOSS: 4,
	ELITE_ARMY: 5,
} as const;
export type SoldierFillTypeEnum =
	(typeof SoldierFillTypeEnum)[keyof typeof SoldierFillTypeEnum];

/** Ways to grow stronger that the server measures after a lost battle. */
export const PowerKindEnum = {
	LEVEL: 1,
	EQUIPMENT: 2,
	INTENSIFY: 3,
	FORMATION: 4,
	SOLDIERS: 5,
} as const;
export type PowerKindEnum = (typeof PowerKindEnum)[keyof typeof PowerKindEnum];
