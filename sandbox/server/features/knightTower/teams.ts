/*
 * Teams for a fight are kept in one list per game, and requests, ticks and arrivals all work on
 * that list. A team is made by found, filled through admit and emptied through leave, and each of
 * these changes is sent to the members. Sample lords stand in for missing company: openTeams
 * founds their teams when a list is asked for, and a tick adds them to teams that hold a role.
 * Once a team has a fight, it takes no more joiners and drops out of the open lists.
 */
import { KnightTowerTeamCountryLimitEnum as Limit } from "#core/enum/KnightTowerEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { knightTeamLink } from "#rules/knightTowerRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import {
	isOpenTo,
	type Limits,
	playersIn,
	rolesIn,
	sendToParty,
} from "../../parties";
import { type Player, playerOf, rivals, rivalsNear } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { sayAsLord } from "../chat";
import { guildOf } from "../guild/guild";

/** Sample lords keep so many teams for each boss and difficulty, */
const SAMPLE_TEAMS = 5;
/** and fill a role's team up to this size, one every so many seconds. */
const GATHERED = 5;
const JOIN_SECONDS = 2;
const INVITATION_SECONDS = 240;

export interface KnightFighter {
	/** The lane that he walks; 0 at home. */
	channel: number;
	attacks: number;
	/** Server seconds of a sample lord's next step. */
	due: number;
	/** His player is offline. */
	isAway: boolean;
}

/**
 * The first of the members leads, and nothing else marks the leader. Country and guild, which come
 * from Limits, are 0 when the founder asked for no such limit.
 */
export interface KnightParty extends Limits {
	readonly id: number;
	readonly boss: number;
	readonly level: number;
	readonly isSameServer: boolean;
	/** Ids of the players, the leader first. */
	members: number[];
	/**
	 * Ids that lordsFor passes over, so that a sample lord whom the leader sent away isn't drawn
	 * back a moment later.
	 */
	readonly kicked: number[];
	/** Server seconds at which the last member came. */
	changed: number;
	/**
	 * Its presence means that the team no longer gathers: joining, kicking and filling up are
	 * refused, and leave no longer ends the team with its leader.
	 */
	fight?: {
		readonly end: number;
		soldiers: number;
		readonly fighters: Record<number, KnightFighter>;
	};
}

/** Teams that gather for a boss of the knights' tower. */
export const knightTeams = new Feature("knight teams", {
	// A lastTeam of 0 means that the role was never admitted anywhere, since found counts ids up
	// from 1.
	fresh: () => ({ hasWon: false, lastTeam: 0 }),
	shared: () => ({ count: 0, teams: [] as KnightParty[] }),
});

/**
 * A role stands in one team at most, because creating and joining both ask here first. A sample
 * lord may stand in several, one for each boss and difficulty.
 */
export const partyOf = (role: Role): KnightParty | undefined =>
	knightTeams
		.ofAll(role.game)
		.teams.find(({ members }) => members.includes(role.id));

export const bossRow = (id: number) => table("KingTower").Boss[id];

export const troopRow = ({
	boss,
	level,
}: Pick<KnightParty, "boss" | "level">) =>
	Object.values(table("KingTower").Troop).find(
		(row) => row.bossId === boss && row.level === level,
	);

/**
 * Takes the team off the list but leaves its members in place, so leave can still write to them
 * afterwards. The list is replaced, not cut, so a loop over the old one isn't disturbed.
 */
export function removeParty(game: Game, team: KnightParty): void {
	const state = knightTeams.ofAll(game);
	state.teams = state.teams.filter((other) => other !== team);
}

/** The open teams of the team's boss and difficulty, and its members. */
const partyRecords = (game: Game, team: KnightParty): Reply[] => [
	listRecord(game, team, team),
	reply(P.S_2_C_KNIGHT_TOWER_PLAYER_INFO, {
		...keyOf(game, team),
		player_info_ary: playersIn(game, team).map(({ name, level }) => ({
			name,
			level,
			server_id: game.saved.server,
		})),
	}),
];

// A team may have ended while the role was away.
knightTeams.onArrival((role) => {
	const team = partyOf(role);
	const { lastTeam } = knightTeams.of(role);
	// A role that still has a team gets its state again. Otherwise the last known team is reported
	// as ended, so that the client doesn't go on showing it.
	if (team) return partyRecords(role.game, team);
	return lastTeam ? dismissal(role.game, { id: lastTeam }) : undefined;
});

/** Whose open teams a role looks at. */
const watched = new WeakMap<Role, Pick<KnightParty, "boss" | "level">>();

knightTeams.on(P.C_2_S_KNIGHT_TOWER_TEAM_NUM, (role) => {
	// He chooses among the bosses again.
	watched.delete(role);
	return reply(P.S_2_C_KNIGHT_TOWER_TEAM_NUM, {
		team_num_ary: Object.values(table("KingTower").Troop).map(
			({ bossId, level }) => ({
				ident: bossId,
				chaos_level: level,
				team_num: openTeams(role.game, { boss: bossId, level }).length,
			}),
		),
	});
});

