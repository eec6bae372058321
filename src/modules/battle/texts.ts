/*
 * Writes a number of soldiers, in full with commas or shortened when large.
 */
import { StringUtil } from "#utils/StringUtil";

const MILLION = 1_000_000;

/** "11,520"; from a million on "120.5万". */
export const soldiersText = (soldiers: number): string =>
	soldiers < MILLION
		? String(soldiers).replace(/\B(?=(\d{3})+$)/g, ",")
		: StringUtil.toLocalNumeric(soldiers, 1);
