import { existsSync } from "node:fs";
import { ViewModule } from "#core/enum/ViewModule";
import { readSources, uses } from "./sources";

/** Views that the code opens and nobody has built yet. */
export function missingViews(): string[] {
	const paths: Readonly<Record<string, unknown>> = ViewModule;
	const opened = uses(readSources("src"), /\bViewModule\.(\w+)/g);
	return [...new Set(opened.map(({ name }) => name))]
		.filter((name) => paths[name] && !existsSync(`src/${paths[name]}.tsx`))
		.sort();
}
