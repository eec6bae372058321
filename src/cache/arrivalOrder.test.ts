import { expect, it } from "vitest";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { arrive, quietUi } from "../../tools/test/arrive";
import { differences, snapshot } from "../../tools/test/HeldState";

type Family = readonly Reply[];
type Order = (late: readonly Family[]) => readonly Family[];

/** Milliseconds in which a log-in has led to all that it leads to. */
const WAIT = 2500;
const FRAME = 250;
/** Some kinds of messages are late together. Those that belong together mostly follow each other, so they are kept apart. */
const GROUPS = 32;

/** The pieces of a list come in their order, whatever the server sends between them. */
const familyOf = ({ id }: Reply) =>
	messageName(id).replace(/_(BEGIN|END)$/, "");

it("knows the same after a log-in in whatever order the messages come", async () => {
	const shown: unknown[] = [];
	app.ui = quietUi({
		showChangeFightForce: (before: number, after: number) =>
			void shown.push(`${before} to ${after}`),
	});
	const world = new SandboxWorld();
	await arrive(world, { ...ELDER, account: "elder" });
	// What ends meanwhile would look like a difference.
	world.game.isStill = true;
	// A quiet server tells the same, and takes long to find out what it may say.
	world.game.isQuiet = false;
	const told = new Set<string>();

	/** What is late comes behind all the rest. */
	const logIn = (isLate: (one: Reply) => boolean, order: Order) => {
		const late = new Map<string, Reply[]>();
		world.pass = (message) => {
			const family = familyOf(message);
			told.add(family);
			if (!isLate(message)) return message;
			late.set(family, [...(late.get(family) ?? []), message]);
			return undefined;
		};
		app.role.resetVars();
		Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
		world.time.pass(WAIT, FRAME);
		world.pass = (message) => message;
		const [session] = world.game.online.values();
		for (const message of order([...late.values()]).flat())
			session?.send(message);
		world.time.pass(WAIT, FRAME);
		return snapshot();
	};
	const usual = () =>
		logIn(
			() => false,
			(late) => late,
		);

	let right = usual();
	const power = app.role.fightForce;
	const wrong: string[] = [];
	const check = (
		name: string,
		isLate: (one: Reply) => boolean,
		order: Order = (late) => late,
	) => {
		const held = logIn(isLate, order);
		const { fightForce } = app.role;
		if (fightForce !== power)
			wrong.push(`${name}: the power is ${fightForce}, not ${power}`);
		const before = differences(held, right);
		// Some differences come from the time that has passed.
		if (before.size) right = usual();
		for (const [path, values] of differences(held, right))
			if (before.has(path)) wrong.push(`${name}: ${path} is ${values}`);
		for (const change of shown.splice(0))
			wrong.push(`${name}: the power goes from ${change}`);
	};
	for (let first = 0; first < GROUPS; first++) {
		const last = [...told].filter((_, i) => i % GROUPS === first);
		check(`${last} come last`, (one) => last.includes(familyOf(one)));
	}
	// All else is asked for, or told, once the character is known.
	check(
		"all come in reverse",
		({ id }) => id !== P.S_2_C_CHAR_INFO,
		(late) => late.toReversed(),
	);
	expect(wrong).toEqual([]);
});
