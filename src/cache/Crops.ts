import { Cache } from "#cache/Cache";
import { CropsStateEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The role's guild. */
export class Crops extends Cache {
	/** 0 without a guild. */
	cropsId = 0;
	/** What the role is in it, a `CropsStateEnum`. */
	cropsState: number = CropsStateEnum.NONE;
	cropsContribute = 0;
	selfCropsInfo?: ReceivedRecord<typeof P.S_2_C_UPDATE_CROPS_INFO>;

	constructor() {
		super("Crops");
		this.on(P.S_2_C_UPDATE_CROPS_INFO, (record) => {
			this.selfCropsInfo = record;
			events.emit(EventEnum.SELF_CROPS_INFO_UPDATE);
		});
	}

	get hasCrop(): boolean {
		return this.cropsId > 0;
	}

	/** Empty as long as the guild is not known. */
	getCropsName(id = this.cropsId): string {
		const { corps_id, corps_name } = this.selfCropsInfo ?? {};
		return corps_id === id ? (corps_name ?? "") : "";
	}
}
