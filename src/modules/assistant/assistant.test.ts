/*
 * Exercises the assistant, which carries out a player's chores in one run, from the parsing of a
 * single report up to whole games against the sandbox server. Each test after the first enters a
 * TestGame of its own, switches chores on by tapping their rows or directly through switchOn, and
 * then lets game time pass. What came of it is read from the client's state under app.role, from
 * the nodes and texts of the open views, from the messages sent and from the server's own records.
 * Several tests delay or refuse answers to see what is shown or sent in the meantime.
 */
import { expect, it, vi } from "vitest";
import { readFinishReport } from "#cache/assistant/finishReport";
import {
	ASSISTANT_TYPE as Chore,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { FinishRow } from "#modules/assistant/AssistantAutoFinishUI";
import { AssistantItem } from "#modules/assistant/AssistantItem";
import { ByteBuffer } from "#network/ByteBuffer";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { household } from "#sandbox/server/features/confidants/household";
import { jars } from "#sandbox/server/features/daily/jars";
import { seaTrade } from "#sandbox/server/features/estate/seaTrade";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { sum } from "#utils/sum";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";

/**
 * Sets the client's settings directly, without the taps that a player would make. A chore that has
 * no setting entry is skipped silently.
 */
function switchOn(...chores: number[]) {
	for (const chore of chores) {
		const entry = app.role.assistant.getSettingInfoById(chore);
		if (entry) entry.isOpen = true;
	}
}

/**
 * Finds a row by the name it displays. The cast hides a missing row, so a wrong name fails only
 * where the result is used.
 */
const rowOf = (view: SceneNode, name: string) =>
	view
		.all(AssistantItem)
		.find(({ node }) => node.part("name", Label).text === name)
		?.node as SceneNode;

// Each case gives the ints of a report and the rewards expected from them. For SALARY the place of
// a number gives the type and zeros are left out, so 7, 0, 9 yields types 1 and 3's neighbours as
// listed below.
it.each([
	[Chore.SPIN, [1, 500], []],
	[
		Chore.SALARY,
		[7, 0, 9],
		[
			{ type: 1, value: 7 },
			{ type: 2, value: 9 },
		],
	],
	[Chore.SMELTING, [4, 4, 30], [{ type: 1, value: 30 }]],
	[
		Chore.TRAVELING,
		[3, 24, 1, 2, 24, 2, 1, 24, 1, 5],
		[
			{ type: 24, value: 1, num: 7 },
			{ type: 24, value: 2, num: 1 },
		],
	],
	[
		Chore.TAVERN_TALK,
		[0, 3, 0, 0, 1, 6, 11, 2, 0],
		[
			{ type: 44, value: 3 },
			{ type: 6, value: 11, num: 2 },
		],
	],
])("reads the report of chore %i", (ident, numbers, rewards) => {
	// The ints are written into the same buffer that the reader then consumes, so their order here
	// is the order in which it meets them.
	const pp = new ByteBuffer();
	for (const number of numbers) pp.writeInt(number);
	expect(
		readFinishReport({
			ident,
			errCode: 0,
			data_len: 4 * numbers.length - 2,
			pp,
		}),
	).toEqual({ type: ident, rewards });
});

// The first tap switches the chore on and the second switches it off, so the price line has to
// change and then change back.
it("says which chores cost more each time, as only the server knows their prices", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.ASSISTANT_VIEW);
	const price = view.part("screen/body/price", RichText);
	app.role.tavern.isAuotBuy = true;
	await game.tap(rowOf(view, "酒馆交谈").need("switch"));
	expect(price.text).toBe("酒馆交谈另计，花费逐次增加");
	await game.tap(rowOf(view, "酒馆交谈").need("switch"));
	expect(price.text).toBe("本次无需花费");
});

