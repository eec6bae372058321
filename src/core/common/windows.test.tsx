/*
 * Plays through the windows that many screens share: the framed dialog, questions, number pickers,
 * gained goods, news and toasts. Each test enters a new game, opens windows through the same
 * helpers as the program, lets game time pass and then reads the node tree. Tests of layout
 * compare boxes in world coordinates, where `common` gives null for boxes that don't overlap.
 * Where the amount of time passed is small or split in two, the test is about what happens in
 * between.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { HyperTextItem } from "#core/common/HyperTextItem";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewEnum, ViewShowType } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { common } from "#engine/boxes";
import type { Component } from "#engine/Component";
import { EditBox } from "#engine/EditBox";
import { report } from "#engine/fault";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import battles from "#modules/battle/battle.samples";
import { DialogOpener } from "#utils/DialogOpener";
import { MessageBox } from "#utils/MessageBox";
import { NumberOpener } from "#utils/NumberOpener";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { openView } from "#utils/ui";
import { expectFault } from "../../../tools/test/faults";
import { reaches } from "../../../tools/test/reachable";
import { TestGame } from "../../../tools/test/TestGame";
import type { AdjustNumNewView } from "./AdjustNumNewView";
import type { CommonAdjustItemNumView } from "./CommonAdjustItemNumView";
import type { CommonDialogView } from "./CommonDialogView";
import { MessageBoxView } from "./MessageBoxView";

let game: TestGame;
beforeEach(async () => {
	game = await TestGame.enter();
});

/**
 * Measured anew at each call, because the bar moves when other windows open.
 */
const newsBox = () =>
	game.view(V.TOP_LANTERN_BAR_UI).node.need("bar").boxInWorld();
/**
 * Takes the first toast in the scene, so a test that uses it shows one toast at a time.
 */
const toastBox = () =>
	needed(game.screen.scene.all(HyperTextItem)[0]).node.boxInWorld();

describe("the framed dialog", () => {
	// Shared by the tests of this group and emptied before each of them.
	const log: unknown[][] = [];
	// Writes down each `init` with the view's name, the id that the dialog holds at that moment
	// and the parameters passed on. The log therefore tells how often a view was filled as well as
	// with what.
	class Ranking extends ViewBase {
		override init(dialog: CommonDialogView, ...params: unknown[]): void {
			log.push([this.node.label, dialog.shownId, ...params]);
		}
	}
	const dialog = () => game.view(V.COMMON_DIALOG_VIEW) as CommonDialogView;
	const frame = () => dialog().node.need("bg");

	beforeEach(() => {
		log.length = 0;
		const { files } = game.screen;
		const load = files.prefab;
		// Serves the two small views from memory and fails for "gone". Other ids still reach the
		// loader that was there before, since the dialog itself has to be loaded too.
		files.prefab = async (id) => {
			if (id === "gone") throw new Error("no such view");
			if (id !== "rank" && id !== "rules") return load(id);
			return (
				<Ranking name={id} size={id === "rank" ? [400, 300] : [500, 200]} />
			);
		};
	});

	test("takes the size of what it shows, with and without its buttons", async () => {
		DialogOpener.show<string>("rank", 1, 2);
		await game.pass(700);
		expect(log).toEqual([["rank", "rank", 1, 2]]);
		// The view of 400 by 300 gets a frame 50 wider and 194 higher. Hiding the bottom row takes
		// 100 off the height, from 494 to 394, and leaves the width alone.
		expect([frame().width, frame().height]).toEqual([450, 494]);
		dialog().showBottom = false;
		expect([frame().width, frame().height]).toEqual([450, 394]);
	});

	test("shows one view after the other, and keeps what it has made", async () => {
		DialogOpener.showDialogWithCb("rank", (d) => {
			// Set for this showing only: when "rank" is shown again below without a callback, the
			// cancel button must be back.
			d.singleBtn = true;
		});
		await game.pass(700);
		// Kept to prove later that the same node comes back and not a new one of the same name.
		const first = frame().need("body/rank");
		DialogOpener.showSpecialDialog("rules");
		await game.pass(700);
		// The body holds only the view shown now; "rank" is taken out of the tree but not
		// destroyed.
		expect(
			frame()
				.need("body")
				.nodes.map((n) => n.label),
		).toEqual(["rules"]);
		expect(frame().need("bottom").active).toBe(false);
		DialogOpener.show<string>("rank", 3);
		// No time passes between the call and this check, so a view made earlier has to return at
		// once, without loading.
		expect(frame().need("body").nodes).toEqual([first]);
		expect(frame().need("bottom/btnCancel").active).toBe(true);
		expect(log.at(-1)).toEqual(["rank", "rank", 3]);
		DialogOpener.hide("rank");
		// Hiding ends the whole dialog, and the views it kept go with it.
		expect([first.isValid, app.ui.getView(V.COMMON_DIALOG_VIEW)]).toEqual([
			false,
			undefined,
		]);
	});

	test("asks its owner before it closes", async () => {
		const calls: string[] = [];
		DialogOpener.showDialogWithCb("rank", (d) => {
			d.confirmCallback = () => calls.push("confirm");
			d.closeCallback = () => calls.push("close");
		});
		await game.pass(700);
		await game.tap(frame().need("bottom/btnConfirm"));
		// Confirming only calls the owner back and leaves the dialog open, while cancelling calls
		// back and closes.
		expect(dialog().isValid).toBe(true);
		await game.tap(frame().need("bottom/btnCancel"));
		expect(calls).toEqual(["confirm", "close"]);
		expect(app.ui.getView(V.COMMON_DIALOG_VIEW)).toBeUndefined();
	});

	test("does not stay empty when its view can't be had", async () => {
		DialogOpener.show("gone");
		await game.pass(700);
		// A failed load must take the empty frame away and tell the player once.
		expect(app.ui.getView(V.COMMON_DIALOG_VIEW)).toBeUndefined();
		expect(game.toasts).toHaveLength(1);
	});
});

