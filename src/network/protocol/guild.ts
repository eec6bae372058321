import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_SHORT,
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

export const CropsApplyInfo = nested({
	acc_id: DT_LONGLONG,
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	prestige: DT_INT,
	contribute: DT_INT,
	province_id: DT_INT,
	area_zone_index: DT_INT,
});

export const CropsTechInfo = nested({
	tech_id: DT_INT,
	tech_level: DT_INT,
	cost_plan: DT_INT,
});

export const CorpBattleInfo = nested({
	world_area_id: DT_INT,
	attack_corp_id: DT_INT,
	defence_corp_id: DT_INT,
	year: DT_INT,
	season: DT_INT,
	hour: DT_INT,
	minute: DT_INT,
});

export const BattleMemberInfo = nested({
	acc_id: DT_LONGLONG,
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
});

/** Ask who of a guild has signed up for its battle over an area at that time of day. */
export const C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE = query(
	Protocol.C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE,
	{
		corp_id: DT_INT,
		world_area_id: DT_INT,
		hour: DT_INT,
		minute: DT_INT,
	},
	[Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE],
);

/** Ask for the account ids of all applicants. */
export const C_2_S_LOAD_CROPS_APPLY_MEMBER_ID = query(
	Protocol.C_2_S_LOAD_CROPS_APPLY_MEMBER_ID,
	{},
	[Protocol.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID],
);

/** Ask for the details of some applicants. */
export const C_2_S_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE = query(
	Protocol.C_2_S_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE,
	{
		apply_count: size(DT_SHORT),
		apply_list: list(DT_LONGLONG),
	},
	[Protocol.S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE],
);

/** Ask for the guild's technologies. */
export const C_2_S_LOAD_CROPS_TECHNOLOGY = query(
	Protocol.C_2_S_LOAD_CROPS_TECHNOLOGY,
	{},
	[Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY],
);

/** Leave the guild. */
export const C_2_S_EXIT_CROPS = ppclass(Protocol.C_2_S_EXIT_CROPS, {}, [
	Protocol.S_2_C_EXIT_CROPS,
]);

/** Pay coin into a guild technology. */
export const C_2_S_CONTRIBUTE = ppclass(
	Protocol.C_2_S_CONTRIBUTE,
	{
		tech_id: DT_INT,
		tech_level: DT_INT,
		contribute_cost: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY],
);

/** Accept an applicant. */
export const C_2_S_CONFIRM_APPLY = ppclass(
	Protocol.C_2_S_CONFIRM_APPLY,
	{
		acc_id: DT_LONGLONG,
	},
	[Protocol.S_2_C_CONFIRM_APPLY, Protocol.S_2_C_REFUSE_APPLY],
);

/** Refuse an applicant. */
export const C_2_S_REFUSE_APPLY = ppclass(
	Protocol.C_2_S_REFUSE_APPLY,
	{
		acc_id: DT_LONGLONG,
	},
	[Protocol.S_2_C_REFUSE_APPLY],
);

/** Ask for today's contributions of the role. */
export const C_2_S_PER_DAY_CONTRIBUTE = query(
	Protocol.C_2_S_PER_DAY_CONTRIBUTE,
	{},
	[Protocol.S_2_C_PER_DAY_CONTRIBUTE],
);

/** Ask for the role's own guild. */
export const C_2_S_LOAD_CROPS_INFO = query(Protocol.C_2_S_LOAD_CROPS_INFO, {}, [
	Protocol.S_2_C_LOAD_CROPS_PERSON_INFO,
	Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID,
	Protocol.S_2_C_UPDATE_CROPS_INFO,
]);

/**
 * Accept applicants automatically: "level,contribution" are the least values, "-1,-1" switches it off, an
 * empty text only asks.
 */
export const C_2_S_CROPS_AUTO_JION_SETTING = ppclass(
	Protocol.C_2_S_CROPS_AUTO_JION_SETTING,
	{
		len: size(DT_USHORT),
		setting_str: text(),
	},
	[Protocol.S_2_C_CROPS_AUTO_JION_SETTING],
);

/** Pay gold into a guild technology, 150 points for each. */
export const C_2_S_GOLD_CONTRIBUTE = ppclass(
	Protocol.C_2_S_GOLD_CONTRIBUTE,
	{
		tech_id: DT_INT,
		contribute_cost: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY],
);

/** Players signed up for the guild battle over an area. */
export const S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE = ppclass(
	Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE,
	{
		world_area_id: DT_INT,
		count: size(DT_SHORT),
		player_info: list(BattleMemberInfo),
	},
);

