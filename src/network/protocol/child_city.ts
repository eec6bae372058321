import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const CityAffairInfo = nested({
	valueType: DT_INT,
	value: DT_INT,
});

export const CityEventInfo = nested({
	id: DT_INT,
	value: DT_INT,
});

/** Offer an awakened child cities to govern, or other ones. */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH,
	{
		pos: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO],
);

/** Choose one of the offered cities. */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
	{
		pos: DT_INT,
		cityId: DT_INT,
	},
	[
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
	],
);

/** Work on affair 1 to 6 for action points, or 50 gold without them. */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR,
	{
		pos: DT_INT,
		affairType: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
	],
);

/**
 * End the quarter for amber, sapphires and langya jade, 200 gold more without free changes; the new affair
 * values come before the quarter.
 */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
	{
		pos: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
	],
);

/** Break the limit of affair 1 to 6 for 100 to 300 gold. */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH,
	{
		pos: DT_INT,
		affairType: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH,
	],
);

/** Dig for treasure: status 0 free, 1 forced for gold, 2 gold dig; finds either a treasure or a skill. */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH,
	{
		pos: DT_INT,
		status: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
	],
);

/**
 * A child's city state: its achievements, the offer only while it is choosing (stage 10), and all the
 * rest while it governs (11).
 */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO = query(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO,
	{
		pos: DT_INT,
	},
	[
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT,
	],
);

/**
 * Choose the red child's skill after the eighth quarter; the general record follows when the child became
 * another general.
 */
export const C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL = ppclass(
	Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
	{
		pos: DT_INT,
		skillId: DT_INT,
	},
	[
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
		Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO,
		Protocol.S_2_C_GENERALINFOS,
	],
);

/** Cities on offer; puts the child into stage 10. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO,
	{
		pos: DT_INT,
		refreshCityNum: DT_INT,
		count: size(DT_SHORT),
		cityIds: list(DT_INT),
	},
);

/** The city is chosen; opens the city screen. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
	{
		pos: DT_INT,
		cityId: DT_INT,
	},
);

/**
 * Affair values: 1 to 6 the affairs, 7 prosperity, 14 to 19 limits broken, 20 digs granted, 28 action
 * points, 30 gold digs used, 31 forced digs, 39 free digs used, 40 free quarter changes.
 */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
	{
		pos: DT_INT,
		count: size(DT_SHORT),
		affairInfo: list(CityAffairInfo),
	},
);

/** An affair's limit is broken. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH,
	{},
);

/** The new quarter 0 to 7; 8 ends the term. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
	{
		pos: DT_INT,
		quarter: DT_INT,
	},
);

/** A dig found row ident of the treasure table. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD,
	{
		ident: DT_INT,
	},
);

/** A dig found a skill. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL,
	{
		pos: DT_INT,
		skillId: DT_INT,
	},
);

/** All skills found in this term. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL,
	{
		pos: DT_INT,
		count: size(DT_SHORT),
		skillIds: list(DT_INT),
	},
);

/** Events met in this term. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT,
	{
		pos: DT_INT,
		count: size(DT_SHORT),
		events: list(CityEventInfo),
	},
);

/** The governed city and its quarter; useOneKey 1 when the one-key help was used. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS,
	{
		pos: DT_INT,
		cityId: DT_INT,
		quarter: DT_INT,
		useOneKey: DT_CHAR,
	},
);

/** All city achievements of the child. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT,
	{
		pos: DT_INT,
		count: size(DT_SHORT),
		eventIds: list(DT_INT),
	},
);

/** The red child's skill is chosen; ends the term and settles its achievements. */
export const S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL = ppclass(
	Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
	{
		pos: DT_INT,
		skillId: DT_INT,
	},
);
