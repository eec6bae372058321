import { isDeepStrictEqual } from "node:util";
import { messageName } from "#network/protocol/messageName";
import {
	MessageType,
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import { recordModules } from "#network/protocol/records";
import { readSources, uses } from "./sources";

/** Messages that client or sandbox send or await although no record declares their fields. */
export const undeclaredMessages = (): string[] =>
	uses(readSources("src", "sandbox"), /\bP\.((?:C_2_S|S_2_C)_\w+)/g)
		.filter(({ name }) => !PROTOCOL_STRUCTS.has(P[name as keyof typeof P]))
		.map(({ name, place }) => `${place} message ${name} is not declared`);

/** Requests of the client that no feature of the sandbox answers. */
export function unansweredRequests(): string[] {
	const named = (folder: string) =>
		uses(readSources(folder), /\bP\.(C_2_S_\w+)/g);
	const answered = new Set(named("sandbox").map(({ name }) => name));
	return named("src")
		.filter(({ name }) => !answered.has(name))
		.map(({ name, place }) => `${place} the sandbox doesn't answer ${name}`);
}

/** Deeds without answers: each tap for one would end with the word that the server hasn't answered. */
export const endlessRequests = (): string[] =>
	[...PROTOCOL_STRUCTS.values()]
		.filter(({ kind, answers }) => kind === "deed" && !answers.length)
		.map(({ type }) => messageName(type))
		.filter((name) => name.startsWith("C_2_S_"))
		.map(
			(name) =>
				`${name} is declared without its answers, so players are told that the server hasn't answered: name them, or declare it by remark() if a server may keep silent`,
		);

/** Messages that nobody could send or read, since another one has their number. Only a second name of the same may share it. */
export const takenNumbers = (): string[] =>
	Object.values(recordModules)
		.flatMap((module) => Object.entries<unknown>(module))
		.flatMap(([name, message]) => {
			if (!(message instanceof MessageType)) return [];
			const { type } = message;
			return isDeepStrictEqual(PROTOCOL_STRUCTS.get(type), message)
				? []
				: [`${name}: another message has its number ${type}, too`];
		});
