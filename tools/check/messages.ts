import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import "#network/protocol/records";
import { readSources, uses } from "./sources";

/** Messages that client or sandbox send or await although no record declares their fields. */
export const undeclaredMessages = (): string[] =>
	uses(readSources("src", "sandbox"), /\bP\.((?:C_2_S|S_2_C)_\w+)/g)
		.filter(({ name }) => !PROTOCOL_STRUCTS.has(P[name as keyof typeof P]))
		.map(({ name, place }) => `${place} message ${name} is not declared`);
