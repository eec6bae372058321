import { expect, it, vi } from "vitest";

/** In a world of its own, with the tables that it finds. */
const textsOfViews = async () =>
	(await import("./tools/textsOfViews")).textsOfViews();

it("shows the same world to an operator whose tables give its rows other numbers", async () => {
	const ours = await textsOfViews();
	vi.resetModules();
	const { takeOtherTables } = await import("./tools/otherTables");
	await takeOtherTables();
	expect(await textsOfViews()).toEqual(ours);
}, 300_000);
