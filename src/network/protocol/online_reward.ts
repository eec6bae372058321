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

export const SevenDayLoginInfo = nested({
	day: DT_INT,
	stat: DT_CHAR,
});

/** Asks for the next online reward. */
export const C_2_S_ONLINE_REWARD_INDEX = query(
	Protocol.C_2_S_ONLINE_REWARD_INDEX,
	{},
	[Protocol.S_2_C_ONLINE_REWARD_INDEX],
);

/** Asks for the next once reward of the seven-day table. */
export const C_2_S_ONLINE_REWARD_BETA_INDEX = query(
	Protocol.C_2_S_ONLINE_REWARD_BETA_INDEX,
	{},
	[Protocol.S_2_C_ONLINE_REWARD_INDEX],
);

/**
 * The reward that waits: rewardType 0 once, 1 online, 2 offline, 3 log-in, 4 first pay, 5 super gift; ident
 * its row; leaveTime seconds of online time still needed, for offline the time away that multiplies the
 * reward.
 */
export const S_2_C_ONLINE_REWARD_INDEX = ppclass(
	Protocol.S_2_C_ONLINE_REWARD_INDEX,
	{
		rewardType: DT_INT,
		ident: DT_INT,
		leaveTime: DT_INT,
	},
);

/** Draws the reward that waits, by its rewardType. */
export const C_2_S_ONLINE_REWARD = ppclass(
	Protocol.C_2_S_ONLINE_REWARD,
	{
		rewardType: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ONLINE_REWARD_OK],
);

/**
 * A reward was granted: rewardType 0 once, 1 online, 2 offline, 4 first recharge reached, 5 first-recharge
 * gift drawn; ident its row, for 5 the new first-pay state (257, 258 or 770).
 */
export const S_2_C_ONLINE_REWARD_OK = ppclass(Protocol.S_2_C_ONLINE_REWARD_OK, {
	rewardType: DT_INT,
	ident: DT_INT,
});

/** Draws the first-recharge gift that is due; answered with kind 5 and the new state. */
export const C_2_S_ONLINE_REWARD_FIRST_PAY = ppclass(
	Protocol.C_2_S_ONLINE_REWARD_FIRST_PAY,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ONLINE_REWARD_OK],
);

/** Asks for the day counts of the once reward. */
export const C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO = query(
	Protocol.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO,
	{},
	[Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO],
);

/** Days logged in and once rewards already taken (count). */
export const S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO = ppclass(
	Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO,
	{
		loginDay: DT_INT,
		count: DT_INT,
	},
);

/** The seven-day log-in list in order; stat 0 can be taken, 1 taken, 2 not yet. */
export const S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO = ppclass(
	Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO,
	{
		dayNum: size(DT_SHORT),
		dayData: list(SevenDayLoginInfo),
	},
);

/** Takes the reward of a day of the seven-day log-in list. */
export const C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD = ppclass(
	Protocol.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD,
	{
		day: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD],
);

/** The reward of that day was taken. */
export const S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD = ppclass(
	Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD,
	{
		day: DT_INT,
	},
);

/** Draws the day's log-in reward at the chosen multiplier, which may cost gold. */
export const C_2_S_ACTIVITY_DAILY_REWARD_DRAW = ppclass(
	Protocol.C_2_S_ACTIVITY_DAILY_REWARD_DRAW,
	{
		rate: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW],
);

/** The day's log-in reward was drawn at that multiplier. */
export const S_2_C_ACTIVITY_DAILY_REWARD_DRAW = ppclass(
	Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW,
	{
		rate: DT_INT,
	},
);
