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
	object,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const ArenaPlayerIdInfo = nested({
	server_id_len: size(DT_USHORT),
	server_id: text(),
	acc_id: DT_LONGLONG,
	acc_name_len: size(DT_USHORT),
	acc_name: text(),
});

export const ArenaRivalInfo = nested({
	id: object(ArenaPlayerIdInfo),
	img_type: DT_INT,
	img_id: DT_INT,
	level: DT_INT,
	rank: DT_INT,
	power: DT_INT,
	country: DT_INT,
});

export const ArenaBattleInfo = nested({
	atk_acc_id: DT_LONGLONG,
	atk_name_len: size(DT_USHORT),
	atk_name: text(),
	atk_rank: DT_INT,
	def_name_len: size(DT_USHORT),
	def_name: text(),
	def_rank: DT_INT,
	is_win: DT_CHAR,
	battle_time: DT_UINT,
	general_report_id: DT_REPORT,
	player_report_id: DT_REPORT,
});

export const ArenaAchievementInfo = nested({
	type: DT_INT,
	ach_id: DT_INT,
	state: DT_CHAR,
});

/** Ask for the role's arena data; the list of top battles comes with it. */
export const C_2_S_ENTER_ATHLETICS = query(Protocol.C_2_S_ENTER_ATHLETICS, {}, [
	Protocol.S_2_C_ENTER_ATHLETICS,
	Protocol.S_2_C_ATHLETICS_BATTLE_SAVE_LIST,
]);

/** Ask for new rivals; also sent by itself after every challenge. */
export const C_2_S_ATHLETICS_CHANGE_PLAYER = ppclass(
	Protocol.C_2_S_ATHLETICS_CHANGE_PLAYER,
	{},
	[Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER],
);

/** Challenge a rival; the fields are those of the rival's id record, sent back as received. */
export const C_2_S_ATHLETICS_CHALLENGE_PLAYER = ppclass(
	Protocol.C_2_S_ATHLETICS_CHALLENGE_PLAYER,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(),
		acc_id: DT_LONGLONG,
		acc_name_len: size(DT_USHORT),
		acc_name: text(),
	},
	[
		Protocol.S_2_C_ATHLETICS_CHALLENGE_PLAYER,
		Protocol.S_2_C_ATHLETICS_BATTLE_DATA,
	],
);

/** Buy one more challenge for 10 gold times the number of the purchase today, at most 50. */
export const C_2_S_ATHLETICS_BUY_TIMES = ppclass(
	Protocol.C_2_S_ATHLETICS_BUY_TIMES,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ATHLETICS_BUY_TIMES],
);

/** End the challenge cooldown for 10 gold. */
export const C_2_S_ATHLETICS_COOL_DOWN = ppclass(
	Protocol.C_2_S_ATHLETICS_COOL_DOWN,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ATHLETICS_COOL_DOWN],
);

/** Make a general the role's arena fighter; general_id 0 leaves the arena without one. */
export const C_2_S_ATHLETICS_SAVE = ppclass(
	Protocol.C_2_S_ATHLETICS_SAVE,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_ATHLETICS_SAVE],
);

/** Draw the first of the waiting ranking rewards. */
export const C_2_S_ATHLETICS_DRAW_REWARD = ppclass(
	Protocol.C_2_S_ATHLETICS_DRAW_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ATHLETICS_DRAW_REWARD],
);

/** Ask for the server time, which restarts both arena countdowns. */
export const C_2_S_ATHLETICS_GET_SERVER_TIME = query(
	Protocol.C_2_S_ATHLETICS_GET_SERVER_TIME,
	{},
	[Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME],
);

/** Ask for the ranking rewards waiting to be drawn. */
export const C_2_S_ATHLETICS_VIEW_REWARD = query(
	Protocol.C_2_S_ATHLETICS_VIEW_REWARD,
	{},
	[Protocol.S_2_C_ATHLETICS_VIEW_REWARD],
);

/** Ask for the reward tables by rank. */
export const C_2_S_ATHLETICS_GET_CONFIG = query(
	Protocol.C_2_S_ATHLETICS_GET_CONFIG,
	{},
	[Protocol.S_2_C_GET_ATHLETICS_CONFIG],
);

/** Ask for arena points and exchange count; one request for both editions. */
export const C_2_S_ATHLETICS_GET_INTEGRAL = query(
	Protocol.C_2_S_ATHLETICS_GET_INTEGRAL,
	{},
	[Protocol.S_2_C_ATHLETICS_GET_INTEGRAL],
);

