import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_REPORT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	news,
	object,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const CompetitionPlayerInfo = nested({
	serialNO: DT_INT,
	nameLen: size(DT_USHORT),
	name: text(),
	accid: DT_LONGLONG,
	serverIDLen: size(DT_USHORT),
	serverID: text(),
	round: DT_INT,
	cheerNum: DT_INT,
});

export const CompetitionPairPlayerInfo = nested({
	nameLen: size(DT_USHORT),
	name: text(),
	accid: DT_LONGLONG,
	serverIDLen: size(DT_USHORT),
	serverID: text(),
	level: DT_INT,
	power: DT_INT,
	winHistory: DT_INT,
	loseHistory: DT_INT,
	round: DT_INT,
	attackLevel: DT_INT,
	isAttacker: DT_CHAR,
	setCount: DT_INT,
	roundStatus: DT_INT,
	cheerNum: DT_INT,
});

export const FightRecord = nested({
	roundNumber: DT_INT,
	accountNameLen: size(DT_USHORT),
	accountName: text(),
	serverIDLen: size(DT_USHORT),
	serverID: text(),
	firstBattleResult: DT_CHAR,
	firstBattleReportId: DT_REPORT,
	secondBattleResult: DT_CHAR,
	secondBattleReportId: DT_REPORT,
	thirdBattleResult: DT_CHAR,
	thirdBattleReportId: DT_REPORT,
	forthBattleResult: DT_CHAR,
	forthBattleReportId: DT_REPORT,
	fifthBattleResult: DT_CHAR,
	fifthBattleReportId: DT_REPORT,
});

export const BattleRecord = nested({
	roundNumber: DT_INT,
	setNumber: DT_INT,
	firstNameLen: size(DT_USHORT),
	firstName: text(),
	firstServerIDLen: size(DT_USHORT),
	firstServerID: text(),
	secondNameLen: size(DT_USHORT),
	secondName: text(),
	secondServerIDLen: size(DT_USHORT),
	secondServerID: text(),
	isFirstWin: DT_CHAR,
	reportId: DT_REPORT,
});

export const CompetitionCheerInfo = nested({
	roundNumber: DT_INT,
	accid: DT_LONGLONG,
	serverIDLen: size(DT_USHORT),
	serverID: text(),
	nameLen: size(DT_USHORT),
	name: text(),
	status: DT_INT,
	winStatus: DT_INT,
});

export const ItemExchangeInfo = nested({
	index: DT_INT,
	ident: DT_INT,
	num: DT_INT,
});

export const FormationGenaralLoc = nested({
	index: DT_INT,
	general_id: DT_INT,
});

export const CompetitionHeroInfo = nested({
	accid: DT_LONGLONG,
	serverIDLen: size(DT_USHORT),
	serverID: text(),
	nameLen: size(DT_USHORT),
	name: text(),
	round: DT_INT,
	level: DT_INT,
	power: DT_INT,
	countryID: DT_INT,
	imgType: DT_INT,
	imgID: DT_INT,
	likeNum: DT_INT,
});

/** Sign up for the contest of this server. */
export const C_2_S_COMPETITION_SIGNUP = ppclass(
	Protocol.C_2_S_COMPETITION_SIGNUP,
	{},
	[Protocol.S_2_C_COMPETITION_SIGNUP_RES],
);

/** Ask for the role's own match. */
export const C_2_S_COMPETITION_GET_FIGHT_PAIR = query(
	Protocol.C_2_S_COMPETITION_GET_FIGHT_PAIR,
	{},
	[Protocol.S_2_C_COMPETITION_FIGHT_PAIR],
);

/** Keep the present formation for the contest. */
export const C_2_S_COMPETITION_SAVE = ppclass(
	Protocol.C_2_S_COMPETITION_SAVE,
	{},
	[Protocol.S_2_C_COMPETITION_SAVE_RES],
);

/** Try to take the attacker's side in the current set. */
export const C_2_S_COMPETITION_ROB_ATTACK_SIDE = ppclass(
	Protocol.C_2_S_COMPETITION_ROB_ATTACK_SIDE,
	{},
	[Protocol.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE],
);

/** Cheer a player in the current set; from the second set on it needs 75 integral. */
export const C_2_S_COMPETITION_CHEER = ppclass(
	Protocol.C_2_S_COMPETITION_CHEER,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[
		Protocol.S_2_C_COMPETITION_POINTS_INFO,
		Protocol.S_2_C_COMPETITION_CHEER_RES,
	],
);

