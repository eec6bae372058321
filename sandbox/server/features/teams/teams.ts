/*
 * Answers the client's requests about teams and moves the teams on as time passes. Requests look a
 * team up through teamsAt, which also puts back missing sample teams, and changes of membership go
 * through setMembers so that members and watchers hear of them. A battle starts either on the
 * leader's request or from the timer, when a sample lord leads. The timer also takes out roles who
 * went offline and lets sample people join one at a time.
 */
import { TroopTeamLimitEnum } from "#core/enum/TroopTeamEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import { Refusal, refuseFight } from "../../fight/fight";
import type { Game } from "../../Game";
import { isLedByLord, playersIn, rolesIn } from "../../parties";
import { type Player, rivals, rivalsNear } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import {
	admits,
	allTeams,
	recordOf,
	sendToWatchers,
	setMembers,
	type Team,
	type TeamFoe,
	teamFoe,
	teamOf,
	waiting,
} from "./Team";
import { checkAttack, fightFoe } from "./teamFight";

/** Teams of the sample people at each foe. */
const RIVAL_TEAMS = 3;
const CANDIDATES = 40;
/** Seconds until somebody joins a role's team, and until a sample lord starts with a role in his. */
const JOINING = 3;
const STARTING = 6;
/** What the chat is told about a team. */
const Found = { GONE: 0, WAITING: 1 };

/** Players team up against the foes whom nobody beats alone; the sample people lead and fill teams. */
export const teams = new Feature("teams");

/** Sample people for a foe, the nearest to his level first. */
const peersOf = ({ foe }: TeamFoe) => rivalsNear(foe.level + 15, CANDIDATES);

/** The teams at a foe; those of the sample people form again when they have gone. */
function teamsAt(game: Game, target: TeamFoe): Team[] {
	const { row, foe, rules } = target;
	// This is the shared list itself, so a pushed team is there for all roles.
	const all = allTeams(game);
	const peers = peersOf(target);
	for (let i = 0; i < RIVAL_TEAMS; i++) {
		// Fixed ids let a later request find the same team: foe 210 has 2100, 2101 and 2102. Teams
		// made by roles count up from 1,000,000.
		const id = 10 * foe.ident + i;
		if (all.some((team) => team.id === id)) continue;
		// Each team starts its own stretch of the peers, and one place at least stays free. With
		// maxPlayer 5 the teams take peers 0-1, 5-7 and 10-13, that is 2, 3 and 4 members.
		const members = peers
			.slice(i * rules.maxPlayer)
			.slice(0, Math.min(2 + i, rules.maxPlayer - 1));
		all.push({
			id,
			campaign: row.ident,
			foe: foe.ident,
			members: members.map((one) => one.id),
			level: i ? foe.level - 10 * i : 0,
			country: 0,
			isLocal: i === 1,
			changed: 0,
		});
	}
	return all.filter((team) => team.foe === foe.ident);
}

const teamList = (game: Game, list: readonly Team[]) =>
	reply(P.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, {
		team_info_ary: list.map((team) => recordOf(game, team)),
	});

/**
 * The first member leads, so his leaving empties the team, which dissolves it. Anybody else is
 * just taken out of the list.
 */
function leave(role: Role): undefined {
	const team = teamOf(role);
	if (team)
		setMembers(
			role.game,
			team,
			team.members[0] === role.id
				? []
				: team.members.filter((id) => id !== role.id),
		);
}

/** The team that the role leads, and another member of it by name. */
function ledBy(role: Role, name = "") {
	// The leader himself is skipped in the search by name, so he can't be moved or kicked. Without
	// a match id is 0, which callers must test before they use others.
	const team = teamOf(role);
	if (team?.members[0] !== role.id) return undefined;
	const { id = 0 } =
		playersIn(role.game, team)
			.slice(1)
			.find((one) => one.name === name) ?? {};
	return { team, id, others: team.members.filter((other) => other !== id) };
}

// Whoever arrives anew doesn't stay in a team from before.
teams.onArrival(leave);
teams.on(P.C_2_S_MUTI_NPC_BATTLE_LEAVE, leave);

teams.on(P.C_2_S_MUTI_NPC_BATTLE_SHOW, (role, { instance_id, npc_id }) => {
	const target = teamFoe(instance_id, npc_id);
	// From now on sendToWatchers reaches this role with news of the foe's teams.
	waiting.of(role).watched = npc_id;
	return teamList(role.game, target ? teamsAt(role.game, target) : []);
});

teams.on(P.C_2_S_MUTI_NPC_BATTLE_CLOSE, (role) => {
	// Watching ends first, so the news that the leaving causes for watchers no longer goes to this
	// role.
	waiting.of(role).watched = 0;
	return leave(role);
});

teams.on(
	P.C_2_S_MUTI_NPC_BATTLE_QUERY,
	({ game }, { instance_id, npc_id, create_id }) => {
		const target = teamFoe(instance_id, npc_id);
		const team =
			target && teamsAt(game, target).find(({ id }) => id === create_id);
		return reply(P.S_2_C_MUTI_NPC_BATTLE_QUERY, {
			team_exists: team ? Found.WAITING : Found.GONE,
			count: team?.members.length ?? 0,
		});
	},
);

