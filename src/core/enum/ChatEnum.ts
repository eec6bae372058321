/**
 * Numbers chat channels, senders, message contents and feedback as separate sets that overlap: 7
 * is CHAT_FIGHT here but CORPS_REPORT among the contents. The compiler accepts one 7 for the
 * other, so a number has meaning only with its set. The values skip 6, 9 and 11 and cannot serve
 * as positions in a dense list.
 */
export const ChatMsgType = {
	CHAT_SYSTEM: 0,
	CHAT_ALL: 1,
	CHAT_COUNTRY: 2,
	CHAT_CROPS: 3,
	CHAT_AREA: 4,
	CHAT_PRIVATE: 5,
	CHAT_FIGHT: 7,
	CHAT_CAMP: 8,
	CHAT_FORCE: 10,
	CHAT_TEAM: 12,
	CHAT_REDLAND_WORLD: 13,
	CHAT_REDLAND_COUNTRY: 14,
	CHAT_REDLAND_LEGION: 15,
} as const;
export type ChatMsgType = (typeof ChatMsgType)[keyof typeof ChatMsgType];

export const ChatItemType = {
	SYSTEM: 0,
	MY_SELF: 1,
	OTHER: 2,
} as const;
export type ChatItemType = (typeof ChatItemType)[keyof typeof ChatItemType];

export const PrivateMsgType = {
	SAY: 1,
	YOU_SAY: 2,
} as const;
export type PrivateMsgType =
	(typeof PrivateMsgType)[keyof typeof PrivateMsgType];

/** The type of a message that holds typed words; what others hold is a `ChatShowType`. */
export const TYPED = 1;

export const ChatShowType = {
	GOODS: 3,
	PERSONAL_REPORT: 6,
	CORPS_REPORT: 7,
	MATCH_REPORT: 8,
	GENERAL: 10,
	WIFE: 11,
	FRIEND: 12,
	SYSTEM_MSG_1: 15,
	SYSTEM_MSG_2: 16,
	MEDAL: 25,
	STONE: 26,
	SKILL_REPORT: 27,
	NEW_CORPS_REPORT: 28,
	HORSE: 30,
	WAR_FLAG: 32,
	REDLAND_REPORT: 33,
	RAID_REPORT: 34,
	WEAPON: 36,
	REDLAND_FOCUS: 37,
	REDLAND_FIGHT_BACK: 39,
	SOUL_SEAL: 40,
} as const;
export type ChatShowType = (typeof ChatShowType)[keyof typeof ChatShowType];

/**
 * A subset of `ChatShowType` with equal numbers, so the two must change together; REDLAND_REPORT
 * (33) and RAID_REPORT (34) are not in it.
 */
export const ChatReportType = {
	PERSONAL_REPORT: 6,
	CORPS_REPORT: 7,
	MATCH_REPORT: 8,
	SKILL_REPORT: 27,
	NEW_CORPS_REPORT: 28,
} as const;
export type ChatReportType =
	(typeof ChatReportType)[keyof typeof ChatReportType];

/**
 * These numbers fall in gaps of `ChatShowType`, so an invitation cannot be mistaken for shown
 * content; a new one must avoid both sets.
 */
export const InviteType = {
	COPY_BATTLE: 18,
	CAMPASS_BATTLE: 19,
	CITY_BATTLE: 20,
	CROSS_BATTLE: 24,
	REDLAND_LEGION_ADV: 35,
	LATERN: 38,
} as const;
export type InviteType = (typeof InviteType)[keyof typeof InviteType];

/**
 * Counts from 0 independently of `ChatShowType`: GENERAL is 1 here and 10 there, so one needs
 * mapping to the other.
 */
export const SHOW_TYPE = {
	EQUIPMENT: 0,
	GENERAL: 1,
	MEDAL: 2,
	CONFIDANT: 3,
	HORSE: 4,
	SOLO: 5,
} as const;
export type SHOW_TYPE = (typeof SHOW_TYPE)[keyof typeof SHOW_TYPE];

export const CHAT_FEEDBACK_TYPE = {
	CF_NOACCEPT: 1,
	CF_OFFLINE: 2,
	CF_NOBODY: 3,
	CF_NOFEED: 4,
	CF_BLACKPLAYER: 5,
	CF_STOPSPEAK: 6,
	CF_CENTER: 7,
} as const;
export type CHAT_FEEDBACK_TYPE =
	(typeof CHAT_FEEDBACK_TYPE)[keyof typeof CHAT_FEEDBACK_TYPE];
