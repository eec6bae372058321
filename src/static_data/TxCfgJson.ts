import { TableReader } from "./TableReader";
import type { TxCfgRow } from "./Tables";

/** Where the pictures of battle effects are placed, by their names. */
export class TxCfgJson extends TableReader<TxCfgRow> {
	getTxObjById(name: string): TxCfgRow | undefined {
		return this.findItem(name);
	}

	isTxExist(name: string): boolean {
		return this.findItem(name) !== undefined;
	}
}
