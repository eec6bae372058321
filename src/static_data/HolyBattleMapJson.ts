import { TableReader } from "./TableReader";
import type { HolyBattleMapRow } from "./Tables";

/** Guards of the holy battle. */
export class HolyBattleMapJson extends TableReader<HolyBattleMapRow> {
	/** The guard of a node, 1 to 20. */
	getMap(node: number): HolyBattleMapRow | undefined {
		return this.getItemById(node);
	}
}
