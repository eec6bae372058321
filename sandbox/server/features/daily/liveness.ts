/*
 * Tracks the day's tasks from the deeds a role does, and pays for them in rewards and credit. A
 * deed raises the progress of its task up to the task's total; claiming the task then replaces the
 * count with a marker and adds credit, which in turn opens chests. Which tasks and chests apply
 * depends on whether the role is on the map. The check-in runs beside this with its own count of
 * days. Claims that are refused get the whole record as their answer.
 */
import { VITALITY_TYPE as Task } from "#core/enum/DailyEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	CLAIMED,
	checkinRewards,
	chestsOf,
	DOUBLE_PRICE,
	type LivenessTask,
	nextCheckinDay,
	rewardRows,
	tasksOf,
} from "#rules/livenessRules";
import { table } from "#sandbox/content/pack";
import type { Deed } from "../../deeds";
import { Feature } from "../../Feature";
import { goodsOf, multiplied } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { hasBit } from "../activities/rewards";
import { dayOf, midnightOf } from "../activities/schedule";
import { isOnMap } from "../season/presence";

/**
 * Merges these names into the interface of the deeds module, so that the list below may use them.
 * It affects types only.
 */
declare module "#sandbox/server/deeds" {
	interface Deeds {
		"draw a final": true;
		"train a horse": true;
		"feed a horse": true;
		dispatch: true;
		"fight in the arena": true;
		"enter the cup": true;
		"fight the world boss": true;
		"fight a holy battle": true;
		"take a resource land": true;
		"take a season land": true;
		"plunder a season land": true;
		"send a spy": true;
		"look for spies": true;
		"attack a lord": true;
		"explore the ancient city": true;
	}
}

/** The deed that advances each task. */
const COUNTED: readonly (readonly [task: number, deed: Deed])[] = [
	[Task.ZONES, "win a fight"],
	[Task.FARM, "harvest"],
	[Task.GENERAL, "drill"],
	[Task.UPGRAD, "strengthen"],
	[Task.CAPTURE, "take a resource land"],
	[Task.WAR, "attack a lord"],
	[Task.PUB, "talk in the tavern"],
	[Task.HUNT, "hunt"],
	[Task.TOWER, "climb the tower"],
	[Task.ARENA, "enter the cup"],
	[Task.BUY_ORDER, "buy orders"],
	[Task.HORSE, "train a horse"],
	[Task.HORSE, "rush a horse"],
	[Task.SHOP, "buy goods"],
	[Task.APPOINT, "draw"],
	[Task.SMASH, "smash a jar"],
	[Task.TALKS, "talk"],
	[Task.HULAO, "fight the world boss"],
	[Task.OLD_CITY, "explore the ancient city"],
	[Task.FINAL_APPOINT, "draw a final"],
	[Task.SPY, "send a spy"],
	[Task.DEV_FARM, "take a season land"],
	[Task.ROB, "plunder a season land"],
	[Task.SCOUT, "look for spies"],
	[Task.DISPATCH, "dispatch"],
	[Task.AREAN, "fight in the arena"],
	[Task.MILITARYBOOK_GET, "fight a holy battle"],
	[Task.HORSE2, "feed a horse"],
];

/** The day's tasks, which differ on the season map, the chests that their points open, and the check-in. */
export const liveness = new Feature("liveness", {
	fresh: () => ({ checkinDays: 0 }),
	// The login task starts at 1 because no deed in the list advances it.
	today: () => ({
		credit: 0,
		rewardTaken: 0,
		needCheckin: 1,
		selectDouble: 0,
		progress: { [Task.LOGIN]: 1 } as Record<number, number>,
	}),
});

/** In the middle of a round, where each day brings something else. */
liveness.past((role) => {
	liveness.of(role).checkinDays = 3;
});

function record(role: Role) {
	// Progress is taken out of the state because the message carries it as a list of id and
	// number.
	const { progress, ...state } = liveness.of(role);
	return reply(P.S_2_C_VITALITY_INFO, {
		...state,
		resetTime: midnightOf(dayOf(clock.serverUTCTime) + 1),
		inNationalWar: Number(isOnMap(role)),
		VitalityItem: Object.entries(progress).map(([id, num]) => ({
			id: Number(id),
			num,
		})),
	});
}

