/*
 * Plays server records to a logged-in role and checks what its caches, events and toasts make of
 * them. Before each case a new sandbox world lets a role of level 90 arrive, then closeAll ends
 * the activities in ACTIVITY_TYPE, so that a case begins with those it starts through run. Most
 * rules go in as JSON text, as the server would tell them, and the sandbox's time moves on where a
 * case needs an end or a timer.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE, RechargeGiftEnum } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { arrive, quietUi, tell } from "../../tools/test/arrive";
import type { Role } from "./Role";

let world: SandboxWorld;
let role: Role;
/**
 * Also the target under which the cases register their listeners, so that offTarget can drop them
 * together; it is emptied in place to stay the same object.
 */
const toasts: unknown[] = [];

beforeEach(async () => {
	toasts.length = 0;
	app.ui = quietUi({
		showHyperText: (text: unknown) => void toasts.push(text),
	});
	world = new SandboxWorld();
	role = await arrive(world, { level: 90 });
	closeAll();
});
afterEach(() => {
	events.offTarget(toasts);
	vi.restoreAllMocks();
});

/** The server's own activities end, and it tells no rules: those of the tests are left alone. */
function closeAll(): void {
	for (const activityType of Object.values(ACTIVITY_TYPE))
		tell(world, P.S_2_C_ACTIVITY_DAY, { activityType, value: -1 });
	const connection = Connection.get();
	// Bound before the spy takes its place; calling connection.send inside the mock would call the
	// mock again without end.
	const send = connection.send.bind(connection);
	// Requests for rules are recorded but go no further, so the sandbox cannot answer them with
	// rules that would replace those of a case.
	vi.spyOn(connection, "send").mockImplementation((id, values) => {
		if (id !== P.C_2_S_ACTIVITY_INFO) send(id, values);
	});
}

/** Runs an activity for an hour, with these rules. */
function run(activityType: number, rules?: unknown, value = 0): void {
	// Both records carry the same span, since a differing start or end marks another text. Without
	// rules only the day is told, and a value of -1 closes the activity.
	const startTime = clock.serverUTCTime;
	const span = { activityType, startTime, endTime: startTime + 3600 };
	tell(world, P.S_2_C_ACTIVITY_DAY, { ...span, value });
	if (rules)
		tell(world, P.S_2_C_ACTIVITY_INFO, {
			...span,
			activityInfo: JSON.stringify(rules),
		});
}

