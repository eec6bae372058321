import {
	DT_CHAR,
	DT_INT,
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

export const AreaResInfo = nested({
	id: DT_INT,
	owner_name_len: size(DT_USHORT),
	owner_name: text(),
	countryId: DT_INT,
	plunderFlag: DT_CHAR,
	plunderCdTime: DT_INT,
});

/** Ask who holds the fields of one page of an area. */
export const C_2_S_REQUEST_AREA_RES_INDO = query(
	Protocol.C_2_S_REQUEST_AREA_RES_INDO,
	{
		area_id: DT_INT,
		page_id: DT_INT,
	},
	[Protocol.S_2_C_AREA_RES_INFO],
);

/** Ask for the details of one field; seq_no its number on the page. */
export const C_2_S_REQUEST_RES_OWNER_INFO = query(
	Protocol.C_2_S_REQUEST_RES_OWNER_INFO,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
	},
	[Protocol.S_2_C_RES_OWNER_INFO],
);

/** Occupy a field of the own area; somebody else's is fought for. */
export const C_2_S_REQUEST_OOCCUPY_RES = ppclass(
	Protocol.C_2_S_REQUEST_OOCCUPY_RES,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
	},
	[
		Protocol.S_2_C_CHAR_TIMELIST_INFO,
		Protocol.S_2_C_BATTLE_RES,
		Protocol.S_2_C_UPDATE_RES_NUMS,
		Protocol.S_2_C_AREA_RES_INFO,
	],
);

/** Give up an own field. */
export const C_2_S_REQUEST_ABANDON_RES = ppclass(
	Protocol.C_2_S_REQUEST_ABANDON_RES,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_RES_NUMS, Protocol.S_2_C_AREA_RES_INFO],
);

/** Pay silver to double the yield of an own field. */
export const C_2_S_DOUBLE_RES_PRODUCT = ppclass(
	Protocol.C_2_S_DOUBLE_RES_PRODUCT,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_DOUBLE_RES_PRODUCT,
		Protocol.S_2_C_AREA_RES_INFO,
	],
);

/** Plunder a doubled field of another country. */
export const C_2_S_PLUNDER_RES = ppclass(
	Protocol.C_2_S_PLUNDER_RES,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_PLUNDER_RES,
		Protocol.S_2_C_AREA_RES_INFO,
	],
);

/** Patrol an own doubled field; 10 gold below VIP level 3. */
export const C_2_S_PATROL_RES = ppclass(
	Protocol.C_2_S_PATROL_RES,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PATROL_RES],
);

/** Pay 10 gold to hold an own field longer. */
export const C_2_S_PLUNDER_RES_TIME_ADD = ppclass(
	Protocol.C_2_S_PLUNDER_RES_TIME_ADD,
	{
		area_id: DT_INT,
		page_id: DT_INT,
		seq_no: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PLUNDER_RES_TIME_ADD],
);

/** Ask whether the role may occupy a field now. */
export const C_2_S_RES_OCCUPANCY_INFO = query(
	Protocol.C_2_S_RES_OCCUPANCY_INFO,
	{},
	[Protocol.S_2_C_RES_OCCUPANCY_INFO],
);

/**
 * Owners of fields of one page, all or only the changed ones: id the field's number on the page, an empty
 * owner_name frees it, plunderFlag 1 doubled, plunderCdTime seconds of protection left.
 */
export const S_2_C_AREA_RES_INFO = ppclass(Protocol.S_2_C_AREA_RES_INFO, {
	area_id: DT_INT,
	page_id: DT_INT,
	count: size(DT_SHORT),
	res_infos: list(AreaResInfo),
});

/**
 * One field: owner (empty name and countryId 0 none), keep_time seconds of occupation left, plunderCdTime
 * seconds of protection left, add_time_num extensions used, plunderFlag 1 doubled.
 */
export const S_2_C_RES_OWNER_INFO = ppclass(Protocol.S_2_C_RES_OWNER_INFO, {
	owner_name_len: size(DT_USHORT),
	owner_name: text(),
	lvl: DT_INT,
	countryId: DT_INT,
	area_id: DT_INT,
	keep_time: DT_INT,
	plunderCdTime: DT_INT,
	add_time_num: DT_INT,
	plunderFlag: DT_CHAR,
});

/** Extended: use_num extensions used, keep_time seconds of occupation left now. */
export const S_2_C_PLUNDER_RES_TIME_ADD = ppclass(
	Protocol.S_2_C_PLUNDER_RES_TIME_ADD,
	{
		use_num: DT_INT,
		keep_time: DT_INT,
	},
);

/** Ret 0: the yield is doubled, 1: refused. */
export const S_2_C_DOUBLE_RES_PRODUCT = ppclass(
	Protocol.S_2_C_DOUBLE_RES_PRODUCT,
	{
		ret: DT_CHAR,
	},
);

/** Plundered: resType 2 food, 3 coin, resBenifit the amount, plunderNums plunders used today (10 at most). */
export const S_2_C_PLUNDER_RES = ppclass(Protocol.S_2_C_PLUNDER_RES, {
	resType: DT_CHAR,
	resBenifit: DT_INT,
	plunderNums: DT_INT,
});

/** The field was patrolled; a refusal gets no answer. */
export const S_2_C_PATROL_RES = ppclass(Protocol.S_2_C_PATROL_RES, {});

/** Seconds of the role's occupation cool-down left, farmlands and silver mines it holds. */
export const S_2_C_RES_OCCUPANCY_INFO = ppclass(
	Protocol.S_2_C_RES_OCCUPANCY_INFO,
	{
		cdTime: DT_INT,
		farmResOccupyNum: DT_INT,
		silverResOccupyNum: DT_INT,
	},
);