// The report is checked against the goods themselves: what the records list must equal, kind by
// kind, what the role's amounts have grown by.
it("lists goods that have really arrived, and keeps the settings", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.ASSISTANT_VIEW);
	const run = view.part("screen/body/btnAuto", PushButton);
	expect(run.isReady).toBe(false);
	await game.tap(rowOf(view, "砸陶罐").need("switch"));
	expect(run.isReady).toBe(true);
	await game.tap(rowOf(view, "砸陶罐").need("gear"));
	const panel = game.view(V.ASSISTANT_SET_JAR).node;
	// This choice is what ends up as s0: 1 in the jar settings, which the last lines look for
	// after a new log-in.
	await game.tap(panel.search("toggle2") as SceneNode);
	await game.tap(panel.need("bg/body/buttons/btnConfirm"));
	// The order matters, as the types of the finished records are compared with this list one by
	// one.
	const chores = [
		Chore.PATROL,
		Chore.SALARY,
		Chore.HUNT,
		Chore.JAR,
		Chore.DELEGATE,
		Chore.PIRATE,
		Chore.TRAIL_TOWER,
		Chore.TAVERN_TALK,
		Chore.ELITE_CAMP,
		Chore.CONFIDANT_TALK,
		Chore.WORLD_BOSS,
		Chore.ARENA_REWARD,
		Chore.BUY_FREE_ORDER,
		Chore.ANCIENT_BATTLE,
	];
	seaTrade.of(game.role).robberies = 1;
	// A ship of another owner with goods aboard, its arrival far off and its protection at 0, so
	// that PIRATE has something to raid.
	const prey = { owner: 10_120, loads: [{ goodId: 2, goodNums: 10 }] };
	seaTrade.ofAll(game.world.game).fleet = [
		{ ...prey, arrives: 1e10, protectedUntil: 0, speedUps: 0, raidAt: 0 },
	];
	// LEVY is switched on but isn't in the list, so the run must leave no record of it. JAR is
	// left out here because its switch was tapped above.
	switchOn(Chore.LEVY, ...chores.filter((chore) => chore !== Chore.JAR));
	const kinds = [
		Kind.COIN,
		Kind.MILITARY,
		Kind.ORDERS,
		Kind.PRESTIGE,
		Kind.ORANGE_JADE,
		Kind.EXPLOIT,
		Kind.ARENA_INTEGRAL,
	];
	// Has to be read before the run starts, or the gains couldn't be told from what the role owned
	// already.
	const before = kinds.map((kind) => game.role.amount(kind));
	await game.tap(view.need("screen/body/btnAuto"));

	const records = app.role.assistant.finishDataArr;
	expect(records.map(({ type }) => type)).toEqual(chores);
	const rewards = records.flatMap((record) =>
		"rewards" in record ? record.rewards : [],
	);
	// A reward with a num counts by it, one without counts by its value: { type: 1, value: 7 }
	// adds 7 to kind 1, and { type: 6, value: 11, num: 2 } adds 2 to kind 6.
	const listed = kinds.map((kind) =>
		sum(rewards, ({ type, value, num }) => (type === kind ? num || value : 0)),
	);
	// Compares in both directions: goods listed but not received fail here, and so do goods
	// received but not listed.
	expect(
		kinds.map((kind, i) => game.role.amount(kind) - (before[i] ?? 0)),
	).toEqual(listed);
	// The choice s0: 1 must have led to board 1, on which the lowest three bits are now set.
	expect(jars.of(game.role).boards[1]?.jars).toBe(0b111);
	expect(app.role.arena.arenaReward).toEqual([]);
	// Filtering for the chores without a limit entry makes a failure name the ones that are
	// missing.
	expect(
		chores.filter((chore) => !app.role.assistant.limitIdMap.has(chore)),
	).toEqual([]);
	const { wife, bonds } = household.of(game.role);
	app.role.confidant.getPersonalInfo(wife);
	// Leaves time for the answer before the client's level and experience are compared with the
	// server's.
	await game.pass(100);
	expect(app.role.confidant.getWifeData()).toMatchObject({
		dearLv: bonds[wife]?.level,
		dearExp: bonds[wife]?.exp,
	});
	expect(game.toasts).not.toContain(lang("wifeandson.addlovenumber", 10));

	// After a new log-in the settings can't be leftovers of the open panel, so this shows that the
	// confirmed choice was kept.
	await game.logInAgain();
	expect(app.role.assistant.getSettingInfoById(Chore.JAR)?.jsonData).toEqual({
		cfg: { s0: 1 },
		open: true,
	});
});

