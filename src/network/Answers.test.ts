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

it("does without the answers of a server that doesn't know the question", () => {
	const world = new SandboxWorld();
	world.withhold(P.S_2_C_LOAD_MARKET_INFO);
	world.enter();
	const connection = Connection.get();
	const { answers } = connection;
	answers.renew();

	let done = 0;
	answers.after(() => done++);
	world.time.pass(9000, 1000);
	expect(done).toBe(0);
	world.time.pass(12_000, 1000);
	expect(done).toBe(1);

	const { time } = world;
	const order: string[] = [];
	connection.on(P.S_2_C_RAND_NAME, () => order.push("answer"), "test");
	world.delay = 300;
	answers.after(() => order.push("before"));
	time.pass(200, 100);
	connection.send(P.C_2_S_RAND_NAME, {});
	answers.after(() => order.push("after"));
	time.pass(1000, 100);
	expect(order).toEqual(["before", "answer", "after"]);
});
