/*
 * Plays purchases through `spend` against a simulated server and checks what is asked, what is
 * sent and what the player is told. Offers are functions that compute price and question anew from
 * the client's state, while the gold spent is read from the server's role, so the two can differ
 * until an answer arrives. `game.pass` moves time forward, and `game.world` delays, silences or
 * cuts the server. Timing decides the outcomes: a pause must keep its relation to `LATE`,
 * `PATIENCE` and the delay in force.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { RichText } from "#engine/RichText";
import { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { Login } from "#login/Login";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { VETERAN } from "#sandbox/server/readyRoles";
import { confirmView } from "../../tools/test/byName";
import { refuse } from "../../tools/test/refuse";
import { TestGame } from "../../tools/test/TestGame";
import { NumberOpener } from "./NumberOpener";
import { CUT_OFF, UNCONFIRMED, WAIT } from "./refusal";
import { MAY_BE_DONE, MAY_RISE, type PaidAction, spend } from "./spend";

const LATE = 2000;
/**
 * The gold that `beforeEach` gives the role; `spent` counts down from it, so both must use the
 * same number.
 */
const START = 100_000;
const CHANGED = "情况已有变化，请重新操作";
let game: TestGame;

/** What the next build queue costs, as far as the client knows. */
const price = () => Formula.buildTeamPrice(app.role.mainCity.timeNum ?? 0);
/**
 * Read from the server's side: with a delayed answer this has already risen while `price` still
 * gives the old amount.
 */
const spent = () => START - game.role.amount(Kind.GOLD);
const question = () => `花费${price()}金币？`;

/**
 * Returns an offer, not an action, so that price and question are computed again whenever it is
 * called. `name` tells two otherwise equal questions apart.
 */
const buy =
	(isAsked = true, name = "") =>
	(): PaidAction => ({
		price: price(),
		...(isAsked && { question: name + question() }),
		run: () => send(P.C_2_S_BUY_BUILD_LIST, {}),
	});

/**
 * A real button in the scene, for tests that depend on taps, their timing or the waiting state.
 */
function buyButton(countsTaps = false): PushButton {
	const button = new SceneNode("buy").add(PushButton);
	button.node.resize(200, 60);
	button.text = "购买";
	game.screen.scene.addChild(button.node);
	button.onClick(() => spend(() => ({ ...buy(false)(), countsTaps })));
	return button;
}

/**
 * The text beside the question, where a doubt about an earlier request appears; it needs an open
 * message box.
 */
const tips = () =>
	game.view(V.MESSAGE_BOX_VIEW).node.part("bg/body/layout/tips", RichText).text;

/**
 * One confirm button in the active tree stands for one open question, so the length is the number
 * of questions.
 */
const boxes = () =>
	game.screen.scene
		.all(PushButton)
		.filter(({ node }) => node.label === "btnConfirm" && node.activeInTree);

beforeEach(async () => {
	game = await TestGame.enter(VETERAN);
	// The difference to `START`, so the role ends up with that amount whatever it had before.
	const gold = START - game.role.amount(Kind.GOLD);
	game.role.gain({ type: Kind.GOLD, num: gold });
	await game.pass(100);
});

it("asks anew when the answer before has changed the price", async () => {
	await game.open(V.BUILD_TEAM_VIEW);
	const first = price();
	for (const name of ["甲：", "乙："]) {
		spend(buy(true, name));
		await game.pass(700);
	}
	// Slowed down after both questions are open. The first confirmation pays at once on the
	// server, and the other action has to wait for the answer.
	game.world.delay = LATE;
	for (const _ of [1, 2]) await game.confirm();
	expect([spent(), boxes().length]).toEqual([first, 0]);

	// The answer raises the price, so the action that waited is asked again with the new amount.
	// That it is 甲 shows that 乙 was confirmed first.
	await game.pass(LATE);
	expect(price()).toBeGreaterThan(first);
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toBe(`甲：${question()}`);
	await game.confirm();
	expect(spent()).toBe(first + price());
});

