import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The role's legion on the season map. */
export class Legion extends Cache {
	legionDetailInfo?: ReceivedRecord<typeof P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO>;

	constructor() {
		super("Legion");
		this.on(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, (record) => {
			this.legionDetailInfo = record;
		});
	}

	get isInLegion(): boolean {
		return (this.legionDetailInfo?.legion_id ?? 0) > 0;
	}
}
