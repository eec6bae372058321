import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The role's trade by sea. */
export class SeaTrade extends Cache {
	selfInfo?: ReceivedRecord<typeof P.S_2_C_SEA_TRADE_LOAD_SELF_INFO>;

	constructor() {
		super("SeaTrade");
		this.on(P.S_2_C_SEA_TRADE_LOAD_SELF_INFO, (record) => {
			this.selfInfo = record;
			events.emit(EventEnum.FIND_UI_UPDATE);
		});
	}
}
