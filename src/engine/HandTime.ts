import { clock, type TimeSource } from "./clock";

const FRAME = 1000 / 60;

/** Time that stands still until a test lets it pass. */
export class HandTime implements TimeSource {
	private ms = 0;
	private readonly jobs: (() => void)[] = [];

	constructor(private start = Date.UTC(2026, 3, 5, 4)) {}

	/** Makes the whole program read this time. */
	static take(start?: number): HandTime {
		const time = new HandTime(start);
		clock.follow(time);
		return time;
	}

	steady(): number {
		return this.ms;
	}

	date(): number {
		return this.start + this.ms;
	}

	/** Nothing to set: `pass` rings the clock itself. */
	wake(): () => void {
		return () => {};
	}

	soon(job: () => void): void {
		this.jobs.push(job);
	}

	/** Runs the waiting zero-delay tasks, and those that they add. */
	settle(): void {
		for (let job = this.jobs.shift(); job; job = this.jobs.shift()) job();
	}

	/** Lets milliseconds pass: timers ring and frames are drawn as they would be. */
	pass(ms: number, frame = FRAME): void {
		this.settle();
		for (let left = ms; left > 0; left -= frame)
			this.step(Math.min(left, frame));
	}

	/** Like `pass`, but promises are kept between the frames: for code that awaits. */
	async live(ms: number, frame = FRAME): Promise<void> {
		await keepPromises();
		this.settle();
		for (let left = ms; left > 0; left -= frame) {
			this.step(Math.min(left, frame));
			await keepPromises();
			this.settle();
		}
	}

	/** Moves the date and the server's time at once. No timer rings earlier for it. */
	skip(ms: number): void {
		this.start += ms;
		clock.serverUTCTime += Math.round(ms / 1000);
	}

	private step(ms: number): void {
		this.ms += ms;
		clock.runTimers();
		this.settle();
		clock.frame(ms / 1000);
		this.settle();
	}
}

const keepPromises = () =>
	new Promise<void>((resolve) => setImmediate(resolve));
