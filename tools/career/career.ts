import { Diary } from "./Diary";
import { ALWAYS, BEFORE_LEAVING, BY_TASKS } from "./habits";
import type { Habit } from "./habits/Habit";
import { Player } from "./Player";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

interface Pace {
	/** Minutes for which he stays, and between two rounds of his habits. */
	readonly stay: number;
	readonly round: number;
	/** All that he does; everything unless given. */
	readonly only?: readonly Habit[];
}

/** A new game goes faster. */
const FIRST_QUARTER = { stay: 15, round: 2 };
const QUARTER = { stay: 15, round: 5 };

/** Ways of playing: the hours at which somebody comes, and what he does the first time and later. */
export const WAYS = {
	busy: {
		visits: [8, 13, 19, 22],
		first: { stay: 120, round: 2 },
		usual: { stay: 30, round: 5 },
	},
	brief: { visits: [20], first: FIRST_QUARTER, usual: QUARTER },
	obedient: {
		visits: [20],
		first: { ...FIRST_QUARTER, only: BY_TASKS },
		usual: { ...QUARTER, only: BY_TASKS },
	},
} satisfies Record<string, { visits: number[]; first: Pace; usual: Pace }>;

export type Way = keyof typeof WAYS;

export function play(days: number, way: Way): void {
	const { visits, first, usual } = WAYS[way];
	const player = new Player();
	const { time } = player.world;
	const [morning = 0] = visits;
	const birth = time.date() - morning * HOUR;
	const diary = new Diary();
	for (let day = 1; day <= days; day++)
		for (const hour of visits) {
			// Raids and wars may have kept him beyond his time.
			const wait = birth + (day - 1) * DAY + hour * HOUR - time.date();
			if (wait > 0) player.world.skip(wait);
			const isFirst = day === 1 && hour === morning;
			visit(player, isFirst ? first : usual);
			diary.write(player, day);
		}
	diary.close(player, days);
}

/** Plays for some minutes, with his habits every few of them. */
export function visit(player: Player, { stay, round, only }: Pace): void {
	const follow = (habits: readonly Habit[]) => {
		for (const habit of habits)
			if (!only || only.includes(habit)) habit(player);
	};
	player.arrive();
	for (let minute = 0; minute < stay; minute += round) {
		follow(ALWAYS);
		player.world.skip(round * MINUTE);
	}
	follow(BEFORE_LEAVING);
	player.leave();
}
