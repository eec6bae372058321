import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The knock-out contest. */
export class Competition extends Cache {
	/** The contest of this server; else that of several. */
	isLocal = true;
	hasSignedup = false;
	/** The role signs up by itself. */
	autoSign = false;
	/** Stage of the contest, a `CompetitionStatus`; 0 while it is closed. */
	status = 0;
	maxRound = 0;
	/** First levels of the low, middle and high zones. */
	matchLevel: readonly number[] = [];

	constructor() {
		super("Competition");
		this.on(P.S_2_C_COMPETITION_AUTOSIGNUP_INFO, ({ bAutoSignedUp }) => {
			this.autoSign = bAutoSignedUp !== 0;
		});
	}

	init(record: ReceivedRecord<typeof P.S_2_C_COMPETITION_STATUS>): void {
		this.status = record.status;
		this.isLocal = record.isLocal !== 0;
		this.hasSignedup = record.hasSignedup !== 0;
		this.maxRound = record.maxRound;
		this.matchLevel = record.matchLevel;
	}

	isOpen(): boolean {
		return this.status !== 0;
	}
}
