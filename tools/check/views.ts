import { existsSync } from "node:fs";
import { isClosed } from "#core/config/closedScreens";
import { ViewModule } from "#core/enum/ViewModule";
import { readSources, uses } from "./sources";

/** A member of `ViewModule`, which some files import as `V`. */
const ID = String.raw`\b(?:ViewModule|V)\.(\w+)`;
const OPENING = String.raw`\b(?:openView|show)\(\s*${ID}`;
const DECLARATION = String.raw`\[${ID}\]: \w+;`;

const paths: Readonly<Record<string, string>> = ViewModule;
const sources = readSources("src");

const find = (pattern: string) => uses(sources, new RegExp(pattern, "g"));
const isBuilt = (name: string) => existsSync(`src/${paths[name]}.tsx`);

/** Views that the code names and that are neither built nor closed. */
export function missingViews(): string[] {
	return find(ID)
		.filter(({ name }) => {
			const path = paths[name];
			return path && !isClosed(path) && !isBuilt(name);
		})
		.map(
			({ name, place }) =>
				`${place}: ${name} has no prefab and is not a closed screen`,
		);
}

/** Built views that are opened but not listed in `Views`, so that any arguments compile. */
export function untypedViews(): string[] {
	const typed = new Set(find(DECLARATION).map(({ name }) => paths[name]));
	return find(OPENING)
		.filter(({ name }) => isBuilt(name) && !typed.has(paths[name]))
		.map(
			({ name, place }) =>
				`${place}: the class of ${name} needs its declare module "#core/view/Views" block`,
		);
}
