import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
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
	remark,
	size,
	text,
} from "./ProtocolBase";

export const TournamentPlayerInfo = nested({
	acc_id: DT_LONGLONG,
	name_len: size(DT_USHORT),
	name: text(),
	server_name_len: size(DT_USHORT),
	server_name: text(),
	country_id: DT_INT,
	img_type: DT_INT,
	img_id: DT_INT,
	level: DT_INT,
	power: DT_INT,
	rank: DT_INT,
	integral: DT_INT,
});

export const TournamentBattleInfo = nested({
	timestamp: DT_UINT,
	name_len: size(DT_USHORT),
	name: text(),
	server_name_len: size(DT_USHORT),
	server_name: text(),
	is_attack: DT_CHAR,
	is_win: DT_CHAR,
	integral: DT_INT,
	report_id: DT_REPORT,
});

export const TournamentFormationInfo = nested({
	index: DT_INT,
	general_id: DT_INT,
});

/** Ask for the season record. */
export const C_2_S_TOURNAMENT_LOAD = query(Protocol.C_2_S_TOURNAMENT_LOAD, {}, [
	Protocol.S_2_C_TOURNAMENT_LOAD,
]);

/**
 * Look for an opponent and fight; the start button stays off until the battle or a new season record comes,
 * however long that takes.
 */
export const C_2_S_TOURNAMENT_ENTER_MATCH = remark(
	Protocol.C_2_S_TOURNAMENT_ENTER_MATCH,
	{},
	[
		Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT,
		Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY,
	],
);

/** Ask for the saved formation, is_attack 1 attack, 0 defence; no screen sends it. */
export const C_2_S_TOURNAMENT_MY_FORMATION = query(
	Protocol.C_2_S_TOURNAMENT_MY_FORMATION,
	{
		is_attack: DT_CHAR,
	},
	[Protocol.S_2_C_TOURNAMENT_UPDATE_FORMATION],
);

/** Replace the saved formation, is_attack 1 attack, 0 defence; no screen sends it. */
export const C_2_S_TOURNAMENT_UPDATE_FORMATION = ppclass(
	Protocol.C_2_S_TOURNAMENT_UPDATE_FORMATION,
	{
		is_attack: DT_CHAR,
		formation_num: size(DT_SHORT),
		formation: list(TournamentFormationInfo),
	},
	[Protocol.S_2_C_TOURNAMENT_UPDATE_FORMATION],
);

/** Stop looking for an opponent; no screen sends it. */
export const C_2_S_TOURNAMENT_CANCEL_MATCH = ppclass(
	Protocol.C_2_S_TOURNAMENT_CANCEL_MATCH,
	{},
	[Protocol.S_2_C_TOURNAMENT_CANCEL_MATCH],
);

/** Keep the default formation for the tournament, is_attack 1 attack, 0 defence. */
export const C_2_S_TOURNAMENT_SAVE_FORMATION = ppclass(
	Protocol.C_2_S_TOURNAMENT_SAVE_FORMATION,
	{
		is_attack: DT_CHAR,
	},
	[Protocol.S_2_C_TOURNAMENT_SAVE_FORMATION],
);

/** Ask for the rank list. */
export const C_2_S_TOURNAMENT_LOAD_RANK = query(
	Protocol.C_2_S_TOURNAMENT_LOAD_RANK,
	{},
	[
		Protocol.S_2_C_TOURNAMENT_LOAD_RANK_BEGIN,
		Protocol.S_2_C_TOURNAMENT_LOAD_RANK,
		Protocol.S_2_C_TOURNAMENT_LOAD_RANK_END,
	],
);

/** Ask for the role's battle log. */
export const C_2_S_TOURNAMENT_LOAD_LOG = query(
	Protocol.C_2_S_TOURNAMENT_LOAD_LOG,
	{},
	[Protocol.S_2_C_TOURNAMENT_LOAD_LOG],
);

/** Draw a match reward by its ident. */
export const C_2_S_TOURNAMENT_DRAW_REWARD = ppclass(
	Protocol.C_2_S_TOURNAMENT_DRAW_REWARD,
	{
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_TOURNAMENT_DRAW_REWARD,
	],
);

/** Draw a grade reward; integral is the highest points of the grade. */
export const C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD = ppclass(
	Protocol.C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD,
	{
		integral: DT_INT,
	},
	[
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD,
	],
);

/** Ask which grade rewards are drawn. */
export const C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO = query(
	Protocol.C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO,
	{},
	[Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO],
);

/**
 * Season record: matches run from a day until 8400 seconds before start_time (0 no season); points now and
 * at most, credit earned, rank, battles won and fought, draw_index the idents of the match rewards drawn.
 */
export const S_2_C_TOURNAMENT_LOAD = ppclass(Protocol.S_2_C_TOURNAMENT_LOAD, {
	start_time: DT_UINT,
	cur_integral: DT_INT,
	max_integral: DT_INT,
	cur_credit: DT_INT,
	rank: DT_INT,
	win_num: DT_INT,
	battle_num: DT_INT,
	draw_index_num: size(DT_SHORT),
	draw_index: list(DT_INT),
});

