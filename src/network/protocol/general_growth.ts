import { DT_INT, Protocol, ppclass } from "./ProtocolBase";

/** Show a seal in chat; type1 is the channel: 1 everyone, 2 country, 3 corps, 4 area; itemId the seal. */
export const C_2_S_SHOW_MEDAL = ppclass(
	Protocol.C_2_S_SHOW_MEDAL,
	{
		type1: DT_INT,
		itemId: DT_INT,
	},
	[Protocol.S_2_C_CHAT_MSG],
);

/**
 * Return a general to level 1 for gold while the discount activity lists him; the refunded stocks come
 * before the result.
 */
export const C_2_S_REBUILD_GENERAL = ppclass(
	Protocol.C_2_S_REBUILD_GENERAL,
	{
		generalId: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_MATERIALS_COUNT,
		Protocol.S_2_C_SKILL_CARD_INFO,
		Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
		Protocol.S_2_C_REBUILD_GENERAL,
	],
);

/** Watch a demonstration battle of a general's skill at level 0 or 100. */
export const C_2_S_GENERAL_BATTLE_DEMO = ppclass(
	Protocol.C_2_S_GENERAL_BATTLE_DEMO,
	{
		generalId: DT_INT,
		level: DT_INT,
	},
	[Protocol.S_2_C_BATTLE_RES],
);

/**
 * The drops of a fight are booked: skill card counts sent before it are valid; same message as
 * S_2_C_REQUEST_BATTLE_HARD_PVE.
 */
export const S_2_C_BATTLE_DROPED_STATE = ppclass(
	Protocol.S_2_C_BATTLE_DROPED_STATE,
	{},
);

/** Second name of S_2_C_BATTLE_DROPED_STATE. */
export const S_2_C_REQUEST_BATTLE_HARD_PVE = ppclass(
	Protocol.S_2_C_REQUEST_BATTLE_HARD_PVE,
	{},
);
