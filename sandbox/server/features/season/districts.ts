/*
 * Answers what a client asks about a city's dwellers: how the legions of the owning country stand
 * there, and who lives in one numbered area. An area's number is a place in the list of that
 * country's legions, so it depends on the order of fellowships. Nothing is stored here; dice made
 * from a city's or a player's id fill in figures such as a legion's share of score.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type Player, playerOf, rivals } from "../../players";
import { reply } from "../../Reply";
import {
	fellowshipOfRival,
	fellowships,
	fellowsOf,
} from "../guild/fellowships";
import { playerCounts } from "./armies";
import { RIVAL_SERVER } from "./duels";
import { homeOf, legionRecord } from "./legions";
import { isOnMap } from "./presence";
import { type City, cityOf } from "./realm";

const Result = { DONE: 0, NO_MORE: 1, CLOSED: 2 };
const LEVELS_A_LOOK = 55;
const { HOUR } = CommonConfig;

/** Who lives in the cities: each legion of the owning country has an area there. */
export const districts = new Feature("season districts");

const legionsIn = ({ country }: City) =>
	fellowships.filter((one) => one.country === country);

/**
 * Protection and city skins are rolled for sample people alone. Their attack value comes from
 * power, 5000 giving 250, where a role shows its count of fights won.
 */
function memberRecord(game: Game, { id, name, level, power, role }: Player) {
	const dice = new Dice(`dwelling ${id}`);
	return {
		acc_id: id,
		server_id: game.saved.server,
		server_name: role ? "" : RIVAL_SERVER,
		name,
		level,
		attack_val: role?.count("win a fight") ?? Math.floor(power / 20),
		flag_name: [...name][0] ?? "",
		protect_time: !role && dice.chance(0.2) ? clock.serverUTCTime + HOUR : 0,
		city_skin: !role && dice.chance(0.3) ? dice.whole(1, 14) : 0,
		appearanceType: Math.min(5, Math.ceil(level / LEVELS_A_LOOK)),
	};
}

districts.on(
	P.C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO,
	({ game }, { city_id }) => {
		const city = cityOf(game, city_id);
		if (!city) return undefined;
		const dice = new Dice(city_id);
		const city_legion_ary = legionsIn(city).map(({ name, score }) => ({
			legion_name: name,
			integral: Math.floor(score * dice.between(0.02, 0.1)),
		}));
		return reply(P.S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY, {
			...playerCounts(game, city),
			city_legion_ary,
		});
	},
);

districts.on(P.C_2_S_NEWWORLD_CITY_LEGION_INFO, (role, request) => {
	const { game } = role;
	const city = cityOf(game, request.city_id);
	// Areas count from 1; 0 asks for the first.
	const area_index = (request.area_index || 1) + request.move;
	// The list counts from 0, so area 1 is entry 0. A move below the first area or past the last
	// finds nothing and ends in the refusal below.
	const legion = city && legionsIn(city)[area_index - 1];
	if (!legion) {
		// A city held by a country has run out of areas; one that is unknown or has no owner is
		// closed.
		const result = city?.country ? Result.NO_MORE : Result.CLOSED;
		return reply(P.S_2_C_NEWWORLD_CITY_LEGION_INFO_END, {
			result,
			area_index,
			legion_id: 0,
			legion_name: "",
			flag: 0,
			country_id: 0,
		});
	}
	// Roles, and people without a legion, live in the first area.
	const roles = game.allRoles
		.filter((one) => isOnMap(one) && homeOf(one) === city.id)
		.map(playerOf);
	// Sample people of the owning country who belong to no fellowship would otherwise show up in
	// no area.
	const loners = rivals.filter(
		({ id, country }) => country === city.country && !fellowshipOfRival(id),
	);
	const members =
		area_index === 1
			? [...roles, ...fellowsOf(legion), ...loners]
			: fellowsOf(legion);
	return [
		reply(P.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN, {
			city_legion_ary: members.map((one) => memberRecord(game, one)),
		}),
		reply(P.S_2_C_NEWWORLD_CITY_LEGION_INFO_END, {
			result: Result.DONE,
			area_index,
			...legionRecord(game, legion),
		}),
	];
});
