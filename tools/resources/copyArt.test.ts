import { mkdir, mkdtemp, readdir, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { expect, it, onTestFinished } from "vitest";
import { copyArt } from "./copyArt";

it("keeps what begins with a dot out of what players can load", async () => {
	const root = await mkdtemp(join(tmpdir(), "art"));
	onTestFinished(() => rm(root, { recursive: true }));
	// The folder itself may be named so.
	const [art, copy] = [join(root, ".art"), join(root, "res")];
	for (const file of [
		".env",
		".git/config",
		"images/General/guan_yu.png",
		"images/.DS_Store",
	]) {
		await mkdir(dirname(join(art, file)), { recursive: true });
		await writeFile(join(art, file), "");
	}
	expect(new Set(await copyArt(art, copy))).toEqual(
		new Set([".env", ".git", join("images", ".DS_Store")]),
	);
	const copied = await readdir(copy, { recursive: true });
	expect(copied.filter((file) => /\.\w+$/.test(file))).toEqual([
		join("images", "General", "guan_yu.png"),
	]);
});
