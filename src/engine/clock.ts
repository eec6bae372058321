import { guard } from "./fault";

/** Where time comes from: the host's own clock, or a test that turns it by hand. */
export interface TimeSource {
	/** Milliseconds that never jump back. */
	steady(): number;
	/** Milliseconds since 1970 by the device's clock. */
	date(): number;
	/** Runs the job once after `ms`; the returned function calls it off. */
	wake(ms: number, job: () => void): () => void;
	/** Runs the job after the present one, before any timer. */
	soon(job: () => void): void;
}

/** A running timer. */
export interface Timer {
	cancel(): void;
}

interface Alarm extends Timer {
	due: number;
	readonly order: number;
	readonly every: number;
	readonly job: () => void;
}

const SECOND = 1000;
/** Browsers ring at once for what is due later than this. */
const LONGEST_WAIT = 2 ** 31 - 1;

const hostTime: TimeSource = {
	steady: () => performance.now(),
	date: () => Date.now(),
	wake(ms, job) {
		const id = setTimeout(job, Math.min(ms, LONGEST_WAIT));
		return () => clearTimeout(id);
	},
	soon: taskQueue(),
};

/** Zero-delay tasks that browsers don't slow down while the page is hidden. */
function taskQueue(): (job: () => void) => void {
	if (typeof window === "undefined") return (job) => void setTimeout(job, 0);
	const jobs: (() => void)[] = [];
	const { port1, port2 } = new MessageChannel();
	port1.onmessage = () => jobs.shift()?.();
	return (job) => {
		jobs.push(job);
		port2.postMessage(0);
	};
}

/**
 * The one clock of the program. Everything that waits, counts down or asks for the time reads it,
 * so a test that turns it moves the whole game.
 */
export class Clock {
	/** Frames drawn since the start. */
	frames = 0;

	private source = hostTime;
	private origin = hostTime.steady();
	private serverOffset = 0;
	private readonly alarms = new Set<Alarm>();
	private readonly tasks: (() => void)[] = [];
	private readonly frameJobs = new Set<(seconds: number) => void>();
	private readonly lastJobs: (() => void)[] = [];
	private count = 0;
	private draining = false;
	private stopWaiting: (() => void) | undefined;
	private waitingFor = Infinity;

	/** Milliseconds since the program started. */
	get now(): number {
		return this.source.steady() - this.origin;
	}

	/** Whole seconds until a moment that `now` will reach; the sum that gave it may be off by a hair. */
	secondsUntil(end: number): number {
		return Math.max(0, Math.ceil(Math.round(end - this.now) / SECOND));
	}

	/** The device's own date and time. */
	get date(): Date {
		return new Date(this.source.date());
	}

	/** The same in whole seconds since 1970. */
	get deviceSeconds(): number {
		return Math.floor(this.source.date() / 1000);
	}

	/** Server time in whole seconds since 1970; it goes on between two heartbeats. */
	get serverUTCTime(): number {
		return Math.floor((this.now + this.serverOffset) / 1000);
	}

	set serverUTCTime(seconds: number) {
		this.serverOffset = seconds * 1000 - this.now;
	}

	/** The same as date and time where the player is. */
	get serverDate(): Date {
		return new Date(this.serverUTCTime * 1000);
	}

	/** Runs the job once after `ms`, also while the page is hidden. */
	after(ms: number, job: () => void): Timer {
		return this.setAlarm(ms, 0, job);
	}

	/** Runs the job after so many ms, but a second in which no frame comes doesn't count: a hidden or busy page hears of nothing. */
	afterAwake(ms: number, job: () => void): Timer {
		let left = ms;
		let frames = -1;
		const timer = this.every(SECOND, () => {
			if (this.frames === frames) return;
			frames = this.frames;
			left -= SECOND;
			if (left > 0) return;
			timer.cancel();
			job();
		});
		return timer;
	}

	/** Runs the job every `ms` until it is cancelled, also while the page is hidden. */
	every(ms: number, job: () => void): Timer {
		return this.setAlarm(ms, Math.max(1, ms), job);
	}

	/** Runs the job after the present one. Jobs keep their order, and a failing one harms no other. */
	soon(job: () => void): void {
		this.tasks.push(job);
		if (this.draining) return;
		this.draining = true;
		this.source.soon(this.drain);
	}

	/** Calls the job at every frame with the seconds since the last one, until the returned function is called. */
	onFrame(job: (seconds: number) => void): () => void {
		this.frameJobs.add(job);
		return () => this.frameJobs.delete(job);
	}

	/** Calls the job at the end of every frame, when nothing else changes the scene before it is drawn. */
	onFrameEnd(job: () => void): void {
		this.lastJobs.push(job);
	}

	/** One frame of the game. */
	frame(seconds: number): void {
		this.frames++;
		for (const job of this.frameJobs) guard("frame", () => job(seconds));
		for (const job of this.lastJobs) guard("end of frame", job);
	}

	/** Rings whatever is due. Called by the timers themselves, and by a host that knows that time has passed. */
	runTimers(): void {
		for (;;) {
			const next = this.nextAlarm();
			if (!next || next.due > this.now) break;
			if (next.every) next.due = Math.max(next.due + next.every, this.now);
			else this.alarms.delete(next);
			guard("timer", next.job);
		}
		this.wait();
	}

	/** Makes up for time in which the device slept: on most of them the steady clock then stands still. */
	catchUp(ms: number): void {
		this.origin -= ms;
		this.waitingFor = Infinity;
		this.runTimers();
	}

	/** Reads another source of time. Timers and tasks that wait for the old one are dropped; frame jobs stay. */
	follow(source: TimeSource = hostTime): void {
		this.stopWaiting?.();
		this.stopWaiting = undefined;
		this.waitingFor = Infinity;
		this.alarms.clear();
		this.tasks.length = 0;
		this.draining = false;
		this.source = source;
		this.origin = source.steady();
		this.frames = 0;
		this.serverUTCTime = this.deviceSeconds;
	}

	/** How many timers wait, for tests that look for forgotten ones. */
	get waitingCount(): number {
		return this.alarms.size;
	}

	private setAlarm(ms: number, every: number, job: () => void): Timer {
		const alarm: Alarm = {
			due: this.now + Math.max(0, ms),
			order: this.count++,
			every,
			job,
			cancel: () => this.alarms.delete(alarm),
		};
		this.alarms.add(alarm);
		this.wait();
		return alarm;
	}

	private nextAlarm(): Alarm | undefined {
		let next: Alarm | undefined;
		for (const alarm of this.alarms)
			if (
				!next ||
				alarm.due < next.due ||
				(alarm.due === next.due && alarm.order < next.order)
			)
				next = alarm;
		return next;
	}

	private wait(): void {
		const due = this.nextAlarm()?.due ?? Infinity;
		if (due === this.waitingFor) return;
		this.stopWaiting?.();
		this.waitingFor = due;
		this.stopWaiting =
			due === Infinity
				? undefined
				: this.source.wake(Math.max(0, due - this.now), () => {
						this.waitingFor = Infinity;
						this.runTimers();
					});
	}

	private readonly drain = () => {
		this.draining = false;
		for (const job of this.tasks.splice(0)) guard("task", job);
	};
}

export const clock = new Clock();
clock.serverUTCTime = clock.deviceSeconds;
