/*
 * Plays the city's rules by sending a client's messages to a `SandboxWorld` that is new for each
 * test. `enter` brings in a role of a given level and notes its answers in `heard`. A test then
 * sends requests, lets the world settle, and compares `heard` and the role's goods with what is
 * due. Time moves only when a test passes it by hand.
 */
import { beforeEach, expect, test } from "vitest";
import { CDTimeEnum, LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { table } from "#sandbox/content/pack";
import type { Role } from "../Role";
import { SandboxWorld } from "../SandboxWorld";
import { beat } from "./campaigns/progress";
import { buildingLevel } from "./city";

/**
 * Added to the seconds left in a queue that still takes work: 10 seconds left are sent as 2 ** 31
 * + 10, an idle queue as 2 ** 31 alone. A full queue sends its bare seconds.
 */
const TAKES_MORE = 2 ** 31;
let world: SandboxWorld;
let role: Role;
/** Answers in their order. */
let heard: unknown[];

function enter(level: number): void {
	role = world.enter({ level });
	heard = [];
	const connection = Connection.get();
	connection.on(P.S_2_C_CITY_BUILD_TIME, (r) => heard.push(r.time_list), "t");
	connection.on(
		P.S_2_C_CITY_LVLUP,
		({ result, level }) => heard.push([result, level]),
		"t",
	);
	connection.on(
		P.S_2_C_CITY_INFO,
		({ build_info: { id, cur_level } }) => heard.push(`${id}: ${cur_level}`),
		"t",
	);
}

function levelUp(build_id: number): void {
	Connection.get().send(P.C_2_S_CITY_LVLUP, { build_id });
	world.settle();
}

beforeEach(() => {
	world = new SandboxWorld();
});

test("a building levels up for silver and time, never above the main city", () => {
	enter(2);
	levelUp(6);
	expect(heard).toEqual([
		[TAKES_MORE + 10, TAKES_MORE],
		[0, 2],
	]);
	expect(role.amount(Kind.COIN)).toBe(20_000 - 150);
	levelUp(6);
	expect(heard.at(-1)).toEqual([1, 0]);
	expect(role.amount(Kind.COIN)).toBe(20_000 - 150);
	// Leaves 6 of the first queue's 10 seconds; the main city's 23 go to the idle second queue.
	world.time.pass(4000, 1000);
	levelUp(0);
	// Passes over the three answers to the first two tries. Buildings 1 and 2 grow with the main
	// city, and 16 opens once the role has level 3.
	expect(heard.slice(3)).toEqual([
		[TAKES_MORE + 6, TAKES_MORE + 23],
		[0, 3],
		"1: 3",
		"2: 3",
		"16: 1",
	]);
});

test("a queue takes work up to two hours, then no more until all is done", () => {
	enter(30);
	for (const { type, value0, value1 } of table("LevelLimit").LevelLimit[30]
		?.Condition ?? [])
		if (type === LevelLimitTypeEnum.CAMPAIGN) beat(role, value0, value1, 1);
	role.gain({ type: Kind.COIN, num: 1e6 });
	// Also holds after the main city has grown, when a text such as "2: 31" was heard last: its
	// first character is never the number 1.
	const isRefused = () => (heard.at(-1) as number[])[0] === 1;
	for (const id of [6, 12, 14, 16, 17, 19, 11])
		for (let i = 0; i < 9; i++) levelUp(id);
	expect(isRefused()).toBe(true);
	// Finds the last list of queues: levels here stay at 30 or below, and the second character of
	// a text is never a number above 30.
	const queues = heard.findLast((one) => Number((one as number[])[1]) > 30);
	expect(queues).toSatisfy((all: number[]) =>
		all.every((left) => left >= 7200 && left < TAKES_MORE),
	);
	// After 118 minutes a full queue has at least two minutes left and still refuses, though it is
	// far below two hours by then. Another hour empties one.
	for (const [minutes, refused] of [
		[118, true],
		[60, false],
	] as const) {
		world.time.pass(minutes * 60_000, 60_000);
		enter(30);
		levelUp(0);
		expect(isRefused()).toBe(refused);
	}
});

test("gold ends the work of a queue, and opens another one to those whom the game values", () => {
	enter(2);
	levelUp(6);
	const connection = Connection.get();
	connection.send(P.C_2_S_DELETE_CD_TIME, {
		cd_type: CDTimeEnum.BUILD,
		index: 0,
	});
	connection.send(P.C_2_S_BUY_BUILD_LIST, {});
	world.settle();
	expect(role.amount(Kind.GOLD)).toBe(499);
	// The same message opened nothing before; `vip` is all that has changed since.
	role.saved.vip = 1;
	connection.send(P.C_2_S_BUY_BUILD_LIST, {});
	world.settle();
	expect(role.amount(Kind.GOLD)).toBe(499 - Formula.buildTeamPrice(2));
});

test("a city that is locked keeps its level", () => {
	enter(2);
	Connection.get().send(P.C_2_S_MAIN_CITY_LOCK, {});
	// Outlasts the 60 seconds that the lock waits before it takes hold.
	world.time.pass(62_000, 1000);
	levelUp(0);
	expect([heard.at(-1), buildingLevel(role, 0)]).toEqual([[1, 0], 2]);
});

test("the field gives food once it is ripe, and envelopes lie there for those who stay", () => {
	enter(10);
	const food = role.amount(Kind.FOOD);
	const connection = Connection.get();
	for (let i = 0; i < 2; i++) connection.send(P.C_2_S_FRAM_HARVEST, {});
	connection.send(P.C_2_S_GET_WALLET_REWARD, { index: 60 });
	world.settle();
	const crop = role.amount(Kind.FOOD) - food;
	expect(crop).toBeGreaterThan(0);
	// Noted after the first request for an envelope, so the 720 silver below come from the later
	// two alone, 360 each.
	const silver = role.amount(Kind.COIN);
	world.time.pass(301_000, 1000);
	connection.send(P.C_2_S_FRAM_HARVEST, {});
	for (let i = 0; i < 2; i++)
		connection.send(P.C_2_S_GET_WALLET_REWARD, { index: 60 });
	world.settle();
	expect(role.amount(Kind.FOOD) - food).toBe(2 * crop);
	expect(role.amount(Kind.COIN) - silver).toBe(2 * (60 + 30 * 10));
});