knightTeams.on(
	P.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO,
	(role, { ident, chaos_level }) => {
		const goal = { boss: ident, level: chaos_level };
		// Remembered so that a team founded later for the same boss and difficulty can be sent to
		// this role unasked.
		watched.set(role, goal);
		return listRecord(role.game, goal);
	},
);

knightTeams.on(P.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID, (_role, { boss_level }) =>
	reply(P.S_2_C_KNIGHT_TOWER_CUR_BOSS_ID, { boss_level }),
);

knightTeams.on(P.C_2_S_KNIGHT_TOWER_TEAM_CREATE, (role, record) => {
	const { game } = role;
	const own = partyOf(role);
	// A second request founds nothing and gets the present team again, which keeps a role to one
	// team.
	if (own) return partyRecords(game, own);
	// A guild team asked for by a role without a guild gives undefined here, and the check below
	// refuses it. 0 means that no guild limit was asked for.
	const guild = record.limit_level === Limit.CORP_LIMIT ? guildOf(role)?.id : 0;
	const goal = { boss: record.ident, level: record.chaos_level };
	if (
		!troopRow(goal) ||
		guild === undefined ||
		role.level < (bossRow(goal.boss)?.lvLimit ?? 0)
	)
		return undefined;
	const country = record.limit_level === Limit.COUNTRY_LIMIT ? role.country : 0;
	const team = found(game, {
		...goal,
		country,
		guild,
		isSameServer: record.server_limit === 1,
	});
	admit(game, team, playerOf(role));
	// Lookers without a team get the new list. A role that watches nothing yields undefined for
	// boss and level, which match no team.
	for (const other of game.players) {
		const { boss, level } = watched.get(other) ?? {};
		if (!partyOf(other) && boss === team.boss && level === team.level)
			other.sendAll(listRecord(game, team));
	}
	return undefined;
});

knightTeams.on(P.C_2_S_KNIGHT_TOWER_TEAM_JOIN, (role, { create_id }) => {
	const { game } = role;
	const team = knightTeams.ofAll(game).teams.find(({ id }) => id === create_id);
	// A team that has ended or begun its fight is answered with a dismissal. One that is full or
	// closed to the role gets no answer at all.
	if (!team || team.fight) return dismissal(game, { id: create_id });
	if (!partyOf(role) && mayJoin(team, playerOf(role)))
		admit(game, team, playerOf(role));
	return undefined;
});

knightTeams.on(P.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, (role) => {
	const team = partyOf(role);
	if (team) leave(role.game, team, playerOf(role));
	return undefined;
});

knightTeams.on(P.C_2_S_KNIGHT_TOWER_TEAM_KICK, (role, { player_name }) => {
	const team = partyOf(role);
	// Without a team the left side is undefined and differs from the id, so this one test covers
	// both strangers and members who don't lead. The slice below keeps the leader from naming
	// himself.
	if (team?.members[0] !== role.id || team.fight) return undefined;
	const member = playersIn(role.game, team)
		.slice(1)
		.find(({ name }) => name === player_name);
	if (!member) return undefined;
	team.kicked.push(member.id);
	leave(role.game, team, member);
	return undefined;
});

// Adds one sample lord at a time to gathering teams with a role in them. If the last member came
// at second 100, the next lord comes at 102 at the earliest, and each admission starts the wait
// anew.
knightTeams.every(1, (game) => {
	for (const team of knightTeams.ofAll(game).teams) {
		const isDue = clock.serverUTCTime >= team.changed + JOIN_SECONDS;
		if (
			!isDue ||
			team.fight ||
			team.members.length >= GATHERED ||
			!rolesIn(game, team).length
		)
			continue;
		const [lord] = lordsFor(game, team);
		if (lord) admit(game, team, lord);
	}
});

knightTeams.every(INVITATION_SECONDS, (game) => {
	const [boss] = Object.values(table("KingTower").Boss);
	if (!boss || !game.players.some(({ level }) => level >= boss.lvLimit)) return;
	// This call also founds sample teams when too few are open, so there is usually one without
	// roles whose leader can speak. Such a team may still be empty, hence the check that follows.
	const team = openTeams(game, { boss: boss.ident, level: 1 }).find(
		(one) => !rolesIn(game, one).length,
	);
	if (!team?.members[0]) return;
	sayAsLord(
		game,
		team.members[0],
		`讨伐${boss.name}，速来助战！${knightTeamLink({ ident: boss.ident, ...keyOf(game, team) })}`,
	);
});

const keyOf = (game: Game, { id }: { id: number }) => ({
	server_id: game.saved.server,
	create_id: id,
});

const dismissal = (game: Game, team: { id: number }) =>
	reply(P.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, keyOf(game, team));

