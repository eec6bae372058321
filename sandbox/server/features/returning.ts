/*
 * Opens a fifteen-day spell of rewards for a role that arrives after at least seven days unseen,
 * and pays them out as its log-in days and deeds add up. All progress lies in the feature's record
 * of the role, whose end time decides whether deeds count and rewards can be drawn. Arrival must
 * compare the last sighting before attend overwrites it. Progress is read through progressOf, so
 * log-in days and counted deeds are treated alike when tasks are listed or drawn.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import type { BackActivityTable } from "#static_data/Tables";
import type { Deed } from "../deeds";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { ELDER, VETERAN } from "../readyRoles";

const { DAY } = CommonConfig;
const AWAY = 7 * DAY;
/** Two weeks, and the day that the client takes off. */
const LASTS = 15 * DAY;
/** At which the hunt opens, the last thing that its tasks ask for. */
const FIRST_LEVEL = 50;
/**
 * Players online are stamped this often, so the last sighting is about a minute old when they
 * leave.
 */
const WATCH_SECONDS = 60;

/** The task that counts log-in days, and those that count a deed. */
const LOGIN_TASK = 1;
const TASKS: Readonly<Record<number, Deed>> = {
	2: "win a fight",
	3: "harvest",
	4: "strengthen",
	5: "drill",
	6: "draw",
	7: "climb the tower",
	8: "smash a jar",
	9: "hunt",
	10: "gain liveness",
};

/**
 * An end time of 0 lies in the past, so a fresh role has nothing running. The lists and the map
 * are built anew at each call, so roles don't share them.
 */
const welcome = (endTime = 0) => ({
	endTime,
	/** Days with a log-in, and the last of them. */
	days: 0,
	lastDay: 0,
	/** Progress by task. */
	done: {} as Record<number, number>,
	drawnBoxes: [] as number[],
	drawnTasks: [] as number[],
});

/** Boxes and tasks for a role that comes back after a week or more. */
export const returning = new Feature("returning", {
	// A seen of 0 means no visit yet, which keeps a new role from passing for one that returns.
	fresh: () => ({ seen: 0, ...welcome() }),
});

returning.past((role) => {
	if ([VETERAN.name, ELDER.name].includes(role.name))
		Object.assign(returning.of(role), welcome(clock.serverUTCTime + LASTS), {
			days: 2,
		});
});

returning.onArrival((role) => {
	const state = returning.of(role);
	const now = clock.serverUTCTime;
	if (state.seen && now - state.seen >= AWAY && !runs(role))
		Object.assign(state, welcome(now + LASTS));
	attend(role);
	return runs(role) ? tasksRecord(role) : undefined;
});

returning.every(WATCH_SECONDS, (game) => game.players.forEach(attend));

returning.on(P.C_2_S_BACK_ACTIVITY_INFO, (role) => {
	const { days, drawnBoxes } = returning.of(role);
	return [
		tasksRecord(role),
		reply(P.S_2_C_BACK_ACTIVITY_DAYS_INFO, { days, reward: [...drawnBoxes] }),
	];
});

for (const [task, deed] of Object.entries(TASKS))
	returning.onDeed(deed, (role, times) => {
		const ident = Number(task);
		// Deeds done outside the spell are dropped. The sum may pass the task's total; tasksRecord
		// caps it for the client.
		if (runs(role))
			returning.of(role).done[ident] = progressOf(role, ident) + times;
		return undefined;
	});

returning.on(P.C_2_S_BACK_ACTIVITY_DRAW_DAYS_REWARD, (role, { ident }) => {
	const { days, drawnBoxes } = returning.of(role);
	const box = table("BackActivity").Day.find((day) => day.ident === ident);
	// draw stands last because it pays out. With 3 days, box 3 opens and box 4 doesn't.
	return box && ident <= days && draw(role, box, drawnBoxes)
		? reply(P.S_2_C_BACK_ACTIVITY_DRAW_DAYS_REWARD, { ident })
		: undefined;
});

returning.on(P.C_2_S_BACK_ACTIVITY_DRAW_EVENT_REWARD, (role, { ident }) => {
	const task = table("BackActivity").Task[ident];
	const isDone = task && progressOf(role, ident) >= task.total;
	return isDone && draw(role, task, returning.of(role).drawnTasks)
		? reply(P.S_2_C_BACK_ACTIVITY_DRAW_EVENT_REWARD, { ident })
		: undefined;
});

const runs = (role: Role) => clock.serverUTCTime < returning.of(role).endTime;

function attend(role: Role): void {
	const state = returning.of(role);
	state.seen = clock.serverUTCTime;
	// The timer comes here too, so a role that stays online when the game's day changes gets the
	// new day without another log-in.
	if (runs(role) && state.lastDay !== role.game.day) state.days++;
	state.lastDay = role.game.day;
}

function progressOf(role: Role, task: number): number {
	const { days, done } = returning.of(role);
	return task === LOGIN_TASK ? days : (done[task] ?? 0);
}

/** Gives the rewards of a box or task, unless it is among the drawn ones. */
function draw(
	role: Role,
	{ ident, Reward }: Pick<BackActivityTable["Day"][number], "ident" | "Reward">,
	drawn: number[],
): boolean {
	if (!runs(role) || drawn.includes(ident)) return false;
	// The list is the role's own stored one, so this entry is what blocks a second draw.
	drawn.push(ident);
	// A row with rate 2 and num 50 gives 100.
	role.gain(
		...goodsOf(Reward.map((row) => ({ ...row, num: row.rate * row.num }))),
	);
	return true;
}

function tasksRecord(role: Role) {
	const { endTime, drawnTasks } = returning.of(role);
	return reply(P.S_2_C_BACK_ACTIVITY_EVENT_INFO, {
		backEvent: Object.values(table("BackActivity").Task).map(
			({ ident, total }) => ({
				ident,
				count: Math.min(progressOf(role, ident), total),
				is_draw: Number(drawnTasks.includes(ident)),
			}),
		),
		endTime,
		limitLv: FIRST_LEVEL,
	});
}
