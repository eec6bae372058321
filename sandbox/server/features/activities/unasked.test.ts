/*
 * Moves the clock of a fresh sandbox world and checks what activities then do for a role. The
 * first tests read letters, found by the end of their titles; the last two compare amounts before
 * and after a request. Requests go through send, and world.settle comes before their effect is
 * read.
 */
import { beforeEach, expect, test } from "vitest";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { Role } from "../../Role";
import { SandboxWorld } from "../../SandboxWorld";
import { startWait } from "../coolDowns";
import { mail } from "../mail";
import { pass } from "../pass/pass";
import { deliver } from "../payments";
import { tower } from "../tower/tower";
import { sevenStarBox } from "./sevenStars";

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

let world: SandboxWorld;

beforeEach(() => {
	world = new SandboxWorld();
});

/**
 * The end is compared because a salary's title begins with a sign for its hour.
 */
const lettersOf = (role: Role, title: string) =>
	mail.of(role).letters.filter((letter) => letter.title.endsWith(title));

test("each salary is mailed once a day, from its hour on", () => {
	const role = world.enter({ level: 20 });
	// Leads to the hour after midnight: from 15:20 it skips 9 hours to 0:20.
	world.skip(DAY - clock.date.getHours() * HOUR);
	const before = lettersOf(role, "时俸禄").length;
	// The clock then stands at 11, 12, 13, 22, 23 and 12 of the next day. One letter comes by 12,
	// two more by 22, and one again the next noon.
	const counts = [11, 1, 1, 9, 1, 13].map((hours) => {
		world.skip(hours * HOUR);
		return lettersOf(role, "时俸禄").length - before;
	});
	expect(counts).toEqual([0, 1, 1, 3, 3, 4]);
});

test.each([
	[999, ["第1名"]],
	[0, []],
])("floor %i of the tower is paid when the round ends: %j", (floor, ranks) => {
	const role = world.enter({ level: 20 });
	tower.of(role).passed = floor;
	const mailed = () =>
		lettersOf(role, "闯塔竞速").map(
			({ content }) => /第\d+名/.exec(content)?.[0],
		);
	world.skip(6 * DAY);
	expect(mailed()).toEqual([]);
	world.skip(DAY);
	world.skip(HOUR);
	expect(mailed()).toEqual(ranks);
});

test("goals that were reached and not drawn are mailed when the round is over", () => {
	const role = world.enter({ level: 20 });
	role.did("win a fight", 15);
	const mailed = () =>
		lettersOf(role, "平定余寇").map(({ reward }) => JSON.parse(reward));
	// Goal 0 is drawn by hand, so the letter must hold only what was reached beside it.
	send(P.C_2_S_ACTIVITY_DRAW_REWARD, { index: 0 });
	world.settle();
	expect(mailed()).toEqual([]);
	world.skip(7 * DAY);
	role.did("win a fight");
	expect(mailed()).toEqual([{ [Kind.ORDERS]: 10, [Kind.MEAT]: 10 }]);
});

test("so are the levels of both lines of the pass, and the chests of the seven stars", () => {
	const role = world.enter({ level: 20 });
	Object.assign(pass.of(role).record, { level: 3, drawLevel: 2, senior: 1 });
	// Bit 0 marks the first chest as opened, so only later ones may be mailed.
	Object.assign(sevenStarBox.of(role), { draws: 30, opened: 1 });
	world.skip(28 * DAY);
	for (const activityType of [pass.type, sevenStarBox.type])
		send(P.C_2_S_ACTIVITY_INFO, { activityType });
	send(P.C_2_S_PASSPORT_INFO, {});
	world.settle();
	const mailed = ({ title }: { title: string }) =>
		lettersOf(role, title).map(({ reward }) => JSON.parse(reward));
	// Kinds without an id are summed to one number; the others list pairs, so [3, 20] is 20 of id
	// 3.
	expect(mailed(pass)).toEqual([
		{
			[Kind.COIN]: 60_000,
			[Kind.FOOD]: 30_000,
			[Kind.ORDERS]: 10,
			[Kind.BUN]: 40,
			[Kind.MILITARY]: 800,
			[Kind.MATERIAL]: [[3, 20]],
			[Kind.SKILL_CARD]: [[17, 3]],
		},
	]);
	expect(mailed(sevenStarBox)).toEqual([{ [Kind.ORDERS]: 20 }]);
});

test("so are rewards for what was recharged, that of a day at midnight", () => {
	const role = world.enter({ level: 20 });
	deliver(role, { gold: 60 });
	const mailed = () =>
		["每日充值", "累计充值", "连续充值"].map(
			(title) => lettersOf(role, title).length,
		);
	expect(mailed()).toEqual([0, 0, 0]);
	world.skip(DAY);
	deliver(role, { gold: 60 });
	expect(mailed()).toEqual([1, 0, 0]);
	world.skip(6 * DAY);
	deliver(role, { gold: 60 });
	// The second day's recharge adds a daily letter; the total and the run of days are paid once
	// the round is over. The third recharge has no letter yet.
	expect(mailed()).toEqual([2, 1, 1]);
});

test.each([
	[29, 0],
	[30, 9000],
])("the largess at level %i is %i silver a day", (level, silver) => {
	const role = world.enter({ level });
	const draw = () => {
		const before = role.amount(Kind.COIN);
		send(P.C_2_S_DRAW_LARGESS_REWARD, {});
		world.settle();
		return role.amount(Kind.COIN) - before;
	};
	// The second draw of a day must give nothing.
	expect([draw(), draw()]).toEqual([silver, 0]);
	world.skip(DAY);
	expect(draw()).toBe(silver);
});

test("the army's rest is ended at the running discount", () => {
	const [usual = 0, lower] = [19, 20].map((level) => {
		world = new SandboxWorld();
		const role = world.enter({ level });
		const before = role.amount(Kind.GOLD);
		startWait(role, "fight_time", 3600);
		send(P.C_2_S_DELETE_CD_TIME, { cd_type: CDTimeEnum.MILITARY, index: 0 });
		world.settle();
		return before - role.amount(Kind.GOLD);
	});
	// With a price of 0 the next check would pass without any discount.
	expect(usual).toBeGreaterThan(0);
	expect(lower).toBe(Math.trunc(usual * 0.8));
});
