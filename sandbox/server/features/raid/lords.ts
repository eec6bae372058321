/*
 * Keeps raid teams moving with sample lords. Once a second, each team that holds a role is checked
 * for absent members; if its due time has come, it then takes one step: it calls a lord while
 * places are empty, gets ready while it gathers, or plays along once it fights. Most waits are
 * made by pushing due ahead with pause, so the steps need no timers of their own. A slower timer
 * lets the leader of a team without roles invite players in the chat.
 */
import { CrossPlayerStatus as Change } from "#core/enum/BattleGroupEnum";
import { clock } from "#engine/clock";
import {
	countBeaten,
	FIRST_RAID,
	RAID_TEAM_SIZE,
	raidTeamLink,
} from "#rules/raidRules";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { isLedByLord, lordsIn, rolesIn, sendToParty } from "../../parties";
import { playerOf } from "../../players";
import type { Role } from "../../Role";
import { sayAsLord } from "../chat";
import { serverNameOf } from "../reports";
import {
	fightTarget,
	isReadyToFight,
	isReadyToGo,
	lineUpAll,
	setOut,
	showFormation,
} from "./fights";
import {
	admit,
	generalsRecord,
	isIdle,
	leave,
	lordFor,
	mayJoin,
	openTeams,
	sendChange,
} from "./membership";
import {
	foesOf,
	pause,
	type RaidParty,
	raidPartyOf,
	raidRow,
	raids,
} from "./parties";
import { askForReadiness, setReady } from "./teams";

const INVITATION_SECONDS = 210;
/** Seconds that one who leads leaves the others for their choices. */
const START_SECONDS = 6;
/** Seconds after which he asks again who is not ready. */
const ASK_SECONDS = 20;
/** The last place is kept so long for another real player, if one is online. */
const HOLD_SECONDS = 45;
/** A role that is away for so long has left. */
const MOST_ABSENCE = 300;

/** What sample lords do in the teams of the raids. */
export const raidLords = new Feature("raid lords");

raidLords.every(INVITATION_SECONDS, (game) => {
	const row = raidRow(FIRST_RAID);
	// Without a player of sufficient level nobody could follow the link, so nothing is said and
	// openTeams founds no teams.
	if (!row || !game.players.some(({ level }) => level >= row.need_level))
		return;
	const team = openTeams(game, FIRST_RAID).find((one) => isIdle(game, one));
	if (!team?.members[0]) return;
	const link = raidTeamLink({
		raid: team.raid,
		serverName: serverNameOf(game),
		teamId: team.id,
		mark: team.mark,
		foes: foesOf(team.raid).length,
	});
	sayAsLord(
		game,
		team.members[0],
		`${row.name}，队伍现有${team.members.length}人，速来助战！${link}`,
	);
});

raidLords.every(1, (game) => {
	// The call matters for its side effect: it founds sample teams where too few are left. The set
	// keeps it to one call for each raid.
	for (const raid of new Set(game.players.map((r) => raids.of(r).watched)))
		if (raidRow(raid)) openTeams(game, raid);
	for (const team of raids.ofAll(game).teams) {
		if (isIdle(game, team)) continue;
		// This runs before the check of due, so absences are noticed during a pause too. If the
		// leader is dropped here, leave also pauses the team, and the dismissed team takes no
		// further step in this pass.
		watchPresence(game, team);
		if (clock.serverUTCTime < team.due) continue;
		if (team.members.length < RAID_TEAM_SIZE) callLord(game, team);
		else if (team.isFighting) fightAlong(game, team);
		else getReady(game, team);
	}
});

function watchPresence(game: Game, team: RaidParty): void {
	for (const { id } of rolesIn(game, team)) {
		const seat = team.seats[id];
		if (!seat) continue;
		const isAway = !game.online.has(id);
		// True only when the state flips, so the others hear once of each departure and return.
		// Someone away since second 1000 still has his seat at 1300 and loses it at 1301.
		if (isAway !== Boolean(seat.awaySince)) {
			seat.awaySince = isAway ? clock.serverUTCTime : 0;
			sendChange(game, team, id, Change.RECONNECT, Number(isAway));
		} else if (isAway && clock.serverUTCTime > seat.awaySince + MOST_ABSENCE)
			leave(game, team, id);
	}
}

function callLord(game: Game, team: RaidParty): void {
	const isLast = team.members.length === RAID_TEAM_SIZE - 1;
	const mayCome = (role: Role) =>
		!raidPartyOf(role) && mayJoin(team, playerOf(role));
	// The first pass sets isHeld and waits; the next finds it set and calls a lord after all.
	// takeSeat clears it.
	if (isLast && !team.isHeld && game.players.some(mayCome)) {
		team.isHeld = true;
		pause(team, HOLD_SECONDS);
		return;
	}
	// If no lord fits, lordFor has emptied the kicked list, so the try a second later has more to
	// choose from.
	const lord = lordFor(game, team);
	if (lord) admit(game, team, lord);
}

function getReady(game: Game, team: RaidParty): void {
	// Lords get ready in one pass and, if one of them leads, he sets out in a later one.
	const late = lordsIn(game, team).filter(({ id }) => !team.seats[id]?.isReady);
	for (const { id } of late) setReady(game, team, id, true);
	if (late.length) pause(team, START_SECONDS);
	else if (isLedByLord(game, team)) {
		if (isReadyToGo(team)) setOut(game, team);
		else {
			askForReadiness(game, team);
			// A member's answer shortens this wait, because the ready request sets due anew.
			pause(team, ASK_SECONDS);
		}
	}
}

/** Sample lords send a general whom nobody else sends. */
function fightAlong(game: Game, team: RaidParty): void {
	const seats = Object.values(team.seats);
	// One lord decides in each call. As due stays put, the next one follows a second later.
	const undecided = lordsIn(game, team).find(
		({ id }) => !team.seats[id]?.general,
	);
	const seat = undecided && team.seats[undecided.id];
	if (seat) {
		const isSent = (id: number) => seats.some(({ general }) => general === id);
		const { generals } = undecided;
		// With generals 7 and 9, and 7 already sent by another seat, this picks 9; if both are
		// sent, it falls back to 7.
		seat.general = generals.find((id) => !isSent(id)) ?? generals[0] ?? 0;
		sendToParty(game, team, generalsRecord(game, team));
	} else if (isLedByLord(game, team) && seats.every(({ general }) => general))
		lead(game, team);
}

/** Puts the generals on the grid, and fights one foe after the other. */
function lead(game: Game, team: RaidParty): void {
	// When progress counts as many beaten foes as the raid has, the leader leaves, which dismisses
	// the team.
	const { progress, raid } = team;
	if (!isReadyToFight(team)) {
		if (Object.values(team.seats).every(({ pos }) => pos)) return;
		lineUpAll(game, team);
		showFormation(game, team);
		// Gives the others time to see the formation before the fight.
		pause(team, START_SECONDS);
	} else if (countBeaten(progress) < foesOf(raid).length)
		fightTarget(game, team);
	else leave(game, team, team.members[0] ?? 0);
}
