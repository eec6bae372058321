import { expect, it } from "vitest";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { Connection } from "./Connection";

it("runs each job behind the answers before it, also when the role asks for everything anew meanwhile", () => {
	const world = new SandboxWorld();
	world.enter();
	const connection = Connection.get();
	const askForEverything = () => {
		connection.send(P.C_2_S_LOAD_MARKET_INFO, {});
		connection.answers.renew();
	};
	askForEverything();
	world.settle();

	const done: string[] = [];
	connection.on(P.S_2_C_RAND_NAME, () => done.push("answer"), "test");
	connection.answers.after(() => done.push("before"));
	askForEverything();
	connection.send(P.C_2_S_RAND_NAME, {});
	connection.answers.after(() => done.push("after"));
	world.settle();
	expect(done).toEqual(["before", "answer", "after"]);
});
