import { DataTable } from "./DataTable";
import { nameMissing } from "./missing";
import type { Rows } from "./Tables";

/** Reader of a table of rows. Readers are cheap to make and index their rows when first asked. */
export class TableReader<Row extends object> extends DataTable<
	Record<string, unknown>
> {
	/** All rows by id, ascending. */
	readonly json: Rows<Row>;

	constructor(
		data: Readonly<Record<string, unknown>>,
		/** Member of the table that holds the rows. */
		readonly topKey: string,
	) {
		super(data);
		this.json = (data[topKey] ?? {}) as Rows<Row>;
	}

	/** All rows in a list, by ascending id. */
	get rows(): readonly Row[] {
		return Object.values(this.json);
	}

	getItemById(id: number | string): Row | undefined {
		const row = this.findItem(id);
		if (!row && Number(id) !== 0) nameMissing(`${this.topKey} ${id}`);
		return row;
	}

	/** Like `getItemById`, for ids that may well have no row. */
	findItem(id: number | string): Row | undefined {
		return Object.hasOwn(this.json, id) ? this.json[id] : undefined;
	}

	/** A field of a row as text, empty when there is none. */
	getNodeAttribute(id: number | string, field: keyof Row): string {
		return String(this.getItemById(id)?.[field] ?? "");
	}
}
