import {
	DT_INT,
	DT_LONGLONG,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const RankPlayerInfo = nested({
	player_name_len: size(DT_USHORT),
	player_name: text(),
	country_id: DT_INT,
	attack_value: DT_INT,
});

export const NewWorldLegionRankInfo = nested({
	legion_name_len: size(DT_USHORT),
	legion_name: text(),
	country_id: DT_INT,
	value: DT_INT,
});

export const NewWorldPlayerRankInfo = nested({
	acc_id: DT_LONGLONG,
	server_id_len: size(DT_USHORT),
	server_id: text(),
	name_len: size(DT_USHORT),
	name: text(),
	country_id: DT_INT,
	value: DT_INT,
});

/** Ask for a page of 20 players; rank_type 0 attack, 1 level, 2 power; page_id from 1. */
export const C_2_S_LOAD_RANK_INFO = query(
	Protocol.C_2_S_LOAD_RANK_INFO,
	{
		rank_type: DT_INT,
		page_id: DT_INT,
	},
	[Protocol.S_2_C_LOAD_RANK_INFO, Protocol.S_2_C_RANK_SELF_INFO],
);

/** Ask for the card of a player of the season map. */
export const C_2_S_NEWWORLD_REQUEST_PLAYER_INFO = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO,
	{
		acc_id: DT_LONGLONG,
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
	[Protocol.S_2_C_NEWWORLD_PLAYER_INFO],
);

/** Ask for a player ranking of the season map; rank_type 1 contribution. */
export const C_2_S_NEWWORLD_PLAYER_RANK_INFO = query(
	Protocol.C_2_S_NEWWORLD_PLAYER_RANK_INFO,
	{
		rank_type: DT_INT,
	},
	[
		Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO,
		Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END,
	],
);

/** Ask for the legion ranking of the season map. */
export const C_2_S_NEWWORLD_LEGION_RANK_INFO = query(
	Protocol.C_2_S_NEWWORLD_LEGION_RANK_INFO,
	{},
	[
		Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO,
		Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO_END,
	],
);

/**
 * Card of a player asked for by name: lvl level, honor prestige, world_area_id (never 0) and
 * area_zone_index tell where the city lies, corpsName empty without a guild.
 */
export const S_2_C_FOLLOWER_INFO = ppclass(Protocol.S_2_C_FOLLOWER_INFO, {
	world_area_id: DT_INT,
	player_name_len: size(DT_USHORT),
	player_name: text(),
	lvl: DT_INT,
	honor: DT_INT,
	corpsName_len: size(DT_USHORT),
	corpsName: text(),
	area_zone_index: DT_INT,
	img_type: DT_INT,
	img_id: DT_INT,
});

/**
 * One page of up to 20 players, best first; player_total_num counts the whole ranking; attack_value is the
 * value of the ranking asked for, below 0 shown as 0.
 */
export const S_2_C_LOAD_RANK_INFO = ppclass(Protocol.S_2_C_LOAD_RANK_INFO, {
	rank_type: DT_INT,
	player_total_num: DT_INT,
	rank_info_num: size(DT_SHORT),
	rank_info_ary: list(RankPlayerInfo),
});

/** The role's own rank and value in the ranking just sent. */
export const S_2_C_RANK_SELF_INFO = ppclass(Protocol.S_2_C_RANK_SELF_INFO, {
	rank: DT_INT,
	value: DT_INT,
});

/** Card of a player of the season map; country_id never 0, legion_name empty without a legion. */
export const S_2_C_NEWWORLD_PLAYER_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_PLAYER_INFO,
	{
		country_id: DT_INT,
		name_len: size(DT_USHORT),
		name: text(),
		level: DT_INT,
		legion_name_len: size(DT_USHORT),
		legion_name: text(),
		img_type: DT_INT,
		img_id: DT_INT,
	},
);

/** The next players of the ranking, best first; any number of these records. */
export const S_2_C_NEWWORLD_PLAYER_RANK_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO,
	{
		rank_num: size(DT_SHORT),
		rank_ary: list(NewWorldPlayerRankInfo),
	},
);

/** The player ranking is complete; the role's own rank and value. */
export const S_2_C_NEWWORLD_PLAYER_RANK_INFO_END = ppclass(
	Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END,
	{
		rank: DT_INT,
		value: DT_INT,
	},
);

/** The next legions of the ranking, best first; any number of these records. */
export const S_2_C_NEWWORLD_LEGION_RANK_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO,
	{
		rank_num: size(DT_SHORT),
		rank_ary: list(NewWorldLegionRankInfo),
	},
);

/** The legion ranking is complete; rank and value of the role's own legion. */
export const S_2_C_NEWWORLD_LEGION_RANK_INFO_END = ppclass(
	Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO_END,
	{
		rank: DT_INT,
		value: DT_INT,
	},
);
