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

export const PayActivityInfo = nested({
	gold: DT_INT,
	is_draw: DT_CHAR,
	reward_info_len: size(DT_USHORT),
	reward_info: text(),
});

export const PushGiftInfo = nested({
	id: DT_INT,
	startTime: DT_UINT,
	count: DT_INT,
});

/** Asks for the accumulated-recharge goals. */
export const C_2_S_PAY_ACTIVITY_LOAD = query(
	Protocol.C_2_S_PAY_ACTIVITY_LOAD,
	{},
	[Protocol.S_2_C_PAY_ACTIVITY_LOAD],
);

/**
 * Accumulated-recharge goals: reset 1 when the total starts anew each day; total_gold recharged so far;
 * each goal with its gold, is_draw 0 open or 1 drawn, and its rewards as text.
 */
export const S_2_C_PAY_ACTIVITY_LOAD = ppclass(
	Protocol.S_2_C_PAY_ACTIVITY_LOAD,
	{
		start_time: DT_UINT,
		end_time: DT_UINT,
		reset: DT_CHAR,
		total_gold: DT_INT,
		pa_count: size(DT_SHORT),
		pay_activity_info: list(PayActivityInfo),
	},
);

/** Draws the reward of the recharge goal of that gold. */
export const C_2_S_PAY_ACTIVITY_DRAW_REWARD = ppclass(
	Protocol.C_2_S_PAY_ACTIVITY_DRAW_REWARD,
	{
		gold: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_PAY_ACTIVITY_DRAW_REWARD],
);

/** Result of the draw (the common success code, anything else a refusal) and the goal's gold. */
export const S_2_C_PAY_ACTIVITY_DRAW_REWARD = ppclass(
	Protocol.S_2_C_PAY_ACTIVITY_DRAW_REWARD,
	{
		ret: result(DT_CHAR),
		gold: DT_INT,
	},
);

/** Draws the daily-recharge reward; no answer when refused. */
export const C_2_S_GET_RECHARGE_REWARD = ppclass(
	Protocol.C_2_S_GET_RECHARGE_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GET_RECHARGE_REWARD],
);

/** The daily-recharge reward was drawn. */
export const S_2_C_GET_RECHARGE_REWARD = ppclass(
	Protocol.S_2_C_GET_RECHARGE_REWARD,
	{},
);

/**
 * Draws the reward of one day (from 0) of the successive recharge; the answer names activity type 73 and
 * the day.
 */
export const C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW = ppclass(
	Protocol.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
	{
		day: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACTIVITY_REWAERD_INFO],
);

/** Asks for the limited gift offers. */
export const C_2_S_ACTIVITY_PUSH_GIFT_INFO = query(
	Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO,
	{},
	[Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO],
);

/** The offers opened for the role: gift id, start of the offer, purchases made. */
export const S_2_C_ACTIVITY_PUSH_GIFT_INFO = ppclass(
	Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO,
	{
		num: size(DT_SHORT),
		pushGift: list(PushGiftInfo),
	},
);

/** A bought gift has arrived: its id, the new VIP level and the total gold paid (0 leaves them unchanged). */
export const S_2_C_ACTIVITY_PUSH_GIFT_GAIN = ppclass(
	Protocol.S_2_C_ACTIVITY_PUSH_GIFT_GAIN,
	{
		id: DT_INT,
		vipLv: DT_INT,
		exp: DT_UINT,
	},
);
