import { type Pen, picture } from "../brush";
import type { Atlas } from "../painters";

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

/** Paints all frames of all movements on one sheet, nearly as high as wide. */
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
	const columns = Math.ceil(Math.sqrt((moments.length * height) / width));
	const rows = Math.ceil(moments.length / columns);
	const side = Math.max(columns * width, rows * height);
	const scale = side * sheet.scale > LARGEST ? 1 : sheet.scale;
	const frames: Record<string, Atlas["frames"][string]> = {};
	const animations: Record<string, string[]> = {};
	const painted = picture(columns * width, rows * height, scale, (pen) => {
		moments.forEach((moment, i) => {
			const left = (i % columns) * width;
			const top = Math.floor(i / columns) * height;
			pen.save();
			pen.beginPath();
			pen.rect(left, top, width, height);
			pen.clip();
			pen.translate(left + x, top + y);
			paint(pen, moment);
			pen.restore();
			const name = `${path}/${moment.movement}_${moment.index}`;
			frames[name] = {
				frame: {
					x: left * scale,
					y: top * scale,
					w: width * scale,
					h: height * scale,
				},
				anchor: { x: x / width, y: y / height },
			};
			animations[moment.movement] ??= [];
			animations[moment.movement]?.push(name);
		});
	});
	return { sheet: painted, frames, animations, scale: scale / enlarged };
}
