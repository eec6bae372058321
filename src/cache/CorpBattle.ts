/*
 * Keeps the latest list of guild battles grouped by world area. Each server message replaces the
 * whole map rather than merging into it, and the update event follows the assignment, so that
 * listeners already read the new grouping.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { groupBy } from "#static_data/indexes";

export type GuildBattle = ReceivedRecord<
	typeof P.S_2_C_HAS_APPLYED_MUTI_BATTLE
>["battle_ary"][number];

/** The guilds' battles for cities. */
export class CorpBattle extends Cache {
	/** Coming battles by world area. */
	corpBattles: ReadonlyMap<number, readonly GuildBattle[]> = new Map();

	constructor() {
		super("CorpBattle");
		this.on(P.S_2_C_HAS_APPLYED_MUTI_BATTLE, ({ battle_ary }) => {
			this.corpBattles = groupBy(
				battle_ary,
				({ world_area_id }) => world_area_id,
			);
			events.emit(EventEnum.CORP_BATTLE_STATE_UPDATE);
		});
	}
}
