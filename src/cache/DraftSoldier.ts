import { Cache } from "#cache/Cache";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** Soldiers that wait in the barracks. */
export class DraftSoldier extends Cache {
	/** How many can be drafted for free. */
	freeNum = 0;

	constructor() {
		super("DraftSoldier");
		this.on(P.S_2_C_DRAFT_INFO, ({ freeNum }) => {
			this.freeNum = freeNum;
		});
		this.on(P.S_2_C_DRAFT_FREE_SOLDIER, ({ freeNum }) => {
			this.freeNum = freeNum;
		});
	}
}
