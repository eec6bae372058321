import { expect, test } from "vitest";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SandboxWorld } from "../SandboxWorld";
import { payingRole } from "./payments";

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

	world.cut();
	world.connect("tester");
	send(P.C_2_S_UPDATE_DEFAULT_ACCOUNT, { name: "仲谋" });
	world.settle();
	expect(payingRole(game, "tester")).toBe(second);
});
