/*
 * Steps a new Scheduler through frames of 20 ms and checks which jobs run, in what order and with
 * what seconds.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { HandTime } from "#engine/HandTime";
import { expectFault } from "../../tools/test/faults";
import { Scheduler } from "./scheduler";

const FRAME = 20;
let time: HandTime;
let scheduler: Scheduler;
const frames = (n: number) => time.pass(n * FRAME, FRAME);

beforeEach(() => {
	time = HandTime.take();
	scheduler = new Scheduler();
});

it("runs one job a name, with the seconds of the frame", () => {
	const first = vi.fn();
	const second = vi.fn();
	scheduler.registerUpdate("power", first);
	scheduler.registerUpdate("power", second);
	frames(3);
	expect(first).not.toHaveBeenCalled();
	expect(second.mock.calls).toEqual([[0.02], [0.02], [0.02]]);
});

it("lets jobs end themselves and one another, and survives those that fail", () => {
	const runs: string[] = [];
	scheduler.registerUpdate("fails", () => {
		runs.push("fails");
		// The frame walks a copy of the jobs, so "ended" is still in it; it is skipped because the
		// map no longer holds it.
		scheduler.unRegisterUpdate("ended");
		scheduler.unRegisterUpdate("fails");
		throw new Error("on purpose");
	});
	scheduler.registerUpdate("ended", () => runs.push("ended"));
	scheduler.registerUpdate("stays", () => runs.push("stays"));
	frames(2);
	expect(runs).toEqual(["fails", "stays", "stays"]);
	expectFault("on purpose");
});

it("runs single jobs in the frame asked for, never in the present one", () => {
	const runs: string[] = [];
	scheduler.afterFrames(2, () => runs.push("second"));
	scheduler.afterFrames(1, () => {
		runs.push("first");
		// 0 is raised to 1: asked for in the first frame, this is due in the second, behind
		// "second", which was queued earlier for that same frame.
		scheduler.afterFrames(0, () => runs.push("next"));
	});
	frames(1);
	expect(runs).toEqual(["first"]);
	frames(1);
	expect(runs).toEqual(["first", "second", "next"]);
	frames(5);
	expect(runs).toHaveLength(3);
});
