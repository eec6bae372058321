const STEP = 1000 / 60;
/** The pauses between a display's refreshes differ by less than this many milliseconds. */
const WOBBLE = 2;

/** Picks 60 frames a second from the refreshes of a display, however many it has. */
export class FramePace {
	private due = 0;

	/** Whether the refresh at this time, in milliseconds, is a frame. */
	isDue(time: number): boolean {
		const late = time - this.due;
		if (late < -WOBBLE) return false;
		// A display of about 60 Hz leads, so that none of its refreshes is dropped; lost time is not made up for.
		const beginsAnew = Math.abs(late) < WOBBLE / 4 || late > STEP;
		this.due = (beginsAnew ? time : this.due) + STEP;
		return true;
	}
}
