import { cp } from "node:fs/promises";
import { basename, relative } from "node:path";
import { isHidden } from "#sandbox/content/ArtFolder";

/**
 * Copies an operator's art folder, and returns what it has left out: whatever begins with a dot is his own, and may
 * hold secrets, as `.git` and `.env` do.
 */
export async function copyArt(from: string, to: string): Promise<string[]> {
	const leftOut: string[] = [];
	await cp(from, to, {
		recursive: true,
		filter: (file) => {
			const isOwn = file !== from && isHidden(basename(file));
			if (isOwn) leftOut.push(relative(from, file));
			return !isOwn;
		},
	});
	return leftOut;
}
