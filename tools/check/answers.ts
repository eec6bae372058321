import { readSources } from "./sources";

/** Assignments to what the role or its caches hold. Whether a report is skipped is no state of the server. */
const WRITE =
	/\brole\b(?!\.battle\.skipReport)(?:\??\.\w+)+\s*(?:=(?![=>])|\+\+|--|[+-]=|\.(?:set|delete|clear|push|splice|unshift)\()|Object\.assign\((?:app\.)?role\b/;

/** Answers that a view writes into a cache: they are lost when it has closed before they come. */
export function answersBookedByViews(): string[] {
	return readSources("src/modules", "src/core").flatMap(({ path, code }) =>
		[...code.matchAll(/\breceive\((?=\s*this,)/g)].flatMap(({ index }) => {
			const call = blockAt(code, index);
			const id = /\bS_2_C\w+/.exec(call)?.[0];
			const isBooked = WRITE.test(call + methodsIn(call, code));
			return isBooked ? [`${path} ${id}: its cache must book it`] : [];
		}),
	);
}

/** The methods of the same class that the code calls. */
const methodsIn = (code: string, all: string): string =>
	[...code.matchAll(/\bthis\.(\w+)/g)]
		.map(([, name]) => {
			const start = all.search(
				new RegExp(`\\n\\t(?:\\w+ )*${name}\\([^)]*\\)[^{;]*\\{`),
			);
			return start < 0 ? "" : all.slice(start, all.indexOf("\n\t}\n", start));
		})
		.join("\n");

/** From the index up to where its first bracket closes. */
function blockAt(code: string, index: number): string {
	let depth = 0;
	for (let i = code.indexOf("(", index); i < code.length; i++) {
		if (code[i] === "(") depth++;
		if (code[i] === ")" && !--depth) return code.slice(index, i + 1);
	}
	return code.slice(index);
}
