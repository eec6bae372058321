import { readFileSync } from "node:fs";
import { readSources, uses } from "./sources";

const read = (file: string): Record<string, unknown> =>
	JSON.parse(readFileSync(`sandbox/content/texts/${file}`, "utf8"));

/** Texts that the client shows and the sample texts don't hold. */
export function missingTexts(): string[] {
	const sources = readSources("src");
	const keys = read("keys.cn.json");
	const numbers = read("numbers.cn.json");
	return [
		...uses(sources, /\bgetLangByKey\(\s*["'`]([^"'`$]+)["'`]/g).filter(
			({ name }) => !(name in keys),
		),
		...uses(sources, /\bgetLangById\(\s*(\d+)/g).filter(
			({ name }) => !(name in numbers),
		),
		...uses(sources, /["'`]#(\d+)#["'`]/g).filter(
			({ name }) => !(name in numbers),
		),
	].map(({ name, place }) => `${place} no sample text "${name}"`);
}
