/*
 * Checks the pass from the tap to the server's record, with the client and a sandbox server side
 * by side on game time. A new game is entered before each test with the same ready role, which is
 * at level 12 unless the test sets another. Tests change the server's data directly or act through
 * the scene, let game time pass until the messages have arrived, and then compare the client's
 * cache and scene, the server's record and the toasts. A check made before that time has passed
 * would see the old state.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { passGoods } from "#cache/emperor_edict/passGoods";
import {
	GET_STATUS,
	EMPEROR_EDICT_TYPE as Task,
} from "#core/enum/EmperorEdictEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { itemOf } from "#sandbox/server/features/items";
import { pass, passRecord } from "#sandbox/server/features/pass/pass";
import { deliver } from "#sandbox/server/features/payments";
import { VETERAN } from "#sandbox/server/readyRoles";
import { UNCONFIRMED } from "#utils/refusal";
import { own } from "../../../tools/test/bag";
import { TestGame } from "../../../tools/test/TestGame";
import { EmperorEdictTaskItem } from "./EmperorEdictTaskItem";
import { passJumps } from "./passJumps";

/**
 * In milliseconds: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;
/**
 * The id of the item that unlocks the senior line.
 */
const KEY = 326;

let game: TestGame;
beforeEach(async () => {
	game = await TestGame.enter(VETERAN);
});

/**
 * The server's own record and not the client's cache: writing to it changes the game, and reading
 * it shows what was really granted.
 */
const record = () => pass.of(game.role).record;

/**
 * Changes only the given fields on the server, then sends the record and leaves 100 ms for it to
 * arrive. Without the sending, the client's cache would keep the old values.
 */
async function setRecord(values: Partial<ReturnType<typeof record>>) {
	Object.assign(record(), values);
	game.role.sendAll(passRecord(game.role));
	await game.pass(100);
}

const openPass = async () =>
	(await game.open(V.EMPEROR_EDICT_VIEW)).need("screen/body");

it("rewards are shown with their own amounts at any level, whatever their number", () => {
	// Both entries have the same type and tag, so they merge into one of 500 + 200 = 700, and its
	// description names the sum.
	const shown = passGoods([
		{ costType: Kind.COIN, tag: 1, num: 500 },
		{ costType: Kind.COIN, tag: 1, num: 200 },
	]);
	expect(shown.map(({ num, desc }) => [num, desc])).toEqual([
		[700, "银币*700"],
	]);
});

