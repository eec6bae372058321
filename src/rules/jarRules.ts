import { MathUtil } from "#utils/MathUtil";

/** A board has this many jars, and as many prizes. */
export const JARS = 16;
export const BOMB_VIP = 6;
/** The role level from which each board may be chosen. */
export const BOARD_LEVELS: readonly number[] = [0, 180, 230, 300];

const MOST_A_HIT = 50;
const MOST_A_BOMB = 800;
const BOMB_PERCENT = 85;

/** Today's hits: `hitCount` free ones are left, `times` paid ones are made. */
export interface Hits {
	hitCount: number;
	times: number;
}

const listPrice = (times: number) => Math.min(5 * times + 10, MOST_A_HIT);

/** Gold for the next hit. */
export const hitPrice = (
	{ hitCount, times }: Hits,
	discount: number,
): number => (hitCount > 0 ? 0 : MathUtil.cut(listPrice(times) * discount));

/** Gold for smashing all intact jars at once. */
export function bombPrice(
	{ hitCount, times }: Hits,
	intact: number,
	discount: number,
): number {
	let sum = 0;
	for (let i = 0; i < intact - hitCount; i++) sum += listPrice(times + i);
	const price = Math.floor((Math.min(sum, MOST_A_BOMB) * BOMB_PERCENT) / 100);
	return MathUtil.cut(price * discount);
}

/** Counts hits as made, the free ones first. */
export function countHits(hits: Hits, made: number): void {
	const free = Math.max(0, Math.min(hits.hitCount, made));
	hits.hitCount -= free;
	hits.times += made - free;
}

/** The places whose bits are not set in a mask: intact jars, or prizes still to win. */
export const openPlaces = (mask: number): number[] =>
	Array.from({ length: JARS }, (_, place) => place).filter(
		(place) => !((mask >> place) & 1),
	);
