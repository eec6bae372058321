/*
 * Reads an operator's tables and sorts what is wrong with them by weight. Unreadable files and
 * wrong or missing values are returned, while doubtful things are only warned of on the console.
 * Each file is converted first, and checks across tables follow once all are loaded.
 */
import { existsSync } from "node:fs";
import { settings } from "#config/settings";
import { artFolder } from "#sandbox/content/ArtFolder";
import { realTables } from "#sandbox/content/pack";
import { References } from "#sandbox/content/References";
import { readTables, textIn } from "#sandbox/content/readTables";
import { convertFile, type Slip, type Tell } from "#static_data/convert";
import { fieldOf, textOf } from "#static_data/missing";
import { readForms } from "../vite/tableForms";
import { repeatedKeys } from "./repeatedKeys";
import { rowFaults, staleTables, tablesWith } from "./rowFaults";
import { compareShared } from "./sharedRows";

/** Of each field so many places are named. */
const NAMED = 10;

/** What is told of each field. */
class Lines {
	private readonly lines = new Map<string, string[]>();

	add(place: Slip["place"], line: string): void {
		// Groups by field, not by row, so one mistake repeated down a table counts as one field.
		const field = fieldOf({ place });
		this.lines.set(field, [...(this.lines.get(field) ?? []), line]);
	}

	/**
	 * Of 13 lines for a field, ten stay and an eleventh tells of "3 more rows".
	 */
	shortened(): string[] {
		return [...this.lines].flatMap(([field, lines]) =>
			lines.length > NAMED
				? [
						...lines.slice(0, NAMED),
						`${field}: the same in ${lines.length - NAMED} more rows`,
					]
				: lines,
		);
	}
}

/**
 * What an operator's own tables hold of another type than the client expects, or lack. It also tells which
 * lists they lack, since those become empty, and what rows name wrongly.
 */
export function slipsInTables(): string[] {
	if (process.env.ART_DIR && !existsSync(artFolder))
		return [`ART_DIR names ${artFolder}, which isn't there`];
	const forms = readForms();
	const own = new Map<string, unknown>();
	const broken: string[] = [];
	const wrong = new Lines();
	const doubtful = new Lines();
	const tell: Tell = (slip) =>
		slip.isHarmless
			? doubtful.add(slip.place, `${textOf(slip)}, so it is empty`)
			: wrong.add(slip.place, textOf(slip));
	for (const [name, file] of realTables(settings.edition))
		try {
			for (const [one, table] of readTables(name, file))
				own.set(one, convertFile(one, table, forms, tell));
			// Parsed JSON keeps only the last of two equal keys, so repeats are sought in the text
			// itself.
			for (const place of repeatedKeys(textIn(file)))
				wrong.add(
					[name, ...place],
					`${name} ${place.join(" ")} is there twice`,
				);
		} catch (error) {
			// Caught for each file, so one broken file doesn't hide the slips of the others.
			broken.push((error as Error).message);
		}
	// Comes after the loop, since rows may name rows of tables read later.
	const tableOf = tablesWith(own);
	const references = new References(tableOf);
	for (const [name, table] of own)
		references.check(table, [name], (place, what) =>
			doubtful.add(
				place,
				`${place.join(" ")} names ${what}, which isn't there`,
			),
		);
	compareShared(own, tableOf, (place, line) => doubtful.add(place, line));
	for (const line of [
		...doubtful.shortened(),
		...staleTables(own, references),
		...rowFaults(own, forms),
	])
		console.warn(line);
	return [...broken, ...wrong.shortened()];
}
