import type { Listen } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The box, or wheel, of the seven stars. */
export class SevenStarBox {
	keyNum = 0;
	/** Bit n: chest n is reached and waits to be opened. */
	openIndex = 0;

	constructor(on: Listen, changed: () => void) {
		on(P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, (record) => {
			this.keyNum = record.times;
			this.openIndex = record.openIndex;
			events.emit(EventEnum.ACTIVITY_ROTARY_INFO_LOAD, record);
			changed();
		});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ACTIVITY_ROTARY_INFO_LOAD]: ReceivedRecord<
			typeof P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD
		>;
	}
}