describe("an activity", () => {
	it("is asked for its rules while it is open, and read once they are whole", () => {
		const { send } = Connection.get();
		const told = vi.fn();
		run(ACTIVITY_TYPE.EPIPHANY, undefined, -1);
		expect(send).not.toHaveBeenCalled();
		events.on(EventEnum.ACTIVITY_DAY, told, toasts);
		run(ACTIVITY_TYPE.EPIPHANY);
		expect(send).toHaveBeenCalledWith(P.C_2_S_ACTIVITY_INFO, {
			activityType: ACTIVITY_TYPE.EPIPHANY,
		});

		const piece = (index: number, activityInfo: string, endTime = 9) =>
			tell(world, P.S_2_C_ACTIVITY_INFO, {
				activityType: ACTIVITY_TYPE.EPIPHANY,
				index,
				activityInfo,
				endTime,
			});
		// Pieces count down to index 0, the last: the three join to {"a":1}. Until then the text
		// cannot be parsed, and listeners are not told.
		piece(2, '{"a"');
		piece(1, ":1");
		expect(role.activity.getActivityInfo(ACTIVITY_TYPE.EPIPHANY)).toBeNull();
		expect(told).not.toHaveBeenCalled();
		piece(0, "}");
		expect(role.activity.getActivityInfo(ACTIVITY_TYPE.EPIPHANY)).toEqual({
			a: 1,
		});
		expect(told).toHaveBeenCalledOnce();
		// The text before it was complete, so this one starts anew instead of being appended; the
		// same text told twice does no harm.
		piece(0, '{"a":2}');
		piece(0, '{"a":2}');
		expect(role.activity.getActivityInfo(ACTIVITY_TYPE.EPIPHANY)).toEqual({
			a: 2,
		});
		// This piece is left unfinished. The next has another endTime, 11 instead of 10, so it
		// replaces the remnant and is not joined to it.
		piece(1, '{"lost', 10);
		piece(0, '{"a":3}', 11);
		expect(role.activity.getActivityInfo(ACTIVITY_TYPE.EPIPHANY)).toEqual({
			a: 3,
		});
		run(ACTIVITY_TYPE.EPIPHANY, undefined, -1);
		expect(
			role.activity.getActivityTotalData(ACTIVITY_TYPE.EPIPHANY),
		).toBeNull();
	});

	it("reads its rules whole after a log-in that has cut them off half-way", () => {
		const type = ACTIVITY_TYPE.EPIPHANY;
		run(type);
		const piece = (index: number, activityInfo: string) =>
			tell(world, P.S_2_C_ACTIVITY_INFO, {
				activityType: type,
				index,
				activityInfo,
			});
		piece(2, '{"a"');
		piece(1, ":1");
		// Had the half text outlived the log-in, the second round would be appended to it, giving
		// {"a":1{"a":1}, which cannot be parsed.
		tell(world, P.S_2_C_LOGIN_RESULT, { is_new: 1 });
		piece(2, '{"a"');
		piece(1, ":1");
		piece(0, "}");
		expect(role.activity.getActivityInfo(type)).toEqual({ a: 1 });
	});

	it("shows its button in its time, to those who are old enough", () => {
		const { activity, mainCity } = role;
		run(ACTIVITY_TYPE.DISCOUNTS, { 13: 50, lvllimit: 20 });
		expect(role.getDiscountById(13)).toBe(0.5);
		expect([activity.checkShowActivityBtn(), activity.checkShowColorfulBtn()]) //
			.toEqual([true, false]);
		// These two activities are open as well, but do not bring up the colorful button; the
		// rebate shop does, even with an empty list of rules.
		run(ACTIVITY_TYPE.SACRIFICE, { 1: {} });
		run(ACTIVITY_TYPE.LATERN, { ordinary: {} });
		expect(activity.checkShowColorfulBtn()).toBe(false);
		run(ACTIVITY_TYPE.REBATE_SHOP, []);
		expect(activity.checkShowColorfulBtn()).toBe(true);

		const city = mainCity.buildMap.get(0);
		// The limit is lvllimit, 20, measured by the level of building 0: 19 hides the button and
		// 20 is enough.
		if (city) city.cur_level = 19;
		expect(activity.checkShowActivityBtn()).toBe(false);
		if (city) city.cur_level = 20;
		expect(activity.checkShowActivityBtn()).toBe(true);
		// 3,700 seconds go by, 100 more than the hour for which run opens an activity.
		world.time.pass(3_700_000, 3_700_000);
		expect(activity.checkShowActivityBtn()).toBe(false);
		// Its time is over, but the server goes by its discounts until it says otherwise.
		expect(role.getDiscountById(13)).toBe(0.5);
		tell(world, P.S_2_C_ACTIVITY_DAY, {
			activityType: ACTIVITY_TYPE.DISCOUNTS,
			value: -1,
		});
		expect(role.getDiscountById(13)).toBe(1);
	});

	it("against rebels ends with its last reward", () => {
		run(ACTIVITY_TYPE.SUPPRESS, { reward: [1, 2, 3] }, 5);
		expect(role.activity.checkActivityIsShow(ACTIVITY_TYPE.SUPPRESS)).toBe(
			true,
		);
		tell(world, P.S_2_C_ACTIVITY_DRAW_REWARD, { index: 1 });
		expect(role.activity.isSuppressFinish).toBe(true);
	});

	it("counts the rewards taken by bits", () => {
		const taken = (status_info: number) => {
			tell(world, P.S_2_C_ACTIVITY_STATUS_INFO, {
				activity_type: ACTIVITY_TYPE.LOGIN_REWARD,
				status_info,
			});
			return role.activity.getActivityRewardStatus(ACTIVITY_TYPE.LOGIN_REWARD);
		};
		// 1280 is 256 + 1024, so bits 8 and 10 are set and bit 9 between them is not. 255 fills
		// just the eight bits below, which stand for no reward taken.
		expect([1280, 255].map(taken)).toEqual([[true, false, true], [false]]);
	});
});

