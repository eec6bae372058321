/*
 * Checks that the 前往 buttons lead to one place, whichever map the player starts from. WINDOWS
 * tells how to open each list and which key marks a way, and allWays makes one opener for each
 * distinct key. The first test calls these openers from the starting places in turn, clicks the
 * button and compares what front() reports. The second follows the button of the building window
 * to a campaign.
 */
import { expect, it } from "vitest";
import { BuildEnum } from "#core/enum/BuildEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { NewTaskRewardEnum } from "#core/enum/NewTaskEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { passJumps } from "#modules/emperor_edict/passJumps";
import { vitalityJumps } from "#modules/vitality/vitalityJumps";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { table } from "#sandbox/content/pack";
import { beat } from "#sandbox/server/features/campaigns/progress";
import { ELDER } from "#sandbox/server/readyRoles";
import { langById } from "#static_data/lang";
import { isOpen, switchTo } from "#utils/ui";
import { TestGame } from "../tools/test/TestGame";

/**
 * These are functions because the places are listed while the tests are declared, before there is
 * a game in which to go anywhere.
 */
const { city, campaign, world, season } = {
	city: () => switchTo(V.MAIN_CITY_VIEW),
	campaign: () => app.role.campaign.enterCurCampagin(),
	world: () => switchTo(V.WORLD_MAP_VIEW),
	season: () => app.role.newWorld.enterNewWorld(),
};

/** The bars of the maps. A campaign shows its next foe only to players who are there already. */
const OVER_MAPS: readonly string[] = [
	V.MENU_VIEW,
	V.NEW_WORLD_MENU_VIEW,
	V.PRE_FIGHT_VIEW,
];

interface Row {
	readonly ident?: number;
	readonly task_id?: number;
	readonly task?: { readonly ident: number };
}

/** A window that lists ways, and what tells them apart. */
interface Ways {
	readonly open: (game: TestGame) => Promise<SceneNode>;
	readonly list: string;
	readonly wayOf: (row: Row) => unknown;
}

const WINDOWS: readonly Ways[] = [
	...Object.values(table("TaskSection").TaskSection).map(
		({ ident, Task }): Ways => ({
			open: (game) => {
				// Puts all tasks of the section into the client's own data as unfinished, so that
				// the window has them to list whatever chapter the role has reached. Without
				// taskInfo the values land on a throwaway object.
				Object.assign(app.role.newTask.taskInfo ?? {}, {
					chapter_id: ident,
					task_ary: Object.values(Task).map((task) => ({
						task_id: task.ident,
						reward_status: NewTaskRewardEnum.UNFINISHED,
					})),
				});
				return game.open(V.NEW_TASK_VIEW);
			},
			list: "bg/body/list",
			// Tasks with the same forward count as one way, and a row without a task_id is looked
			// up as 0.
			wayOf: ({ task_id = 0 }) => Task[task_id]?.forward,
		}),
	),
	...Object.values(table("Types").Cost[0]?.Type ?? {})
		.filter(({ forward }) => forward)
		.map(
			({ ident }): Ways => ({
				open: async (game) => {
					await game.open(V.HUNTING_VIEW);
					return game.open(V.RES_WAY_VIEW, ident);
				},
				list: "bg/body/list",
				wayOf: (row) => row.ident,
			}),
		),
	{
		open: (game) => game.openTab(MOUDLE_TYPE.MODULE_VITALITY),
		list: "body/tasks",
		wayOf: ({ task }) => vitalityJumps.get(task?.ident ?? 0),
	},
	{
		open: async (game) => {
			const window = await game.open(V.EMPEROR_EDICT_VIEW);
			window.part("screen/body/btn_group", ToggleGroup).toggles[1]?.check();
			return window;
		},
		list: "screen/body/task_layout/svg_task_list",
		wayOf: ({ task }) => passJumps.get(task?.ident ?? 0),
	},
];

/**
 * A list is one of two components; the cast lets callers use data and setData on either.
 */
const listIn = (window: SceneNode, path: string) =>
	(window.need(path).get(DataScrollList) ??
		window.part(path, RecyclingList)) as DataScrollList<Row>;

/**
 * A label may hold a key instead of a text: "#123#" becomes langById(123). The pattern spans the
 * whole string, so a key amid other words stays as it is.
 */
