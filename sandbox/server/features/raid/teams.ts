/*
 * Answers the requests of the raid lobby, from looking at a raid's teams to founding, joining and
 * leaving one, leading it and buying attacks back. Entering a raid stores it as watched; founding
 * a team reads the raid from there, not from the request, and news of teams goes to those who
 * watch. The handlers check what a role may do and build the answer, while the membership
 * functions change the team and tell the others. An err_code of 0 means success, and codeOf yields
 * 0 for anything truthy.
 */
import { CrossPlayerStatus as Change } from "#core/enum/BattleGroupEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { RAID_ATTACKS_PRICE, unfoldLimits } from "#rules/raidRules";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { rolesIn } from "../../parties";
import { playerOf } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { guildOf } from "../guild/guild";
import {
	admit,
	found,
	generalsRecord,
	leave,
	mayJoin,
	openTeams,
	sendChange,
} from "./membership";
import {
	attackList,
	attacksLeft,
	codeOf,
	foesOf,
	isLed,
	membersOfParty,
	pause,
	progressOf,
	progressRecord,
	type RaidParty,
	raidPartyOf,
	raidRow,
	raids,
	teamRecord,
} from "./parties";

const REFUSED = 1;
/** Refusals with a text of their own. */
const JOIN_REFUSED = 110;
const INVITATION_REFUSED = 136;
/** Seconds from the last member's readiness to the start. */
const START_SECONDS = 3;
/** The list names all teams, but describes only so many; clients ask for the others. */
const DESCRIBED = 2;

/** The lobby of the raids, where teams gather. */
export const raidTeams = new Feature("raid teams");

// Refuses an unknown raid, too low a level, and a role who already has a team in any raid.
raidTeams.on(P.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ, (role, { battleID }) => {
	const { game } = role;
	const row = raidRow(battleID);
	const err_code = codeOf(
		row && role.level >= row.need_level && !raidPartyOf(role),
	);
	const answer = reply(P.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK, { err_code });
	if (err_code) return answer;
	// Teams founded by this call are announced to watchers. A role who begins to watch only
	// afterwards doesn't get them twice, as the list below names them.
	const teams = openTeams(game, battleID);
	raids.of(role).watched = battleID;
	return [
		answer,
		reply(P.S_2_C_CROSSBATTLE_TEAMLIST_NTF, {
			teamIds: teams.map(({ id }) => id),
			teams: teams.slice(0, DESCRIBED).map((team) => teamRecord(game, team)),
			status: 0,
			battleID,
		}),
		// The list clears it.
		progressRecord(role),
	];
});

// Leaving the lobby also gives up the place in a team; if the role leads it, the team ends.
// Setting watched to 0 stops the news of other teams.
raidTeams.on(P.C_2_S_CROSSBATTLE_LEAVEBATTLE_REQ, (role) => {
	const team = raidPartyOf(role);
	if (team) leave(role.game, team, role.id);
	raids.of(role).watched = 0;
	return reply(P.S_2_C_CROSSBATTLE_LEAVEBATTLE_ACK, { err_code: 0 });
});

raidTeams.on(P.C_2_S_CROSSBATTLE_TEAMINFO_REQ, ({ game }, { teamId }) => {
	const team = teamWith(game, teamId);
	const teams = team ? [teamRecord(game, team)] : [];
	return reply(P.S_2_C_CROSSBATTLE_TEAMINFO_ACK, { teams });
});

raidTeams.on(P.C_2_S_CROSSBATTLE_CREATETEAM_REQ, (role, { limit }) => {
	const { game } = role;
	const raid = raids.of(role).watched;
	const { level, isCountry, isCorps, isServer } = unfoldLimits(limit);
	// 0 means no limit to a guild, while undefined means that the limit was asked for by a role
	// without a guild, which is refused below.
	const guild = isCorps ? guildOf(role)?.id : 0;
	// One foe with an attack left is enough, whether or not he is beaten already.
	const canAttack =
		raidRow(raid) &&
		foesOf(raid).some(({ ident }) => attacksLeft(role, raid, ident));
	if (!canAttack || guild === undefined || raidPartyOf(role))
		return reply(P.S_2_C_CROSSBATTLE_CREATETEAM_ACK, refusal(REFUSED, raid));
	const country = isCountry ? role.country : 0;
	const plan = { level, guild, country, isLocal: isServer };
	const team = found(game, raid, plan, [role.id]);
	return reply(P.S_2_C_CROSSBATTLE_CREATETEAM_ACK, welcome(game, team));
});

