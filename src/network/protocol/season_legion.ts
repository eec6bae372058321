import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	result,
	size,
	text,
} from "./ProtocolBase";

export const LegionTechInfo = nested({
	tech_id: DT_INT,
	level: DT_INT,
});

export const LegionRankInfo = nested({
	legion_id: DT_INT,
	legion_name_len: size(DT_USHORT),
	legion_name: text(),
	flag: DT_INT,
	country_id: DT_INT,
	level: DT_INT,
	member_num: DT_INT,
});

/** Ask for the legion's technologies. */
export const C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO = query(
	Protocol.C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO,
	{},
	[Protocol.S_2_C_NEWWORLD_TECHNOLOGY_INFO],
);

/** Pay contribution to raise one legion technology by a level. */
export const C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY = ppclass(
	Protocol.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY,
	{
		tech_id: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE],
);

/** The leader chooses the legion's flag. */
export const C_2_S_NEWWORLD_EDIT_LEGION_LOGO = ppclass(
	Protocol.C_2_S_NEWWORLD_EDIT_LEGION_LOGO,
	{ flag: DT_INT },
	[Protocol.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO],
);

/** The legion's flag, also after a refused change. */
export const S_2_C_NEWWORLD_CHANGE_LEGION_LOGO = ppclass(
	Protocol.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO,
	{ flag: DT_INT },
);

/** Pay gold to send a recruit notice for the legion. */
export const C_2_S_NEWWORLD_RECRUITMENT_TALENTS = ppclass(
	Protocol.C_2_S_NEWWORLD_RECRUITMENT_TALENTS,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS],
);

/**
 * The role's legion, legion_id 0 without one; position the role's post, contribution what it can spend,
 * recruit_num notices sent (3 at most).
 */
export const S_2_C_NEWWORLD_LEGION_DETAIL_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO,
	{
		legion_id: DT_INT,
		legion_name_len: size(DT_USHORT),
		legion_name: text(),
		flag: DT_INT,
		country_id: DT_INT,
		level: DT_INT,
		member_num: DT_INT,
		city_id: DT_INT,
		position: DT_CHAR,
		contribution: DT_INT,
		recruit_num: DT_INT,
	},
);

/** End of the legion cool-down and a page of the legions, best first. */
export const S_2_C_NEWWORLD_LEGION_RANK = ppclass(
	Protocol.S_2_C_NEWWORLD_LEGION_RANK,
	{
		cd_time: DT_UINT,
		count: size(DT_SHORT),
		legion_ary: list(LegionRankInfo),
	},
);

/** Levels of the legion's technologies and the contribution that the role can spend. */
export const S_2_C_NEWWORLD_TECHNOLOGY_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_TECHNOLOGY_INFO,
	{
		contribution: DT_INT,
		count: size(DT_SHORT),
		tech_ary: list(LegionTechInfo),
	},
);

/** Result 0: raised to level, any other value: refused; contribution left. */
export const S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE = ppclass(
	Protocol.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE,
	{
		result: result(DT_CHAR),
		tech_id: DT_INT,
		level: DT_INT,
		contribution: DT_INT,
	},
);

/** Result 0: notice sent, any other value: refused; num notices sent so far. */
export const S_2_C_NEWWORLD_RECRUITMENT_TALENTS = ppclass(
	Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS,
	{
		result: result(DT_CHAR),
		num: DT_INT,
	},
);
