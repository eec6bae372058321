/*
 * Damages a save file in four ways and checks that each read returns the fallback object itself
 * and reports a fault.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { expectFault } from "../tools/test/faults";
import { SaveFile } from "./SaveFile";

test("every damaged file is named, kept, and replaced by a fresh state", () => {
	const folder = mkdtempSync(join(tmpdir(), "saved-"));
	onTestFinished(() => rmSync(folder, { recursive: true }));
	const path = join(folder, "game.json");
	const fresh = { roles: [] };
	// Only the first is broken JSON; the others parse but have no array under `roles`.
	const damaged = ['{"roles":[', "{}", "null", '{"roles":{}}'];
	for (const text of damaged) {
		writeFileSync(path, text);
		expect(new SaveFile(path).read(fresh)).toBe(fresh);
		expectFault(`${path} is damaged`);
	}
	// Each further copy has one more `~`, so the fourth ends in `.broken~~~` and none overwrites
	// another.
	const kept = damaged.map((_, i) =>
		readFileSync(`${path}.broken${"~".repeat(i)}`, "utf8"),
	);
	expect(kept).toEqual(damaged);
});
