import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { everybody, type Player, playerOf, rivals } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { areasFor, city } from "../city";

const SLOTS = 16;
/** Of the sample people of a tier, every third lives in its second area. */
const SECOND_AREA = 3;
const TIER_TASK = 22;

/** Where a city stands. */
export interface Home {
	readonly area: number;
	/** From 1. */
	readonly part: number;
	readonly slot: number;
}

type Homes = Record<number, Home>;

/** The slots that the players' cities stand in; each keeps its own until it leaves the area. */
export const homes = new Feature("homes", {
	shared: () => ({ byPlayer: settleRivals() }),
});

function freeHome(taken: Homes, area: number): Home {
	const places = Object.values(taken)
		.filter((home) => home.area === area)
		.map(({ part, slot }) => (part - 1) * SLOTS + slot);
	let place = 0;
	while (places.includes(place)) place++;
	return { area, part: Math.floor(place / SLOTS) + 1, slot: place % SLOTS };
}

function settleRivals(): Homes {
	const taken: Homes = {};
	const settled = new Map<number, number>();
	for (const { id, country, level } of rivals) {
		const [first = 0, second = first] = areasFor(country, level);
		const before = settled.get(first) ?? 0;
		settled.set(first, before + 1);
		taken[id] = freeHome(taken, before % SECOND_AREA === 1 ? second : first);
	}
	return taken;
}

export const areaRow = (area: number) => table("WorldMap").Object[area];

export const tierOf = (area: number): number => areaRow(area)?.maxLevel ?? 0;

export function homeOf(game: Game, { id, role }: Player): Home {
	const { byPlayer } = homes.ofAll(game);
	const known = byPlayer[id];
	const area = role ? city.of(role).area : (known?.area ?? 0);
	if (known?.area === area) return known;
	byPlayer[id] = freeHome(byPlayer, area);
	return byPlayer[id];
}

export const residentsOf = (game: Game, area: number) =>
	everybody(game)
		.map((player) => ({ player, home: homeOf(game, player) }))
		.filter(({ home }) => home.area === area);

/** Sends news of an area to everybody; a client that looks elsewhere drops it. */
export function announce(game: Game, news: Reply): void {
	for (const role of game.players) role.sendAll(news);
}

/** Moves a city, and tells its lord and its old neighbours. */
export function moveHome(game: Game, player: Player, area: number): void {
	const { byPlayer } = homes.ofAll(game);
	const old = homeOf(game, player);
	byPlayer[player.id] = freeHome(byPlayer, area);
	if (player.role) city.of(player.role).area = area;
	player.role?.send(P.S_2_C_MOVEIN_RES, { result: 0, ...placeOf(player.role) });
	announce(
		game,
		reply(P.S_2_C_AREA_PLAYER_DEL, {
			area_id: old.area,
			page_id: old.part,
			seq_no: old.slot,
		}),
	);
}

function placeOf(role: Role) {
	const { area, part } = homeOf(role.game, playerOf(role));
	return { world_area_id: area, area_id: part };
}

homes.describe(placeOf);

homes.measure(TIER_TASK, (role) => tierOf(city.of(role).area));

/** A city that has outgrown its area moves on to the next ones of its country. */
homes.on(P.C_2_S_AREA_MOVECITY, (role, { area_id_D }) => {
	const tier = tierOf(city.of(role).area);
	const to = areaRow(area_id_D);
	const isOpen =
		to &&
		role.level >= tier &&
		to.maxLevel > tier &&
		(!to.initCountryType || to.initCountryType === role.country);
	if (!isOpen)
		return reply(P.S_2_C_MOVEIN_RES, { result: 1, ...placeOf(role) });
	moveHome(role.game, playerOf(role), area_id_D);
	return undefined;
});
