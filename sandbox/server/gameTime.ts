import { CommonConfig } from "#core/config/CommonConfig";
import { clock } from "#engine/clock";
import type { Game } from "./Game";

const { DAY } = CommonConfig;
/** The year of the Yellow Turbans. */
const FIRST_YEAR = 184;

/** Seconds until a moment in server seconds; 0 once it has passed. */
export const secondsUntil = (time = 0): number =>
	Math.max(0, time - clock.serverUTCTime);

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
