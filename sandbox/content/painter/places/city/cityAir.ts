/*
 * Paints the small particle that belongs to a season, taking the season from the path of the
 * wanted picture. The shapes are drawn around the origin, which cityAir moves to the middle of the
 * square.
 */
import {
	fade,
	filled,
	lined,
	type Pen,
	picture,
	traceCircle,
} from "../../brush";
import type { Painter } from "../../painters";
import { isSeason, type Season } from "../nature/seasons";

const SIZE = 22;
const INK = "#5a2a1e";

type Shape = (pen: Pen) => void;

function leaf(pen: Pen, shape: Shape, colour: string) {
	// The shape must leave its path on the pen, as fill and line both use it.
	shape(pen);
	filled(pen, colour);
	lined(pen, 0.9, fade(INK, 0.55));
}

const petal: Shape = (pen) => {
	pen.beginPath();
	pen.moveTo(0, 8);
	pen.bezierCurveTo(-9, 2, -6, -8, -1, -7);
	pen.lineTo(0, -5);
	pen.lineTo(1, -7);
	pen.bezierCurveTo(6, -8, 9, 2, 0, 8);
};

const elmLeaf: Shape = (pen) => {
	pen.beginPath();
	pen.moveTo(-9, 0);
	pen.bezierCurveTo(-3, -7, 5, -6, 9, 0);
	pen.bezierCurveTo(5, 5, -3, 6, -9, 0);
	// The midrib is a line without area: the fill ignores it and the stroke shows it.
	pen.moveTo(-9, 0);
	pen.lineTo(6, 0);
};

const paint: Readonly<Record<Season, (pen: Pen) => void>> = {
	spring: (pen) => leaf(pen, petal, "#f0aaa8"),
	summer(pen) {
		pen.strokeStyle = fade("#ffffff", 0.75);
		pen.lineWidth = 0.8;
		for (let ray = 0; ray < 9; ray++) {
			const angle = (ray * Math.PI * 2) / 9;
			pen.beginPath();
			pen.moveTo(0, 2);
			// Rays start at 0, 2 but end on a circle around 0, 0, so those going up are longer
			// than those going down.
			pen.lineTo(Math.cos(angle) * 7, Math.sin(angle) * 7);
			pen.stroke();
		}
		traceCircle(pen, 0, 2, 1.6);
		filled(pen, "#f4ecd0");
	},
	autumn: (pen) => leaf(pen, elmLeaf, "#dd8f3c"),
	winter(pen) {
		// Widest and faintest first, so the flake grows denser towards its middle.
		for (const [radius, opacity] of [
			[7, 0.25],
			[5, 0.6],
			[3.4, 1],
		] as const) {
			traceCircle(pen, 0, 0, radius);
			filled(pen, fade("#ffffff", opacity));
		}
	},
};

/** What drifts through the air in a season. */
export const cityAir: Painter = (path, scale) => {
	// The folder is the last part but one: "a/autumn/b" gives autumn. A name that is no season is
	// painted as spring.
	const season = path.split("/").at(-2);
	return picture(SIZE, SIZE, scale, (pen) => {
		pen.translate(SIZE / 2, SIZE / 2);
		paint[isSeason(season) ? season : "spring"](pen);
	});
};
