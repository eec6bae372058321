import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const WalletInfo = nested({
	reward_status: DT_CHAR,
	show_time: DT_INT,
});

export const WalletRewardInfo = nested({
	index: DT_INT,
	cost_type: DT_INT,
	value: DT_INT,
});

/** Comma-separated numbers; the first is the last VIP level that the player was shown; pushed at arrival. */
export const S_2_C_PROMPT_INFO = news(Protocol.S_2_C_PROMPT_INFO, {
	promptInfo_len: size(DT_USHORT),
	promptInfo: text(),
});

/** The player has now seen the present VIP level; it is not answered. */
export const C_2_S_VIEW_PROMPT = remark(Protocol.C_2_S_VIEW_PROMPT, {});

/** Index of the VIP butler's picture, below 0 for none. */
export const S_2_C_ACTIVITY_VIP_BUTLER = ppclass(
	Protocol.S_2_C_ACTIVITY_VIP_BUTLER,
	{
		gold: DT_INT,
	},
);

/** Buy the gift of a VIP level for gold. */
export const C_2_S_BUY_VIP_REWAES_GIFT = ppclass(
	Protocol.C_2_S_BUY_VIP_REWAES_GIFT,
	{
		vipLevel: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_BUY_VIP_REWARD_GIFT,
	],
);

/** VIP gifts bought so far as a bit set: bit n for the gift of VIP level n; also pushed at arrival. */
export const S_2_C_BUY_VIP_REWARD_GIFT = ppclass(
	Protocol.S_2_C_BUY_VIP_REWARD_GIFT,
	{
		rewardInfo: DT_UINT,
	},
);

/** Draw the reward of the VIP level reached. */
export const C_2_S_DRAW_VIP_REWARD = ppclass(
	Protocol.C_2_S_DRAW_VIP_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_DRAW_VIP_REWARD],
);

/** The VIP level whose reward was drawn. */
export const S_2_C_DRAW_VIP_REWARD = ppclass(Protocol.S_2_C_DRAW_VIP_REWARD, {
	vip_lv: DT_INT,
});

/** A compensation waits for the role until the unix time deadline; pushed at arrival. */
export const S_2_C_GlOBAL_COMPENSATION_INFO = ppclass(
	Protocol.S_2_C_GlOBAL_COMPENSATION_INFO,
	{
		deadline: DT_UINT,
	},
);

/** Draw the waiting compensation. */
export const C_2_S_GlOBAL_COMPENSATION_DRAW = ppclass(
	Protocol.C_2_S_GlOBAL_COMPENSATION_DRAW,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT,
		Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW,
	],
);

/** What the compensation gave, one count per kind of goods, 0 for none. */
export const S_2_C_GlOBAL_COMPENSATION_DRAW = ppclass(
	Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW,
	{
		silver: DT_INT,
		gold: DT_INT,
		order: DT_INT,
		geste: DT_INT,
		soul: DT_INT,
		jade: DT_INT,
		bun: DT_INT,
		meat: DT_INT,
		wine: DT_INT,
		purplejade: DT_INT,
		cityBattleCredit: DT_INT,
		insigniaNum: DT_INT,
		pear: DT_INT,
		newjade: DT_INT,
		censer: DT_INT,
		rewardorder: DT_INT,
		amber: DT_INT,
		sapphire: DT_INT,
		langyaJade: DT_INT,
	},
);

/** A compensation mail for everyone can be fetched under this id; the client asks for it at once. */
export const S_2_C_GLOBAL_MAIL_COMPENSATION_NOTICE = news(
	Protocol.S_2_C_GLOBAL_MAIL_COMPENSATION_NOTICE,
	{
		id: DT_LONGLONG,
	},
);

/** Fetch the compensation mail of a notice into the role's mail box. */
export const C_2_S_GET_GLOBAL_COMPENSATION_MAIL = ppclass(
	Protocol.C_2_S_GET_GLOBAL_COMPENSATION_MAIL,
	{
		id: DT_LONGLONG,
	},
	[Protocol.S_2_C_NEW_MAIL],
);

/**
 * Red envelopes of the main city: seconds online today and 8 envelopes, each with state (0 nothing, else
 * one of two kinds) and the online second from which it shows.
 */
export const S_2_C_LOAD_WALLET_INFO = news(Protocol.S_2_C_LOAD_WALLET_INFO, {
	daily_online_time: DT_INT,
	wallet: list(WalletInfo, 8),
});

/** Open a red envelope; index is its show_time. */
export const C_2_S_GET_WALLET_REWARD = ppclass(
	Protocol.C_2_S_GET_WALLET_REWARD,
	{
		index: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GET_WALLET_REWARD,
		Protocol.S_2_C_LOAD_WALLET_INFO,
	],
);

/** Goods of the opened envelopes by the show_time of each. */
export const S_2_C_GET_WALLET_REWARD = ppclass(
	Protocol.S_2_C_GET_WALLET_REWARD,
	{
		rewardCount: size(DT_SHORT),
		WalletReward: list(WalletRewardInfo),
	},
);

/** Whether the role may draw a largess of its country's king now (1 yes, 0 no). */
export const S_2_C_KING_LARGESS = ppclass(Protocol.S_2_C_KING_LARGESS, {
	state: DT_CHAR,
});

/** Draw the largess of the country's king. */
export const C_2_S_DRAW_LARGESS_REWARD = ppclass(
	Protocol.C_2_S_DRAW_LARGESS_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_KING_LARGESS],
);
