import { readdirSync, readFileSync } from "node:fs";

const GALLERY = "src/prefabs/gallery";

/** What the words after `npm run shot` and `npm run view` ask for. */
export interface Wish {
	/** Views, pages of the gallery, parts of paths, or "all". */
	readonly subjects: string[];
	/** Nodes to tap before the picture is taken. */
	readonly taps: string[];
	/** The role, the backdrop, gift codes and the arguments, as the address has them. */
	readonly search: URLSearchParams;
	size?: { width: number; height: number };
}

export function wishOf(words: readonly string[]): Wish {
	const wish: Wish = { subjects: [], taps: [], search: new URLSearchParams() };
	for (const word of words) {
		const [, width, height] = /^(\d+)x(\d+)$/.exec(word) ?? [];
		const [key, value = ""] = word.split("=");
		if (/^(player|veteran|elder)$/.test(word)) wish.search.set("role", word);
		else if (word === "city") wish.search.set("over", word);
		else if (key === "tap") wish.taps.push(value);
		else if (key === "code") wish.search.append(key, value);
		else if (width) wish.size = { width: +width, height: Number(height) };
		else if (/^[a-z]/i.test(word)) wish.subjects.push(word);
		else wish.search.set("args", JSON.stringify(JSON.parse(word)));
	}
	return wish;
}

export const galleryPages = (): string[] =>
	readdirSync(GALLERY)
		.filter((file) =>
			readFileSync(`${GALLERY}/${file}`, "utf8").includes("export default"),
		)
		.map((file) => file.replace(".tsx", ""));

/** The part of the address that opens the first subject. */
export function searchOf({ subjects: [name], search }: Wish): string {
	if (!name) return "";
	const kind = galleryPages().includes(name) ? "gallery" : "view";
	return `?${new URLSearchParams([[kind, name], ...search])}`;
}

/** The address of the game on the port that `PORT` names, and whether it runs there. */
export async function localGame(): Promise<{ address: string; runs: boolean }> {
	const address = `http://127.0.0.1:${process.env.PORT ?? 5173}/`;
	const runs = await fetch(address).then(
		() => true,
		() => false,
	);
	return { address, runs };
}
