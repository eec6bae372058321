/*
 * Plays the chapter tasks against a sandbox world and reads them as the client shows them. The
 * first test changes the server's role, lets time pass so that the client hears of it, and then
 * draws rewards, which take effect once the world has settled. The second walks through all
 * chapters to check that their tasks can be done in order and that their names fit.
 */
import { expect, test, vi } from "vitest";
import type { Role } from "#cache/Role";
import { CommonConfig } from "#core/config/CommonConfig";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { tasks as chapterTasks } from "#sandbox/server/features/tasks";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { StringUtil } from "#utils/StringUtil";
import { arrive } from "../../tools/test/arrive";

/**
 * Sends the request directly, past any check in a view, so the tests can also ask for rewards that
 * aren't due. Task -1 is the chapter's own reward.
 */
const draw = (chapter_id: number, task_id: number) =>
	Connection.get().send(P.C_2_S_CHAPTER_TASK_DRAW_REWARD, {
		chapter_id,
		task_id,
	});

/**
 * Gives the text back unchanged only if it fits, so comparing the result with the name tests the
 * length.
 */
const onStrip = (text = "") =>
	StringUtil.strEllipsis(text, CommonConfig.MENU_TASK_LABEL_NUM);

const shown = ({ newTask }: Role) => {
	const { taskId, taskTitle, taskStatus } = newTask.getTaskInfoShowTips() ?? {};
	return [taskId, taskTitle, taskStatus];
};

test("a player is led through a chapter, task by task, to its own reward and the next chapter", async () => {
	const world = new SandboxWorld();
	const role = await arrive(world);
	const toasts = vi.spyOn(app.ui, "showHyperText").mockReturnValue();
	const me = world.game.role(Number(role.accId));
	if (!me) throw new Error("nobody has arrived");
	expect(shown(role)).toEqual([101, "主城升至3级", 0]);

	me.saved.level = 3;
	world.time.pass(1100);
	expect(shown(role)).toEqual([101, "主城升至3级", 1]);
	const silver = role.money;
	// What is undone before the reward is taken, as a strengthened item can be, still counts.
	me.saved.level = 2;
	// Task 108 is not done yet and 101 is asked for twice, but only one reward of 1200 may arrive,
	// with a single toast.
	draw(1, 108);
	draw(1, 101);
	draw(1, 101);
	world.settle();
	expect(role.money).toBe(silver + 1200);
	expect(toasts).toHaveBeenCalledExactlyOnceWith(
		expect.stringMatching(/^<img .*>银币\*1200 {2}<img .*>粮食\*800 {2}$/),
	);
	expect(shown(role)).toEqual([102, "商铺升至2级", 0]);

	// What can be taken comes before what is still to do.
	me.saved.level = 6;
	world.time.pass(1100);
	expect(shown(role)).toEqual([108, "主城升至6级", 1]);

	// What the other features measure is their own tests' matter.
	vi.spyOn(world.game.measures, "get").mockReturnValue(() => 999);
	// Every measure now reads 999, which completes the remaining tasks of the chapter.
	world.time.pass(1100);
	// Too early, as the tasks' own rewards are not all taken. The final sum has the 6000 only
	// once, so this request must bring nothing.
	draw(1, -1);
	const { tasks } = role.newTask;
	for (const { task_id } of tasks) draw(1, task_id);
	world.settle();
	expect(shown(role)).toEqual([-1, "第一章·初掌城", 1]);
	expect(role.newTask.getTaskInfoShowTips()?.taskReward[0]?.desc).toBe(
		"银币*6000",
	);

	draw(1, -1);
	world.settle();
	expect(role.newTask.taskInfo?.chapter_id).toBe(2);
	// Task 101 is in the list again but was paid before, so each task counts 1200 once, on top of
	// the chapter's 6000.
	expect(role.money).toBe(silver + tasks.length * 1200 + 6000);
});

test("no task needs a level that the tasks before it have not brought, and the strip has room for every task's name", async () => {
	const world = new SandboxWorld();
	const role = await arrive(world);
	const me = world.game.role(Number(role.accId));
	if (!me) throw new Error("nobody has arrived");
	vi.spyOn(world.game.measures, "has").mockReturnValue(true);
	for (
		let chapter = 1;
		chapter <= app.staticData.taskSection.maxChapter;
		chapter++
	) {
		// Sets the chapter on the server without playing it; the client sees it only after the
		// request below is answered.
		chapterTasks.of(me).chapter = chapter;
		Connection.get().send(P.C_2_S_CHAPTER_TASK_LOAD_INFO, {});
		world.settle();
		for (const { task_id } of role.newTask.tasks) {
			const row = role.newTask.taskRow(task_id);
			expect(onStrip(row?.name)).toBe(row?.name);
			expect(row?.level, row?.name).toBeLessThanOrEqual(me.level);
			// A task such as "主城升至3级" counts as done here and lifts the role to level 3, so later
			// tasks are measured against what the player has reached by then.
			if (row?.name.startsWith("主城"))
				me.saved.level = Number(row.name.match(/\d+/));
		}
	}
	// Shows that the levels were really read from the names up to the last chapter.
	expect(me.level).toBe(300);
});
