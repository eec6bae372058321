import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { playersIn, rolesIn } from "../../parties";
import type { Player } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { campaignRow, mapOf } from "../campaigns/maps";
import { hasBeaten } from "../campaigns/progress";

/** A team that waits at a foe. */
export interface Team {
	readonly id: number;
	readonly campaign: number;
	readonly foe: number;
	/** Ids of its players in fighting order; the first one leads. */
	members: number[];
	readonly level: number;
	/** 0: any country. */
	readonly country: number;
	readonly isLocal: boolean;
	/** Server seconds at which somebody last came or went. */
	changed: number;
}

/** Teams at the foes of the campaigns. Those of the sample people have ten times their foe's id, and more. */
export const waiting = new Feature("waiting teams", {
	/** The foe whose teams the role looks at. */
	fresh: () => ({ watched: 0 }),
	shared: () => ({ teams: [] as Team[], nextId: 1_000_000 }),
});

export const allTeams = (game: Game): Team[] => waiting.ofAll(game).teams;

export const teamOf = ({ game, id }: Role): Team | undefined =>
	allTeams(game).find(({ members }) => members.includes(id));

/** A foe who is fought in teams, with his rules. */
export function teamFoe(campaign: number, id: number) {
	const row = campaignRow(campaign);
	const foe = row && mapOf(row).Object[id];
	const rules = foe?.Legion?.[0];
	return row && foe && rules && { row, foe, rules };
}

export type TeamFoe = NonNullable<ReturnType<typeof teamFoe>>;

export const admits = (
	team: Team,
	{ level, country }: Pick<Player, "level" | "country">,
): boolean =>
	level >= team.level && (!team.country || team.country === country);

export function recordOf(game: Game, team: Team) {
	const [leader] = playersIn(game, team);
	return {
		server_id: game.saved.server,
		name: leader?.name ?? "",
		create_id: team.id,
		limit_level: team.level,
		country_limit: team.country,
		corps_id: 0,
		server_limit: team.isLocal,
		players_count: team.members.length,
		player_level: leader?.level ?? 0,
		is_first: !!leader?.role && !hasBeaten(leader.role, team.foe),
		corps_name: "",
	};
}

export function sendToWatchers(game: Game, { foe }: Team, news: Reply): void {
	for (const role of game.players)
		if (waiting.of(role).watched === foe) role.sendAll(news);
}

/** Changes who is in a team, and tells all who must know. */
export function setMembers(game: Game, team: Team, members: number[]): void {
	const named = { server_id: game.saved.server, create_id: team.id };
	for (const role of rolesIn(game, team))
		if (!members.includes(role.id))
			role.send(P.S_2_C_MUTI_NPC_BATTLE_LEAVE, {});
	team.members = members;
	team.changed = clock.serverUTCTime;
	const player_info_ary = playersIn(game, team).map(({ name, level }) => ({
		name,
		level,
		server_id: named.server_id,
	}));
	for (const role of rolesIn(game, team))
		role.send(P.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, {
			...named,
			player_info_ary,
		});
	if (members.length)
		sendToWatchers(
			game,
			team,
			reply(P.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT, {
				...named,
				count: members.length,
			}),
		);
	else {
		waiting.ofAll(game).teams = allTeams(game).filter(
			(other) => other !== team,
		);
		sendToWatchers(game, team, reply(P.S_2_C_MUTI_NPC_BATTLE_DISMISS, named));
	}
}
