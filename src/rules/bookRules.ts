import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import type { Force } from "#utils/GeneralPower";

export const BOOK_TOP_RANK = 5;
export const BOOK_TOP_LEVEL = 10;
/** The materials that give a book experience. */
export const BOOK_EXP_ITEMS: readonly number[] = [84, 85, 86];
/** Fragments of another book that one fragment costs. */
export const FRAGMENT_PRICE = 2;

/** Attack or defence against one country, as a share. */
export const isCountryRate = (type: number): boolean =>
	type >= EFFECT_TYPE.ATK_SHU && type <= EFFECT_TYPE.DEF_QUN;

/** What the attributes of books add to power. Soldiers count in each general's record instead. */
export function bookForce(
	attributes: readonly { readonly type: number; readonly value: number }[],
): Force {
	let [forceValue, forceRate] = [0, 0];
	for (const { type, value } of attributes) {
		const isDouble =
			type === EFFECT_TYPE.ATK_QUN || type === EFFECT_TYPE.DEF_QUN;
		if (isCountryRate(type)) forceRate += isDouble ? 2 * value : value;
		else if (type !== EFFECT_TYPE.MILITARY_STRENGTH) forceValue += value;
	}
	return { forceValue, forceRate };
}

/** The row of a book at a rank and level. */
export const bookIdent = (
	bookId: number,
	rank: number,
	level: number,
): number => bookId + 50 * (bookId - 1) + 10 * (rank - 1) + level;
