import { NewTaskRewardEnum } from "#core/enum/NewTaskEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import type { Deed } from "../deeds";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { reply } from "../Reply";
import type { Role } from "../Role";

const CHECK_SECONDS = 1;
/** Stands for the chapter where a task's id is expected. */
const WHOLE_CHAPTER = -1;

/** Chapters of tasks that lead through the game, with rewards for each task and each chapter. */
export const tasks = new Feature("tasks", {
	fresh: (role) => ({
		chapter: firstChapter(role),
		/** Tasks of the chapter that the player knows to be done, and those whose reward he has. */
		done: [] as number[],
		drawn: [] as number[],
		isChapterDrawn: false,
	}),
});

/** Kind of the tasks that ask for a level of the main city. */
export const CITY_LEVEL = 10;
/** Kinds of the tasks that lead into the later features, by what they count. */
const COUNTED: Readonly<Record<number, Deed>> = {
	28: "feed a horse",
	29: "talk in the tavern",
	30: "fight in the knight tower",
	31: "feast",
	32: "sail",
	33: "explore the ancient city",
	34: "talk",
	35: "dispatch",
	36: "fight the world boss",
	37: "fight a holy battle",
};

/** A role that comes with a past begins where it stands. */
function firstChapter({ level }: Role): number {
	const chapters = Object.values(table("TaskSection").TaskSection);
	const next = chapters.find(({ Task }) =>
		Object.values(Task).some(
			({ taskType, value }) => taskType === CITY_LEVEL && value > level,
		),
	);
	return (next ?? chapters.at(-1))?.ident ?? 1;
}

tasks.measure(CITY_LEVEL, (role) => role.level);
for (const [kind, deed] of Object.entries(COUNTED))
	tasks.measure(Number(kind), (role) => role.count(deed));

tasks.onArrival((role) => chapterOf(role));
tasks.on(P.C_2_S_CHAPTER_TASK_LOAD_INFO, (role) => chapterOf(role));

tasks.on(P.C_2_S_CHAPTER_TASK_DRAW_REWARD, (role, { chapter_id, task_id }) => {
	const state = tasks.of(role);
	const row = rowOf(role);
	if (!row || chapter_id !== state.chapter) return undefined;
	const isChapter = task_id === WHOLE_CHAPTER;
	const { Reward } = (isChapter ? row : row.Task[task_id]) ?? {};
	const isDue = isChapter ? isChapterDue(role) : isTaskDue(role, task_id);
	if (!Reward || !isDue) return undefined;

	if (isChapter) state.isChapterDrawn = true;
	else state.drawn.push(task_id);
	role.gain(...goodsOf(Reward, role.level));
	const isLast = !table("TaskSection").TaskSection[state.chapter + 1];
	if (isChapter && !isLast)
		Object.assign(state, {
			chapter: state.chapter + 1,
			done: [],
			drawn: [],
			isChapterDrawn: false,
		});
	const drawn = reply(P.S_2_C_CHAPTER_TASK_DRAW_REWARD, {
		chapter_id,
		task_id,
		reward_ary: Reward.map(({ costType, value, num }) => ({
			cost_type: costType,
			value,
			num,
		})),
	});
	// After the last chapter the client asks by itself.
	return isChapter && isLast ? drawn : [drawn, chapterOf(role)];
});

/** What a task asks for may change in any way, so it is looked at by the clock. */
tasks.every(CHECK_SECONDS, (game) => {
	for (const role of game.players) sendReachedTasks(role);
});

function sendReachedTasks(role: Role): void {
	const state = tasks.of(role);
	const news = openTasks(role).filter(
		({ ident }) => !state.done.includes(ident) && isReached(role, ident),
	);
	if (!news.length) return;
	state.done.push(...news.map(({ ident }) => ident));
	role.send(P.S_2_C_LOAD_NEW_TASK, {
		new_task_info_ary: news.map(({ ident }) => ({
			task_id: ident,
			is_complete: 1,
		})),
	});
	// It tells the order anew: what can be taken comes first.
	role.sendAll(chapterOf(role));
}

const rowOf = (role: Role) =>
	table("TaskSection").TaskSection[tasks.of(role).chapter];

/** The tasks of the chapter that some feature measures. The others are left out, so that nobody gets stuck. */
export const openTasks = (role: Role) =>
	Object.values(rowOf(role)?.Task ?? {}).filter(({ taskType }) =>
		role.game.measures.has(taskType),
	);

function isReached(role: Role, id: number): boolean {
	const task = rowOf(role)?.Task[id];
	const measure = task && role.game.measures.get(task.taskType);
	return measure ? measure(role, task.key) >= task.value : false;
}

/** What was reached once stays so, even if the player undoes it before he takes the reward. */
const isDone = (role: Role, id: number) =>
	tasks.of(role).done.includes(id) || isReached(role, id);

const isTaskDue = (role: Role, id: number) =>
	isDone(role, id) && !tasks.of(role).drawn.includes(id);

/** The chapter's own reward comes last, so that no other one is lost. */
const isChapterDue = (role: Role) =>
	!tasks.of(role).isChapterDrawn &&
	openTasks(role).every(({ ident }) => tasks.of(role).drawn.includes(ident));

type Task = ReturnType<typeof openTasks>[number];

/** Tasks that the role's level doesn't allow yet come last, behind the one that raises it. */
const inOrder = ({ level }: Role, open: readonly Task[]) =>
	open.toSorted((a, b) => Math.max(a.level, level) - Math.max(b.level, level));

function chapterOf(role: Role) {
	const state = tasks.of(role);
	const open = openTasks(role);
	state.done = open.map(({ ident }) => ident).filter((id) => isDone(role, id));
	const stateOf = (id: number) =>
		state.drawn.includes(id)
			? NewTaskRewardEnum.RECEIVED
			: state.done.includes(id)
				? NewTaskRewardEnum.FINISH
				: NewTaskRewardEnum.UNFINISHED;
	const chapterState = state.isChapterDrawn
		? NewTaskRewardEnum.RECEIVED
		: isChapterDue(role)
			? NewTaskRewardEnum.FINISH
			: NewTaskRewardEnum.UNFINISHED;
	const all = Object.keys(rowOf(role)?.Task ?? {}).length;
	return reply(P.S_2_C_CHAPTER_TASK_LOAD_INFO, {
		chapter_id: state.chapter,
		chapter_status: chapterState,
		// Tasks that are left out count as finished.
		finish_num: all - open.length + state.done.length,
		task_ary: inOrder(role, open).map(({ ident }) => ({
			task_id: ident,
			reward_status: stateOf(ident),
		})),
	});
}
