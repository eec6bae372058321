import { CommonConfig } from "#core/config/CommonConfig";
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { Phases } from "../../Phases";
import { type Reply, reply } from "../../Reply";
import { isOnMap } from "./presence";

const {
	DAY,
	MINUTE,
	BATTLE_PREPARE_TIME,
	BATTLE_ACTION_TIME,
	GENERAL_MAX_VALUE_ID: NO_END,
} = CommonConfig;
const [PEACE, READY, FIGHT, RECUPERATION] = [
	5 * MINUTE,
	2 * MINUTE,
	10 * MINUTE,
	10 * MINUTE,
];

type Job = (game: Game, state: War) => void;

/** The country war's cycle, which runs only while a role lives on the season map. */
export const warCycle = new Feature("war cycle");

const jobs: Job[] = [];
const isInhabited = (game: Game) => game.allRoles.some(isOnMap);

export const warPhases = new Phases<War>(warCycle, {
	code: "WAR",
	phases: [
		[War.NONE, PEACE],
		[War.COUNTRY_WAR_READY, READY],
		[War.COUNTRY_WAR_FIGHT, FIGHT],
		[War.COUNTRY_WAR_RECUPERATION, RECUPERATION],
	],
	runs: isInhabited,
	onBegin: (game, { name, round }) => {
		if (round || name !== War.NONE) for (const job of jobs) job(game, name);
	},
});

/** Runs at each change of the war's state, after the jobs of the modules that this one's caller imports. */
export function onWarState(job: Job): void {
	jobs.push(job);
}

export const warState = (game: Game): War => warPhases.at(game).name;

export const isFighting = (game: Game): boolean =>
	warState(game) === War.COUNTRY_WAR_FIGHT;

export const isWarOpening = (game: Game): boolean =>
	isFighting(game) || warState(game) === War.COUNTRY_WAR_READY;

/** Clients count with an hour of preparation and half an hour of fighting; the start is told so that their countdowns end with ours. */
export function warTimes(game: Game): Reply {
	const { name, end } = warPhases.at(game);
	const toFighting = {
		[War.NONE]: READY,
		[War.COUNTRY_WAR_READY]: 0,
		[War.COUNTRY_WAR_FIGHT]: -BATTLE_ACTION_TIME,
		[War.COUNTRY_WAR_RECUPERATION]: PEACE + READY,
	}[name];
	return reply(P.S_2_C_NEWWORLD_TIME_REFRESH, {
		war_start_time:
			end + (isInhabited(game) ? toFighting : DAY) - BATTLE_PREPARE_TIME,
		season_start_time: game.saved.begun - DAY,
		season_end_time: NO_END,
	});
}
