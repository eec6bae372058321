/** The role's level from which each one raises the limit of credit. */
const CREDIT_FROM = 40;

export const creditLimit = (toplimit: number, level: number): number =>
	Math.trunc(toplimit) * (level - CREDIT_FROM);

/** Midnight before the coming Monday by the local clock, in milliseconds. */
export function endOfWeek(now: Date): number {
	const days = 7 - ((now.getDay() + 6) % 7);
	return new Date(
		now.getFullYear(),
		now.getMonth(),
		now.getDate() + days,
	).getTime();
}
