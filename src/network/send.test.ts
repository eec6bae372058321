/*
 * Plays taps against a simulated server and checks what send lets out and what the player is told
 * when answers come late, twice, over a new connection or not at all. The tests set the server's
 * delays or hold answers back, let time run with game.pass, and then look at toasts, at calls of
 * the connection's send or at the role's state. Timing carries most of the meaning: a tap or a new
 * window has to fall before or after a certain answer, so changing one delay can leave a test
 * passing without testing its case.
 */
import { expect, it, vi } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { SceneNode } from "#engine/SceneNode";
import { asWished, DOUBLE_TAP } from "#engine/wishes";
import { app } from "#framework/app";
import { reply } from "#sandbox/server/Reply";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { CUT_OFF, UNCONFIRMED, WAIT } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { answerBy, refuse } from "../../tools/test/refuse";
import { TestGame } from "../../tools/test/TestGame";
import { Connection, type MessageId } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";
import { PATIENCE } from "./Requests";
import { send } from "./send";

const LATE = 400;

/** The server does what it is asked at once, and only answers so many ms later. */
function answerLate(game: TestGame, request: MessageId, ms: number): void {
	game.world.deedDelay = 0;
	// Calling usual at once carries out the deed and fixes the content of the answer as of now, so
	// a late answer can be older than what the client has learned since. Returning undefined keeps
	// anything from being sent at this point.
	answerBy(game, request, (usual) => {
		const answer = usual();
		clock.after(ms, () => game.role.sendAll(answer));
		return undefined;
	});
}

// Both rows tap twice, 200 ms apart, while answers take 400 ms. Only one answer is prepared, so a
// further request meets silence. For the same letter the first answer settles both taps; for
// another letter the player must hear that the second stayed unconfirmed.
it.each([
	["says nothing", "the same", [1, 1]],
	["tells", "another", [1, 2]],
])(
	"%s when a second tap, for %s letter, is passed over",
	async (outcome, _, letters) => {
		const game = await TestGame.enter(VETERAN);
		const answers = [reply(P.S_2_C_GET_REWARD_REPLY, { reply: 1 })];
		answerBy(game, P.C_2_S_MAIL_REWARD, () => answers.shift());
		const button = new SceneNode("claim").add(Button);
		button.node.resize(200, 60);
		game.screen.scene.addChild(button.node);
		// The click handler takes letters out of this copy. Shifting the array that the loop below
		// runs over would end the loop after the first tap.
		const left = [...letters];
		button.onClick(() =>
			send(P.C_2_S_MAIL_REWARD, { mail_id: left.shift() ?? 0 }),
		);
		game.world.delay = LATE;
		for (const _letter of letters) {
			button.click();
			await game.pass(LATE / 2);
		}
		await game.pass(PATIENCE + 2 * LATE);
		expect(game.toasts.includes(UNCONFIRMED)).toBe(outcome === "tells");
	},
);

// The taps fall at 0 and 1000 ms and the check at 2000, all before the answer that is due after
// 3000.
it("sends a deed once, also when the second tap for it has waited for an answer before", async () => {
	const game = await TestGame.enter(VETERAN);
	game.world.deedDelay = 3000;
	const sent = vi.spyOn(Connection.get(), "send");
	for (const _tap of [1, 2]) {
		asWished(() => send(P.C_2_S_BUY_BUILD_LIST, {}));
		await game.pass(1000);
	}
	expect(sent).toHaveBeenCalledOnce();
});

// With no delay for the deed, waiting for an answer cannot be what stops the second tap; it is
// dropped because it comes 50 ms inside the double-tap span, and without a toast. The third tap
// comes a full span after the second and counts as a new wish.
it("sends a deed once on a double tap, however quick the answer is", async () => {
	const game = await TestGame.enter(VETERAN);
	game.world.deedDelay = 0;
	const sent = vi.spyOn(Connection.get(), "send");
	const button = new SceneNode("buy").add(Button);
	button.onClick(() => send(P.C_2_S_BUY_BUILD_LIST, {}));
	for (const pause of [DOUBLE_TAP - 50, DOUBLE_TAP]) {
		button.click();
		await game.pass(pause);
	}
	expect(sent).toHaveBeenCalledOnce();
	expect(game.toasts).not.toContain(WAIT);
	button.click();
	expect(sent).toHaveBeenCalledTimes(2);
});

// No time passes between the two clicks, so the double-tap rule must not reach across buttons, and
// each request must go out within its own click.
it("takes quick taps on two buttons for two wishes", async () => {
	await TestGame.enter(VETERAN);
	const sent = vi.spyOn(Connection.get(), "send");
	for (const mail_id of [1, 2]) {
		const button = new SceneNode("claim").add(Button);
		button.onClick(() => send(P.C_2_S_MAIL_REWARD, { mail_id }));
		button.click();
		expect(sent).toHaveBeenCalledWith(P.C_2_S_MAIL_REWARD, { mail_id });
	}
});

it("tells of a server's silence also when an income has come meanwhile", async () => {
	const game = await TestGame.enter({ daysOld: 3 });
	const view = await game.open(V.ALL_MAIL_VIEW);
	refuse(game, P.C_2_S_MAIL_REWARD);
	await game.tap(view.need("screen/body/detail/reward_box/btn_get_reward"));
	// This income does not belong to the unanswered request and must not be taken for its answer.
	game.role.gain({ type: Kind.COIN, num: 1 });
	await game.pass(PATIENCE);
	expect(game.toasts).toEqual([UNCONFIRMED]);
});

