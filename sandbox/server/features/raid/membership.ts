import { CrossPlayerStatus as Change } from "#core/enum/BattleGroupEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { RAID_TEAM_SIZE } from "#rules/raidRules";
import type { Game } from "../../Game";
import { isOpenTo, rolesIn, sendToParty } from "../../parties";
import { type Player, rivals, rivalsNear } from "../../players";
import { type Reply, reply } from "../../Reply";
import { formationOf } from "./generals";
import {
	isLed,
	memberRecord,
	membersOfParty,
	pause,
	type RaidParty,
	raidRow,
	raids,
	takeSeat,
	teamRecord,
} from "./parties";

/** Sample lords keep so many teams in each raid, the smallest of this size. */
const SAMPLE_TEAMS = 3;
const FEWEST = 2;
/** Seconds until a sample lord takes the place of somebody who has left. */
const REPLACE_SECONDS = 3;

type Plan = Pick<RaidParty, "level" | "country" | "guild" | "isLocal">;
const forEverybody: Plan = { level: 0, country: 0, guild: 0, isLocal: false };

/** The teams that still gather. Sample lords found theirs when somebody looks. */
export function openTeams(game: Game, raid: number): RaidParty[] {
	const open = raids
		.ofAll(game)
		.teams.filter((team) => team.raid === raid && !team.isFighting);
	let size = FEWEST + open.filter((team) => isIdle(game, team)).length;
	for (; size < FEWEST + SAMPLE_TEAMS; size++) {
		const ids = lordsOf(raid)
			.filter((lord) => !partyWith(game, raid, lord))
			.slice(0, size)
			.map(({ id }) => id);
		if (!ids.length) break;
		const team = found(game, raid, forEverybody, ids);
		// Each is after another foe.
		team.mark = open.length;
		open.push(team);
	}
	return open;
}

export function found(
	game: Game,
	raid: number,
	plan: Plan,
	members: readonly number[],
): RaidParty {
	const state = raids.ofAll(game);
	const team: RaidParty = {
		...plan,
		raid,
		id: ++state.count,
		members: [],
		seats: {},
		kicked: [],
		mark: 0,
		progress: 0,
		isFighting: false,
		inspiration: 0,
		isHeld: false,
		due: 0,
	};
	for (const id of members) takeSeat(team, id);
	state.teams.push(team);
	const teams = [teamRecord(game, team)];
	sendToWatchers(game, team, reply(P.S_2_C_CROSSBATTLE_NEWTEAM_NTF, { teams }));
	return team;
}

export function mayJoin(team: RaidParty, player: Player): boolean {
	const least = Math.max(team.level, raidRow(team.raid)?.need_level ?? 0);
	return (
		player.level >= least &&
		team.members.length < RAID_TEAM_SIZE &&
		!team.members.includes(player.id) &&
		!team.kicked.includes(player.id) &&
		isOpenTo(team, player)
	);
}

/** The next sample lord for a team: one without a team, else one whose team has no role in it. */
export function lordFor(game: Game, team: RaidParty): Player | undefined {
	const lords = lordsOf(team.raid).filter((lord) => mayJoin(team, lord));
	const isFree = (lord: Player) => !partyWith(game, team.raid, lord);
	const isSpare = (lord: Player) => {
		const other = partyWith(game, team.raid, lord);
		return other && isIdle(game, other);
	};
	const lord = lords.find(isFree) ?? lords.find(isSpare);
	// Rather than leave a place empty, those who were sent away come back.
	if (!lord) team.kicked = [];
	return lord;
}

export function admit(game: Game, team: RaidParty, player: Player): void {
	const former = partyWith(game, team.raid, player);
	if (former) leave(game, former, player.id);
	const others = rolesIn(game, team);
	takeSeat(team, player.id);
	for (const role of others)
		role.send(P.S_2_C_CROSSBATTLE_NEWMEMBER_NTF, {
			teamId: team.id,
			players: [memberRecord(game, team, player)],
		});
	sendStatus(game, team);
}

/** A team ends with its leader, and in the middle of a raid also with its last role. */
export function leave(
	game: Game,
	team: RaidParty,
	id: number,
	change: Change = Change.LEAVE,
): void {
	const hadPlace = Boolean(team.seats[id]?.pos);
	const isLeader = isLed(team, { id });
	if (!isLeader) sendChange(game, team, id, change);
	team.members = team.members.filter((one) => one !== id);
	delete team.seats[id];
	const isOver = isLeader || (team.isFighting && isIdle(game, team));
	pause(team, REPLACE_SECONDS);
	if (isOver) {
		const state = raids.ofAll(game);
		state.teams = state.teams.filter((one) => one !== team);
		const teamId = team.id;
		sendToParty(game, team, reply(P.S_2_C_CROSSBATTLE_DISMISS_NTF, { teamId }));
	} else if (hadPlace) sendToParty(game, team, generalsRecord(game, team));
	sendStatus(game, team, isOver);
}

export function sendChange(
	game: Game,
	team: RaidParty,
	id: number,
	status: Change,
	value = 0,
): void {
	const index = team.seats[id]?.index ?? 0;
	sendToParty(
		game,
		team,
		reply(P.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, {
			teamId: team.id,
			playerStatus: [{ index, status, value }],
		}),
	);
}

export const generalsRecord = (game: Game, team: RaidParty): Reply =>
	reply(P.S_2_C_CROSSBATTLE_GENERAL_NTF, {
		generals: membersOfParty(game, team).map(({ general }) => general),
		formationId: formationOf(team),
	});

/** Those who look at the raid's teams hear that this one has changed, fights, or is gone. */
export function sendStatus(game: Game, team: RaidParty, isGone = false): void {
	const status = Number(team.isFighting || isGone);
	const entry = { teamId: team.id, status, playerNum: team.members.length };
	sendToWatchers(
		game,
		team,
		reply(P.S_2_C_CROSSBATTLE_TEAMSTATUS_NTF, { teamStatus: [entry] }),
	);
}

/** No role is in the team. */
export const isIdle = (game: Game, team: RaidParty): boolean =>
	!rolesIn(game, team).length;

/** The sample lords who may take part in a raid, the weakest first. */
function lordsOf(raid: number): Player[] {
	const level = raidRow(raid)?.need_level ?? 0;
	return rivalsNear(level, rivals.length).filter((lord) => lord.level >= level);
}

const partyWith = (game: Game, raid: number, { id }: { id: number }) =>
	raids
		.ofAll(game)
		.teams.find((team) => team.raid === raid && team.members.includes(id));

function sendToWatchers(game: Game, team: RaidParty, news: Reply): void {
	for (const role of game.players)
		if (raids.of(role).watched === team.raid) role.sendAll(news);
}