const textOf = ({ text }: Label) =>
	text.replace(/^#(\d+)#$/, (_, id) => langById(Number(id)));

/**
 * Takes the first active label that reads 前往 and looks for the button from there upwards. Returns
 * undefined if there is none.
 */
const wayIn = (window: SceneNode) =>
	window
		.all(Label)
		.find((label) => label.node.activeInTree && textOf(label) === "前往")
		?.node.getAbove(Button);

/** The window or map that the player sees, with its tab. */
function front(): string {
	// Asked first, so that a question counts as the same end whatever window lies beneath it.
	if (isOpen(V.MESSAGE_BOX_VIEW)) return "a question";
	// The nodes of POP come after those of UI, so findLast prefers a pop-up and falls back to the
	// windows below.
	const views = [ViewEnum.UI, ViewEnum.POP].flatMap(
		(layer) => app.ui.getTypeNode(layer)?.nodes ?? [],
	);
	// A node without a ViewBase is treated as MENU_VIEW, and so is skipped like the bars.
	const node = views.findLast(
		(one) =>
			one.active &&
			!OVER_MAPS.includes(one.get(ViewBase)?.viewModule ?? V.MENU_VIEW),
	);
	// Where no tab is active the result ends with a space, as the campaign test below expects.
	const tab = node?.find("container")?.nodes.find(({ active }) => active);
	return `${node?.get(ViewBase)?.viewModule} ${tab?.label ?? ""}`;
}

/** Every way that the windows list, each once, in a window that offers nothing else. */
async function allWays(game: TestGame): Promise<(() => Promise<SceneNode>)[]> {
	// Rows with equal keys share one entry: the last opener replaces those before it.
	const known = new Map<unknown, () => Promise<SceneNode>>();
	for (const { open, list, wayOf } of WINDOWS) {
		for (const row of listIn(await open(game), list).data)
			known.set(wayOf(row), async () => {
				const window = await open(game);
				// With one row left, wayIn can't pick the button of another. The frame afterwards
				// gives the list time to show it.
				listIn(window, list).setData([row]);
				await game.pass(game.frame);
				return window;
			});
		app.ui.hideAll();
	}
	return [...known.values()];
}

it.each([
	["the old world", [city, campaign, world]],
	["the season", [city, season]],
] as const)(
	"in %s each 前往 leads to the same place from wherever the player is",
	async (where, places) => {
		const game = await TestGame.enter(ELDER);
		game.frame = 200;
		if (where === "the season") send(P.C_2_S_NEWWORLD_ENTER, {});
		await game.pass(1200);
		const lost: string[] = [];
		for (const open of await allWays(game)) {
			const ends: string[] = [];
			for (const go of places) {
				go();
				await game.pass(1200);
				const way = wayIn(await open());
				// The task is done.
				if (!way) break;
				// Read before the click, which may close the window.
				const [name] = way.node.parentNode?.all(Label).map(textOf) ?? [];
				const before = front();
				way.click();
				await game.pass(1200);
				// The way to the lands leads over the season's map.
				if (isOpen(V.NEW_WORLD_VIEW)) await game.pass(3000);
				// A tap that leaves the same window in front is still no dead one if a toast has
				// answered it.
				const isDead = front() === before && !game.toasts.length;
				ends.push(`${name}: ${isDead ? "nowhere" : front()}`);
				app.ui.hideAll();
			}
			// The set finds ways that end differently. The second condition finds those that are
			// dead from everywhere: three times "nowhere" makes a set of one. A way that was never
			// clicked has no ends and passes.
			if (new Set(ends).size > 1 || ends[0]?.endsWith("nowhere"))
				lost.push(ends.join());
		}
		expect(lost).toEqual([]);
	},
	300_000,
);

it("前往 beside a foe who keeps the main city down leads to his campaign", async () => {
	const level = 8;
	const game = await TestGame.enter({ level });
	for (const foe of [101, 102, 103, 104, 105]) beat(game.role, 1, foe, 1);
	const row = needed(
		app.staticData.castleMap.getBuildById(BuildEnum.MAIN_CITY),
	);
	for (const go of [city, campaign, world]) {
		go();
		await game.pass(1200);
		const window = await game.open(V.BUILD_LEVEL_UP_VIEW, level, row);
		await game.tap(window.need("bg/conditions/rows/campaign/to_campaign_btn"));
		await game.pass(1200);
		expect([front(), app.role.campaign.curCampaignId]).toEqual([
			`${V.CAMPAIGN_VIEW} `,
			2,
		]);
	}
});