it("tells when a free tap was cut off by a lost connection", async () => {
	const game = await TestGame.enter({ daysOld: 3 });
	await game.logInByPage();
	const view = await game.open(V.ALL_MAIL_VIEW);
	// Holding the answer back keeps the request open until the cut. The player must then get the
	// toast about the cut alone, not a second one about an unconfirmed request.
	game.world.withhold(P.S_2_C_GET_REWARD_REPLY);
	await game.tap(view.need("screen/body/detail/reward_box/btn_get_reward"));
	game.world.cut();
	await game.pass(2000);
	expect(game.toasts).toEqual([CUT_OFF]);
});

it("shows what was done without an answer, as the open window asks again", async () => {
	const game = await TestGame.enter(ELDER);
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_PROTECT);
	const salary = tab.part("body/right/btn_salary", PushButton);
	game.world.withhold(P.S_2_C_DRAW_SALARY);
	await game.tap(salary.node);
	expect(salary).toMatchObject({ isWaiting: true, text: "领取俸禄" });
	// The answer to the draw never arrives, so the changed label can only come from the state that
	// the window asks for again once the wait is over.
	await game.pass(PATIENCE);
	expect(salary).toMatchObject({ isWaiting: false, text: "今日已领" });
});

// The first stable answer is made before the purchase but arrives after it. Taken at face value,
// it would undo the purchase on screen and the second box would offer 1000 again instead of 2500.
it("asks once more for what a window has asked before a purchase that was answered sooner", async () => {
	const game = await TestGame.enter(ELDER);
	answerLate(game, P.C_2_S_HORSE_INFO, 4000);
	const view = await game.open(V.STABLE_VIEW);
	await game.tap(view.need("screen/body/btnHorse"));
	const add = view.need("screen/body/values/posAddBtn");
	for (const price of [1000, 2500]) {
		await game.tap(add);
		expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain(`${price}`);
		await game.confirm();
		await game.pass(4000);
	}
	// There is no third one.
	await game.tap(add);
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
});

it.each([
	["new window", () => app.ui.hideAll()],
	[
		"tab that is shown again",
		(tab: SceneNode) => {
			tab.active = false;
			tab.active = true;
		},
	],
])("counts once what a %s has heard of before the answer", async (_, leave) => {
	// The server fills the slot at once, so the reopened tab already hears of it before the answer
	// arrives at 3000 ms. Adding one more for that answer would give before + 2.
	const game = await TestGame.enter(ELDER);
	answerLate(game, P.C_2_S_ADD_TRAIN_GENERAL, 3000);
	const openDrill = () => game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL);
	const { general } = app.role;
	const tab = await openDrill();
	const before = general.usedDrillSlots;
	await game.tap(tab.need("body/nodeDrillInfo/btnDrill"));
	leave(tab);
	await openDrill();
	await game.pass(4000);
	expect(general.usedDrillSlots).toBe(before + 1);
});

it.each([
	["after a long silence", false],
	["over a new connection", true],
])("counts a deed once that is answered %s", async (_, isCut) => {
	const game = await TestGame.enter(ELDER);
	await game.logInByPage();
	// The answer comes 3000 ms after the client has stopped waiting. By then the reopened tab or
	// the new log-in may have brought the slot already, and it must still count as one.
	answerLate(game, P.C_2_S_ADD_TRAIN_GENERAL, PATIENCE + 3000);
	const openDrill = () => game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL);
	// Reads through app.role on every call, so that the count does not hang on an object from
	// before the reconnection.
	const drilling = () => app.role.general.usedDrillSlots;
	const tab = await openDrill();
	const before = drilling();
	await game.tap(tab.need("body/nodeDrillInfo/btnDrill"));
	if (isCut) {
		game.world.cut();
		await game.pass(PATIENCE);
		await openDrill();
	}
	await game.pass(PATIENCE + 4000);
	expect(drilling()).toBe(before + 1);
});

it("knows what a tab has asked that was left before an earlier answer to a deed", async () => {
	const game = await TestGame.enter(ELDER);
	answerLate(game, P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, 3000);
	const tab = await game.openTab(MOUDLE_TYPE.DISPATCH);
	// The tab is hidden while its list is still on the way, and the deed sent next is answered
	// sooner, which makes that list outdated. Once the tab is back, the second 3000 ms leave time
	// for a repeated question to be answered.
	tab.active = false;
	asWished(() => send(P.C_2_S_COMPETITION_SAVE, {}));
	await game.pass(3000);
	tab.active = true;
	await game.pass(3000);
	expect(app.role.command.tasksList).not.toHaveLength(0);
});

// The deeds go out at 0, 300 and 600 ms and are answered at about 1500, 1800 and 2100; the window
// opens at 900, with all three pending. It asks once on opening and once after the last answer,
// which makes 2; asking behind each deed would make 4.
it("asks a new window's questions once more behind several late deeds, not behind each", async () => {
	const game = await TestGame.enter(ELDER);
	game.world.deedDelay = 1500;
	for (const id of [1, 2, 3]) {
		asWished(() => send(P.C_2_S_MAIL_REWARD, { mail_id: BigInt(id) }));
		await game.pass(300);
	}
	const sent = vi.spyOn(Connection.get(), "send");
	await game.open(V.STABLE_VIEW);
	await game.pass(3000);
	const asked = sent.mock.calls.filter(([id]) => id === P.C_2_S_HORSE_INFO);
	expect(asked).toHaveLength(2);
});
