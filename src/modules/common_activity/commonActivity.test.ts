/*
 * Plays the common activities through a test game that holds both the client and a sandbox server.
 * Most cases open a panel, tap its buttons and compare toasts, rows and the role's goods, while
 * simulated time is moved on with pass and skip. Answers are delayed, withheld or distorted to
 * check that rewards and exchanges are counted once. The last cases use the server's mail and the
 * exchange counts directly, without a panel.
 */
import { describe, expect, it } from "vitest";
import { GoodsItem } from "#core/common/GoodsItem";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { ActivityEntry } from "#modules/activity/ActivityEntry";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { offerGeneral } from "#sandbox/server/features/generals/changes";
import { mail } from "#sandbox/server/features/mail";
import { deliver } from "#sandbox/server/features/payments";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import {
	buttonOf,
	openPanel,
	rowOf,
	rowsOf,
	selectPanel,
} from "../../../tools/test/activities";
import { arrive } from "../../../tools/test/arrive";
import { expectSameBags, own } from "../../../tools/test/bag";
import { expectFault } from "../../../tools/test/faults";
import { TestGame } from "../../../tools/test/TestGame";
import { CommonActivityView } from "./CommonActivityView";

const DAY = 86_400_000;
const WINDOW = V.COMMON_ACTIVITY_VIEW;

