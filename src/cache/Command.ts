import { Cache } from "#cache/Cache";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Troops = ReceivedRecord<
	typeof P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST
>;

/** The role's elite troops. */
export class Command extends Cache {
	/** By id. */
	soldiersMap: ReadonlyMap<number, Troops["soldierList"][number]> = new Map();

	constructor() {
		super("Command");
		this.on(
			P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
			({ soldierList }) => {
				this.soldiersMap = new Map(
					soldierList.map((troop) => [troop.soldier_id, troop]),
				);
			},
		);
	}
}
