/*
 * Samples a sine arch at 15 places and joins the projected points into the front face, the deck
 * and the rails. The back rail comes before the front one, which may overlap it.
 */
import { fade, inked, lined, type Pen, type Point, trace } from "../../brush";
import { outline, parallel } from "./projection";

/** An arched bridge with red rails along x, its back corner at 0, 0. */
export function drawBridge(pen: Pen, unit: number, snow: boolean) {
	const [length, width] = [7.8, 2.6];
	const at = parallel(unit);
	const steps = Array.from({ length: 15 }, (_, i) => i / 14);
	const rise = (t: number) => Math.sin(t * Math.PI) * 1.15;
	const edge = (y: number, above: number) =>
		steps.map((t): Point => at(t * length, y, rise(t) + above));
	// Near both ends the underside drops to -0.2 as a pier; between them it follows the arch, 0.53
	// high in the middle.
	const underside = steps.map((t) =>
		at(t * length, width, t < 0.28 || t > 0.72 ? -0.2 : rise(t) - 0.62),
	);
	trace(pen, [...edge(width, 0.05), ...underside.reverse()]);
	inked(pen, "#b9a67f", 1.2, outline);
	const [back, front] = [edge(0, 0), edge(width, 0)];
	// A copy is reversed here because the planks below still pair front with back by index.
	trace(pen, [...back, ...front.toReversed()]);
	inked(pen, snow ? "#eceee9" : "#d9c9a4", 1.2, outline);
	pen.lineWidth = 0.8;
	pen.strokeStyle = fade("#5a4127", 0.5);
	back.forEach((from, i) => {
		trace(pen, [from, front[i] ?? from], false);
		pen.stroke();
	});
	for (const y of [0, width]) {
		const rail = edge(y, 0.55);
		for (const [thickness, colour] of [
			[4.4, outline],
			[2.6, "#b5392a"],
		] as const) {
			trace(pen, rail, false);
			lined(pen, thickness, colour);
		}
		pen.lineWidth = 2;
		pen.strokeStyle = "#7a2218";
		edge(y, 0).forEach((foot, i) => {
			// Posts stand on every second sample, eight a side.
			if (i % 2) return;
			trace(pen, [foot, rail[i] ?? foot], false);
			pen.stroke();
		});
	}
}
