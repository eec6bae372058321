import {
	DT_INT,
	DT_LONGLONG,
	DT_USHORT,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

/** Cross-server contest: ask for the role's own match. */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_FIGHT_PAIR,
	{},
	[Protocol.S_2_C_COMPETITION_FIGHT_PAIR],
);

/** Cross-server contest: ask for the last 32 of a zone; type1 is the zone (CompetitionZone). */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_32FIGHT_PAIR,
	{
		type1: DT_INT,
	},
	[
		Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS,
		Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END,
	],
);

/** Cross-server contest: keep the present formation for the contest. */
export const C_2_S_CROSS_SERVER_COMPETITION_SAVE = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_SAVE,
	{},
	[Protocol.S_2_C_COMPETITION_SAVE_RES],
);

/** Cross-server contest: try to take the attacker's side in the current set. */
export const C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_ROB_ATTACK_SIDE,
	{},
	[Protocol.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE],
);

/** Cross-server contest: cheer a player in the current set; from the second set on it needs 150 point. */
export const C_2_S_CROSS_SERVER_COMPETITION_CHEER = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHEER,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[
		Protocol.S_2_C_COMPETITION_POINTS_INFO,
		Protocol.S_2_C_COMPETITION_CHEER_RES,
	],
);

/** Cross-server contest: ask for the match of the named player. */
export const C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHANGE_FIGHT_PAIR,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[Protocol.S_2_C_COMPETITION_FIGHT_PAIR],
);

/** Cross-server contest: ask for all cheers of the role. */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_HISTORY,
	{},
	[Protocol.S_2_C_COMPETITION_CHEER_HISTORY],
);

/** Cross-server contest: ask how many have signed up; type1 is always 1. */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_SIGNUP_NUM,
	{
		type1: DT_INT,
	},
	[Protocol.S_2_C_COMPETITION_SIGNUP_NUM],
);

/** Cross-server contest: ask for the match in which the role cheers. */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_CHEER_PAIR,
	{},
	[Protocol.S_2_C_COMPETITION_FIGHT_PAIR],
);

/** Cross-server contest: ask for all battles of a zone; type1 is the zone (CompetitionZone). */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_BATTLE_RECORD,
	{
		type1: DT_INT,
	},
	[
		Protocol.S_2_C_COMPETITION_BATTLE_RECORD,
		Protocol.S_2_C_COMPETITION_BATTLE_RECORD_END,
	],
);

/** Cross-server contest: ask for the role's own matches. */
export const C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_GET_SELF_FIGHT_HISTORY,
	{},
	[Protocol.S_2_C_COMPETITION_FIGHT_HISTORY],
);
