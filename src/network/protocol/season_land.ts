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
	object,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const LandOccupyInfo = nested({
	ident: DT_INT,
	server_name_len: size(DT_USHORT),
	server_name: text(),
	name_len: size(DT_USHORT),
	name: text(),
	country_id: DT_INT,
	occupier_num: DT_INT,
	protect_time: DT_UINT,
});

export const LandOccupierInfo = nested({
	res_pos: DT_INT,
	server_name_len: size(DT_USHORT),
	server_name: text(),
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	power: DT_INT,
});

export const LandNoticeInfo = nested({
	index: DT_INT,
	ident: DT_INT,
	occupy_time: DT_UINT,
	country_id: DT_INT,
	server_id_len: size(DT_USHORT),
	server_id: text(),
	name_len: size(DT_USHORT),
	name: text(),
	report_id: DT_REPORT,
});

/** Take a big land; index its page; occupy 1 a new occupation, 0 join the running one of the own country. */
export const C_2_S_NEWWORLD_OCCUPY_MINE = ppclass(
	Protocol.C_2_S_NEWWORLD_OCCUPY_MINE,
	{
		index: DT_INT,
		ident: DT_INT,
		occupy: DT_CHAR,
	},
	[
		Protocol.S_2_C_NEWWORLD_OCCUPY_MINE,
		Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST,
	],
);

/** Ask who holds a big land. */
export const C_2_S_NEWWORLD_GET_MINE_OWNER_INFO = query(
	Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO,
	{
		index: DT_INT,
		ident: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_MINE_OWNER_INFO],
);

/** Plunder a land of another country. */
export const C_2_S_NEWWORLD_PLUNDER_MINE = ppclass(
	Protocol.C_2_S_NEWWORLD_PLUNDER_MINE,
	{
		index: DT_INT,
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_NEWWORLD_PLUNDER_MINE,
		Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST,
	],
);

/** Fight for a land that another country holds. */
export const C_2_S_NEWWORLD_FORCE_OCCUPY_MINE = ppclass(
	Protocol.C_2_S_NEWWORLD_FORCE_OCCUPY_MINE,
	{
		index: DT_INT,
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE,
		Protocol.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE,
		Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST,
	],
);

/** Ask for the occupied lands of one page (1 or 2). */
export const C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE,
	{
		index: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE],
);

/** Ask for the role's own occupation and the actions left. */
export const C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO,
	{},
	[Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE],
);

/** Ask for the notices about occupations. */
export const C_2_S_NEWWORLD_REQUEST_MINE_INFO = query(
	Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO,
	{},
	[
		Protocol.S_2_C_NEWWORLD_MINE_INFO_BEGIN,
		Protocol.S_2_C_NEWWORLD_MINE_INFO_END,
	],
);

/** Take a share of the small land. */
export const C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE = ppclass(
	Protocol.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE,
	{},
	[Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE],
);

/** Ask how many roles hold the small land. */
export const C_2_S_NEWWORLD_SINGLE_MINE_INFO = query(
	Protocol.C_2_S_NEWWORLD_SINGLE_MINE_INFO,
	{
		index: DT_INT,
		ident: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_SINGLE_MINE_INFO],
);

/** Result 0: occupied, any other value: refused; occupy as sent, res_pos the seat (1 leads). */
export const S_2_C_NEWWORLD_OCCUPY_MINE = ppclass(
	Protocol.S_2_C_NEWWORLD_OCCUPY_MINE,
	{
		result: DT_CHAR,
		occupy: DT_CHAR,
		ident: DT_INT,
		index: DT_INT,
		res_pos: DT_INT,
		occupy_num: DT_INT,
		end_time: DT_UINT,
	},
);

/**
 * Holders of a big land: country_id 0 nobody, end_time of the occupation, plunder_res_num times plundered,
 * count occupiers with their seats 1 to 5.
 */
export const S_2_C_NEWWORLD_MINE_OWNER_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_MINE_OWNER_INFO,
	{
		country_id: DT_INT,
		end_time: DT_UINT,
		plunder_res_num: DT_INT,
		count: size(DT_SHORT),
		occupier_ary: list(LandOccupierInfo),
	},
);

/** Plundered: plunders left, the fight and the host of its report; a refusal gets no answer. */
export const S_2_C_NEWWORLD_PLUNDER_MINE = ppclass(
	Protocol.S_2_C_NEWWORLD_PLUNDER_MINE,
	{
		plunder_num: DT_INT,
		report_id: DT_REPORT,
		add_ress_len: size(DT_USHORT),
		add_ress: text(),
	},
);

/**
 * Fought for a land: occupations left, attack_time when the next forced occupation is allowed, the fight
 * and the host of its report.
 */
export const S_2_C_NEWWORLD_FORCE_OCCUPY_MINE = ppclass(
	Protocol.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE,
	{
		occupy_num: DT_INT,
		attack_time: DT_UINT,
		index: DT_INT,
		ident: DT_INT,
		report_id: DT_REPORT,
		add_ress_len: size(DT_USHORT),
		add_ress: text(),
	},
);

/** The occupied lands of the page asked for; occupier_num out of 5, protect_time in server seconds. */
export const S_2_C_NEWWORLD_MINE_INFO_BY_PAGE = ppclass(
	Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE,
	{
		count: size(DT_SHORT),
		occupy_info_ary: list(LandOccupyInfo),
	},
);

/**
 * The land that the role holds: ident and index (page) above 0 a big land, index 1 with ident 0 the small
 * land, both 0 none; occupations and plunders left (2 and 3 at most).
 */
export const S_2_C_NEWWORLD_PERSONAL_RESOURCE = ppclass(
	Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE,
	{
		ident: DT_INT,
		index: DT_INT,
		res_pos: DT_INT,
		occupy_num: DT_INT,
		plunder_num: DT_INT,
		end_time: DT_UINT,
	},
);

/** A land of page index has changed; an empty name: nobody holds it any more; pushed to all. */
export const S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST = news(
	Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST,
	{
		index: DT_INT,
		occupy_info: object(LandOccupyInfo),
	},
);

/**
 * The next notices: who took which land when; report_id all zeros without a fight; any number of these
 * records.
 */
export const S_2_C_NEWWORLD_MINE_INFO_BEGIN = ppclass(
	Protocol.S_2_C_NEWWORLD_MINE_INFO_BEGIN,
	{
		count: size(DT_SHORT),
		occupy_info_ary: list(LandNoticeInfo),
	},
);

/** The notices are complete; add_ress the host of their battle reports. */
export const S_2_C_NEWWORLD_MINE_INFO_END = ppclass(
	Protocol.S_2_C_NEWWORLD_MINE_INFO_END,
	{
		add_ress_len: size(DT_USHORT),
		add_ress: text(),
	},
);

/**
 * The role holds the small land until end_time; occupations left and roles on the land; a refusal gets no
 * answer.
 */
export const S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE = ppclass(
	Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE,
	{
		occupy_num: DT_INT,
		end_time: DT_UINT,
		total_num: DT_INT,
	},
);

/** Roles that hold the small land now. */
export const S_2_C_NEWWORLD_SINGLE_MINE_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_SINGLE_MINE_INFO,
	{
		total_num: DT_INT,
	},
);
