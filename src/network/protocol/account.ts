import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_SHORT,
	DT_UINT,
	DT_ULONGLONG,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const AccountInfo = nested({
	server_id_len: size(DT_USHORT),
	server_id: text(Protocol.MAX_PEER_ID_LEN),
	acc_id: DT_ULONGLONG,
	name_len: size(DT_USHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	country_id: DT_CHAR,
	level: DT_SHORT,
	soul: DT_UINT,
	prestige: DT_UINT,
	vip_level: DT_SHORT,
	gold: DT_UINT,
	power: DT_INT,
	is_default: DT_CHAR,
});

/** Log in to the game server with the account's name and a ticket of 32 hexadecimal characters. */
export const C_2_S_LOGIN = ppclass(
	Protocol.C_2_S_LOGIN,
	{
		acc_id: DT_LONGLONG,
		name_len: size(DT_SHORT),
		loginname: text(Protocol.MAX_LOGIN_NAME_LEN),
		server_id_len: size(DT_SHORT),
		server_id: text(Protocol.MAX_PEER_ID_LEN),
		source_len: size(DT_SHORT),
		source: text(Protocol.MAX_SOURCE_LEN),
		timestamp: DT_UINT,
		unique_id_len: size(DT_USHORT),
		unique_id: text(Protocol.MAX_UNIQUE_ID_LEN),
		fcm: DT_CHAR,
		ticket: list(DT_CHAR, Protocol.MD5_LEN),
		version: DT_INT,
	},
	[Protocol.S_2_C_LOGIN_RESULT],
);

/** Log out; the server closes the socket, and the client goes on only then. */
export const C_2_S_LOGOUT = remark(Protocol.C_2_S_LOGOUT, {});

/** Ask for all roles of the account on this server. */
export const Protocol_C2S_LoadMultiAccount = query(
	Protocol.C_2_S_LOAD_MULTI_ACCOUNT,
	{},
	[Protocol.S_2_C_ACCOUNT_MULTI_INFO],
);

/** The account's roles on this server; is_default 1 marks the standard one. */
export const Protocol_S2C_AccountMultiInfo = ppclass(
	Protocol.S_2_C_ACCOUNT_MULTI_INFO,
	{
		count: size(DT_USHORT),
		account_info: list(AccountInfo),
	},
);

/** Make a role the standard one of the account. */
export const Protocol_C2S_UpdateDefaultAccount = ppclass(
	Protocol.C_2_S_UPDATE_DEFAULT_ACCOUNT,
	{
		name_len: size(DT_USHORT),
		name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	},
	[Protocol.S_2_C_UPDATE_DEFAULT_ACCOUNT],
);

/** Answer to the choice of a standard role; the client then loads the list again. */
export const Protocol_S2C_UpdateDefaultAccount = ppclass(
	Protocol.S_2_C_UPDATE_DEFAULT_ACCOUNT,
	{
		ret: DT_CHAR,
	},
);

/** Enter the game with the named role. */
export const Protocol_C2S_EnterGame = ppclass(
	Protocol.C_2_S_ENTER_GAME,
	{
		name_len: size(DT_USHORT),
		name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	},
	[Protocol.S_2_C_ENTER_GAME],
);

/** Role entry: ret 0 entered, anything else refused. */
export const Protocol_S2C_EnterGame = ppclass(Protocol.S_2_C_ENTER_GAME, {
	ret: DT_CHAR,
});

/** Create a role: name, country (0 lets chance choose) and appearance, always 0. */
export const C_2_S_ACCOUNT_CREATE = ppclass(
	Protocol.C_2_S_ACCOUNT_CREATE,
	{
		name_len: size(DT_SHORT),
		name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
		country_id: DT_INT,
		appearance_id: DT_CHAR,
	},
	[Protocol.S_2_C_ACCOUNT_CREATE],
);

/** Draw a free random role name, each time another one. */
export const C_2_S_RAND_NAME = ppclass(Protocol.C_2_S_RAND_NAME, {}, [
	Protocol.S_2_C_RAND_NAME,
]);

/**
 * Ask for everything about the role; the server pushes its state in this order, empty state too, and one
 * message for each activity, contest and the like: nothing asks for most of these, and what the client held
 * before stays until it is overwritten; the last one follows the answers to the client's load requests.
 */
export const C_2_S_LOAD_CHAR_INFO = query(Protocol.C_2_S_LOAD_CHAR_INFO, {}, [
	Protocol.S_2_C_CITY_INFOS,
	Protocol.S_2_C_CITY_BUILD_TIME,
	Protocol.S_2_C_MAIN_CITY_LOCK,
	Protocol.S_2_C_CHAR_INFO,
	Protocol.S_2_C_ACCOUNT_INFO,
	Protocol.S_2_C_PROMPT_INFO,
	Protocol.S_2_C_BUY_VIP_REWARD_GIFT,
	Protocol.S_2_C_MODITY_ACCNAME_COST,
	Protocol.S_2_C_INSTRUCTOR,
	Protocol.S_2_C_CHAR_TIMELIST_INFO,
	Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO,
	Protocol.S_2_C_UPDATE_RES_NUMS,
	Protocol.S_2_C_RESOURCES_INFO,
	Protocol.S_2_C_MATERIALS_COUNT,
	Protocol.S_2_C_MATERIALS_DEITYSTONES_INFO,
	Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO,
	Protocol.S_2_C_LOAD_WALLET_INFO,
	Protocol.S_2_C_GAME_CONFIG,
	Protocol.S_2_C_MASTER_SEND_IMG,
	Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST,
	Protocol.S_2_C_TAVERN_FREE_EXPIRE_TIME,
	Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
	Protocol.S_2_C_PURPLE_GENERAL_FUNCTION,
	Protocol.S_2_C_SUPREMACY_SKILL_STAT,
	Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO,
	Protocol.S_2_C_ASSISTANT_SETTING,
	Protocol.S_2_C_ATHLETICS_STATUS,
	Protocol.S_2_C_COMPETITION_STATUS,
	Protocol.S_2_C_COMPETITION_AUTOSIGNUP_INFO,
	Protocol.S_2_C_UPDATE_CHALLENGE_CUP,
	Protocol.S_2_C_EIGHT_TROOS_ENTRY,
	Protocol.S_2_C_HAS_APPLYED_MUTI_BATTLE,
	Protocol.S_2_C_MUTI_NPC_ATTACK_INFO,
	Protocol.S_2_C_KING_LARGESS,
	Protocol.S_2_C_ACTIVITY_VIP_BUTLER,
	Protocol.S_2_C_ACTIVITY_DAY,
	Protocol.S_2_C_FESTIVAL_STAT,
	Protocol.S_2_C_PAY_ACTIVITY_STATE,
	Protocol.S_2_C_ONLINE_REWARD_INDEX,
	Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO,
	Protocol.S_2_C_BACK_ACTIVITY_EVENT_INFO,
	Protocol.S_2_C_GlOBAL_COMPENSATION_INFO,
	Protocol.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM,
	Protocol.S_2_C_UPDATE_GAMETIME,
	Protocol.S_2_C_CHAR_LOAD_END,
]);

/** Rename the role; costs gold after the first time. */
export const C_2_S_MODITY_ACCOUNT_NAME = ppclass(
	Protocol.C_2_S_MODITY_ACCOUNT_NAME,
	{
		name_len: size(DT_USHORT),
		name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	},
	[Protocol.S_2_C_MODITY_ACCOUNT_NAME],
);

/** Use up the cash gift: it counts as paid gold towards the VIP level. */
export const C_2_S_USE_CASH_GIFT = ppclass(Protocol.C_2_S_USE_CASH_GIFT, {}, [
	Protocol.S_2_C_RESOURCES_INFO,
	Protocol.S_2_C_USE_CASH_GIFT,
]);

/** State of the gate server; nobody listens. */
export const S_2_C_GATE_STATE = ppclass(Protocol.S_2_C_GATE_STATE, {
	state: DT_CHAR,
	key: DT_LONGLONG,
});

/**
 * Log-in result: result 0 success, 5 registration closed, else failure; is_new 0 no role yet, 2 choose
 * among roles, else enter as name.
 */
export const S_2_C_LOGIN_RESULT = ppclass(Protocol.S_2_C_LOGIN_RESULT, {
	result: DT_CHAR,
	is_new: DT_CHAR,
	name_len: size(DT_SHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
});

/** Role creation: ret 1 created, 2 name taken, 0 failed. */
export const S_2_C_ACCOUNT_CREATE = ppclass(Protocol.S_2_C_ACCOUNT_CREATE, {
	ret: DT_CHAR,
	country_id: DT_INT,
});

/** A free random role name. */
export const S_2_C_RAND_NAME = ppclass(Protocol.S_2_C_RAND_NAME, {
	name_len: size(DT_SHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
});

/** Account record: role name, paid gold, VIP level and creation time; also pushed when one changes. */
export const Protocol_S2C_AccountInfo = news(Protocol.S_2_C_ACCOUNT_INFO, {
	acc_name_len: size(DT_USHORT),
	acc_name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	golden: DT_UINT,
	vip_level: DT_CHAR,
	create_time: DT_INT,
});

/** Gold price of the next rename; 0 while the first one is free. */
export const S_2_C_MODITY_ACCNAME_COST = ppclass(
	Protocol.S_2_C_MODITY_ACCNAME_COST,
	{
		cost: DT_INT,
	},
);

/** Rename: ret 1 done (the client logs out), anything else refused. */
export const S_2_C_MODITY_ACCOUNT_NAME = ppclass(
	Protocol.S_2_C_MODITY_ACCOUNT_NAME,
	{
		ret: DT_CHAR,
	},
);

/** Cash gift used: paid gold and VIP level afterwards. */
export const Protocol_S2C_UseCashGift = ppclass(Protocol.S_2_C_USE_CASH_GIFT, {
	cashGift: DT_INT,
	vip: DT_INT,
});

/** Counts of fifteen rare goods; pushed at arrival and whenever one changes. */
export const Protocol_S2C_ResourcesInfo = news(Protocol.S_2_C_RESOURCES_INFO, {
	cashGift: DT_INT,
	rewardBook: DT_INT,
	yuanDan: DT_INT,
	cloth: DT_INT,
	snowLotus: DT_INT,
	ganoderma: DT_INT,
	polygonumMultiflorum: DT_INT,
	weaponstone: DT_INT,
	appointToken: DT_INT,
	jiuXi: DT_INT,
	tigerAmulet: DT_INT,
	blueLotus_num: DT_INT,
	flatPeach_num: DT_INT,
	ginsengFruit_num: DT_INT,
	soulJade: DT_INT,
});
