/*
 * Finds the players and roles behind a party's ids, sends them messages and checks who may join.
 */
import { fellowshipOfRival } from "./features/guild/fellowships";
import { guildOf } from "./features/guild/guild";
import type { Game } from "./Game";
import { findPlayer, type Player } from "./players";
import type { Answer } from "./Reply";
import type { Role } from "./Role";

/** Players who fight together. */
export interface Party {
	/** Their ids, the leader first. */
	readonly members: readonly number[];
}

/** Whom a party takes in; 0 stands for everybody. */
export interface Limits {
	readonly country: number;
	readonly guild: number;
}

/**
 * Ids that fit nobody are dropped, so the result may be shorter than members.
 */
export const playersIn = (game: Game, { members }: Party): Player[] =>
	members.flatMap((id) => findPlayer(game, id) ?? []);

export const rolesIn = (game: Game, { members }: Party): Role[] =>
	members.flatMap((id) => game.role(id) ?? []);

/** The sample lords among them. */
export const lordsIn = (game: Game, party: Party): Player[] =>
	playersIn(game, party).filter(({ role }) => !role);

/**
 * The leader is a lord when no role has his id; an empty party looks up id 0.
 */
export const isLedByLord = (game: Game, { members }: Party): boolean =>
	!game.role(members[0] ?? 0);

export function sendToParty(game: Game, party: Party, answer: Answer): void {
	for (const role of rolesIn(game, party)) role.sendAll(answer);
}

export function isOpenTo(
	{ country, guild }: Limits,
	{ id, country: own, role }: Player,
): boolean {
	const fellowship = role ? guildOf(role) : fellowshipOfRival(id);
	// With country 2 and guild 0, a player of country 2 passes whatever his guild; with a guild
	// set, one without a guild is refused.
	return (!country || country === own) && (!guild || guild === fellowship?.id);
}
