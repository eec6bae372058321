import { clock } from "#engine/clock";

const DAY = 24 * 3600;
const FIRST_DAY = Date.UTC(2026, 0) / 1000;
/** The year of the Yellow Turbans. */
const FIRST_YEAR = 184;

/** Year and season of the game's world at a moment in server seconds: a day of ours is a season there. */
export function gameTimeAt(seconds = clock.serverUTCTime): {
	year: number;
	season: number;
} {
	const days = Math.floor((seconds - FIRST_DAY) / DAY);
	return {
		year: FIRST_YEAR + Math.floor(days / 4),
		season: ((days % 4) + 4) % 4,
	};
}
