import { Diary } from "./Diary";
import { ALWAYS, BEFORE_LEAVING } from "./habits";
import { Player } from "./Player";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** Hours of the day at which he comes. */
const VISITS = [8, 13, 19, 22];
/** Minutes for which he stays, and between two rounds of his habits. A new game holds him longer. */
const USUAL = { stay: 30, round: 5 };
const FIRST = { stay: 120, round: 2 };

export function play(days: number): void {
	const player = new Player();
	const diary = new Diary();
	for (let day = 1; day <= days; day++)
		for (const [i, hour] of VISITS.entries()) {
			const pace = day === 1 && !i ? FIRST : USUAL;
			visit(player, pace);
			diary.write(player, day);
			const next = VISITS[i + 1] ?? 24 + (VISITS[0] ?? 0);
			player.world.skip((next - hour) * HOUR - pace.stay * MINUTE);
		}
	diary.close(player, days);
}

/** Plays for some minutes, with his habits every few of them. */
export function visit(player: Player, { stay, round }: typeof USUAL): void {
	player.arrive();
	for (let minute = 0; minute < stay; minute += round) {
		for (const habit of ALWAYS) habit(player);
		player.world.skip(round * MINUTE);
	}
	for (const habit of BEFORE_LEAVING) habit(player);
	player.leave();
}
