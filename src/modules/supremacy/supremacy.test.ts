/*
 * Drives the supremacy tab of the common view in a simulated game and checks what its task panel
 * shows as stages are chosen, a reward is taken and time passes. Every test enters its own game,
 * opens the tab and lets 1000 pass before it looks at nodes. To switch stages a test sets
 * `curChooseState` and then emits SUPREMACY_ON_TASK_CHOOSE. Server behaviour is steered by
 * messages sent through `game.role` and by the settings of `game.world`.
 */
import { expect, test } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;

test("a stage that the server doesn't list shows its own target", async () => {
	game = await TestGame.enter({ level: 150 });
	const { MODULE_SUPREMACY } = MOUDLE_TYPE;
	const view = await game.open(V.COMMON_VIEW, MODULE_SUPREMACY);
	await game.pass(1000);
	const { supremacy } = app.role;
	const listed = needed(supremacy.stateInfo(1));
	// Only stage 1 is listed although the current stage is 6, so stage 8, chosen below, has no
	// entry from the server. The panel then has to take its target from static data.
	game.role.send(P.S_2_C_SUPREMACY_LIST_INFO, {
		curStateId: 6,
		lastCurStateId: 6,
		stateInfos: [listed],
	});
	await game.pass(100);
	supremacy.curChooseState = 8;
	events.emit(EventEnum.SUPREMACY_ON_TASK_CHOOSE);
	const target = view.part(
		`container/${MODULE_SUPREMACY}/supremacy_task_item/list/content/target/text`,
		RichText,
	);
	// The expected text combines a progress of 0, as no progress was sent for stage 8, with the
	// goal from that stage's static row.
	const { value2 } = needed(app.staticData.supremacy.getItemById(8));
	expect(target.text).toContain(`(0/${value2})`);
});

test("whoever is among the first of a stage takes the reward for it, once", async () => {
	game = await TestGame.enter({ level: 150 });
	const { MODULE_SUPREMACY } = MOUDLE_TYPE;
	const view = await game.open(V.COMMON_VIEW, MODULE_SUPREMACY);
	await game.pass(1000);
	const panel = view.need(`container/${MODULE_SUPREMACY}/supremacy_task_item`);
	const first = panel.need("list/content/first");
	// A precondition for the rest: the panel opens on stage 6, and the reward of 400 checked below
	// belongs to it.
	expect(app.role.supremacy.curChooseState).toBe(6);
	expect(
		panel.part("list/content/first_names/first_list_bg/name_1", Label).text,
	).not.toBe("");

	// Read before the tap, so that the test checks the gain and doesn't depend on what the role
	// starts with.
	const gold = game.role.amount(Kind.GOLD);
	await game.tap(first.need("take_btn"));
	expect(game.role.amount(Kind.GOLD)).toBe(gold + 400);
	expect(game.toasts).toContain("元宝*400");
	expect(first.need("take_btn").active).toBe(false);
	expect(first.need("finished").active).toBe(true);
	expect(app.role.supremacy.hasTotalRedPoint()).toBe(false);
});

test("no stage shows those who were the first of another one", async () => {
	game = await TestGame.enter({ level: 150 });
	const { MODULE_SUPREMACY } = MOUDLE_TYPE;
	const view = await game.open(V.COMMON_VIEW, MODULE_SUPREMACY);
	const names = view.need(
		`container/${MODULE_SUPREMACY}/supremacy_task_item/list/content/first_names`,
	);
	// Waits 1000 after each choice. That is long enough for an answer while the world has no added
	// delay, but not once the delay is 3000.
	const choose = (stage: number) => {
		app.role.supremacy.curChooseState = stage;
		events.emit(EventEnum.SUPREMACY_ON_TASK_CHOOSE);
		return game.pass(1000);
	};
	await choose(6);
	expect(names.active).toBe(true);
	// Counted from the choice of stage 5, its answer is due at 3000 and that of stage 6 at 4000.
	// The first check comes at 3500, when only the names of stage 5 can have arrived, so nothing
	// may show. The second comes at 4500, when those of stage 6 are there.
	game.world.delay = 3000;
	await choose(5);
	await choose(6);
	await game.pass(1500);
	expect(names.active).toBe(false);
	await game.pass(1000);
	expect(names.active).toBe(true);
});

test("the panel follows its stage, and says when it has ended", async () => {
	game = await TestGame.enter({ level: 150 });
	const { MODULE_SUPREMACY } = MOUDLE_TYPE;
	const view = await game.open(V.COMMON_VIEW, MODULE_SUPREMACY);
	await game.pass(1000);
	const panel = view.need(`container/${MODULE_SUPREMACY}/supremacy_task_item`);
	const { curChooseState: stateId } = app.role.supremacy;
	const stage = needed(app.role.supremacy.stateInfo(stateId));
	// The stage's own entry goes back with just a new progress and an end three seconds away, so
	// whatever else changes in the panel is a side effect of the redraw.
	game.role.send(P.S_2_C_SUPREMACY_LIST_INFO, {
		curStateId: stateId,
		lastCurStateId: stateId,
		stateInfos: [{ ...stage, progress: 77, endTime: clock.serverUTCTime + 3 }],
	});
	const list = panel.part("list", ScrollView);
	list.scrollToBottom();
	const name = panel.part(
		"list/content/first_names/first_list_bg/name_1",
		Label,
	);
	// Noted before any time passes. The later comparisons would fail if the update blanked the
	// first name or moved the scrolled list.
	const [place, first] = [list.node.need("content").y, name.text];
	await game.pass(20);
	expect(name.text).toBe(first);
	await game.pass(700);
	expect(list.node.need("content").y).toBe(place);
	const time = panel.part("stage/time", Label);
	expect(panel.part("list/content/target/text", RichText).text).toContain(
		"(77/",
	);
	expect(time.text).toContain("秒");

	// The delay outlasts the wait of 4500, so no answer to a new request can arrive in time. The
	// ended text must come from the panel's own countdown.
	game.world.delay = 7000;
	await game.pass(4500);
	expect(time.text).toContain(lang("supremacy.task.text_6"));
});

test("the panel shows when other lords have reached the target, also where no server tells", async () => {
	game = await TestGame.enter({ level: 100 });
	const { game: server } = game.world;
	server.isQuiet = true;
	const { MODULE_SUPREMACY } = MOUDLE_TYPE;
	const view = await game.open(V.COMMON_VIEW, MODULE_SUPREMACY);
	await game.pass(1000);
	const time = view.part(
		`container/${MODULE_SUPREMACY}/supremacy_task_item/stage/time`,
		Label,
	);
	// Chooses the current stage explicitly, so that the two texts checked below are about the
	// stage that is running.
	app.role.supremacy.curChooseState = app.role.supremacy.curState;
	events.emit(EventEnum.SUPREMACY_ON_TASK_CHOOSE);
	expect(time.text).toContain(lang("dialog.ancientBattle.text11"));
	// No event is emitted after this lord joins. The panel has to notice him by itself within the
	// 61 seconds that follow.
	server.createRole({ account: "other", name: "甲", level: 150, country: 1 });
	await game.pass(61_000);
	expect(time.text).toContain(lang("supremacy.task.text_6"));
});
