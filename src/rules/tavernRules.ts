import { CommonConfig } from "#core/config/CommonConfig";
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import { ACTIVITY_TYPE, EFFECT_TYPE } from "#core/enum/TypeEnum";

const { TAVERN_TALK_NUM, TAVERN_MAX_ATTR_RATE } = CommonConfig;
const TALK_STEP = 5;

/** Gold, before the discount. */
export const SEARCH_PRICE = 10;
export const DRINK_PRICE = 50;

export const freeSearches = (level: number) =>
	level >= 270 ? 10 : level >= 210 ? 6 : 3;

export const freeDrinks = (level: number) =>
	level >= 290 ? 3 : level >= 240 ? 2 : 1;

/** Gold for the next talk after so many, before the discount. */
export const talkPrice = (talks: number) =>
	TALK_STEP *
	Math.max(0, Math.min(talks - TAVERN_TALK_NUM + 1, 2 * (TAVERN_TALK_NUM - 1)));

/** The activity during which guests of a kind come. */
export const GUEST_ACTIVITY: Readonly<Record<number, ACTIVITY_TYPE>> = {
	[TAVERN_NPC_TYPE.BACK]: ACTIVITY_TYPE.TAVERN,
	[TAVERN_NPC_TYPE.ACTIVITY]: ACTIVITY_TYPE.TAVERN_GENERAL,
};

export const isSpecialGeneral = (kind: number) =>
	kind === TAVERN_NPC_TYPE.PERMANENT || kind === TAVERN_NPC_TYPE.ACTIVITY;

/** The field of a general's record that holds each kind of the tavern's points. */
export const POINT_FIELDS = {
	[EFFECT_TYPE.LEADER]: "tavern_add_leader",
	[EFFECT_TYPE.ATTACK]: "tavern_add_attack",
	[EFFECT_TYPE.MENTAL]: "tavern_add_mentality",
	[EFFECT_TYPE.MILITARY_STRENGTH]: "tavern_add_soldier_num",
} as const;
export type PointKind = keyof typeof POINT_FIELDS;

export const isPointKind = (type: number): type is PointKind =>
	type in POINT_FIELDS;

/** The most points of a kind that a general can take. */
export const pointCap = (kind: PointKind, reincarnations: number) =>
	reincarnations *
	(kind === EFFECT_TYPE.MILITARY_STRENGTH
		? CommonConfig.TAVERN_MAX_SOLIDER_RATE
		: TAVERN_MAX_ATTR_RATE);