it("closes a question that the answer before has settled, and tells why", async () => {
	const first = price();
	game.world.delay = LATE;
	spend(buy(false));
	// Once the first purchase is answered, this offer turns into a text. The open question has
	// lost its action by then, so it closes and the text is shown as a toast.
	spend(() => (price() === first ? buy()() : "已有队列"));
	await game.pass(700);
	expect(boxes()).toHaveLength(1);
	await game.pass(LATE + 1000);
	expect([boxes().length, spent()]).toEqual([0, first]);
	expect(game.toasts).toContain("已有队列");
});

it("asks once, however often the button is hit before the question covers it", async () => {
	// The hits come at 0, 50 and 250 ms, before a question can be relied on to cover the button.
	for (const pause of [50, 200, 500]) {
		spend(buy());
		await game.pass(pause);
	}
	expect(boxes()).toHaveLength(1);
});

it("takes one of two quick taps, and none while the server has not answered", async () => {
	const first = price();
	game.world.delay = 7000;
	const button = buyButton();
	// Clicks fall at 0, 100 and 600 ms, all before the answer at 7000 ms. One purchase is made,
	// and the player is told to wait.
	for (const pause of [100, 500, 500]) {
		button.click();
		await game.pass(pause);
	}
	expect(game.toasts).toContain(WAIT);
	await game.pass(5000);
	expect(button.isWaiting).toBe(true);
	// A window that was opened again asks for the same.
	spend(buy(false));
	// Brings the time to 7600 ms, past the answer: the button is free again, and neither the later
	// clicks nor the repeated offer has bought anything.
	await game.pass(1500);
	expect([spent(), button.isWaiting, button.text]).toEqual([
		first,
		false,
		"购买",
	]);
});

it("looks again at what others may have changed, and shows all the while that the button waits", async () => {
	const button = buyButton();
	// This request goes out before the purchase, so two answers of `LATE` each are needed. That is
	// why nothing is spent after 500 ms.
	const reload = () => send(P.C_2_S_MAIL_INFO, {});
	button.onClick(() => spend(() => ({ ...buy(false)(), reload })));
	game.world.delay = LATE;
	button.click();
	await game.pass(500);
	expect(spent()).toBe(0);
	// Samples the button every 100 ms up to 4000 ms. A set keeps one entry per value, so a single
	// moment without waiting between the two requests would add `false` and fail the comparison.
	const shown = new Set<boolean>();
	for (let ms = 500; ms < 2 * LATE; ms += 100) {
		shown.add(button.isWaiting);
		await game.pass(100);
	}
	await game.pass(500);
	expect([...shown, button.isWaiting]).toEqual([true, false]);
	expect(spent()).toBeGreaterThan(0);
});

it.each([false, true])(
	"passes over a slip of the finger, but not over quick taps that are meant, counting taps: %s",
	async (countsTaps) => {
		const first = price();
		const button = buyButton(countsTaps);
		// Clicks at 0, 100 and 250 ms: the second follows too closely and is dropped as a slip,
		// the third is meant. Two purchases remain, the second at the raised price.
		for (const pause of [100, 150, 250]) {
			button.click();
			await game.pass(pause);
		}
		expect(spent()).toBe(first + Formula.buildTeamPrice(3));
	},
);

it("asks before a tap in a row that has come to cost more than the ones before", async () => {
	const first = price();
	game.world.delay = LATE;
	// The second call waits behind the first. When its turn comes the price has risen, so the
	// offer now carries a question and stops there instead of paying.
	const offer = () =>
		price() > first ? buy()() : { ...buy(false)(), countsTaps: true };
	for (const _ of [1, 2]) spend(offer);
	await game.pass(2 * LATE + 500);
	expect([spent(), boxes().length]).toEqual([first, 1]);
});

it("measures a slip by the finger, however late a busy device handles the taps", async () => {
	const first = price();
	const { node } = buyButton();
	const { touches } = game.screen;
	const { x, y } = node.boxInWorld();
	// The taps are handled 250 ms apart, but the second is reported 150 ms late, so the finger
	// made it 100 ms after the first. By handling time all three would count; by the finger's time
	// two do.
	for (const delay of [0, 150, 0]) {
		touches.start(1, x + 9, y + 9);
		touches.end(1, x + 9, y + 9, delay);
		await game.pass(250);
	}
	expect(spent()).toBe(first + Formula.buildTeamPrice(3));
});

