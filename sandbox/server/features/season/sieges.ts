import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FULL_LIFE } from "#rules/seasonRules";
import { table } from "#sandbox/content/pack";
import type { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type Reply, reply } from "../../Reply";
import { countriesIn, playerNews, stationOf } from "./armies";
import { isFighting, onWarState } from "./cycle";
import { homeOf, legionMoved } from "./legions";
import { isOnMap, onMap, sendToMap } from "./presence";
import {
	type City,
	COUNTRIES,
	citiesOf,
	cityOf,
	cityRow,
	countryOf,
	isContestable,
	type Leg,
	neighboursOf,
	peopleOf,
	realm,
	scoresOf,
	startLegs,
	troopsIn,
	wallNews,
} from "./realm";

/** Seconds between two steps of the war. */
const STEP = 2;
const PROTECTION = 180;
export const BLOW = 20;
/** What each attacker takes off a wall in a step, and how many times as much with a role at their head. */
const WEAR = 3;
const LED = 5;
const MOST_ATTACKERS = 4;
/** Chance a step that somebody sets out to a siege, and armies a step that only change their garrison. */
const REINFORCEMENT = 0.25;
const ROAMERS = 3;

/** The sample people's part in the war: each country besieges a city, and follows its roles into theirs. */
export const sieges = new Feature("sieges", {
	shared: () => ({
		/** The city that each country is after. */
		targets: {} as Record<number, number>,
		/** The cities that were last told to be under attack. */
		attacked: [] as number[],
	}),
});

const leadersAt = (game: Game, city: City) =>
	onMap(game).filter(
		(role) => stationOf(role) === city && role.country !== city.country,
	);

/** A neighbouring city of the country, from which it can march there. */
const baseFor = (game: Game, country: number, { id }: City) =>
	neighboursOf(id).find((next) => cityOf(game, next)?.country === country);

function attackersOf(game: Game, city: City): number[] {
	if (!isContestable(city)) return [];
	const { targets } = sieges.ofAll(game);
	const led = leadersAt(game, city).map(({ country }) => country);
	const attacks = (country: number) =>
		country !== city.country &&
		(targets[country] === city.id || led.includes(country));
	return COUNTRIES.some(attacks) ? countriesIn(game, city).filter(attacks) : [];
}

/** A city falls to a country, and everybody is told. */
export function capture(game: Game, city: City, country: number): void {
	const { scores, taken } = realm.ofAll(game);
	const row = cityRow(city.id);
	const evicted = onMap(game).filter(
		(role) => role.country !== country && homeOf(role) === city.id,
	);
	scores[country] =
		(scores[country] ?? 0) +
		(table("RedLandOccupyReward").RedLandOccupyReward[row?.cityType ?? 0]
			?.score ?? 0);
	taken[country] = [...(taken[country] ?? []), city.id];
	city.troops = troopsIn(game, city).filter(
		(troop) => countryOf(troop) === country,
	);
	Object.assign(city, {
		country,
		wall: row?.maxDefend ?? 0,
		protection: clock.serverUTCTime + PROTECTION,
	});
	sendToMap(game, [
		reply(P.S_2_C_NEWWORLD_ATTACK_CITY_SUC, {
			...scoresOf(game),
			cityId: city.id,
			cityDef: city.wall,
			protectTime: city.protection,
			countryId: country,
		}),
		playerNews(game, city),
	]);
	for (const role of evicted) role.sendAll(legionMoved(role));
}

/** The city that a country is after. Where a role's legion stays, none is. */
function targetOf(game: Game, country: number): City | undefined {
	const { targets } = sieges.ofAll(game);
	const homes = game.allRoles.filter(isOnMap).map(homeOf);
	const isOpen = (city: City) =>
		city.country !== country &&
		isContestable(city) &&
		!homes.includes(city.id) &&
		!!baseFor(game, country, city);
	const present = cityOf(game, targets[country] ?? 0);
	const target =
		present && isOpen(present)
			? present
			: game.dice.pick(citiesOf(game).filter(isOpen));
	targets[country] = target?.id ?? 0;
	return target;
}