raidTeams.on(P.C_2_S_CROSSBATTLE_JOINTEAM_REQ, (role, { teamId }) => {
	const team = teamWith(role.game, teamId);
	const { watched } = raids.of(role);
	// join must come last, since it changes the team as soon as it succeeds.
	if (!team || team.isFighting || !join(role, team))
		return reply(
			P.S_2_C_CROSSBATTLE_JOINTEAM_ACK,
			refusal(JOIN_REFUSED, watched),
		);
	return reply(P.S_2_C_CROSSBATTLE_JOINTEAM_ACK, welcome(role.game, team));
});

raidTeams.on(P.C_2_S_CROSSBATTLE_INVITE_REQ, (role, { battleID, teamId }) => {
	const team = teamWith(role.game, teamId);
	// A missing team fails the comparison too, so join gets only a team of the raid that the
	// invitation names.
	if (team?.raid !== battleID || !join(role, team))
		return reply(
			P.S_2_C_CROSSBATTLE_INVITE_ACK,
			refusal(INVITATION_REFUSED, battleID),
		);
	// An invited role may not have entered the raid before, so it starts to watch here and hears
	// of its teams from now on.
	raids.of(role).watched = battleID;
	return [
		progressRecord(role),
		reply(P.S_2_C_CROSSBATTLE_INVITE_ACK, welcome(role.game, team)),
		generalsRecord(role.game, team),
		teamsRecord(role.game, battleID),
	];
});

// Gives a role who still has a team everything needed to show it again. Without one, the answer is
// just a code of 1 and raid 0.
raidTeams.on(P.C_2_S_CROSSBATTLE_RECONNECT_REQ, (role) => {
	const { game } = role;
	const team = raidPartyOf(role);
	const answer = reply(P.S_2_C_CROSSBATTLE_RECONNECT_ACK, {
		err_code: codeOf(team),
		battleID: team?.raid ?? 0,
	});
	if (!team) return answer;
	return [
		reply(P.S_2_C_CROSSBATTLE_TEAMINFO_NTF, welcome(game, team)),
		progressRecord(role),
		generalsRecord(game, team),
		teamsRecord(game, team.raid),
		answer,
	];
});

raidTeams.on(P.C_2_S_CROSSBATTLE_LEAVETEAM_REQ, (role) => {
	const team = raidPartyOf(role);
	if (team) leave(role.game, team, role.id);
	return reply(P.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, { err_code: codeOf(team) });
});

raidTeams.on(P.C_2_S_CROSSBATTLE_KICKMEMBER_REQ, (role, { accid }) => {
	const { game } = role;
	const team = partyLedBy(role);
	const id = Number(accid);
	// The leader can't send himself away, because leave would end the whole team.
	const isDone = team && id !== role.id && team.members.includes(id);
	if (isDone) {
		// mayJoin refuses ids in this list, so neither the player nor a lord can take the place
		// again until lordFor empties it.
		team.kicked.push(id);
		leave(game, team, id, Change.KICK);
		// The news that leave sends goes to the team; this message tells the one concerned that he
		// is out.
		game.role(id)?.send(P.S_2_C_CROSSBATTLE_LEAVETEAM_NTF, {});
	}
	return reply(P.S_2_C_CROSSBATTLE_KICKMEMBER_ACK, {
		err_code: codeOf(isDone),
	});
});

raidTeams.on(P.C_2_S_CROSSBATTLE_CHANGELEADER_REQ, (role, { playerIndex }) => {
	const team = partyLedBy(role);
	// The client names a seat's index, which stays the same when the order of members changes.
	const heir = team?.members.find(
		(id) => team.seats[id]?.index === playerIndex,
	);
	if (team && heir) {
		// Whoever stands first leads, so moving the heir to the front is the whole handover. With
		// members 4, 8 and 6 and heir 6, the list becomes 6, 4, 8. Seats, readiness and generals
		// stay as they are.
		team.members = [heir, ...team.members.filter((id) => id !== heir)];
		sendChange(role.game, team, heir, Change.BE_LEADER);
	}
	return reply(P.S_2_C_CROSSBATTLE_CHANGELEADER_ACK, {
		err_code: codeOf(heir),
	});
});