it.each([false, true])(
	"warns that it may be done twice before the same is paid for again without an answer, asking anyway: %s",
	async (isAsked) => {
		const agree = refuse(game, P.C_2_S_BUY_BUILD_LIST);
		spend(buy(isAsked));
		await game.pass(500);
		if (isAsked) await game.confirm();
		await game.pass(PATIENCE + 100);
		expect(game.toasts).toContain(UNCONFIRMED);
		// From here on the server answers again, but the earlier request is still in doubt, so
		// even an offer without a question has to be confirmed.
		agree();
		spend(buy(isAsked));
		await game.pass(500);
		expect(tips()).toContain(MAY_BE_DONE);
		expect(spent()).toBe(0);
		await game.confirm();
		const first = spent();
		expect(first).toBeGreaterThan(0);
		// The confirmed purchase was answered, which ends the doubt: this one goes through without
		// a question.
		spend(buy(false));
		await game.pass(500);
		expect(spent()).toBeGreaterThan(first);
	},
);

it.each([
	["once, however often it was tapped", 0, 1, WAIT],
	["not at a price that the first one has raised", 1, 0, CHANGED],
])(
	"does what was tapped behind another action %s",
	async (_, rise, runs, told) => {
		const first = price();
		// Delays the deed itself, so the price changes while the other action is waiting behind
		// the purchase.
		game.world.deedDelay = LATE;
		spend(buy(false));
		const run = vi.fn();
		// With `rise` 0 the price stays 10 and the action runs once for two calls. With 1 it goes
		// from 10 to 11, and having no question to ask again, it is dropped with a toast.
		const offer = () => ({ price: price() > first ? 10 + rise : 10, run });
		for (const _ of [1, 2]) {
			spend(offer);
			await game.pass(500);
		}
		expect(run).not.toHaveBeenCalled();
		await game.pass(LATE);
		expect([run.mock.calls.length, spent()]).toEqual([runs, first]);
		expect(game.toasts).toContain(told);
	},
);

it("doesn't send by itself what waited for something that stays unanswered", async () => {
	refuse(game, P.C_2_S_BUY_BUILD_LIST);
	spend(buy(false));
	const run = vi.fn();
	spend(() => ({ question: "再战？", run }));
	await game.pass(500);
	await game.confirm();
	await game.pass(PATIENCE + 500);
	// The confirmed action is given up together with the silent one before it: it neither runs
	// late nor comes back as a question.
	expect(game.toasts).toContain(UNCONFIRMED);
	expect([run.mock.calls.length, boxes().length]).toEqual([0, 0]);
});

it("names the price before it is paid again, and leaves it to the server where that alone checks it", async () => {
	const agree = refuse(game, P.C_2_S_BUY_BUILD_LIST);
	// The price is twice what the role owns, so a check by the client would refuse it.
	// `isOnlyNamed` lets the request through, and the server takes its own price.
	const offer = (): PaidAction => ({
		...buy(false)(),
		price: 2 * START,
		isOnlyNamed: true,
	});
	spend(offer);
	await game.pass(PATIENCE + 600);
	agree();
	spend(offer);
	await game.pass(500);
	const { contentStr } = game.view(V.MESSAGE_BOX_VIEW);
	expect(contentStr).toContain(`${2 * START}`);
	expect(tips()).toContain(MAY_BE_DONE + MAY_RISE);
	await game.confirm();
	expect(spent()).toBeGreaterThan(0);
});

it("keeps to a price that falls by the second, but not to one that has risen", async () => {
	const run = vi.fn(() => send(P.C_2_S_BUY_BUILD_LIST, {}));
	let price = 10;
	const offer = (): PaidAction => ({
		price,
		isFalling: true,
		question: `花费${price}金币？`,
		run,
	});
	let doubt = "";
	// Opens the question at one price and confirms at another. The doubt is read in between,
	// because confirming may close the box that holds it.
	const askAt = async (asked: number, confirmed: number) => {
		price = asked;
		spend(offer);
		await game.pass(500);
		doubt = tips();
		price = confirmed;
		await game.confirm();
	};
	// Agreed at 10 but due at 11: nothing runs, and the question is open again. Confirming that
	// one at 10 then runs, since the price has fallen.
	await askAt(10, 11);
	expect([run.mock.calls.length, boxes().length]).toEqual([0, 1]);
	const agree = refuse(game, P.C_2_S_BUY_BUILD_LIST);
	price = 10;
	await game.confirm();
	expect([run.mock.calls.length, boxes().length]).toEqual([1, 0]);

	// It may still be done, however little is left of it.
	await game.pass(PATIENCE + 100);
	agree();
	await askAt(8, 7);
	expect(run).toHaveBeenCalledTimes(2);
	expect(doubt).toContain(MAY_BE_DONE);
});

