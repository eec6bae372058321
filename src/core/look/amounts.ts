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
const CHIP_ROOM = 7;

/** The same where room is short: decimals give way before the unit is cut off. */
export function chipAmount(amount: number): string {
	const exact = shortAmount(amount);
	return exact.length > CHIP_ROOM ? StringUtil.toLocalNumeric(amount) : exact;
}