describe("levels", () => {
	it("tells states, overflow levels and the next key level", async () => {
		const cache = app.role.emperorEdict;
		await setRecord({ level: 10, drawLevel: 20, senior: 1 });
		expect([
			cache.getGetState(true, 5),
			cache.getGetState(false, 5),
			cache.getGetState(false, 11),
		]).toEqual([
			GET_STATUS.CAN_GET,
			GET_STATUS.HAS_GET,
			GET_STATUS.LV_NOT_ENOUGH,
		]);
		expect([cache.checkHasLevelReward(), cache.getNextSpecialLv()]).toEqual([
			true,
			20,
		]);
		// With 2 × 10 + 1 = 21 both lines are taken through level 10 and nothing is left; at 20
		// the senior line still had something to give. The same sum gives 23 at level 11 and 99 at
		// level 49 in the tests below.
		await setRecord({ drawLevel: 21 });
		expect(cache.checkHasLevelReward()).toBe(false);

		// Negative numbers name the overflow rows. With 105 = 2 × 52 + 1 both lines are taken
		// through level 52, so row -1 pays next at 53 and row -5 at 55.
		await setRecord({ level: 58, drawLevel: 105 });
		expect([
			cache.getNextOverLv(false, -1),
			cache.getNextOverLv(true, -5),
			cache.getNextSpecialLv(),
		]).toEqual([53, 55, 55]);
		expect([-1, -5].map((row) => cache.getOverLvRewardNum(false, row))).toEqual(
			[4, 1],
		);
		await setRecord({ senior: 0 });
		expect(cache.getNextOverLv(true, -1)).toBe(51);
	});

	it("claims once and toasts the sums; the senior line brings its past rewards", async () => {
		await setRecord({ level: 11, drawLevel: 0 });
		const body = await openPass();
		const claim = body.need("btn_onekey_reward");
		const silver = game.role.amount(Kind.COIN);
		// Two taps with no wait between them: the 60000 must be paid once, so the second tap must
		// not lead to another payout.
		game.screen.tap(claim);
		await game.tap(claim);
		expect(game.role.amount(Kind.COIN) - silver).toBe(60_000);
		await game.pass(600);
		expect(game.toasts).toContain("获得银币*60000");
		await game.pass(5000);
		await game.tap(claim);
		expect(game.toasts).toContain("暂无可领取的奖励");

		const lock = () =>
			body.need("reward_layout/list/content/listItem11/s_reward1/sp_lock")
				.active;
		expect(lock()).toBe(true);
		await game.tap(body.need("key/btn_advance"));
		// The delivery unlocks the senior line. Its past levels become claimable at once, so the
		// red point returns, and claiming them brings drawLevel to 2 × 11 + 1 = 23.
		deliver(game.role, { gold: 680, gift: 1001 });
		await game.pass(700);
		expect([lock(), claim.need("red_point").active]).toEqual([false, true]);
		app.ui.hide(V.COLLECTED_GENERAL_EFFECT_VIEW);
		const iron = game.role.amount(Kind.MATERIAL, 3);
		await game.tap(claim);
		expect(game.role.amount(Kind.MATERIAL, 3) - iron).toBe(40);
		expect(record().drawLevel).toBe(23);
	});

	it("takes a late answer for what it is, before the record has come anew", async () => {
		await setRecord({ level: 11, drawLevel: 0 });
		const claim = (await openPass()).need("btn_onekey_reward");
		// Messages are held up by 7000 ms. The red point must be gone once that time has passed,
		// and the further 12000 ms show that no toast about an unconfirmed claim follows.
		game.world.delay = 7000;
		await game.tap(claim);
		await game.pass(7000);
		expect(claim.need("red_point").active).toBe(false);
		await game.pass(12_000);
		expect(game.toasts).not.toContain(UNCONFIRMED);
	});

	it("brings for bought levels what the window named, also beyond the last row", async () => {
		await setRecord({ level: 49, drawLevel: 99, senior: 1 });
		const body = await openPass();
		await game.tap(body.need("head/btn_buy_level"));
		const buy = game.view(V.EMPEROR_EDICT_BUYLV_VIEW).node.need("bg/body");
		game.screen.type(buy.need("count/num_editbox"), "7");
		await game.pass(100);
		// Asked for before the purchase, because the call names only the 7 levels and goes by the
		// level the role has now. The purchase then leads from 49 to 56 and costs 7 × 50 = 350
		// gold.
		const named = passGoods(app.role.emperorEdict.getRewardsBuyGet(7).flat());
		const held = () =>
			named.map(({ type, ident }) => game.role.amount(type, ident));
		const gold = game.role.amount(Kind.GOLD);
		await game.tap(buy.need("foot/btn_buy"));
		expect([record().level, gold - game.role.amount(Kind.GOLD)]).toEqual([
			56, 350,
		]);
		// Read after the purchase and before the claim, so that the difference holds the claimed
		// rewards alone.
		const before = held();
		await game.tap(body.need("btn_onekey_reward"));
		expect(held().map((now, i) => now - (before[i] ?? 0))).toEqual(
			named.map(({ num }) => num),
		);
	});

	it("sells no level beyond the last one of the table", async () => {
		const { data } = app.staticData.passPortData;
		// Leaves 14 rows in the table for a role at level 12, so of the 7 levels typed in only 2
		// can be sold and the window offers level 14.
		const Level = Object.entries(data.Level ?? {}).slice(0, record().level + 2);
		Object.assign(app.staticData.passPortData, {
			data: { ...data, Level: Object.fromEntries(Level) },
		});
		const buy = (await game.open(V.EMPEROR_EDICT_BUYLV_VIEW)).need("bg/body");
		game.screen.type(buy.need("count/num_editbox"), "7");
		await game.pass(100);
		expect(buy.part("levels", Label).text).toContain("12级 → 14级");
	});

	it("finds out that a level was bought although the answer was lost", async () => {
		const body = await openPass();
		await game.tap(body.need("head/btn_buy_level"));
		const { node } = game.view(V.EMPEROR_EDICT_BUYLV_VIEW);
		// The server makes the purchase, but the message with the new record is withheld. Once
		// PATIENCE has run out, the client must still arrive at level 13 and close the window.
		game.world.withhold(P.S_2_C_PASSPORT_INFO);
		await game.tap(node.need("bg/body/foot/btn_buy"));
		game.world.distort(P.S_2_C_PASSPORT_INFO, record());
		await game.pass(PATIENCE);
		expect(body.part("head/lb_lvl", Label).text).toBe("13");
		expect(node.isValid).toBe(false);
	});

	it("takes no word of gained experience for a refusal of levels that are being bought", async () => {
		await openPass();
		const buy = await game.open(V.EMPEROR_EDICT_BUYLV_VIEW);
		// The purchase is held up by 1000 ms, and the message about experience comes in between.
		// The only toast expected is the one for level 13, so that message must not end the
		// purchase.
		game.world.deedDelay = 1000;
		await game.tap(buy.need("bg/body/foot/btn_buy"));
		game.role.send(P.S_2_C_PASSPORT_ADDEXP, {});
		await game.pass(1000);
		expect(game.toasts).toEqual(["战令已升至13级"]);
	});

	it("unlocks the senior line with one key only", async () => {
		const key = await own(game, KEY, { count: 2 });
		// The same request is sent twice without a pause. Of the two keys one must remain, so the
		// second request must not use up another.
		send(P.C_2_S_PASS_PORT_SENIOR_UNLOCK, { ep_id: key.id });
		send(P.C_2_S_PASS_PORT_SENIOR_UNLOCK, { ep_id: key.id });
		await game.pass(100);
		expect([
			app.role.emperorEdict.isSenior,
			itemOf(game.role, key.id)?.count,
		]).toEqual([true, 1]);
	});
});

