import { StringUtil } from "#utils/StringUtil";
import { colors } from "./colors";

/** "owned/needed" as rich text, what is owned as on the chips above; too little is red. */
export function ownedOfNeeded(
	owned: number,
	needed: number,
	write?: (amount: number) => string,
): string {
	const tone = owned >= needed ? colors.title : colors.shortage;
	const [stock, price] = [write ?? chipAmount, write ?? shortAmount];
	return `<color=${tone}>${stock(owned)}</c>/${price(needed)}`;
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
