import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The patrols of the day, and whom they meet in the city. */
export class Patrol extends Cache {
	/** Patrols made today. */
	atkCount = 0;
	npcInfos: ReceivedRecord<typeof P.S_2_C_PATROL_INFO>["npcInfos"] = [];

	constructor() {
		super("Patrol");
		this.on(P.S_2_C_PATROL_INFO, ({ atkCount, npcInfos }) => {
			this.atkCount = atkCount;
			this.npcInfos = npcInfos;
		});
	}
}
