import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const EpiphanyRewardInfo = nested({
	id: DT_INT,
	status: DT_CHAR,
});

export const SeaFestLimitInfo = nested({
	ident: DT_INT,
	num: DT_INT,
});

/** Draws the reward of one main-city level goal; index is the goal from 0. */
export const C_2_S_ACTIVITY_LV_TARGET_REWARD = ppclass(
	Protocol.C_2_S_ACTIVITY_LV_TARGET_REWARD,
	{
		index: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACTIVITY_REWAERD_INFO],
);

/** Draws the reward of one log-in day; index is the day from 1. */
export const C_2_S_ACTIVITY_LOGIN_DAY_REWARD = ppclass(
	Protocol.C_2_S_ACTIVITY_LOGIN_DAY_REWARD,
	{
		index: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACTIVITY_REWAERD_INFO],
);

/** Asks which general goals of the insight activity are drawn. */
export const C_2_S_LOAD_EPIPHANY_INFO = query(
	Protocol.C_2_S_LOAD_EPIPHANY_INFO,
	{},
	[Protocol.S_2_C_LOAD_EPIPHANY_INFO],
);

/** One entry per general of the activity's table, by rising general id; status 0 drawn, else open. */
export const S_2_C_LOAD_EPIPHANY_INFO = ppclass(
	Protocol.S_2_C_LOAD_EPIPHANY_INFO,
	{
		num: size(DT_SHORT),
		epiphany_reward_info: list(EpiphanyRewardInfo),
	},
);

/** Draws the reward of one owned or recruitable general. */
export const C_2_S_GET_EPIPHANY_REWARD = ppclass(
	Protocol.C_2_S_GET_EPIPHANY_REWARD,
	{
		id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GET_EPIPHANY_REWARD,
		Protocol.S_2_C_LOAD_EPIPHANY_INFO,
	],
);

/** The reward of that general was drawn. */
export const S_2_C_GET_EPIPHANY_REWARD = ppclass(
	Protocol.S_2_C_GET_EPIPHANY_REWARD,
	{
		id: DT_INT,
	},
);

/**
 * One exchange of the exchange activity: index of the exchange; num bag units given, one item database id
 * each (an id stands once per unit taken from its stack).
 */
export const C_2_S_SEA_FEST_EXCHANGE_GIFT = ppclass(
	Protocol.C_2_S_SEA_FEST_EXCHANGE_GIFT,
	{
		index: DT_INT,
		num: size(DT_SHORT),
		ep_id: list(DT_UINT),
	},
	[
		Protocol.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN,
		Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT,
		Protocol.S_2_C_UPDATE_BENEFIT,
	],
);

/**
 * The exchange was made (index above 0) or refused (0 or less); the client itself lowers what was given, so
 * changed stocks may only follow.
 */
export const S_2_C_SEA_FEST_EXCHANGE_GIFT = ppclass(
	Protocol.S_2_C_SEA_FEST_EXCHANGE_GIFT,
	{
		index: DT_INT,
	},
);

/**
 * How often each exchange was made (ident its index); must be known before the exchange answer, whose
 * redraw reads it.
 */
export const S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN = ppclass(
	Protocol.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN,
	{
		count: size(DT_SHORT),
		sea_fest: list(SeaFestLimitInfo),
	},
);
