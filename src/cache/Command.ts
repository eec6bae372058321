import { Cache } from "#cache/Cache";
import { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The role's elite troops. */
export class Command extends Cache {
	/** By id. */
	readonly soldiersMap = new Map<number, CommandSoldierData>();

	constructor() {
		super("Command");
		this.on(
			P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
			({ soldierList }) => {
				this.soldiersMap.clear();
				for (const record of soldierList) {
					const row = app.staticData.eliteForceJson.getItemById(
						record.soldier_id,
					);
					if (!row) continue;
					const troop = new CommandSoldierData(row);
					troop.updateNetData(record);
					this.soldiersMap.set(troop.id, troop);
				}
			},
		);
	}

	/** The troops of one kind of soldiers. */
	getEliteForceSoldierByType(type: number): CommandSoldierData[] {
		return [...this.soldiersMap.values()].filter(
			({ soldierType }) => soldierType === type,
		);
	}
}
