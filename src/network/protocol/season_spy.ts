import {
	DT_CHAR,
	DT_INT,
	DT_REPORT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	result,
	size,
	text,
} from "./ProtocolBase";

export const CitySpyInfo = nested({
	city_id: DT_INT,
	end_time: DT_UINT,
});

export const EnemySpyInfo = nested({
	index: DT_INT,
	country_id: DT_INT,
	server_name_len: size(DT_USHORT),
	server_name: text(),
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	end_time: DT_UINT,
});

/** Send a spy from an own city to a neighbouring foreign one. */
export const C_2_S_NEWWORLD_SPY = ppclass(
	Protocol.C_2_S_NEWWORLD_SPY,
	{
		from_city_id: DT_INT,
		to_city_id: DT_INT,
	},
	[
		Protocol.S_2_C_NEWWORLD_SPY_RESULT,
		Protocol.S_2_C_NEWWORLD_SPY_SUC_BROADCAST,
	],
);

/** Ask for the enemy spies already found in an own city. */
export const C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO = query(
	Protocol.C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO,
	{
		city_id: DT_INT,
	},
	[
		Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN,
		Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END,
	],
);

/** Search an own city for enemy spies; uses up a seek. */
export const C_2_S_NEWWORLD_INVESTIGATE_SPY = ppclass(
	Protocol.C_2_S_NEWWORLD_INVESTIGATE_SPY,
	{
		city_id: DT_INT,
	},
	[
		Protocol.S_2_C_NEWWORLD_SPY_INFO,
		Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN,
		Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END,
	],
);

/** Attack an enemy spy found in a city by his index. */
export const C_2_S_NEWWORLD_ATTACK_SPY = ppclass(
	Protocol.C_2_S_NEWWORLD_ATTACK_SPY,
	{
		city_id: DT_INT,
		index: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_ATTACK_SPY_RESULT],
);

/** Ask for the role's own spies and the actions left. */
export const C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO = query(
	Protocol.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO,
	{},
	[Protocol.S_2_C_NEWWORLD_PLAYER_SPY_INFO],
);

/** Outcome of a search: result 0 spies found, 1 none, 2 refused; seeks left today. */
export const S_2_C_NEWWORLD_SPY_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_SPY_INFO,
	{
		result: DT_CHAR,
		city_id: DT_INT,
		left_seek_num: DT_INT,
	},
);

/** The next enemy spies found in the city; end_time when each is done. */
export const S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN = ppclass(
	Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN,
	{
		count: size(DT_SHORT),
		spy_ary: list(EnemySpyInfo),
	},
);

/** The list of enemy spies of a city is complete. */
export const S_2_C_NEWWORLD_CITY_SPY_INFO_END = ppclass(
	Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END,
	{
		city_id: DT_INT,
	},
);

/**
 * Result 0: the spy is at work in city_id until end_time (1200 s), any other value: refused; spies left
 * today.
 */
export const S_2_C_NEWWORLD_SPY_RESULT = ppclass(
	Protocol.S_2_C_NEWWORLD_SPY_RESULT,
	{
		result: result(DT_CHAR),
		city_id: DT_INT,
		end_time: DT_UINT,
		left_spy_num: DT_INT,
	},
);

/** A spy has reached a city; the map marks it. */
export const S_2_C_NEWWORLD_SPY_SUC_BROADCAST = news(
	Protocol.S_2_C_NEWWORLD_SPY_SUC_BROADCAST,
	{
		city_id: DT_INT,
	},
);

/**
 * Result 0: the spy was fought, any other value: refused; report_id the fight, add_ress the host of its
 * report.
 */
export const S_2_C_NEWWORLD_ATTACK_SPY_RESULT = ppclass(
	Protocol.S_2_C_NEWWORLD_ATTACK_SPY_RESULT,
	{
		result: DT_CHAR,
		city_id: DT_INT,
		index: DT_INT,
		report_id: DT_REPORT,
		add_ress_len: size(DT_USHORT),
		add_ress: text(),
	},
);

/**
 * The role's spies at work with the end of each, spies and seeks left today (3 and 1 at most); also pushed
 * on every change.
 */
export const S_2_C_NEWWORLD_PLAYER_SPY_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_PLAYER_SPY_INFO,
	{
		left_spy_num: DT_INT,
		left_seek_num: DT_INT,
		count: size(DT_SHORT),
		city_infos: list(CitySpyInfo),
	},
);
