/*
 * Tests small shared pieces inside a test game, above all how a pay button asks, refuses and runs.
 * Each test gets a new game, shows a piece or calls what shows it, lets time pass, and then looks
 * at the screen or at the mocks. The order of waits and changes matters, since several tests
 * change the role or the price while a question is open.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { needed } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Medal } from "#look/things";
import { isOpen } from "#utils/ui";
import { textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";
import { PayButton } from "./PayButton";

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter();
});

// The columns are the gold at the tap, the gold at the answer, `askFirst`, and then whether the
// button is ready, the question comes and `run` is called. The price is 100, so 99 is refused at
// once, or with `askFirst` only after the answer.
test.each([
	["exactly enough gold", 100, 100, false, true, true, true],
	["too little gold", 99, 99, false, false, false, false],
	["too little gold, asked first", 99, 99, true, false, true, false],
	[
		"gold that goes while the player is asked",
		100,
		99,
		false,
		true,
		true,
		false,
	],
])(
	"a pay button with %s",
	async (_, gold, later, askFirst, isReady, isAsked, isRun) => {
		app.role.gold = gold;
		const run = vi.fn();
		const button = game.screen.show(<PayButton />).ensure(PayButton);
		button.offer(() => ({
			price: 100,
			question: "买？",
			refusal: "不足",
			askFirst,
			run,
		}));
		expect(button.isReady).toBe(isReady);
		button.click();
		await game.pass(500);
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(isAsked);
		// In the last case the gold falls from 100 to 99 here, so the price must be checked again
		// after the answer.
		app.role.gold = later;
		if (isAsked) await game.confirm();
		expect(run).toHaveBeenCalledTimes(isRun ? 1 : 0);
		expect(game.toasts.includes("不足")).toBe(!isRun);
	},
);

test("a pay button asks again when the price has risen meanwhile", async () => {
	app.role.gold = 100;
	// The offer reads this variable at each call, so a later change reaches a purchase under way.
	let price = 5;
	const run = vi.fn();
	const button = game.screen.show(<PayButton />).ensure(PayButton);
	button.offer(() => ({ price, question: `花费${price}元宝？`, run }));
	await game.tap(button.node);
	price = 10;
	await game.pass(500);
	// This yes was given to a price of 5, so it buys nothing and brings a second question, for 10.
	await game.confirm();
	expect(run).not.toHaveBeenCalled();
	await game.pass(500);
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toBe("花费10元宝？");
	await game.confirm();
	expect(run).toHaveBeenCalledOnce();
});

test("a pay button follows what the role gains while its window is open", async () => {
	const price = { kind: Kind.PURPLE_JADE, amount: 1e6 };
	const button = game.screen.show(<PayButton />).ensure(PayButton);
	button.offer(() => ({ price, run: () => {} }));
	expect(button.isReady).toBe(false);
	// `offer` is not called again: the button hears of the gain through its own subscription.
	game.role.gain({ type: price.kind, num: price.amount });
	await game.pass(500);
	expect(button.isReady).toBe(true);
});

test("a tap on a medal's name presses the medal", async () => {
	const onClick = vi.fn();
	const medal = game.screen.show(<Medal picture="" text="奖励" />);
	medal.ensure(Button).onClick(onClick);
	// The handler sits on the medal, while the tap lands on its child.
	await game.tap(medal.need("text"));
	expect(onClick).toHaveBeenCalledOnce();
});

test("changes of power add up, and wait while a new general is announced", async () => {
	await app.ui.showChangeFightForce(100, 374);
	const panel = needed(app.ui.getTypeNode(ViewEnum.TIPS)).need(
		"FightForcePanel",
	);
	const texts = () => [textOf(panel, "force"), textOf(panel, "change")];
	await game.pass(300);
	// The first change, +274, is still on show, so this +4 joins it: 378 - 100 = 278.
	await app.ui.showChangeFightForce(374, 378);
	await game.pass(700);
	expect(texts()).toEqual(["378", "+278"]);

	await game.open(V.GENERAL_GOT_NEW_VIEW, 519);
	// The hidden panel stays active and keeps its sum; its remaining time runs on once the view is
	// gone.
	await game.pass(5000);
	expect([panel.active, panel.opacity]).toEqual([true, 0]);
	app.ui.hide(V.GENERAL_GOT_NEW_VIEW);
	await game.pass(700);
	expect([panel.opacity, ...texts()]).toEqual([255, "378", "+278"]);
	await game.pass(2000);
	expect(panel.active).toBe(false);

	// The panel had gone, so the sum starts anew: 370 - 378 = -8.
	await app.ui.showChangeFightForce(378, 370);
	await game.pass(700);
	expect(texts()).toEqual(["370", "-8"]);
});

test("a countdown follows the time and ends once", async () => {
	const countdown = game.screen.show(<Countdown />).ensure(Countdown);
	const onEnd = vi.fn();
	countdown.run(3, { format: String, onEnd });
	// Half of the 3 seconds is left, and 1.5 shows as 2.
	await game.pass(1500);
	expect(countdown.text).toBe("2");
	// Well past the end, to show that the text stops at 0 and `onEnd` is not repeated.
	await game.pass(4000);
	expect(countdown.text).toBe("0");
	expect(onEnd).toHaveBeenCalledOnce();
});
