import { createHash } from "node:crypto";
import type { Canvas } from "@napi-rs/canvas";
import { type Pen, picture } from "./brush";
import type { Atlas } from "./painters";

export interface FrameSheet {
	/** Name of the atlas: its frames are called after it. */
	readonly path: string;
	/** Pixels a unit; a sheet that would grow too large has one. */
	readonly scale: number;
	readonly width: number;
	readonly height: number;
	/** The point of a frame on which things stand or turn. */
	readonly x: number;
	readonly y: number;
	/** Movements in order, with the number of their frames. */
	readonly movements: Readonly<Record<string, number>>;
	/** Units of the client a unit of the frame: large effects are painted small. */
	readonly enlarged?: number;
}

/** Phones take no larger textures. */
const LARGEST = 4096;

/** One frame: `time` runs from 0 up to, not including, 1 through the movement; `last` is 1 in its last frame. */
export interface Moment {
	readonly movement: string;
	readonly index: number;
	readonly time: number;
	readonly last: number;
}

/** Finer than any screen shows: more digits would only weigh. */
const shareOf = (part: number, whole: number) =>
	Math.round((part / whole) * 10_000) / 10_000;

/**
 * Paints all frames of all movements on one sheet, nearly as high as wide. What swings
 * comes back the way it went: frames that look the same share a place.
 */
export function frameSheet(
	sheet: FrameSheet,
	paint: (pen: Pen, moment: Moment) => void,
): Atlas {
	const { path, width, height, x, y, enlarged = 1 } = sheet;
	const moments = Object.entries(sheet.movements).flatMap(
		([movement, count]): Moment[] =>
			Array.from({ length: count }, (_, index) => ({
				movement,
				index,
				time: index / count,
				last: index / Math.max(1, count - 1),
			})),
	);
	const columnsFor = (cells: number) =>
		Math.ceil(Math.sqrt((cells * height) / width));
	const most = columnsFor(moments.length);
	const side = Math.max(
		most * width,
		Math.ceil(moments.length / most) * height,
	);
	const scale = side * sheet.scale > LARGEST ? 1 : sheet.scale;

	const cells = new Map<string, Canvas>();
	const looks = moments.map((moment) => {
		const cell = picture(width, height, scale, (pen) => {
			pen.translate(x, y);
			paint(pen, moment);
		});
		const look = createHash("md5").update(cell.data()).digest("base64");
		if (!cells.has(look)) cells.set(look, cell);
		return look;
	});

	const columns = columnsFor(cells.size);
	const w = Math.round(width * scale);
	const h = Math.round(height * scale);
	const placeOf = (at: number) => ({
		x: (at % columns) * w,
		y: Math.floor(at / columns) * h,
	});
	const rows = Math.ceil(cells.size / columns);
	const painted = picture(columns * w, rows * h, 1, (pen) => {
		for (const [at, cell] of [...cells.values()].entries()) {
			const place = placeOf(at);
			pen.drawImage(cell, place.x, place.y);
		}
	});

	const frames: Record<string, Atlas["frames"][string]> = {};
	const animations: Record<string, string[]> = {};
	const order = [...cells.keys()];
	for (const [i, { movement, index }] of moments.entries()) {
		const name = `${path}/${movement}_${index}`;
		frames[name] = {
			frame: { ...placeOf(order.indexOf(looks[i] ?? "")), w, h },
			anchor: { x: shareOf(x, width), y: shareOf(y, height) },
		};
		animations[movement] ??= [];
		animations[movement].push(name);
	}
	return { sheet: painted, frames, animations, scale: scale / enlarged };
}