raidTeams.on(P.C_2_S_CROSSBATTLE_READY_REQ, (role, { isReady }) => {
	const team = raidPartyOf(role);
	if (team) {
		setReady(role.game, team, role.id, isReady !== 0);
		// A sample lord who leads need not wait any longer.
		pause(team, START_SECONDS);
	}
	return reply(P.S_2_C_CROSSBATTLE_READY_ACK, { err_code: codeOf(team) });
});

raidTeams.on(P.C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ, (role) => {
	const team = partyLedBy(role);
	if (team) askForReadiness(role.game, team);
	return reply(P.S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK, {
		err_code: codeOf(team),
	});
});

raidTeams.on(P.C_2_S_CROSSBATTLE_BUY_REQ, (role) => {
	// The raid of the role's own team goes before the one it looks at.
	const battleID = raidPartyOf(role)?.raid ?? raids.of(role).watched;
	const progress = raidRow(battleID) && progressOf(role, battleID);
	// Attacks can be bought back once for each progress record, and only after at least one has
	// been made.
	const isDue =
		progress && !progress.isReset && Object.keys(progress.attacks).length > 0;
	// payGold stands last, so no gold is asked for when the purchase isn't due.
	if (!isDue || !role.payGold(RAID_ATTACKS_PRICE))
		return reply(P.S_2_C_CROSSBATTLE_BUY_ACK, {
			err_code: REFUSED,
			battleID,
			npcAttackNum: [],
		});
	// An empty record gives each foe the full number of attacks again. The beaten foes stay
	// beaten, and isReset blocks a second purchase.
	Object.assign(progress, { attacks: {}, isReset: true });
	return reply(P.S_2_C_CROSSBATTLE_BUY_ACK, {
		err_code: 0,
		battleID,
		npcAttackNum: attackList(role, battleID),
	});
});

export function partyLedBy(role: Role): RaidParty | undefined {
	const team = raidPartyOf(role);
	return team && isLed(team, role) ? team : undefined;
}

/**
 * Serves both the roles' own requests and the sample lords. An id without a seat changes nothing
 * and sends nothing.
 */
export function setReady(
	game: Game,
	team: RaidParty,
	id: number,
	isReady: boolean,
): void {
	const seat = team.seats[id];
	if (!seat) return;
	seat.isReady = isReady;
	sendChange(game, team, id, Change.READY, Number(isReady));
}

/** Asks the roles who are not ready yet. */
export function askForReadiness(game: Game, team: RaidParty): void {
	// The leader is left out, and so are sample lords, who have no role to send to.
	for (const role of rolesIn(game, team))
		if (!isLed(team, role) && !team.seats[role.id]?.isReady)
			role.send(P.S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF, {});
}

const teamWith = (game: Game, teamId: number) =>
	raids.ofAll(game).teams.find(({ id }) => id === teamId);

/**
 * mayJoin looks only at this team, so membership in another one is checked here first. Without
 * that, admit would take the role out of a former team of the same raid.
 */
function join(role: Role, team: RaidParty): boolean {
	if (raidPartyOf(role) || !mayJoin(team, playerOf(role))) return false;
	admit(role.game, team, playerOf(role));
	return true;
}

/** For those who come to their team without a look at the list. */
const teamsRecord = (game: Game, raid: number) =>
	reply(P.S_2_C_CROSSBATTLE_NEWTEAM_NTF, {
		teams: openTeams(game, raid).map((team) => teamRecord(game, team)),
	});

/**
 * Call this after the role has its seat, or the players and their number won't include the
 * newcomer.
 */
const welcome = (game: Game, team: RaidParty) => ({
	err_code: 0,
	battleID: team.raid,
	players: membersOfParty(game, team),
	team: teamRecord(game, team),
});

/**
 * Has the same fields as a welcome, with an empty team in place of a real one.
 */
const refusal = (err_code: number, battleID: number) => ({
	err_code,
	battleID,
	players: [],
	team: {
		teamId: 0,
		status: 0,
		playerNum: 0,
		accid: 0,
		serverName: "",
		name: "",
		mark: 0,
		progress: 0,
		createStatus: 0,
		countryId: 0,
		cropsId: 0,
	},
});