describe("questions that are open", () => {
	const boxes = () => app.ui.getTypeNode(ViewEnum.TIPS)?.all(MessageBoxView);
	// The last box in the layer is the one on top, the only one that a player could hit.
	const confirmUpper = () =>
		game.tap(boxes()?.at(-1)?.btnConfirm.node as SceneNode);
	const ask = async (confirmed: string[], name: string) => {
		MessageBox.Show("购买？", null, () => confirmed.push(name));
		await game.pass(700);
	};

	// Both boxes carry the same text, so they must not be merged or mistaken for each other. The
	// upper one is answered first, which gives the order "upper", "lower".
	test("are each answered once, also when they read alike", async () => {
		const confirmed: string[] = [];
		await ask(confirmed, "lower");
		await ask(confirmed, "upper");
		await confirmUpper();
		await confirmUpper();
		expect(confirmed).toEqual(["upper", "lower"]);
	});

	test("take no tap that came before they could be read", async () => {
		const confirmed: string[] = [];
		MessageBox.Show("出征？", null, () => {
			confirmed.push("first");
			// The second question opens from within the answer to the first, so its button can
			// appear right under a finger that is still tapping.
			MessageBox.Show("退出军团？", null, () => confirmed.push("second"));
		});
		await game.pass(700);
		const tap = () =>
			game.screen.tap(boxes()?.at(-1)?.btnConfirm.node as SceneNode);
		tap();
		await game.pass(220);
		// This tap comes 220 after the second box was asked for and must be ignored. The one after
		// another 100, at 320 in all, must count.
		tap();
		await game.pass(100);
		expect(confirmed).toEqual(["first"]);
		tap();
		expect(confirmed).toEqual(["first", "second"]);
	});

	test("can't be confirmed while the connection is lost, but later ones can", async () => {
		const confirmed: string[] = [];
		await ask(confirmed, "purchase");
		app.ui.showReconnectView();
		await game.pass(700);
		await confirmUpper();
		// Asked after the connection was lost, so this box stays answerable even when the
		// reconnect view is asked for a second time. The purchase asked before the loss must never
		// go through.
		await ask(confirmed, "other server");
		app.ui.showReconnectView();
		await game.pass(100);
		await confirmUpper();
		expect(confirmed).toEqual(["other server"]);
	});
});