describe("gifts", () => {
	const { UN_GIFT, FIRST_GIFT, FIRST_GIFT_REWARD, SUPER_GIFT } =
		RechargeGiftEnum;
	it.each([
		[UN_GIFT, 0, UN_GIFT],
		[UN_GIFT, 100, FIRST_GIFT],
		[UN_GIFT, 600, UN_GIFT],
		[FIRST_GIFT_REWARD, 600, SUPER_GIFT],
	])(
		"for recharges: from %s, with %s gold paid, to %s",
		(state, paid, then) => {
			// The state before the payment goes in as the activity's value. 100 gold lies between
			// the steps of 60 and 600.
			run(ACTIVITY_TYPE.FIRST_CHARGE, { 60: {}, 600: {}, lvllimit: 1 }, state);
			tell(world, P.S_2_C_ACCOUNT_INFO, { golden: paid });
			expect(role.activity.firstPayReward).toBe(then);
		},
	);

	it("are offered while they last, soonest end first", () => {
		const gift = (giftId: number, time: number, limitLevel = 1) => ({
			giftId,
			time,
			limitLevel,
			buyCount: 1,
		});
		const now = clock.serverUTCTime;
		const HOUR = 3600;
		run(ACTIVITY_TYPE.PUSH_GIFT, {
			level: [gift(1, 24), gift(2, 2, 40), gift(3, 2, 20), gift(4, 24)],
			ruler: [gift(5, 24)],
		});
		// Gift 1 ran out an hour ago, and gift 4 has been bought as often as its buyCount allows.
		// Gifts 2 and 3 end together, so the lower limitLevel, 20, puts 3 first. Gift 5 has no
		// offer and appears only among all gifts.
		tell(world, P.S_2_C_ACTIVITY_PUSH_GIFT_INFO, {
			pushGift: [
				{ id: 1, startTime: now - 25 * HOUR, count: 0 },
				{ id: 2, startTime: now, count: 0 },
				{ id: 3, startTime: now, count: 0 },
				{ id: 4, startTime: now, count: 1 },
			],
		});
		const { curPushGiftMap, allPushGiftMap } = role.activity;
		expect([...curPushGiftMap.values()].map((g) => g.map((one) => one.giftId))) //
			.toEqual([[3, 2], []]);
		expect([...allPushGiftMap.values()].map((g) => g.length)).toEqual([4, 1]);
	});

	it("fall in red envelopes at their times", () => {
		const told: number[] = [];
		events.on(
			EventEnum.RED_BAG_STATUS_EVENT,
			({ status }) => told.push(status),
			toasts,
		);
		const now = clock.serverUTCTime;
		// An envelope can be had less than 3 seconds from its time, so the one exactly 3 seconds
		// ago does not count and only status 1 is told.
		run(ACTIVITY_TYPE.HONGBAO, { [now + 60]: {}, [now - 3]: {} });
		expect(told).toEqual([1]);
		world.time.pass(60_000, 1000);
		world.time.pass(10_000, 1000);
		// The timer has checked once, telling 1 and then 2; closing another activity must not
		// cause a further check.
		run(ACTIVITY_TYPE.EPIPHANY, undefined, -1);
		expect(told).toEqual([1, 1, 2]);
		tell(world, P.S_2_C_ACTIVITY_DAY, {
			activityType: ACTIVITY_TYPE.HONGBAO,
			value: -1,
		});
		expect(told.at(-1)).toBe(0);
		role.resetVars();
		expect(app.role.activity.redBagStatus).toBe(0);
	});

	it("for the time away are as large as the role", () => {
		const OFFLINE = 2;
		tell(world, P.S_2_C_ONLINE_REWARD_INDEX, {
			rewardType: OFFLINE,
			leaveTime: 3,
		});
		expect(role.activity.getOnlineRewardIndexData(OFFLINE)).toBeDefined();
		const rows = app.staticData.onlineRewardJson.data.Offline ?? {};
		const [ident = "0", row] = Object.entries(rows)[0] ?? [];
		tell(world, P.S_2_C_ONLINE_REWARD_OK, {
			rewardType: OFFLINE,
			ident: Number(ident),
		});
		// The amount grows with the time away, 3, and the level, 90: a value of 100 gives 100 * 3
		// * 90 / 200 = 135. Without a row this is undefined, and the comparison below fails rather
		// than passing with nothing checked.
		const amounts = row?.Reward.map(
			({ value }) => `*${Math.floor((value * 3 * 90) / 200)}`,
		);
		expect(toasts.map((runs) => (runs as string[]).at(-1))).toEqual(amounts);
		expect(role.activity.getOnlineRewardIndexData(OFFLINE)).toBeUndefined();
	});
});
