import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_MONEY,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	remark,
	result,
	size,
	text,
} from "./ProtocolBase";

export const BackEventInfo = nested({
	ident: DT_INT,
	count: DT_INT,
	is_draw: DT_CHAR,
});

export const TowerRankInfo = nested({
	curPassNo: DT_INT,
	playerName_len: size(DT_USHORT),
	playerName: text(),
	countryId: DT_INT,
});

export const VitalityItemInfo = nested({
	id: DT_INT,
	num: DT_INT,
});

export const SevenTaskInfo = nested({
	task_id: DT_INT,
	num: DT_INT,
	reward_status: DT_CHAR,
});

/**
 * The role's character record, pushed at arrival after the buildings; the client then sends its load
 * requests; gf_item_id and comp_item_id are database ids of solo weapons (0 empty slot), counterpart_loc
 * the ids of passed campaigns, income_find_state a bit set (bit 0 on, bit k set: kind k not offered),
 * has_free_change_name 1: the next rename costs gold, else it is free.
 */
export const S_2_C_CHAR_INFO = ppclass(Protocol.S_2_C_CHAR_INFO, {
	accid: DT_LONGLONG,
	country_id: DT_INT,
	point_level: DT_INT,
	gf_item_id: list(DT_UINT, Protocol.MAX_GF_ITEM_COUNT),
	comp_item_id: list(DT_UINT, Protocol.MAX_COMP_ITEM_COUNT),
	corps_id: DT_INT,
	corps_stat: DT_CHAR,
	corps_contribute: DT_INT,
	money: DT_MONEY,
	vip_level: DT_INT,
	golden_coins: DT_UINT,
	city_defense_battle_credit: DT_INT,
	has_free_change_name: DT_CHAR,
	military_order: DT_INT,
	world_area_id: DT_INT,
	area_id: DT_INT,
	prestige: DT_UINT,
	soul: DT_UINT,
	food: DT_UINT,
	farmland_harvest_num: DT_INT,
	geste: DT_INT,
	train_nums: DT_INT,
	insignia_num: DT_INT,
	extreme_vip_time: DT_UINT,
	init_general_id: DT_INT,
	general_nums_max: DT_INT,
	income_find_state: DT_INT,
	tavern_talk_nums: DT_INT,
	counts: size(DT_SHORT),
	counterpart_loc: list(DT_INT),
	current_instance_id: DT_INT,
	current_sea_instance_id: DT_INT,
	navy_level: DT_INT,
	warehouse_num: DT_INT,
	used_warehouse_num: DT_INT,
	buy_military_times: DT_INT,
	soldier_num: DT_INT,
	silver_cross: DT_INT,
	plunder_nums: DT_INT,
	vip_reward_level: DT_INT,
});

/**
 * Seconds left of each of the role's 27 cool-downs, 0 for none; pushed at arrival and whenever one of them
 * starts.
 */
export const S_2_C_CHAR_TIMELIST_INFO = news(
	Protocol.S_2_C_CHAR_TIMELIST_INFO,
	{
		fight_time: DT_INT,
		collect_time: DT_INT,
		tech_time: DT_INT,
		sudden_flight_time: DT_INT,
		intersify_cd_time: DT_INT,
		appoint_cd_time: DT_INT,
		spin_cd_time: DT_INT,
		move_house_cd_time: DT_INT,
		join_crops_cd_time: DT_INT,
		draft_cd_time: DT_INT,
		battle_protect_cd_time: DT_INT,
		geste_to_prestige_cd_time: DT_INT,
		city_farm_cd_time: DT_INT,
		invest_cd_time: DT_INT,
		world_res_gains_cd: DT_INT,
		plunder_cd_time: DT_INT,
		dare_chall_cd_time: DT_INT,
		plunder_war_cd_time: DT_INT,
		join_super_member_cd_time: DT_INT,
		rob_cd_time: DT_INT,
		be_robbed_cd_time: DT_INT,
		accelerate_cd_time: DT_INT,
		pirate_aggress_cd_time: DT_INT,
		pirate_aggress_fix_cd_time: DT_INT,
		bosom_friend_cd_time: DT_INT,
		auto_join_muti_battle_cd_time: DT_INT,
		travel_cd_time: DT_INT,
	},
);

/**
 * Arrival is complete; the client turns the record into the welcome line of the chat: msg_type 0 is the
 * system channel, playerNameLen 0 a line without a player.
 */
export const S_2_C_CHAR_LOAD_END = ppclass(Protocol.S_2_C_CHAR_LOAD_END, {
	msg_type: DT_INT,
	playerNameLen: DT_USHORT,
});

/** Whether the role is an instructor (not 0), who may write to everyone below level 40. */
export const S_2_C_INSTRUCTOR = ppclass(Protocol.S_2_C_INSTRUCTOR, {
	isInstructor: DT_CHAR,
});