/** Ask for the last 32 of a zone; type1 is the zone (CompetitionZone). */
export const C_2_S_COMPETITION_GET_32FIGHT_PAIR = query(
	Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR,
	{
		type1: DT_INT,
	},
	[
		Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS,
		Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END,
	],
);

/** Ask for the match of the named player. */
export const C_2_S_COMPETITION_CHANGE_FIGHT_PAIR = query(
	Protocol.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[Protocol.S_2_C_COMPETITION_FIGHT_PAIR],
);

/** Ask for the role's own matches; no screen sends this form. */
export const C_2_S_COMPETITION_GET_FIGHT_HISTORY = query(
	Protocol.C_2_S_COMPETITION_GET_FIGHT_HISTORY,
	{},
	[Protocol.S_2_C_COMPETITION_FIGHT_HISTORY],
);

/** Ask for all cheers of the role. */
export const C_2_S_COMPETITION_GET_CHEER_HISTORY = query(
	Protocol.C_2_S_COMPETITION_GET_CHEER_HISTORY,
	{},
	[Protocol.S_2_C_COMPETITION_CHEER_HISTORY],
);

/** Ask how many have signed up; type1 is always 1. */
export const C_2_S_COMPETITION_GET_SIGNUP_NUM = query(
	Protocol.C_2_S_COMPETITION_GET_SIGNUP_NUM,
	{
		type1: DT_INT,
	},
	[Protocol.S_2_C_COMPETITION_SIGNUP_NUM],
);

/** Ask for the server time; no screen sends it. */
export const C_2_S_COMPETITION_GET_SERVER_TIME = query(
	Protocol.C_2_S_COMPETITION_GET_SERVER_TIME,
	{},
	[Protocol.S_2_C_COMPETITION_SERVER_TIME],
);

/** Ask for the match in which the role cheers. */
export const C_2_S_COMPETITION_GET_CHEER_PAIR = query(
	Protocol.C_2_S_COMPETITION_GET_CHEER_PAIR,
	{},
	[Protocol.S_2_C_COMPETITION_FIGHT_PAIR],
);

/** Ask for all battles of a zone; type1 is the zone (CompetitionZone). */
export const C_2_S_COMPETITION_GET_BATTLE_RECORD = query(
	Protocol.C_2_S_COMPETITION_GET_BATTLE_RECORD,
	{
		type1: DT_INT,
	},
	[
		Protocol.S_2_C_COMPETITION_BATTLE_RECORD,
		Protocol.S_2_C_COMPETITION_BATTLE_RECORD_END,
	],
);

/** Ask for the role's own matches. */
export const C_2_S_COMPETITION_GET_SELF_FIGHT_HISTORY = query(
	Protocol.C_2_S_COMPETITION_GET_SELF_FIGHT_HISTORY,
	{},
	[Protocol.S_2_C_COMPETITION_FIGHT_HISTORY],
);

/**
 * Buy with the point of the cross-server contest: ident is the group of the exchange list, index the place
 * in it from 0.
 */
export const C_2_S_COMPETITION_POINTS_EXCHANGE = ppclass(
	Protocol.C_2_S_COMPETITION_POINTS_EXCHANGE,
	{
		ident: DT_INT,
		index: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_COMPETITION_EXCHANGE],
);

/** Ask for the contest's configuration; isLocal 1 for the contest of this server, 0 cross-server. */
export const C_2_S_COMPETITION_GET_CONFIG = query(
	Protocol.C_2_S_COMPETITION_GET_CONFIG,
	{
		isLocal: DT_CHAR,
	},
	[Protocol.S_2_C_COMPETITION_CONFIGJSON],
);

/** Ask for the contest points. */
export const C_2_S_COMPETITION_POINTS_INFO = query(
	Protocol.C_2_S_COMPETITION_POINTS_INFO,
	{},
	[Protocol.S_2_C_COMPETITION_POINTS_INFO],
);

/** Ask for the state of the automatic sign-up. */
export const C_2_S_COMPETITION_AUTOSIGNUP_INFO = query(
	Protocol.C_2_S_COMPETITION_AUTOSIGNUP_INFO,
	{},
	[Protocol.S_2_C_COMPETITION_AUTOSIGNUP_INFO],
);