liveness.on(P.C_2_S_VITALITY_LOAD, record);

// A task may stand in the list twice, as the horse task does; both deeds then add to the same
// count.
for (const [ident, deed] of COUNTED)
	liveness.onDeed(deed, (role, times) => {
		const { progress } = liveness.of(role);
		const task = openTask(role, ident);
		// With a total of 5 and a progress of 4, a deed done 3 times gives 5, not 7. A claimed
		// task isn't open, so its marker is never overwritten here.
		if (task)
			progress[ident] = Math.min(task.total, (progress[ident] ?? 0) + times);
		return undefined;
	});

liveness.on(P.C_2_S_VITALITY_TASK_REWARD, (role, { ident }) => {
	const state = liveness.of(role);
	const task = openTask(role, ident);
	// The choice is 0 or 1, so the price is nothing or one DOUBLE_PRICE, and the rewards below are
	// given once or twice.
	const price = state.selectDouble * DOUBLE_PRICE;
	// The payment comes last, so a claim that fails the other checks costs no gold.
	if (
		!task ||
		(state.progress[ident] ?? 0) < task.total ||
		!role.payGold(price)
	)
		return record(role);
	// From here on openTask no longer finds the task, which stops a second claim and further
	// counting.
	state.progress[ident] = CLAIMED;
	// Credit is added once, even when the rewards are doubled.
	state.credit += task.credit;
	give(role, task.rewards, 1 + state.selectDouble);
	role.did("gain liveness", task.credit);
	return reply(P.S_2_C_VITALITY_TASK_REWARD, { ident });
});

liveness.on(P.C_2_S_VITALITY_TAKE_REWARD, (role, { credit }) => {
	const state = liveness.of(role);
	const chests = chestsOf(table("Liveness"), isOnMap(role));
	// The client names a chest by the credit it needs. An unknown number gives place -1 and no
	// chest, which the check below catches before it looks at the bits.
	const place = chests.findIndex((chest) => chest.credit === credit);
	const chest = chests[place];
	if (chest && state.credit >= credit && !hasBit(state.rewardTaken, place)) {
		// The bit follows the chest's place in the list: the third chest, at place 2, sets 4.
		state.rewardTaken |= 1 << place;
		give(role, chest.rewards);
	}
	return record(role);
});

liveness.on(P.C_2_S_VITALITY_CHECKIN, (role) => {
	const state = liveness.of(role);
	// A second check-in on the same day gives nothing and only returns the record.
	if (state.needCheckin) {
		state.needCheckin = 0;
		// The old count is passed on and then raised, so the very first check-in asks for the day
		// after 0.
		give(
			role,
			checkinRewards(table("Liveness"), nextCheckinDay(state.checkinDays++)),
		);
	}
	return record(role);
});

liveness.on(P.C_2_S_TASK_SELECT_DOUBLE_REWARD, (role) => {
	const state = liveness.of(role);
	// Switches between 0 and 1. The choice isn't used up by a claim, so it holds for the next ones
	// too.
	state.selectDouble = 1 - state.selectDouble;
	return reply(P.S_2_C_TASK_SELECT_DOUBLE_REWARD, {
		select_double: state.selectDouble,
	});
});

/** The task, if the role's level allows it and its reward isn't claimed yet. */
function openTask(role: Role, ident: number): LivenessTask | undefined {
	if (liveness.of(role).progress[ident] === CLAIMED) return undefined;
	return tasksOf(table("Liveness"), isOnMap(role)).find(
		(task) => task.ident === ident && task.needlevel <= role.level,
	);
}

/**
 * The level is used twice, to find the reward rows and to turn them into goods. Chests and the
 * check-in leave out the multiplier and get the goods once.
 */
function give(role: Role, idents: string | number, times = 1): void {
	const rows = rewardRows(table("Liveness"), idents, role.level);
	role.gain(...multiplied(goodsOf(rows, role.level), times));
}
