/*
 * Deals the daily and weekly tasks of the pass, advances them by the role's deeds, and rewards,
 * completes or swaps them. The two lists share all code; a small descriptor says where each one is
 * kept, which table rows it uses and how many tasks it holds. Every access goes through tasksOf,
 * which first drops the tasks of an old week and fills empty places, so no separate step deals
 * them. The tasks are changed in place: progress climbs from 0 to the goal and drops to -1 when
 * the reward is taken.
 */
import { EMPEROR_EDICT_TYPE as T } from "#core/enum/EmperorEdictEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { TASK_SWAP_PRICE } from "#rules/passRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import type { Deed } from "../../deeds";
import { goodsOf } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { dayOf } from "../activities/schedule";
import { pass, passRecord, type Task } from "./pass";

/** The tasks that each deed advances. Only these are dealt, so a deed gets its row once some feature does it. */
const COUNTED: Partial<Record<Deed, readonly number[]>> = {
	drill: [
		T.DRILL,
		T.DRILL_3_TIMES,
		T.DRILL_5_TIMES,
		T.DRILL_10_TIMES,
		T.DRILL_40_TIMES,
	],
	feast: [T.REWARD, T.REWARD_10_TIMES, T.REWARD_50_TIMES],
	"gain insight": [T.INSIGHT],
	"reach blue": [T.INSIGHT_BLUE],
	"reach green": [T.INSIGHT_GREEN],
	"reach red": [T.INSIGHT_RED],
	reincarnate: [
		T.GENERAL_REBUILD,
		T.GENERAL_3_REBUILD,
		T.GENERAL_5_REBUILD,
		T.GENERAL_10_REBUILD,
	],
	recruit: [T.GENERAL],
	"raise a skill": [T.SKILL_UPREADE_5_TIMES, T.SKILL_UPREADE_10_TIMES],
	strengthen: [
		T.UPGRAD,
		T.UPGRAD_5_TIMES,
		T.UPGRAD_10_TIMES,
		T.UPGRAD_20_TIMES,
	],
	draw: [
		T.APPOINT_5_TIMES,
		T.APPOINT_10_TIMES,
		T.APPOINT_20_TIMES,
		T.APPOINT_100_TIMES,
	],
	"buy goods": [T.BUY, T.SHOP_BUY_15_TIMES],
	"climb the tower": [T.TOWER_1_TIMES, T.TOWER_50_TIMES],
	"fight in the knight tower": [
		T.GENERAL_TOWER,
		T.GENERAL_TOWER_1_TIMES,
		T.GENERAL_TOWER_3_TIMES,
	],
	"fight the world boss": [T.HULAO],
	"enter the cup": [T.ARENA],
	sail: [T.SEA_TRADE, T.SEA_TRADE_3_TIMES],
	"speed up a ship": [T.SEA_SPEED],
	"repel a pirate": [T.SEA_ROVER],
	"rush a horse": [T.HORSE, T.HORSE_2_TIMES, T.HORSE_3_TIMES, T.HORSE_10_TIMES],
	talk: [T.TALKS_10_TIMES, T.TALKS_20_TIMES, T.TALKS_60_TIMES],
	"talk in the tavern": [
		T.PUB_4_TIMES,
		T.PUB_5_TIMES,
		T.PUB_10_TIMES,
		T.PUB_12_TIMES,
		T.PUB_13_TIMES,
		T.PUB_50_TIMES,
	],
	"win a fight": [
		T.FIGHT_10_TIMES,
		T.FIGHT_15_TIMES,
		T.FIGHT_20_TIMES,
		T.FIGHT_50_TIMES,
	],
	"fight a hard campaign": [T.DIFFICULT_COPY],
	"fight in a team": [T.CROPS],
	"attack a lord": [T.ATTACK_ENEMY],
	"take a farm": [T.DEV_FARM],
	"take a mine": [T.MINE],
	"explore the ancient city": [T.OLD_CITY, T.OLD_CITY_8_TIMES],
	hunt: [T.HUNT],
	"smash a jar": [T.PLAY_JAR_8_TIMES, T.PLAY_JAR_16_TIMES],
	"buy orders": [T.BUY_ORDER_1_TIMES, T.BUY_ORDER_2_TIMES, T.BUY_ORDER_3_TIMES],
	"pay for orders": [T.BUY_ORDER],
};

const TAKEN = -1;
const SWAP_PRICE = { type: Kind.GOLD, num: TASK_SWAP_PRICE };

/**
 * kept must name a field of the pass state and rows a part of the PassPortData table, because
 * tasksOf and rowsOf index with them.
 */
const DAILY = {
	kept: "daily",
	rows: "DayTask",
	count: 5,
	message: P.S_2_C_PASSPORT_DAYLY_TASK_INFO,
} as const;
const WEEKLY = {
	kept: "weekly",
	rows: "WeekTask",
	count: 6,
	message: P.S_2_C_PASSPORT_WEEK_TASK_INFO,
} as const;
type List = typeof DAILY | typeof WEEKLY;

pass.on(P.C_2_S_PASSPORT_INFO, (role) => [
	passRecord(role),
	listRecord(role, DAILY),
	listRecord(role, WEEKLY),
]);

