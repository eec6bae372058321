import { readSources, uses } from "./sources";

/** Messages that client or sandbox send or await although no record declares their fields. */
export function undeclaredMessages(): string[] {
	const sources = readSources("src", "sandbox");
	const declared = new Set(
		uses(sources, /\b(?:ppclass|question|remark)\(\s*Protocol\.(\w+)/g).map(
			({ name }) => name,
		),
	);
	return uses(sources, /\bP\.((?:C_2_S|S_2_C)_\w+)/g)
		.filter(({ name }) => !declared.has(name))
		.map(({ name, place }) => `${place} message ${name} is not declared`);
}
