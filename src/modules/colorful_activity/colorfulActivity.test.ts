/*
 * Drives the panels of the colourful activity window through a sandbox game: seven stars,
 * recharges, rebels, market packs and lanterns. The usual path is to enter with a level that
 * offers the activity, open its panel, tap, pass time, and compare the screen with both the
 * client's state and the server's. Many tests withhold, delay or refuse messages, since the client
 * must come to the right state even when a server tells less or tells it later.
 */
import { describe, expect, it, vi } from "vitest";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { keysFor } from "#rules/keyPrices";
import {
	sevenStarBox,
	sevenStarWheel,
} from "#sandbox/server/features/activities/sevenStars";
import { deliver } from "#sandbox/server/features/payments";
import { UNCONFIRMED } from "#utils/refusal";
import {
	buttonOf,
	openPanel,
	rowsOf,
	selectPanel,
} from "../../../tools/test/activities";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";

const WINDOW = V.COLORFUL_ACTIVITY_VIEW;
const DAY = 86_400_000;

/**
 * Read anew at each call, because a reset of the role may replace the object behind it.
 */
const stars = () => app.role.activity.sevenStarBox;
const confirm = (game: TestGame, view: string) =>
	game.tapIn(view, "bg/body/buttons/btnConfirm");

/**
 * The button must be one that opens the key panel; buying keys and starting automatic draws both
 * go through it.
 */
async function pickKeys(game: TestGame, button: SceneNode, count: number) {
	await game.tap(button);
	game
		.view(V.SEVENSTAR_GET_KEY_PANEL)
		.node.part("bg/body/number/picker", NumberPicker).value = count;
	await confirm(game, V.SEVENSTAR_GET_KEY_PANEL);
}