teams.on(P.C_2_S_MUTI_NPC_BATTLE_CREATE, (role, request) => {
	const { game } = role;
	const target = teamFoe(request.instance_id, request.npc_id);
	// A role is in one team at a time, and teamOf relies on it by returning the first match.
	if (teamOf(role)) return undefined;
	const refusal = target
		? checkAttack(role, target)
		: refuseFight(Refusal.OUT_OF_REACH);
	if (refusal) return refusal;
	// The level limit is capped at the creator's own: a request for 50 from a role of level 42
	// gives 42.
	const team: Team = {
		id: waiting.ofAll(game).nextId++,
		campaign: request.instance_id,
		foe: request.npc_id,
		members: [role.id],
		level: Math.min(request.level_limit, role.level),
		country: request.limit === TroopTeamLimitEnum.COUNTRY ? role.country : 0,
		isLocal: !!request.server_limit,
		changed: 0,
	};
	allTeams(game).unshift(team);
	// Watchers must know the team before setMembers sends them its player count.
	sendToWatchers(game, team, teamList(game, [team]));
	// The members stay the same, but this sets the time of the last change and sends the creator
	// the list of players. With changed still at 0, the waiting time would seem long over and
	// somebody would join at once.
	setMembers(game, team, team.members);
	return undefined;
});

teams.on(
	P.C_2_S_MUTI_NPC_BATTLE_JION,
	(role, { instance_id, npc_id, create_id }) => {
		const target = teamFoe(instance_id, npc_id);
		const team =
			target && teamsAt(role.game, target).find(({ id }) => id === create_id);
		if (teamOf(role)) return undefined;
		// A full team is refused like one that has gone.
		if (!team || team.members.length >= target.rules.maxPlayer)
			return refuseFight(Refusal.TEAM_GONE);
		if (!admits(team, role))
			return refuseFight(
				role.level < team.level ? Refusal.LEVEL_TOO_LOW : Refusal.OTHER,
			);
		const refusal = checkAttack(role, target);
		if (!refusal) setMembers(role.game, team, [...team.members, role.id]);
		return refusal;
	},
);

teams.on(
	P.C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE,
	(role, { player_name, new_pos }) => {
		// The player is taken out and put back at new_pos, with the leader at 0: moving 10 to
		// position 1 in [7, 8, 9, 10] gives [7, 10, 8, 9]. Position 0 is ruled out because it
		// would change the leader.
		const led = ledBy(role, player_name);
		if (led?.id && new_pos > 0)
			setMembers(role.game, led.team, led.others.toSpliced(new_pos, 0, led.id));
		return undefined;
	},
);

teams.on(P.C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK, (role, { player_name }) => {
	const led = ledBy(role, player_name);
	if (led?.id) setMembers(role.game, led.team, led.others);
	return undefined;
});

teams.on(P.C_2_S_MUTI_NPC_BATTLE_START, (role) => {
	const team = ledBy(role)?.team;
	const target = team && teamFoe(team.campaign, team.foe);
	if (!target || team.members.length < target.rules.minPlayer)
		return refuseFight(Refusal.OTHER);
	// The leader gets his refusal as the answer here and the team stays. Other roles are checked
	// in fightFoe, which drops those who can't go.
	const refusal = checkAttack(role, target);
	if (!refusal) fightFoe(role.game, team, target);
	return refusal;
});

teams.every(1, (game) => {
	// Dissolving a team puts a new array in place of the list, so this loop runs on undisturbed
	// over the old one.
	for (const team of allTeams(game)) {
		const roles = rolesIn(game, team);
		// Teams without a role in them are left as they are.
		const target = roles.length ? teamFoe(team.campaign, team.foe) : undefined;
		const gone = roles.find(({ id }) => !game.online.has(id));
		if (gone) leave(gone);
		else if (target) gather(game, team, target);
	}
});

/** Sample people join a team with a role in it, and leave its last place to a player. */
function gather(game: Game, team: Team, target: TeamFoe): void {
	const { minPlayer, maxPlayer } = target.rules;
	const isLordsTeam = isLedByLord(game, team);
	// Counted from the last coming or going, so every newcomer starts the wait afresh.
	const waited = clock.serverUTCTime - team.changed;
	// With minPlayer 3 and maxPlayer 5, a sample lord's team is complete at 3, while one led by a
	// role is filled up to 4 and then waits for its leader.
	if (
		team.members.length >=
		(isLordsTeam ? minPlayer : Math.max(minPlayer, maxPlayer - 1))
	) {
		if (isLordsTeam && waited >= STARTING) fightFoe(game, team, target);
		return;
	}
	if (waited < JOINING) return;
	const fits = (one: Player) =>
		!team.members.includes(one.id) && admits(team, one);
	// One of the peers near the foe's level is drawn; if none fits, the first fitting one of all
	// sample people comes.
	const next =
		game.dice.pick(peersOf(target).filter(fits)) ?? rivals.find(fits);
	if (next) setMembers(game, team, [...team.members, next.id]);
}
