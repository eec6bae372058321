import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Status = ReceivedRecord<typeof P.S_2_C_ATHLETICS_STATUS>;

const OPEN = 0;

/** The arena: that of this server, and that of several. */
export class Arena extends Cache {
	private local?: Status;
	private cross?: Status;

	constructor() {
		super("Arena");
		this.on(P.S_2_C_ATHLETICS_STATUS, (status) => {
			if (status.is_local) this.local = status;
			else this.cross = status;
		});
	}

	get isLocalAthletics(): boolean {
		return this.local?.status === OPEN;
	}

	get isCrossAthletics(): boolean {
		return this.cross?.status === OPEN;
	}

	/** Where the reports of its battles lie. */
	get reportAddress(): string {
		const status = this.isLocalAthletics ? this.local : this.cross;
		return status?.master_address ?? "";
	}
}
