import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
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
			events.emit(EventEnum.PROTECT_REWARD_UPDATE);
		});
		this.on(P.S_2_C_BATTLE_PROTECT_WEEK_REWARD, () => {
			if (this.protectInfo) this.protectInfo.week_reward = 1;
			send(P.C_2_S_BATTLE_PROTECT_INFO, {});
		});
		this.on(P.S_2_C_BATTLE_PROTECT_LEVEL_REWARD, ({ cur_level }) => {
			if (this.protectInfo) this.protectInfo.level_reward = cur_level;
			send(P.C_2_S_BATTLE_PROTECT_INFO, {});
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