describe("goals", () => {
	it("are drawn once, move down, and stay drawn after a restart until the next round", async () => {
		const game = await TestGame.enter({ level: 27 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.MAIN_CITY_LEVEL);
		const silver = app.role.money;
		expect(rowsOf(panel).slice(0, 3)).toEqual([
			"主城达到20级 ready",
			"主城达到25级 ready",
			"主城达到30级 ing",
		]);

		// Both taps happen before any time passes, so the second one comes while the first is
		// unanswered. A single toast shows that only one draw was paid.
		for (const _ of [1, 2]) game.screen.tap(buttonOf(panel, 0).node);
		await game.pass(200);
		expect(game.toasts).toEqual(["银币*50000，福袋*1"]);
		expect(rowsOf(panel).slice(0, 2)).toEqual([
			"主城达到25级 ready",
			"主城达到30级 ing",
		]);
		// These requests go past the buttons: index 0 is already drawn, and index 2 needs level 30
		// while the role has 27. The silver may therefore differ only by the 50,000 of the first
		// draw.
		send(P.C_2_S_ACTIVITY_LV_TARGET_REWARD, { index: 0 });
		send(P.C_2_S_ACTIVITY_LV_TARGET_REWARD, { index: 2 });
		await game.pass(100);
		expect(app.role.money).toBe(silver + 50_000);

		app.ui.hideAll();
		// The restart forces the drawn state to come from what the server has kept, not from the
		// client's memory.
		game.world.restart();
		const { activity } = await arrive(game.world);
		expect(
			activity.getActivityRewardStatus(ACTIVITY_TYPE.MAIN_CITY_LEVEL),
		).toEqual([true]);
		// Fourteen days lead into a new round, in which the first goal must be open again.
		await game.skip(14 * DAY);
		expect(
			activity.getActivityRewardStatus(ACTIVITY_TYPE.MAIN_CITY_LEVEL),
		).toEqual([false]);
	});

	it("say so when an answer is lost, and pay nothing twice", async () => {
		const game = await TestGame.enter({ level: 35 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.LOGIN_REWARD);
		const silver = app.role.money;
		// The role has level 35, so silver that counts per level comes to 35,000.
		expect(rowOf(panel, 0).all(GoodsItem)[0]?.goods?.num).toBe(35_000);
		// With the answer withheld, the client can't learn directly that the first tap was paid.
		// The second tap must not pay again, so silver rises by 35,000 once.
		game.world.withhold(P.S_2_C_ACTIVITY_REWAERD_INFO);
		await game.tap(buttonOf(panel, 0).node);
		await game.tap(buttonOf(panel, 0).node);
		await game.pass(6000);
		expect(app.role.money).toBe(silver + 35_000);
		// The drawn goal has moved down, which leaves the goal for two days in the first row. It
		// becomes ready after one more day.
		expect(rowsOf(panel)[0]).toBe("累计登录2天 ing");
		await game.skip(DAY);
		expect(rowsOf(panel)[0]).toBe("累计登录2天 ready");
	});

	it.each([
		["a general", ACTIVITY_TYPE.EPIPHANY, 3, P.S_2_C_GET_EPIPHANY_REWARD],
		[
			"recharging",
			ACTIVITY_TYPE.ACCUMULATE,
			0,
			P.S_2_C_PAY_ACTIVITY_DRAW_REWARD,
		],
	] as const)(
		"for %s count as drawn although the answer is lost",
		async (_, type, row, answer) => {
			const game = await TestGame.enter({ level: 30 });
			// Both cases share this setup: the general opens the goal in row 3 of the one panel,
			// the payment the goal in row 0 of the other.
			offerGeneral(game.role, 2972);
			deliver(game.role, { gold: 60 });
			const panel = await openPanel(game, WINDOW, type);
			game.world.withhold(answer);
			expect(buttonOf(panel, row).isReady).toBe(true);
			await game.tap(buttonOf(panel, row).node);
			// This outlasts the client's patience, so the request ends in doubt and the state is
			// asked for again. The short wait after it leaves time for that second answer.
			await game.pass(PATIENCE + 1000);
			await game.pass(100);
			expect(buttonOf(panel, row).isReady).toBe(false);
		},
	);

	it("are marked in the list for as long as a reward waits", async () => {
		const game = await TestGame.enter({ level: 22 });
		const window = await game.open(WINDOW);
		// The marks are read anew at each call, so the same function serves before and after the
		// draw.
		const marked = () =>
			window
				.all(ActivityEntry)
				.filter(({ node }) => node.need("red_point").active)
				.map(({ ident }) => ident);
		await game.pass(1000);
		const { MAIN_CITY_LEVEL, LOGIN_REWARD } = ACTIVITY_TYPE;
		// At level 22 the goal for level 20 waits, and so does the first login day. Once the level
		// reward is drawn, the next goal needs level 25, so only the login activity stays marked.
		expect(marked()).toEqual([MAIN_CITY_LEVEL, LOGIN_REWARD]);
		const panel = await selectPanel(game, window, MAIN_CITY_LEVEL);
		await game.tap(buttonOf(panel, 0).node);
		await game.pass(1000);
		expect(marked()).toEqual([LOGIN_REWARD]);
	});

	it("for a general open when he can be recruited", async () => {
		const game = await TestGame.enter({ level: 30 });
		offerGeneral(game.role, 2972);
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.EPIPHANY);
		// Row 0 belongs to a general who wasn't offered, so it shows that the offer opens row 3
		// alone.
		expect([0, 3].map((row) => buttonOf(panel, row).isReady)).toEqual([
			false,
			true,
		]);
		// The slow answer makes the test wait for the server before it looks at the toasts and the
		// button.
		game.world.delay = 4000;
		await game.tap(buttonOf(panel, 3).node);
		await game.pass(4000);
		expect(game.toasts).toEqual(["银币*50000", "包子*50"]);
		expect(game.role.amount(Kind.BUN)).toBe(50);
		expect(buttonOf(panel, 3).text).toBe("已领取");
	});

	it("for a general can be had again in the next round", async () => {
		const game = await TestGame.enter({ level: 30 });
		offerGeneral(game.role, 2972);
		const open = () => openPanel(game, WINDOW, ACTIVITY_TYPE.EPIPHANY);
		await game.tap(buttonOf(await open(), 3).node);
		// The window is closed before the round changes, so the second open has to show the state
		// of the new round.
		app.ui.hide(WINDOW);
		await game.skip(28 * DAY);
		expect(buttonOf(await open(), 3).isReady).toBe(true);
	});

	it("of recharges follow a payment while the panel is open", async () => {
		const game = await TestGame.enter({ level: 20 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.ACCUMULATE);
		expect(rowsOf(panel)[0]).toBe("累计充值\n(0/60) unready");
		// The panel stays open during the payment, so the goal becomes ready only if the recharge
		// event leads to a new record.
		deliver(game.role, { gold: 60 });
		await game.pass(300);
		await game.tap(buttonOf(panel, 0).node);
		expect(game.toasts).toContain("领取成功");
		expect(app.role.militaryOrder).toBe(110);
		// The goal of 60 is drawn and has moved down, so the first row now shows the same total of
		// 60 against 300.
		expect(rowsOf(panel)[0]).toBe("累计充值\n(60/300) unready");
	});
});

it("tells how far the player has come in the tower's race", async () => {
	const game = await TestGame.enter(VETERAN);
	const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.TOWER_RANK);
	// This is the text for a player who isn't in the ranking. The pattern leaves the number open,
	// as it depends on how many ranks the server lists.
	expect(panel.part("banner/text", RichText).text).toMatch(
		/已通关102层，未进前\d+名/,
	);
});

describe("an exchange", () => {
	async function exchange(game: TestGame, panel: SceneNode, row: number) {
		await game.tap(buttonOf(panel, row).node);
		await game.confirm();
	}

	it("lowers materials once, and ends at its limit", async () => {
		const game = await TestGame.enter({ level: 30 });
		game.role.gain({ type: Kind.MATERIAL, id: 5, num: 200 });
		const panel = await openPanel(
			game,
			WINDOW,
			ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
		);
		// Three exchanges at 30 units each lower the material from 200 to 110, and they use up the
		// limit of 3.
		for (let times = 0; times < 3; times++) await exchange(game, panel, 3);
		expect([app.role.material.getMaterialCountById(5), app.role.gold]).toEqual([
			110, 350,
		]);
		expect(game.role.amount(Kind.EQUIPMENT, 347)).toBe(3);
		expect(rowOf(panel, 3).part("operation/limit", RichText).text).toContain(
			"3/3",
		);
		expect(buttonOf(panel, 3).isReady).toBe(false);
	});

	// The cases cover one stack that is larger than needed, one that fits exactly, units spread
	// over single stacks, and stacks where the first holds too few or more than enough.
	it.each([[[5]], [[2]], [[1, 1, 1]], [[1, 3]], [[3, 3]]])(
		"takes two units from stacks of %j",
		async (counts) => {
			const game = await TestGame.enter({ level: 30 });
			for (const count of counts) await own(game, 324, { count });
			// The amount is read after the stacks are added, so only the difference of two counts.
			const before = game.role.amount(Kind.EQUIPMENT, 324);
			await exchange(
				game,
				await openPanel(game, WINDOW, ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW),
				2,
			);
			expect(game.role.amount(Kind.EQUIPMENT, 324)).toBe(before - 2);
			expectSameBags(game);
		},
	);

	it("is booked when its answer comes after the window has closed", async () => {
		const game = await TestGame.enter({ level: 30 });
		await own(game, 324, { count: 5 });
		const panel = await openPanel(
			game,
			WINDOW,
			ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
		);
		// The answer is still on its way when the window is hidden, so the booking can't depend on
		// the view. Of 5 units, 3 must be left.
		game.world.delay = 2000;
		await exchange(game, panel, 2);
		app.ui.hide(WINDOW);
		await game.pass(2000);
		expect(game.role.amount(Kind.EQUIPMENT, 324)).toBe(3);
		expectSameBags(game);
	});
});

it("shows the rules of every activity, and a damaged text shuts its own panel alone", async () => {
	const game = await TestGame.enter(VETERAN);
	await openPanel(game, WINDOW, ACTIVITY_TYPE.ACCUMULATE);
	const window = game.view(WINDOW).node;
	const types = window.all(ActivityEntry).map(({ ident }) => ident);
	expect(types).toEqual(CommonActivityView.SHOW_ACTIVITIES);

	// The text is valid JSON, but goal 100 has the number 7 where a list of rewards belongs, so
	// the damage shows only when the rows are built.
	game.role.send(P.S_2_C_ACTIVITY_INFO, {
		activityType: ACTIVITY_TYPE.PAY,
		index: 0,
		startTime: 0,
		endTime: 0,
		activityInfo: '{"100":7}',
	});
	await game.pass(100);
	const shut = [];
	// The walk goes on through all types after the damaged one, which shows that the other panels
	// still open. Each type must show either rows or the closed notice, not both.
	for (const type of types) {
		const panel = await selectPanel(game, window, type);
		const hasRows =
			panel.active && panel.part("reward/body", RecyclingList).data.length > 0;
		expect(window.need("screen/body/closed").active).toBe(!hasRows);
		if (!hasRows) shut.push(type);
	}
	expect(shut).toEqual([ACTIVITY_TYPE.PAY]);
	// The fault raised by the damaged panel is expected here, by the name of the step that failed.
	expectFault(`show activity ${ACTIVITY_TYPE.PAY}`);
});

it("mails the rewards of activities that have no button, each once", async () => {
	const game = await TestGame.enter({ level: 30 });
	const count = (title: string) =>
		mail.of(game.role).letters.filter((letter) => letter.title === title)
			.length;
	for (const num of [40, 120, 10]) game.role.pay({ type: Kind.GOLD, num });
	deliver(game.role, { gold: 680 });
	// The second skip gives a repeated letter time to arrive, which would raise the counts.
	await game.skip(1000);
	await game.skip(1000);
	expect(["累计消费", "单笔充值", "节日活动"].map(count)).toEqual([2, 1, 1]);
});

it("counts exchanges whose answers are all late, though the server tells no counts", async () => {
	const game = await TestGame.enter(ELDER);
	// Without the server's counts, the numbers must come from the calls to make. Offer 1 is made
	// twice and offer 2 once, all before any time passes.
	game.world.withhold(P.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN);
	const { exchanges } = app.role.activity;
	for (const offer of [1, 2, 1]) exchanges.make(offer, []);
	await game.pass(1000);
	expect([1, 2].map((offer) => exchanges.countOf(offer))).toEqual([2, 1]);
});

it("counts the exchanges of a new round from nothing, though one of the last round was refused", async () => {
	const game = await TestGame.enter(ELDER);
	const { exchanges } = app.role.activity;
	const exchange = (offer: number) => {
		exchanges.make(offer, []);
		return game.pass(100);
	};
	for (const offer of [1, 1, 1]) await exchange(offer);
	// The fourth exchange gets an answer with index 0, which stands for a refusal. Neither it nor
	// the three before it may carry over, so one exchange after seven days must count as 1.
	const refused = { index: 0 };
	const release = game.world.distort(P.S_2_C_SEA_FEST_EXCHANGE_GIFT, refused);
	await exchange(1);
	release();
	await game.skip(7 * 86_400_000);
	await exchange(1);
	expect(exchanges.countOf(1)).toBe(1);
});
