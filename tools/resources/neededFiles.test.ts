/*
 * Finds painter rules and effects that no picture path from `neededFiles` reaches, and names their
 * patterns when it fails.
 */
import { expect, it } from "vitest";
import { effects } from "#sandbox/content/painter/effects/effects";
import { allRules, ruleOf } from "#sandbox/content/painter/painters";
import { readContent } from "./content";
import { neededFiles } from "./neededFiles";

it("asks for a picture of each kind that the sandbox's painter draws", async () => {
	const built = neededFiles(await readContent());
	const paths = [...built.pictures, ...built.guesses].map((path) =>
		path.toLowerCase().replace(/\.\w+$/, ""),
	);
	const served = new Set<unknown>(paths.map(ruleOf));
	// Only the first matching effect counts, so one that earlier patterns always cover is idle as
	// well.
	for (const path of paths)
		served.add(effects.find(([name]) => name.test(path)));
	const idle = [...allRules, ...effects].filter((rule) => !served.has(rule));
	expect(idle.map(([paths]) => paths.source)).toEqual([]);
});