/** Ask for the arena achievements; one request for both editions. */
export const C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO = query(
	Protocol.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO,
	{},
	[Protocol.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO],
);

/** Cross-server edition: ask for the role's arena data; the list of top battles comes with it. */
export const C_2_S_ENTER_CROSS_SERVER_ATHLETICS = query(
	Protocol.C_2_S_ENTER_CROSS_SERVER_ATHLETICS,
	{},
	[Protocol.S_2_C_ENTER_ATHLETICS, Protocol.S_2_C_ATHLETICS_BATTLE_SAVE_LIST],
);

/** Cross-server edition: ask for new rivals; also sent by itself after every challenge. */
export const C_2_S_CROSS_SERVER_ATHLETICS_CHANGE_PLAYER = ppclass(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_CHANGE_PLAYER,
	{},
	[Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER],
);

/**
 * Cross-server edition: challenge a rival; the fields are those of the rival's id record, sent back as
 * received.
 */
export const C_2_S_CROSS_SERVER_ATHLETICS_CHALLENGE_PLAYER = ppclass(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_CHALLENGE_PLAYER,
	{
		server_id_len: size(DT_USHORT),
		server_id: text(),
		acc_id: DT_LONGLONG,
		acc_name_len: size(DT_USHORT),
		acc_name: text(),
	},
	[
		Protocol.S_2_C_ATHLETICS_CHALLENGE_PLAYER,
		Protocol.S_2_C_ATHLETICS_BATTLE_DATA,
	],
);

/**
 * Cross-server edition: buy one more challenge for 10 gold times the number of the purchase today, at most
 * 50.
 */
export const C_2_S_CROSS_SERVER_ATHLETICS_BUY_TIMES = ppclass(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_BUY_TIMES,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ATHLETICS_BUY_TIMES],
);

/** Cross-server edition: end the challenge cooldown for 10 gold. */
export const C_2_S_CROSS_SERVER_ATHLETICS_COOL_DOWN = ppclass(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_COOL_DOWN,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ATHLETICS_COOL_DOWN],
);

/** Cross-server edition: make a general the role's arena fighter; general_id 0 leaves the arena without one. */
export const C_2_S_CROSS_SERVER_ATHLETICS_SAVE = ppclass(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_SAVE,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_ATHLETICS_SAVE],
);

/** Cross-server edition: draw the first of the waiting ranking rewards. */
export const C_2_S_CROSS_SERVER_ATHLETICS_DRAW_REWARD = ppclass(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_DRAW_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ATHLETICS_DRAW_REWARD],
);

/** Cross-server edition: ask for the server time, which restarts both arena countdowns. */
export const C_2_S_CROSS_SERVER_ATHLETICS_GET_SERVER_TIME = query(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_GET_SERVER_TIME,
	{},
	[Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME],
);

/** Cross-server edition: ask for the ranking rewards waiting to be drawn. */
export const C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD = query(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD,
	{},
	[Protocol.S_2_C_ATHLETICS_VIEW_REWARD],
);

/** Cross-server edition: ask for the reward tables by rank. */
export const C_2_S_CROSS_SERVER_ATHLETICS_GET_CONFIG = query(
	Protocol.C_2_S_CROSS_SERVER_ATHLETICS_GET_CONFIG,
	{},
	[Protocol.S_2_C_GET_ATHLETICS_CONFIG],
);

/**
 * The role's arena data: challenges used and bought today, cd_time the second at which the cooldown ends (0
 * none), fight_general_id 0 none, at least 3 rivals, the role's own duels with the newest last (ranks as
 * before the duel, is_win 1 the attacker won).
 */
export const S_2_C_ENTER_ATHLETICS = ppclass(Protocol.S_2_C_ENTER_ATHLETICS, {
	rank: DT_INT,
	integral: DT_INT,
	challenge_times: DT_INT,
	buy_times: DT_INT,
	cd_time: DT_UINT,
	fight_general_id: DT_INT,
	challangers_num: size(DT_SHORT),
	challangers: list(ArenaRivalInfo),
	battles_num: size(DT_SHORT),
	battles: list(ArenaBattleInfo),
});

/** New rivals in the order shown; three are shown. */
export const S_2_C_ATHLETICS_CHANGE_PLAYER = ppclass(
	Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER,
	{
		challangers_num: size(DT_SHORT),
		challangers: list(ArenaRivalInfo),
	},
);

