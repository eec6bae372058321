/*
 * Checks the order in which Answers runs its jobs and when it takes a request for refused, against
 * a sandbox server that can withhold or delay its answers. The tests move time on by hand with
 * settle() and pass().
 */
import { expect, it, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Role } from "#sandbox/server/Role";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { refuse } from "../../tools/test/refusals";
import { LAG } from "./Answers";
import { Connection } from "./Connection";

it("runs each job behind the answers before it, also when the role asks for everything anew meanwhile", () => {
	const world = new SandboxWorld();
	world.enter();
	const connection = Connection.get();
	const askForEverything = () => {
		connection.send(P.C_2_S_LOAD_MARKET_INFO, {});
		// Enters a question for the message just sent. Without it that answer would be taken for
		// the one a later job waits for, and the job would run too early.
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
	// This makes 21 seconds in all. The server counts as not knowing the question once it has
	// answered two heartbeats behind it.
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

it.each([
	["nothing", () => {}, 1],
	["its late answer", answer, 0],
	["news", (role: Role) => role.send(P.S_2_C_SHOW_JADES_NUM, NO_JADES), 1],
	["what answers a later request, too", answerBoth, 1],
	["its late answer behind another request", answerBehind, 0],
])("behind a request that was passed over, %s may come", (_, goOn, times) => {
	const world = new SandboxWorld();
	const role = world.enter();
	const { answers } = Connection.get();
	// unless() watches a request only once it is clear whether the server knows the small
	// question, so one is asked and answered first.
	answers.after(() => {});
	world.settle();

	refuse({ world }, P.C_2_S_MAIL_DRAW_ALL_REWARD);
	const passedOver = vi.fn();
	answers.unless(P.C_2_S_MAIL_DRAW_ALL_REWARD, {}, passedOver);
	// The job waits 500 ms behind the last answer, so after 250 ms there is still time for a late
	// one.
	world.time.pass(LAG / 2);
	expect(passedOver).not.toBeCalled();
	goOn(role);
	world.time.pass(LAG);
	expect(passedOver).toBeCalledTimes(times);
});

const NO_JADES = { jades_mum: [0, 0] };

function answer(role: Role): void {
	role.send(P.S_2_C_MAIL_DRAW_ALL_REWARD, {
		draw_mail_ids: [],
		mail_rewards: [],
	});
}

function answerBehind(role: Role): void {
	Connection.get().send(P.C_2_S_RAND_NAME, {});
	answer(role);
}

/**
 * The coin may as well come from the later request, so it doesn't prove that the first was
 * answered.
 */
function answerBoth(role: Role): void {
	Connection.get().send(P.C_2_S_MAIL_REWARD, { mail_id: 0 });
	role.gain({ type: Kind.COIN, num: 1 });
}
