import { expect, it, vi } from "vitest";

const OPENING = 1000;

/** What a player reads in each view, and the buttons that he sees. */
async function textsOfViews(): Promise<Record<string, string>> {
	const { enterForGuard } = await import("./tools/enterForGuard");
	const { OUTSIDE, openAlone, shownNodes } = await import("./tools/openAlone");
	const { Button } = await import("#engine/Button");
	const { textsOn } = await import("./tools/amountRead");
	const { loneViews } = await import("../src/devViews");
	const game = await enterForGuard();
	const texts: Record<string, string> = {};
	for (const view of await loneViews(({ prefab }) => !OUTSIDE.test(prefab))) {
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

it("shows the same world to an operator whose tables give its rows other numbers", async () => {
	const ours = await textsOfViews();
	vi.resetModules();
	const { takeOtherTables } = await import("./tools/otherTables");
	await takeOtherTables();
	expect(await textsOfViews()).toEqual(ours);
}, 300_000);
