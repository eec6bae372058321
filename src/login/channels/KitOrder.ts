import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { guard } from "#engine/fault";
import { warn } from "#utils/ui";

/** Milliseconds after which a kit that tells nothing may be asked again. */
const LONGEST = 30_000;
const ORDERING = "正在打开支付，请稍候";

/** A payment through the channel's kit: one at a time, and the tapped button shows that it is on its way. */
export class KitOrder {
	private end: (() => void) | null = null;

	/** Runs what opens the kit's window, unless a payment is under way. */
	start(open: () => void): void {
		if (this.end) {
			warn(ORDERING);
			return;
		}
		const button = Button.clicked;
		const show = (isWaiting: boolean) => {
			if (button?.isValid) button.isWaiting = isWaiting;
		};
		const timer = clock.after(LONGEST, () => this.finish());
		this.end = () => {
			timer.cancel();
			show(false);
		};
		show(true);
		guard("a payment", open);
	}

	/** The kit has told how it has ended, or its window never came. */
	finish(): void {
		const { end } = this;
		this.end = null;
		end?.();
	}
}
