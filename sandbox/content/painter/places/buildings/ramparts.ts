/*
 * Raises walls and gates of rammed earth from projected blocks. Both move the pen to their place,
 * paint the body, rule the courses on its visible sides and then set battlements on top, as each
 * step lies over the one before. A gate also gets an archway and finally a small hall as its
 * tower.
 */
import { fade, mix, type Pen, type Point, trace } from "../../brush";
import { drawHall } from "./hall";
import {
	type BoxColours,
	block,
	type Projection,
	parallel,
	side,
} from "./projection";

const clay: BoxColours = ["#cbb189", "#b89a6e", "#8b6d47"];
const snowyClay: BoxColours = ["#eef1ef", "#b7a68a", "#8a7a62"];

/** Courses of rammed earth on the two visible sides of a block from 0, 0. */
function drawCourses(
	pen: Pen,
	at: Projection,
	corners: readonly [number, number, number, number],
	height: number,
	count: number,
) {
	const [left, back, right, front] = corners;
	pen.lineWidth = 0.6;
	pen.strokeStyle = fade("#4a321f", 0.35);
	// Starts at 1 and stops before count, so no line falls on the foot or the top edge: count 5
	// gives four lines.
	for (let i = 1; i < count; i++) {
		const z = (height * i) / count;
		trace(
			pen,
			[at(left, front, z), at(right, front, z), at(right, back, z)],
			false,
		);
		pen.stroke();
	}
}

export interface WallShape {
	readonly length: number;
	/** Along y it runs from the back to the front on the right, along x on the left. */
	readonly along?: "x" | "y";
	readonly thickness?: number;
	readonly height?: number;
	readonly snow?: boolean;
}

/** A run of wall with battlements, its back corner at x, y. */
export function drawWall(
	pen: Pen,
	x: number,
	y: number,
	unit: number,
	shape: WallShape,
) {
	const {
		length,
		along = "y",
		thickness = 1.1,
		height = 2.1,
		snow = false,
	} = shape;
	const at = parallel(unit);
	const [top, left, right] = snow ? snowyClay : clay;
	const merlon: BoxColours = [mix(top, "#fff4d8", 0.3), left, right];
	/** A block from a place along the wall and one across it. */
	const part = (
		[start, size]: readonly [number, number],
		[inset, across]: readonly [number, number],
	) =>
		along === "y"
			? { x: inset, y: start, width: across, depth: size }
			: { x: start, y: inset, width: size, depth: across };
	pen.save();
	pen.translate(x, y);
	const whole = part([0, length], [0, thickness]);
	block(pen, at, { ...whole, z: 0, height }, [top, left, right]);
	drawCourses(pen, at, [0, 0, whole.width, whole.depth], height, 5);
	// Rounded so that whole battlements fill the length: 6 gives 11, about 0.545 apart.
	const count = Math.round(length / 0.55);
	const step = length / count;
	// The far row comes first, as the higher near row may cover it.
	for (const [inset, high] of [
		[0, 0.35],
		[thickness - 0.2, 0.42],
	] as const)
		for (let i = 0; i < count; i++)
			block(
				pen,
				at,
				{
					...part([i * step + 0.08, step * 0.55], [inset, 0.2]),
					z: height,
					height: high,
				},
				merlon,
				0.5,
			);
	pen.restore();
}

export interface GateShape {
	readonly width?: number;
	readonly depth?: number;
	readonly height?: number;
	readonly storeys?: number;
	readonly mirrored?: boolean;
	readonly snow?: boolean;
}

/** A gate with a tower on it, the middle of its ground at x, y. */
export function drawGate(
	pen: Pen,
	x: number,
	y: number,
	unit: number,
	shape: GateShape = {},
) {
	const {
		width = 5,
		depth = 2.6,
		height = 2.6,
		storeys = 1,
		mirrored = false,
		snow = false,
	} = shape;
	const at = parallel(unit);
	const [top, left, right] = snow ? snowyClay : clay;
	const [end, front] = [width / 2, depth / 2];
	pen.save();
	pen.translate(x, y);
	if (mirrored) pen.scale(-1, 1);
	block(pen, at, { x: -end, y: -front, z: 0, width, depth, height }, [
		top,
		left,
		right,
	]);
	drawCourses(pen, at, [-end, -front, end, front], height, 7);
	const arch = width * 0.16;
	const curve = Array.from({ length: 11 }, (_, i): Point => {
		// Goes from half a turn down to 0, thus from left to right, and fits between the two foot
		// points without crossing. With the default sizes the arch is 0.8 in radius, starts at
		// 1.092 and peaks at 1.892.
		const angle = Math.PI * (1 - i / 10);
		return at(
			Math.cos(angle) * arch,
			front,
			height * 0.42 + Math.sin(angle) * arch,
		);
	});
	side(
		pen,
		[at(-arch, front, 0), ...curve, at(arch, front, 0)],
		"#2a1813",
		1.1,
	);
	const merlon: BoxColours = [mix(top, "#fff4d8", 0.3), left, right];
	const alongFront = Math.round(width / 0.55);
	for (let i = 0; i < alongFront; i++)
		block(
			pen,
			at,
			{
				x: -end + (i * width) / alongFront + 0.06,
				y: front - 0.2,
				z: height,
				width: (width / alongFront) * 0.55,
				depth: 0.2,
				height: 0.4,
			},
			merlon,
			0.5,
		);
	// Runs from back to front, so nearer battlements cover those behind.
	const alongSide = Math.round(depth / 0.55);
	for (let i = 0; i < alongSide; i++)
		block(
			pen,
			at,
			{
				x: end - 0.2,
				y: -front + (i * depth) / alongSide + 0.06,
				z: height,
				width: 0.2,
				depth: (depth / alongSide) * 0.55,
				height: 0.4,
			},
			merlon,
			0.5,
		);
	// The hall takes a place in pixels, so the middle of the gate's top is projected first. Height
	// 2.6 at unit 14 gives 0 and about -38.6.
	const [towerX, towerY] = at(0, 0, height);
	drawHall(
		pen,
		towerX,
		towerY,
		{
			width: width * 0.66,
			depth: depth * 0.56,
			height: 1.15,
			storeys,
			tiles: "green",
			platform: 0.08,
			steps: false,
			overhang: 0.6,
			rise: 1.1,
		},
		{ unit, snow, shadow: false },
	);
	pen.restore();
}