test("an answer may close all windows, its own box too, and still counts", async () => {
	const kind = ConsumeTipEnum.BUY_ARMY_TOKEN;
	MessageBox.Show("回到主城？", {
		consumeTip: kind,
		// Destroys the box while its own confirm handler is still running.
		success: () => app.ui.hideAll(),
	});
	await game.pass(700);
	const box = game.view(V.MESSAGE_BOX_VIEW).node;
	box.part("bg/body/tip_toggle", Toggle).isOn = true;
	box.need("bg/body/tip_toggle").active = true;
	await game.tap(box.need("bg/body/buttons/btnConfirm"));
	// The ticked choice must be stored although the box that held the toggle has already gone.
	expect(app.role.tipSetting.getResult(kind)).toBe(true);
});

describe("number pickers", () => {
	const picker = (view: SceneNode) =>
		view.part("bg/body/number/picker", NumberPicker);

	test("count, take what is written, and hand over the number", async () => {
		const chosen: number[] = [];
		let handle: AdjustNumNewView | undefined;
		NumberOpener.ShowNew(
			50,
			(value) => chosen.push(value),
			(value) => `${value}次`,
			(view) => {
				// The opener hands the view's object to this callback; it is kept so that the test
				// can change a bound while the window is open.
				handle = view;
			},
		);
		await game.pass(700);
		const view = game.view(V.ADJUST_NUM_UI1).node;
		const { node, value } = picker(view);
		expect(value).toBe(50);
		const most = view.part("bg/body/number/max", PushButton);
		// The picker starts at its largest number, so there is nothing for the button to do until
		// three taps have brought 50 down to 47.
		expect(most.isReady).toBe(false);
		for (let i = 0; i < 3; i++) await game.tap(node.need("reduce"));
		expect(most.isReady).toBe(true);
		expect(view.part("bg/body/tip", RichText).text).toBe("47次");
		const write = (text: string) => {
			game.screen.type(node.need("num_editbox"), text);
			// Returns the number after typing and not the text, so each entry below shows how one
			// text is read.
			return picker(view).value;
		};
		const texts = ["999", "9x9", "abc", "", "a1b2", "３4", "7.9"];
		// Characters other than digits are dropped: "9x9" reads as 99 and is capped at 50, "a1b2"
		// as 12. A text without digits gives 0, a full-width digit counts like a plain one, and
		// "7.9" is cut at the point instead of becoming 79.
		expect(texts.map(write)).toEqual([50, 50, 0, 0, 12, 34, 7]);
		if (handle) handle.min = 60;
		// The lower bound of 60 lies above the upper bound of 50, and the upper one wins: the 7
		// rises to 50 and not to 60.
		expect(picker(view).value).toBe(50);
		await game.tap(view.need("bg/body/buttons/btnConfirm"));
		expect(chosen).toEqual([50]);
		expect(app.ui.getView(V.ADJUST_NUM_UI1)).toBeUndefined();
	});

	test("offer nothing once nothing is left, and leave what is being written", async () => {
		const view = await game.open(V.ADJUST_NUM_UI1, 5, () => {});
		const count = picker(view);
		const chosen = [0, 8, -1, 8].map((left) => count.setBounds(1, left).value);
		// With 0 or -1 left the number falls to 0 although the lower bound is 1. As soon as 8 are
		// left it returns to that bound.
		expect(chosen).toEqual([0, 1, 0, 1]);
		const box = count.node.part("num_editbox", EditBox);
		const texts: string[] = [];
		count.onChange(() => {
			// Sets the bounds from inside the change handler, as an owner does that works out its
			// limits anew. The emptied box must not be filled with "1" while the player is still
			// writing, only once the writing has ended.
			count.setBounds(1, 8);
			texts.push(box.text);
		});
		game.screen.type(box.node, "");
		expect([texts, box.text]).toEqual([[""], "1"]);
	});

	test("tell the price, and stay open until the purchase is accepted", async () => {
		const bought: number[][] = [];
		// `push` returns the new length, so the first purchase gives 1 > 1 and is refused, and the
		// second gives 2 > 1 and is accepted.
		const buy = (value: number, cost: number) => bought.push([value, cost]) > 1;
		const view = await game.open(
			V.COMMON_ADJUST_ITEM_NUM_VIEW,
			10,
			20,
			buy,
			(handle: CommonAdjustItemNumView) => {
				handle.setStep(0);
				handle.setItemDetail({ type: Kind.MATERIAL, ident: 20, value: 5 });
			},
		);
		expect(view.part("bg/body/tip", RichText).text).toContain("9");
		await game.tap(picker(view).node.need("add"));
		// One step up from 1 makes 2, at 20 each.
		expect(view.part("bg/body/cost/cost_value", Label).text).toBe("40");
		await game.tap(view.need("bg/body/buttons/btnConfirm"));
		// The refused purchase leaves the window open, so the player can choose another number.
		expect(view.isValid).toBe(true);
		await game.tap(view.need("bg/body/number/max"));
		await game.tap(view.need("bg/body/buttons/btnConfirm"));
		// Both attempts are recorded with number and cost: 2 for 40 and, after the button for the
		// most, 10 for 200.
		expect([bought, view.isValid]).toEqual([
			[
				[2, 40],
				[10, 200],
			],
			false,
		]);
	});
});