/** Switch the automatic sign-up on or off. */
export const C_2_S_COMPETITION_AUTOSIGNUP = ppclass(
	Protocol.C_2_S_COMPETITION_AUTOSIGNUP,
	{},
	[Protocol.S_2_C_COMPETITION_AUTOSIGNUP],
);

/** Ask what the role has bought with point. */
export const C_2_S_COMPETITION__EXCHANGEINFO = query(
	Protocol.C_2_S_COMPETITION__EXCHANGEINFO,
	{},
	[Protocol.S_2_C_COMPETITION_EXCHANGEINFO],
);

/** Fight one of the 16 heroes of the last contest. */
export const C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHT = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHT,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[Protocol.S_2_C_COMPETITION_CHALLENGE],
);

/** Fight one of the 16 heroes of the last contest; second name of the same id. */
export const C_2_S_COMPETITION_CHALLENGE_16FIGHT = ppclass(
	Protocol.C_2_S_COMPETITION_CHALLENGE_16FIGHT,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[Protocol.S_2_C_COMPETITION_CHALLENGE],
);

/** Praise one of the 16 heroes; useGold 1 pays with gold. */
export const C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT = ppclass(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
		useGold: DT_CHAR,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_COMPETITION_LIKE],
);

/** Praise one of the 16 heroes; useGold 1 pays with gold; second name of the same id. */
export const C_2_S_COMPETITION_LIKE_16FIGHT = ppclass(
	Protocol.C_2_S_COMPETITION_LIKE_16FIGHT,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
		useGold: DT_CHAR,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_COMPETITION_LIKE],
);

/** Ask for one hero with his formation. */
export const C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTINFO = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTINFO,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[Protocol.S_2_C_COMPETITION_CHALLENGEINFO],
);

/** Ask for one hero with his formation; second name of the same id. */
export const C_2_S_COMPETITION_CHALLENGE_16FIGHTINFO = query(
	Protocol.C_2_S_COMPETITION_CHALLENGE_16FIGHTINFO,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
	},
	[Protocol.S_2_C_COMPETITION_CHALLENGEINFO],
);

/** Ask for the 16 heroes and for what the role has done with them today. */
export const C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTID = query(
	Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTID,
	{},
	[
		Protocol.S_2_C_COMPETITION_CHALLENGEID,
		Protocol.S_2_C_COMPETITION_CHALLENGEINFOS,
	],
);

/** Ask for the 16 heroes and for what the role has done with them today; second name of the same id. */
export const C_2_S_COMPETITION_CHALLENGE_16FIGHTID = query(
	Protocol.C_2_S_COMPETITION_CHALLENGE_16FIGHTID,
	{},
	[
		Protocol.S_2_C_COMPETITION_CHALLENGEID,
		Protocol.S_2_C_COMPETITION_CHALLENGEINFOS,
	],
);

/** Ask what the role has bought with integral. */
export const C_2_S_COMPETITION__EXCHANGEINTERGRALINFO = query(
	Protocol.C_2_S_COMPETITION__EXCHANGEINTERGRALINFO,
	{},
	[Protocol.S_2_C_COMPETITION_EXCHANGEINFO],
);

/**
 * Buy with the integral of the local contest: ident is the group of the exchange list, index the place in
 * it from 0.
 */
export const C_2_S_COMPETITION_INTERGRAL_EXCHANGE = ppclass(
	Protocol.C_2_S_COMPETITION_INTERGRAL_EXCHANGE,
	{
		ident: DT_INT,
		index: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_COMPETITION_EXCHANGE],
);

/** Res not 0: the role is signed up. */
export const S_2_C_COMPETITION_SIGNUP_RES = ppclass(
	Protocol.S_2_C_COMPETITION_SIGNUP_RES,
	{
		res: DT_CHAR,
	},
);

/** Res not 0: the formation is kept for the contest. */
export const S_2_C_COMPETITION_SAVE_RES = ppclass(
	Protocol.S_2_C_COMPETITION_SAVE_RES,
	{
		res: DT_CHAR,
	},
);

/** Sent to both players of a match after a try for the attacker's side; the client asks for the pair again. */
export const S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE = news(
	Protocol.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE,
	{},
);

/**
 * The role's cheers of the stage, one bit per set, set n in bit n − 1; the bit of the current set unset:
 * the cheer was refused.
 */
export const S_2_C_COMPETITION_CHEER_RES = ppclass(
	Protocol.S_2_C_COMPETITION_CHEER_RES,
	{
		status: DT_INT,
	},
);

