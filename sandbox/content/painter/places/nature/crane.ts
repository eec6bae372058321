/*
 * Builds a bird from three tapering strokes in units of `size`: two wings that end at x, y and a
 * body running through that same point.
 */
import { type Pen, type Point, points, stroke } from "../../brush";

/** A crane in flight. */
export function drawCrane(pen: Pen, x: number, y: number, size: number) {
	const wing = (points: readonly Point[], widths: [number, number, number]) =>
		stroke(
			pen,
			points.map(([u, v]): Point => [x + u * size, y + v * size]),
			widths,
			"#fffaf0",
			5,
		);
	wing(points("-1.7,-0.5 -0.6,-0.95 0,0"), [0.4, size * 0.34, 1]);
	wing(points("1.8,-0.2 0.7,-0.85 0,0"), [0.4, size * 0.34, 1]);
	wing(points("-1,0.5 0,0 1.2,-0.1"), [0.6, size * 0.22, 0.5]);
}
