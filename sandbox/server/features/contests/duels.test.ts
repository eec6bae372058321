/*
 * Checks that in a cross-server contest `contestant` leaves rivals of the own server as they are
 * and renames the others.
 */
import { expect, test } from "vitest";
import { rivals } from "../../players";
import { SandboxWorld } from "../../SandboxWorld";
import { contestant, homeOf } from "./duels";

test("people of other servers are strangers, each with a name of his own", () => {
	const { game } = new SandboxWorld();
	const seen = rivals.map((rival) => contestant(game, rival, false));
	const neighbours = seen.filter(
		(player) => homeOf(game, player, false) === game.saved.server,
	);
	const known = rivals.map(({ name }) => name);
	expect(neighbours).toContain(rivals[0]);
	expect(seen.filter(({ name }) => known.includes(name))).toEqual(neighbours);
	// A set drops duplicates, so two players with one name would make it smaller.
	expect(new Set(seen.map(({ name }) => name)).size).toBe(rivals.length);
});
