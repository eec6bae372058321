import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

/** The knock-out contest. */
export class Competition extends Cache {
	private state?: ReceivedRecord<typeof P.S_2_C_COMPETITION_STATUS>;

	constructor() {
		super("Competition");
	}

	init(record: ReceivedRecord<typeof P.S_2_C_COMPETITION_STATUS>): void {
		this.state = record;
	}

	isOpen(): boolean {
		return Boolean(this.state?.status);
	}
}
