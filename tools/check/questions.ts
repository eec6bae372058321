import { readSources } from "./sources";

/** Questions before there is a role, and the box itself. */
const OUTSIDE =
	/^src\/(utils|login|core|modules\/(login|main|new_role|recharge|server|start))\//;

/**
 * Questions that are answered at the state in which they were asked, wherever `ask` or `spend` would look at
 * the state again.
 */
export const staleQuestions = (): string[] =>
	readSources("src")
		.filter(({ path }) => !OUTSIDE.test(path))
		.flatMap(({ path, code }) =>
			[...code.matchAll(/\bMessageBox\.Show(?:WithItems)?\(/g)]
				.filter(({ index, 0: call }) =>
					hasAnswer(argumentsAt(code, index + call.length)),
				)
				.map(({ index }) => {
					const line = code.slice(0, index).split("\n").length;
					return `${path}:${line} asks by MessageBox.Show: use ask or spend of #utils/spend`;
				}),
		);

/** The text of each argument of a call whose bracket has just been opened. */
function argumentsAt(code: string, start: number): string[] {
	const found = [""];
	let depth = 0;
	for (const char of code.slice(start)) {
		if (")]}".includes(char) && depth-- === 0) break;
		if ("([{".includes(char)) depth++;
		if (char === "," && depth === 0) found.push("");
		else found[found.length - 1] += char;
	}
	return found.filter((text) => text.trim());
}

/** A third argument, or an option that isn't plainly without one. */
const hasAnswer = ([, option = "", answer]: readonly string[]): boolean =>
	answer !== undefined ||
	/\bsuccess\b/.test(option) ||
	/^\s*[a-z]\w*\s*$/i.test(option.replace(/^\s*null\s*$/, ""));
