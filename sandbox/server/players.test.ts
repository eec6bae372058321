/*
 * Checks that roles and sample rivals work as one set of players: they share a ranking, their
 * names exclude each other, and their generals all come to a fight.
 */
import { expect, test } from "vitest";
import { playerArmy } from "./fight/playerArmy";
import { isFitName } from "./names";
import { everybody, findPlayer, rankIn, ranking, rivals } from "./players";
import { VETERAN } from "./readyRoles";
import { SandboxWorld } from "./SandboxWorld";

test("roles and rivals stand in one ranking", () => {
	const role = new SandboxWorld().enter(VETERAN);
	const places = ranking(everybody(role.game), ({ level }) => level);
	const above = rivals.filter(({ level }) => level > role.level);
	// Holds while no rival of the same level has a lower id, since equal values are ordered by id.
	expect(rankIn(places, role.id)).toBe(above.length + 1);
	expect(rankIn(places, -1)).toBe(0);
});

test("a name means one player: no role may take a rival's", () => {
	const role = new SandboxWorld().enter(VETERAN);
	const { game } = role;
	// findPlayer builds a new Player for a role, so the role inside is compared instead.
	expect(findPlayer(game, role.name)?.role).toBe(role);
	expect(findPlayer(game, "豆芽")).toBe(findPlayer(game, 10120));
	expect(game.isNameTaken("豆芽")).toBe(true);
	// The three invisible characters drop out in visibleName, leaving the rival's name.
	expect(game.isNameTaken("豆\u200b芽\u3164\u2800")).toBe(true);
	// Shown from the right, this reads as his.
	expect([isFitName("芽豆"), isFitName("\u202e芽豆")]).toEqual([true, false]);
});

test("every player brings all its generals into a fight", () => {
	const { game } = new SandboxWorld().enter(VETERAN);
	for (const player of everybody(game))
		expect(
			playerArmy(player).fighters.map(({ generalId }) => generalId),
		).toEqual(player.generals);
});