it.each([false, true])(
	"pays once when it is done while he is asked whether to do it again, asking anyway: %s",
	async (isAsked) => {
		// The deed is done after the client has given up waiting, but within the 3000 ms for which
		// the second question is open.
		game.world.deedDelay = PATIENCE + 2000;
		// Its price doesn't rise.
		const action = buy(isAsked)();
		const offer = () => action;
		spend(offer);
		await game.pass(500);
		if (isAsked) await game.confirm();
		await game.pass(PATIENCE + 100);
		spend(offer);
		await game.pass(3000);
		const once = spent();
		expect(once).toBeGreaterThan(0);
		// A question that is asked only because of the doubt has closed.
		expect(boxes()).toHaveLength(Number(isAsked));
		if (isAsked) await game.confirm();
		// Longer than the delay of a deed, so a second purchase would show in `spent` by now.
		await game.pass(PATIENCE + 3000);
		expect(spent()).toBe(once);
	},
);

it.each([
	["late: the first answer may be for any of them", PATIENCE + 2000, 2],
	["silent once, and then quick", 0, 1],
])(
	"warns as long as the server owes an answer, if it is %s",
	async (_, late, warnings) => {
		const agree = late ? () => {} : refuse(game, P.C_2_S_BUY_BUILD_LIST);
		game.world.deedDelay = late;
		const doubts: boolean[] = [];
		// In the late case the first answer arrives after the second request and may belong to
		// either, so the third question still warns. The long third pause lets the rest come in,
		// and the fourth is free of doubt.
		for (const pause of [PATIENCE + 500, PATIENCE, 3 * PATIENCE, 0]) {
			spend(buy());
			await game.pass(500);
			doubts.push(tips().includes(MAY_BE_DONE));
			await game.confirm();
			await game.pass(pause);
			agree();
		}
		// Gives false, true, true, false for two warnings, and false, true, false, false for one.
		expect(doubts).toEqual([0, 1, 2, 3].map((i) => i > 0 && i <= warnings));
	},
);

it("takes no silence on one server for a doubt on the next", async () => {
	refuse(game, P.C_2_S_BUY_BUILD_LIST);
	spend(buy());
	await game.pass(700);
	await game.confirm();
	await game.pass(PATIENCE + 100);
	expect(game.toasts).toContain(UNCONFIRMED);
	const { timeNum } = app.role.mainCity;
	// Resetting the role stands for entering another server. Queue number and gold are put back so
	// that the same purchase is offered at the same price, and just the doubt may differ.
	app.role.resetVars();
	app.role.mainCity.timeNum = timeNum;
	app.role.gold = START;
	spend(buy());
	await game.pass(700);
	expect(tips()).toBe("");
});

it("takes no income for the answer to a purchase", async () => {
	game.world.deedDelay = PATIENCE + 2000;
	spend(buy(false));
	await game.pass(1000);
	// A gain of coins reaches the client while the purchase is open. The next question comes 500
	// ms before the deed is due, so the warning must still stand.
	game.role.gain({ type: Kind.COIN, num: 1 });
	await game.pass(PATIENCE);
	spend(buy(false));
	await game.pass(500);
	expect(tips()).toContain(MAY_BE_DONE);
});

it("says after a lost connection that the same may still be done, and goes on", async () => {
	app.login = new Login();
	account.logIn({ loginname: game.role.saved.account });
	const first = price();
	game.world.isSilent = true;
	spend(buy(false));
	await game.pass(1000);
	game.world.isSilent = false;
	game.world.cut();
	await game.pass(5000);
	send(P.C_2_S_LOAD_CHAR_INFO, {});
	await game.pass(500);
	spend(buy(false));
	await game.pass(500);
	expect([tips(), spent()]).toEqual([MAY_BE_DONE + MAY_RISE, 0]);
	await game.confirm();
	expect(spent()).toBe(first);
});