/** The search for an opponent has begun; no screen listens. */
export const S_2_C_TOURNAMENT_ENTER_MATCH = ppclass(
	Protocol.S_2_C_TOURNAMENT_ENTER_MATCH,
	{
		ret: DT_CHAR,
	},
);

/** An opponent was found; no screen needs it, as the battle result names both. */
export const S_2_C_TOURNAMENT_MATCH_NOTIFY = news(
	Protocol.S_2_C_TOURNAMENT_MATCH_NOTIFY,
	{
		player: object(TournamentPlayerInfo),
	},
);

/**
 * The matched battle: ret 0 or 1 it is played, above 1 refused; the report must be stored before at
 * report_address; the role attacks when atk_player carries its account id.
 */
export const S_2_C_TOURNAMENT_BATTLE_RESULT = ppclass(
	Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT,
	{
		ret: DT_CHAR,
		report_id: DT_REPORT,
		report_address_len: size(DT_USHORT),
		report_address: text(),
		atk_player: object(TournamentPlayerInfo),
		def_player: object(TournamentPlayerInfo),
	},
);

/**
 * New standing after a battle: points, credit, battles won and fought; also pushed to a role that was
 * attacked.
 */
export const S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY = news(
	Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY,
	{
		cur_integral: DT_INT,
		cur_credit: DT_INT,
		win_num: DT_INT,
		battle_num: DT_INT,
	},
);

/** A saved formation: index the slot 1 to 9, general_id the general; no screen needs it. */
export const S_2_C_TOURNAMENT_UPDATE_FORMATION = ppclass(
	Protocol.S_2_C_TOURNAMENT_UPDATE_FORMATION,
	{
		is_attack: DT_CHAR,
		formation_num: size(DT_SHORT),
		formation: list(TournamentFormationInfo),
	},
);

/** The search for an opponent has ended; ret 0 stopped; no screen needs it. */
export const S_2_C_TOURNAMENT_CANCEL_MATCH = ppclass(
	Protocol.S_2_C_TOURNAMENT_CANCEL_MATCH,
	{
		ret: DT_CHAR,
	},
);

/** The formation is kept, is_attack as sent; only answer a save that was done. */
export const S_2_C_TOURNAMENT_SAVE_FORMATION = ppclass(
	Protocol.S_2_C_TOURNAMENT_SAVE_FORMATION,
	{
		is_attack: DT_CHAR,
	},
);

/** The rank list follows; empties it. */
export const S_2_C_TOURNAMENT_LOAD_RANK_BEGIN = ppclass(
	Protocol.S_2_C_TOURNAMENT_LOAD_RANK_BEGIN,
	{},
);

/** The next players of the rank list, best first; any number of these records. */
export const S_2_C_TOURNAMENT_LOAD_RANK = ppclass(
	Protocol.S_2_C_TOURNAMENT_LOAD_RANK,
	{
		players_num: size(DT_SHORT),
		players: list(TournamentPlayerInfo),
	},
);

/** The rank list is complete; the role's own rank, 0 none. */
export const S_2_C_TOURNAMENT_LOAD_RANK_END = ppclass(
	Protocol.S_2_C_TOURNAMENT_LOAD_RANK_END,
	{
		my_rank: DT_INT,
	},
);

/**
 * The role's battles: opponent (an entry without a name is not shown), is_attack 1 the role attacked,
 * is_win 1 it won, integral points won or lost; report_address the host of all the reports.
 */
export const S_2_C_TOURNAMENT_LOAD_LOG = ppclass(
	Protocol.S_2_C_TOURNAMENT_LOAD_LOG,
	{
		battles_num: size(DT_SHORT),
		battles: list(TournamentBattleInfo),
		report_address_len: size(DT_USHORT),
		report_address: text(),
	},
);

/** Pushed when a season begins or ends: state 1 running, 0 closed; no screen listens. */
export const S_2_C_TOURNAMENT_STATE_NOTIFY = news(
	Protocol.S_2_C_TOURNAMENT_STATE_NOTIFY,
	{
		state: DT_CHAR,
		start_time: DT_UINT,
	},
);

/** Match reward drawn; answered only when it was, ident never 0. */
export const S_2_C_TOURNAMENT_DRAW_REWARD = ppclass(
	Protocol.S_2_C_TOURNAMENT_DRAW_REWARD,
	{
		ident: DT_INT,
	},
);

/** Grade reward drawn; answered only when it was, integral as sent. */
export const S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD = ppclass(
	Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD,
	{
		integral: DT_INT,
	},
);

/** Grade rewards drawn: the highest points of each grade. */
export const S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO = ppclass(
	Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO,
	{
		draw_index_num: size(DT_SHORT),
		draw_index: list(DT_INT),
	},
);
