import {
	DT_CHAR,
	DT_INT,
	DT_REPORT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const KnightTowerTeamNumInfo = nested({
	ident: DT_INT,
	chaos_level: DT_INT,
	team_num: DT_INT,
});

export const KnightTowerTeamInfo = nested({
	ident: DT_INT,
	chaos_level: DT_INT,
	server_id_len: size(DT_USHORT),
	server_id: text(),
	name_len: size(DT_USHORT),
	name: text(),
	create_id: DT_INT,
	limit_level: DT_INT,
	country_limit: DT_INT,
	crops_id: DT_INT,
	server_limit: DT_CHAR,
	player_count: DT_INT,
	is_first: DT_CHAR,
});

export const KnightTowerPlayerInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	server_id_len: size(DT_USHORT),
	server_id: text(),
});

export const KnightTowerMoveInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
	server_id_len: size(DT_USHORT),
	server_id: text(),
	channel: DT_INT,
	time: DT_INT,
});

export const KnightTowerRewardInfo = nested({
	cost_type: DT_INT,
	value: DT_INT,
	num: DT_INT,
});

/** Ask how many teams gather for each boss and difficulty. */
export const C_2_S_KNIGHT_TOWER_TEAM_NUM = query(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM,
	{},
	[Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM],
);

/** Ask for the open teams of boss ident at difficulty chaos_level. */
export const C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO = query(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO,
	{
		ident: DT_INT,
		chaos_level: DT_INT,
	},
	[Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO],
);

/**
 * Open a team for boss ident at difficulty chaos_level; limit_level carries the chosen join limit (a
 * KnightTowerTeamCountryLimitEnum), from which the team gets its country_limit or crops_id; server_limit 1
 * own server only.
 */
export const C_2_S_KNIGHT_TOWER_TEAM_CREATE = ppclass(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE,
	{
		ident: DT_INT,
		limit_level: DT_INT,
		server_limit: DT_CHAR,
		chaos_level: DT_INT,
	},
	[
		Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO,
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO,
	],
);

/** Join the team create_id of a server. */
export const C_2_S_KNIGHT_TOWER_TEAM_JOIN = ppclass(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_JOIN,
	{
		ident: DT_INT,
		create_id: DT_INT,
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
	[
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_COUNT,
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO,
		Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS,
	],
);

/** Leave the own team: a member is told that he left, the leader that the team is dismissed. */
export const C_2_S_KNIGHT_TOWER_TEAM_LEAVE = ppclass(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_LEAVE,
	{},
	[
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE,
		Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS,
	],
);

/** The leader removes a member. */
export const C_2_S_KNIGHT_TOWER_TEAM_KICK = ppclass(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_KICK,
	{
		name_len: size(DT_USHORT),
		player_name: text(),
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
	[
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE,
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_COUNT,
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO,
	],
);

/** The leader starts the fight; every member then stands at home (channel 0). */
export const C_2_S_KNIGHT_TOWER_TEAM_START = ppclass(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_START,
	{},
	[
		Protocol.S_2_C_KNIGHT_TOWER_TEAM_START,
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE,
	],
);

/** Send the own figure down lane 1 to 3; from the fourth attack on it costs 5, 10, 15, then 20 gold. */
export const C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE = ppclass(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE,
	{
		channel: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE],
);

/** Ask where all fighters of the running fight are. */
export const C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO = query(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO,
	{},
	[Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE],
);

/** The own figure reached the boss: fight; the result follows once the boss is beaten. */
export const C_2_S_KNIGHT_TOWER_TEAM_ATTACK = ppclass(
	Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK,
	{},
	[
		Protocol.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_KNIGHT_TOWER_RESULT,
	],
);

/** Tell the chosen difficulty, just before a team is opened. */
export const C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID = remark(
	Protocol.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID,
	{
		boss_level: DT_INT,
	},
	[Protocol.S_2_C_KNIGHT_TOWER_CUR_BOSS_ID],
);

/** Number of open teams per boss and difficulty. */
export const S_2_C_KNIGHT_TOWER_TEAM_NUM = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM,
	{
		count: size(DT_SHORT),
		team_num_ary: list(KnightTowerTeamNumInfo),
	},
);

/**
 * The open teams of a boss; name and server_id are the leader, crops_id or country_limit above 0 closes a
 * team to others, is_first 1 nobody of it has won yet.
 */
export const S_2_C_KNIGHT_TOWER_TEAM_INFO = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO,
	{
		count: size(DT_SHORT),
		team_info_ary: list(KnightTowerTeamInfo),
	},
);

