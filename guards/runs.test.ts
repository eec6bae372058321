/*
 * Starts the automatic runs of several windows with everything turned on, and checks that they
 * take no more of any kind of goods than the texts on the way had named. watchPayments wraps the
 * role's pay before the view opens. Then chooseAll sets switches and numbers ahead of each listed
 * button, and each tap first adds the screen's texts to what was read. When the payments have
 * ceased, both sides are compared by kind.
 */
import { beforeAll, expect, it } from "vitest";
import { MessageBoxView } from "#core/common/MessageBoxView";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { ViewBase } from "#core/view/ViewBase";
import { EditBox } from "#engine/EditBox";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { sum } from "#utils/sum";
import { loneViews } from "../src/devViews";
import { TestGame } from "../tools/test/TestGame";
import { amountRead, textsOn } from "./tools/amountRead";
import { shownNodes, standAlone } from "./tools/openAlone";

/** The buttons that lead from a view to the start of a run. */
const RUNS: readonly (readonly [view: string, ...buttons: string[]])[] = [
	["TAVERN_VIEW", "btnOneKeyDrink", "btnConfirm"],
	["CONFIDANT_VIEW", "btnAuto", "btnStart"],
	["CHILD_AWAKE_PANEL", "btnAutoAwake", "btnConfirm"],
	["CHILD_REBUILD_ATTR_VIEW", "btnAutoTrain", "btnConfirm"],
	["ANCIENT_CITY", "btn_one_key", "btn_explore"],
	["COLORFUL_ACTIVITY_VIEW.boat", "btnAuto", "btnConfirm"],
	["ASSISTANT_VIEW", "btnAuto"],
	["tab7", "one_key_up_level"],
	["tab98", "oneKey"],
];
const RICHES = 1_000_000;
const COUNT = 30;
/** Seconds without a payment after which a run has ended. */
const QUIET = 20;

beforeAll(() => loadTestTables());

it.each(RUNS)(
	"%s: a run with everything chosen takes no more than the player has read",
	async (name, ...buttons) => {
		const [view] = await loneViews((one) => one.name === name);
		const game = await TestGame.enter(ELDER);
		const taken = watchPayments(game);
		game.frame = 250;
		await standAlone(game, needed(view), 5000);
		await game.pass(1000);
		let read = "";
		const tap = async (window: SceneNode, label: string) => {
			// Noted before the tap, since the tap may already pay and only what stood there until
			// then counts as read.
			read += `${textsOn(game.screen.scene)}\n`;
			const button = shownNodes(window).findLast((one) => one.label === label);
			await game.tap(needed(button));
			await game.pass(500);
		};
		for (const label of buttons) {
			// Repeated for each button, as the tap before may have opened a window with choices of
			// its own.
			chooseAll(game);
			await game.pass(500);
			await tap(game.screen.scene, label);
		}
		const box = app.ui.getView(V.MESSAGE_BOX_VIEW);
		// Some runs may start without a question. If there is one, its text is read like the
		// others before it is confirmed.
		if (box instanceof MessageBoxView) await tap(box.node, "btnConfirm");
		// Each new payment starts the wait over, so a long run is followed until it stops paying.
		for (let second = 0, before = 0; second < QUIET; second++) {
			await game.pass(1000);
			const all = sum(taken.values());
			if (all !== before) second = 0;
			before = all;
		}
		// A run that never started would pay nothing and slip through the loop below.
		expect(taken.size).toBeGreaterThan(0);
		for (const [kind, amount] of taken)
			expect(amount, `of kind ${kind}`).toBeLessThanOrEqual(
				amountRead(read, kind),
			);
	},
);

/** Makes the role rich, and returns what it pays from now on, by the kind of goods. */
function watchPayments({ role }: TestGame): ReadonlyMap<number, number> {
	const kinds = Object.keys(role.saved.goods).map(Number);
	// Given before pay is wrapped, and to each kind in the role's goods, so that the runs have
	// plenty to spend.
	role.gain(...kinds.map((type) => ({ type, num: RICHES })));
	const taken = new Map<number, number>();
	const pay = role.pay.bind(role);
	role.pay = (...costs) => {
		const isPaid = pay(...costs);
		// Refused payments don't count. Costs of one kind add up: 3 and then 2 make 5.
		for (const { type, num } of isPaid ? costs : [])
			if (num > 0) taken.set(type, num + (taken.get(type) ?? 0));
		return isPaid;
	};
	return taken;
}

/** Turns on whatever can be chosen in the window in front, and sets each number. */
function chooseAll({ screen }: TestGame): void {
	const views = screen.scene.all(ViewBase);
	// The last active view in the order of the scene is taken as the one in front.
	const front = views.findLast(({ node }) => node.activeInTree);
	for (const node of front ? shownNodes(front.node) : []) {
		const toggle = node.get(Toggle);
		// Tabs are toggles too, but a click on one would turn the page instead of choosing
		// something.
		const isTab = node.label.startsWith("tab");
		if (toggle?.interactable && !toggle.isOn && !isTab && node.find("off"))
			toggle.click();
		const picker = node.get(NumberPicker);
		// The edit box within a picker is reached through the picker, so only one that stands
		// alone is typed into directly, and none twice.
		const isLone = node.get(EditBox) && !node.getAbove(NumberPicker);
		if (picker || isLone)
			screen.type(picker ? node.need("num_editbox") : node, `${COUNT}`);
	}
}
