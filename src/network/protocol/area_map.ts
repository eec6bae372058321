import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	object,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const AreaCityInfo = nested({
	seq_no: DT_INT,
	playerNameLen: size(DT_USHORT),
	playerName: text(),
	country_type: DT_INT,
	protectTime: DT_INT,
	attackVal: DT_INT,
	flagName_len: size(DT_USHORT),
	flagName: text(),
	city_skin: DT_INT,
	level: DT_INT,
	appearanceType: DT_INT,
});

export const FeudatoryNameInfo = nested({
	feudatory_name_len: size(DT_USHORT),
	feudatory_name: text(),
});

export const CityMasterInfo = nested({
	majesty_name_len: size(DT_USHORT),
	majesty_name: text(),
	count: size(DT_SHORT),
	master_name_infos: list(FeudatoryNameInfo),
});

export const WorldAreaInfo = nested({
	world_area_id: DT_INT,
	country_type: DT_INT,
	legion_id: DT_INT,
});

/** Ask for the player cities of one part (from 1) of an area. */
export const C_2_S_AREA_PARTLOAD = query(
	Protocol.C_2_S_AREA_PARTLOAD,
	{
		area_id: DT_INT,
		part_id: DT_INT,
	},
	[Protocol.S_2_C_AREA_REQUEST_PARTLOAD],
);

/** Ask how many parts an area has. */
export const C_2_S_AREA_GETMAXSEQNO = query(
	Protocol.C_2_S_AREA_GETMAXSEQNO,
	{
		area_id: DT_INT,
	},
	[Protocol.S_2_C_AREA_MAXSEQNO],
);

/** Ask for the details of a player's city; zone_index its slot in the part area_zone_index. */
export const C_2_S_AREA_CITYINFO = query(
	Protocol.C_2_S_AREA_CITYINFO,
	{
		world_area_id: DT_INT,
		area_zone_index: DT_INT,
		zone_index: DT_INT,
		name_len: size(DT_USHORT),
		player_name: text(),
	},
	[Protocol.S_2_C_AREA_ZONE_INFO],
);

/** Fight to become the lord of a city of the own country. */
export const C_2_S_CONQUER_CHARAC = ppclass(
	Protocol.C_2_S_CONQUER_CHARAC,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
		name_len: size(DT_USHORT),
		player_name: text(),
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CHAR_TIMELIST_INFO,
		Protocol.S_2_C_CONQUER_RES,
		Protocol.S_2_C_BATTLE_RES,
	],
);

/** Change the text on the flag of the role's city. */
export const C_2_S_CHANGE_PALYER_FLAG = ppclass(
	Protocol.C_2_S_CHANGE_PALYER_FLAG,
	{
		flag_name_len: size(DT_USHORT),
		flag_name: text(),
	},
	[Protocol.S_2_C_AREA_ZONE_ADD],
);

/** Drive a player's city out of the area that the role's guild holds. */
export const C_2_S_KICK_PLAYER = ppclass(
	Protocol.C_2_S_KICK_PLAYER,
	{
		area_id: DT_INT,
		name_len: size(DT_USHORT),
		player_name: text(),
	},
	[Protocol.S_2_C_KICK_PLAYER, Protocol.S_2_C_AREA_PLAYER_DEL],
);

/** Ask for the state of all areas of the world map. */
export const C_2_S_WORLD_DATA = query(Protocol.C_2_S_WORLD_DATA, {}, [
	Protocol.S_2_C_WORLD_AREA_OPENED,
]);

/** Attack the city of the named player. */
export const C_2_S_REQUEST_BATLE_PVP = ppclass(
	Protocol.C_2_S_REQUEST_BATLE_PVP,
	{
		attacked_name_len: size(DT_USHORT),
		attacked_name: text(),
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CHAR_TIMELIST_INFO,
		Protocol.S_2_C_BATTLE_RES,
	],
);

/**
 * The cities of one part: seq_no the slot from 0, protectTime seconds of protection left, city_skin 0 none,
 * appearanceType the look 1 to 5.
 */
export const S_2_C_AREA_REQUEST_PARTLOAD = ppclass(
	Protocol.S_2_C_AREA_REQUEST_PARTLOAD,
	{
		part_id: DT_INT,
		city_count: size(DT_SHORT),
		areaInfos: list(AreaCityInfo),
	},
);

/** The area's highest part number; 0 no cities. */
export const S_2_C_AREA_MAXSEQNO = ppclass(Protocol.S_2_C_AREA_MAXSEQNO, {
	area_id: DT_INT,
	city_seq_no: DT_INT,
});

/** A city has left its slot; pushed to roles looking at the area. */
export const S_2_C_AREA_PLAYER_DEL = ppclass(Protocol.S_2_C_AREA_PLAYER_DEL, {
	area_id: DT_INT,
	page_id: DT_INT,
	seq_no: DT_INT,
});

/** A city is new or has changed, as by a new flag text; pushed to roles looking at the area. */
export const S_2_C_AREA_ZONE_ADD = ppclass(Protocol.S_2_C_AREA_ZONE_ADD, {
	area_id: DT_INT,
	area_page: DT_INT,
	area_info: object(AreaCityInfo),
});

/** Details of a player's city: its level, its lord, its vassals and the owner's avatar. */
export const S_2_C_AREA_ZONE_INFO = ppclass(Protocol.S_2_C_AREA_ZONE_INFO, {
	charac_lvl: DT_INT,
	master_info: object(CityMasterInfo),
	img_type: DT_INT,
	img_id: DT_INT,
});

/** The city was driven out; a refusal gets no answer. */
export const S_2_C_KICK_PLAYER = ppclass(Protocol.S_2_C_KICK_PLAYER, {});

/** The open areas of the world map: the country and the guild (0 none) that hold each. */
export const S_2_C_WORLD_AREA_OPENED = ppclass(
	Protocol.S_2_C_WORLD_AREA_OPENED,
	{
		count: size(DT_SHORT),
		area_ary: list(WorldAreaInfo),
	},
);

/**
 * One area: the guild that holds it (0 none) and its development values, one for each kind in the order of
 * the development table.
 */
export const S_2_C_WORLD_AREA_INFO = ppclass(Protocol.S_2_C_WORLD_AREA_INFO, {
	world_area_id: DT_INT,
	legion_id: DT_INT,
	dev_num: size(DT_SHORT),
	dev_values: list(DT_INT),
});

/** Ret 1: the city cannot be conquered, 0: the fight takes place. */
export const S_2_C_CONQUER_RES = ppclass(Protocol.S_2_C_CONQUER_RES, {
	ret: DT_CHAR,
});