for (const [deed, idents] of Object.entries(COUNTED))
	pass.onDeed(deed as Deed, (role, times) =>
		[DAILY, WEEKLY].flatMap((list) => {
			// Finished and taken tasks are left out here, so a later deed can't lift a taken one
			// from -1 and make it claimable again.
			const open = tasksOf(role, list).filter(
				(task) => idents.includes(task.ident) && isOpen(task, list),
			);
			for (const task of open)
				task.progress = Math.min(task.progress + times, goalOf(task, list));
			// The empty array vanishes in flatMap, so a list is sent only when the deed advanced
			// something in it.
			return open.length ? listRecord(role, list) : [];
		}),
	);

pass.on(P.C_2_S_PASSPORT_GET_TASK_REWARD, (role, { bDayReward, ident }) => {
	const list = bDayReward ? DAILY : WEEKLY;
	const task = findTask(role, list, ident);
	// A taken task stands at -1, below its goal, so this also turns down a second claim.
	if (!task || task.progress < goalOf(task, list))
		return listRecord(role, list);
	task.progress = TAKEN;
	role.gain(...goodsOf(rowsOf(list)[ident]?.Reward ?? [], role.level));
	return [
		reply(P.S_2_C_PASSPORT_GET_TASK_REWARD, { ident }),
		listRecord(role, list),
	];
});

pass.on(P.C_2_S_PASSPORT_USE_SECRETORDER, (role, { bDayTask, taskId }) => {
	const list = bDayTask ? DAILY : WEEKLY;
	const { record } = pass.of(role);
	const task = findTask(role, list, taskId);
	// An open task is required, so that no point is spent on one that is finished or taken
	// already.
	if (!task || !isOpen(task, list) || !record.taskPoint)
		return listRecord(role, list);
	record.taskPoint--;
	// Only completes the task; the reward still has to be claimed with its own request.
	task.progress = goalOf(task, list);
	return reply(P.S_2_C_PASSPORT_USE_SECRETORDER, {});
});

pass.on(P.C_2_S_PASSPORT_REFRESH_DAILY_TASK, (role, { ident }) =>
	swap(role, DAILY, ident),
);
pass.on(P.C_2_S_PASSPORT_REFRESH_WEEK_TASK, (role, { ident }) =>
	swap(role, WEEKLY, ident),
);

/** It costs nothing when there is no other task to give. */
function swap(role: Role, list: List, ident: number) {
	const tasks = tasksOf(role, list);
	const place = tasks.findIndex(
		(task) => task.ident === ident && isOpen(task, list),
	);
	// The task to be replaced is still among the held ones, so it can't be drawn as its own
	// successor.
	const other = nextTask(role, list, tasks);
	// Payment comes last in the chain, after all that could refuse the swap.
	if (place < 0 || !other || !role.pay(SWAP_PRICE)) return undefined;
	tasks[place] = other;
	return listRecord(role, list);
}

/** The role's tasks; missing ones are dealt as far as its level allows. */
function tasksOf(role: Role, list: List): Task[] {
	const state = pass.of(role);
	const start = pass.roundOf(role)?.startTime ?? 0;
	// Whole weeks since the round began: days 0 to 6 give 0, day 7 gives 1. Without a round the
	// count starts at time 0.
	const week = Math.floor((dayOf(clock.serverUTCTime) - dayOf(start)) / 7);
	// Week and list are replaced together; progress and unclaimed rewards of the old week are gone
	// with it.
	if (state.week !== week) Object.assign(state, { week, weekly: [] });
	const tasks = state[list.kept];
	while (tasks.length < list.count) {
		const task = nextTask(role, list, tasks);
		// Without this the loop would never end for a role whose level allows fewer tasks than the
		// list holds.
		if (!task) break;
		tasks.push(task);
	}
	return tasks;
}

/** A task that the role doesn't hold, if possible one for another deed. */
function nextTask(
	role: Role,
	list: List,
	held: readonly Task[],
): Task | undefined {
	const idents = held.map(({ ident }) => ident);
	const isHeld = (ident: number) => idents.includes(ident);
	// An ident without a row in this list's table yields NaN, and a comparison with NaN is false.
	// That is why COUNTED can mix daily and weekly idents.
	const isOffered = (ident: number) =>
		!isHeld(ident) && (rowsOf(list)[ident]?.level ?? Number.NaN) <= role.level;
	const groups = Object.values(COUNTED);
	// A group is one deed. Whoever holds one drill task gets no other from the first pick; the
	// second pick allows them when nothing else is offered.
	const fresh = groups.filter((group) => !group.some(isHeld));
	// The held idents are part of the text, so it differs for each task dealt on the same day.
	const dice = new Dice(`${role.id} ${role.game.day} ${idents}`);
	const ident =
		dice.pick(fresh.flat().filter(isOffered)) ??
		dice.pick(groups.flat().filter(isOffered));
	return ident === undefined ? undefined : { ident, progress: 0 };
}

const findTask = (role: Role, list: List, ident: number) =>
	tasksOf(role, list).find((task) => task.ident === ident);

const rowsOf = (list: List) => table("PassPortData")[list.rows];

const goalOf = ({ ident }: Task, list: List) =>
	rowsOf(list)[ident]?.taskData ?? 0;

/**
 * The test for TAKEN is needed, since -1 is below the goal too. A task without a row has goal 0
 * and is never open.
 */
const isOpen = (task: Task, list: List) =>
	task.progress !== TAKEN && task.progress < goalOf(task, list);

/**
 * Copied because the tasks are changed in place later, which must not alter a message that is
 * already built.
 */
const listRecord = (role: Role, list: List) =>
	reply(list.message, {
		PassPortTaskInfo: structuredClone(tasksOf(role, list)),
	});
