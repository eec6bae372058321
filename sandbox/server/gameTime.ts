import { clock } from "#engine/clock";
import type { Game } from "./Game";

const DAY = 24 * 3600;
/** The year of the Yellow Turbans. */
const FIRST_YEAR = 184;

/** Year and season of a world at a moment in server seconds. It begins in spring, and a day of ours is a season there. */
export function gameTimeAt(
	game: Game,
	seconds = clock.serverUTCTime,
): { year: number; season: number } {
	const days = Math.floor((seconds - game.saved.begun) / DAY);
	return {
		year: FIRST_YEAR + Math.floor(days / 4),
		season: ((days % 4) + 4) % 4,
	};
}
