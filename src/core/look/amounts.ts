import { StringUtil } from "#utils/StringUtil";
import { colors } from "./colors";

/** "owned/needed" as rich text; too little is red. */
export function ownedOfNeeded(
	owned: number,
	needed: number,
	write = shortAmount,
): string {
	const tone = owned >= needed ? colors.title : colors.shortage;
	return `<color=${tone}>${write(owned)}</c>/${write(needed)}`;
}

export const shortAmount = (amount: number): string =>
	StringUtil.toLocalNumeric(amount, 2);

/** The most characters of an amount that a chip at the top of a window holds, or a small cell. */
const CHIP_ROOM = 6;

/** The same where room is short: decimals give way before the unit is cut off. */
export function chipAmount(amount: number, decimals = 2): string {
	const text = StringUtil.toLocalNumeric(amount, decimals);
	return decimals && text.length > CHIP_ROOM
		? chipAmount(amount, decimals - 1)
		: text;
}

/** On a cell, whose frame it must not touch. */
export const cellAmount = (amount: number): string => chipAmount(amount, 1);
