/** A file of tables that did not come, however often it was asked for. */
export class TableError extends Error {
	constructor(
		readonly path: string,
		cause: unknown,
	) {
		super(`${path} did not come`, { cause });
	}
}