/** Sample lords who may join and have no other team for this fight, those nearest to the boss's level first. */
function lordsFor(game: Game, team: KnightParty): Player[] {
	// Teams that already fight count too, so a lord never stands in two teams for the same boss
	// and difficulty through this choice.
	const taken = knightTeams
		.ofAll(game)
		.teams.filter(
			({ boss, level }) => boss === team.boss && level === team.level,
		)
		.flatMap(({ members }) => members);
	// As many are asked for as there are rivals, because the filter comes afterwards and a shorter
	// list might leave nobody.
	return rivalsNear(troopRow(team)?.bossLevel ?? 0, rivals.length).filter(
		(lord) =>
			!taken.includes(lord.id) &&
			!team.kicked.includes(lord.id) &&
			mayJoin(team, lord),
	);
}

/**
 * The boss's maxCount is the real limit, and GATHERED only stops the filling. With a maxCount of
 * 8, sample lords stop coming at 5 and three places stay for players.
 */
function mayJoin(team: KnightParty, player: Player): boolean {
	const boss = bossRow(team.boss);
	return (
		boss !== undefined &&
		!team.members.includes(player.id) &&
		team.members.length < boss.maxCount &&
		player.level >= boss.lvLimit &&
		isOpenTo(team, player)
	);
}

function found(
	game: Game,
	plan: Pick<
		KnightParty,
		"boss" | "level" | "country" | "guild" | "isSameServer"
	>,
): KnightParty {
	const state = knightTeams.ofAll(game);
	// The count only rises, so an id is never given to a second team. The team starts without
	// members and is already listed, so the caller must fill it at once.
	const team = {
		...plan,
		id: ++state.count,
		members: [],
		kicked: [],
		changed: 0,
	};
	state.teams.push(team);
	return team;
}

/**
 * Checks nothing itself: callers ask mayJoin first or have just founded the team. The id is pushed
 * before the records go out, so the newcomer gets them too.
 */
function admit(game: Game, team: KnightParty, { id, role }: Player): void {
	team.members.push(id);
	team.changed = clock.serverUTCTime;
	if (role) knightTeams.of(role).lastTeam = team.id;
	sendToParty(game, team, partyRecords(game, team));
}

/** A team that still gathers ends with its leader. */
function leave(game: Game, team: KnightParty, { id, name }: Player): void {
	if (team.members[0] === id && !team.fight) {
		removeParty(game, team);
		sendToParty(game, team, dismissal(game, team));
		return;
	}
	// Sent while the leaver is still a member, so that he hears of it as well.
	sendToParty(
		game,
		team,
		reply(P.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, {
			name,
			server_id: game.saved.server,
		}),
	);
	team.members = team.members.filter((other) => other !== id);
	// Sample lords alone don't keep a team alive. If roles remain after a leader left a fight, the
	// next member in order leads.
	if (rolesIn(game, team).length)
		sendToParty(game, team, partyRecords(game, team));
	else removeParty(game, team);
}

/** Sample lords found theirs when somebody looks. */
function openTeams(
	game: Game,
	{ boss, level }: Pick<KnightParty, "boss" | "level">,
): KnightParty[] {
	// The boss and level come from the client, and without this check an unknown pair would found
	// teams that nobody can fight.
	if (!troopRow({ boss, level })) return [];
	const open = knightTeams
		.ofAll(game)
		.teams.filter(
			(team) => team.boss === boss && team.level === level && !team.fight,
		);
	// From an empty list the teams get 2, 3, 2, 3 and 2 lords, or fewer when the lords run out.
	// Each team is pushed even if empty, so the loop ends.
	while (open.length < SAMPLE_TEAMS) {
		const team = found(game, {
			boss,
			level,
			country: 0,
			guild: 0,
			isSameServer: false,
		});
		team.members = lordsFor(game, team)
			.slice(0, 2 + (open.length % 2))
			.map(({ id }) => id);
		open.push(team);
	}
	return open;
}

/** A team that fights is listed only for its own members. */
function listRecord(
	game: Game,
	goal: Pick<KnightParty, "boss" | "level">,
	own?: KnightParty,
): Reply {
	// The set drops the second copy when the role's own team is still open and therefore in both
	// lists.
	const teams = new Set([...(own ? [own] : []), ...openTeams(game, goal)]);
	return reply(P.S_2_C_KNIGHT_TOWER_TEAM_INFO, {
		team_info_ary: [...teams].map((team) => ({
			...keyOf(game, team),
			ident: team.boss,
			chaos_level: team.level,
			name: playersIn(game, team)[0]?.name ?? "",
			limit_level: bossRow(team.boss)?.lvLimit ?? 0,
			country_limit: team.country,
			crops_id: team.guild,
			server_limit: team.isSameServer,
			player_count: team.members.length,
			is_first: !rolesIn(game, team).some(
				(role) => knightTeams.of(role).hasWon,
			),
		})),
	});
}
