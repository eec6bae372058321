/*
 * Draws a contact sheet of the sandbox's painted pictures and prints where in the painter's source
 * each is claimed. The words given are matched against the picture names found in the tables, and
 * the resulting paths are painted into a grid. The sheet is written before the source lines are
 * looked up and printed below its path.
 */
import { mkdir, readdir, readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { effect, effects } from "#sandbox/content/painter/effects/effects";
import { ruleOf } from "#sandbox/content/painter/painters";
import { picture } from "#sandbox/content/pictures";

const painter = "sandbox/content/painter";
const tables = "sandbox/content/tables";
const sheet = ".shots/pictures.png";
const columns = 12;
const cell = 110;
const caption = 16;

/** Every picture that the sandbox's tables name, below the folder "images". */
async function named(): Promise<string[]> {
	const found = new Set<string>();
	for (const file of await readdir(tables, { recursive: true })) {
		if (!file.endsWith(".json")) continue;
		const text = await readFile(join(tables, file), "utf8");
		// Takes the name without its ending, so a .png and a .jpg of the same name count once.
		for (const [, path = ""] of text.matchAll(/"([\w/]+)\.(?:png|jpg)"/g))
			found.add(`images/${path}`);
	}
	return [...found].sort();
}

/** The lines of the painter's source that lay claim to these paths. */
async function claimsTo(paths: readonly string[]): Promise<string[]> {
	const claims = new Set(
		paths.flatMap((path) => {
			const name = path.toLowerCase();
			const rule = ruleOf(name);
			// The rule for effects covers many pictures, so the more precise row is sought in the
			// list of effects.
			const isEffect = rule?.[1] === effect;
			const row = isEffect ? effects.find(([e]) => e.test(name)) : rule;
			// Written out as text, the pattern can be found in the source just as it is spelled
			// there.
			return row ? String(row[0]) : [];
		}),
	);
	const found: string[] = [];
	for (const file of await readdir(painter, { recursive: true })) {
		if (!file.endsWith(".ts")) continue;
		const place = join(painter, file);
		const lines = (await readFile(place, "utf8")).split("\n");
		for (const [i, line] of lines.entries())
			if ([...claims].some((claim) => line.includes(claim)))
				found.push(`${place}:${i + 1}`);
	}
	return found;
}

/** Lays pictures beside each other: those at the given paths, or all that the tables name below them. */
export default async function pictures(words: string[]): Promise<void> {
	const known = await named();
	const paths = words.flatMap((word) => {
		const below = known.filter((path) => path.startsWith(word));
		// A word that begins no known path is taken as a path itself, so pictures that no table
		// names can be drawn too.
		return below.length ? below : [word];
	});
	// 14 pictures need 2 rows, which makes a canvas of 1320 by 252.
	const rows = Math.ceil(paths.length / columns);
	const canvas = createCanvas(columns * cell, rows * (cell + caption));
	const pen = canvas.getContext("2d");
	pen.fillStyle = "#2a1c17";
	pen.fillRect(0, 0, canvas.width, canvas.height);
	pen.fillStyle = "#eadbbe";
	pen.font = "11px WenKai, sans-serif";
	pen.textAlign = "center";
	// Pictures may finish in any order, since each draws only in its own cell and the pen is set
	// up beforehand.
	await Promise.all(
		paths.map(async (path, i) => {
			// Picture 14 stands in column 2 of row 1, at x 220 and y 126.
			const x = (i % columns) * cell;
			const y = Math.floor(i / columns) * (cell + caption);
			const painted = await picture(path);
			// Fails the whole run before the sheet is written.
			if (!painted) throw new Error(`The painter knows no "${path}".`);
			const image = await loadImage(Buffer.from(painted.body));
			// Only ever shrinks: an image of 208 by 110 gets 0.5 and becomes 104 by 55, while a
			// small one keeps its size.
			const scale = Math.min((cell - 6) / image.width, cell / image.height, 1);
			const [width, height] = [image.width * scale, image.height * scale];
			pen.drawImage(
				image,
				x + (cell - width) / 2,
				y + (cell - height) / 2,
				width,
				height,
			);
			pen.fillText(
				path.replace(/^.*\//, ""),
				x + cell / 2,
				y + cell + 11,
				cell,
			);
		}),
	);
	await mkdir(".shots", { recursive: true });
	await writeFile(sheet, await canvas.encode("png"));
	console.log([sheet, ...(await claimsTo(paths))].join("\n"));
}
