import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_SHORT,
	DT_UINT,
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

export const SeasonCityInfo = nested({
	city_id: DT_INT,
	country_id: DT_INT,
	defense: DT_INT,
	protect_time: DT_UINT,
});

export const CityDefenceInfo = nested({
	city_id: DT_INT,
	def_val: DT_INT,
});

export const CityStatusInfo = nested({
	city_id: DT_INT,
	atk_num: DT_INT,
});

export const MoveInfo = nested({
	from_city_id: DT_INT,
	to_city_id: DT_INT,
	country_id: DT_INT,
	move_start_time: DT_UINT,
	move_end_time: DT_UINT,
});

export const CityLegionInfo = nested({
	legion_name_len: size(DT_USHORT),
	legion_name: text(),
	integral: DT_INT,
});

export const LegionMemberInfo = nested({
	acc_id: DT_LONGLONG,
	server_id_len: size(DT_USHORT),
	server_id: text(),
	server_name_len: size(DT_USHORT),
	server_name: text(),
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	attack_val: DT_INT,
	flag_name_len: size(DT_USHORT),
	flag_name: text(),
	protect_time: DT_UINT,
	city_skin: DT_INT,
	appearanceType: DT_INT,
});

/** Enter the season map, or show it again. */
export const C_2_S_NEWWORLD_ENTER = ppclass(Protocol.C_2_S_NEWWORLD_ENTER, {}, [
	Protocol.S_2_C_NEWWORLD_ENTER,
]);

/** Ask for owner, defence and protection of all cities. */
export const C_2_S_NEWWORLD_GET_CITIES_LIST = query(
	Protocol.C_2_S_NEWWORLD_GET_CITIES_LIST,
	{},
	[Protocol.S_2_C_NEWWORLD_CITY_LIST],
);

/** The legion's leader moves the legion into a city. */
export const C_2_S_NEWWORLD_MOVEIN_CITY = ppclass(
	Protocol.C_2_S_NEWWORLD_MOVEIN_CITY,
	{
		city_id: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM],
);

/** Ask for one area of a city; move −1 the area before area_index, 0 this one, 1 the next. */
export const C_2_S_NEWWORLD_CITY_LEGION_INFO = query(
	Protocol.C_2_S_NEWWORLD_CITY_LEGION_INFO,
	{
		city_id: DT_INT,
		area_index: DT_INT,
		move: DT_CHAR,
	},
	[
		Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN,
		Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_END,
	],
);

/** March one leg to a neighbouring city; the city where the army stands puts it into its garrison. */
export const C_2_S_NEWWORLD_MOVE_TO_CITY = ppclass(
	Protocol.C_2_S_NEWWORLD_MOVE_TO_CITY,
	{
		to_city_id: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS],
);

/** Retreat from the march or the city under attack. */
export const C_2_S_NEWWORLD_RETIRE_FROM_CITY = ppclass(
	Protocol.C_2_S_NEWWORLD_RETIRE_FROM_CITY,
	{},
	[Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS],
);

/** Ask where the role's army is, as when a leg is over. */
export const C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS,
	{},
	[Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS],
);

/** Go into a city to fight there. */
export const C_2_S_NEWWORLD_ENTER_CITY = ppclass(
	Protocol.C_2_S_NEWWORLD_ENTER_CITY,
	{
		city_id: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH],
);

/** Ask which cities are under attack; sent every 10 seconds while the war is fought. */
export const C_2_S_NEWWORLD_REQUEST_CITY_STATUS = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_CITY_STATUS,
	{},
	[Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH],
);

/** Keep the present formation as the one that fights on the season map. */
export const C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION = ppclass(
	Protocol.C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION,
	{},
	[Protocol.S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION],
);

/** Ask for the legions and the garrison of a city. */
export const C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO,
	{
		city_id: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY],
);

/** Leave the city entered to fight. */
export const C_2_S_NEWWORLD_CITY_LEAVE = remark(
	Protocol.C_2_S_NEWWORLD_CITY_LEAVE,
	{},
);

/** Choose the city where the legion gathers. */
export const C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY = ppclass(
	Protocol.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY,
	{
		city_id: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY],
);

/**
 * Start of the next country war (preparation) and bounds of the season, in server seconds; season_end_time
 * 4294967295: no end set.
 */
export const S_2_C_NEWWORLD_TIME_REFRESH = news(
	Protocol.S_2_C_NEWWORLD_TIME_REFRESH,
	{
		war_start_time: DT_UINT,
		season_start_time: DT_UINT,
		season_end_time: DT_UINT,
	},
);

/**
 * The role's legion (0 to 3: none), its post there, the legion cool-down's end and the war state (0 none, 1
 * getting ready, 2 fighting, 3 recuperation).
 */
export const S_2_C_NEWWORLD_STATUS = ppclass(Protocol.S_2_C_NEWWORLD_STATUS, {
	legion_id: DT_INT,
	position: DT_CHAR,
	legion_cd_time: DT_UINT,
	war_status: DT_CHAR,
});

