import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const MultiBattleTeamInfo = nested({
	server_id_len: size(DT_USHORT),
	server_id: text(Protocol.MAX_PEER_ID_LEN),
	name_len: size(DT_USHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	create_id: DT_LONGLONG,
	limit_level: DT_INT,
	country_limit: DT_INT,
	corps_id: DT_INT,
	server_limit: DT_CHAR,
	players_count: DT_INT,
	player_level: DT_INT,
	is_first: DT_CHAR,
	corps_name_len: size(DT_USHORT),
	corps_name: text(Protocol.MAX_CROPS_NAME_LEN),
});

export const MultiBattlePlayerInfo = nested({
	name_len: size(DT_USHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	level: DT_INT,
	server_id_len: size(DT_USHORT),
	server_id: text(Protocol.MAX_PEER_ID_LEN),
});

export const MultiBattleRewardInfo = nested({
	cost_type: DT_INT,
	id: DT_INT,
	num: DT_INT,
});

/** Show the teams that wait at a campaign's team NPC. */
export const C_2_S_MUTI_NPC_BATTLE_SHOW = query(
	Protocol.C_2_S_MUTI_NPC_BATTLE_SHOW,
	{
		instance_id: DT_INT,
		npc_id: DT_INT,
	},
	[Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO],
);

/** Stop following the teams of an NPC. */
export const C_2_S_MUTI_NPC_BATTLE_CLOSE = remark(
	Protocol.C_2_S_MUTI_NPC_BATTLE_CLOSE,
	{
		npc_id: DT_INT,
	},
);

/** Open a team at an NPC with limits for those who may join. */
export const C_2_S_MUTI_NPC_BATTLE_CREATE = ppclass(
	Protocol.C_2_S_MUTI_NPC_BATTLE_CREATE,
	{
		npc_id: DT_INT,
		instance_id: DT_INT,
		limit: DT_INT,
		level_limit: DT_INT,
		server_limit: DT_CHAR,
	},
	[
		Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO,
		Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO,
	],
);

/** The own team's members; create_id names the team. */
export const S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO = ppclass(
	Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
		create_id: DT_LONGLONG,
		count: size(DT_INT),
		player_info_ary: list(MultiBattlePlayerInfo),
	},
);

/** Join a team. */
export const C_2_S_MUTI_NPC_BATTLE_JION = ppclass(
	Protocol.C_2_S_MUTI_NPC_BATTLE_JION,
	{
		npc_id: DT_INT,
		create_id: DT_LONGLONG,
		instance_id: DT_INT,
		id_len: size(DT_SHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
	},
	[
		Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO,
		Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT,
	],
);

/**
 * Leave the own team; a leader's leaving ends it, which all who follow the NPC's teams are told by the
 * second answer.
 */
export const C_2_S_MUTI_NPC_BATTLE_LEAVE = ppclass(
	Protocol.C_2_S_MUTI_NPC_BATTLE_LEAVE,
	{},
	[
		Protocol.S_2_C_MUTI_NPC_BATTLE_LEAVE,
		Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS,
	],
);

/** Move a member of the own team to another place. */
export const C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE = ppclass(
	Protocol.C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE,
	{
		name_len: size(DT_SHORT),
		player_name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
		id_len: size(DT_SHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
		new_pos: DT_INT,
	},
	[Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO],
);

/** Send a member away from the own team. */
export const C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK = ppclass(
	Protocol.C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK,
	{
		name_len: size(DT_SHORT),
		player_name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
		server_id_len: size(DT_SHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
	},
	[
		Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO,
		Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT,
	],
);

/** Start the team's fight; battle_type is always 1. */
export const C_2_S_MUTI_NPC_BATTLE_START = ppclass(
	Protocol.C_2_S_MUTI_NPC_BATTLE_START,
	{
		battle_type: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_MULTIBATTLE_GETREWARD,
		Protocol.S_2_C_BATTLE_RES,
		Protocol.S_2_C_ADD_PASS_NPCID,
		Protocol.S_2_C_MUTI_NPC_ATTACK_INFO,
	],
);

/** Ask whether a team met in the chat still waits. */
export const C_2_S_MUTI_NPC_BATTLE_QUERY = query(
	Protocol.C_2_S_MUTI_NPC_BATTLE_QUERY,
	{
		npc_id: DT_INT,
		instance_id: DT_INT,
		create_id: DT_LONGLONG,
		id_len: size(DT_SHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
	},
	[Protocol.S_2_C_MUTI_NPC_BATTLE_QUERY],
);

/** Teams that wait at the NPC. */
export const S_2_C_MUTI_NPC_BATTLE_TEAM_INFO = ppclass(
	Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO,
	{
		count: size(DT_INT),
		team_info_ary: list(MultiBattleTeamInfo),
	},
);

/** The role has left its team. */
export const S_2_C_MUTI_NPC_BATTLE_LEAVE = ppclass(
	Protocol.S_2_C_MUTI_NPC_BATTLE_LEAVE,
	{},
);

/** A team has ended. */
export const S_2_C_MUTI_NPC_BATTLE_DISMISS = ppclass(
	Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
		create_id: DT_LONGLONG,
	},
);

/** Number of members of a waiting team. */
export const S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT = ppclass(
	Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
		create_id: DT_LONGLONG,
		count: DT_INT,
	},
);

/** Whether the team exists and how many members it has. */
export const Protocol_S2C_QueryNpcMutiBattle = ppclass(
	Protocol.S_2_C_MUTI_NPC_BATTLE_QUERY,
	{
		team_exists: DT_CHAR,
		count: DT_CHAR,
	},
);

/** Team fights left, rewards earned and whether they are drawn. */
export const Protocol_S2C_MutiNpcAttackInfo = ppclass(
	Protocol.S_2_C_MUTI_NPC_ATTACK_INFO,
	{
		attack_num: DT_INT,
		reward_num: DT_INT,
		is_draw: DT_CHAR,
	},
);

/** Rewards of a team battle, shown when its replay ends. */
export const Protocol_S2C_MutiBattleReward = ppclass(
	Protocol.S_2_C_MULTIBATTLE_GETREWARD,
	{
		count: size(DT_SHORT),
		drop_items: list(MultiBattleRewardInfo),
	},
);