/** Account ids of all members of the role's guild. */
export const S_2_C_LOAD_ALL_CROPS_MEMBER_ID = ppclass(
	Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID,
	{
		member_count: size(DT_SHORT),
		crops_member_id: list(DT_LONGLONG),
	},
);

/** Account ids of all applicants. */
export const S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID = ppclass(
	Protocol.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID,
	{
		apply_count: size(DT_SHORT),
		apply_member_id: list(DT_LONGLONG),
	},
);

/** Details of the applicants asked for; province_id and area_zone_index tell where their cities lie. */
export const S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE = ppclass(
	Protocol.S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE,
	{
		apply_count: size(DT_SHORT),
		crops_apply_list: list(CropsApplyInfo),
	},
);

/** The guild's technologies; cost_plan points already paid toward the next level. */
export const S_2_C_LOAD_CROPS_TECHNOLOGY = ppclass(
	Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY,
	{
		count: size(DT_SHORT),
		tech_ary: list(CropsTechInfo),
	},
);

/** A player has applied to join; pushed to members who may accept him. */
export const S_2_C_APPLY_JOIN_CROPS = ppclass(Protocol.S_2_C_APPLY_JOIN_CROPS, {
	acc_id: DT_LONGLONG,
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	prestige: DT_INT,
	contribute: DT_INT,
	province_id: DT_INT,
	area_zone_index: DT_INT,
});

/** Result 0: the role has left its guild, any other value: refused. */
export const S_2_C_EXIT_CROPS = ppclass(Protocol.S_2_C_EXIT_CROPS, {
	result: result(DT_CHAR),
});

/** The applicant was accepted and leaves the list. */
export const S_2_C_CONFIRM_APPLY = ppclass(Protocol.S_2_C_CONFIRM_APPLY, {
	acc_id: DT_LONGLONG,
});

/** The applicant was refused and leaves the list. */
export const S_2_C_REFUSE_APPLY = ppclass(Protocol.S_2_C_REFUSE_APPLY, {
	acc_id: DT_LONGLONG,
});

/** Coin and gold that the role has contributed today. */
export const S_2_C_PER_DAY_CONTRIBUTE = ppclass(
	Protocol.S_2_C_PER_DAY_CONTRIBUTE,
	{
		money_contribute: DT_INT,
		gold_contribute: DT_INT,
	},
);

/**
 * The role's place in its guild: corps_id 0 none, corps_stat 2 a member, position_id its post (0 leader, 1
 * deputy, −1 without a guild).
 */
export const S_2_C_LOAD_CROPS_PERSON_INFO = ppclass(
	Protocol.S_2_C_LOAD_CROPS_PERSON_INFO,
	{
		corps_id: DT_INT,
		corps_stat: DT_CHAR,
		position_id: DT_CHAR,
		corps_contribute: DT_INT,
	},
);

/** An application ended: result 0 done, exit_type tells a withdrawn application from other ways out. */
export const S_2_C_APPLY_EXIT_CROPS = ppclass(Protocol.S_2_C_APPLY_EXIT_CROPS, {
	result: DT_CHAR,
	member_id: DT_LONGLONG,
	exit_type: DT_CHAR,
});

/** The role's guild as its board shows it. */
export const S_2_C_UPDATE_CROPS_INFO = ppclass(
	Protocol.S_2_C_UPDATE_CROPS_INFO,
	{
		corps_id: DT_INT,
		corps_name_len: size(DT_USHORT),
		corps_name: text(),
		country_id: DT_INT,
		level: DT_INT,
		leader_name_len: size(DT_USHORT),
		leader_name: text(),
		member_num: DT_INT,
		declare_msg_len: size(DT_USHORT),
		declare_msg: text(),
		board_msg_len: size(DT_USHORT),
		board_msg: text(),
	},
);

/** The setting for automatic acceptance: "level,contribution", "-1,-1" off. */
export const S_2_C_CROPS_AUTO_JION_SETTING = ppclass(
	Protocol.S_2_C_CROPS_AUTO_JION_SETTING,
	{
		len: size(DT_USHORT),
		setting_str: text(),
	},
);

/**
 * All coming guild battles with area, guilds, game year, season and time of day; pushed at arrival and on
 * every change.
 */
export const S_2_C_HAS_APPLYED_MUTI_BATTLE = ppclass(
	Protocol.S_2_C_HAS_APPLYED_MUTI_BATTLE,
	{
		count: size(DT_SHORT),
		battle_ary: list(CorpBattleInfo),
	},
);
