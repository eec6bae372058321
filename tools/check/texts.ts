import { readFileSync } from "node:fs";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { table } from "#sandbox/content/pack";
import { readSources, uses } from "./sources";

const read = (file: string): Record<string, unknown> =>
	JSON.parse(readFileSync(`sandbox/content/texts/${file}`, "utf8"));

/** The sample texts by their keys. */
export const sampleTexts = () => read("keys.cn.json");

const firstWord = (key: string) => key.split(".")[0];

/** Texts that the client shows and the sample texts don't hold. */
export function missingTexts(): string[] {
	const sources = readSources("src");
	const numbers = read("numbers.cn.json");
	const keys = sampleTexts();
	const families = new Set(Object.keys(keys).map(firstWord));
	return [
		...uses(sources, /["'`]#(\d+)#["'`]|\bgetLangById\(\s*(\d+)/g).filter(
			({ name }) => !(name in numbers),
		),
		// Keys are handed on in many ways, but they begin like the others.
		...uses(sources, /["'`](\w+(?:\.[\w-]+)+)["'`]/g).filter(
			({ name }) => families.has(firstWord(name)) && !(name in keys),
		),
	].map(({ name, place }) => `${place} no sample text "${name}"`);
}

/** Kinds of goods without a name and a picture. */
export function namelessGoods(): string[] {
	const rows = table("Types").Cost[0]?.Type ?? {};
	return Object.entries(Kind)
		.filter(([, kind]) => !(kind in rows))
		.map(
			([name, kind]) =>
				`${name}: "Cost" of sandbox/content/tables/Types.json has no row ${kind}`,
		);
}
