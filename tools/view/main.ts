import { createServer } from "vite";
import { searchOf } from "../shot/search";

/** Prints the address of a view or a page of the gallery, and serves it unless the game runs already. */
export default async function view(words: string[]): Promise<void> {
	const address = `http://127.0.0.1:${process.env.PORT ?? 5173}/`;
	const runs = await fetch(address).then(
		() => true,
		() => false,
	);
	if (!runs) await (await createServer()).listen();
	console.log(address + searchOf(words));
	if (!runs) await new Promise(() => {});
}
