/*
 * Runs `copyArt` on real folders in the system's temporary directory, and checks both what it
 * reports and what then lies in the copy. `folderWith` lays out each case. Lists of several names
 * are compared as sets, since the order of a directory listing is not part of the contract.
 */
import {
	chmod,
	mkdir,
	mkdtemp,
	readdir,
	readFile,
	rm,
	stat,
	symlink,
	writeFile,
} from "node:fs/promises";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { expect, it, onTestFinished } from "vitest";
import { copyArt } from "./copyArt";

/** Lays files and links below a folder of their own, where `links` names what each leads to. */
async function folderWith(
	files: readonly string[],
	links: Readonly<Record<string, string>> = {},
) {
	// The removal is registered before anything is laid, so the folder goes even when a later step
	// fails.
	const root = await mkdtemp(join(tmpdir(), "art"));
	onTestFinished(() => rm(root, { recursive: true }));
	for (const file of [...files, ...Object.keys(links)]) {
		await mkdir(dirname(join(root, file)), { recursive: true });
		// The target is stored as written, so a relative one counts from the folder that holds the
		// link: `../more` at `assets/images` means `more` below the root.
		if (links[file]) await symlink(links[file], join(root, file));
		else await writeFile(join(root, file), "");
	}
	return { art: join(root, ".art"), copy: join(root, "dist/res"), root };
}

it("keeps what begins with a dot out of what players can load", async () => {
	// The folder itself may be named so.
	const { art, copy } = await folderWith([
		".art/.env",
		".art/.git/config",
		".art/images/General/guan_yu.png",
		".art/images/.DS_Store",
	]);
	const { files, hidden } = await copyArt(art, copy);
	expect(files).toEqual(["images/General/guan_yu.png"]);
	expect(new Set(hidden)).toEqual(
		new Set([".env", ".git", "images/.DS_Store"]),
	);
	// Folders are listed too, and the pattern drops those without a dot. It would match `.env` or
	// `.git`, so a leaked one would show.
	const copied = await readdir(copy, { recursive: true });
	expect(copied.filter((file) => /\.\w+$/.test(file))).toEqual([
		join("images", "General", "guan_yu.png"),
	]);
});

it("copies what links lead to, and names those that lead to nothing that may be copied", async (context) => {
	context.skip(process.platform === "win32", "few may lay links there");
	const { art, copy, root } = await folderWith(
		["assets/.git/config", "assets/sound/a.mp3", "more/b.png"],
		{
			".art": "assets",
			"assets/images": "../more",
			"assets/c.png": "images/b.png",
			"assets/gone.png": "nowhere.png",
			"assets/sound/self": "..",
			"assets/up": "..",
			"assets/git": ".git",
			"more/back": "../dist/res",
		},
	);
	await chmod(join(root, "more/b.png"), 0o400);
	const { files, lost } = await copyArt(art, copy);
	expect(new Set(files)).toEqual(
		new Set(["c.png", "images/b.png", "sound/a.mp3"]),
	);
	// `gone.png` has no target, `git` leads to a hidden folder, `images/back` to the very folder
	// being filled, `sound/self` to one that the walk is already in, and `up` above the art.
	expect(new Set(lost)).toEqual(
		new Set(["git", "gone.png", "images/back", "sound/self", "up"]),
	);
	// The build writes over copied files, also of read-only ones, and what it writes stays there.
	expect((await stat(join(copy, "images/b.png"))).mode & 0o200).toBeTruthy();
	await writeFile(join(copy, "images/b.png"), "ours");
	expect(await readFile(join(root, "more/b.png"), "utf8")).toBe("");
});
