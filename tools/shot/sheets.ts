/*
 * Scales screenshots into grids of captioned cells, up to nine on a PNG. One function cuts the
 * list into runs and writes the sheets one after another; the other loads a run's pictures
 * together and paints them row by row in list order.
 */
import { writeFile } from "node:fs/promises";
import { basename } from "node:path";
import { createCanvas, loadImage } from "@napi-rs/canvas";

const COLUMNS = 3;
const PER_SHEET = 9;
const CELL_WIDTH = 660;
const CAPTION = 24;
const GAP = 6;

export interface Shot {
	readonly file: string;
	readonly findings: readonly string[];
}

/** Lays the pictures on contact sheets, and returns the sheets' files. */
export async function laySheets(
	shots: readonly Shot[],
	folder: string,
): Promise<string[]> {
	const files: string[] = [];
	for (let first = 0; first < shots.length; first += PER_SHEET) {
		const file = `${folder}/sheet-${files.length + 1}.png`;
		await writeFile(file, await sheetOf(shots.slice(first, first + PER_SHEET)));
		files.push(file);
	}
	return files;
}

async function sheetOf(shots: readonly Shot[]): Promise<Buffer> {
	const pictures = await Promise.all(shots.map(({ file }) => loadImage(file)));
	const { width = 1, height = 1 } = pictures[0] ?? {};
	// The first picture's proportions hold for its whole sheet: 1320 by 2640 makes each cell 660
	// by 1320.
	const cellHeight = Math.round((CELL_WIDTH * height) / width);
	// Four shots stand two by two; five take three columns and two rows.
	const columns = shots.length > 4 ? COLUMNS : 2;
	const canvas = createCanvas(
		columns * (CELL_WIDTH + GAP),
		Math.ceil(shots.length / columns) * (cellHeight + CAPTION),
	);
	const pen = canvas.getContext("2d");
	pen.fillStyle = "white";
	pen.fillRect(0, 0, canvas.width, canvas.height);
	pen.font = "16px sans-serif";
	pen.imageSmoothingQuality = "high";
	for (const [at, { file, findings }] of shots.entries()) {
		const x = (at % columns) * (CELL_WIDTH + GAP);
		// The top edge of the picture, below its caption strip. In three columns, index 4 lands at
		// x 666 in the second row.
		const y = Math.floor(at / columns) * (cellHeight + CAPTION) + CAPTION;
		const picture = pictures[at];
		if (picture) pen.drawImage(picture, x, y, CELL_WIDTH, cellHeight);
		pen.fillStyle = findings.length ? "red" : "black";
		pen.fillText(basename(file, ".png"), x + GAP, y - GAP);
	}
	return canvas.encode("png");
}