/** One battle of the contest has been fought; pushed to its players, no screen shows it. */
export const S_2_C_COMPETITION_FIGHT_RES = ppclass(
	Protocol.S_2_C_COMPETITION_FIGHT_RES,
	{
		record: object(BattleRecord),
	},
);

/**
 * One match: nameLen 0 marks an empty side; round is the round in which the player was beaten (1 final to 8
 * first), 0 unbeaten; roundStatus one bit per set, 1 won, last set in bit 0; cheerNum below 0 no cheering;
 * one report per set fought, first set first.
 */
export const S_2_C_COMPETITION_FIGHT_PAIR = ppclass(
	Protocol.S_2_C_COMPETITION_FIGHT_PAIR,
	{
		firstPlayer: object(CompetitionPairPlayerInfo),
		secondPlayer: object(CompetitionPairPlayerInfo),
		battleReportNum: size(DT_SHORT),
		battleReportId: list(DT_REPORT),
	},
);

/**
 * Some of the last 32 of a zone: serialNO 1 to 32 is the place in the bracket, round the round in which the
 * player was beaten (1 final to 5 last 32), 0 unbeaten, cheerNum below 0 no cheering; any number of these
 * records.
 */
export const S_2_C_COMPETITION_FIGHT_PLAYERS = ppclass(
	Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS,
	{
		playerNum: size(DT_SHORT),
		players: list(CompetitionPlayerInfo),
	},
);

/** The last 32 are complete. */
export const S_2_C_COMPETITION_FIGHT_PLAYERS_END = ppclass(
	Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END,
	{},
);

/**
 * The role's own matches, newest first: roundNumber is 8, 9 and on for the matches of the first stage, then 7
 * down to 1; results 3 won, 4 lost, 5 neither, 7 no further battle; a report id of zeros: no battle.
 */
export const S_2_C_COMPETITION_FIGHT_HISTORY = ppclass(
	Protocol.S_2_C_COMPETITION_FIGHT_HISTORY,
	{
		recordNum: size(DT_SHORT),
		records: list(FightRecord),
	},
);

/**
 * All cheers of the role in one record, one entry per stage: status one bit per set cheered, winStatus one
 * bit per set that the player won, set n in bit n − 1.
 */
export const S_2_C_COMPETITION_CHEER_HISTORY = ppclass(
	Protocol.S_2_C_COMPETITION_CHEER_HISTORY,
	{
		recordNum: size(DT_SHORT),
		records: list(CompetitionCheerInfo),
	},
);

/** End of the cheers; not needed, as they come whole. */
export const S_2_C_COMPETITION_CHEER_HISTORY_END = ppclass(
	Protocol.S_2_C_COMPETITION_CHEER_HISTORY_END,
	{},
);

/** How many have signed up in the low, middle and high zone. */
export const S_2_C_COMPETITION_SIGNUP_NUM = ppclass(
	Protocol.S_2_C_COMPETITION_SIGNUP_NUM,
	{
		lowNum: DT_INT,
		middleNum: DT_INT,
		highNum: DT_INT,
	},
);

/** Server time in seconds; no screen needs it. */
export const S_2_C_COMPETITION_SERVER_TIME = ppclass(
	Protocol.S_2_C_COMPETITION_SERVER_TIME,
	{
		serverTime: DT_UINT,
	},
);

/**
 * Battles of a zone in the order fought; dataLen is the byte size of the entries alone; any number of these
 * records may follow one another.
 * Behind the declared fields: BattleRecord entries back to back, dataLen bytes in all, each: roundNumber
 * DT_INT, setNumber DT_INT, firstNameLen DT_USHORT, firstName DT_STRING (length before it),
 * firstServerIDLen DT_USHORT, firstServerID DT_STRING (length before it), secondNameLen DT_USHORT,
 * secondName DT_STRING (length before it), secondServerIDLen DT_USHORT, secondServerID DT_STRING (length
 * before it), isFirstWin DT_CHAR, reportId DT_REPORT.
 */
export const S_2_C_COMPETITION_BATTLE_RECORD = ppclass(
	Protocol.S_2_C_COMPETITION_BATTLE_RECORD,
	{
		dataLen: DT_USHORT,
	},
);

/** The battles of the zone are complete. */
export const S_2_C_COMPETITION_BATTLE_RECORD_END = ppclass(
	Protocol.S_2_C_COMPETITION_BATTLE_RECORD_END,
	{},
);

