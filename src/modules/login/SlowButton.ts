import { PushButton } from "#core/look/PushButton";
import { clock } from "#engine/clock";

const REDRAW = 0.2;

/** A button that rests after each click, and shows for how long. */
export class SlowButton extends PushButton {
	/** Seconds of rest after a click. */
	pause = 5;
	private openAt = 0;
	private awake: { isReady: boolean; text: string } | null = null;

	override get isReady(): boolean {
		return super.isReady;
	}

	/** A resting button takes it on when it wakes. */
	override set isReady(isReady: boolean) {
		if (this.awake) this.awake.isReady = isReady;
		else super.isReady = isReady;
	}

	override click(delay?: number): void {
		if (clock.now < this.openAt) return;
		this.rest(this.pause);
		super.click(delay);
	}

	/** Takes no click for so many seconds. */
	rest(seconds: number): void {
		if (!seconds) return;
		this.openAt = clock.now + seconds * 1000;
		this.awake ??= { isReady: this.isReady, text: this.text };
		super.isReady = false;
		this.schedule(this.count, REDRAW);
		this.count();
	}

	private readonly count = () => {
		if (!this.awake) return;
		const { isReady, text } = this.awake;
		const seconds = clock.secondsUntil(this.openAt);
		if (seconds > 0) {
			this.text = `${text} ${seconds}`;
			return;
		}
		this.awake = null;
		this.unschedule(this.count);
		Object.assign(this, { isReady, text });
	};
}
