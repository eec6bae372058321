/*
 * Takes part in the season on its own map: occupies and plunders land, sends and seeks spies, and
 * attacks neighbouring cities while the war is on. Progress is kept in the role's deed counters
 * and, for the war, in `beaten`. Each run starts by checking both, so the way home is taken by a
 * run that finds everything done, not by the one that finishes it.
 */
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { armies } from "#sandbox/server/features/season/armies";
import { isFighting } from "#sandbox/server/features/season/cycle";
import { landRows } from "#sandbox/server/features/season/landHolders";
import { homeOf } from "#sandbox/server/features/season/legions";
import { isOnMap } from "#sandbox/server/features/season/presence";
import { neighboursOf } from "#sandbox/server/features/season/realm";
import type { Player } from "../Player";
import type { Habit } from "./Habit";

/**
 * These texts must match the names under which the role counts its deeds, or the stay abroad would
 * never end.
 */
const DEEDS = [
	"take a season land",
	"plunder a season land",
	"send a spy",
	"look for spies",
] as const;
const WAR = "season war";
/** Seconds on the road to the next city. */
const LEG = 8;
const BIG_LANDS = 1;

/** Stays on the season map until he has tried everything there, then comes home. */
export const campaignAbroad: Habit = (player) => {
	const { role, ask, beaten } = player;
	if (beaten.has(WAR) && DEEDS.every((deed) => role.count(deed))) {
		if (isOnMap(role)) ask(P.C_2_S_NEWWORLD_RETURN_OLD_WORLD, {});
		return;
	}
	ask(P.C_2_S_NEWWORLD_ENTER, {});
	// Entering can fail, and everything below needs the role to be on the map.
	if (!isOnMap(role)) return;
	ask(P.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {});
	// The counter is read before each request, so the first plunder that succeeds ends the
	// attempts, also in later runs.
	for (const { ident } of Object.values(landRows(BIG_LANDS)))
		if (!role.count("plunder a season land"))
			ask(P.C_2_S_NEWWORLD_PLUNDER_MINE, { index: BIG_LANDS, ident });
	const from_city_id = homeOf(role);
	ask(P.C_2_S_NEWWORLD_INVESTIGATE_SPY, { city_id: from_city_id });
	for (const to_city_id of neighboursOf(from_city_id))
		ask(P.C_2_S_NEWWORLD_SPY, { from_city_id, to_city_id });
	if (isFighting(role.game) && !beaten.has(WAR)) attackNeighbours(player);
};

/**
 * Tours all the cities next to home without stopping at the first success. Any score of the armies
 * marks the war as done, whether or not a wall has fallen.
 */
function attackNeighbours(player: Player): void {
	const { role, ask, beaten } = player;
	for (const to_city_id of neighboursOf(homeOf(role))) {
		ask(P.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id });
		player.wait(LEG);
		ask(P.C_2_S_NEWWORLD_ATTACK_WALL, {});
		if (armies.of(role).score) beaten.add(WAR);
	}
}
