import {
	NewWorldMoveStateEnum as Move,
	CountryWarStateEnum as War,
} from "#core/enum/NewWorldEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FULL_LIFE } from "#rules/seasonRules";
import { Feature } from "../../Feature";
import { type Army, rested } from "../../fight/Army";
import type { Game } from "../../Game";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { armyOf } from "../generals/army";
import { isFighting, onWarState } from "./cycle";
import { hasLegion, homeOf } from "./legions";
import { isOnMap, onMap } from "./presence";
import {
	type City,
	COUNTRIES,
	cityOf,
	countryOf,
	neighboursOf,
	realm,
	startLegs,
	troopsIn,
} from "./realm";

/** Seconds that a role's army takes for one road. */
const LEG = 6;
/** Seconds after which those who look on hear of changes. */
const LOOK = 2;

export interface PastFight {
	readonly report_id: string;
	readonly city_id: number;
	readonly battle_time: number;
	readonly is_atk: boolean;
	readonly is_win: boolean;
	readonly name: string;
	readonly server_name: string;
}

const unplaced = () => ({
	/** Its last leg; in a city, both ends are that city. */
	from: 0,
	to: 0,
	end: 0,
	life: FULL_LIFE,
	score: 0,
	/** Server seconds until which it can't attack. */
	rest: 0,
	history: [] as PastFight[],
});

/** Where the roles' armies stand and march in the war. */
export const armies = new Feature("season armies", {
	fresh: () => ({ ...unplaced(), formation: null as Army | null }),
});

/** The army that a role has saved for the season map, or else its present one, at full strength. */
export const seasonArmy = (role: Role): Army =>
	rested(armies.of(role).formation ?? armyOf(role));

/** The city in which a role's army stands ready to fight. */
export function stationOf(role: Role): City | undefined {
	const { to, end, life } = armies.of(role);
	return isOnMap(role) &&
		isFighting(role.game) &&
		life > 0 &&
		end <= clock.serverUTCTime
		? cityOf(role.game, to)
		: undefined;
}

/** The countries of all who stand in a city, roles and sample people. */
export const countriesIn = (game: Game, city: City): number[] => [
	...troopsIn(game, city).map(countryOf),
	...onMap(game)
		.filter((role) => stationOf(role) === city)
		.map(({ country }) => country),
];

export function playerCounts(game: Game, city: City) {
	const present = countriesIn(game, city);
	const [shu_num = 0, wu_num = 0, wei_num = 0] = COUNTRIES.map(
		(country) => present.filter((one) => one === country).length,
	);
	return {
		city_id: city.id,
		country_id: city.country,
		shu_num,
		wu_num,
		wei_num,
	};
}

export const playerNews = (game: Game, city: City): Reply =>
	reply(P.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, playerCounts(game, city));

export const standingOf = (role: Role) => ({
	cur_integral: armies.of(role).score,
	life: armies.of(role).life,
});

export function moveStatus(role: Role): Reply {
	const { from, to, end } = armies.of(role);
	const status = end > clock.serverUTCTime ? Move.MOVING : Move.IN_CITY;
	return reply(P.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
		from_city_id: from,
		to_city_id: to,
		move_end_time: end,
		status: to && status,
		...standingOf(role),
	});
}

/** Puts the army into a city at once; at home, a beaten one gets its life back. */
function place(
	role: Role,
	where: { from: number; to: number; end: number },
): Reply {
	const army = Object.assign(armies.of(role), where);
	const state = realm.ofAll(role.game);
	if (army.to === homeOf(role)) army.life ||= FULL_LIFE;
	state.legs = state.legs.filter(({ player }) => player !== role.id);
	return moveStatus(role);
}

onWarState((game, state) => {
	if (state !== War.COUNTRY_WAR_READY) return;
	for (const role of game.allRoles) Object.assign(armies.of(role), unplaced());
	// Clients show an army's life from now on.
	for (const role of onMap(game)) role.sendAll(moveStatus(role));
});

armies.on(P.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, moveStatus);

armies.on(P.C_2_S_NEWWORLD_RETIRE_FROM_CITY, (role) =>
	place(role, { from: 0, to: homeOf(role), end: 0 }),
);

armies.on(P.C_2_S_NEWWORLD_MOVE_TO_CITY, (role, { to_city_id: to }) => {
	if (!hasLegion(role) || !isFighting(role.game)) return undefined;
	const army = armies.of(role);
	const [now, home] = [clock.serverUTCTime, homeOf(role)];
	const roads = neighboursOf(to);
	const isMarching = army.end > now;
	if (to === home && (isMarching || !army.life || !roads.includes(army.to)))
		return place(role, { from: to, to, end: now });
	// A beaten army begins anew in the legion's city.
	const from = army.life ? army.to : home;
	if (isMarching || !roads.includes(from)) return moveStatus(role);
	Object.assign(army, {
		from,
		to,
		end: now + LEG,
		life: army.life || FULL_LIFE,
	});
	role.sendAll(moveStatus(role));
	startLegs(role.game, [
		{
			player: role.id,
			from_city_id: from,
			to_city_id: to,
			country_id: role.country,
			move_start_time: now,
			move_end_time: army.end,
		},
	]);
	return undefined;
});

/** Who looks on at a city, and what he has been told of it. */
const watchers = new WeakMap<Role, { city: City; told: string }>();

armies.on(P.C_2_S_NEWWORLD_ENTER_CITY, (role, { city_id }) => {
	const city = cityOf(role.game, city_id);
	if (!city) return undefined;
	const told = JSON.stringify(playerCounts(role.game, city));
	watchers.set(role, { city, told });
	return playerNews(role.game, city);
});

// An army stays in its city, whether its lord looks on or not.
armies.on(P.C_2_S_NEWWORLD_CITY_LEAVE, (role) => {
	watchers.delete(role);
	return undefined;
});

armies.every(LOOK, (game) => {
	for (const role of game.players) {
		const watcher = watchers.get(role);
		if (!watcher) continue;
		const now = JSON.stringify(playerCounts(game, watcher.city));
		if (now !== watcher.told) role.sendAll(playerNews(game, watcher.city));
		watcher.told = now;
	}
});

armies.on(P.C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION, (role) => {
	const army = armyOf(role);
	const isFit = army.fighters.length > 0;
	if (isFit) armies.of(role).formation = structuredClone(army);
	return reply(P.S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION, { result: isFit });
});
