import { expect, it } from "vitest";
import { table } from "#sandbox/content/pack";
import { Jumps } from "#utils/Jumps";
import { TestGame } from "../../../tools/test/TestGame";

/** The first task that leads to each place: the one that is asked for at the lowest level. */
const firstTasks = new Map(
	Object.values(table("TaskSection").TaskSection)
		.flatMap(({ Task }) => Object.values(Task))
		.sort((a, b) => b.level - a.level)
		.map((task) => [task.forward, task]),
);

it.each(
	[...firstTasks.values()].map(
		(task) => [task.name, task.level, task] as const,
	),
)(
	"the task %s leads somewhere at level %i, at which it is asked for",
	async (_, level, task) => {
		const game = await TestGame.enter({
			level,
			past: { paid: 0, savings: [] },
		});
		expect(Jumps.forwardToUI(task.forward, task)).toBe(true);
		await game.pass(1000);
		expect(game.toasts).toEqual([]);
	},
);
