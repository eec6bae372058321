import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

/** A source file of the project, by its path from the project's folder. */
export interface Source {
	readonly path: string;
	readonly code: string;
}

/** Something that the code names, and where. */
export interface Use {
	readonly name: string;
	readonly place: string;
}

/** The TypeScript files below the folders, without tests. */
export function readSources(...folders: string[]): Source[] {
	return folders
		.flatMap((folder) =>
			readdirSync(folder, { recursive: true, encoding: "utf8" }).map((path) =>
				join(folder, path).replaceAll("\\", "/"),
			),
		)
		.filter((path) => /(?<!\.test)\.tsx?$/.test(path))
		.map((path) => ({ path, code: readFileSync(path, "utf8") }));
}

/** Whatever the groups of the pattern catch. */
export function uses(sources: readonly Source[], pattern: RegExp): Use[] {
	return sources.flatMap(({ path, code }) =>
		[...code.matchAll(pattern)].map((match) => ({
			name: match.slice(1).find(Boolean) ?? "",
			place: `${path}:${code.slice(0, match.index).split("\n").length}`,
		})),
	);
}
