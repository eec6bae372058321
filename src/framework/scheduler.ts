import { clock } from "#engine/clock";
import { guard } from "#engine/fault";

type FrameJob = (seconds: number) => void;

interface OnceJob {
	readonly frame: number;
	readonly job: () => void;
}

/** Runs named jobs at every frame and single jobs some frames later, whoever is on the screen. */
export class Scheduler {
	private readonly jobs = new Map<string, FrameJob>();
	private once: OnceJob[] = [];

	constructor() {
		clock.onFrame((seconds) => this.frame(seconds));
	}

	/** Runs the job at every frame; it takes the place of an earlier one of that name. */
	registerUpdate(name: string, job: FrameJob): void {
		this.jobs.set(name, job);
	}

	/** A job may end itself this way while it runs. */
	unRegisterUpdate(name: string): void {
		this.jobs.delete(name);
	}

	/** Runs the job once in the frame that comes so many frames after this one. */
	afterFrames(frames: number, job: () => void): void {
		this.once.push({ frame: clock.frames + Math.max(1, frames), job });
	}

	private frame(seconds: number): void {
		const due = this.once.filter((once) => once.frame <= clock.frames);
		if (due.length) this.once = this.once.filter((once) => !due.includes(once));
		for (const { job } of due) guard("job of a later frame", job);

		for (const [name, job] of [...this.jobs])
			if (this.jobs.get(name) === job)
				guard(
					() => `job ${name}`,
					() => job(seconds),
				);
	}
}

export const scheduler = new Scheduler();
