import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { colors } from "./colors";

export interface CountdownOptions {
	/** The text for the whole seconds that are left; "01:02:03" without it. */
	readonly format?: (seconds: number) => string;
	/** Runs whenever the time goes from above 0 to 0. */
	readonly onEnd?: () => void;
}

/** A label that shows how much time is left. It reads the time, so it is right after a pause too. */
export class Countdown extends Label {
	private read: (() => number) | null = null;
	private options: CountdownOptions = {};
	private shown = 0;

	override onAdd(): void {
		super.onAdd();
		this.setFields({ fontSize: 20, color: colors.gain });
	}

	/** Follows a function that returns the seconds left, or counts down from a number of them. */
	run(left: number | (() => number), options: CountdownOptions = {}): void {
		this.read = typeof left === "number" ? countFrom(left) : left;
		this.options = options;
		this.write(this.secondsLeft);
	}

	/** Counts down to a server second. */
	until(end: number, options?: CountdownOptions): void {
		this.run(() => end - clock.serverUTCTime, options);
	}

	/** Stops counting and shows this text. */
	stop(text = ""): void {
		this.read = null;
		this.shown = 0;
		this.text = text;
	}

	get secondsLeft(): number {
		return Math.max(0, Math.ceil(this.read?.() ?? 0));
	}

	override update(): void {
		const seconds = this.secondsLeft;
		if (seconds === this.shown) return;
		this.write(seconds);
		if (!seconds) this.options.onEnd?.();
	}

	private write(seconds: number): void {
		this.shown = seconds;
		this.text = (this.options.format ?? DateTimeUtil.downTime)(seconds);
	}
}

function countFrom(seconds: number): () => number {
	const end = clock.now + seconds * 1000;
	return () => clock.secondsUntil(end);
}