/**
 * Enter_status 3: entered; 4 and 5: refused with a toast; any other value: refused silently; the times end
 * the cool-downs of gathering city, legion move and forced occupation.
 */
export const S_2_C_NEWWORLD_ENTER = ppclass(Protocol.S_2_C_NEWWORLD_ENTER, {
	enter_status: DT_CHAR,
	assembly_cd_time: DT_UINT,
	assembly_city_id: DT_INT,
	legion_id: DT_INT,
	city_id: DT_INT,
	move_time: DT_UINT,
	res_attack_time: DT_UINT,
});

/**
 * Cities with owner (0 neutral), wall defence and end of protection; each replaces what was known of that
 * city.
 */
export const S_2_C_NEWWORLD_CITY_LIST = ppclass(
	Protocol.S_2_C_NEWWORLD_CITY_LIST,
	{
		count: size(DT_SHORT),
		city_ary: list(SeasonCityInfo),
	},
);

/** The role's own legion has moved to a city; sent to its members only. */
export const S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM = news(
	Protocol.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM,
	{
		city_id: DT_INT,
		legion_id: DT_INT,
	},
);

/** The next members living in the area asked for; any number of these records. */
export const S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN = ppclass(
	Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN,
	{
		count: size(DT_SHORT),
		city_legion_ary: list(LegionMemberInfo),
	},
);

/**
 * The role's army: to_city_id where it stands or goes, status 0 not placed, 1 in a city, 2 marching; a leg
 * that is over keeps from_city_id and move_end_time, both 0 (a retreat) end march and auto-fight; war score
 * and life (0 to 20).
 */
export const S_2_C_NEWWORLD_PLAYER_MOVE_STATUS = ppclass(
	Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS,
	{
		from_city_id: DT_INT,
		to_city_id: DT_INT,
		move_end_time: DT_UINT,
		status: DT_CHAR,
		cur_integral: DT_INT,
		life: DT_INT,
	},
);

/** Armies that have started a leg, to draw on the map; times in server seconds. */
export const S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE = ppclass(
	Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE,
	{
		count: size(DT_SHORT),
		move_info_ary: list(MoveInfo),
	},
);

/** New wall defence of cities. */
export const S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH = news(
	Protocol.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH,
	{
		count: size(DT_SHORT),
		city_def_ary: list(CityDefenceInfo),
	},
);

/** Attackers per city; atk_num 0 must be sent once for a city that is no longer attacked. */
export const S_2_C_NEWWORLD_CITY_STATUS_REFRESH = news(
	Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH,
	{
		count: size(DT_SHORT),
		city_status_ary: list(CityStatusInfo),
	},
);

/** Result 1: kept; any other value: refused. */
export const S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION = ppclass(
	Protocol.S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION,
	{
		result: DT_CHAR,
	},
);

/** Owner of a city (0 neutral), players of each country in it and its legions with their scores. */
export const S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY = ppclass(
	Protocol.S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY,
	{
		country_id: DT_INT,
		shu_num: DT_INT,
		wu_num: DT_INT,
		wei_num: DT_INT,
		city_id: DT_INT,
		legion_num: size(DT_SHORT),
		city_legion_ary: list(CityLegionInfo),
	},
);

/**
 * Closes the answer for one area: result 0 done, 1 and 2 refused, each with its toast; the area's legion
 * with its flag and country.
 */
export const S_2_C_NEWWORLD_CITY_LEGION_INFO_END = ppclass(
	Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_END,
	{
		result: DT_CHAR,
		area_index: DT_INT,
		legion_id: DT_INT,
		legion_name_len: size(DT_USHORT),
		legion_name: text(),
		flag: DT_INT,
		country_id: DT_INT,
	},
);

/** The reward for cities held: is_draw 0 waiting, 1 drawn; city_num cities held. */
export const S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO,
	{
		is_draw: DT_CHAR,
		city_num: DT_INT,
	},
);

/** The role is back in the old world. */
export const S_2_C_NEWWORLD_RETURN_OLD_WORLD = ppclass(
	Protocol.S_2_C_NEWWORLD_RETURN_OLD_WORLD,
	{},
);

/** Cross_index 0: in the old world, any other value: on the season map; entry is barred until cd_time. */
export const S_2_C_NEWWORLD_PLAYER_STATUS = ppclass(
	Protocol.S_2_C_NEWWORLD_PLAYER_STATUS,
	{
		cross_index: DT_INT,
		cd_time: DT_UINT,
	},
);

/** Players of each country in a city, pushed when they change; country_id owns the city. */
export const S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH = news(
	Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH,
	{
		city_id: DT_INT,
		country_id: DT_INT,
		shu_num: DT_INT,
		wu_num: DT_INT,
		wei_num: DT_INT,
	},
);

/** The legion's gathering city (0 none) and when it may be changed again; pushed to all members. */
export const S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY = ppclass(
	Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY,
	{
		city_id: DT_INT,
		cd_time: DT_UINT,
	},
);
