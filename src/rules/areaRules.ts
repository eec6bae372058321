/** Rules of the areas that the screens and the sandbox share. */

/** Cities in areas of a lower tier can't be attacked. */
export const ATTACK_TIER = 40;
/** Both the conqueror and the city need it. */
export const CONQUEST_LEVEL = 120;
/** The highest guild post that may drive a city out of the guild's area. */
export const KICK_POST = 1;
/** Characters on a city's flag. */
export const FLAG_LENGTH = 2;

export const PLUNDERS_A_DAY = 10;
export const EXTENSION_LEVEL = 60;
export const EXTENSION_GOLD = 10;
export const DOUBLING_TIER = 60;
export const PATROL_GOLD = 10;
export const FREE_PATROL_VIP = 3;

/** Hours for which a field is held, and which an extension adds. */
export const holdingHours = (level: number): number => (level >= 220 ? 6 : 3);

/** Silver that doubles a field's yield, and the key of the question. */
export function doubling(level: number): { price: number; question: string } {
	if (level > 80) return { price: 500, question: "resource.notice.double" };
	if (level > 60) return { price: 400, question: "resource.notice.double1" };
	return { price: 300, question: "resource.notice.double2" };
}

/** 0 is the richest. */
export function gradeOfPage(page: number): number {
	if (page <= 1) return 0;
	return page <= 3 ? 1 : 2;
}

/** Food or silver that a field yields in a minute. */
export function yieldAMinute(
	isFarmland: boolean,
	level: number,
	grade: number,
): number {
	const fifths = 5 - grade;
	if (isFarmland) return fifths * 1.25 * (400 + Math.max(level, 100));
	return level < 100 ? fifths * 3 : (fifths / 5) * (500 + 4 * level) * 0.0617;
}
