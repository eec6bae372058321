/*
 * Plays the daily and timed rewards through a test game, from log-in rewards, sign-ins and red
 * bags to the tasks of a returning player. Each test enters its own game into the shared variable,
 * sets up the role or the clock, taps nodes of the real windows and compares gains, texts and
 * buttons. Some withhold an answer or delay it, to see that the client still ends in the right
 * state. The helpers read the shared game when they are called, so a test must enter before it
 * uses them.
 */
import { describe, expect, it } from "vitest";
import { GoodsItem } from "#core/common/GoodsItem";
import {
	ACTIVITY_TYPE,
	REWARD_GOODS_TYPE as Kind,
	REWARD_DIALOG_TYPE as Reward,
	SEVEN_LOGIN_REWARD,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { BackBox } from "#modules/back/BackBox";
import { activityButtons } from "#modules/menu/activityButtons";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { closingOf } from "#sandbox/server/features/activities/activities";
import { redBags } from "#sandbox/server/features/activities/redBags";
import { timeRewards } from "#sandbox/server/features/timeRewards";
import type { NewRole } from "#sandbox/server/Game";
import { VETERAN } from "#sandbox/server/readyRoles";
import { UNCONFIRMED } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { arrive } from "../../../tools/test/arrive";
import { raiseCity } from "../../../tools/test/raiseCity";
import { TestGame } from "../../../tools/test/TestGame";

const DAY = 86_400_000;

let game: TestGame;

/** Enters, and goes on to that day and hour of the next month. */
async function enterOn(
	day: number,
	hour: number,
	who: Partial<NewRole> = VETERAN,
) {
	game = await TestGame.enter(who);
	const now = clock.date;
	// Date carries overflowing parts over: month 12 becomes January of the next year, and day 0 is
	// the last day of the present month.
	const then = new Date(now.getFullYear(), now.getMonth() + 1, day, hour);
	await game.skip(then.getTime() - now.getTime());
}

/** Returns what the role has gained of these kinds since now. */
function watch(...kinds: number[]) {
	// The amounts are read at this call, so whatever comes later counts, and each call of the
	// returned function gives the total since then, not since its last call.
	const before = kinds.map((kind) => game.role.amount(kind));
	return () =>
		kinds.map((kind, i) => game.role.amount(kind) - (before[i] ?? 0));
}

describe("the log-in reward", () => {
	// Opens the window anew for each draw, since a draw closes it, and finds the card by the rate
	// in its node's name.
	const draw = async (rate: number) => {
		const view = await game.open(V.LOGIN_REWARD_VIEW);
		await game.tap(view.need(`bg/body/layout/reward${rate}/btnGet`));
	};
	const isOffered = () => activityButtons.btnLogin.shows?.();

	it("is drawn at a rate for gold, and comes back the next day", async () => {
		game = await TestGame.enter(VETERAN);
		const gained = watch(Kind.GOLD, Kind.COIN, Kind.ORDERS);
		await draw(3);
		// The gold is negative as the price of the triple rate; the coins come to 216,000.
		expect(gained()).toEqual([-20, 3 * 600 * 120, 15]);
		// Arriving again in the same world shows that the reward stays drawn for the day and not
		// just until the next log-in.
		await arrive(game.world, VETERAN);
		await game.pass(700);
		expect(isOffered()).toBe(false);
		await game.skip(DAY);
		expect(isOffered()).toBe(true);
		// The reward is on offer at this point and has not been drawn again, so it is the closing
		// of the activity that takes the button away.
		game.role.sendAll([closingOf(ACTIVITY_TYPE.LOGIN)]);
		await game.pass(100);
		expect(isOffered()).toBe(false);
	});

	it("names the VIP level of a higher rate, and is paid once when its answer is lost", async () => {
		game = await TestGame.enter({ level: 20 });
		const gained = watch(Kind.ORDERS);
		// The role lacks the VIP level for the double rate, so this tap brings a question;
		// cancelling it leaves the reward undrawn for the rest of the test.
		await draw(2);
		await game.cancel();
		// Both messages are held back, so the client learns neither of the draw nor of the gain
		// and has to report it as unconfirmed.
		game.world.withhold(P.S_2_C_ACTIVITY_DAILY_REWARD_DRAW);
		game.world.withhold(P.S_2_C_UPDATE_BENEFIT);
		await draw(1);
		await game.pass(PATIENCE);
		expect(game.toasts).toContain(UNCONFIRMED);
		await draw(1);
		// Two draws at the single rate were tapped, yet the orders came once.
		expect(gained()).toEqual([3]);
	});
});

describe("whoever plays on", () => {
	const gifts = () => {
		const { activity, nation } = app.role;
		// Index 1 is the second day of the seven, which cannot be taken on the first day and can
		// on the next.
		const { stat } = needed(activity.SevenDayLoginDays[1]);
		return [activity.loginDay, stat, nation.isShowLagress];
	};
	const { CAN_GET, CAN_NOT_GET } = SEVEN_LOGIN_REWARD;

	it("past midnight is given what a new log-in would bring", async () => {
		game = await TestGame.enter({ level: 30 });
		// There is no request for all of it.
		game.world.game.isQuiet = false;
		// Takes the largess first, so that the last value is false before midnight and its return
		// to true can be seen.
		send(P.C_2_S_DRAW_LARGESS_REWARD, {});
		await game.pass(500);
		expect(gifts()).toEqual([1, CAN_NOT_GET, false]);
		await game.skip(DAY);
		expect(gifts()).toEqual([2, CAN_GET, true]);
	});

	it("behind the last gift isn't called back for one", async () => {
		game = await TestGame.enter({ level: 30 });
		// All seven gifts are taken, so the eighth day has nothing to call for: the day is counted
		// on, but the red point stays off.
		Object.assign(timeRewards.of(game.role), { days: 7, taken: 7 });
		await game.skip(DAY);
		expect(app.role.activity.loginDay).toBe(8);
		expect(activityButtons.btnSevenDayReward.redPoint?.()).toBe(false);
	});

	it("to the level of the king's gift needn't log in for it", async () => {
		game = await TestGame.enter({ level: 29 });
		game.world.game.isQuiet = false;
		raiseCity(game.role);
		await game.pass(60_000);
		// Day 1 and the second gift still out of reach show that no new day has begun; the rise in
		// level alone brought the king's gift.
		expect(gifts()).toEqual([1, CAN_NOT_GET, true]);
	});
});

it("finds a week's rewards by the places of its days, whatever the server numbers them from", async () => {
	game = await TestGame.enter(VETERAN);
	// Days numbered 7 and 8 stand at the first two places, so the window must show the rewards of
	// those places, not look for entries under 7 and 8.
	const dayData = [7, 8].map((day) => ({ day, stat: 0 }));
	game.role.send(P.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, { dayData });
	const view = await game.open(V.SEVEN_DAY_REWARD_NEW_VIEW);
	const shown = view.all(GoodsItem).map(({ goods }) => goods?.type);
	expect(shown).toEqual([Kind.COIN, Kind.EQUIPMENT]);
});

it("offers a day's reward no longer once it is confirmed, as a second tap would ask for it in vain", async () => {
	game = await TestGame.enter();
	const view = await game.open(V.SEVEN_DAY_REWARD_VIEW);
	// Looks the button up at each call, so that the check after the answer sees the list as it
	// then is.
	const take = () => view.need("bg/body/list/content/listItem0/btnTake");
	game.world.delay = 200;
	game.screen.tap(take());
	// 350 outlasts the delay of 200, so the confirmation has come by the time the button is
	// checked.
	await game.pass(350);
	expect(take().active).toBe(false);
});

it("brings for time away what its window shows", async () => {
	game = await TestGame.enter({ level: 57 });
	timeRewards.of(game.role).away = 1;
	// The time away is set on the server's side, and the client learns of it by logging in again.
	await game.logInAgain();
	const view = await game.open(V.REWARD_DIALOG_VIEW, Reward.OFFLINE);
	const goods = view.all(GoodsItem).map((item) => item.goods);
	// Watches just the kinds that the window shows, in its order, so that the gains can be
	// compared with the shown amounts one by one.
	const gained = watch(...goods.map((info) => info?.type ?? 0));
	await game.tap(view.need("bg/body/btnDraw"));
	expect(gained()).toEqual(goods.map((info) => info?.num));
	// One known amount is asked for as well, because an empty window would pass the comparison
	// above with two empty lists.
	expect(gained()).toContain(2850);
});

it("offers no reward any more that was paid while the connection was lost", async () => {
	game = await TestGame.enter({ level: 57 });
	timeRewards.of(game.role).away = 1;
	await game.logInByPage();
	const view = await game.open(V.REWARD_DIALOG_VIEW, Reward.OFFLINE);
	const isOffered = () => activityButtons.btnOffline.shows?.();
	expect(isOffered()).toBe(true);
	// The server pays but its answer never arrives, and then the connection is cut. What the
	// client shows afterwards must come from what it learns once it is connected again.
	game.world.withhold(P.S_2_C_ONLINE_REWARD_OK);
	await game.tap(view.need("bg/body/btnDraw"));
	game.world.cut();
	await game.pass(5000);
	// The first value tells that the reward was really paid, the second that the client no longer
	// offers it.
	expect([timeRewards.of(game.role).away, isOffered()]).toEqual([0, false]);
});

it("signs today in, makes up missed days for what the question names, and signs again after midnight", async () => {
	// Noon on the 6th: with today signed in, the five days before it are missed.
	await enterOn(6, 12);
	const view = await game.open(V.SIGN_IN);
	const makeUp = view.part("bg/btn_signin_before", PushButton);
	const missed = () =>
		view
			.need("bg/list/content")
			.all(Label)
			.filter(({ text }) => text.endsWith("漏签")).length;
	const gained = watch(Kind.ORDERS, Kind.GOLD);
	// Two taps with no wait between them; the gain of 10 orders below shows that today is signed
	// in once.
	game.screen.tap(view.need("bg/btn_signin"));
	await game.tap(view.need("bg/btn_signin"));
	expect(game.toasts).toContain("签到获得军令*10");
	expect(gained()).toEqual([10, 0]);
	// Each row gives the button's text and the missed days before a make-up, and the gold spent in
	// all after it. Three of the five days cost 30, the other two 20 more, which makes 50; the
	// orders stay at 10 throughout.
	for (const [text, due, gold] of [
		["补签3天", 5, -30],
		["补签2天", 2, -50],
	] as const) {
		expect([makeUp.text, missed()]).toEqual([text, due]);
		await game.tap(makeUp.node);
		await game.confirm();
		expect(gained()).toEqual([10, gold]);
	}
	expect([makeUp.node.active, missed()]).toEqual([false, 0]);
	// One day signed in and five made up give 6; the day after midnight makes it 7.
	expect(view.part("bg/lb_tips", Label).text).toBe("本月已签到6天");
	await game.skip(DAY);
	await game.tap(view.need("bg/btn_signin"));
	expect(view.part("bg/lb_tips", Label).text).toBe("本月已签到7天");
});

it("shows the new month on its first day", async () => {
	// Day 0 of the next month is the last day of this one, so the window opens on a month of 30
	// days and one day later must show one of 31.
	await enterOn(0, 12);
	const view = await game.open(V.SIGN_IN);
	const days = () => view.need("bg/list/content").nodes.length;
	expect(days()).toBe(30);
	await game.skip(DAY);
	expect(days()).toBe(31);
});

it("shows the days of a make-up whose answer was lost, so that none is bought by mistake", async () => {
	await enterOn(3, 12);
	const view = await game.open(V.SIGN_IN);
	game.world.withhold(P.S_2_C_ACTIVITY_SIGN_IN);
	await game.tap(view.need("bg/btn_signin_before"));
	await game.confirm();
	await game.pass(PATIENCE);
	// On the 3rd two days were missed and today is not signed in, so the count of 2 is the make-up
	// itself, known without its answer.
	expect(view.part("bg/lb_tips", Label).text).toBe("本月已签到2天");
	expect(view.need("bg/btn_signin_before").active).toBe(false);
});

it("grabs a share of a red bag once, and opens the next one at its hour", async () => {
	// At five in the morning the three bags tapped below are in three states: the first is empty,
	// the second open and the third not yet due.
	await enterOn(2, 5);
	const view = await game.open(V.RED_BAG_POP_VIEW);
	const bag = (place: number) => view.need(`bg/list/content/listItem${place}`);
	const gained = watch(Kind.GOLD);
	for (const [place, refusal] of [
		[1, "红包已被抢完"],
		[3, "红包尚未到开抢时间"],
	] as const) {
		await game.tap(bag(place));
		expect(game.toasts).toContain(refusal);
	}
	await game.tap(bag(2));
	await game.confirm();
	// The bag at place 2 of the list is kept under 3 in the sandbox's record.
	const share = redBags.of(game.role).grabbed[3];
	expect(gained()).toEqual([share]);
	expect(bag(2).part("sp0/lb_reward", Label).text).toBe(`+${share}`);
	app.ui.hide(V.COMMON_REWARD_UI);
	await game.tap(bag(2));
	expect(game.toasts).toContain("主公已抢过该红包");
	// One hour on, from five to six, the next bag opens in the window that is still showing.
	await game.skip(3_600_000);
	expect(bag(3).need("btn_get").active).toBe(true);
});

it("shows the share of a red bag also when the list has closed", async () => {
	await enterOn(2, 5);
	const view = await game.open(V.RED_BAG_POP_VIEW);
	// The delay leaves time to close the list between the tap and the answer, so the share has to
	// be shown without the window that asked for it.
	game.world.deedDelay = 1500;
	await game.tap(view.need("bg/list/content/listItem2"));
	await game.confirm();
	app.ui.hide(V.RED_BAG_POP_VIEW);
	await game.pass(1500);
	expect(isOpen(V.COMMON_REWARD_UI)).toBe(true);
});

describe("a returning player", () => {
	it("opens the boxes of his days and draws finished tasks, each once", async () => {
		game = await TestGame.enter(VETERAN);
		game.role.did("win a fight", 30);
		const view = await game.open(V.BACK_UI_VIEW);
		const boxes = view.all(BackBox).map(({ node }) => node);
		const gained = watch(Kind.ORDERS);
		expect(view.part("bg/days/bar", ProgressBar).progress).toBeCloseTo(0.4);
		// The first box is tapped twice and must pay its 30 orders once; the fourth asks for five
		// days and is refused.
		for (const place of [0, 0, 3]) await game.tap(boxes[place] ?? view);
		expect(gained()).toEqual([30]);
		expect(game.toasts.at(-1)).toBe("登录满5天后方可领取");
		// The first box is already opened, the next two wait to be opened, and the last three are
		// not reached yet.
		expect(boxes.map((box) => Number(box.need("can_open").active))).toEqual([
			0, 1, 1, 0, 0, 0,
		]);

		const task = () => view.need("bg/tasks/content/listItem1");
		await game.tap(task().need("getBtn"));
		// The gain is counted from before the boxes, so the task itself brought 20 orders.
		expect(gained()).toEqual([50]);
		expect(task().need("alreadyGet").active).toBe(true);
	});

	it("is anybody who was away for a week, once his level opens the tasks", async () => {
		game = await TestGame.enter({ level: 49 });
		expect(app.role.backActivityEventInfo).toBeUndefined();
		// The world's own time moves on before the role arrives again, which makes the week one of
		// absence and not of play.
		game.world.time.skip(7 * DAY);
		await arrive(game.world, { level: 49 });
		const grid = await game.open(V.RIGHT_TOP_BAR_VIEW);
		const button = grid.need("topMenuMask/gridLayout/btnBack");
		// A week away is not enough by itself: the button stays hidden until the level rises, and
		// then comes without a new log-in.
		expect(button.active).toBe(false);
		raiseCity(game.role);
		await game.pass(1000);
		expect(button.active).toBe(true);
	});
});
