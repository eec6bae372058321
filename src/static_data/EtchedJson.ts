import { TableReader } from "./TableReader";
import type { EtchedsRow } from "./Tables";

type Stamp = EtchedsRow["Level"][string];

/** Stamps for equipment: three kinds, each with its levels. */
export class EtchedJson extends TableReader<EtchedsRow> {
	/** The stamp of a kind of goods and an id. */
	getEtchedByType(type: number, id: number | string): Stamp | undefined {
		return this.rows.find((row) => row.type === type)?.Level[id];
	}

	/** What a stamp of that kind (1 to 3) and level becomes when it is raised. */
	getUpgradeEtched(kind: number, level: number): Stamp | undefined {
		const levels = Object.values(this.getItemById(kind)?.Level ?? {});
		return levels.find((stamp) => stamp.level === level + 1);
	}

	/** The stamp in a slot (1 to 3) of an item. */
	getEtchedType(slot: number, id: number | string): Stamp | undefined {
		return this.getItemById(slot)?.Level[id];
	}
}
