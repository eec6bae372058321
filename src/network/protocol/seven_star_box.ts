import { DT_INT, list, Protocol, ppclass, remark } from "./ProtocolBase";

/**
 * State of the seven-star box or wheel: keys held (times), bit per reached and unopened chest (openIndex),
 * progress (exp), keys bought, score, and the chosen candidate of each of the ten slots.
 */
export const S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD = ppclass(
	Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
	{
		times: DT_INT,
		openIndex: DT_INT,
		exp: DT_INT,
		buyTimes: DT_INT,
		integral: DT_INT,
		cfgList: list(DT_INT, 10),
	},
);

/**
 * One draw for one key; the state comes last, since the client itself takes a key off on the result and
 * learns of reached chests only from the state.
 */
export const C_2_S_ACTIVITY_ROTARY_DRAW_THIRD = ppclass(
	Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD],
);

/** What was drawn: slot (index1) and candidate in it (index2), both from 0, and the new score. */
export const S_2_C_ACTIVITY_ROTARY_DRAW_THIRD = ppclass(
	Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD,
	{
		index1: DT_INT,
		index2: DT_INT,
		integral: DT_INT,
	},
);

/** The chosen candidate of each of the ten slots. */
export const C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG = remark(
	Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG,
	{
		posInfo: list(DT_INT, 10),
	},
);

/** Buys that many keys for gold (at most 60,000). */
export const C_2_S_ACTIVITY_ROTARY_DRAW_TIMES = ppclass(
	Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_TIMES,
	{
		times: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
	],
);

/** Opens a reached chest; index from 0. */
export const C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST = ppclass(
	Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST,
	{
		index: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ACTIVITY_DAY_ITEM_DROP,
		Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
	],
);
