import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	news,
	object,
	Protocol,
	ppclass,
	query,
	result,
	size,
} from "./ProtocolBase";

export const CityBuildInfo = nested({
	id: DT_INT,
	cur_level: DT_SHORT,
	build_type: DT_INT,
});

export const PatrolNpcInfo = nested({
	ident: DT_INT,
});

/**
 * All buildings of the role's main city; pushed at arrival before the character record, since the level of
 * building 0 is the role's level.
 */
export const S_2_C_CITY_INFOS = ppclass(Protocol.S_2_C_CITY_INFOS, {
	build_num: size(DT_SHORT),
	build_list: list(CityBuildInfo),
});

/** One building that is new in the city. */
export const S_2_C_CITY_INFO = news(Protocol.S_2_C_CITY_INFO, {
	build_info: object(CityBuildInfo),
});

/**
 * The build queues: bits 0 to 30 are the seconds left, bit 31 set means that the queue takes more work
 * while under 7200 seconds.
 */
export const S_2_C_CITY_BUILD_TIME = news(Protocol.S_2_C_CITY_BUILD_TIME, {
	nums: size(DT_SHORT),
	time_list: list(DT_UINT),
});

/** Level up one building; each building that the main city's new level opens comes last. */
export const C_2_S_CITY_LVLUP = ppclass(
	Protocol.C_2_S_CITY_LVLUP,
	{
		build_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CITY_BUILD_TIME,
		Protocol.S_2_C_CITY_LVLUP,
		Protocol.S_2_C_CITY_INFO,
	],
);

/** Result 0: the building has reached level; a refusal may name none. */
export const S_2_C_CITY_LVLUP = ppclass(Protocol.S_2_C_CITY_LVLUP, {
	result: result(DT_CHAR),
	build_id: DT_INT,
	level: DT_SHORT,
});

/**
 * Year and season of the game (0 spring, 1 summer, 2 autumn, 3 winter); pushed after every log-in, since
 * loading waits for it.
 */
export const S_2_C_UPDATE_GAMETIME = ppclass(Protocol.S_2_C_UPDATE_GAMETIME, {
	year: DT_INT,
	season: DT_CHAR,
});

/** Lock the main city's level, or unlock it. */
export const C_2_S_MAIN_CITY_LOCK = ppclass(Protocol.C_2_S_MAIN_CITY_LOCK, {}, [
	Protocol.S_2_C_MAIN_CITY_LOCK,
]);

/** Lock of the main city's level: its kind and the unix time from which it counts. */
export const S_2_C_MAIN_CITY_LOCK = news(Protocol.S_2_C_MAIN_CITY_LOCK, {
	lock_type: DT_CHAR,
	lock_time: DT_UINT,
});

/** Buy the next build queue for gold. */
export const C_2_S_BUY_BUILD_LIST = ppclass(Protocol.C_2_S_BUY_BUILD_LIST, {}, [
	Protocol.S_2_C_UPDATE_BENEFIT,
	Protocol.S_2_C_BUY_BUILD_LIST_RES,
]);

/** Result 0: bought; build_list_num is the number of queues now owned. */
export const S_2_C_BUY_BUILD_LIST_RES = ppclass(
	Protocol.S_2_C_BUY_BUILD_LIST_RES,
	{
		result: DT_CHAR,
		build_list_num: DT_INT,
	},
);

/** Harvest the farmland; the list of cool-downs starts its rest. */
export const C_2_S_FRAM_HARVEST = ppclass(Protocol.C_2_S_FRAM_HARVEST, {}, [
	Protocol.S_2_C_UPDATE_BENEFIT,
	Protocol.S_2_C_CHAR_TIMELIST_INFO,
	Protocol.S_2_C_FRAM_HARVEST,
]);

/** Result 0: harvested, with the food gained. */
export const S_2_C_FRAM_HARVEST = ppclass(Protocol.S_2_C_FRAM_HARVEST, {
	result: DT_CHAR,
	harvest: DT_INT,
});

/** Move the role's city from world area area_id_R to area_id_D. */
export const C_2_S_AREA_MOVECITY = ppclass(
	Protocol.C_2_S_AREA_MOVECITY,
	{
		area_id_R: DT_INT,
		area_id_D: DT_INT,
	},
	[Protocol.S_2_C_MOVEIN_RES],
);

/** Result 0: the role's city now stands in this world area and page. */
export const S_2_C_MOVEIN_RES = ppclass(Protocol.S_2_C_MOVEIN_RES, {
	result: result(DT_CHAR),
	world_area_id: DT_INT,
	area_id: DT_INT,
});

/** The player wants into the office of his country. */
export const C_2_S_LOAD_MAIN_INFO = query(Protocol.C_2_S_LOAD_MAIN_INFO, {}, [
	Protocol.S_2_C_LOAD_MAIN_INFO,
]);

/** The office is open to the role. */
export const S_2_C_LOAD_MAIN_INFO = ppclass(Protocol.S_2_C_LOAD_MAIN_INFO, {});

/** Ask for the patrol's state of the day. */
export const C_2_S_PATROL_INFO = query(Protocol.C_2_S_PATROL_INFO, {}, [
	Protocol.S_2_C_PATROL_INFO,
]);

/** Patrols made today and the patrol NPCs now walking in the city. */
export const S_2_C_PATROL_INFO = ppclass(Protocol.S_2_C_PATROL_INFO, {
	atkCount: DT_INT,
	npcInfos_count: size(DT_SHORT),
	npcInfos: list(PatrolNpcInfo),
});

/** A further patrol NPC came to the city. */
export const S_2_C_PATROL_NPC_ADD = ppclass(Protocol.S_2_C_PATROL_NPC_ADD, {
	ident: DT_INT,
});

/** Take what somebody in the city has for the lord who speaks to him. */
export const C_2_S_PATROL_NPC_REWARD = ppclass(
	Protocol.C_2_S_PATROL_NPC_REWARD,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PATROL_REWARD],
);

/** He has given it and leaves the city. */
export const S_2_C_PATROL_REWARD = ppclass(Protocol.S_2_C_PATROL_REWARD, {
	ident: DT_INT,
});
