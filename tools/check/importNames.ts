import { readSources, uses } from "./sources";

/** What nearly every file imports goes by one short name everywhere. */
const SHORT: Readonly<Record<string, string>> = {
	Protocol: "P",
	REWARD_GOODS_TYPE: "Kind",
	ViewModule: "V",
};

/** Imports of these under another name. */
export const otherImportNames = (): string[] =>
	Object.entries(SHORT).flatMap(([name, short]) =>
		uses(
			readSources("src", "sandbox", "tools", "e2e").filter(
				({ path }) => !path.startsWith("src/network/protocol/"),
			),
			new RegExp(
				`^import [^;]*?\\b(${name})\\b(?! as ${short}\\b)[^;"]*from`,
				"gm",
			),
		).map(({ place }) => `${place}: import ${name} as ${short}`),
	);
