import { nameMissing } from "./missing";
import { type Maker, readers } from "./readers";
import type { Tables } from "./Tables";

type Readers = {
	readonly [Name in keyof typeof readers]: (typeof readers)[Name] extends Maker<
		infer Reader
	>
		? Reader
		: never;
};

/** "Area/DQ3" is asked for as "DQ3". */
type BaseName<Path> = Path extends `${string}/${infer Name}` ? Name : Path;
type TablesByName = {
	readonly [Path in keyof Tables as BaseName<Path>]: Tables[Path];
};

/** A table as its file has it. */
export type TableContent = Readonly<Record<string, unknown>>;

/** Holds the loaded tables, and makes a reader when it is first asked for. */
class TableStore {
	/** All tables have come; before that, readers find nothing. */
	isLoaded = false;

	private readonly tables = new Map<string, TableContent>();
	private readonly made = new Map<
		string,
		{ readonly table: TableContent | undefined; readonly reader: unknown }
	>();

	/** The content of a table by its file's name; maps are kept under their whole path. */
	getByName<Name extends keyof TablesByName>(
		name: Name,
	): { readonly json: TablesByName[Name] } | undefined;
	getByName(name: string): { readonly json: unknown } | undefined;
	getByName(name: string): { readonly json: unknown } | undefined {
		return this.tables.has(name) ? { json: this.tables.get(name) } : undefined;
	}

	/** A new table gets a new reader; whoever holds the old one can go on with it. */
	protected keep(name: string, table: TableContent): void {
		if (import.meta.env.DEV) freeze(table);
		this.tables.set(name, table);
	}

	protected reader(name: keyof typeof readers): unknown {
		const path = readers[name].table();
		const table = this.tables.get(path.slice(path.lastIndexOf("/") + 1));
		const known = this.made.get(name + path);
		if (known && known.table === table) return known.reader;
		if (!table && this.isLoaded) nameMissing(`the table ${path}`);
		const reader = readers[name].make(table ?? {});
		this.made.set(name + path, { table, reader });
		return reader;
	}
}

/** Rows belong to everybody: whoever writes on one fails while he develops it. */
function freeze(content: object): void {
	Object.freeze(content);
	for (const part of Object.values(content))
		if (part && typeof part === "object") freeze(part);
}

for (const name of Object.keys(readers)) {
	Object.defineProperty(TableStore.prototype, name, {
		get(this: { reader(name: string): unknown }) {
			return this.reader(name);
		},
	});
}

/** The store with a getter for each reader. */
export const TableReaders = TableStore as new () => TableStore & Readers;
