import { existsSync } from "node:fs";
import { isClosed } from "#core/config/closedScreens";
import { ViewModule as V } from "#core/enum/ViewModule";
import { readSources, type Use, uses } from "./sources";

const ID = String.raw`\bV\.(\w+)`;
/** Members that a file takes out of `ViewModule` to use them by their names alone. */
const TAKEN = String.raw`\{([^{}]+)\} = V\b`;

const paths: Readonly<Record<string, string>> = V;
const sources = readSources("src");

const find = (pattern: string) => uses(sources, new RegExp(pattern, "g"));
const taken = (): Use[] =>
	find(TAKEN).flatMap(({ name, place }) =>
		name.split(",").map((one) => ({ name: one.trim(), place })),
	);
const isBuilt = (name: string) => existsSync(`src/${paths[name]}.tsx`);

/** Views that the code names and that are neither built nor closed. */
export function missingViews(): string[] {
	return [...find(ID), ...taken()]
		.filter(({ name }) => {
			const path = paths[name];
			return path && !isClosed(path) && !isBuilt(name);
		})
		.map(
			({ name, place }) =>
				`${place}: ${name} has no prefab and is not a closed screen`,
		);
}
