import { methodsIn } from "./answers";
import { readSources, type Source } from "./sources";

/** The field in which an answer tells whether the server has agreed. */
const RESULT =
	/\b(ret|res|result|err|error|errCode|err_code|success|reply): DT_/;

/** Refusals that nobody notices: no handler reads the field that tells of them. */
export function unnoticedRefusals(): string[] {
	const sources = readSources("src");
	const records = sources.filter(({ path }) => path.includes("/protocol/"));
	const others = sources.filter((source) => !records.includes(source));
	const sent = new Set(
		others.flatMap(({ code }) => code.match(/\bC_2_S_\w+/g) ?? []),
	);
	const answers = records
		.flatMap(({ code }) => [
			...code.matchAll(/Answered by ([^/]+)\*\/\s*export const (\w+)/g),
		])
		.flatMap(([, names = "", request = ""]) =>
			sent.has(request) ? (names.match(/\bS_2_C_\w+/g) ?? []) : [],
		);
	return records.flatMap(({ code }) =>
		[...code.matchAll(/export const (S_2_C_\w+) = ppclass\(.*?\n?\);/gs)]
			.map(([record, name = ""]) => [name, RESULT.exec(record)?.[1]] as const)
			.filter(
				([name, field]) =>
					field && answers.includes(name) && !isRead(others, name, field),
			)
			.map(([name, field]) => `${name}: nobody reads ${field}`),
	);
}

/** Whether a handler of the message reads the field, or hands the record to a method that does or to whoever listens. */
const isRead = (sources: readonly Source[], name: string, field: string) =>
	sources.some(({ code }) =>
		[...code.matchAll(new RegExp(`\\bP\\.${name}\\b`, "g"))].some(
			({ index }) => {
				const [handler = ""] = code
					.slice(index + 1)
					.split(/\b\w+\(\s*(?:this,\s*)?P\.S_2_C/);
				return new RegExp(`\\b${field}\\b|\\bemit\\([^)]+, \\w+\\)`).test(
					handler + methodsIn(handler, code),
				);
			},
		),
	);
