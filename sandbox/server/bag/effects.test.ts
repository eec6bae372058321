/*
 * Equipment is measured by the power it gives one general of a new role. The tests share that
 * role, which works because each measurement replaces its whole item list. Item numbers are ten
 * times the set plus the kind.
 */
import { expect, test } from "vitest";
import { table } from "#sandbox/content/pack";
import { powerOfGeneral } from "../features/generals/power";
import { membersOf } from "../features/generals/roster";
import { items } from "../features/items";
import { SandboxWorld } from "../SandboxWorld";

const KINDS = [1, 2, 3, 4, 5, 6, 7];
const SETS = 16;

const role = new SandboxWorld().enter();
const [general] = membersOf(role);

/** A general's power in these items alone. */
function powerIn(kinds: readonly number[], level: number): number {
	if (!general) throw new Error("a new role has no general");
	items.of(role).list = kinds.map((kind, i) => ({
		id: i + 1,
		kind,
		level,
		count: 1,
		general: general.id,
	}));
	return powerOfGeneral(role, general);
}

/**
 * Subtracting the power without items leaves only what the item adds.
 */
const gainOf = (kind: number, level: number) =>
	powerIn([kind], level) - powerIn([], level);

test.each(KINDS)(
	"a newcomer feels when he puts on his first item of kind %i, at its first strengthening, and again by the fifth",
	(kind) => {
		// An item starts at level 1, so these steps mean levels 1, 2, 6 and 13; kind 3 is item 13
		// here.
		const [bare, first, fifth, twelfth] = [0, 1, 5, 12].map((steps) =>
			gainOf(10 + kind, 1 + steps),
		) as [number, number, number, number];
		expect(bare).toBeGreaterThan(0);
		expect(first).toBeGreaterThan(bare);
		expect(fifth).toBeGreaterThan(first);
		expect(twelfth).toBeGreaterThan(fifth);
	},
);

test("whoever strengthens his first weapon and armour by turns feels every other round, for they don't gain at the same levels", () => {
	const powers = Array.from({ length: 15 }, (_, i) => powerIn([11, 12], i + 1));
	// The first power is compared with itself and never counts, so at least 8 of the 14 later
	// levels must bring a rise.
	const felt = powers.filter((power, i) => power > (powers[i - 1] ?? power));
	expect(felt.length).toBeGreaterThan(powers.length / 2);
});

test.each(KINDS)(
	"no older item of kind %i, strengthened as far, is worth more power than a newer one",
	(kind) => {
		const { Items } = table("Items");
		for (let set = 2; set <= SETS; set++) {
			const newer = 10 * set + kind;
			// All are compared at the level the newer item needs: for set 3 and kind 1, item 31
			// against 11 and 21.
			const level = Items[newer]?.needLevel ?? 0;
			const older = Array.from({ length: set - 1 }, (_, i) =>
				gainOf(10 * (i + 1) + kind, level),
			);
			expect(gainOf(newer, level)).toBeGreaterThanOrEqual(Math.max(...older));
		}
	},
);
