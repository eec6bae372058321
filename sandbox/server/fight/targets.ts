/*
 * Picks the units that a skill reaches. Row, file and single targets hang on one facing foe, which
 * is found first; the other kinds take foes or friends as a whole, by lot, by weakness or by the
 * unit's own file.
 */
import { fileOf, rowOf } from "#rules/battleRules";
import type { Dice } from "#sandbox/Dice";
import type { Field } from "./Field";
import { Buff, type Unit } from "./Unit";

/** Rows of the table of skill targets. */
export const Target = {
	ONE: 1,
	ROW: 2,
	FILE: 3,
	ALL: 4,
	ANY_TWO: 5,
	ANY_THREE: 6,
	SELF: 7,
	FRIENDS: 8,
	WEAKEST_FRIEND: 9,
	OWN_FILE: 10,
} as const;

/**
 * Relies on the numbering: 1 to 6 aim at foes, 7 to 10 at the unit's own side.
 */
export const isFriendly = (target: number): boolean => target >= Target.SELF;

/** The living units that a skill of this unit reaches. */
export function targetsOf(
	field: Field,
	unit: Unit,
	target: number,
	dice: Dice,
): Unit[] {
	const foes = field.foesOf(unit);
	const friends = field.living(unit.side);
	const facing = facingFoe(unit, foes);
	const inLine = (
		units: Unit[],
		lineOf: typeof rowOf,
		{ pos } = facing ?? unit,
	) => units.filter((one) => lineOf(one.pos) === lineOf(pos));
	switch (target) {
		case Target.ROW:
			return inLine(foes, rowOf);
		case Target.FILE:
			return inLine(foes, fileOf);
		case Target.ALL:
			return foes;
		case Target.ANY_TWO:
			return dice.shuffled(foes).slice(0, 2);
		case Target.ANY_THREE:
			return dice.shuffled(foes).slice(0, 3);
		case Target.SELF:
			return [unit];
		case Target.FRIENDS:
			return friends;
		case Target.WEAKEST_FRIEND:
			return friends.sort((a, b) => a.soldiers - b.soldiers).slice(0, 1);
		case Target.OWN_FILE:
			return inLine(friends, fileOf, unit);
		default:
			return facing ? [facing] : [];
	}
}

/** Whoever has taunted the unit, else the foremost foe of the nearest file. */
function facingFoe(unit: Unit, foes: readonly Unit[]): Unit | undefined {
	// A taunt counts only while its giver is among the foes, and it works even if that foe is
	// hidden.
	const taunter = unit.buffs.get(Buff.TAUNTED)?.from;
	if (taunter && foes.includes(taunter)) return taunter;
	// Hidden foes sort behind the others but stay in the list, so one is faced when nobody else is
	// left. The sort is stable: at equal distance the order of the foes decides.
	const distance = (foe: Unit) =>
		foe.has(Buff.HIDDEN)
			? Number.MAX_SAFE_INTEGER
			: Math.abs(fileOf(foe.pos) - fileOf(unit.pos));
	return foes.toSorted((a, b) => distance(a) - distance(b))[0];
}
