import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Role } from "../../Role";
import { endear, household, newBond } from "./household";
import { isOldEnough } from "./search";

type Known = readonly [id: number, dearLevel: number, happyLevel?: number];

/** From this level on, a ready role is married. */
const SETTLED_LEVEL = 300;
const WIFE: Known = [68, 120, 60];
const CONFIDANTS: readonly Known[] = [
	[106, 64, 30],
	[67, 48, 12],
	[42, 26, 4],
];
const ACQUAINTED: readonly Known[] = [
	[65, 21],
	[69, 13],
	[44, 17],
	[49, 8],
	[51, 3],
];
/** The only confidant of a younger one, dear enough to be married. */
const BRIDE: Known = [65, 80, 20];

/** The household with which ready roles begin. */
export const householdPast = new Feature("household past").past((role) => {
	if (!isOldEnough(role)) return;
	const state = household.of(role);
	if (role.level < SETTLED_LEVEL) {
		state.confidants = [meet(role, BRIDE)];
		return;
	}
	for (const known of ACQUAINTED) meet(role, known);
	state.confidants = CONFIDANTS.map((known) => meet(role, known));
	state.wife = meet(role, WIFE);
	role.gain(
		{ type: Kind.BREAK_BOOK, num: 2 },
		...Object.values(table("Famous").Famous).map(({ ident }) => ({
			type: Kind.RARE,
			id: ident,
			num: 30,
		})),
	);
});

function meet(role: Role, [id, dearLevel, happyLevel]: Known): number {
	household.of(role).bonds[id] = newBond(dearLevel, happyLevel);
	// Not all of them are equally far on the way to the next level.
	endear(role, id, Math.round(dearLevel * (0.8 + 0.35 * (id % 5))));
	return id;
}
