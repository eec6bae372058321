import { BattleFlagEffect } from "./equipment";
import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_LONGLONG,
	DT_REPORT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	news,
	object,
	Protocol,
	ppclass,
	query,
	result,
	size,
	text,
} from "./ProtocolBase";

export const CrossBattleGeneral = nested({
	accid: DT_LONGLONG,
	serverNameLen: size(DT_USHORT),
	serverName: text(),
	name_len: size(DT_USHORT),
	name: text(),
	generalId: DT_INT,
	generalLevel: DT_INT,
	formationPos: DT_INT,
	soldierId: DT_INT,
	skillId: DT_INT,
	leader: DT_DOUBLE,
	attack: DT_DOUBLE,
	policy: DT_DOUBLE,
	curSlodierNums: DT_INT,
	navyLevel: DT_INT,
});

export const CrossBattlePlayer = nested({
	accid: DT_LONGLONG,
	serverNameLen: size(DT_USHORT),
	serverName: text(),
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	index: DT_INT,
	ready: DT_CHAR,
	offline: DT_CHAR,
	progress: DT_INT,
	general: object(CrossBattleGeneral),
});

export const CrossBattleTeam = nested({
	teamId: DT_INT,
	status: DT_CHAR,
	playerNum: DT_INT,
	accid: DT_LONGLONG,
	serverNameLen: size(DT_USHORT),
	serverName: text(),
	name_len: size(DT_USHORT),
	name: text(),
	mark: DT_INT,
	progress: DT_INT,
	createStatus: DT_CHAR,
	countryId: DT_INT,
	cropsId: DT_INT,
});

export const CrossBattleTeamStatusInfo = nested({
	teamId: DT_INT,
	status: DT_CHAR,
	playerNum: DT_INT,
});

export const CrossBattlePlayerStatusInfo = nested({
	index: DT_INT,
	status: DT_CHAR,
	value: DT_INT,
});

export const CrossBattleNpcAttack = nested({
	npcId: DT_INT,
	num: DT_INT,
});

export const CrossBattleProgress = nested({
	battleId: DT_INT,
	progress: DT_INT,
	reset: DT_CHAR,
	npcAttackNum_count: size(DT_SHORT),
	npcAttackNum: list(CrossBattleNpcAttack),
});

export const CrossBattleDropInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
	serverNameLen: size(DT_USHORT),
	serverName: text(),
	eqid: DT_INT,
	effects_count: size(DT_SHORT),
	effects: list(BattleFlagEffect),
});

/** Enter the lobby of a raid (battleID 1 or 2); the progress must follow the team list, which clears it. */
export const C_2_S_CROSSBATTLE_ENTERBATTLE_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ,
	{
		battleID: DT_INT,
	},
	[
		Protocol.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK,
		Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF,
		Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF,
	],
);

/**
 * Open a team; limit folds its conditions into one number: least level in the low 16 bits, 65536 own
 * country only, 131072 own corps only, 262144 own server only.
 */
export const C_2_S_CROSSBATTLE_CREATETEAM_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ,
	{
		limit: DT_INT,
	},
	[
		Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK,
		Protocol.S_2_C_CROSSBATTLE_NEWMEMBER_NTF,
		Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF,
	],
);

/** Ask for the record of a team known by its id only. */
export const C_2_S_CROSSBATTLE_TEAMINFO_REQ = query(
	Protocol.C_2_S_CROSSBATTLE_TEAMINFO_REQ,
	{
		teamId: DT_INT,
	},
	[Protocol.S_2_C_CROSSBATTLE_TEAMINFO_ACK],
);

/** Join a team of the current raid. */
export const C_2_S_CROSSBATTLE_JOINTEAM_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_JOINTEAM_REQ,
	{
		teamId: DT_INT,
	},
	[Protocol.S_2_C_CROSSBATTLE_JOINTEAM_ACK],
);

/** Leave the own team; the leader dismisses it. */
export const C_2_S_CROSSBATTLE_LEAVETEAM_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_LEAVETEAM_REQ,
	{},
	[Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_ACK],
);

/** Leave the raid. */
export const C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ,
	{},
	[Protocol.S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK],
);

/** Join the team of a chat invitation, from anywhere. */
export const C_2_S_CROSSBATTLE_INVITE_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_INVITE_REQ,
	{
		battleID: DT_INT,
		teamId: DT_INT,
	},
	[
		Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF,
		Protocol.S_2_C_CROSSBATTLE_INVITE_ACK,
	],
);

/** The leader removes a member, named by account id and server name. */
export const C_2_S_CROSSBATTLE_KICKMEMBER_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_KICKMEMBER_REQ,
	{
		accid: DT_LONGLONG,
		serverNameLen: size(DT_USHORT),
		serverName: text(),
	},
	[
		Protocol.S_2_C_CROSSBATTLE_KICKMEMBER_ACK,
		Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF,
	],
);

