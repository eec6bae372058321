/*
 * Checks in a sandbox world that a paid order is handed out once even across restarts, and which
 * role of an account receives it.
 */
import { expect, test } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SandboxWorld } from "../SandboxWorld";
import { deliverOnce, payingRole } from "./payments";

test("an order that is handed in again after a crash brings nothing twice", () => {
	const world = new SandboxWorld();
	// Looks the role up at every call, so that the last reading comes from the world after its
	// restarts.
	const gold = () => payingRole(world.game, "tester")?.amount(Kind.GOLD) ?? 0;
	world.enter();
	const before = gold();
	// Both rounds hand in the same id with a restart between them; 120 gold would mean that the
	// finished order was forgotten.
	for (let start = 0; start < 2; start++) {
		const role = payingRole(world.game, "tester");
		if (role) deliverOnce(role, "order 1", { gold: 60 });
		world.restart();
	}
	expect(gold() - before).toBe(60);
});

test("of several roles the one that plays gets what is paid for, or else the default one", () => {
	const world = new SandboxWorld();
	const { game } = world;
	const who = { account: "tester", country: 1 };
	const [first, second] = ["伯符", "仲谋"].map((name) =>
		game.createRole({ ...who, name }),
	);
	world.connect("tester");
	expect(payingRole(game, "tester")).toBe(first);

	send(P.C_2_S_ENTER_GAME, { name: "仲谋" });
	world.settle();
	expect(payingRole(game, "tester")).toBe(second);

	// With the connection cut no role plays, so the new default alone decides the next answer.
	world.cut();
	world.connect("tester");
	send(P.C_2_S_UPDATE_DEFAULT_ACCOUNT, { name: "仲谋" });
	world.settle();
	expect(payingRole(game, "tester")).toBe(second);
});