// The gain is measured twice. Exactly double the first amount means that one more investment
// followed in the second wait, neither none nor two.
it("invests by itself whenever the wait has ended", async () => {
	const game = await TestGame.enter(ELDER);
	switchOn(Chore.INVEST);
	const prestige = game.role.amount(Kind.PRESTIGE);
	const gained = () => game.role.amount(Kind.PRESTIGE) - prestige;
	await game.pass(31_000);
	const first = gained();
	expect(first).toBeGreaterThan(0);
	// Its window hears that the chore can't run now.
	await game.open(V.ASSISTANT_VIEW);
	await game.pass(300_000);
	expect(gained()).toBe(2 * first);
});

it("invests once, however late the answer comes", async () => {
	const game = await TestGame.enter(ELDER);
	switchOn(Chore.INVEST);
	// The spy starts after the log-in, so messages sent on entering aren't counted.
	const sent = vi.spyOn(Connection.get(), "send");
	// The answer comes 500 short of the limit of patience, late but still in time. Nothing may be
	// sent a second time while it is outstanding.
	game.world.deedDelay = PATIENCE - 500;
	await game.pass(45_000);
	const ids = sent.mock.calls.map(([id]) => id);
	expect(ids.filter((id) => id === P.C_2_S_WORLD_INVEST)).toHaveLength(1);
});

it("begins a new record with each run, also when there is nothing to do", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.ASSISTANT_VIEW);
	// A leftover from an earlier run, which has to be gone once the new run begins, although that
	// run has no chore to add.
	app.role.assistant.finishDataArr = [{ type: Chore.SALARY, rewards: [] }];
	await game.tap(view.need("screen/body/btnAuto"));
	const record = game.view(V.ASSISTANT_FINISH_VIEW).node;
	expect(record.need("empty").active).toBe(true);
	expect(game.toasts).toEqual(["暂无可办理的事务"]);
});

it("doesn't say that nothing was done while the first chore is under way", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.ASSISTANT_VIEW);
	await game.tap(rowOf(view, "领取俸禄").need("switch"));
	// Set just before the run, so the first chore is still unanswered when the window is looked
	// at.
	game.world.delay = 3000;
	await game.tap(view.need("screen/body/btnAuto"));
	const report = game.view(V.ASSISTANT_FINISH_VIEW).node;
	const state = report.need("empty/bg/body");
	expect(state.part("state/text", Label).text).toBe("请稍候…");
	expect(state.need("lead").active).toBe(false);
	// Well beyond the delay of 3000, so the answer is in and the waiting notice has to give way to
	// the result.
	await game.pass(10_000);
	expect(report.need("empty").active).toBe(false);
});

it("lists what the server has passed over as not done, and says so", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.ASSISTANT_VIEW);
	switchOn(Chore.SALARY);
	refuse(game, P.C_2_S_ASSISTANT_FINISH);
	await game.tap(view.need("screen/body/btnAuto"));
	// Only after the full wait may a chore without an answer be shown as unanswered.
	await game.pass(PATIENCE);
	const results = game
		.view(V.ASSISTANT_FINISH_VIEW)
		.node.all(FinishRow)
		.map(({ node }) => node.part("result", Label).text);
	expect(results).toEqual(["尚无回应"]);
	expect(game.toasts).toContain(UNCONFIRMED);
});

it("asks once for what an investment costs, however late the answer comes", async () => {
	const game = await TestGame.enter(ELDER);
	switchOn(Chore.INVEST);
	const sent = vi.spyOn(Connection.get(), "send");
	// Set before the window opens, so the question about the cost is still unanswered for a while.
	// Tapping another switch must not lead to a second one, and the 3000 that pass are three times
	// the delay.
	game.world.delay = 1000;
	const view = await game.open(V.ASSISTANT_VIEW);
	await game.tap(rowOf(view, "领取俸禄").need("switch"));
	await game.pass(3000);
	const asked = sent.mock.calls.filter(
		([id]) => id === P.C_2_S_WORLD_AREA_INFO,
	);
	expect(asked).toHaveLength(1);
});
