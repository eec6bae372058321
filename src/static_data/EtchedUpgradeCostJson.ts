import { TableReader } from "./TableReader";
import type { EtchedUpgradeCostRow } from "./Tables";

/** What it costs to raise a stamp. */
export class EtchedUpgradeCostJson extends TableReader<EtchedUpgradeCostRow> {
	getEtchedCost(level: number): EtchedUpgradeCostRow | undefined {
		return this.findItem(level);
	}
}
