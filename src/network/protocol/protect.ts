import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	Protocol,
	ppclass,
	query,
	result,
	size,
} from "./ProtocolBase";

/** Ask whether the officer's salary has been drawn. */
export const C_2_S_LOAD_OFFICIALPOSITION = query(
	Protocol.C_2_S_LOAD_OFFICIALPOSITION,
	{},
	[Protocol.S_2_C_LOAD_OFFICIALPOSITION],
);

/** Draw the officer's salary in silver and orange jade. */
export const C_2_S_DRAW_SALARY = ppclass(Protocol.C_2_S_DRAW_SALARY, {}, [
	Protocol.S_2_C_UPDATE_BENEFIT,
	Protocol.S_2_C_SHOW_JADES_NUM,
	Protocol.S_2_C_DRAW_SALARY,
]);

/**
 * Ask for the prestige and the protection record; the second goes only to roles of level 201 and up at the
 * top officer rank.
 */
export const C_2_S_BATTLE_PROTECT_INFO = query(
	Protocol.C_2_S_BATTLE_PROTECT_INFO,
	{},
	[
		Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO,
		Protocol.S_2_C_BATTLE_PROTECT_INFO,
	],
);

/** Show or hide the protection rank; no screen sends it. */
export const C_2_S_BATTLE_PROTECT_SHOW = ppclass(
	Protocol.C_2_S_BATTLE_PROTECT_SHOW,
	{
		is_show: DT_CHAR,
	},
	[Protocol.S_2_C_BATTLE_PROTECT_SHOW],
);

/** Draw the weekly protection reward. */
export const C_2_S_BATTLE_PROTECT_WEEK_REWARD = ppclass(
	Protocol.C_2_S_BATTLE_PROTECT_WEEK_REWARD,
	{},
	[
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_BATTLE_PROTECT_WEEK_REWARD,
	],
);

/** Draw the rewards of all protection levels reached and not yet drawn. */
export const C_2_S_BATTLE_PROTECT_LEVEL_REWARD = ppclass(
	Protocol.C_2_S_BATTLE_PROTECT_LEVEL_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BATTLE_PROTECT_LEVEL_REWARD],
);

/** Take a general that the role's prestige offers; index is his number in the prestige list. */
export const C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL = ppclass(
	Protocol.C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL,
	{
		index: DT_INT,
	},
	[
		Protocol.S_2_C_ADD_GENARAL_CRUITED,
		Protocol.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL,
	],
);

/** IsDrawSalary 1: the salary has been drawn. */
export const S_2_C_LOAD_OFFICIALPOSITION = ppclass(
	Protocol.S_2_C_LOAD_OFFICIALPOSITION,
	{
		IsDrawSalary: DT_CHAR,
	},
);

/** Ret 0: the salary was paid; any other value: refused. */
export const S_2_C_DRAW_SALARY = ppclass(Protocol.S_2_C_DRAW_SALARY, {
	ret: result(DT_CHAR),
});

/**
 * Protection record: level (ten ranks a stage), level_reward the level up to which rewards are drawn,
 * week_reward 1 once drawn, week_exp gained this week, exp within the rank, times numbers whose sum is the
 * fanatical points.
 */
export const S_2_C_BATTLE_PROTECT_INFO = ppclass(
	Protocol.S_2_C_BATTLE_PROTECT_INFO,
	{
		level: DT_INT,
		level_reward: DT_INT,
		week_reward: DT_CHAR,
		week_exp: DT_INT,
		exp: DT_INT,
		times_num: size(DT_SHORT),
		times: list(DT_INT),
	},
);

/** Is_show 1: the protection rank is shown; no screen needs it. */
export const S_2_C_BATTLE_PROTECT_SHOW = ppclass(
	Protocol.S_2_C_BATTLE_PROTECT_SHOW,
	{
		is_show: DT_CHAR,
	},
);

/** Weekly reward drawn: silver, orange jade and an item, item_id 0 none; answered only when it was. */
export const S_2_C_BATTLE_PROTECT_WEEK_REWARD = ppclass(
	Protocol.S_2_C_BATTLE_PROTECT_WEEK_REWARD,
	{
		money: DT_INT,
		cost_jade: DT_INT,
		item_id: DT_INT,
		item_num: DT_INT,
	},
);

/**
 * Level rewards drawn: draw_level the first, cur_level the last protection level paid (rows draw_level + 1
 * to cur_level + 1 of the reward table); answered only when they were.
 */
export const S_2_C_BATTLE_PROTECT_LEVEL_REWARD = ppclass(
	Protocol.S_2_C_BATTLE_PROTECT_LEVEL_REWARD,
	{
		draw_level: DT_INT,
		cur_level: DT_INT,
	},
);

/** A prestige general was taken: general_id the general, index as sent; answered only when he was. */
export const S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL = ppclass(
	Protocol.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL,
	{
		general_id: DT_INT,
		index: DT_INT,
	},
);

/** Pushed when the prestige experience has changed, as after an arena duel: its new value. */
export const S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE = ppclass(
	Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE,
	{
		exp: DT_INT,
	},
);
