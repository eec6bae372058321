/*
 * Sends a new player through one visit of 30 rounds and checks its level.
 */
import { expect, it } from "vitest";
import { visit } from "./career";
import { Player } from "./Player";

it("a new role reaches level 20 within its first hour", () => {
	const player = new Player();
	visit(player, { stay: 60, round: 2 });
	expect(player.role.level).toBeGreaterThanOrEqual(20);
});
