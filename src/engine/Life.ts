/*
 * Decides when a component's hooks, timers and updates run, from a stage that only moves forward
 * and a few flags. `load` has to come before `enable`, which does nothing until the stage is
 * "loaded". Enabling queues the life in `starting` and, if it has work per frame, puts it in
 * `ticking`; the clock's frame job then begins the queued lives before it ticks the others. Errors
 * thrown by hooks and updates are reported, so one component doesn't halt the rest of the frame.
 */
import type { Component } from "./Component";
import { clock } from "./clock";
import { guard, report } from "./fault";

/** The hooks of a component, in the order in which they run. */
export type Hook = "onLoad" | "onEnable" | "start" | "onDisable" | "onDestroy";
/** Those in which a component comes to the screen. */
const ARRIVAL: readonly Hook[] = ["onLoad", "onEnable", "start"];

interface Schedule {
	readonly job: () => void;
	readonly every: number;
	left: number;
	shots: number;
}

const starting: Life[] = [];
const ticking = new Set<Life>();

clock.onFrame((seconds) => {
	// `splice(0)` empties the queue first, so a life enabled by another's `start` begins in the
	// next frame.
	for (const life of starting.splice(0)) life.begin();
	for (const life of ticking) life.tick(seconds);
});

/** Who comes to the screen just now: its first hooks run. */
let arriving: Component | undefined;
export const arrivingComponent = () => arriving;

/** Runs what a component does as it comes to the screen. */
export function arriveBy(component: Component, job: () => void): void {
	const before = arriving;
	arriving = component;
	try {
		job();
	} finally {
		// Arrivals nest when a hook brings another component to the screen, so the outer one is
		// put back, even after an error.
		arriving = before;
	}
}

/** How many components run at each frame, for tests that look for forgotten ones. */
export const tickingCount = () => ticking.size;

/** Takes one component through its life: the node calls it, the component has the hooks. */
export class Life {
	private stage: "made" | "loaded" | "gone" = "made";
	private active = false;
	private started = false;
	private wanted = true;
	private failed = false;
	private readonly ends: (() => void)[] = [];
	private readonly schedules: Schedule[] = [];

	constructor(private readonly component: Component) {}

	get isOver(): boolean {
		return this.stage === "gone";
	}

	get isActive(): boolean {
		return this.active;
	}

	get isWanted(): boolean {
		return this.wanted;
	}

	/** One of its hooks has thrown. */
	get hasFailed(): boolean {
		return this.failed;
	}

	want(wanted: boolean): void {
		this.wanted = wanted;
		if (wanted) this.enable();
		else this.disable();
	}

	load(): void {
		if (this.stage !== "made" || !this.component.node.activeInTree) return;
		// Set before the hook runs, so that a `load` called from within `onLoad` returns at once.
		this.stage = "loaded";
		this.call("onLoad");
	}

	enable(): void {
		if (this.active || this.stage !== "loaded") return;
		if (!this.wanted || !this.component.node.activeInTree) return;
		this.active = true;
		// Switched off and on before its first frame, a life is queued twice; `begin` ignores the
		// second entry.
		if (!this.started) starting.push(this);
		if (this.component.update || this.schedules.length) ticking.add(this);
		this.call("onEnable");
	}

	disable(): void {
		if (!this.active) return;
		this.active = false;
		ticking.delete(this);
		this.call("onDisable");
	}

	end(): void {
		if (this.stage === "gone") return;
		this.disable();
		if (this.stage === "loaded") this.call("onDestroy");
		// Follows `onDestroy`, so jobs given to `atEnd` there still join the list; later ones run
		// immediately.
		this.stage = "gone";
		this.schedules.length = 0;
		for (const end of this.ends.splice(0)) guard(() => this.where("end"), end);
	}

	atEnd(job: () => void): void {
		if (this.isOver) job();
		else this.ends.push(job);
	}

	begin(): void {
		if (!this.active || this.started) return;
		this.started = true;
		this.call("start");
	}

	tick(seconds: number): void {
		if (!this.started) return;
		if (this.schedules.length) this.runTimers(seconds);
		// Checked after the timers, since one of their jobs may have disabled the component.
		if (!this.active || !this.component.update) return;
		try {
			this.component.update(seconds);
		} catch (error) {
			report(this.where("update"), error);
		}
	}

	schedule(job: () => void, every: number, shots: number, delay: number): void {
		this.unschedule(job);
		if (this.isOver) return;
		this.schedules.push({ job, every, left: delay, shots });
		if (this.active) ticking.add(this);
	}

	unschedule(job: () => void): void {
		const at = this.schedules.findIndex((s) => s.job === job);
		if (at >= 0) this.schedules.splice(at, 1);
	}

	unscheduleAll(): void {
		this.schedules.length = 0;
	}

	private runTimers(seconds: number): void {
		for (const s of [...this.schedules]) {
			s.left -= seconds;
			if (s.left > 0 || !this.active || !this.schedules.includes(s)) continue;
			// Keeps the rhythm but drops missed rings: with `every` 0.5 and `left` at -1.2, the
			// remainder -0.2 gives 0.3 until the next.
			s.left = s.every > 0 ? (s.left % s.every) + s.every : 0;
			// Removed before its last run, so that the job can schedule itself again.
			if (--s.shots <= 0) this.unschedule(s.job);
			guard(() => this.where("timer"), s.job);
		}
	}

	private call(hook: Hook): void {
		const run = () => this.component[hook]?.();
		try {
			if (ARRIVAL.includes(hook)) arriveBy(this.component, run);
			else run();
		} catch (error) {
			this.failed = true;
			report(this.where(hook), error);
		}
	}

	private where(what: string): string {
		return `${this.component.node.path} ${this.component.constructor.name}.${what}`;
	}
}
