import {
	DT_CHAR,
	DT_INT,
	DT_REPORT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const EnemyPlayerInfo = nested({
	index: DT_INT,
	country_id: DT_INT,
	name_len: size(DT_USHORT),
	name: text(),
	server_name_len: size(DT_USHORT),
	server_name: text(),
	level: DT_INT,
	power: DT_INT,
	legion_name_len: size(DT_USHORT),
	legion_name: text(),
	life: DT_INT,
});

export const FightHistoryInfo = nested({
	report_id: DT_REPORT,
	city_id: DT_INT,
	battle_time: DT_UINT,
	is_atk: DT_CHAR,
	is_win: DT_CHAR,
	name_len: size(DT_USHORT),
	name: text(),
	server_name_len: size(DT_USHORT),
	server_name: text(),
});

export const CountryReportInfo = nested({
	country_id: DT_INT,
	score: DT_INT,
	city_num: DT_INT,
});

/** Ask for the enemy teams of the city where the role's army is. */
export const C_2_S_NEWWORLD_REFRESH_TEAM = query(
	Protocol.C_2_S_NEWWORLD_REFRESH_TEAM,
	{},
	[
		Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN,
		Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END,
	],
);

/** Attack one enemy team by the index from the list. */
export const C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM = ppclass(
	Protocol.C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM,
	{
		battle_index: DT_INT,
	},
	[Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM],
);

/** Attack the wall of the city where the role's army is. */
export const C_2_S_NEWWORLD_ATTACK_WALL = ppclass(
	Protocol.C_2_S_NEWWORLD_ATTACK_WALL,
	{},
	[
		Protocol.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH,
		Protocol.S_2_C_NEWWORLD_ATTACK_WALL,
	],
);

/** Ask for the role's fights in this war. */
export const C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD = query(
	Protocol.C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD,
	{},
	[
		Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN,
		Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END,
	],
);

/** Ask for the result of the war that has just ended. */
export const C_2_S_NEWWORLD_LEGION_REPORT_INFO = query(
	Protocol.C_2_S_NEWWORLD_LEGION_REPORT_INFO,
	{},
	[Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO],
);

/** Ask for the three countries' war scores. */
export const C_2_S_NEWWORLD_COUNTRY_SCORE_INFO = query(
	Protocol.C_2_S_NEWWORLD_COUNTRY_SCORE_INFO,
	{},
	[Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO],
);

/**
 * A city has fallen: new scores of the countries, its new owner, defence and end of protection; pushed to
 * all.
 */
export const S_2_C_NEWWORLD_ATTACK_CITY_SUC = ppclass(
	Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC,
	{
		shuScore: DT_INT,
		wuScore: DT_INT,
		weiScore: DT_INT,
		cityId: DT_INT,
		cityDef: DT_INT,
		protectTime: DT_UINT,
		countryId: DT_INT,
	},
);

/** The enemy teams, life 0 to 20; replaces the former list, so exactly one for each request. */
export const S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN = ppclass(
	Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN,
	{
		count: size(DT_SHORT),
		battle_player_ary: list(EnemyPlayerInfo),
	},
);

/** The list of enemy teams is complete. */
export const S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END = ppclass(
	Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END,
	{
		city_id: DT_INT,
	},
);

/** Result of a country war: score and cities held of each country, the role's own score and rank. */
export const S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO,
	{
		country_num: size(DT_SHORT),
		country_ary: list(CountryReportInfo),
		cur_integral: DT_INT,
		rank: DT_INT,
	},
);

/**
 * Result 0: fought, any other value: refused; own score and life, opp_life the enemy's life; history holds
 * the fight.
 */
export const S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM = ppclass(
	Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM,
	{
		result: DT_CHAR,
		cur_integral: DT_INT,
		life: DT_INT,
		opp_life: DT_INT,
		count: size(DT_SHORT),
		history: list(FightHistoryInfo),
	},
);

/** The role was attacked: own score and life, opp_life the attacker's life; history holds the fight. */
export const S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM = ppclass(
	Protocol.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM,
	{
		cur_integral: DT_INT,
		life: DT_INT,
		opp_life: DT_INT,
		count: size(DT_SHORT),
		history: list(FightHistoryInfo),
	},
);

/** Result 0: the wall of city_id was attacked, above 0: refused; own score and life. */
export const S_2_C_NEWWORLD_ATTACK_WALL = ppclass(
	Protocol.S_2_C_NEWWORLD_ATTACK_WALL,
	{
		result: DT_CHAR,
		cur_integral: DT_INT,
		life: DT_INT,
		city_id: DT_INT,
	},
);

/** The next fights, oldest first; any number of these records; report_id all zeros when nobody was fought. */
export const S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN = ppclass(
	Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN,
	{
		count: size(DT_SHORT),
		history_ary: list(FightHistoryInfo),
	},
);

/** The fight history is complete. */
export const S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END = ppclass(
	Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END,
	{},
);

/** The war has changed its state: 0 none, 1 getting ready, 2 fighting, 3 recuperation; pushed to all. */
export const S_2_C_NEWWORLD_COUNTRY_WAR_STATUS = ppclass(
	Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS,
	{
		war_status: DT_CHAR,
	},
);

/** War scores of the three countries. */
export const S_2_C_NEWWORLD_COUNTRY_SCORE_INFO = ppclass(
	Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO,
	{
		shuScore: DT_INT,
		wuScore: DT_INT,
		weiScore: DT_INT,
	},
);
