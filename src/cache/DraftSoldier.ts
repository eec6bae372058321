import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** Soldiers that wait in the barracks. */
export class DraftSoldier extends Cache {
	/** How many can be drafted for free. */
	freeNum = 0;

	constructor() {
		super("DraftSoldier");
		const take = ({ freeNum }: { freeNum: number }) => {
			this.freeNum = freeNum;
			events.emit(EventEnum.ON_DRAFT_SOLDIER_FREE);
		};
		this.on(P.S_2_C_DRAFT_INFO, take);
		this.on(P.S_2_C_DRAFT_FREE_SOLDIER, take);
	}
}
