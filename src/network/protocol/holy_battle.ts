import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_REPORT,
	DT_SHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	result,
	size,
} from "./ProtocolBase";

export const HolyBattleGuardInfo = nested({
	enemyId: DT_INT,
	guardType: DT_INT,
	alive: DT_CHAR,
});

export const HolyBattleTaskInfo = nested({
	ident: DT_INT,
	progress: DT_INT,
	state: DT_CHAR,
});

export const HolyBattleEffectInfo = nested({
	effectType: DT_INT,
	effectValue: DT_DOUBLE,
});

/**
 * Ask for the guards, tasks, achievements and fight effects; the guards come last, as the map is drawn on
 * them.
 */
export const C_2_S_HOLY_BATTLE_INFO = query(
	Protocol.C_2_S_HOLY_BATTLE_INFO,
	{},
	[
		Protocol.S_2_C_HOLY_BATTLE_TASK_INFO,
		Protocol.S_2_C_HOLY_BATTLE_ACHIEVEMENT_INFO,
		Protocol.S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO,
		Protocol.S_2_C_HOLY_BATTLE_INFO,
	],
);

/**
 * Attack a living guard: dayWeek (an EHolyBattleDayWeek) names the list, index its place there; isDouble 1
 * pays for double rewards.
 */
export const C_2_S_HOLY_BATTLE_ATTACK_GUARD = ppclass(
	Protocol.C_2_S_HOLY_BATTLE_ATTACK_GUARD,
	{
		dayWeek: DT_CHAR,
		index: DT_INT,
		isDouble: DT_CHAR,
	},
	[
		Protocol.S_2_C_MATERIALS_COUNT,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_HOLY_BATTLE_TASK_INFO,
		Protocol.S_2_C_HOLY_BATTLE_ATTACK_GUARD,
	],
);

/** Have the guards of the day or the week list set up anew. */
export const C_2_S_HOLY_BATTLE_REFRESH_GUARD = ppclass(
	Protocol.C_2_S_HOLY_BATTLE_REFRESH_GUARD,
	{
		dayWeek: DT_CHAR,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_HOLY_BATTLE_REFRESH_GUARD],
);

/** Draw a reward: rewardType 0 of a task, 1 of an achievement; ident is its table row. */
export const C_2_S_HOLY_BATTLE_GET_REWARD = ppclass(
	Protocol.C_2_S_HOLY_BATTLE_GET_REWARD,
	{
		rewardType: DT_CHAR,
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_HOLY_BATTLE_GET_REWARD],
);

/** All guards of the day and of the week list: row of the enemy table, guard type, alive 1 or beaten 0. */
export const S_2_C_HOLY_BATTLE_INFO = ppclass(Protocol.S_2_C_HOLY_BATTLE_INFO, {
	dayGuards_count: size(DT_SHORT),
	dayGuards: list(HolyBattleGuardInfo),
	weekGuards_count: size(DT_SHORT),
	weekGuards: list(HolyBattleGuardInfo),
});

/** A guard was attacked: ret 0 fought, alive 0 when it was beaten; with the battle report. */
export const S_2_C_HOLY_BATTLE_ATTACK_GUARD = ppclass(
	Protocol.S_2_C_HOLY_BATTLE_ATTACK_GUARD,
	{
		ret: result(DT_CHAR),
		dayWeek: DT_CHAR,
		index: DT_INT,
		alive: DT_CHAR,
		reportId: DT_REPORT,
	},
);

/** Ret 0: the new guards of the day or the week list. */
export const S_2_C_HOLY_BATTLE_REFRESH_GUARD = ppclass(
	Protocol.S_2_C_HOLY_BATTLE_REFRESH_GUARD,
	{
		ret: result(DT_CHAR),
		dayWeek: DT_CHAR,
		guards_count: size(DT_SHORT),
		guards: list(HolyBattleGuardInfo),
	},
);

/** Tasks with progress; state 0 open, 1 reward can be drawn, 2 drawn. */
export const S_2_C_HOLY_BATTLE_TASK_INFO = news(
	Protocol.S_2_C_HOLY_BATTLE_TASK_INFO,
	{
		tasks_count: size(DT_SHORT),
		tasks: list(HolyBattleTaskInfo),
	},
);

/** Achievements with progress; state 0 open, 1 reward can be drawn, 2 drawn. */
export const S_2_C_HOLY_BATTLE_ACHIEVEMENT_INFO = ppclass(
	Protocol.S_2_C_HOLY_BATTLE_ACHIEVEMENT_INFO,
	{
		achievements_count: size(DT_SHORT),
		achievements: list(HolyBattleTaskInfo),
	},
);

/** Effects that strengthen the role in the holy battle; the value is a fraction. */
export const S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO = news(
	Protocol.S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO,
	{
		effects_count: size(DT_SHORT),
		effects: list(HolyBattleEffectInfo),
	},
);

/** Ret 0: the reward was drawn. */
export const S_2_C_HOLY_BATTLE_GET_REWARD = ppclass(
	Protocol.S_2_C_HOLY_BATTLE_GET_REWARD,
	{
		ret: result(DT_CHAR),
		rewardType: DT_CHAR,
		ident: DT_INT,
	},
);
