import { clock, type Timer } from "#engine/clock";
import { events } from "./events";

/** Names a countdown: a kind of cool-down (`CDTimeEnum`) or a text. */
export type CountdownKey = number | string;

/** Countdowns that run on whatever is on the screen, also while the page is hidden. */
export class Countdowns {
	/** When each one ends, in engine milliseconds. */
	private readonly ends = new Map<CountdownKey, number>();
	private ticking: Timer | undefined;

	/** Emits an event every second from now on. */
	start(): void {
		this.ticking?.cancel();
		this.ticking = clock.every(1000, () => events.emit("cd_time_update"));
	}

	/** Sets a countdown that began at this engine time. */
	setCD(key: CountdownKey, seconds: number, startMs = clock.now): void {
		this.ends.set(key, startMs + seconds * 1000);
	}

	setCDTime(key: CountdownKey, seconds: number): void {
		this.setCD(key, seconds);
	}

	/** Whole seconds left; 0 when none runs. */
	getCDTime(key: CountdownKey): number {
		return clock.secondsUntil(this.ends.get(key) ?? 0);
	}

	removeCD(key: CountdownKey): void {
		this.ends.delete(key);
	}

	clearCD(): void {
		this.ends.clear();
	}
}

export const countdowns = new Countdowns();