/** Set the own ready mark: 1 ready, 0 not. */
export const C_2_S_CROSSBATTLE_READY_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_READY_REQ,
	{
		isReady: DT_CHAR,
	},
	[
		Protocol.S_2_C_CROSSBATTLE_READY_ACK,
		Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF,
	],
);

/** The leader takes the full team to the battle screen. */
export const C_2_S_CROSSBATTLE_FIGHTUI_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_FIGHTUI_REQ,
	{},
	[
		Protocol.S_2_C_CROSSBATTLE_FIGHTUI_ACK,
		Protocol.S_2_C_CROSSBATTLE_FIGHT_NTF,
	],
);

/** The leader marks the next target; npcIndex counts the NPCs of the raid map from 0. */
export const C_2_S_CROSSBATTLE_MARK_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_MARK_REQ,
	{
		npcIndex: DT_INT,
	},
	[Protocol.S_2_C_CROSSBATTLE_MARK_ACK, Protocol.S_2_C_CROSSBATTLE_MARK_NTF],
);

/**
 * After a log-in: is the role still in a raid team? team, progress and placement come before the answer,
 * which takes the player back.
 */
export const C_2_S_CROSSBATTLE_RECONNECT_REQ = query(
	Protocol.C_2_S_CROSSBATTLE_RECONNECT_REQ,
	{},
	[
		Protocol.S_2_C_CROSSBATTLE_TEAMINFO_NTF,
		Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF,
		Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF,
		Protocol.S_2_C_CROSSBATTLE_RECONNECT_ACK,
	],
);

/** Ask for the flags that the last win over an NPC dropped; mark is its index. */
export const C_2_S_CROSSBATTLE_DROP_REQ = query(
	Protocol.C_2_S_CROSSBATTLE_DROP_REQ,
	{
		mark: DT_INT,
	},
	[Protocol.S_2_C_CROSSBATTLE_DROP_ACK],
);

/** Buy back the attack counts of the current raid. */
export const C_2_S_CROSSBATTLE_BUY_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_BUY_REQ,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CROSSBATTLE_BUY_ACK],
);

/** Choose the general that the role sends. */
export const C_2_S_CROSSBATTLE_SELECTGENERAL_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ,
	{
		generalId: DT_INT,
	},
	[
		Protocol.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK,
		Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF,
	],
);

/** The leader opens the formation panel for the whole team. */
export const C_2_S_CROSSBATTLE_OPENFORMATION_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_OPENFORMATION_REQ,
	{},
	[
		Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_ACK,
		Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_NTF,
	],
);

/** Put the general of the member with index playerIndex on slot 1 to 9 of the grid; 0 takes it off. */
export const C_2_S_CROSSBATTLE_MOVEGENERAL_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_MOVEGENERAL_REQ,
	{
		playerIndex: DT_INT,
		formationPos: DT_INT,
	},
	[
		Protocol.S_2_C_CROSSBATTLE_MOVEGENERAL_ACK,
		Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF,
	],
);

/** A member spends an inspiration on the team. */
export const C_2_S_CROSSBATTLE_INSPIRE_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_INSPIRE_REQ,
	{},
	[
		Protocol.S_2_C_CROSSBATTLE_INSPIRE_ACK,
		Protocol.S_2_C_CROSSBATTLE_INSPIRE_NTF,
	],
);

/**
 * The leader starts the fight against the marked NPC; the attack counts come before the result, on which
 * the map redraws.
 */
export const C_2_S_CROSSBATTLE_STARTFIGHT_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_STARTFIGHT_REQ,
	{},
	[
		Protocol.S_2_C_CROSSBATTLE_STARTFIGHT_ACK,
		Protocol.S_2_C_CROSSBATTLE_ATTACKNUM_NTF,
		Protocol.S_2_C_ADD_NEW_EQUIPMENT,
		Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF,
	],
);

/** The leader hands the team to the member with index playerIndex. */
export const C_2_S_CROSSBATTLE_CHANGELEADER_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_CHANGELEADER_REQ,
	{
		playerIndex: DT_INT,
	},
	[
		Protocol.S_2_C_CROSSBATTLE_CHANGELEADER_ACK,
		Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF,
	],
);

/** The leader asks the members who are not ready to get ready. */
export const C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ,
	{},
	[
		Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK,
		Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF,
	],
);

/** The leader has all unplaced generals placed. */
export const C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ = ppclass(
	Protocol.C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ,
	{},
	[
		Protocol.S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK,
		Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF,
	],
);

