/** The most keys of the seven stars that one purchase brings. */
export const MOST_KEYS = 60_000;

/** Keys cost gold, and each one that is bought raises the price up to a cap. */
export interface KeyPrices {
	readonly baseGold: number;
	readonly addGold: number;
	readonly maxGold: number;
	/** Keys bought so far. */
	readonly curBuyTimes: number;
}

const priceOf = (prices: KeyPrices, key: number) =>
	prices.baseGold + (prices.curBuyTimes + key) * prices.addGold;

export function priceOfKeys(prices: KeyPrices, count: number): number {
	let sum = 0;
	for (let key = 0; key < count; key++)
		sum += Math.min(priceOf(prices, key), prices.maxGold);
	return sum;
}

/** How many keys are offered for this gold. Below the cap, a key that would take the last of it isn't. */
export function keysFor(prices: KeyPrices, gold: number): number {
	if (prices.maxGold <= 0) return MOST_KEYS;
	let [count, left] = [0, gold];
	while (count < MOST_KEYS && priceOf(prices, count) < prices.maxGold) {
		left -= priceOf(prices, count);
		if (left <= 0) return count;
		count++;
	}
	return Math.min(MOST_KEYS, count + Math.floor(left / prices.maxGold));
}