describe("gained goods", () => {
	test("can be closed once the last one is there", async () => {
		const goods = [1, 2, 3, 4].map((num) =>
			StaticDataUtil.getCostInfo(Kind.GOLD, num),
		);
		app.ui.show(V.COMMON_REWARD_UI, null, null, goods);
		await game.pass(100);
		const { node } = game.view(V.COMMON_REWARD_UI);
		const corner = { x: 30, y: 30 };
		// At 100 the goods are still coming in one by one, so the tap must not close the window.
		// The same tap closes it after another 700.
		game.screen.tap(corner);
		expect(node.isValid).toBe(true);
		await game.pass(700);
		game.screen.tap(corner);
		expect(node.isValid).toBe(false);
	});

	test("open nothing when there are none", async () => {
		app.ui.show(V.COMMON_REWARD_UI, null, null, []);
		await game.pass(700);
		// An empty list leaves no window behind that the player would have to close.
		expect(app.ui.getView(V.COMMON_REWARD_UI)).toBeUndefined();
	});
});

// Each row opens a different kind of screen below the bar. The fields of an area are opened over
// the menu, so the buttons of both count.
test.each([
	["the city", () => app.ui.show(V.MENU_VIEW)],
	[
		"a window with tabs",
		() => openView(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
	],
	[
		"an area's fields",
		() => {
			app.ui.show(V.MENU_VIEW);
			openView(V.AREA_RESOURCE_VIEW, app.role.worldAreaId);
		},
	],
])("news lie over %s without covering a button", async (_, open) => {
	open();
	await game.pass(2000);
	app.ui.ShowLanternTxt("一");
	await game.pass(2000);
	const bar = newsBox();
	// Counts only buttons that a touch can really reach; one that is hidden or lies below another
	// window may be overlapped.
	const covered = game.screen.scene
		.all(Button)
		.filter(
			({ node }) =>
				reaches(game.screen, node) && common(bar, node.boxInWorld()),
		);
	// Compares paths instead of a count, so a failure names the buttons that are covered.
	expect(covered.map(({ node }) => node.path)).toEqual([]);
});

test("news leave the title of a window that opens below them", async () => {
	app.ui.show(V.MENU_VIEW);
	await game.pass(2000);
	// Sixteen characters make the text long enough for its end to matter once the bar has become
	// narrower.
	app.ui.ShowLanternTxt("一".repeat(16));
	await game.pass(1000);
	const bar = game.view(V.TOP_LANTERN_BAR_UI).node.need("bar");
	const before = bar.boxInWorld().y;
	const window = await game.open(V.PRESTIGE_OFFICER_EXPLAIN_VIEW);
	// Waits until the bar starts to move, for at most 20 steps of 100. If it never moves, the loop
	// still ends and the overlap check below decides.
	for (let i = 0; i < 20 && bar.boxInWorld().y === before; i++)
		await game.pass(100);
	const title = window.need("bg/title").boxInWorld();
	expect(common(bar.boxInWorld(), title)).toBeNull();
	// The bar is narrower there, and the text is still read to its end.
	await game.pass(4700);
	const container = bar.need("container");
	const text = needed(container.nodes[0]);
	// The text has come to its end when its right edge meets the right edge of the container.
	expect(text.x + text.width).toBeCloseTo(container.width);
});

test("news leave the numbers of a battle free", async () => {
	// The sample's promise is deliberately not awaited; the passing of game time brings the battle
	// up.
	void battles.BATTLE_VIEW();
	await game.pass(2000);
	app.ui.ShowLanternTxt("一");
	await game.pass(1000);
	const bar = newsBox();
	// Labels that are switched off keep their boxes, so they are left out before the overlap is
	// looked at.
	const numbers = game
		.view(V.BATTLE_VIEW)
		.node.all(Label)
		.filter(({ node }) => node.activeInTree && common(bar, node.boxInWorld()));
	expect(numbers.map(({ text }) => text)).toEqual([]);
});

test("news leave the result of a battle free", async () => {
	void battles.BATTLE_VIEW();
	await game.pass(2000);
	void battles.BATTLE_RESULT_VIEW();
	await game.pass(2000);
	app.ui.ShowLanternTxt("一");
	await game.pass(1000);
	const result = game.view(V.BATTLE_RESULT_VIEW).node.need("bg");
	expect(common(newsBox(), result.boxInWorld())).toBeNull();
});

test("news leave the heading of a campaign free", async () => {
	app.ui.show(V.MENU_VIEW);
	// The campaign replaces the menu, so the bar has to find a place by the campaign's own
	// heading.
	app.ui.show(V.CAMPAIGN_VIEW, ViewShowType.REPLACE_ALL, null, 1, 1);
	await game.pass(2000);
	app.ui.ShowLanternTxt("一");
	await game.pass(1000);
	const heading = game.view(V.CAMPAIGN_VIEW).node.need("ui_group/bar");
	expect(common(newsBox(), heading.boxInWorld())).toBeNull();
});

test("toasts leave a battle's numbers and buttons free", async () => {
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await game.pass(2000);
	void battles.BATTLE_VIEW();
	await game.pass(2000);
	app.ui.showHyperText("二".repeat(55));
	await game.pass(500);
	const box = toastBox();
	// Gathers the labels and buttons of the battle into one list, since a toast may hide neither.
	const covered = [Label, PushButton]
		.flatMap((kind) => game.view(V.BATTLE_VIEW).node.all<Component>(kind))
		.filter(({ node }) => node.activeInTree && common(box, node.boxInWorld()));
	expect(covered.map(({ node }) => node.path)).toEqual([]);
});

test("a long toast makes room for a pop-up that opens after it", async () => {
	app.ui.show(V.MENU_VIEW);
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await game.pass(2000);
	app.ui.showHyperText("二".repeat(64));
	await game.pass(500);
	const popUp = (await game.open(V.NEW_TASK_VIEW)).need("bg").boxInWorld();
	const { y, height } = toastBox();
	// The toast may reach less than 20 into the edge of the pop-up. If the pop-up begins at a
	// height of 100, the top of the toast has to stay below 120.
	const rim = 20;
	expect(y + height).toBeLessThan(popUp.y + rim);
});

test("neither news nor a long toast lies on the heading of an activity", async () => {
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await game.pass(2000);
	const window = await game.open(V.COMMON_ACTIVITY_VIEW);
	await game.pass(1000);
	const activity = needed(window.search("rightView")).boxInWorld();
	// The news are checked before the toast appears, so each is tested against the activity by
	// itself.
	app.ui.ShowLanternTxt("一");
	await game.pass(1000);
	expect(common(newsBox(), activity)).toBeNull();
	app.ui.showHyperText("二".repeat(55));
	await game.pass(500);
	expect(common(toastBox(), activity)).toBeNull();
});

test("toasts stand beside the news in a window's head", async () => {
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await game.pass(2000);
	openView(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
	await game.pass(2000);
	app.ui.ShowLanternTxt("一");
	await game.pass(1000);
	app.ui.showHyperText("二".repeat(20));
	await game.pass(500);
	// Twenty characters are short enough for both to find room side by side in the head.
	expect(common(toastBox(), newsBox())).toBeNull();
});

test("news wait for a toast that is too long to stand beside them", async () => {
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await game.pass(2000);
	const window = await game.open(
		V.COMMON_VIEW,
		MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
	);
	await game.pass(2000);
	app.ui.ShowLanternTxt("一");
	await game.pass(1000);
	app.ui.showHyperText("二".repeat(50));
	await game.pass(500);
	const head = window.need("common_head_ui");
	// Makes sure that the toast would fit the head by its height, so that only its length can be
	// the reason for the news to wait.
	expect(toastBox().height).toBeLessThan(head.height);
	const bar = game.view(V.TOP_LANTERN_BAR_UI).node.need("bar");
	// While it waits the bar is transparent, not switched off. It comes back after the toast and
	// is switched off only when its text has run through.
	expect(bar.opacity).toBe(0);
	await game.pass(4000);
	expect(bar.opacity).toBe(255);
	await game.pass(7000);
	expect(bar.activeInTree).toBe(false);
});

test("announcements slide through the bar one after the other", async () => {
	// Gives the texts that are in the bar now, not those still waiting, and `undefined` before the
	// bar has first been made.
	const shown = () =>
		app.ui
			.getView(V.TOP_LANTERN_BAR_UI)
			?.node.all(RichText)
			.map(({ text }) => text);
	for (const text of ["一", "二"]) app.ui.ShowLanternTxt(text);
	await game.pass(1000);
	expect(shown()).toEqual(["一"]);
	// A list is accepted as well as a single text and joins the end of the queue, so "二" is still
	// the next to show.
	app.ui.ShowLanternTxt(["三"]);
	await game.pass(6000);
	expect(shown()).toEqual(["二"]);
	await game.pass(12_000);
	// The view outlives its last text and is only switched off, which lets the next announcement
	// appear without any time passing.
	expect(game.view(V.TOP_LANTERN_BAR_UI).node.active).toBe(false);
	app.ui.ShowLanternTxt("四");
	expect(shown()).toEqual(["四"]);
});

// `stays` is true for a way that isn't open yet: the window remains and a toast tells why. An open
// way closes the window and gives no such toast.
test.each([
	[Kind.BUN, "砸陶罐", true],
	[Kind.ORDERS, "购买军令", false],
])(
	"a resource names the ways to it, and goes only once one is open: %i by %s",
	async (kind, name, stays) => {
		const view = await game.open(V.RES_WAY_VIEW, kind);
		const way = view
			.need("bg/body/list/content")
			.nodes.find((row) => row.part("name", Label).text === name) as SceneNode;
		await game.tap(way.need("go_btn"));
		expect(view.isValid).toBe(stays);
		expect(game.toasts.some((text) => text.includes("开放"))).toBe(stays);
	},
);

test("a resource names no way to a closed screen", async () => {
	const view = await game.open(V.RES_WAY_VIEW, Kind.COIN);
	const names = view
		.need("bg/body/list/content")
		.nodes.map((row) => row.part("name", Label).text);
	// Without this check an empty list would pass the next line too.
	expect(names).not.toHaveLength(0);
	expect(names).not.toContain("工坊");
});

test("the last error of the program can be read and closed for good", () => {
	const panel = app.ui.pop?.parentNode?.need("error") as SceneNode;
	const fail = (message: string) => {
		report("test", new Error(message));
		// Gives false for a closed panel and otherwise the text that it shows, so one value tells
		// both.
		return panel.active && panel.part("error_txt", Label).text;
	};
	expect([fail("first"), fail("second")]).toEqual([
		"test: first",
		"test: second",
	]);
	game.screen.tap(panel.need("close_btn"));
	// Once closed, the panel stays shut for the message it last showed, while a new message opens
	// it again.
	expect([fail("second"), fail("third")]).toEqual([false, "test: third"]);
	expectFault("test: ");
});

test("a view behind a server stage stays shut until that stage has ended", async () => {
	openView(V.ROLE_ATTR_POINT_VIEW);
	await game.pass(700);
	// The view must not open at all, and a single toast tells the player so.
	expect(app.ui.getView(V.ROLE_ATTR_POINT_VIEW)).toBeUndefined();
	expect(game.toasts).toHaveLength(1);
});

test("a jump to a tab above the player's level shows that tab", async () => {
	const tab = MOUDLE_TYPE.MOUDLE_MASTER_ATTACK + 1;
	const view = await game.open(V.COMMON_VIEW, tab);
	// The pages are named by the number of their tab, and exactly one of them may be active.
	const shown = view.need("container").nodes.filter(({ active }) => active);
	expect(shown.map(({ label }) => label)).toEqual([String(tab)]);
});

// The limit itself is tested: 500 gold pay for 500, and one more is too much. Both rows confirm in
// the same way, so only the cost makes the difference.
test.each([
	[500, true],
	[501, false],
])(
	"with 500 gold, a question that costs %i goes on: %s",
	async (cost, goesOn) => {
		let isDone = false;
		const success = () => {
			isDone = true;
		};
		MessageBox.Show("?", { cost, success });
		await game.pass(700);
		await game.confirm();
		expect(isDone).toBe(goesOn);
	},
);
