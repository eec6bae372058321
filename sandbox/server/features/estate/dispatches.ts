/*
 * Keeps a board of tasks for each role, on which generals spend a fixed time and bring back
 * materials. A task's state isn't stored but read from its end time: waiting, under way or
 * finished. Handlers reach the board through tasksOf, which deals the day's tasks on first use;
 * depart starts or recalls a task, and collect removes finished ones and pays them. Many requests
 * are answered with the whole board, so the client sees the result of each step.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import { DISPATCH_STATUS_TYPE as Status } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	fitRate,
	type Materials,
	matchTypes,
	mergeMaterials,
	REFRESH_PRICE,
	raisedReward,
	SKILL_MATERIALS,
	TALLY,
	Wish,
} from "#rules/troopRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { buildingLevel } from "../city";
import { influenceGenerals } from "../generals/influences";
import { soldierRow } from "../generals/Member";
import "../generals/past";
import { memberOf, membersOf } from "../generals/roster";
import { asGoods } from "./troops";

/**
 * The generals, fits and ends change together in depart, for a recall as well as a start.
 */
interface Task {
	readonly id: number;
	readonly nameId: number;
	/** A soldier type for each general that it takes; their number is its grade. */
	readonly wanted: readonly number[];
	generals: number[];
	/** For each wanted type, whether the generals have brought it. */
	fits: boolean[];
	/** Server time; 0 while it waits. */
	ends: number;
}

/**
 * Also the highest grade of a task, and the number of places sent for each one.
 */
const PLACES = CommonConfig.DISPATCH_GENERAL_MAX_COUNT;
const OPEN_LEVEL = 210;
const TASKS_A_DAY = 6;
const SECONDS = 180;
const SOLDIER_TYPES = 5;
const BANNER = 64;

/** Tasks on which generals are sent for the elite troops' materials. */
export const dispatches = new Feature("dispatches", {
	// Made counts every task ever created and supplies the ids, so a new task never takes the id
	// of an earlier one. A wish of 0 leaves the choice of notes to chance.
	fresh: () => ({ tasks: [] as Task[], made: 0, wish: 0 }),
	today: () => ({ isDealt: false }),
});

/**
 * A task whose end equals the present time already counts as finished.
 */
const statusOf = ({ ends }: Task) =>
	!ends ? Status.WILL : ends > clock.serverUTCTime ? Status.ING : Status.GET;

const successOf = ({ wanted, fits }: Task) =>
	fitRate(wanted.length, fits.filter(Boolean).length) / 100;

/**
 * Finished tasks count too: their generals are free only after the reward is collected.
 */
const isAway = (role: Role, id: number) =>
	dispatches.of(role).tasks.some(({ generals }) => generals.includes(id));

/**
 * The default grade is drawn anew for each call that leaves it out.
 */
function newTask(role: Role, grade = role.game.dice.whole(1, PLACES)): Task {
	const { dice } = role.game;
	const names = Object.values(table("DispatchTask").DispatchTask);
	return {
		id: ++dispatches.of(role).made,
		nameId: dice.pick(names)?.ident ?? 0,
		wanted: Array.from({ length: grade }, () => dice.whole(1, SOLDIER_TYPES)),
		generals: [],
		fits: [],
		ends: 0,
	};
}

/** The board is filled up once a day. */
function tasksOf(role: Role): Task[] {
	const state = dispatches.of(role);
	// The day is marked only once the level is reached, so a role that gets there later in the day
	// still has its tasks dealt. Old tasks stay and only gaps are filled: with 2 left, 4 are
	// added.
	if (!state.isDealt && role.level >= OPEN_LEVEL) {
		state.isDealt = true;
		while (state.tasks.length < TASKS_A_DAY) state.tasks.push(newTask(role));
	}
	return state.tasks;
}

function boardOf(role: Role): Reply[] {
	// Each task is padded to the full number of places, with type 0 and general 0 beyond its
	// grade.
	const task = tasksOf(role).map((one) => ({
		id: one.id,
		ident: one.wanted.length,
		name_id: one.nameId,
		state: statusOf(one),
		fitNum: one.fits.filter(Boolean).length,
		cd_time: one.ends,
		generals: Array.from({ length: PLACES }, (_, i) => ({
			soldier_type: one.wanted[i] ?? 0,
			// One general may bring the types of two places; he then stands on both.
			general_id: one.generals[i] ?? (one.fits[i] ? (one.generals[0] ?? 0) : 0),
			isFitGeneral: one.fits[i] ?? false,
		})),
	}));
	return [
		reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN, {}),
		reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, {
			reward_choose1: TALLY,
			reward_choose2: dispatches.of(role).wish,
			task,
		}),
		reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END, {}),
	];
}

function depart(
	role: Role,
	task: Task,
	generals: number[],
	ends: number,
): void {
	// A general brings the type of each soldier in his pair, so one general can meet two wants.
	const types = generals
		.flatMap((id) => memberOf(role, id)?.pair ?? [])
		.map((soldier) => soldierRow(soldier).type);
	// The fits are settled at departure; later changes to a general's soldiers don't alter the
	// chance of success.
	Object.assign(task, { generals, ends, fits: matchTypes(task.wanted, types) });
}

