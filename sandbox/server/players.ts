import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { people } from "../content/people.json";
import { powerOf } from "./features/generals/power";
import { lineUp } from "./features/generals/roster";
import { lord } from "./features/lord";
import type { Game } from "./Game";
import type { Role } from "./Role";

/** What others see of a player, be it a role or one of the sample people. Their ids and names never meet. */
export interface Player {
	readonly id: number;
	readonly name: string;
	readonly level: number;
	readonly country: number;
	readonly vip: number;
	readonly power: number;
	readonly prestige: number;
	/** The avatar. */
	readonly imgType: number;
	readonly imgId: number;
	/** Ids of the generals who fight. */
	readonly generals: readonly number[];
	/** Only of a real player. */
	readonly role?: Role;
}

/** The sample people, strongest first. */
export const rivals: readonly Player[] = people;

export function playerOf(role: Role): Player {
	const { id, name, level, country, vip } = role.saved;
	const { avatar } = lord.of(role);
	return {
		id,
		name,
		level,
		country,
		vip,
		get power() {
			return powerOf(role);
		},
		prestige: role.amount(Kind.PRESTIGE),
		imgType: avatar.type,
		imgId: avatar.id,
		generals: lineUp(role).map(({ member }) => member.id),
		role,
	};
}

/** All roles of the world, online or not, and the rivals. */
export const everybody = (game: Game): Player[] => [
	...game.allRoles.map(playerOf),
	...rivals,
];

/** The player with this id or name. */
export function findPlayer(
	game: Game,
	who: number | string,
): Player | undefined {
	const fits = ({ id, name }: Player | Role) => id === who || name === who;
	const role = game.allRoles.find(fits);
	return role ? playerOf(role) : rivals.find(fits);
}

/** The rivals nearest to a level, the nearest first. */
export const rivalsNear = (level: number, count: number): Player[] =>
	rivals
		.toSorted((a, b) => Math.abs(a.level - level) - Math.abs(b.level - level))
		.slice(0, count);

export interface Place {
	/** From 1. */
	readonly rank: number;
	readonly player: Player;
	readonly value: number;
}

/** The players by a value, the highest first; of equal ones the lower id leads. */
export function ranking(
	players: readonly Player[],
	measure: (player: Player) => number,
): Place[] {
	return players
		.map((player) => ({ player, value: measure(player) }))
		.sort((a, b) => b.value - a.value || a.player.id - b.player.id)
		.map((place, index) => ({ ...place, rank: index + 1 }));
}

/** A player's rank in a ranking; 0 for one who isn't in it. */
export const rankIn = (places: readonly Place[], id: number): number =>
	places.find(({ player }) => player.id === id)?.rank ?? 0;
