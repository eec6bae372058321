import { EventEnum } from "#core/enum/EventEnum";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { guard } from "#engine/fault";
import { events } from "#framework/events";
import { toast, warn } from "./ui";

/** Milliseconds until the button may be used again, where the host doesn't tell how the payment has ended. */
const OPENING = 5000;
/** The same where it should tell, but doesn't. */
const LONGEST = 30_000;
const ORDERING = "正在打开支付，请稍候";

/** A purchase with real money: one at a time, whoever takes it, and the player sees that it is on its way. */
class MoneyOrder {
	private end: (() => void) | null = null;

	/**
	 * Runs what leads to a payment window, unless an order is under way. With `isTold`, somebody calls `finish`;
	 * otherwise it ends when the player is back from another page or app, or the window must have come.
	 */
	start(open: () => void, isTold = false): void {
		if (this.end) {
			warn(ORDERING);
			return;
		}
		const finish = () => this.finish();
		const button = Button.clicked;
		const show = (isWaiting: boolean) => {
			if (button?.isValid) button.isWaiting = isWaiting;
		};
		const timer = clock.after(isTold ? LONGEST : OPENING, finish);
		this.end = () => {
			timer.cancel();
			events.offTarget(this);
			show(false);
		};
		show(true);
		toast(ORDERING);
		events.on(EventEnum.NEW_RECHARGE_UPDATE, finish, this);
		if (!isTold) events.on(EventEnum.APP_SHOW, finish, this);
		guard("a payment", open);
	}

	/** It has been paid or given up, or its window never came. */
	finish(): void {
		const { end } = this;
		this.end = null;
		end?.();
	}
}

export const moneyOrder = new MoneyOrder();
