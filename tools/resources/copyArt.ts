import {
	lstat,
	mkdir,
	readdir,
	readFile,
	realpath,
	stat,
	writeFile,
} from "node:fs/promises";
import { relative } from "node:path";
import { isHidden } from "#sandbox/content/ArtFolder";

interface Copied {
	readonly files: readonly string[];
	/** Whatever begins with a dot is the operator's own, and may hold secrets, as `.git` and `.env` do. */
	readonly hidden: readonly string[];
	/** What can't be read, and links that lead nowhere, into themselves or to something hidden. */
	readonly lost: readonly string[];
}

/** Copies an operator's art folder, if he has one, with what its links lead to. */
export async function copyArt(from: string, to: string): Promise<Copied> {
	const files: string[] = [];
	const hidden: string[] = [];
	const lost: string[] = [];
	if (!(await lstat(from).catch(() => undefined)))
		return { files, hidden, lost };
	const root = await realpath(from);
	const copy = async (path: string, around: readonly string[]) => {
		const real = await realpath(`${from}/${path}`);
		const way = relative(root, real).replace(/^(\.\.[/\\])+/, "");
		if (isHidden(way) || around.includes(real))
			throw new Error(`${path} leads to ${real}`);
		if (!(await stat(real)).isDirectory()) {
			// A copy would be as read-only as the file, and the build writes over some.
			await writeFile(`${to}/${path}`, await readFile(real));
			files.push(path);
			return;
		}
		const names = await readdir(real);
		await mkdir(`${to}/${path}`, { recursive: true });
		for (const name of names) {
			const inner = path ? `${path}/${name}` : name;
			if (isHidden(name)) hidden.push(inner);
			else await copy(inner, [...around, real]).catch(() => lost.push(inner));
		}
	};
	await mkdir(to, { recursive: true });
	await copy("", [await realpath(to)]);
	return { files, hidden, lost };
}
