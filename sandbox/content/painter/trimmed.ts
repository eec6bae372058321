/*
 * Cuts the empty margin from a picture: one function finds the painted rectangle, the other copies
 * that part to a new canvas of its size.
 */
import type { Canvas } from "@napi-rs/canvas";
import { picture } from "./brush";

export interface Bounds {
	readonly left: number;
	readonly top: number;
	readonly width: number;
	readonly height: number;
}

/** The pixels that are painted: a rectangle without empty edges. */
export function paintedBounds(canvas: Canvas): Bounds {
	const { width, height } = canvas;
	const { data } = canvas.getContext("2d").getImageData(0, 0, width, height);
	let [left, right, top, bottom] = [width, -1, height, -1];
	for (let y = 0, alpha = 3; y < height; y++)
		for (let x = 0; x < width; x++, alpha += 4) {
			// Alpha is every fourth byte, from index 3; values below 8 of 255 count as empty.
			if ((data[alpha] ?? 0) < 8) continue;
			if (x < left) left = x;
			if (x > right) right = x;
			if (y < top) top = y;
			bottom = y;
		}
	// Nothing is painted: one pixel keeps the size above zero.
	if (bottom < 0) return { left: 0, top: 0, width: 1, height: 1 };
	return { left, top, width: right - left + 1, height: bottom - top + 1 };
}

export function trimmed(canvas: Canvas): Canvas {
	const { left, top, width, height } = paintedBounds(canvas);
	return picture(width, height, 1, (pen) => {
		pen.drawImage(canvas, -left, -top);
	});
}