/** Tallies are certain. A success adds banners, and by chance the wished notes. */
function rewardsOf(role: Role, task: Task): Materials[] {
	const { dice } = role.game;
	const grade = task.wanted.length;
	const office = buildingLevel(role, BuildEnum.ARMY_OFFICE);
	const [first, second] =
		table("EliteForceDispatch").EliteForceDispatch[grade]?.Reward ?? [];
	const rewards = [{ id: TALLY, num: raisedReward(first?.num ?? 0, office) }];
	// A failed task still pays its tallies, but nothing more.
	if (!dice.chance(successOf(task))) return rewards;
	rewards.push({ id: BANNER, num: grade });
	const notes = dispatches.of(role).wish || dice.pick(SKILL_MATERIALS);
	// Notes need a second roll: a success chance of 0.5 and a rate of 0.4 give them in 20% of
	// tasks.
	if (notes && second && dice.chance(second.rate))
		rewards.push({ id: notes, num: raisedReward(second.num, office) });
	return rewards;
}

/** Takes the finished ones of these tasks off the board, and pays them. */
function collect(role: Role, tasks: readonly Task[]): Materials[] {
	const state = dispatches.of(role);
	// Unfinished tasks are passed over, so callers may hand in the whole board.
	const done = tasks.filter((task) => statusOf(task) === Status.GET);
	// Each finished task rolls its own rewards, and equal materials are then merged into one
	// entry.
	const items = mergeMaterials(done.flatMap((task) => rewardsOf(role, task)));
	// Once off the board, a task can't be paid again by a repeated request.
	state.tasks = state.tasks.filter((task) => !done.includes(task));
	role.gain(...items.map(asGoods));
	return items;
}

dispatches.on(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, boardOf);

dispatches.on(
	P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH,
	(role, request) => {
		const { id, general_id1, general_id2, general_id3, general_id4 } = request;
		const task = tasksOf(role).find((one) => one.id === id && !one.ends);
		// A 0 is an empty place and a repeated id counts once: 7, 7, 0, 9 becomes 7, 9.
		const generals = [
			...new Set([general_id1, general_id2, general_id3, general_id4]),
		].filter(Boolean);
		const areFree = generals.every(
			(one) => memberOf(role, one) && !isAway(role, one),
		);
		// The length check is needed because every is true for an empty list. Fewer generals than
		// wanted may go, at the price of fits.
		if (
			task &&
			areFree &&
			generals.length &&
			generals.length <= task.wanted.length
		) {
			depart(role, task, generals, clock.serverUTCTime + SECONDS);
			role.did("dispatch");
			role.send(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, {
				id,
				cd_time: task.ends,
			});
		}
		return boardOf(role);
	},
);

dispatches.on(
	P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH,
	(role, { id }) => {
		const task = tasksOf(role).find((one) => one.id === id);
		// Only a task under way can be recalled; a finished one keeps its generals and its reward.
		if (!task || statusOf(task) !== Status.ING) return boardOf(role);
		// No generals and an end of 0 put the task back to waiting, with its wants unchanged.
		depart(role, task, [], 0);
		return reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH, {
			id,
		});
	},
);

// The rewards are collected before boardOf runs, since array elements are evaluated in order; the
// board sent no longer shows the paid task.
dispatches.on(
	P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH,
	(role, { id }) => [
		reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH, {
			id,
			rate: 1,
			items: collect(
				role,
				tasksOf(role).filter((task) => task.id === id),
			),
		}),
		...boardOf(role),
	],
);

dispatches.on(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD, (role) => [
	reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST, {
		rate: 1,
		items: collect(role, tasksOf(role)),
	}),
	...boardOf(role),
]);

dispatches.on(
	P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH,
	(role, wish) => {
		// Anything but one of the skill materials is stored as 0 and answered as a random wish.
		const isMaterial =
			wish.wishType === Wish.MATERIAL && SKILL_MATERIALS.includes(wish.itemId);
		const itemId = isMaterial ? wish.itemId : 0;
		dispatches.of(role).wish = itemId;
		return reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, {
			wishType: isMaterial ? Wish.MATERIAL : Wish.RANDOM,
			itemId,
		});
	},
);

dispatches.on(P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK, (role) => {
	const tasks = tasksOf(role);
	// Only waiting tasks are paid for and replaced; 4 of them cost four times the price. Those
	// under way or finished are kept.
	const num = REFRESH_PRICE * tasks.filter(({ ends }) => !ends).length;
	if (!role.payGold(num)) return undefined;
	dispatches.of(role).tasks = tasks.map((task) =>
		task.ends ? task : newTask(role),
	);
	return boardOf(role);
});

dispatches.past((role) => {
	if (role.level < OPEN_LEVEL) return;
	const task = newTask(role, 3);
	const idle = membersOf(role)
		.slice(-3)
		.map(({ id }) => id);
	// The end lies in the past, so the task is finished from the start and its reward can be
	// collected at once.
	depart(role, task, idle, clock.serverUTCTime - SECONDS);
	dispatches.of(role).tasks.push(task);
});

// A successor takes the general's place on his tasks; with 0 as the new id, he is just removed.
influenceGenerals("dispatches", {
	follow: (role, from, to) => {
		for (const task of dispatches.of(role).tasks)
			task.generals = task.generals.flatMap((id) =>
				id === from ? to || [] : id,
			);
	},
});