/** A challenge was taken: challenges used today and the second at which the new cooldown ends. */
export const S_2_C_ATHLETICS_CHALLENGE_PLAYER = ppclass(
	Protocol.S_2_C_ATHLETICS_CHALLENGE_PLAYER,
	{
		challenge_times: DT_INT,
		cd_time: DT_UINT,
	},
);

/** A challenge was bought: challenges now counted as used today; the cooldown ends too. */
export const S_2_C_ATHLETICS_BUY_TIMES = ppclass(
	Protocol.S_2_C_ATHLETICS_BUY_TIMES,
	{
		challenge_times: DT_INT,
	},
);

/** The challenge cooldown is over. */
export const S_2_C_ATHLETICS_COOL_DOWN = ppclass(
	Protocol.S_2_C_ATHLETICS_COOL_DOWN,
	{},
);

/**
 * The duel just fought and the role's new rank; the client replays it at once, so both reports must be
 * stored before.
 */
export const S_2_C_ATHLETICS_BATTLE_DATA = ppclass(
	Protocol.S_2_C_ATHLETICS_BATTLE_DATA,
	{
		rank: DT_INT,
		battle: object(ArenaBattleInfo),
	},
);

/** The general that now fights in the arena, 0 none. */
export const S_2_C_ATHLETICS_SAVE = ppclass(Protocol.S_2_C_ATHLETICS_SAVE, {
	general_id: DT_INT,
});

/** Res 1: the first waiting ranking reward was drawn; any other value: nothing happened. */
export const S_2_C_ATHLETICS_DRAW_REWARD = ppclass(
	Protocol.S_2_C_ATHLETICS_DRAW_REWARD,
	{
		res: DT_CHAR,
	},
);

/** Server time in seconds. */
export const S_2_C_ATHLETICS_GET_SERVER_TIME = ppclass(
	Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME,
	{
		server_time: DT_UINT,
	},
);

/**
 * Ranking rewards waiting, as text: entries by "#", each "rank,points:goods;goods", goods
 * "type,amount,flag" with flag 1 for times the main-city level; an empty text leaves the list as it was.
 */
export const S_2_C_ATHLETICS_VIEW_REWARD = ppclass(
	Protocol.S_2_C_ATHLETICS_VIEW_REWARD,
	{
		len: size(DT_USHORT),
		reward: text(),
	},
);

/**
 * JSON text {"reward": {rank 1 to 16: [[type, amount, flag], …]}, "integral": {rank 1 to 16: points}};
 * ranks above 16 use 16.
 */
export const S_2_C_GET_ATHLETICS_CONFIG = ppclass(
	Protocol.S_2_C_GET_ATHLETICS_CONFIG,
	{
		config_len: size(DT_USHORT),
		config: text(),
	},
);

/**
 * Pushed at arrival and on change for each edition: is_local 1 local, 0 cross-server; status 0 open, 1
 * closed; master_address is the host of its battle reports.
 */
export const S_2_C_ATHLETICS_STATUS = ppclass(Protocol.S_2_C_ATHLETICS_STATUS, {
	is_local: DT_CHAR,
	status: DT_CHAR,
	master_address_len: size(DT_USHORT),
	master_address: text(),
});

/** Arena points and how often the role has exchanged points. */
export const S_2_C_ATHLETICS_GET_INTEGRAL = ppclass(
	Protocol.S_2_C_ATHLETICS_GET_INTEGRAL,
	{
		exchange_times: DT_INT,
		integral: DT_INT,
	},
);

/**
 * Announced to all: a duel for one of the first three ranks, def_rank 1 to 3; makes a chat line, and an
 * open arena screen replays the duel.
 */
export const S_2_C_ATHLETICS_BATTLE_RESULT = ppclass(
	Protocol.S_2_C_ATHLETICS_BATTLE_RESULT,
	{
		battle: object(ArenaBattleInfo),
	},
);

/** The latest duels for the top ranks, newest first. */
export const S_2_C_ATHLETICS_BATTLE_SAVE_LIST = ppclass(
	Protocol.S_2_C_ATHLETICS_BATTLE_SAVE_LIST,
	{
		battles_num: size(DT_SHORT),
		battles: list(ArenaBattleInfo),
	},
);

/**
 * Arena achievements (state: open, finished or reward taken, as AchievementStatus) and the role's number of
 * arena battles.
 */
export const S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO = ppclass(
	Protocol.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO,
	{
		achievement_num: size(DT_SHORT),
		achievement_list: list(ArenaAchievementInfo),
		battle_count: DT_INT,
	},
);
