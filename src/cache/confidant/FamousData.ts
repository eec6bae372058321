import { app } from "#framework/app";
import type { FamousRow } from "#static_data/Tables";

/** A treasure that can be given, and how many of it the role holds. */
export interface FamousData extends FamousRow {
	readonly count: number;
}

/** The treasures of a server's list; those that the table lacks are left out. */
export const famousOf = (
	list: readonly { ident: number; count: number }[],
): FamousData[] =>
	list.flatMap(({ ident, count }) => {
		const row = app.staticData.famous.getItemById(ident);
		return row ? { ...row, count } : [];
	});
