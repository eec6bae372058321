import { readSources } from "./sources";

/** Changes of what the role, its caches or the tables hold. Whether a report is skipped is no state of the server. */
const WRITE =
	/\b(?:role|staticData)\b(?!\.battle\.skipReport)(?:\??\.\w+)+(?:\s*(?:=(?![=>])|\+\+|--|[+-]=)|\.(?:set|delete|clear|push|splice|unshift|(?:add|amend|change|on|refresh|remove|set|take|update)[A-Z]\w*)\()|Object\.assign\((?:app\.)?role\b/;

/** Answers that a view writes into a cache: they are lost when it has closed before they come. */
export function answersBookedByViews(): string[] {
	return readSources("src/modules", "src/core").flatMap(({ path, code }) =>
		[
			...code.matchAll(/\b(?:receive(?:Own)?\((?=\s*this,)|tellOutcome\()/g),
		].flatMap(({ index }) => {
			const call = blockAt(code, index);
			const id = /\bS_2_C\w+/.exec(call)?.[0];
			const isBooked = WRITE.test(
				withOwners(call + methodsIn(call, code), code),
			);
			return isBooked ? [`${path} ${id}: its cache must book it`] : [];
		}),
	);
}

/** Names the owner again of what the file has taken out of it: `const { tavern } = app.role`. */
const withOwners = (part: string, all: string): string =>
	[...all.matchAll(/const \{([\w\s,]+)\} = app\.(role|staticData);/g)]
		.flatMap(([, names = "", owner]) =>
			(names.match(/\w+/g) ?? []).map((name) => [name, owner] as const),
		)
		.reduce(
			(code, [name, owner]) =>
				code.replace(
					new RegExp(`(?<![.\\w])${name}(?=\\??\\.\\w)`, "g"),
					`${owner}.${name}`,
				),
			part,
		);

/** The methods of the same class that the code calls. */
export const methodsIn = (code: string, all: string): string =>
	[...code.matchAll(/\bthis\.(\w+)/g)]
		.map(([, name]) => {
			const start = all.search(
				new RegExp(`\\n\\t(?:\\w+ )*${name}\\([^)]*\\)[^{;]*\\{`),
			);
			return start < 0 ? "" : all.slice(start, all.indexOf("\n\t}\n", start));
		})
		.join("\n");

/** From the index up to where its first bracket closes. */
export function blockAt(code: string, index: number): string {
	let depth = 0;
	for (let i = code.indexOf("(", index); i < code.length; i++) {
		if (code[i] === "(") depth++;
		if (code[i] === ")" && !--depth) return code.slice(index, i + 1);
	}
	return code.slice(index);
}
