import type { ActivityRules } from "#cache/activity/ActivityTexts";
import { EventEnum } from "#core/enum/EventEnum";
import { RED_BAG_STATUS_TYPE as Status } from "#core/enum/TypeEnum";
import { clock, type Timer } from "#engine/clock";
import { events } from "#framework/events";

/** Seconds before and after its time in which an envelope can be had. */
const REACH = 3;

/** Red envelopes that fall at certain hours while their activity runs. */
export class RedBags {
	status: Status = Status.NOT_OPEN;
	private next: Timer | undefined;

	/** Looks what the time is for, and again at the next envelope. */
	check(rules: ActivityRules | null, start: number, end: number): void {
		const now = clock.serverUTCTime;
		if (!rules || now < start || now > end) {
			this.end();
			return;
		}
		this.stop();
		const times = Object.keys(rules).map(Number);
		this.setStatus(Status.OPEN_CANT_GET);
		if (times.some((time) => Math.abs(time - now) < REACH))
			this.setStatus(Status.OPEN_CAN_GET);
		const wait = Math.min(...times.filter((t) => t > now)) - now;
		if (Number.isFinite(wait))
			this.next = clock.after(wait * 1000, () => this.check(rules, start, end));
	}

	/** The activity is closed. */
	end(): void {
		this.stop();
		this.setStatus(Status.NOT_OPEN);
	}

	stop(): void {
		this.next?.cancel();
	}

	private setStatus(status: Status): void {
		this.status = status;
		events.emit(EventEnum.RED_BAG_STATUS_EVENT, { status });
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.RED_BAG_STATUS_EVENT]: { readonly status: Status };
	}
}
