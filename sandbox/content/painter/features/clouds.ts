import {
	dissolve,
	downward,
	fade,
	filled,
	lined,
	outward,
	picture,
	points,
	stroke,
	traceOval,
} from "../brush";
import type { Painter, PictureRule } from "../painters";

/** Lobes of a cloud from the back to the front: place, width and height. */
const LOBES = [
	[128, 58, 46, 40],
	[182, 66, 42, 34],
	[82, 78, 40, 30],
	[226, 92, 38, 24],
	[44, 102, 36, 20],
	[160, 92, 48, 30],
	[106, 104, 44, 24],
] as const;

/** A bank of cloud as on silk: curled lobes in a fine line, without an end below. */
const mist: Painter = (_path, scale) =>
	picture(280, 160, scale, (pen) => {
		const arc = (
			[x, y, width, height]: (typeof LOBES)[number],
			size: number,
			from: number,
			to: number,
		) => {
			pen.beginPath();
			pen.ellipse(
				x,
				y,
				width * size,
				height * size,
				0,
				from * Math.PI,
				to * Math.PI,
			);
		};
		for (const lobe of LOBES) {
			const [, y, , height] = lobe;
			arc(lobe, 1, 0, 2);
			filled(
				pen,
				downward(pen, y - height, y + height, [
					"#fffaf0",
					"#f1efe2",
					"#c9d8d6",
				]),
			);
			arc(lobe, 1, 0.94, 2.06);
			lined(pen, 2, fade("#56706e", 0.8));
			arc(lobe, 0.74, 1.16, 1.7);
			lined(pen, 1.6, fade("#7f9a96", 0.6));
			arc(lobe, 0.48, 1.2, 1.56);
			lined(pen, 1.4, fade("#7f9a96", 0.5));
		}
		dissolve(pen, 82, 124);
	});

/** Lobes of a cloud in the sky. */
const CLOUD = [
	[150, 44, 46, 34],
	[104, 58, 36, 26],
	[198, 58, 38, 27],
	[66, 74, 32, 17],
	[238, 74, 34, 17],
	[150, 76, 96, 20],
	[176, 90, 56, 9],
] as const;

/** A cloud that flies over a map, with its shadow on the land. */
const cloud: Painter = (_path, scale) =>
	picture(300, 200, scale, (pen) => {
		// All lobes first in ink, then in silk, so that one line runs around them.
		for (const [rim, colour] of [
			[2, "#6d8785"],
			[0, downward(pen, 12, 98, ["#fffdf5", "#f6f1e2", "#cfdcda"])],
		] as const)
			for (const [x, y, width, height] of CLOUD) {
				traceOval(pen, x, y, width + rim, height + rim);
				filled(pen, colour);
			}
		for (const curl of [
			"122,50 128,28 152,22 172,34 170,52 154,56 146,46",
			"82,66 86,48 104,42 118,52 114,66 102,66",
			"224,68 222,50 204,42 188,52 190,66 202,68",
		])
			stroke(pen, points(curl), [0.6, 2.4, 0.6], fade("#7f9a96", 0.75), 8);
		// Without an end below: a closed outline would read as a puddle.
		dissolve(pen, 60, 98);
		pen.globalCompositeOperation = "destination-over";
		pen.translate(160, 168);
		pen.scale(1, 0.24);
		pen.fillStyle = outward(pen, 0, 0, 120, [
			fade("#2b1a14", 0.28),
			fade("#2b1a14", 0.2),
			fade("#2b1a14", 0),
		]);
		pen.fillRect(-120, -120, 240, 240);
	});

export const rules: readonly PictureRule[] = [
	[/^ui\/scenery\/mist$/, mist],
	[/^ui\/scenery\/cloud$/, cloud],
];
