import { expect, it } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { OUTSIDE } from "../tools/test/openAlone";
import { Shopper } from "../tools/test/Shopper";
import { loneViews } from "./devViews";

/** Its buttons are made for tapping in a row: each tap counts, at the price after the one before. */
const COUNTING = /TechUI/;

/** The question that names its price is what opens it. */
const ASKED_BEFORE = /ChildTeacherView/;

await loadTestTables();
const cases = (
	await loneViews(({ prefab }) =>
		[OUTSIDE, COUNTING, ASKED_BEFORE].every((one) => !one.test(prefab)),
	)
).map((view) => [view.name, view.prefab, view] as const);

it.each(cases)("%s (%s) takes what it has asked for", async (_, __, view) => {
	const first = await Shopper.enter();
	expect(await first.visit(view)).toEqual([]);
	if (first.asking.length) {
		const shopper = await Shopper.enter();
		expect(await shopper.doubt(view, first.asking)).toEqual([]);
	}
	if (first.paying.length) {
		const shopper = await Shopper.enter();
		expect(await shopper.hurry(view, first.paying)).toEqual([]);
	}
});
