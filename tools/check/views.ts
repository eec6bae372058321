import { existsSync } from "node:fs";
import { isClosed } from "#core/config/closedScreens";
import { ViewModule } from "#core/enum/ViewModule";
import { readSources, uses } from "./sources";

/** Views that the code opens and that are neither built nor closed. */
export function missingViews(): string[] {
	const paths: Readonly<Record<string, string>> = ViewModule;
	const opened = uses(readSources("src"), /\bViewModule\.(\w+)/g);
	return [...new Set(opened.map(({ name }) => name))]
		.filter((name) => {
			const path = paths[name];
			return path && !isClosed(path) && !existsSync(`src/${path}.tsx`);
		})
		.sort();
}