describe("the seven stars", () => {
	it.each([
		[10, 10, 50, 100, 3],
		[10, 10, 50, 150, 5],
		[10, 10, 50, 5, 0],
		[0, 0, 50, 100, 60_000],
		[10, 10, 0, 100, 60_000],
	])(
		"offer keys from %i, rising by %i to %i, for %i gold: %i",
		(baseGold, addGold, maxGold, gold, keys) => {
			// 5 gold do not reach the first price of 10 and give 0 keys. A price of 0, from a base
			// of 0 or a maximum of 0, would let the count grow without end, so 60,000 is the
			// answer there.
			expect(
				keysFor({ baseGold, addGold, maxGold, curBuyTimes: 0 }, gold),
			).toBe(keys);
		},
	);

	it("change a slot, sell keys, draw on behind the closed window, and open a chest", async () => {
		const game = await TestGame.enter({ level: 30 });
		let panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SEVENSTAR_BOX);
		const state = sevenStarBox.of(game.role);
		await game.tap(panel.need("ring/slots/slot1"));
		await game.tapIn(V.SEVENSTAR_CHANGE_VIEW, "bg/body/choices/choice2");
		await confirm(game, V.SEVENSTAR_CHANGE_VIEW);
		// Slot 1 holds choice 2, and its neighbours are untouched.
		expect(state.chosen.slice(0, 3)).toEqual([0, 2, 0]);

		await pickKeys(game, panel.need("buyBtn"), 7);
		// Seven keys, each 1 dearer than the one before, cost 91 gold and leave 409.
		expect(app.role.gold).toBe(500 - (10 + 11 + 12 + 13 + 14 + 15 + 16));
		// Two taps in a row must make one draw. The 7 bought keys and the 5 held before make 12,
		// and one draw leaves 11.
		game.screen.tap(panel.need("ring/boxBtn"));
		await game.tap(panel.need("ring/boxBtn"));
		expect(panel.part("keys/res_value", Label).text).toBe("X11");

		await pickKeys(game, panel.need("autoOpenBtn"), 9);
		app.ui.hide(WINDOW);
		// The window closes early in the run, so the remaining draws have to go on without it. One
		// draw by hand and nine automatic ones make the 10 expected below.
		expect(state.draws).toBeLessThan(5);
		await game.pass(15_000);
		expect([state.draws, stars().isSevenStarBoxAuto]).toEqual([10, false]);

		panel = await selectPanel(
			game,
			await game.open(WINDOW),
			ACTIVITY_TYPE.SEVENSTAR_BOX,
		);
		const silver = app.role.money;
		// The first chest pays once, after which openIndex is 0 and the hint names the next cost,
		// 20.
		await game.tap(panel.need("leftbg/chestsNode/content/listItem0/btn_open"));
		expect(game.toasts).toContain("额外获得:银币*30000");
		expect([app.role.money - silver, stars().openIndex]).toEqual([30_000, 0]);
		expect(panel.part("leftbg/costHintLb", RichText).text).toContain("20");
	});

	it.each([
		["passes over a change", false],
		["takes it seconds later", true],
	])("show the prize that a server offers which %s", async (_, isTaken) => {
		const game = await TestGame.enter({ level: 30 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SEVENSTAR_BOX);
		const slot = panel.part("ring/slots/slot1", ItemCell);
		const { picture } = slot;
		const chosen = [0, 2, 0, 0, 0, 0, 0, 0, 0, 0];
		// The server turns the change down, so the client can learn the outcome just from the
		// state it reads afterwards.
		refuse(game, P.C_2_S_ACTIVITY_ROTARY_DRAW_THIRD_CFG);
		if (isTaken)
			clock.after(3000, () => {
				// Writes the choice straight into the server's state after 3 seconds, as a server
				// would that takes the change late.
				sevenStarBox.of(game.role).chosen = chosen;
			});
		await game.tap(slot.node);
		await game.tapIn(V.SEVENSTAR_CHANGE_VIEW, "bg/body/choices/choice2");
		await confirm(game, V.SEVENSTAR_CHANGE_VIEW);
		await game.tap(panel.need("ring/boxBtn"));
		// The new prize shows at once, before the server's state has settled the matter.
		expect(slot.picture).not.toBe(picture);
		await game.pass(PATIENCE);
		// After the waiting time the slot follows the server: it keeps the new picture if the
		// choice was taken, and otherwise goes back with a toast.
		expect(slot.picture !== picture).toBe(isTaken);
		expect(game.toasts).toEqual(isTaken ? [] : [UNCONFIRMED]);
	});

	it("stop the wheel on the slot that the toast names, and lose no result when the window closes", async () => {
		const game = await TestGame.enter({ level: 30, daysOld: 7 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SEVENSTAR_SPIN);
		await game.tap(panel.need("ring/boxBtn"));
		await game.tap(panel.need("ring/boxBtn"));
		// The key is gone as soon as the draw is answered, from 5 to 4, but the toast waits for
		// the wheel to stop.
		expect([game.toasts, stars().keyNum]).toEqual([[], 4]);
		await game.pass(4000);
		// Ten slots of 36 degrees make a full turn, so 20 slots are two whole turns. An angle of
		// -828 gives 23 less 20, slot 3. Rounding absorbs small errors of the animation.
		const slot = -panel.need("ring/effNode").angle / 36 - 20;
		expect(game.toasts).toEqual([
			stars().rewardList[Math.round(slot)]?.[0]?.desc,
		]);

		await pickKeys(game, panel.need("autoOpenBtn"), 3);
		app.ui.hide(WINDOW);
		await game.pass(4000);
		// Three automatic draws take the keys from 4 to 1, and with the first draw 4 results are
		// listed, although the window was closed.
		expect([stars().keyNum, stars().rewardHintsList.length]).toEqual([1, 4]);
	});

	it("end automatic draws with their round, and leave the next one its keys", async () => {
		const game = await TestGame.enter({ level: 30 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SEVENSTAR_BOX);
		await pickKeys(game, panel.need("autoOpenBtn"), 3);
		app.ui.hide(WINDOW);
		expect(stars().isSevenStarBoxAuto).toBe(true);
		// After seven days the box round is over and the wheel is on. A run that went on would
		// spend keys there, which the server's count of 0 draws rules out.
		await game.skip(7 * DAY);
		await game.pass(10_000);
		expect([
			sevenStarWheel.of(game.role).draws,
			stars().isSevenStarBoxAuto,
		]).toEqual([0, false]);
	});

	it("use no further key unasked while the first draw may still come", async () => {
		const game = await TestGame.enter({ level: 30 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SEVENSTAR_BOX);
		// The server carries the draw out long after the client has stopped waiting for it.
		game.world.deedDelay = 2 * PATIENCE;
		await game.tap(panel.need("ring/boxBtn"));
		await game.pass(PATIENCE + 1000);
		// The first draw is still under way here. Sending another would use two keys for what the
		// player meant as one, so the server must count a single draw in the end.
		await game.tap(panel.need("ring/boxBtn"));
		await game.pass(3 * PATIENCE);
		expect(sevenStarBox.of(game.role).draws).toBe(1);
	});

	it("end automatic draws when an answer is lost, and with the cache", async () => {
		const game = await TestGame.enter({ level: 30 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SEVENSTAR_BOX);
		// Neither the result, nor a reload of the state, nor the key count can confirm the draw
		// now, so the run has to give up once its waiting time is over.
		game.world.withhold(P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD);
		game.world.withhold(P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD);
		game.world.withhold(P.S_2_C_UPDATE_BENEFIT);
		await pickKeys(game, panel.need("autoOpenBtn"), 3);
		await game.pass(PATIENCE);
		expect(game.toasts).toContain(UNCONFIRMED);
		expect(panel.part("autoOpenBtn", PushButton).text).toBe("自动开启");

		// Plans one more draw and then resets the role's data before it is due. The planned draw
		// must lapse with the cache, so the server still counts 1.
		stars().drawLater();
		app.ui.hideAll();
		app.role.resetVars();
		await game.pass(2000);
		expect(sevenStarBox.of(game.role).draws).toBe(1);
	});
});

it("follows the activities while its window is open, and takes back a choice among old rewards", async () => {
	const game = await TestGame.enter({ level: 30 });
	const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SEVENSTAR_BOX);
	await game.tap(panel.need("ring/slots/slot1"));
	expect(app.ui.getView(V.SEVENSTAR_CHANGE_VIEW)).toBeTruthy();
	// The choice belongs to the rewards of the round that ends here, so its pop-up closes by
	// itself, and the list trades the box for the wheel.
	await game.skip(7 * DAY);
	expect(app.ui.getView(V.SEVENSTAR_CHANGE_VIEW)).toBeFalsy();
	const { node } = game.view(WINDOW);
	const isListed = (type: number) =>
		node.find(`screen/body/left/itemScroll/content/activity${type}`) !== null;
	expect([
		isListed(ACTIVITY_TYPE.SEVENSTAR_BOX),
		isListed(ACTIVITY_TYPE.SEVENSTAR_SPIN),
	]).toEqual([false, true]);
});

it("lists an activity until the server closes it, whatever its time and what a load of the role names", async () => {
	const game = await TestGame.enter({ level: 30 });
	const { node } = await game.open(WINDOW).then(() => game.view(WINDOW));
	const activityType = ACTIVITY_TYPE.SEVENSTAR_SPIN;
	const isListed = () =>
		node.find(`screen/body/left/itemScroll/content/activity${activityType}`) !==
		null;
	// The end time lies 5 seconds ahead and 16 seconds pass, so each check runs after the
	// announced end.
	const announce = async (value: number) => {
		game.role.send(P.S_2_C_ACTIVITY_DAY, {
			activityType,
			activityName: "七星转盘",
			value,
			startTime: 0,
			endTime: clock.serverUTCTime + 5,
		});
		await game.pass(16_000);
	};
	// Only -1 closes it.
	await announce(-2);
	expect(isListed()).toBe(true);
	expect((await selectPanel(game, node, activityType)).active).toBe(true);
	await announce(0);
	// A load of the role must not drop an activity from the list.
	send(P.C_2_S_LOAD_CHAR_INFO, {});
	await game.pass(2000);
	expect(isListed()).toBe(true);
	await announce(-1);
	expect(isListed()).toBe(false);
});

it("pays the daily and the successive recharge once a day", async () => {
	const game = await TestGame.enter({ level: 20 });
	const daily = await openPanel(game, WINDOW, ACTIVITY_TYPE.DAILYRECHARGE);
	const withhold = () => game.world.withhold(P.S_2_C_ACTIVITY_STATUS_INFO);
	// Not every server tells the new status behind a payment.
	const recharge = async (gold: number) => {
		// The delay together with the withheld status lets the payment reach the client without
		// the status that would go with it. The panel has to ask for that itself.
		game.world.delay = 100;
		const release = withhold();
		deliver(game.role, { gold });
		await game.pass(50);
		release();
		await game.pass(300);
		game.world.delay = 0;
	};
	await recharge(250);
	// Nor behind a draw.
	const release = withhold();
	await game.tap(daily.need("buttons/get"));
	// The second tap must pay nothing: 50 buns come once, though no status follows the draw.
	await game.tap(daily.need("buttons/get"));
	expect(game.role.amount(Kind.BUN)).toBe(50);
	expect(daily.part("tips", Label).text).toBe("今日已充值：250");
	expect(daily.part("buttons/get", PushButton).text).toBe("已领取");
	release();

	const days = await selectPanel(
		game,
		game.view(WINDOW).node,
		ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
	);
	// Held back for the rest of the test, so the successive panel has to live without these
	// messages too.
	withhold();
	await game.tap(buttonOf(days, 0).node);
	expect(rowsOf(days).slice(0, 2)).toEqual([
		"第一天(250/60) got",
		"第二天(0/60) unready",
	]);
	const drawSecond = async () => {
		// On the same day a further 60 gold does not open the second day, hence 0 meat. After a
		// day has passed the same steps pay 50.
		await recharge(60);
		await game.tap(buttonOf(days, 1).node);
		return game.role.amount(Kind.MEAT);
	};
	expect(await drawSecond()).toBe(0);
	await game.skip(DAY);
	expect(await drawSecond()).toBe(50);
});

it("names a daily recharge of five digits", async () => {
	const game = await TestGame.enter({ level: 20 });
	const { DAILYRECHARGE } = ACTIVITY_TYPE;
	const daily = await openPanel(game, WINDOW, DAILYRECHARGE);
	// The activity info is sent again with just its value changed to 12,000. The field pp is taken
	// out, so the message carries the remaining fields.
	const { pp, ...info } = needed(
		app.role.activity.getActivityTotalData(DAILYRECHARGE),
	);
	const rules = { ...JSON.parse(info.activityInfo), value: 12_000 };
	const activityInfo = JSON.stringify(rules);
	game.role.send(P.S_2_C_ACTIVITY_INFO, { ...info, activityInfo });
	await selectPanel(game, game.view(WINDOW).node, DAILYRECHARGE);
	const digits = daily.need("header/digits").all(Sprite);
	const shown = digits.filter(({ node }) => node.active);
	// The last part of a sprite's path is its digit; the visible ones are read in node order.
	expect(shown.map(({ path }) => path.at(-1)).join("")).toBe("12000");
});

it("counts fights won against the rebels", async () => {
	const game = await TestGame.enter({ level: 12 });
	const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.SUPPRESS);
	// Six wins reach the goal of 5 but not that of 15. The reached goal stands first, so button 0
	// draws it for 10 buns. Drawn, it sinks to row 4, and the unfinished goal of 15 moves to the
	// top.
	game.role.did("win a fight", 6);
	await game.pass(100);
	await game.tap(buttonOf(panel, 0).node);
	expect(game.role.amount(Kind.BUN)).toBe(10);
	expect([rowsOf(panel)[0], rowsOf(panel)[4]]).toEqual([
		"获胜(6/15) ing",
		"获胜(5/5) got",
	]);
});

it("shows a market pack's goods while it is held, and sells it", async () => {
	const game = await TestGame.enter({ level: 45 });
	const { activity } = app.role;
	const packs = activity.getActivityInfo<object[]>(ACTIVITY_TYPE.REBATE_SHOP);
	// Servers may write numbers as texts.
	vi.spyOn(activity, "getActivityInfo").mockImplementation(() =>
		JSON.parse(JSON.stringify(packs), (_, value) =>
			typeof value === "number" ? String(value) : value,
		),
	);
	const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.REBATE_SHOP);
	const pack = panel.search("pack1") as SceneNode;
	// parseInt stops at the first character that is no digit, so words behind the number do no
	// harm.
	const left = () =>
		["total", "limit"].map((name) =>
			Number.parseInt(pack.part(name, Label).text, 10),
		);
	const [total = 0] = left();

	// The contents are shown just while the icon is pressed, so both edges are checked.
	game.screen.press(pack.need("icon"));
	expect(panel.part("contents/lines", RichText).text).toContain("包子 x 50");
	expect(panel.need("contents").active).toBe(true);
	game.screen.release(pack.need("icon"));
	expect(panel.need("contents").active).toBe(false);

	await game.tap(pack.need("btn_buy"));
	await game.confirm();
	expect(left()).toEqual([total - 1, 4]);
	expect([app.role.gold, game.role.amount(Kind.WINE)]).toEqual([440, 50]);
	// Not every server tells the player's purchases before all others.
	const gift = [{ id: 1, buyNum: 3 }];
	// Three purchases of a limit of 5 leave 2. The total must stay as it was, because this message
	// tells the player's own count alone.
	game.role.send(P.S_2_C_DISCOUNT_SHOP_INFO, { gift });
	await game.pass(100);
	expect(left()).toEqual([total - 1, 2]);
	// A level of 45 is below the 50 that this pack asks for.
	await game.tap(panel.search("pack4")?.need("btn_buy") as SceneNode);
	expect(game.toasts).toContain("主城50级可购买");
	await game.tap(panel.need("btnRight"));
	expect(panel.part("page", Label).text).toBe("2/2");
	expect(panel.need("btnRight").active).toBe(false);
});

describe("a lantern", () => {
	it("fills with the help that is asked for, and pays the chosen reward", async () => {
		const game = await TestGame.enter({ level: 100 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.LATERN);
		await game.tap(panel.need("normal/btn"));
		await game.tapIn(V.LATERN_SELECT_VIEW, "bg/body/choices/choice1");
		await confirm(game, V.LATERN_SELECT_VIEW);
		// No server is bound to send the invitation to who asks.
		game.world.withhold(P.S_2_C_LATERN_PLAYER_INFO);
		await game.tap(panel.need("help_btn"));
		expect(game.toasts).toContain("求助已发出");
		// A second call within ten seconds is refused and the toast names the wait.
		await game.tap(panel.need("help_btn"));
		expect(game.toasts).toContain("求助过于频繁，请10秒后再试");
		await game.pass(10_000);
		expect(panel.part("normal/progress/label", Label).text).toBe("60/100");
		await game.tap(panel.need("help_btn"));
		// The first call brought 60 of 100. The second fills the rest, and the chosen reward is
		// paid without a tap.
		await game.pass(6000);
		expect(app.role.militaryOrder).toBe(120);

		await game.tap(panel.need("normal/btn"));
		// Changing to another wish costs gold and is confirmed first.
		await game.confirm();
		await game.tapIn(V.LATERN_SELECT_VIEW, "bg/body/choices/choice0");
		await confirm(game, V.LATERN_SELECT_VIEW);
		expect(app.role.gold).toBe(450);
	});

	it.each([
		["before its own state has come", P.S_2_C_LATERN_INFO],
		["without a wish", P.S_2_C_LATERN_PLAYER_INFO],
	])("calls for help also %s", async (_, withheld) => {
		const game = await TestGame.enter({ level: 100 });
		// Withheld before the panel opens, so the first row tests a panel that has never had its
		// state.
		game.world.withhold(withheld);
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.LATERN);
		await game.tap(panel.need("help_btn"));
		expect(game.toasts).toEqual(["求助已发出"]);
	});

	it("has one senior wish left until that is made", async () => {
		const game = await TestGame.enter({ level: 100 });
		const panel = await openPanel(game, WINDOW, ACTIVITY_TYPE.LATERN);
		const left = () => panel.part("high/latern_count", RichText).text;
		// The angle brackets are the ends of the markup tags around the number.
		expect(left()).toContain(">1<");
		await game.tap(panel.need("high/btn"));
		// Nothing is picked for the player.
		await confirm(game, V.LATERN_SELECT_VIEW);
		expect(left()).toContain(">1<");
		await game.tapIn(V.LATERN_SELECT_VIEW, "bg/body/choices/choice0");
		await confirm(game, V.LATERN_SELECT_VIEW);
		expect(left()).toContain(">0<");
	});

	it("of another player brings no markup of his into the chat", async () => {
		const game = await TestGame.enter({ level: 100 });
		const lines = () => app.role.chatMgr.getMsgByChannel(Channel.CHAT_ALL);
		const before = lines().length;
		// The second server id holds a quote and a bracket that would end the param attribute
		// early, so that invitation is dropped whole. The first is kept, with the markup in the
		// name made harmless.
		for (const server_id of ["s2", '1"><b>'])
			game.role.send(P.S_2_C_LATERN_PLAYER_INFO, {
				wish_type: 1,
				acc_id: 77,
				server_id,
				name: "<b>甲",
			});
		await game.pass(100);
		const added = lines()
			.slice(before)
			.map(({ content }) => content);
		expect(added).toEqual([expect.stringContaining('param="38,77,s2"')]);
		expect(added[0]).not.toContain("<b>");
	});
});
