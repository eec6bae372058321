import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_REPORT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	remark,
	result,
	size,
	text,
} from "./ProtocolBase";

export const ChallengePlayerInfo = nested({
	pos: DT_INT,
	acc_id: DT_LONGLONG,
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	country_id: DT_INT,
	img_type: DT_INT,
	img_id: DT_INT,
	power: DT_INT,
	best_grade: DT_CHAR,
});

export const ChallengeBattleInfo = nested({
	battle_serial: DT_INT,
	cc_type: DT_CHAR,
	atk_name_len: size(DT_USHORT),
	atk_name: text(),
	def_name_len: size(DT_USHORT),
	def_name: text(),
	is_win: DT_CHAR,
	general_report_id: DT_REPORT,
});

export const ChallengeChipInfo = nested({
	pos: DT_INT,
	count: DT_INT,
});

/**
 * Open a contest; cup_type in every request is the contest kind (ChallengeTypeEnum); the players' names
 * follow only from the last 32 on.
 */
export const C_2_S_ENTER_CHALLENGE_CUP = query(
	Protocol.C_2_S_ENTER_CHALLENGE_CUP,
	{
		cup_type: DT_INT,
	},
	[
		Protocol.S_2_C_ENTER_CHALLENGE_CUP,
		Protocol.S_2_C_AUTO_CHIP_MONEY_STATE,
		Protocol.S_2_C_CHIP_IN_STAT,
		Protocol.S_2_C_CHIP_IN_COUNT,
		Protocol.S_2_C_CHALLENGE_NAME_BEGIN,
		Protocol.S_2_C_CHALLENGE_NAME,
		Protocol.S_2_C_CHALLENGE_NAME_END,
	],
);

/** Take a free place of the king contest while fewer than 64 are held. */
export const C_2_S_JOIN_CHALLENGE_CUP = ppclass(
	Protocol.C_2_S_JOIN_CHALLENGE_CUP,
	{
		cup_type: DT_INT,
	},
	[Protocol.S_2_C_JOIN_CHALLENGE_CUP, Protocol.S_2_C_CHALLENGE_COUNT],
);

/** Bet on the player at pos in the stage of the last 8; needs 100 silver. */
export const C_2_S_CHIP_MONEY = ppclass(
	Protocol.C_2_S_CHIP_MONEY,
	{
		cup_type: DT_INT,
		pos: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CHIP_MONEY,
		Protocol.S_2_C_CHIP_IN_STAT,
		Protocol.S_2_C_CHIP_IN_COUNT,
	],
);

/** Claim the reward of the cup. */
export const C_2_S_GET_CHALLENGECUP_REWARD = ppclass(
	Protocol.C_2_S_GET_CHALLENGECUP_REWARD,
	{
		cup_type: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GET_CHALLENGECUP_REWARD],
);

/** The contest is no longer looked at; not needed by the screens. */
export const C_2_S_CLOSE_CHALLENGE_CUP = remark(
	Protocol.C_2_S_CLOSE_CHALLENGE_CUP,
	{
		cup_type: DT_INT,
	},
);

/** Ask for the contest's battles; need_battle_serial 255 asks for all. */
export const C_2_S_LOAD_CUP_BATTLE = query(
	Protocol.C_2_S_LOAD_CUP_BATTLE,
	{
		cup_type: DT_INT,
		need_battle_serial: DT_INT,
	},
	[
		Protocol.S_2_C_CUP_BATTLE_INFO_BEGIN,
		Protocol.S_2_C_CUP_BATTLE_INFO,
		Protocol.S_2_C_CUP_BATTLE_INFO_END,
	],
);

/** Ask who holds the 64 places. */
export const C_2_S_REQUEST_TOP64 = query(
	Protocol.C_2_S_REQUEST_TOP64,
	{
		cup_type: DT_INT,
	},
	[Protocol.S_2_C_REQUEST_TOP64],
);

