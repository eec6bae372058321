/** Challenges a day before purchases. */
export const MAX_CHALLENGE_TIMES = 5;
/** Lower ranks are rewarded like this one. */
export const LAST_RANK = 16;

const PRICE_STEP = 10;
const HIGHEST_PRICE = 50;

/** Gold for one more challenge, after so many were bought today. */
export const challengePrice = (bought: number): number =>
	Math.min((bought + 1) * PRICE_STEP, HIGHEST_PRICE);

/** Challenges that a role may buy a day. */
export function maxBuyTimes(vip: number): number {
	if (vip >= 7) return 10;
	if (vip >= 4) return 6;
	return vip >= 2 ? 3 : 1;
}

/** The first 21:30 by the local clock that is not before a moment; both in seconds. */
export function nextSettlement(seconds: number): number {
	const at = new Date(seconds * 1000);
	at.setHours(21, 30, 0, 0);
	if (at.getTime() < seconds * 1000) at.setDate(at.getDate() + 1);
	return at.getTime() / 1000;
}
