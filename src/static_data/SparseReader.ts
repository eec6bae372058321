import { TableReader } from "./TableReader";

/** Reader of a table that is asked for rows it need not have: the level after the last one, for example. */
export class SparseReader<Row extends object> extends TableReader<Row> {
	override getItemById(id: number | string): Row | undefined {
		return this.findItem(id);
	}
}