/** Result of entering a raid: 0 entered. */
export const S_2_C_CROSSBATTLE_ENTERBATTLE_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK,
	{
		err_code: DT_INT,
	},
);

/**
 * Result of opening a team: 0 opened, with the new team and its members; team.createStatus 1 marks a team
 * for the own server only, and countryId or cropsId is set when only that country or corps may join.
 */
export const S_2_C_CROSSBATTLE_CREATETEAM_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK,
	{
		err_code: result(DT_INT),
		battleID: DT_INT,
		players_count: size(DT_SHORT),
		players: list(CrossBattlePlayer),
		team: object(CrossBattleTeam),
	},
);

/** The records of the teams asked for; none when the team is gone. */
export const S_2_C_CROSSBATTLE_TEAMINFO_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_TEAMINFO_ACK,
	{
		teams_count: size(DT_SHORT),
		teams: list(CrossBattleTeam),
	},
);

/** Result of joining: 0 joined, with team and members; 110 refused with a text of its own. */
export const S_2_C_CROSSBATTLE_JOINTEAM_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_JOINTEAM_ACK,
	{
		err_code: DT_INT,
		battleID: DT_INT,
		team: object(CrossBattleTeam),
		players_count: size(DT_SHORT),
		players: list(CrossBattlePlayer),
	},
);

/** Result of leaving the team: 0 left. */
export const S_2_C_CROSSBATTLE_LEAVETEAM_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of leaving the raid: 0 left. */
export const S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK,
	{
		err_code: DT_INT,
	},
);

/**
 * Result of following an invitation: 0 joined, with team, members and raid id; 136 refused with a text of
 * its own.
 */
export const S_2_C_CROSSBATTLE_INVITE_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_INVITE_ACK,
	{
		err_code: DT_INT,
		team: object(CrossBattleTeam),
		players_count: size(DT_SHORT),
		players: list(CrossBattlePlayer),
		battleID: DT_INT,
	},
);

/** Result of removing a member: 0 done. */
export const S_2_C_CROSSBATTLE_KICKMEMBER_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_KICKMEMBER_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of the ready request: 0 done. */
export const S_2_C_CROSSBATTLE_READY_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_READY_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of going to the battle screen: 0 done. */
export const S_2_C_CROSSBATTLE_FIGHTUI_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_FIGHTUI_ACK,
	{
		err_code: DT_INT,
	},
);

/** Result of marking a target: 0 done. */
export const S_2_C_CROSSBATTLE_MARK_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_MARK_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** 0: the role is still in a team of raid battleID; any other code: in none. */
export const S_2_C_CROSSBATTLE_RECONNECT_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_RECONNECT_ACK,
	{
		err_code: DT_INT,
		battleID: DT_INT,
	},
);

/**
 * The battle flags that a win dropped, each with the member who got it (name and server), its item template
 * id and its effects.
 */
export const S_2_C_CROSSBATTLE_DROP_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_DROP_ACK,
	{
		err_code: DT_INT,
		drops_count: size(DT_SHORT),
		drops: list(CrossBattleDropInfo),
	},
);

/** Result of buying back attacks: 0 bought, with the new counts per NPC. */
export const S_2_C_CROSSBATTLE_BUY_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_BUY_ACK,
	{
		err_code: DT_INT,
		battleID: DT_INT,
		npcAttackNum_count: size(DT_SHORT),
		npcAttackNum: list(CrossBattleNpcAttack),
	},
);

/** Result of choosing a general: 0 done. */
export const S_2_C_CROSSBATTLE_SELECTGENERAL_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of opening the formation panel: 0 done. */
export const S_2_C_CROSSBATTLE_OPENFORMATION_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of moving a general: 0 done. */
export const S_2_C_CROSSBATTLE_MOVEGENERAL_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_MOVEGENERAL_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of an inspiration: 0 done. */
export const S_2_C_CROSSBATTLE_INSPIRE_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_INSPIRE_ACK,
	{
		err_code: DT_INT,
	},
);

/** Result of starting a fight: 0 started. */
export const S_2_C_CROSSBATTLE_STARTFIGHT_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_STARTFIGHT_ACK,
	{
		err_code: DT_INT,
	},
);

/** Result of handing over the team: 0 done. */
export const S_2_C_CROSSBATTLE_CHANGELEADER_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_CHANGELEADER_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of asking the members: 0 asked. */
export const S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** Result of the quick placement: 0 done. */
export const S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK = ppclass(
	Protocol.S_2_C_CROSSBATTLE_QUICKONFORMATION_ACK,
	{
		err_code: result(DT_INT),
	},
);

