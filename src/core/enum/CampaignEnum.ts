/**
 * Collects the number codes of campaigns: why a sweep ended, the kinds of campaign and NPC, an
 * NPC's progress, and what concerns an attack and its troops. The same word can have different
 * numbers in different groups, so compare a value only with its own group.
 */
export const SweepEndCauseEnum = {
	MAX_COUNT_FINISH: 0,
	CUR_COUNT_FINISH: 1,
	SOLDIER_CONSUMED: 2,
	MILITARY_CONSUMED: 3,
} as const;
export type SweepEndCauseEnum =
	(typeof SweepEndCauseEnum)[keyof typeof SweepEndCauseEnum];

/**
 * NONE is -1 because 0 is the normal campaign; a truth test would get both wrong, so compare with
 * NONE. ELITE and NO_MILITARY stand apart from the run of 0 to 7.
 */
export const CampaignTypeEnum = {
	NONE: -1,
	NORMAL: 0,
	ACTIVITY: 1,
	SEA: 2,
	SEA_ACTIVITY: 3,
	HARD: 4,
	SKILL_ACTIVITY: 5,
	NEW_SEA_ACTIVITY: 6,
	SHI_BING: 7,
	ELITE: 100,
	NO_MILITARY: 1000,
} as const;
export type CampaignTypeEnum =
	(typeof CampaignTypeEnum)[keyof typeof CampaignTypeEnum];

export const NpcTypeEnum = {
	HIDE: 0,
	NORMAL: 1,
	ELITE: 2,
	GENERAL: 3,
	CROPS: 4,
	TEAM: 6,
} as const;
export type NpcTypeEnum = (typeof NpcTypeEnum)[keyof typeof NpcTypeEnum];

/**
 * HIDE is 4 here but 0 in NpcTypeEnum.
 */
export const CampaignNpcStateEnum = {
	PASS: 1,
	PLAYING: 2,
	FUTURE_PLAY: 3,
	HIDE: 4,
} as const;
export type CampaignNpcStateEnum =
	(typeof CampaignNpcStateEnum)[keyof typeof CampaignNpcStateEnum];

export const CAMPAIGN_NPC_ID = {
	PEI_YUAN_SHAO: 75,
	ZHANG_YAN: 81,
} as const;
export type CAMPAIGN_NPC_ID =
	(typeof CAMPAIGN_NPC_ID)[keyof typeof CAMPAIGN_NPC_ID];

/**
 * The values add up as bits: SOLDIER 1 + SKILL 2 = BOTH 3. A check for skills alone has to accept
 * 3 as well as 2.
 */
export const CampaignSoldierSkillEnum = {
	NONE: 0,
	SOLDIER: 1,
	SKILL: 2,
	BOTH: 3,
} as const;
export type CampaignSoldierSkillEnum =
	(typeof CampaignSoldierSkillEnum)[keyof typeof CampaignSoldierSkillEnum];

/**
 * CD is 0, so a result of this type needs an explicit comparison, not a truth test.
 */
export const AttackLogicEnum = {
	CD: 0,
	MILITARY_ORDER: 1,
	NOT_ENOUGH_SOLDIER: 2,
	FORMATION: 3,
	SOULSEAL: 4,
	COPY_TYPE: 5,
} as const;
export type AttackLogicEnum =
	(typeof AttackLogicEnum)[keyof typeof AttackLogicEnum];

export const TroopItemEnum = {
	NORMAL: 0,
	SHIBING: 1,
} as const;
export type TroopItemEnum = (typeof TroopItemEnum)[keyof typeof TroopItemEnum];
