import { DT_INT, Protocol, ppclass, query } from "./ProtocolBase";

/** Ask for the workshop's state of the day. */
export const C_2_S_LOAD_WORKSHOP = query(Protocol.C_2_S_LOAD_WORKSHOP, {}, [
	Protocol.S_2_C_LOAD_WORKSHOP,
]);

/** Ask for a seven-star draw: activityType 43 the box, 35 the wheel; both are asked for at arrival. */
export const C_2_S_ACTIVITY_ROTARY_DRAW_LOAD = query(
	Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD,
	{
		activityType: DT_INT,
	},
	[Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD],
);

/** Ask for the role's children. */
export const C_2_S_GENERAL_SCHOOL_CHILDREN_INFO = query(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO,
	{},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO],
);

/** Ask for the military books. */
export const C_2_S_MILITARY_BOOK_INFO = query(
	Protocol.C_2_S_MILITARY_BOOK_INFO,
	{},
	[Protocol.S_2_C_MILITARY_BOOK_INFO],
);

/** Ask where the role stands on the season map; without the season's times it cannot be entered. */
export const C_2_S_NEWWORLD_GETSTATUS = query(
	Protocol.C_2_S_NEWWORLD_GETSTATUS,
	{},
	[
		Protocol.S_2_C_NEWWORLD_PLAYER_STATUS,
		Protocol.S_2_C_NEWWORLD_TIME_REFRESH,
		Protocol.S_2_C_NEWWORLD_STATUS,
	],
);

/** Ask for the details of the role's legion. */
export const C_2_S_NEWWORLD_LEGION_DETAILINFO = query(
	Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO,
	{},
	[Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO],
);

/** Ask for the legion list from place pos on; the client sends 0. */
export const C_2_S_NEWWORLD_LEGION_RANK = query(
	Protocol.C_2_S_NEWWORLD_LEGION_RANK,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_LEGION_RANK],
);

/** Ask for the reward of the season-map cities that the country holds. */
export const C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO,
	{},
	[Protocol.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO],
);

/** Leave the season map for the old world. */
export const C_2_S_NEWWORLD_RETURN_OLD_WORLD = ppclass(
	Protocol.C_2_S_NEWWORLD_RETURN_OLD_WORLD,
	{},
	[Protocol.S_2_C_NEWWORLD_RETURN_OLD_WORLD],
);
