import { CommonConfig } from "#core/config/CommonConfig";
import { CONFIDANT_ICON_TYPE as Grade } from "#core/enum/ConfidantEnum";
import type { WomenRow } from "#static_data/Tables";
import { MathUtil } from "#utils/MathUtil";
import { entriesOf } from "#utils/tableList";

/** From this VIP level on nobody waits between two searches. */
export const NO_WAIT_VIP = 3;
/** Dear levels that a divorce costs, unless it is the dearer kind. */
export const DIVORCE_LEVELS = 5;
/** A treasure that she loves counts so much more, unless she is a confidant. */
const LOVED = 1.2;
/** From this level of the role on, a wife adds a little more. */
const WIFE_BONUS_LEVEL = 310;
const WIFE_BONUS = 0.05;

const ADD_RATES: Readonly<Record<number, number>> = {
	[Grade.TYPE_1]: 0.15,
	[Grade.TYPE_2]: 0.2,
	[Grade.TYPE_3]: 0.25,
};

/** Percent that each dear level adds in a formation. */
export const addRateOf = (grade: number): number => ADD_RATES[grade] ?? 1;

/** Gold for the next talk after so many today. */
export function talkPrice(talks: number, discount: number): number {
	const paid = talks - CommonConfig.CONFIDANT_TOTAL_TALKS;
	return paid < 0 ? 0 : MathUtil.cut(Math.min(50, 2 * paid + 6) * discount);
}

/** Gold for the next advanced search after so many today. */
export const searchPrice = (searches: number, discount: number): number =>
	MathUtil.cut(Math.min(20, searches + 2) * discount);

export const lovedGain = (exp: number): number => Math.round(exp * LOVED);

/** A level's entry in one of a person's effect lists; undefined beyond its end. */
export function effectAt(list: string, level: number): number | undefined {
	const value = Number.parseInt(entriesOf(list)[level] ?? "", 10);
	return Number.isNaN(value) ? undefined : value;
}

/** Points that a confidant adds to her attribute, and to power. */
export function forceOf(
	{ effectValue, effectValue2 }: Pick<WomenRow, "effectValue" | "effectValue2">,
	dearLevel: number,
	happyLevel: number,
): number {
	const dear = effectAt(effectValue, dearLevel);
	if (dear === undefined) return 0;
	return dear + (effectAt(effectValue2, happyLevel) ?? 0);
}

/** The wife's share of power, from the table's thousandths. */
export const wifeRateOf = (thousandths: number, roleLevel: number): number =>
	thousandths / 1000 + (roleLevel >= WIFE_BONUS_LEVEL ? WIFE_BONUS : 0);

/** Turns experience into dear levels. `needed` is what it takes to reach a level. */
export function levelUp(
	from: { readonly level: number; readonly exp: number },
	top: number,
	needed: (level: number) => number,
): { level: number; exp: number } {
	let { level, exp } = from;
	while (level < top && exp >= needed(level + 1)) exp -= needed(++level);
	return {
		level: Math.min(level, top),
		exp: level < top ? Math.max(0, exp) : 0,
	};
}
