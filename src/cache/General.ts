import { Cache } from "#cache/Cache";
import type { GeneralData } from "#cache/general/GeneralData";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The role's generals, and those that wait to be taken in. */
export class General extends Cache {
	readonly generalList = new Map<number, GeneralData>();
	/** Levels of those that wait, by general. */
	readonly recruitList = new Map<number, number>();
	/** What the souls add to power. */
	soulForceValue = 0;
	/** The parts of the role's power as the server works them out. */
	fightForceAttrs?: ReceivedRecord<typeof P.S_2_C_RANK_POWER_ATTRI_INFO>;

	constructor() {
		super("General");
		this.on(P.S_2_C_RANK_POWER_ATTRI_INFO, (record) => {
			this.fightForceAttrs = record;
		});
	}

	getGeneralById(id: number): GeneralData | undefined {
		return this.generalList.get(id);
	}
}
