/*
 * Sends random requests to a sandbox server as a ready role and checks that the server holds up.
 * Field values are made up from each message's declared structure, and the answers heard on the
 * connection are compared with what the request may bring. At the end one role must still be
 * online, with no amount below zero.
 */
import { expect, test, vi } from "vitest";
import { Connection, type MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { isNews, tellsOutcome } from "#network/protocol/outcomes";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	type Field,
	PROTOCOL_STRUCTS,
	ProtocolDataType,
	type RecordType,
	type SizeField,
} from "#network/protocol/RecordType";
import { Dice } from "#sandbox/Dice";
import { entrance } from "./entrance";
import { ELDER } from "./readyRoles";
import { SandboxWorld } from "./SandboxWorld";

const ROUNDS = 8;
const TEXTS = ["", "1", "0,1,2", "1|2,3", "-1", "<b>"];
const NUMBERS = [-1, -100, 2 ** 31 - 1];
/** What a chore was asked to do stands behind the declared fields. */
const WITH_MORE: readonly number[] = [P.C_2_S_ASSISTANT_FINISH];

test("a client that makes its requests up breaks nothing, owes nothing, and knows each answer for one", () => {
	const world = new SandboxWorld();
	world.deedDelay = 0;
	const role = world.enter(ELDER);
	const dice = new Dice("made up");
	/** Some of them are ids of what the role has. */
	const known =
		JSON.stringify(role.saved)
			.match(/\d{1,9}/g)
			?.map(Number) ?? [];

	// Calls recordOf for nested records, which calls back here for their fields. The outer pick
	// chooses among three sources, so the many known ids don't crowd out the others.
	const madeUp = ({ type, clazz }: Field): unknown => {
		if (type === ProtocolDataType.DT_STRING) return dice.pick(TEXTS);
		if (type === ProtocolDataType.DT_OBJECT) return clazz && recordOf(clazz);
		return dice.pick([dice.whole(0, 12), dice.pick(known), dice.pick(NUMBERS)]);
	};
	const recordOf = ({ declared }: RecordType): object =>
		Object.fromEntries(
			Object.entries<Field | SizeField>(declared)
				.filter(([, field]) => !("isSize" in field))
				.map(([name, field]) => {
					const { type, length = 0 } = field;
					if (!length || type === ProtocolDataType.DT_STRING)
						return [name, madeUp(field)];
					// A positive length is a fixed count; a negative one leaves the size open, so
					// a small one is drawn.
					const count = length > 0 ? length : dice.whole(0, 3);
					return [name, Array.from({ length: count }, () => madeUp(field))];
				}),
		);

	const requests = [...PROTOCOL_STRUCTS.values()].filter(
		({ type }) =>
			messageName(type).startsWith("C_2_S") &&
			!entrance.has(type) &&
			!WITH_MORE.includes(type),
	);
	// Of what is refused they may only tell how things stand.
	const states = new Set(
		requests
			.filter(({ kind }) => kind === "query")
			.flatMap(({ answers }) => answers),
	);
	const heard = vi.spyOn(Connection.get().requests, "hear");
	const strange = new Set<string>();
	for (let round = 0; round < ROUNDS; round++)
		for (const request of dice.shuffled(requests)) {
			Connection.get().send(
				request.type as MessageId,
				recordOf(request) as never,
			);
			world.settle();
			// Emptying the spy's list here keeps these answers from being counted for the next
			// request.
			const answers = heard.mock.calls
				.splice(0)
				.map(([id]) => id)
				.filter((id) => !isNews(id) && id !== P.S_2_C_KEEP_ALIVE);
			const isResult = answers.some((id) => !states.has(id));
			const isKnown = answers.some((id) => tellsOutcome(request, id));
			// A deed that gets no answer, or only messages that some query also brings, passes:
			// isResult is false then.
			if (request.kind === "deed" && isResult && !isKnown)
				strange.add([request.type, ...answers].map(messageName).join(" "));
		}
	expect([...strange]).toEqual([]);

	expect(world.game.online.size).toBe(1);
	const amounts = Object.values(role.warehouse).flat(2) as number[];
	// Written as a negation so that NaN fails too; num < 0 would let it through.
	expect(amounts.filter((num) => !(num >= 0))).toEqual([]);
});
