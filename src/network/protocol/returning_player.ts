import {
	DT_INT,
	DT_SHORT,
	list,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

/** Asks for the returning-player event. */
export const C_2_S_BACK_ACTIVITY_INFO = query(
	Protocol.C_2_S_BACK_ACTIVITY_INFO,
	{},
	[
		Protocol.S_2_C_BACK_ACTIVITY_EVENT_INFO,
		Protocol.S_2_C_BACK_ACTIVITY_DAYS_INFO,
	],
);

/** Log-in days counted by the event and the idents of the day boxes already drawn. */
export const S_2_C_BACK_ACTIVITY_DAYS_INFO = ppclass(
	Protocol.S_2_C_BACK_ACTIVITY_DAYS_INFO,
	{
		days: DT_INT,
		rewardNum: size(DT_SHORT),
		reward: list(DT_INT),
	},
);

/** Draws a day box; no answer when refused. */
export const C_2_S_BACK_ACTIVITY_DRAW_DAYS_REWARD = ppclass(
	Protocol.C_2_S_BACK_ACTIVITY_DRAW_DAYS_REWARD,
	{
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_BACK_ACTIVITY_DRAW_DAYS_REWARD,
	],
);

/** The day box was drawn. */
export const S_2_C_BACK_ACTIVITY_DRAW_DAYS_REWARD = ppclass(
	Protocol.S_2_C_BACK_ACTIVITY_DRAW_DAYS_REWARD,
	{
		ident: DT_INT,
	},
);

/** Draws the reward of a finished task; no answer when refused. */
export const C_2_S_BACK_ACTIVITY_DRAW_EVENT_REWARD = ppclass(
	Protocol.C_2_S_BACK_ACTIVITY_DRAW_EVENT_REWARD,
	{
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_BACK_ACTIVITY_DRAW_EVENT_REWARD,
	],
);

/** The task's reward was drawn. */
export const S_2_C_BACK_ACTIVITY_DRAW_EVENT_REWARD = ppclass(
	Protocol.S_2_C_BACK_ACTIVITY_DRAW_EVENT_REWARD,
	{
		ident: DT_INT,
	},
);