/** A raid opened (status 1) or closed (0); nothing on the client follows it. */
export const S_2_C_CROSSBATTLE_BATTLESTATUS_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_BATTLESTATUS_NTF,
	{
		battleID: DT_INT,
		status: DT_CHAR,
	},
);

/** Teams new in the list of the current raid. */
export const S_2_C_CROSSBATTLE_NEWTEAM_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_NEWTEAM_NTF,
	{
		teams_count: size(DT_SHORT),
		teams: list(CrossBattleTeam),
	},
);

/**
 * Teams of the list changed: status 0 still open, with the new member count; any other status takes the
 * team off the list.
 */
export const S_2_C_CROSSBATTLE_TEAMSTATUS_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_TEAMSTATUS_NTF,
	{
		teamStatus_count: size(DT_SHORT),
		teamStatus: list(CrossBattleTeamStatusInfo),
	},
);

/**
 * One chunk of the open teams of a raid: ids in list order and the records known so far; status 0 marks the
 * last chunk, any other value says that more follow.
 */
export const S_2_C_CROSSBATTLE_TEAMLIST_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF,
	{
		teamIds_count: size(DT_SHORT),
		teamIds: list(DT_INT),
		teams_count: size(DT_SHORT),
		teams: list(CrossBattleTeam),
		status: DT_CHAR,
		battleID: DT_INT,
	},
);

/** The role was taken out of its team. */
export const S_2_C_CROSSBATTLE_LEAVETEAM_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_NTF,
	{},
);

/** The own team and its members, whole. */
export const S_2_C_CROSSBATTLE_TEAMINFO_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_TEAMINFO_NTF,
	{
		players_count: size(DT_SHORT),
		players: list(CrossBattlePlayer),
		team: object(CrossBattleTeam),
	},
);

/**
 * Progress of the role in every raid: beaten NPCs as a 32-bit mask (bit = NPC index), attacks left per NPC
 * out of 3, reset 1 once they were bought back; assists out of 4.
 */
export const S_2_C_CROSSBATTLE_PROGRESS_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF,
	{
		battleProgress_count: size(DT_SHORT),
		battleProgress: list(CrossBattleProgress),
		assistNum: DT_INT,
	},
);

/** Players who joined the team. */
export const S_2_C_CROSSBATTLE_NEWMEMBER_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_NEWMEMBER_NTF,
	{
		teamId: DT_INT,
		players_count: size(DT_SHORT),
		players: list(CrossBattlePlayer),
	},
);

/**
 * Changes of members, each addressed by its index: status is a CrossPlayerStatus; value is the new ready
 * mark, the new index or the new offline mark.
 */
export const S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF,
	{
		teamId: DT_INT,
		playerStatus_count: size(DT_SHORT),
		playerStatus: list(CrossBattlePlayerStatusInfo),
	},
);

/** A team was dismissed. */
export const S_2_C_CROSSBATTLE_DISMISS_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_DISMISS_NTF,
	{
		teamId: DT_INT,
	},
);

/** The team goes to the battle screen. */
export const S_2_C_CROSSBATTLE_FIGHT_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_FIGHT_NTF,
	{
		teamId: DT_INT,
	},
);

/** The new target of the own team, as NPC index. */
export const S_2_C_CROSSBATTLE_MARK_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_MARK_NTF,
	{
		index: DT_INT,
	},
);

/** Attacks left on NPCs of the current raid; npcId is the ident of the NPC on the map. */
export const S_2_C_CROSSBATTLE_ATTACKNUM_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_ATTACKNUM_NTF,
	{
		npc_count: size(DT_SHORT),
		npc: list(CrossBattleNpcAttack),
	},
);

/** Generals of members, new or moved, and the id of the formation that the placement forms (0 none). */
export const S_2_C_CROSSBATTLE_GENERAL_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF,
	{
		generals_count: size(DT_SHORT),
		generals: list(CrossBattleGeneral),
		formationId: DT_INT,
	},
);

/** The leader opened the formation panel. */
export const S_2_C_CROSSBATTLE_OPENFORMATION_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_NTF,
	{},
);

/**
 * A fight of the team: isWin 1 won, mark the NPC index fought, nextMark the next target; address names the
 * host that keeps the report, empty for the own server.
 */
export const S_2_C_CROSSBATTLE_BATTLERESULT_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF,
	{
		isWin: DT_CHAR,
		mark: DT_INT,
		nextMark: DT_INT,
		reportId: DT_REPORT,
		address_len: size(DT_USHORT),
		address: text(),
	},
);

/** A member inspired the team. */
export const S_2_C_CROSSBATTLE_INSPIRE_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_INSPIRE_NTF,
	{},
);

/** The leader asks for readiness; goes to the other members, never to the leader. */
export const S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF = news(
	Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF,
	{},
);
