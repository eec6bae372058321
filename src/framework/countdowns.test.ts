/*
 * Drives a new Countdowns with time that is moved by hand and checks the seconds it reports. An
 * end is stored as an engine time, so the tests move the clock, not the countdown.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { clock } from "#engine/clock";
import { HandTime } from "#engine/HandTime";
import { Countdowns } from "./countdowns";
import { events } from "./events";

let time: HandTime;
let countdowns: Countdowns;

beforeEach(() => {
	time = HandTime.take();
	countdowns = new Countdowns();
});

it("counts whole seconds down to 0", () => {
	countdowns.setCD("invite", 10);
	expect(countdowns.getCDTime("invite")).toBe(10);
	time.pass(1000);
	expect(countdowns.getCDTime("invite")).toBe(9);
	// 9500 ms have gone and 500 ms are left: a second that has begun counts as a whole one, so
	// this reads 1, not 0.
	time.pass(8500);
	expect(countdowns.getCDTime("invite")).toBe(1);
	time.pass(5000);
	expect(countdowns.getCDTime("invite")).toBe(0);
	expect(countdowns.getCDTime("never set")).toBe(0);
});

it("begins with the seconds that it is given, at any fraction of a millisecond", () => {
	// Here now + 10000 - now is more than 10000.
	time.pass(257_796.96407426833, Infinity);
	countdowns.setCDTime(1, 10);
	expect(countdowns.getCDTime(1)).toBe(10);
});

it("counts from a start that lies back", () => {
	time.pass(3000);
	countdowns.setCD(1, 10, clock.now - 2000);
	expect(countdowns.getCDTime(1)).toBe(8);
});

it("sets, ends and forgets them", () => {
	countdowns.setCDTime(1, 5);
	countdowns.setCDTime(2, 5);
	// The number 1 and the text "1" are different Map keys, so this leaves the 5 seconds of the
	// first alone.
	countdowns.setCDTime("1", 7);
	expect(countdowns.getCDTime(1)).toBe(5);
	countdowns.setCDTime(1, 0);
	countdowns.removeCD("1");
	expect([1, "1", 2].map((key) => countdowns.getCDTime(key))).toEqual([
		0, 0, 5,
	]);
	countdowns.clearCD();
	expect(countdowns.getCDTime(2)).toBe(0);
});

it("tells every second that time has passed, also when none runs", () => {
	const hear = vi.fn();
	events.on("cd_time_update", hear, countdowns);
	countdowns.start();
	// Starting again cancels the first timer; with both running, three seconds would bring six
	// calls.
	countdowns.start();
	time.pass(3000);
	events.offTarget(countdowns);
	expect(hear).toHaveBeenCalledTimes(3);
});
