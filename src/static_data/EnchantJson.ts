import { TableReader } from "./TableReader";
import type { EnchantRow } from "./Tables";

type Attribute = EnchantRow["Attr"][string];

/** Refining: its costs, and the attributes that it can bring. */
export class EnchantJson extends TableReader<EnchantRow> {
	/** Costs by item type. */
	readonly dataMap: ReadonlyMap<number, EnchantRow> = new Map(
		this.rows.map((row) => [row.itemType, row]),
	);
	/** Attributes by item type and id. */
	readonly enchantMap1: ReadonlyMap<number, ReadonlyMap<number, Attribute>> =
		new Map(
			this.rows.map((row) => [
				row.itemType,
				new Map(Object.values(row.Attr).map((attr) => [attr.ident, attr])),
			]),
		);
}