describe("tasks", () => {
	let body: SceneNode;
	const rows = () => body.all(EmperorEdictTaskItem);
	const idents = () => rows().map(({ ident }) => ident);
	// Throws when the row is missing, so that a wrong ident is reported with its number instead of
	// as an error about undefined.
	const partOf = (ident: number, name: string) => {
		const row = rows().find((one) => one.ident === ident);
		if (!row) throw new Error(`task ${ident} has no row`);
		return row.node.need(name);
	};

	// Runs after the outer setup, which creates the game. Five fixed tasks without progress
	// replace the ones dealt to the role, so the tests below know which idents to expect.
	beforeEach(async () => {
		pass.of(game.role).daily = [
			Task.BUY_ORDER_2_TIMES,
			Task.DRILL,
			Task.UPGRAD_5_TIMES,
			Task.BUY,
			Task.REWARD,
		].map((ident) => ({ ident, progress: 0 }));
		body = await openPass();
		await game.tap(body.need("btn_group/tab1"));
	});

	it("sorts by state, and raises the level when all are claimed", async () => {
		expect(idents()).toEqual([2, 7, 22, 29, 67]);
		// Finished tasks come first, open ones next and taken ones last, each group by rising
		// ident. So 22 and 29 move to the front and, once claimed, to the end. The nine
		// strengthenings still read as 5/5.
		game.role.did("strengthen", 9);
		game.role.did("buy goods");
		await game.pass(100);
		expect(idents()).toEqual([22, 29, 2, 7, 67]);
		await game.tap(body.need("btn_onekey_reward"));
		expect(idents()).toEqual([2, 7, 67, 22, 29]);
		expect(partOf(22, "label_progress").get(Label)?.text).toBe("(5/5)");
		expect(body.part("head/lb_lvl", Label).text).toBe("13");
		expect(body.part("head/exp_val", Label).text).toBe("7/74");
	});

	it("swaps one for gold and finishes one with a secret order", async () => {
		const gold = game.role.amount(Kind.GOLD);
		await game.tap(partOf(Task.DRILL, "btn_refresh"));
		await game.confirm();
		expect(idents()).not.toContain(Task.DRILL);
		// Five different idents mean that the new task repeats none of those already in the list.
		// The swap costs 10 gold.
		expect([new Set(idents()).size, gold - app.role.gold]).toEqual([5, 10]);

		await game.tap(body.need("task_layout/tog_useorder"));
		await game.tap(partOf(Task.BUY, "btn_one_key_finish"));
		await game.confirm();
		expect(partOf(Task.BUY, "btn_get").active).toBe(true);
		// The other task is not finished along with it and shows its goto button, as the order
		// switch went off when the order was used.
		expect(partOf(Task.REWARD, "btn_goto").active).toBe(true);
		expect(body.part("task_layout/lb_order_num", Label).text).toBe("2");
	});

	it("pays a task once when all that comes for it is the reward", async () => {
		game.role.did("drill");
		await game.pass(100);
		// Without these answers the client can't tell whether the claim went through, and says so
		// after PATIENCE. The second tap repeats a claim that was already granted, so the
		// experience must stay at the 60 of a single payout.
		game.world.withhold(P.S_2_C_PASSPORT_GET_TASK_REWARD);
		game.world.withhold(P.S_2_C_PASSPORT_DAYLY_TASK_INFO);
		game.world.withhold(P.S_2_C_PASSPORT_ADDEXP);
		await game.tap(partOf(Task.DRILL, "btn_get"));
		await game.pass(PATIENCE);
		expect(game.toasts).toContain(UNCONFIRMED);
		await game.tap(partOf(Task.DRILL, "btn_get"));
		expect(record().curExp).toBe(60);
	});

	it("leads from every task to its feature", async () => {
		// A kind of task that is added to the enum without an entry in passJumps turns up in this
		// list and fails the test.
		expect(Object.values(Task).filter((kind) => !passJumps.has(kind))).toEqual(
			[],
		);
		await game.tap(partOf(Task.UPGRAD_5_TIMES, "btn_goto"));
		expect(app.ui.getView(V.EMPEROR_EDICT_VIEW)).toBeUndefined();
		expect(game.view(V.COMMON_VIEW).node.find("container/5")).toBeTruthy();
	});

	it("deals daily tasks anew each day, weekly ones each week", async () => {
		const weekly = () => app.role.emperorEdict.getTasks(false);
		expect(weekly()).toHaveLength(6);
		// A progress of -1 marks a task as taken. One day later the five daily tasks are new while
		// the weekly ones are still taken; after 1 + 6 = 7 days the weekly ones are new as well.
		for (const task of [
			...pass.of(game.role).weekly,
			...pass.of(game.role).daily,
		])
			task.progress = -1;
		await game.skip(DAY);
		expect(
			app.role.emperorEdict.getTasks(true).filter(({ isTaken }) => !isTaken),
		).toHaveLength(5);
		expect(weekly().every(({ isTaken }) => isTaken)).toBe(true);
		await game.skip(6 * DAY);
		expect(weekly().some(({ isTaken }) => isTaken)).toBe(false);
	});
});
