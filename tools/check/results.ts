import { messageName } from "#network/protocol/messageName";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import "#network/protocol/records";
import { blockAt, methodsIn } from "./answers";
import { readSources, type Source } from "./sources";

const RESULT = /^(ret|res|result|err|error|err_?code|success|reply)$/i;

/** Begins what handles a message. */
const HANDLER = /\b\w+\(\s*(?:this,\s*)?P\.S_2_C/;

/** The list of roles, loaded behind it, shows what came of this one. */
const NEEDLESS: readonly number[] = [P.S_2_C_UPDATE_DEFAULT_ACCOUNT];

/** The field in which an answer tells whether the server has agreed. */
export const resultOf = (answer: number): string | undefined =>
	PROTOCOL_STRUCTS.get(answer)?.fields.find((field) => RESULT.test(field));

/** Refusals that nobody notices: no handler reads the field that tells of them. */
export function unnoticedRefusals(): string[] {
	const sources = readSources("src").filter(
		({ path }) => !path.includes("/protocol/"),
	);
	const sent = new Set(
		sources.flatMap(({ code }) => code.match(/\bC_2_S_\w+/g) ?? []),
	);
	const answers = [...PROTOCOL_STRUCTS.values()]
		.filter(({ type }) => sent.has(messageName(type)))
		.flatMap((request) => request.answers);
	return [...new Set(answers)]
		.filter((answer) => !NEEDLESS.includes(answer))
		.flatMap((answer) => {
			const name = messageName(answer);
			const field = resultOf(answer);
			const { declared } = PROTOCOL_STRUCTS.get(answer) ?? {};
			const isNoticed =
				!field ||
				"isResult" in (declared?.[field] ?? {}) ||
				isRead(sources, name, field);
			return isNoticed ? [] : [`${name}: nobody reads ${field}`];
		});
}

/** Whether a handler of the message reads the field, or hands the record to a method that does or to whoever listens. */
const isRead = (sources: readonly Source[], name: string, field: string) =>
	sources.some(({ code }) =>
		[...code.matchAll(new RegExp(`\\bP\\.${name}\\b`, "g"))].some(
			({ index }) => {
				const open = code.lastIndexOf("(", index);
				const isCall = /^\(\s*(?:this,\s*)?$/.test(code.slice(open, index));
				// Those of a list share the next handler.
				const [list = ""] = code.slice(index + 1).split(HANDLER);
				const handler = isCall ? blockAt(code, open) : list;
				return new RegExp(`\\b${field}\\b|\\bemit\\([^)]+, \\w+\\)`).test(
					handler + methodsIn(handler, code),
				);
			},
		),
	);
