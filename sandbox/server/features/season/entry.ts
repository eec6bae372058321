/*
 * Takes a role to the season map and back, and tells clients how the war stands for them. Both
 * ways go through moveRole, which sets the presence flag that the war's cycle depends on, and the
 * replies are built after it so that they show the new place. A job for changes of the war's state
 * brings the players up to date. The one thing stored here is the time until which a role that
 * left is barred.
 */
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SEASON_LEVEL } from "#rules/seasonRules";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { guild, membership } from "../guild/guild";
import { moveStatus } from "./armies";
import {
	isWarOpening,
	onWarState,
	warPhases,
	warState,
	warTimes,
} from "./cycle";
import { holdsLand, lands } from "./lands";
import {
	hasLegion,
	homeOf,
	legionDetail,
	legionIdOf,
	legionMoved,
	legionOf,
	postOf,
} from "./legions";
import { isOnMap, presence } from "./presence";
import { isSpying } from "./spies";

const ON_THE_MAP = 131;
const Entry = { ENTERED: 3, BARRED: 4 };
/** Seconds after leaving before a role may come again. */
const ABSENCE = 30;

/** The way to the season map and back. */
export const entry = new Feature("season entry", {
	fresh: () => ({ barredUntil: 0 }),
});

const playerStatus = (role: Role) =>
	reply(P.S_2_C_NEWWORLD_PLAYER_STATUS, {
		cross_index: isOnMap(role) ? ON_THE_MAP : 0,
		cd_time: entry.of(role).barredUntil,
	});

const status = (role: Role) =>
	reply(P.S_2_C_NEWWORLD_STATUS, {
		legion_id: legionIdOf(role),
		position: postOf(role),
		legion_cd_time: 0,
		war_status: warState(role.game),
	});

/** Moves a role to the other world; the war's cycle may start or stop with that. */
function moveRole(role: Role, toMap: boolean): void {
	const { game } = role;
	// The result is dropped, as the call matters for its place: the phases are looked up while the
	// old presence still holds, before the flag that decides whether the cycle runs is set.
	warPhases.at(game);
	presence.of(role).isOnMap = toMap;
	guild.of(role).hasLeft = false;
	role.sendAll(membership(role));
	// All players are told, since the first role to come or the last to leave switches the
	// countdown between the cycle and a full day.
	for (const player of game.players) player.sendAll(warTimes(game));
}

onWarState((game, war_status) => {
	// Legions form when a war is prepared, and part when it is over.
	const changesLegions =
		war_status === War.COUNTRY_WAR_READY || war_status === War.NONE;
	for (const role of game.players) {
		if (changesLegions) role.sendAll([legionDetail(role), status(role)]);
		else role.send(P.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });
		if (isOnMap(role)) role.sendAll(legionMoved(role));
		role.sendAll(warTimes(game));
	}
});

entry.on(P.C_2_S_NEWWORLD_GETSTATUS, (role) => [
	playerStatus(role),
	warTimes(role.game),
	status(role),
]);

entry.on(P.C_2_S_NEWWORLD_ENTER, (role) => {
	const mayEnter =
		role.level >= SEASON_LEVEL &&
		!isWarOpening(role.game) &&
		entry.of(role).barredUntil <= clock.serverUTCTime;
	// A role already on the map skips the checks and is simply told that it has entered.
	if (!isOnMap(role) && mayEnter) {
		moveRole(role, true);
		role.sendAll([legionDetail(role), status(role)]);
	}
	const { assembly, assemblesAt } = legionOf(role);
	const entered = reply(P.S_2_C_NEWWORLD_ENTER, {
		enter_status: isOnMap(role) ? Entry.ENTERED : Entry.BARRED,
		assembly_cd_time: assemblesAt,
		assembly_city_id: assembly,
		legion_id: legionIdOf(role),
		city_id: homeOf(role),
		move_time: 0,
		res_attack_time: lands.of(role).forcesAt,
	});
	// While the war is fought, the client asks by itself.
	const isPreparing = warState(role.game) === War.COUNTRY_WAR_READY;
	return isPreparing ? [entered, moveStatus(role)] : entered;
});

entry.on(P.C_2_S_NEWWORLD_RETURN_OLD_WORLD, (role) => {
	// A role that still has a legion, holds land or is spying must stay, and gets no answer.
	if (!isOnMap(role) || hasLegion(role) || holdsLand(role) || isSpying(role))
		return undefined;
	// Leaving at second 1000 bars the role until 1030. This is set before playerStatus reads it.
	entry.of(role).barredUntil = clock.serverUTCTime + ABSENCE;
	moveRole(role, false);
	return [reply(P.S_2_C_NEWWORLD_RETURN_OLD_WORLD, {}), playerStatus(role)];
});
