import { clock, type Timer } from "#engine/clock";
import { StaticDataUtil } from "#utils/StaticDataUtil";

const STORED = "online_leavetime";
const SECOND = 1000;

/**
 * Counts the seconds that the player must still stay for the next reward. It
 * goes on while the HUD is hidden, and remembers where it was for the next HUD.
 */
export class OnlineCounter {
	private beat: Timer | undefined;

	/** The handler gets the seconds left, once a second until none are. */
	constructor(private readonly onBeat: (left: number) => void) {}

	/** Seconds left when the last one passed. */
	static get left(): number {
		return Number(StaticDataUtil.getLocalStorage(STORED) ?? 0);
	}

	start(seconds: number): void {
		this.stop();
		const { left: stored } = OnlineCounter;
		const from = stored > 0 ? Math.min(stored, seconds) : seconds;
		StaticDataUtil.setLocalStorage(STORED, from);
		const end = clock.now + from * SECOND;
		const beat = () => {
			const left = Math.max(0, Math.round((end - clock.now) / SECOND));
			StaticDataUtil.setLocalStorage(STORED, left);
			if (!left) this.stop();
			this.onBeat(left);
		};
		this.beat = clock.every(SECOND, beat);
		beat();
	}

	stop(): void {
		this.beat?.cancel();
	}
}
