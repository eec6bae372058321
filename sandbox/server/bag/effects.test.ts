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

/** What a general's power gains by one item alone. */
function gainOf(kind: number, level: number): number {
	if (!general) throw new Error("a new role has no general");
	const power = (worn: number) => {
		items.of(role).list = [{ id: 1, kind, level, count: 1, general: worn }];
		return powerOfGeneral(role, general);
	};
	return power(general.id) - power(0);
}

test.each(KINDS)(
	"a newcomer feels when he puts on his first item of kind %i, at its first strengthening, and again by the fifth",
	(kind) => {
		const [bare, first, fifth, twelfth] = [0, 1, 5, 12].map((steps) =>
			gainOf(10 + kind, 1 + steps),
		) as [number, number, number, number];
		expect(bare).toBeGreaterThan(0);
		expect(first).toBeGreaterThan(bare);
		expect(fifth).toBeGreaterThan(first);
		expect(twelfth).toBeGreaterThan(fifth);
	},
);

test.each(KINDS)(
	"no older item of kind %i, strengthened as far, is worth more power than a newer one",
	(kind) => {
		const { Items } = table("Items");
		for (let set = 2; set <= SETS; set++) {
			const newer = 10 * set + kind;
			const level = Items[newer]?.needLevel ?? 0;
			const older = Array.from({ length: set - 1 }, (_, i) =>
				gainOf(10 * (i + 1) + kind, level),
			);
			expect(gainOf(newer, level)).toBeGreaterThanOrEqual(Math.max(...older));
		}
	},
);
