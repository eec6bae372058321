import { mkdir } from "node:fs/promises";
import { type OpenGame, openGame } from "../../e2e/openGame";
import type * as InPage from "./page";
import { galleryPages, localGame, type Wish, wishOf } from "./search";
import { laySheets, type Shot } from "./sheets";

const FOLDER = ".shots";
/** Milliseconds without loading after which the next step is taken. */
const QUIET = 150;
/** Milliseconds that a sample may take. */
const LONGEST_OPENING = 30_000;

/** Takes pictures of views and pages of the gallery in one browser, and fails if anything is wrong with them. */
export default async function shot(words: string[]): Promise<void> {
	const wish = wishOf(words);
	if (!wish.subjects.length)
		throw new Error(
			'Name views, a part of their path, a gallery page or "all".',
		);
	const { address, runs } = await localGame();
	const game = await openGame({
		path: `?view=&${wish.search}`,
		size: wish.size,
		address: runs && process.env.PORT ? address : undefined,
	});
	await mkdir(FOLDER, { recursive: true });
	const shots: Shot[] = [];
	try {
		await game.rest(QUIET);
		for (const name of await namesOf(game, wish)) {
			const taken = await shoot(game, name, wish);
			console.log([taken.file, ...taken.findings].join("\n  "));
			shots.push(taken);
			if (await inPage(game, "clear")) continue;
			await game.page.reload();
			await game.rest(QUIET);
		}
	} finally {
		await game.close();
	}
	if (shots.length > 1)
		console.log((await laySheets(shots, FOLDER)).join("\n"));
	const faulty = shots.filter(({ findings }) => findings.length).length;
	if (faulty) throw new Error(`${faulty} of ${shots.length} have findings.`);
}

async function namesOf(game: OpenGame, wish: Wish): Promise<Set<string>> {
	const pages = galleryPages();
	const isPage = (word: string) => pages.includes(word);
	const { subjects } = wish;
	const words = subjects.filter((word) => !isPage(word));
	return new Set([
		...(subjects.includes("all") ? pages : subjects.filter(isPage)),
		...(words.length ? await inPage(game, "namesOf", words) : []),
	]);
}

async function shoot(game: OpenGame, name: string, wish: Wish): Promise<Shot> {
	const findings: string[] = [];
	try {
		await stand(game, name, wish);
	} catch (error) {
		findings.push(String(error));
	}
	findings.push(...(await inPage(game, "look")));
	const file = `${FOLDER}/${name}.png`;
	await game.page.screenshot({ path: file });
	return {
		file,
		findings: [...new Set([...game.faults.splice(0), ...findings])],
	};
}

/** Opens the view, taps what is to be tapped, and waits until everything stands. */
async function stand(game: OpenGame, name: string, wish: Wish): Promise<void> {
	const opening = galleryPages().includes(name)
		? inPage(game, "openPage", name)
		: inPage(game, "openView", name, String(wish.search));
	await Promise.race([opening, giveUp()]);
	for (const tap of [null, ...wish.taps]) {
		if (tap) await game.tap(tap);
		await game.rest(QUIET);
		// What a tap says is part of the picture.
		await inPage(game, tap ? "hurry" : "calm");
		await game.rest(QUIET);
		await inPage(game, "hurry");
		await game.rest(0);
	}
}

const giveUp = () =>
	new Promise((_, reject) =>
		setTimeout(reject, LONGEST_OPENING, "the sample does not end").unref(),
	);

type Tools = typeof InPage;

/** Calls a function of `page.ts`. The call is a text, because the loader of tools rewrites `import()`. */
function inPage<Name extends keyof Tools>(
	game: OpenGame,
	name: Name,
	...args: Parameters<Tools[Name]>
): Promise<Awaited<ReturnType<Tools[Name]>>> {
	return game.page.evaluate(
		`import("/tools/shot/page.ts").then((page) => page.${name}(...${JSON.stringify(args)}))`,
	);
}
