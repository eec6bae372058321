/*
 * Runs a Vite server build of the sandbox in memory and traces every importer of PixiJS back up
 * the import graph.
 */
import { existsSync } from "node:fs";
import { relative } from "node:path";
import { build } from "vite";

const entry = "sandbox/main.ts";

/** The roads of imports on which the sandbox reaches PixiJS, which no server can load. */
export async function sandboxReachesPixi(): Promise<string[]> {
	if (!existsSync(entry)) return [];
	const importers = new Set<string>();
	const roads: string[] = [];
	await build({
		configFile: false,
		logLevel: "error",
		build: { ssr: entry, write: false },
		plugins: [
			{
				name: "find-pixi",
				enforce: "pre",
				resolveId(id, importer) {
					// Returns nothing, so Vite resolves the id as usual.
					if (id === "pixi.js" && importer) importers.add(importer);
				},
				buildEnd() {
					for (const importer of importers) {
						// Climbs by the first importer not yet on the road, so circular imports
						// can't trap it.
						const road = ["pixi.js"];
						for (
							let at: string | undefined = importer;
							at;
							at = this.getModuleInfo(at)?.importers.find(
								(id) => !road.includes(id),
							)
						)
							road.unshift(at);
						roads.push(road.map((id) => relative(".", id)).join(" → "));
					}
				},
			},
		],
	});
	return roads;
}