// Breaks the connection at three moments. After the request was sent the client can't tell whether
// it was carried out, so the first two cases warn alike although one purchase was made and the
// other wasn't. Without a request there is nothing to doubt.
it.each<
	[string, number, string, (confirm: () => Promise<void>) => Promise<void>]
>([
	[
		"before the answer",
		1,
		MAY_BE_DONE + MAY_RISE,
		async (confirm) => {
			game.world.delay = LATE;
			await confirm();
			Connection.get().drop("test");
		},
	],
	[
		"before the request",
		0,
		MAY_BE_DONE + MAY_RISE,
		async (confirm) => {
			game.world.isSilent = true;
			await confirm();
			Connection.get().drop("test");
		},
	],
	[
		"before he confirmed",
		0,
		"",
		async (confirm) => {
			Connection.get().drop("test");
			await confirm();
		},
	],
])(
	"tells the player after the new log-in that the connection broke %s, and sends nothing again",
	async (_, purchases, doubt, buyAndBreak) => {
		await game.logInByPage();
		const [before, first] = [spent(), price()];
		spend(buy());
		await game.pass(500);
		await buyAndBreak(async () => {
			game.view(V.MESSAGE_BOX_VIEW).btnConfirm.click();
			// Waits for the one before.
			spend(() => ({ ...buy(false)(), countsTaps: true }));
			await game.pass(100);
		});
		Object.assign(game.world, { delay: 0, isSilent: false });
		await game.pass(3000);
		// One toast for both the confirmed action and the one that waited behind it; the exact
		// list also rules out any other message.
		expect(game.toasts).toEqual([CUT_OFF]);
		await game.pass(5000);
		expect(spent() - before).toBe(purchases * first);
		spend(buy());
		await game.pass(500);
		expect(tips()).toBe(doubt);
	},
);

it("asks one question after the other, and begins anew when the price has changed", async () => {
	const asked = () => game.view(V.MESSAGE_BOX_VIEW).contentStr;
	const first = price();
	let extra = 0;
	spend(() => ({
		...buy(false)(),
		price: price() + extra,
		questions: [
			{ question: `共${price() + extra}金币` },
			{ question: "真的？" },
		],
	}));
	await game.pass(500);
	await game.confirm();
	expect([asked(), spent()]).toEqual(["真的？", 0]);
	// Changes the price between the two questions. Confirming the second leads back to the first
	// with the new sum, and both have to be confirmed again.
	extra = 1;
	await game.confirm();
	expect([asked(), spent()]).toEqual([`共${first + 1}金币`, 0]);
	for (const _ of [1, 2]) await game.confirm();
	await game.pass(500);
	// `extra` raised the offered price alone; the server still takes its own.
	expect(spent()).toBe(first);
});

it.each([
	["does what is free by now", "here", 0, 1, []],
	["says that the price is no longer the same", "here", 5, 0, [CHANGED]],
	["says that it would be done to something else", "there", 0, 0, [CHANGED]],
	["says that it can't be done any more", null, 0, 0, [CHANGED]],
])(
	"%s when no question is left to ask",
	async (_, target, price, runs, toasts) => {
		const run = vi.fn();
		let offered: PaidAction | null = {
			price: 10,
			question: "花费10金币？",
			target: "here",
			run,
		};
		spend(() => offered);
		await game.pass(500);
		// The new offer has no question, so a change can't be put to the player again. A price of
		// 0 for the same target runs; 5 instead of 10 is refused although it is lower, as the
		// offer isn't marked as falling.
		offered = target ? { price, target, run } : null;
		await game.confirm();
		expect([run.mock.calls.length, game.toasts]).toEqual([runs, toasts]);
	},
);

it("takes a number only for the price that was read", async () => {
	const taken: number[] = [];
	let each = 5;
	NumberOpener.ShowNew(
		3,
		(count) => taken.push(count),
		(count) => `${count * each}金币`,
	);
	await game.pass(500);
	const confirm = () => confirmView(game, V.ADJUST_NUM_UI1);
	// The player has read 15 gold for three pieces, and now it is 21. The first confirmation takes
	// nothing, the second accepts the new sum.
	each = 7;
	await confirm();
	expect(taken).toEqual([]);
	await confirm();
	expect(taken).toEqual([3]);
});