/** The members of the own team, whole. */
export const S_2_C_KNIGHT_TOWER_PLAYER_INFO = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(),
		create_id: DT_INT,
		count: size(DT_SHORT),
		player_info_ary: list(KnightTowerPlayerInfo),
	},
);

/** A member left the own team or was removed; it may name the role itself. */
export const S_2_C_KNIGHT_TOWER_PLAYER_LEAVE = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE,
	{
		name_len: size(DT_USHORT),
		name: text(),
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
);

/** A team is gone. */
export const S_2_C_KNIGHT_TOWER_TEAM_DISMISS = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(),
		create_id: DT_INT,
	},
);

/** New member count of a team in the list. */
export const S_2_C_KNIGHT_TOWER_PLAYER_COUNT = news(
	Protocol.S_2_C_KNIGHT_TOWER_PLAYER_COUNT,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(),
		create_id: DT_INT,
		count: DT_INT,
	},
);

/** The team fight begins: seconds left and soldiers of the boss. */
export const S_2_C_KNIGHT_TOWER_TEAM_START = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_TEAM_START,
	{
		down_time: DT_INT,
		boss_soldier_num: DT_INT,
	},
);

/** Where fighters are: channel 0 at home, 1 to 3 on that lane; a time above 10000 counts as at home. */
export const S_2_C_KNIGHT_TOWER_PLAYER_MOVE = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE,
	{
		count: size(DT_SHORT),
		knight_move_info_ary: list(KnightTowerMoveInfo),
	},
);

/** A member left the running fight. */
export const S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE,
	{
		name_len: size(DT_USHORT),
		name: text(),
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
);

/**
 * A fighter attacked the boss: soldiers the boss has left, the attacker, the battle report and the server
 * that keeps it.
 */
export const S_2_C_KNIGHT_TOWER_PLAYER_ATTACK = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK,
	{
		boss_soldier_num: DT_INT,
		server_id_len: size(DT_USHORT),
		server_id: text(),
		name_len: size(DT_USHORT),
		name: text(),
		report_id: DT_REPORT,
		main_server_id_len: size(DT_USHORT),
		main_server_id: text(),
	},
);

/**
 * End of the team fight: result 1 boss beaten, 0 time is up; with the rewards (num, or value when num is 0,
 * is the amount).
 */
export const S_2_C_KNIGHT_TOWER_RESULT = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_RESULT,
	{
		result: DT_CHAR,
		count: size(DT_SHORT),
		reward_ary: list(KnightTowerRewardInfo),
	},
);

/**
 * On arrival of a player whose team is fighting: boss, difficulty, seconds left, own attacks so far and
 * soldiers of the boss; comes after the team and its members.
 */
export const S_2_C_KNIGHT_TOWER_TEAM_RECONNECT = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT,
	{
		ident: DT_INT,
		chaos_level: DT_INT,
		down_time: DT_INT,
		fight_num: DT_INT,
		boss_soldier_num: DT_INT,
	},
);

/** A member came back to the running fight. */
export const S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE = news(
	Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE,
	{
		name_len: size(DT_USHORT),
		name: text(),
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
);

/** The difficulty that the server keeps for the role. */
export const S_2_C_KNIGHT_TOWER_CUR_BOSS_ID = ppclass(
	Protocol.S_2_C_KNIGHT_TOWER_CUR_BOSS_ID,
	{
		boss_level: DT_INT,
	},
);
