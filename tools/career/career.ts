import { Diary } from "./Diary";
import { HABITS } from "./habits";
import { Player } from "./Player";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** Hours of the day at which he comes, and minutes for which he stays. */
const VISITS = [8, 13, 19, 22];
const STAY = 30;
/** A new game holds him longer. */
const FIRST_STAY = 120;
/** Minutes between two rounds of his habits. */
const ROUND = 2;

export function play(days: number): void {
	const player = new Player();
	const diary = new Diary();
	for (let day = 1; day <= days; day++)
		for (const [i, hour] of VISITS.entries()) {
			const stay = day === 1 && !i ? FIRST_STAY : STAY;
			visit(player, stay);
			diary.write(player.role, day);
			const next = VISITS[i + 1] ?? 24 + (VISITS[0] ?? 0);
			player.world.skip((next - hour) * HOUR - stay * MINUTE);
		}
	diary.close(days);
}

function visit(player: Player, minutes: number): void {
	player.arrive();
	for (let minute = 0; minute < minutes; minute += ROUND) {
		for (const habit of HABITS) habit(player);
		player.world.skip(ROUND * MINUTE);
	}
	player.leave();
}
