import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FULL_LIFE } from "#rules/seasonRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type Player, rivals } from "../../players";
import { type Reply, reply } from "../../Reply";
import { onWarState, warPhases } from "./cycle";
import { isOnMap, sendToMap } from "./presence";

export const COUNTRIES = [1, 2, 3] as const;
/** What a held city adds to its country's score at the beginning of a war. */
const SCORE_A_CITY = 2;
const GARRISON = 3;
const CHAMPIONS = 12;

/** One of the sample people with his army. */
export interface Troop {
	readonly id: number;
	life: number;
}

export interface City {
	readonly id: number;
	country: number;
	wall: number;
	/** Server seconds until which it is protected. */
	protection: number;
	/** Who stands in it in this war; made when it is first needed. */
	troops?: Troop[];
}

export interface Leg {
	readonly player: number;
	readonly from_city_id: number;
	readonly to_city_id: number;
	readonly country_id: number;
	readonly move_start_time: number;
	readonly move_end_time: number;
}

/** The cities of the season map and the state of the war over them. */
export const realm = new Feature("season realm", {
	shared: () => ({
		cities: Object.values(table("RedLandMap").Object)
			.filter(({ maxDefend }) => maxDefend > 0)
			.map(
				({ ident, country, maxDefend }): City => ({
					id: ident,
					country,
					wall: maxDefend,
					protection: 0,
				}),
			),
		legs: [] as Leg[],
		/** By country: its score, and the cities that it has taken in this war. */
		scores: {} as Record<number, number>,
		taken: {} as Record<number, number[]>,
	}),
});

export const cityRow = (id: number) => table("RedLandMap").Object[id];

export const citiesOf = (game: Game): City[] => realm.ofAll(game).cities;

export const cityOf = (game: Game, id: number): City | undefined =>
	citiesOf(game).find((city) => city.id === id);

export const cityCount = (game: Game, country: number): number =>
	citiesOf(game).filter((city) => city.country === country).length;

export const neighboursOf = (id: number): number[] =>
	Object.values(table("RedLandMap").Path).flatMap(({ fromCity, toCity }) =>
		fromCity === id ? toCity : toCity === id ? fromCity : [],
	);

export const isContestable = ({ id, protection }: City): boolean =>
	cityRow(id)?.origin !== 1 && protection <= clock.serverUTCTime;

/** The strongest people of a country; they fight for it. */
export const peopleOf = (country: number): Player[] =>
	rivals.filter((one) => one.country === country).slice(0, CHAMPIONS);

export const countryOf = ({ id }: Troop): number =>
	rivals.find((one) => one.id === id)?.country ?? 0;

/** The living troops in a city. A free one is held by a lord of each country. */
export function troopsIn(game: Game, city: City): Troop[] {
	const dice = new Dice(`${city.id} ${warPhases.at(game).round}`);
	city.troops ??= (
		city.country
			? dice.shuffled(peopleOf(city.country)).slice(0, GARRISON)
			: COUNTRIES.flatMap((country) => dice.pick(peopleOf(country)) ?? [])
	).map(({ id }) => ({ id, life: FULL_LIFE }));
	return city.troops.filter(({ life }) => life > 0);
}

export function scoresOf(game: Game) {
	const { scores } = realm.ofAll(game);
	return {
		shuScore: scores[1] ?? 0,
		wuScore: scores[2] ?? 0,
		weiScore: scores[3] ?? 0,
	};
}

export function startLegs(game: Game, legs: readonly Leg[]): void {
	realm.ofAll(game).legs.push(...legs);
	if (legs.length)
		sendToMap(
			game,
			reply(P.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, { move_info_ary: legs }),
		);
}

export const wallNews = (cities: readonly City[]): Reply =>
	reply(P.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH, {
		city_def_ary: cities.map(({ id, wall }) => ({
			city_id: id,
			def_val: wall,
		})),
	});

const cityList = (game: Game) =>
	reply(P.S_2_C_NEWWORLD_CITY_LIST, {
		city_ary: citiesOf(game).map(({ id, country, wall, protection }) => ({
			city_id: id,
			country_id: country,
			defense: wall,
			protect_time: protection,
		})),
	});

// Walls are mended when the fighting is over; all else stands until the next war.
onWarState((game, state) => {
	const whole = realm.ofAll(game);
	whole.legs = [];
	for (const city of whole.cities) {
		city.wall = cityRow(city.id)?.maxDefend ?? 0;
		city.protection = 0;
		delete city.troops;
	}
	sendToMap(game, cityList(game));
	if (state !== War.COUNTRY_WAR_READY) return;
	whole.taken = {};
	for (const country of COUNTRIES)
		whole.scores[country] = SCORE_A_CITY * cityCount(game, country);
});

realm.on(P.C_2_S_NEWWORLD_GET_CITIES_LIST, ({ game }) => [
	cityList(game),
	reply(P.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, {
		move_info_ary: realm.ofAll(game).legs,
	}),
]);

realm.on(P.C_2_S_NEWWORLD_COUNTRY_SCORE_INFO, (role) =>
	isOnMap(role)
		? reply(P.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, scoresOf(role.game))
		: undefined,
);

// The rewards come by mail, so none ever waits to be drawn.
realm.on(P.C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, ({ game, country }) =>
	reply(P.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, {
		is_draw: 1,
		city_num: cityCount(game, country),
	}),
);