/** End a running cool-down for gold; cd_type is the kind, index the build queue (0 for every other kind). */
export const C_2_S_DELETE_CD_TIME = ppclass(
	Protocol.C_2_S_DELETE_CD_TIME,
	{
		cd_type: DT_INT,
		index: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_DELETE_CD_TIME],
);

/**
 * Result 0: the cool-down of cd_type (for build queues: the queue index) is over; any other result changes
 * nothing.
 */
export const S_2_C_DELETE_CD_TIME = ppclass(Protocol.S_2_C_DELETE_CD_TIME, {
	result: result(DT_CHAR),
	cd_type: DT_INT,
	index: DT_INT,
});

/**
 * Prestige experience (it gives the officer rank), prestige points and the idents of the prestige generals
 * already recruited; fight power waits for the first one.
 */
export const S_2_C_BATTLE_PROTECT_PRESTIGE_INFO = news(
	Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO,
	{
		exp: DT_INT,
		point: DT_INT,
		recruits_count: size(DT_SHORT),
		recruits: list(DT_INT),
	},
);

/** Red point of one kind: value 1 on, 0 off. */
export const S_2_C_PROMPT_POINT_UPDATE = news(
	Protocol.S_2_C_PROMPT_POINT_UPDATE,
	{
		promptType: DT_INT,
		value: DT_CHAR,
	},
);

/** Store the role's settings text (JSON) whole; it is not answered. */
export const C_2_S_GAME_CONFIG = remark(Protocol.C_2_S_GAME_CONFIG, {
	config_len: size(DT_USHORT),
	config_info: text(),
});

/** The role's stored settings text (JSON, empty when none), pushed at every arrival. */
export const S_2_C_GAME_CONFIG = ppclass(Protocol.S_2_C_GAME_CONFIG, {
	config_len: size(DT_USHORT),
	config_info: text(),
});

/**
 * Trials tower: free rushes left, highest floor passed and the ranking with floor, name and country (1 to
 * 3).
 */
export const S_2_C_LOAD_TRIALS_TOWER_INFO = ppclass(
	Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO,
	{
		leftfreeRushNum: DT_INT,
		curMaxLayerNo: DT_INT,
		rankCount: size(DT_SHORT),
		rankInfo: list(TowerRankInfo),
	},
);

/**
 * Daily liveness: points, claimed chests (bit k for chest k + 1), check-in open (1), check-ins made, double
 * reward on (1), unix time of the daily reset, national war on (1), and the progress of each task (num -1:
 * reward claimed).
 */
export const S_2_C_VITALITY_INFO = ppclass(Protocol.S_2_C_VITALITY_INFO, {
	credit: DT_INT,
	rewardTaken: DT_INT,
	needCheckin: DT_CHAR,
	checkinDays: DT_INT,
	selectDouble: DT_CHAR,
	resetTime: DT_UINT,
	inNationalWar: DT_CHAR,
	itemNumber: size(DT_SHORT),
	VitalityItem: list(VitalityItemInfo),
});

/**
 * Returning-player event: progress and drawn flag of each task, unix end time, and the role level from
 * which the event shows.
 */
export const S_2_C_BACK_ACTIVITY_EVENT_INFO = ppclass(
	Protocol.S_2_C_BACK_ACTIVITY_EVENT_INFO,
	{
		count: size(DT_SHORT),
		backEvent: list(BackEventInfo),
		endTime: DT_UINT,
		limitLv: DT_INT,
	},
);

/**
 * State of the knock-out contest, pushed at arrival and at each change: stage (0 closed, 1 final to 8 first
 * round), contest of this server or cross-server, role signed up, first levels of the three zones, unix
 * times of the end of sign-up and of the stage's begin and end, sets of the stage, and the seconds that
 * ready, formation, rob, battle and rest take in a set.
 */
export const S_2_C_COMPETITION_STATUS = ppclass(
	Protocol.S_2_C_COMPETITION_STATUS,
	{
		status: DT_CHAR,
		isLocal: DT_CHAR,
		hasSignedup: DT_CHAR,
		matchLevel: list(DT_INT, 3),
		signUpEndTime: DT_UINT,
		startTime: DT_UINT,
		endTime: DT_UINT,
		maxRound: DT_INT,
		stageTimes: list(DT_INT, 5),
	},
);

/** Ask for the seven-day tasks. */
export const C_2_S_SEVEN_TASK_INFO = query(Protocol.C_2_S_SEVEN_TASK_INFO, {}, [
	Protocol.S_2_C_SEVEN_TASK_INFO,
]);

/** The seven-day tasks with progress and reward state (0 open, 1 done, 2 drawn). */
export const S_2_C_SEVEN_TASK_INFO = ppclass(Protocol.S_2_C_SEVEN_TASK_INFO, {
	task_count: size(DT_SHORT),
	task_ary: list(SevenTaskInfo),
});
