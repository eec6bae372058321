import { Button } from "#engine/Button";
import { arrive } from "../../tools/test/arrive";
import { textsOn } from "./amountRead";
import { enterForGuard, guardedViews } from "./enterForGuard";
import { OUTSIDE, openAlone, shownNodes } from "./openAlone";

const OPENING = 1500;

/** What a player reads in each view, and the buttons that he sees. With `arrives`, he has just come when he opens it, and knows nothing from other windows. */
export async function textsOfViews({
	arrives = false,
} = {}): Promise<Record<string, string>> {
	const game = await enterForGuard();
	// Both worlds have the same time.
	game.world.deedDelay = 0;
	const texts: Record<string, string> = {};
	let prefab = "";
	for (const view of await guardedViews(
		({ prefab }) => !OUTSIDE.test(prefab),
	)) {
		if (arrives && view.prefab !== prefab)
			await arrive(game.world, { account: game.role.saved.account });
		prefab = view.prefab;
		await openAlone(game, view);
		await game.pass(OPENING);
		const { scene } = game.screen;
		const buttons = shownNodes(scene).filter((node) => node.get(Button));
		texts[view.name] = [
			textsOn(scene),
			...buttons.map(({ path }) => path),
		].join("\n");
	}
	return texts;
}