/** Bought: activityType 69 with integral, 70 with point; num is how often this entry has been bought. */
export const S_2_C_COMPETITION_EXCHANGE = ppclass(
	Protocol.S_2_C_COMPETITION_EXCHANGE,
	{
		activityType: DT_INT,
		ident: DT_INT,
		index: DT_INT,
		num: DT_INT,
	},
);

/**
 * A piece of the configuration's JSON text, cut between characters; index −1 on the last piece; holds
 * schedule with the keys 1 (final) to 8 (first).
 */
export const S_2_C_COMPETITION_CONFIGJSON = ppclass(
	Protocol.S_2_C_COMPETITION_CONFIGJSON,
	{
		configLen: size(DT_USHORT),
		config: text(),
		index: DT_INT,
	},
);

/** New number of cheers for one player; no screen listens. */
export const S_2_C_COMPETITION_CHEERINFO = ppclass(
	Protocol.S_2_C_COMPETITION_CHEERINFO,
	{
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
		cheerNum: DT_INT,
	},
);

/** Contest points: integral of the local contest, point of the cross-server contest. */
export const S_2_C_COMPETITION_POINTS_INFO = ppclass(
	Protocol.S_2_C_COMPETITION_POINTS_INFO,
	{
		integral: DT_INT,
		point: DT_INT,
	},
);

/** A hero was praised: res not 0 done, likeNum his praises now. */
export const S_2_C_COMPETITION_LIKE = ppclass(Protocol.S_2_C_COMPETITION_LIKE, {
	res: DT_CHAR,
	accid: DT_LONGLONG,
	serverIDLen: size(DT_USHORT),
	serverID: text(),
	likeNum: DT_INT,
});

/** Everything bought in one exchange list: activityType 69 with integral, 70 with point; num is how often. */
export const S_2_C_COMPETITION_EXCHANGEINFO = ppclass(
	Protocol.S_2_C_COMPETITION_EXCHANGEINFO,
	{
		activityType: DT_INT,
		itemNum: size(DT_SHORT),
		items: list(ItemExchangeInfo),
	},
);

/** A fight against a hero: res not 0 fought, isWin 1 the role won; a report id of zeros: no battle. */
export const S_2_C_COMPETITION_CHALLENGE = ppclass(
	Protocol.S_2_C_COMPETITION_CHALLENGE,
	{
		res: DT_CHAR,
		accid: DT_LONGLONG,
		serverIDLen: size(DT_USHORT),
		serverID: text(),
		isWin: DT_CHAR,
		battleReportId: DT_REPORT,
	},
);

/** One hero with his formation: index is the slot 1 to 9, general_id the general in it. */
export const S_2_C_COMPETITION_CHALLENGEINFO = ppclass(
	Protocol.S_2_C_COMPETITION_CHALLENGEINFO,
	{
		hero: object(CompetitionHeroInfo),
		formationNum: size(DT_SHORT),
		formation: list(FormationGenaralLoc),
	},
);

/** How many heroes the role has fought and praised today. */
export const S_2_C_COMPETITION_CHALLENGEID = ppclass(
	Protocol.S_2_C_COMPETITION_CHALLENGEID,
	{
		challengeNum: DT_INT,
		likeNum: DT_INT,
	},
);

/**
 * The 16 heroes of the last contest; round is the round in which each was beaten, 1 the final, 0 for the
 * winner.
 */
export const S_2_C_COMPETITION_CHALLENGEINFOS = ppclass(
	Protocol.S_2_C_COMPETITION_CHALLENGEINFOS,
	{
		playerNum: size(DT_SHORT),
		players: list(CompetitionHeroInfo),
	},
);

/** Pushed at arrival: bAutoSignedUp 1 while the automatic sign-up is on. */
export const S_2_C_COMPETITION_AUTOSIGNUP_INFO = ppclass(
	Protocol.S_2_C_COMPETITION_AUTOSIGNUP_INFO,
	{
		bAutoSignedUp: DT_CHAR,
	},
);

/** New state of the automatic sign-up: bAutoSignedUp 1 on, 0 off. */
export const S_2_C_COMPETITION_AUTOSIGNUP = ppclass(
	Protocol.S_2_C_COMPETITION_AUTOSIGNUP,
	{
		bAutoSignedUp: DT_CHAR,
	},
);
