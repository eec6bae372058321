import {
	access,
	constants,
	readdir,
	rename,
	writeFile,
} from "node:fs/promises";
import { extname, join } from "node:path";

/** Whether the file, or a folder on the way to it, begins with a dot: it is the operator's own, as `.git` and `.env` are. */
export const isHidden = (path: string): boolean => /(^|[/\\])\./.test(path);

const list = async (folder: string) =>
	(await readdir(folder).catch(() => [])).filter((name) => !isHidden(name));

/** Real pictures and sounds, laid at their resource paths. */
export class ArtFolder {
	constructor(private readonly root: string) {}

	/**
	 * The file of a path without extension, if there is one of the accepted kinds. Compares with
	 * what the folders hold, in either case of letters; so no path leads out of them.
	 */
	async find(
		path: string,
		accepts: (extension: string) => boolean,
	): Promise<string | undefined> {
		const steps = path.toLowerCase().split("/");
		const last = steps.pop();
		let folder = this.root;
		for (const step of steps) {
			const inner = (await list(folder)).find((n) => n.toLowerCase() === step);
			if (!inner) return undefined;
			folder = join(folder, inner);
		}
		const file = (await list(folder)).find((name) => {
			const extension = extname(name).toLowerCase();
			return (
				accepts(extension) &&
				name.slice(0, name.length - extension.length).toLowerCase() === last
			);
		});
		if (!file) return undefined;
		const found = join(folder, file);
		// What can't be read, or is a link to nowhere, takes no painting's place.
		return access(found, constants.R_OK).then(
			() => found,
			() => undefined,
		);
	}
}

/** The cache is a convenience: a full disk must not cost what was made for it. */
export async function keep(file: string, body: Uint8Array | string) {
	const draft = `${file}.${process.pid}`;
	await writeFile(draft, body)
		.then(() => rename(draft, file))
		.catch(() => {});
}

const project = join(import.meta.dirname, "../..");

export const artFolder = process.env.ART_DIR || join(project, "art");

/** Where things stay that take time to make; a folder for each kind. */
export const cacheFolder = (kind: string) => join(project, ".sandbox", kind);
