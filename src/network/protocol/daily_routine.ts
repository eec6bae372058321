import { DT_CHAR, DT_INT, Protocol, ppclass, query } from "./ProtocolBase";

/** Asks for the counts of the daily activities. */
export const C_2_S_SHOW_DAILY_INFO = query(Protocol.C_2_S_SHOW_DAILY_INFO, {}, [
	Protocol.S_2_C_SHOW_DAILY_INFO,
]);

/**
 * Elite attacks left and in all; world_boss_state 1 open, its attacks left; ancient-city explorations left;
 * challenge cup stage, seconds to the next one, challenger flags; city challenges made today.
 */
export const S_2_C_SHOW_DAILY_INFO = ppclass(Protocol.S_2_C_SHOW_DAILY_INFO, {
	elite_attack_left_num: DT_INT,
	elite_attack_total_num: DT_INT,
	world_boss_state: DT_CHAR,
	world_boss_hit_left_time: DT_INT,
	left_quest_times: DT_INT,
	challenge_type: DT_INT,
	challenge_remain_time: DT_INT,
	is_exists_challenger: DT_CHAR,
	is_chip_challenger: DT_CHAR,
	is_chip_challenge_hang_up: DT_CHAR,
	city_challenge_num: DT_INT,
});

/** Asks for the month's sign-in record. */
export const C_2_S_LOAD_ACTIVITY_SIGN_INFO = query(
	Protocol.C_2_S_LOAD_ACTIVITY_SIGN_INFO,
	{},
	[Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO],
);

/** Today's date, day of the last normal sign-in, and sign_info with bit i set when day i + 1 is signed. */
export const S_2_C_LOAD_ACTIVITY_SIGN_INFO = ppclass(
	Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO,
	{
		year: DT_INT,
		month: DT_INT,
		day: DT_INT,
		last_sign_day: DT_INT,
		sign_info: DT_INT,
	},
);

/** Is_resign 0 signs today in, 1 makes up missed days for gold. */
export const C_2_S_ACTIVITY_SIGN_IN = ppclass(
	Protocol.C_2_S_ACTIVITY_SIGN_IN,
	{
		is_resign: DT_CHAR,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ACTIVITY_SIGN_IN],
);

/** The sign-in was made; the new day bits. */
export const S_2_C_ACTIVITY_SIGN_IN = ppclass(Protocol.S_2_C_ACTIVITY_SIGN_IN, {
	is_resign: DT_CHAR,
	sign_info: DT_INT,
});

/** Asks for the liveness record. */
export const C_2_S_VITALITY_LOAD = query(Protocol.C_2_S_VITALITY_LOAD, {}, [
	Protocol.S_2_C_VITALITY_INFO,
]);

/** Claims the liveness chest of that points threshold; the fresh record also corrects a refused claim. */
export const C_2_S_VITALITY_TAKE_REWARD = ppclass(
	Protocol.C_2_S_VITALITY_TAKE_REWARD,
	{
		credit: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_VITALITY_INFO],
);

/** Makes the daily check-in. */
export const C_2_S_VITALITY_CHECKIN = ppclass(
	Protocol.C_2_S_VITALITY_CHECKIN,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_VITALITY_INFO],
);

/** Claims the reward of a finished liveness task. */
export const C_2_S_VITALITY_TASK_REWARD = ppclass(
	Protocol.C_2_S_VITALITY_TASK_REWARD,
	{
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_VITALITY_TASK_REWARD,
		Protocol.S_2_C_VITALITY_INFO,
	],
);

/** The reward of that task was claimed. */
export const S_2_C_VITALITY_TASK_REWARD = ppclass(
	Protocol.S_2_C_VITALITY_TASK_REWARD,
	{
		ident: DT_INT,
	},
);

/** A liveness reward can be claimed. */
export const S_2_C_VITALITY_REWARD_REMIND = ppclass(
	Protocol.S_2_C_VITALITY_REWARD_REMIND,
	{},
);

/** Switches the double-reward option over. */
export const C_2_S_TASK_SELECT_DOUBLE_REWARD = ppclass(
	Protocol.C_2_S_TASK_SELECT_DOUBLE_REWARD,
	{},
	[Protocol.S_2_C_TASK_SELECT_DOUBLE_REWARD],
);

/** The double-reward option: 1 on, 0 off. */
export const S_2_C_TASK_SELECT_DOUBLE_REWARD = ppclass(
	Protocol.S_2_C_TASK_SELECT_DOUBLE_REWARD,
	{
		select_double: DT_CHAR,
	},
);
