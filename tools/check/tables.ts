import { existsSync } from "node:fs";
import { settings } from "#config/settings";
import { artFolder } from "#sandbox/content/ArtFolder";
import { readTables, realTables } from "#sandbox/content/pack";
import { convertFile, type Tell } from "#static_data/convert";
import { fieldOf, textOf } from "#static_data/missing";
import { readForms } from "../vite/tableForms";
import { rowFaults } from "./rowFaults";

/** Of each field so many places are named. */
const NAMED = 10;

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
	const wrong = new Map<string, string[]>();
	const empty = new Map<string, string[]>();
	const tell: Tell = (slip) => {
		const slips = slip.isHarmless ? empty : wrong;
		const field = fieldOf(slip);
		const known = slips.get(field) ?? [];
		known.push(textOf(slip));
		slips.set(field, known);
	};
	for (const [name, file] of realTables(settings.edition))
		try {
			for (const [one, table] of readTables(name, file))
				own.set(one, convertFile(one, table, forms, tell));
		} catch (error) {
			broken.push((error as Error).message);
		}
	for (const line of shortened(empty)) console.warn(`${line}, so it is empty`);
	for (const line of rowFaults(own)) console.warn(line);
	return [...broken, ...shortened(wrong)];
}

const shortened = (slips: ReadonlyMap<string, readonly string[]>): string[] =>
	[...slips].flatMap(([field, places]) =>
		places.length > NAMED
			? [
					...places.slice(0, NAMED),
					`${field}: the same in ${places.length - NAMED} more rows`,
				]
			: places,
	);