/** Dare the holder of the place pos; when places have changed the new count follows. */
export const C_2_S_DARE_CHALLENGER = ppclass(
	Protocol.C_2_S_DARE_CHALLENGER,
	{
		cup_type: DT_INT,
		pos: DT_INT,
	},
	[Protocol.S_2_C_DARE_CHALLENGER, Protocol.S_2_C_CHALLENGE_COUNT],
);

/** Switch automatic betting on or off. */
export const C_2_S_AUTO_CHIP_MONEY = ppclass(
	Protocol.C_2_S_AUTO_CHIP_MONEY,
	{},
	[Protocol.S_2_C_AUTO_CHIP_MONEY_STATE],
);

/**
 * The contest: cc_type the stage and best_grade the role's best (ChallengeTopTypeEnum), champion the last
 * winner and champion_count his titles; seconds left: remain_time until the contest opens, apply_time to
 * sign up, cup_time of the stage, chip_in_time to bet; king_state as KingState.
 */
export const S_2_C_ENTER_CHALLENGE_CUP = ppclass(
	Protocol.S_2_C_ENTER_CHALLENGE_CUP,
	{
		cup_type: DT_INT,
		cc_type: DT_CHAR,
		is_can_chip_in: DT_CHAR,
		best_grade: DT_CHAR,
		champion_len: size(DT_USHORT),
		champion: text(),
		champion_count: DT_INT,
		is_sign_up: DT_CHAR,
		is_join: DT_CHAR,
		remain_time: DT_INT,
		apply_time: DT_INT,
		cup_time: DT_INT,
		chip_in_time: DT_INT,
		king_state: DT_CHAR,
	},
);

/** Answer to taking a free place: ret as ChallengeResultEnum, WIN taken, LOSE refused. */
export const S_2_C_JOIN_CHALLENGE_CUP = ppclass(
	Protocol.S_2_C_JOIN_CHALLENGE_CUP,
	{
		cup_type: DT_INT,
		ret: result(DT_CHAR),
	},
);

/** Answer to a bet: ret as ChallengeResultEnum, WIN taken, LOSE refused. */
export const S_2_C_CHIP_MONEY = ppclass(Protocol.S_2_C_CHIP_MONEY, {
	ret: DT_CHAR,
});

/** Reward claimed: silver, merit, gold and credit; 0 for none. */
export const S_2_C_GET_CHALLENGECUP_REWARD = ppclass(
	Protocol.S_2_C_GET_CHALLENGECUP_REWARD,
	{
		money: DT_INT,
		geste: DT_INT,
		gold: DT_INT,
		credit: DT_INT,
	},
);

/**
 * Pushed to a player of the contest after a stage: cc_type the stage fought, ret WIN he goes on, LOSE he is
 * out.
 */
export const S_2_C_CHALLENGE_CUP_RESULT = ppclass(
	Protocol.S_2_C_CHALLENGE_CUP_RESULT,
	{
		cup_type: DT_INT,
		cc_type: DT_CHAR,
		ret: DT_CHAR,
	},
);

/** The battles of the contest follow; empties the list. */
export const S_2_C_CUP_BATTLE_INFO_BEGIN = ppclass(
	Protocol.S_2_C_CUP_BATTLE_INFO_BEGIN,
	{
		cup_type: DT_INT,
	},
);

/** The battles of the contest are complete. */
export const S_2_C_CUP_BATTLE_INFO_END = ppclass(
	Protocol.S_2_C_CUP_BATTLE_INFO_END,
	{
		cup_type: DT_INT,
	},
);

/** Some battles in the order shown: battle_serial counts from 1, is_win 1 when the attacker won. */
export const S_2_C_CUP_BATTLE_INFO = ppclass(Protocol.S_2_C_CUP_BATTLE_INFO, {
	battles_num: size(DT_SHORT),
	battles: list(ChallengeBattleInfo),
});

