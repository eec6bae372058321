import {
	DT_INT,
	DT_LONGLONG,
	DT_USHORT,
	Protocol,
	ppclass,
	question,
	size,
	text,
} from "./ProtocolBase";

/**
 * Cross-server contest: ask for the role's own match.
 * Answered by `S_2_C_COMPETITION_FIGHT_PAIR`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR,
	{},
);

/**
 * Cross-server contest: ask for the last 32 of a zone; type1 is the zone (CompetitionZone).
 * Answered by `S_2_C_COMPETITION_FIGHT_PLAYERS`, `S_2_C_COMPETITION_FIGHT_PLAYERS_END`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR,
	{
		type1: DT_INT,
	},
);

/**
 * Cross-server contest: keep the present formation for the contest.
 * Answered by `S_2_C_COMPETITION_SAVE_RES`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_SAVE = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_SAVE,
	{},
);

/**
 * Cross-server contest: try to take the attacker's side in the current set.
 * Answered by `S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE,
	{},
);

/**
 * Cross-server contest: cheer a player in the current set; from the second set on it needs 150 point.
 * Answered by `S_2_C_COMPETITION_POINTS_INFO`, `S_2_C_COMPETITION_CHEER_RES`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_CHEER = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHEER,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
);

/**
 * Cross-server contest: ask for the match of the named player.
 * Answered by `S_2_C_COMPETITION_FIGHT_PAIR`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
);

/**
 * Cross-server contest: ask for all cheers of the role.
 * Answered by `S_2_C_COMPETITION_CHEER_HISTORY`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY,
	{},
);

/**
 * Cross-server contest: ask how many have signed up; type1 is always 1.
 * Answered by `S_2_C_COMPETITION_SIGNUP_NUM`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM,
	{
		type1: DT_INT,
	},
);

/**
 * Cross-server contest: ask for the match in which the role cheers.
 * Answered by `S_2_C_COMPETITION_FIGHT_PAIR`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR,
	{},
);

/**
 * Cross-server contest: ask for all battles of a zone; type1 is the zone (CompetitionZone).
 * Answered by `S_2_C_COMPETITION_BATTLE_RECORD`, `S_2_C_COMPETITION_BATTLE_RECORD_END`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD,
	{
		type1: DT_INT,
	},
);

/**
 * Cross-server contest: ask for the role's own matches.
 * Answered by `S_2_C_COMPETITION_FIGHT_HISTORY`.
 */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY = question(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY,
	{},
);
