import { EventEnum as E } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Cache } from "./Cache";

export type ProtectInfo = ReceivedRecord<typeof P.S_2_C_BATTLE_PROTECT_INFO>;

/** The role's rank of nobility, which follows the officer ranks. */
export class Protect extends Cache {
	/** Null for a role that has none yet. */
	protectInfo: ProtectInfo | null = null;

	constructor() {
		super("Protect");
		this.on(P.S_2_C_BATTLE_PROTECT_INFO, (info) => {
			this.protectInfo = info;
			events.emit(E.PROTECT_REWARD_UPDATE);
		});
	}

	/** A weekly or a level reward waits to be drawn. */
	get hasReward(): boolean {
		const info = this.protectInfo;
		return (
			!!info && (info.level !== info.level_reward || info.week_reward !== 1)
		);
	}
}
