import { DataTable } from "./DataTable";
import type { Tables } from "./Tables";

/** Pairs of items that become a better one. */
export class ItemCompositeJson extends DataTable<Tables["ItemComposite"]> {
	/** What two of an item make. */
	readonly itemtMap: ReadonlyMap<number, number> = new Map(
		this.data.Composite?.map((row) => [row.itemId1, row.toItemId]),
	);
}
