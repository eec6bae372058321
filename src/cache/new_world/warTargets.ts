import { playersOfCountry } from "#cache/new_world/CountryScores";
import type { NewWorldCityData } from "#cache/new_world/NewWorldCityData";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { CityPath } from "#static_data/CityPath";
import { MathUtil } from "#utils/MathUtil";

const RINGS = 8;
/** An own city needs help when its players are fewer than this share of the others. */
const OUTNUMBERED = 0.6;

type CityPlayers = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH
>;

/** What is known of the cities in the war. */
export interface WarCities {
	readonly assembleCityId: number;
	getCityInfo(id: number): NewWorldCityData;
	getCityPlayerInfo(id: number): CityPlayers | undefined;
	isUnderAttack(id: number): boolean;
}

/**
 * Where an army in this city should go next: to the legion's assembly city if that is near, else to fight in one
 * of the nearest cities to which a way is open. 0 when there is none. Who has gathered in an own city already
 * goes there again only to fight.
 */
export function chooseTarget(
	cities: WarCities,
	from: number,
	hasGathered: boolean,
	isSpared: (cityId: number) => boolean,
): number {
	const { redLandMap } = app.staticData;
	const { assembleCityId } = cities;
	const isReachable = (id: number) =>
		!isSpared(id) && (id === from || wayTo(cities, from, id).length > 0);
	const isOpen = (id: number) =>
		cities.getCityInfo(id).canAttack && isReachable(id);
	const isCalled = () =>
		isOwn(cities, assembleCityId) && !hasGathered
			? isReachable(assembleCityId)
			: isOpen(assembleCityId) &&
				(cities.isUnderAttack(assembleCityId) ||
					isWorthFighting(cities, assembleCityId));
	if (redLandMap.searchCity(from).includes(assembleCityId) && isCalled())
		return assembleCityId;
	for (const ring of [[from], ...redLandMap.searchCityList(from, RINGS)]) {
		const found = MathUtil.pick(
			ring.filter((id) => isWorthFighting(cities, id) && isOpen(id)),
		);
		if (found) return found;
	}
	return 0;
}

/** The roads of a march. Where they end at a former border, they lead through cities that the role's country holds by now. */
export function wayTo(cities: WarCities, from: number, to: number): CityPath[] {
	const { redLandMap } = app.staticData;
	const roads = redLandMap.getPath(from, to);
	if (roads.length || from === to) return roads;
	const ways = new Map([[from, roads]]);
	for (const [city, way] of ways)
		for (const next of redLandMap.getRoundCitysId(city)) {
			const legs = [...way, ...redLandMap.getPath(city, next)];
			if (next === to) return legs;
			if (!ways.has(next) && isOwn(cities, next)) ways.set(next, legs);
		}
	return [];
}

const isOwn = (cities: WarCities, cityId: number) =>
	cities.getCityInfo(cityId).countryId === app.role.countryId;

function isWorthFighting(cities: WarCities, cityId: number): boolean {
	const { countryId } = app.role;
	if (!isOwn(cities, cityId)) return true;
	const players = cities.getCityPlayerInfo(cityId);
	if (!players) return false;
	const own = playersOfCountry(players, countryId);
	const others = players.shu_num + players.wu_num + players.wei_num - own;
	return own < OUTNUMBERED * others;
}