/** The role's own bet: is_chip 1 when it has bet in this contest, pos the player it bet on, 0 none. */
export const S_2_C_CHIP_IN_STAT = ppclass(Protocol.S_2_C_CHIP_IN_STAT, {
	cup_type: DT_INT,
	is_chip: DT_CHAR,
	pos: DT_INT,
});

/** How many have bet on each of the last 8. */
export const S_2_C_CHIP_IN_COUNT = news(Protocol.S_2_C_CHIP_IN_COUNT, {
	cup_type: DT_INT,
	chips_num: size(DT_SHORT),
	chips: list(ChallengeChipInfo),
});

/**
 * Holders of the 64 places, only places that are held, and the role's flags: is_sign_up it has signed up,
 * is_join it is still in the contest.
 */
export const S_2_C_REQUEST_TOP64 = ppclass(Protocol.S_2_C_REQUEST_TOP64, {
	cup_type: DT_INT,
	is_sign_up: DT_CHAR,
	is_join: DT_CHAR,
	players_num: size(DT_SHORT),
	players: list(ChallengePlayerInfo),
});

/**
 * Answer to a dare: ret as ChallengeResultEnum, cd_time seconds until the next dare; a report id of zeros:
 * no fight to replay.
 */
export const S_2_C_DARE_CHALLENGER = ppclass(Protocol.S_2_C_DARE_CHALLENGER, {
	ret: DT_CHAR,
	cd_time: DT_INT,
	general_report_id: DT_REPORT,
});

/** Pushed when the dare cool-down changes: seconds left. */
export const S_2_C_UPDATE_CHALLENGER_CDTIME = ppclass(
	Protocol.S_2_C_UPDATE_CHALLENGER_CDTIME,
	{
		cd_time: DT_INT,
	},
);

/**
 * Pushed when the holders of the 64 places have changed: how many are held; the client asks for the holders
 * on it, so it never answers that request.
 */
export const S_2_C_CHALLENGE_COUNT = news(Protocol.S_2_C_CHALLENGE_COUNT, {
	count: DT_INT,
});

/** The players of the stage cc_type follow, from the last 32 on; also pushed when the stage changes. */
export const S_2_C_CHALLENGE_NAME_BEGIN = ppclass(
	Protocol.S_2_C_CHALLENGE_NAME_BEGIN,
	{
		cup_type: DT_INT,
		cc_type: DT_CHAR,
	},
);

/** Some players of the stage: pos the place, best_grade the last stage each has reached. */
export const S_2_C_CHALLENGE_NAME = ppclass(Protocol.S_2_C_CHALLENGE_NAME, {
	players_num: size(DT_SHORT),
	players: list(ChallengePlayerInfo),
});

/** The players of the stage are complete. */
export const S_2_C_CHALLENGE_NAME_END = ppclass(
	Protocol.S_2_C_CHALLENGE_NAME_END,
	{
		cup_type: DT_INT,
		cc_type: DT_CHAR,
	},
);

/** Automatic betting: state as ChallengeChipEnum, YES on, NO off. */
export const S_2_C_AUTO_CHIP_MONEY_STATE = ppclass(
	Protocol.S_2_C_AUTO_CHIP_MONEY_STATE,
	{
		state: DT_CHAR,
	},
);

/**
 * Pushed at arrival for each contest kind and whenever its stage or periods change; the fields of the
 * contest as at opening; king_state SHOW lets the king contest's button appear.
 */
export const S_2_C_UPDATE_CHALLENGE_CUP = ppclass(
	Protocol.S_2_C_UPDATE_CHALLENGE_CUP,
	{
		cup_type: DT_INT,
		cc_type: DT_CHAR,
		is_can_chip_in: DT_CHAR,
		best_grade: DT_CHAR,
		champion_len: size(DT_USHORT),
		champion: text(),
		champion_count: DT_INT,
		is_sign_up: DT_CHAR,
		is_join: DT_CHAR,
		remain_time: DT_INT,
		apply_time: DT_INT,
		cup_time: DT_INT,
		chip_in_time: DT_INT,
		king_state: DT_CHAR,
	},
);
