/*
 * Drives a whole sandbox world to check how goods are paid and told, how a feature's memory
 * survives, and that a saved game reads back from disk. Changes are made through roles and
 * features, then observed as messages heard by the client or as state read again by a newly made
 * feature or save file.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { beforeEach, expect, test } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SaveFile } from "../SaveFile";
import { Feature } from "./Feature";
import { emptyGame, Game } from "./Game";
import { SandboxWorld } from "./SandboxWorld";

let world: SandboxWorld;

beforeEach(() => {
	world = new SandboxWorld();
});

test.each([
	["before", false],
	["behind", true],
])(
	"goods are paid all or not at all, and told %s the answer (quiet: %s)",
	(_, isQuiet) => {
		world.game.isQuiet = isQuiet;
		const role = world.enter();
		const heard: unknown[] = [];
		const connection = Connection.get();
		connection.on(
			P.S_2_C_UPDATE_BENEFIT,
			({ goldenCoins }) => heard.push(goldenCoins),
			"test",
		);
		connection.on(
			P.S_2_C_MATERIALS_COUNT,
			({ materail_ary }) => heard.push(materail_ary),
			"test",
		);
		connection.on(P.S_2_C_RAND_NAME, () => heard.push("answer"), "test");
		const gold = { type: Kind.GOLD, num: 300 };
		const timber = { type: Kind.REINFORCED, id: 1, num: 2 };

		// A new role owns 500 gold. Each 300 alone would pass, so this holds only if costs are
		// summed before they are compared.
		expect(role.pay(gold, gold)).toBe(false);
		// Without timber nothing may be taken, not even the gold; the final 200 shows that 300
		// left just once.
		expect(role.pay(gold, timber)).toBe(false);
		expect(role.pay({ ...gold, num: -1 })).toBe(false);
		role.gain(timber, { ...timber, type: Kind.MATERIAL });
		expect(role.pay(gold, timber)).toBe(true);
		role.send(P.S_2_C_RAND_NAME, { name: "x" });
		// Sending only queues messages; the flush comes later by the clock, so each amount is
		// heard once, however often it changed.
		world.settle();
		// Materials come first because their shelf was the first to change.
		const amounts = [[{ material_type: 1, material_num: 2 }], 200];
		expect(heard).toEqual(
			isQuiet ? ["answer", ...amounts] : [...amounts, "answer"],
		);
	},
);

test("what a feature remembers outlives restarts, new days and new versions", () => {
	const counts = { fresh: () => ({ kept: 1 }), today: () => ({ shots: 3 }) };
	const before = new Feature("test", counts);
	let role = world.enter();
	// `of` hands out the saved state itself, so assigning to it is already saving.
	Object.assign(before.of(role), { kept: 2, shots: 0 });

	world.restart();
	role = world.game.role(role.id) ?? role;
	// A new feature lays the saved state over its starting values, so 2 and 0 win over 1 and 3.
	expect(new Feature("test", counts).of(role)).toEqual({ kept: 2, shots: 0 });

	world.time.pass(24 * 3600_000, 3600_000);
	expect(new Feature("test", counts).of(role)).toEqual({ kept: 2, shots: 3 });

	const after = new Feature("test", {
		version: 2,
		fresh: () => ({ total: 0 }),
		// The saved version is 1 by default, so this runs with `kept` at 2 and gives 20. Only its
		// result is laid over `fresh`; `kept` and `shots` are gone.
		upgrade: (saved) => ({ total: 10 * (saved as { kept: number }).kept }),
	});
	expect(after.of(role)).toEqual({ total: 20 });
});

test("the game is found again on disk", () => {
	const folder = mkdtempSync(join(tmpdir(), "sandbox"));
	const path = join(folder, "deep/game.json");
	const { saved } = new Game();
	new SaveFile(path).write(saved);
	// The fallback has another server id and next role id, 701 instead of 1, so falling back to it
	// would fail the comparison.
	expect(new SaveFile(path).read(emptyGame("7"))).toEqual(saved);
	rmSync(folder, { recursive: true });
});
