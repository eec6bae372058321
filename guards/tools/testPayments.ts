import { expect, it } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { loneViews } from "../../src/devViews";
import { dealt } from "./dealt";
import { OUTSIDE } from "./openAlone";
import { Shopper } from "./Shopper";

/** So many test files share the views, to run side by side. */
const PARTS = 3;

/** Its buttons are made for tapping in a row: each tap counts, at the price after the one before. */
const COUNTING = /TechUI/;

/** The question that names its price is what opens it. */
const ASKED_BEFORE = /ChildTeacherView/;

/** Tests one part of all views and tabs. */
export async function testPayments(part: number): Promise<void> {
	await loadTestTables();
	const views = (
		await loneViews(({ name }) => dealt(name, PARTS) === part)
	).filter(({ prefab }) =>
		[OUTSIDE, COUNTING, ASKED_BEFORE].every((one) => !one.test(prefab)),
	);
	const cases = views.map((view) => [view.name, view.prefab, view] as const);
	it.each(cases)("%s (%s) takes what it has asked for", async (_, __, view) => {
		const first = await Shopper.enter();
		expect(await first.visit(view)).toEqual([]);
		if (first.asking.length) {
			const shopper = await Shopper.enter();
			expect(await shopper.doubt(view, first.asking)).toEqual([]);
		}
		if (first.paying.length) {
			const unasked = first.paying.filter(
				(path) => !first.asking.includes(path),
			);
			const busy = await Shopper.enter();
			expect(await busy.queue(view, unasked)).toEqual([]);
			const impatient = await Shopper.enter();
			expect(await impatient.insist(view, first.paying)).toEqual([]);
			const shopper = await Shopper.enter();
			expect(await shopper.hurry(view, first.paying)).toEqual([]);
			expect(await shopper.comeLate(view, first.paying)).toEqual([]);
		}
		if (first.acting.length) {
			const shopper = await Shopper.enter();
			expect(await shopper.retry(view, first.acting)).toEqual([]);
		}
	});
}
