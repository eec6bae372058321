/*
 * Runs the purchase of military orders against a fake server and a fake window layer. A test sets
 * up a role with `buyer` and starts `buyOrder`; it can then act as the player through `confirm`
 * and as the server through `answer`, which the fakes fill in. Questions and toasts collect in
 * `shown` in the order they appear, so one comparison covers both wording and sequence.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { MilitaryOrders } from "#cache/MilitaryOrders";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { CommonLogic } from "./CommonLogic";
import type { MessageBoxOption } from "./MessageBoxOption";
import { giveRole, giveTables } from "./testing";

type Answer = (record: { result: number }) => void;

/** Questions and toasts, by the keys of their texts. */
let shown: unknown[] = [];
let confirm: (() => void) | null;
let answer: Answer;
const request = { afterwards: () => {} };
const server = {
	isOpen: true,
	// Keeps the latest handler whatever the message id, so `answer` reaches the last one
	// registered.
	on: (_id: number, handler: Answer) => {
		answer = handler;
	},
	off: vi.fn(),
	send: vi.fn(() => request),
	requests: {
		answered: request,
		during: (job: () => void) => {
			job();
			return [];
		},
		underWay: () => undefined,
	},
};

const texts = {
	"playerinfo.order.text41": "buy for ",
	"playerinfo.benefit3": " gold?",
	"playerinfo.buyorder.error2": "too little gold",
	"playerinfo.buyorder.error3": "refused",
	"playerinfo.buyorder.error4": "no more today",
};

beforeAll(() => {
	const Key = Object.entries(texts).map(([key, text]) => [key, { text }]);
	return giveTables({ Text: { Key: Object.fromEntries(Key) } });
});

beforeEach(() => {
	shown = [];
	vi.spyOn(Connection, "get").mockReturnValue(server as never);
	const ui = {
		getView: () => undefined,
		show: (
			_view: string,
			_type: null,
			_loading: null,
			{ content, success }: MessageBoxOption,
		) => {
			shown.push(content);
			confirm = success;
		},
		showHyperText: (text: string) => shown.push(text),
	};
	Object.assign(app, { ui });
});
afterEach(() => {
	vi.restoreAllMocks();
	// `server.send` is shared by the tests, so its recorded calls must go; otherwise a later
	// expectation of one call or none would count earlier ones.
	vi.clearAllMocks();
});

/**
 * Gold also decides whether orders are on sale: with 0, `isCanBuyOrder` is false. The result is
 * the record in which a purchase counts up.
 */
function buyer(gold: number, silenced = false) {
	const charInfo = { buy_military_times: 4 };
	giveRole({
		gold,
		charInfo,
		isCanBuyOrder: () => gold > 0,
		getDiscountById: () => 0.75,
		tipSetting: { getResult: () => silenced },
		militaryOrders: new MilitaryOrders(),
	});
	return charInfo;
}

it("says when no more orders are sold today", () => {
	buyer(0);
	expect(CommonLogic.instance.checkOrder()).toBe(false);
	CommonLogic.instance.buyOrder();
	// One text comes from `checkOrder` itself, the other from `buyOrder`.
	expect(shown).toEqual(["no more today", "no more today"]);
});

it("asks for the discounted price, and goes on once the orders are there", () => {
	const charInfo = buyer(75);
	const bought = vi.fn();
	CommonLogic.instance.buyOrder(bought);
	expect(shown).toEqual(["buy for 75 gold?"]);
	expect(server.send).not.toHaveBeenCalled();
	confirm?.();
	expect(server.send).toHaveBeenCalledOnce();
	expect(bought).not.toHaveBeenCalled();
	// Result 0 means success: the callback runs and the count goes from 4 to 5.
	answer({ result: 0 });
	expect(bought).toHaveBeenCalledOnce();
	expect(charInfo.buy_military_times).toBe(5);
});

it("buys nothing without gold or when the server refuses", () => {
	// One short of the price of 75, so nothing is sent.
	buyer(74, true);
	CommonLogic.instance.buyOrder();
	expect(server.send).not.toHaveBeenCalled();
	const charInfo = buyer(75, true);
	const bought = vi.fn();
	CommonLogic.instance.buyOrder(bought);
	answer({ result: 1 });
	expect(shown).toEqual(["too little gold", "refused"]);
	expect(bought).not.toHaveBeenCalled();
	expect(charInfo.buy_military_times).toBe(4);
});
