/*
 * Checks what a role receives merely because time passes: soldiers, military orders and taxes.
 * Each test enters a role into a world of its own, moves the clock and compares amounts before and
 * after. Taxes arrive by mail, so they show up in the amounts after the mail's rewards have been
 * drawn, which the helper at the end does through the client's connection.
 */
import { expect, test } from "vitest";
import { BuildEnum } from "#core/enum/BuildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import type { Role } from "../Role";
import { SandboxWorld } from "../SandboxWorld";
import { SOLDIERS } from "../stocks";
import { city } from "./city";
import { research } from "./estate/research";

/** The technology that raises taxes. */
const TRADE = 9;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

test("the reserve grows by the clock, up to its limit", () => {
	const world = new SandboxWorld();
	const role = world.enter({ level: 10 });
	const before = role.amount(SOLDIERS);
	world.skip(2 * MINUTE);
	expect(role.amount(SOLDIERS)).toBeGreaterThan(before);
	// Three days are meant to be more than enough to fill the reserve, so the amount must equal
	// the limit exactly.
	world.skip(3 * DAY);
	expect(role.amount(SOLDIERS)).toBe(Formula.maxSoldierNum(10));
});

test("military orders come by the clock, until the role has as many as it keeps", () => {
	const world = new SandboxWorld();
	const role = world.enter({ level: 10 });
	const after = (ms: number) => {
		world.skip(ms);
		return role.amount(Kind.ORDERS);
	};
	role.pay({ type: Kind.ORDERS, num: 100 });
	// One order comes every ten minutes. After 25 minutes there are 2, and the 5 left over are
	// kept, so 5 more bring the third. A day would bring 144, but the count stops at 100.
	expect([after(25 * MINUTE), after(5 * MINUTE), after(DAY)]).toEqual([
		2, 3, 100,
	]);
	role.gain({ type: Kind.ORDERS, num: 20 });
	// With 120 the role is above what it keeps; a day neither adds an order nor takes one away.
	expect(after(DAY)).toBe(120);
});

test("taxes come by mail, once a day, and grow with houses and research", () => {
	const world = new SandboxWorld();
	const role = world.enter({ level: 10 });
	const claimAfter = (ms: number) => claim(world, role, Kind.COIN, ms);
	// Draws whatever mail already waits, so that it doesn't mix with the first day's taxes.
	claimAfter(0);
	// The calls run in this order, each moving the clock on: a full day pays, half a day brings
	// nothing, and the second half completes the next day.
	const [first = 0, ...later] = [DAY, DAY / 2, DAY / 2].map(claimAfter);
	expect(first).toBeGreaterThan(0);
	expect(later).toEqual([0, first]);
	levelUp(world, BuildEnum.HOUSE);
	const second = claimAfter(DAY);
	expect(second).toBeGreaterThan(first);
	research.of(role).levels[TRADE] = 5;
	expect(claimAfter(DAY)).toBeGreaterThan(second);
});

test("the market's level adds a tenth of the food that its dialog names to the taxes, in silver", () => {
	const world = new SandboxWorld();
	const role = world.enter({ level: 10 });
	claim(world, role, Kind.COIN, 0);
	const first = claim(world, role, Kind.COIN, DAY);
	levelUp(world, BuildEnum.MARKET);
	const more = claim(world, role, Kind.COIN, DAY) - first;
	// The expected gain assumes that the market rises from level 1 to 2. If it then trades 1000
	// more food, the taxes grow by 100 silver.
	const traded = Formula.getTradeFoodNum(2) - Formula.getTradeFoodNum(1);
	expect(more).toBe(traded / 10);
});

test("a year's taxes of the highest lord don't fill his barn", () => {
	const world = new SandboxWorld();
	const level = 350;
	const role = world.enter({ level });
	for (const building of Object.values(BuildEnum))
		city.of(role).levels[building] = level;
	claim(world, role, Kind.FOOD, 0);
	// One day's taxes are multiplied, which spares skipping through a whole year.
	const food = 365 * claim(world, role, Kind.FOOD, DAY);
	expect(food).toBeGreaterThan(0);
	expect(food).toBeLessThan(Formula.foodLimit(level, level));
});

/** What the mail of the time that passes brings of one kind of goods. */
function claim(
	world: SandboxWorld,
	role: Role,
	kind: number,
	ms: number,
): number {
	// Read before the clock moves, so the result includes all that the role gains of this kind
	// during the skip, not just the mail.
	const before = role.amount(kind);
	world.skip(ms);
	Connection.get().send(P.C_2_S_MAIL_DRAW_ALL_REWARD, {});
	world.settle();
	return role.amount(kind) - before;
}

function levelUp(world: SandboxWorld, building: number): void {
	Connection.get().send(P.C_2_S_CITY_LVLUP, { build_id: building });
	world.settle();
}
