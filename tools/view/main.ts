import { createServer } from "vite";
import { localGame, searchOf, wishOf } from "../shot/search";

/** Prints the address of a view or a page of the gallery, and serves it unless the game runs already. */
export default async function view(words: string[]): Promise<void> {
	const { address, runs } = await localGame();
	if (!runs) await (await createServer()).listen();
	console.log(address + searchOf(wishOf(words)));
	if (!runs) await new Promise(() => {});
}