function legOf(dice: Dice, country: number, from: number, to: number): Leg {
	const now = clock.serverUTCTime;
	return {
		player: dice.pick(peopleOf(country))?.id ?? 0,
		from_city_id: from,
		to_city_id: to,
		country_id: country,
		move_start_time: now,
		move_end_time: now + dice.whole(8, 16),
	};
}

function setOut(game: Game): void {
	const { dice } = game;
	const legs: Leg[] = [];
	for (const country of COUNTRIES) {
		const led = onMap(game)
			.filter((role) => role.country === country)
			.flatMap((role) => stationOf(role) ?? []);
		for (const city of [targetOf(game, country), ...led]) {
			const from =
				city && city.country !== country && baseFor(game, country, city);
			if (
				from &&
				dice.chance(led.includes(city) ? 2 * REINFORCEMENT : REINFORCEMENT)
			)
				legs.push(legOf(dice, country, from, city.id));
		}
	}
	for (const city of dice.shuffled(citiesOf(game)).slice(0, ROAMERS)) {
		const from = city.country && baseFor(game, city.country, city);
		if (from) legs.push(legOf(dice, city.country, from, city.id));
	}
	startLegs(game, legs);
}

function arrive(game: Game): void {
	const state = realm.ofAll(game);
	const over = state.legs.filter(
		({ move_end_time }) => move_end_time <= clock.serverUTCTime,
	);
	state.legs = state.legs.filter((leg) => !over.includes(leg));
	for (const { player, to_city_id, country_id } of over) {
		const city = cityOf(game, to_city_id);
		if (!city || game.role(player) || city.country === country_id) continue;
		const troops = troopsIn(game, city);
		const hasRoom =
			troops.filter((troop) => countryOf(troop) === country_id).length <
			MOST_ATTACKERS;
		if (hasRoom && !troops.some(({ id }) => id === player))
			city.troops = [...troops, { id: player, life: FULL_LIFE }];
		sendToMap(game, playerNews(game, city));
	}
}

/** The last blow at a wall is left to a role who stands before it. */
function batter(game: Game): void {
	const worn: City[] = [];
	for (const city of citiesOf(game)) {
		const attackers = attackersOf(game, city);
		const leaders = attackers.length && leadersAt(game, city).length;
		const wear = (attackers.length - leaders) * WEAR * (leaders ? LED : 1);
		if (!wear) continue;
		city.wall = Math.max(
			city.wall - wear,
			leaders ? Math.min(BLOW, city.wall) : 0,
		);
		if (city.wall) worn.push(city);
		else capture(game, city, attackers[0] ?? 0);
	}
	if (worn.length) sendToMap(game, wallNews(worn));
}

/** The attackers of each city; a city that is free of them is named once more. */
function cityStatus(game: Game): Reply {
	const state = sieges.ofAll(game);
	const city_status_ary = citiesOf(game)
		.map((city) => ({
			city_id: city.id,
			atk_num: attackersOf(game, city).length,
		}))
		.filter(
			({ city_id, atk_num }) => atk_num > 0 || state.attacked.includes(city_id),
		);
	return reply(P.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, { city_status_ary });
}

sieges.on(P.C_2_S_NEWWORLD_REQUEST_CITY_STATUS, ({ game }) =>
	isFighting(game) ? cityStatus(game) : undefined,
);

sieges.every(STEP, (game) => {
	if (!onMap(game).length || !isFighting(game)) return;
	const state = sieges.ofAll(game);
	arrive(game);
	batter(game);
	setOut(game);
	const attacked = citiesOf(game)
		.filter((city) => attackersOf(game, city).length)
		.map(({ id }) => id);
	if (String(attacked) !== String(state.attacked))
		sendToMap(game, cityStatus(game));
	state.attacked = attacked;
});

onWarState((game) =>
	Object.assign(sieges.ofAll(game), { targets: {}, attacked: [] }),
);
