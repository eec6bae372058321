/*
 * Checks the task table against the jumps and against the rows of the task popup. The first test
 * enters a game for each distinct `forward`, the second only compares tables, and the third opens
 * the popup and reads its buttons.
 */
import { expect, it } from "vitest";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { table } from "#sandbox/content/pack";
import { Jumps } from "#utils/Jumps";
import { TestGame } from "../../../tools/test/TestGame";
import { TaskRow } from "./TaskRow";

const tasks = Object.values(table("TaskSection").TaskSection).flatMap(
	({ Task }) => Object.values(Task),
);
/** The first task that leads to each place: the one that is asked for at the lowest level. */
const firstTasks = new Map(
	tasks
		.toSorted((a, b) => b.level - a.level)
		.map((task) => [task.forward, task]),
);

// The map was filled from the highest level down and a later entry replaces an earlier one, so of
// tasks at levels 30, 12 and 5 with one `forward` the one at 5 is tried.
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
		// An accepted jump is not enough: a toast raised while the time passes fails the case too.
		expect(Jumps.forwardToUI(task.forward, task)).toBe(true);
		await game.pass(1000);
		expect(game.toasts).toEqual([]);
	},
);

/** The kinds of tasks whose `key` is a campaign or a building. */
const [CAMPAIGN, BUILDING] = [3, 11];
const [TO_CAMPAIGN, TO_HARD_CAMPAIGN] = [42, 24];

it("leads all tasks of a kind the same way, with the building that they name", () => {
	const { Campaign } = table("CampaignCfg");
	const { Dialog } = table("MainCityDialogConfig");
	// The last task of a type sets its way, so a single stray `forward` within the type makes the
	// list below non-empty.
	const ways = new Map(tasks.map((task) => [task.taskType, task.forward]));
	const wayOf = ({ taskType, key }: (typeof tasks)[number]) => {
		// Campaign tasks have two ways, so theirs depends on the campaign that `key` names.
		if (taskType !== CAMPAIGN) return ways.get(taskType);
		return Campaign[key]?.type === CampaignTypeEnum.HARD
			? TO_HARD_CAMPAIGN
			: TO_CAMPAIGN;
	};
	// A `key` without a building falls back to a question mark, because an empty string would
	// match every name.
	const isNamed = ({ taskType, key, name }: (typeof tasks)[number]) =>
		taskType !== BUILDING ||
		name.startsWith(Dialog.find(({ id }) => id === key)?.title ?? "?");
	expect(
		tasks.filter((task) => task.forward !== wayOf(task) || !isNamed(task)),
	).toEqual([]);
});

it("leads only to the tasks that the player's level opens", async () => {
	const game = await TestGame.enter({ level: 2 });
	const view = await game.open(V.NEW_TASK_VIEW);
	const rows = view
		.all(TaskRow)
		.filter(({ node }) => node.need("btnGo").active);
	const looks = rows.map(({ node }) => node.part("btnGo", PushButton).isReady);
	const isOpen = rows.map(({ node }) => !node.need("limit").active);
	expect(looks).toEqual(isOpen);
	// Both looks must occur, or the comparison above would also hold for no rows at all.
	expect(new Set(looks).size).toBe(2);
});
