/*
 * Reduces rows of different shapes to a name and a description.
 */
import { TableReader } from "./TableReader";
import type { List, Words } from "./Tables";

interface SimpleRow {
	readonly name: string;
	readonly desc?: string;
	readonly content?: string;
	readonly Content?: List<Words>;
}

/** Reader of goods that the warehouse describes in short. */
export class SimpleReader<Row extends SimpleRow> extends TableReader<Row> {
	getSimpleDataById(
		id: number | string,
	): { readonly name: string; readonly desc: string } | undefined {
		const row = this.getItemById(id);
		// An unknown id gives undefined. The fallbacks skip only null and undefined, so an empty
		// `desc` is kept and hides `content`.
		return (
			row && {
				name: row.name,
				desc: row.desc ?? row.content ?? row.Content?.[0]?.content ?? "",
			}
		);
	}
}
