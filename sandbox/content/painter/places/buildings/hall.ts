/*
 * Builds a hall from the ground up in projected steps: shadow, platform with stairs, then walls
 * and roof for each storey. The walls are described as shares of their length and height, which
 * lets one set of functions paint windows and columns on both visible sides. Between storeys the
 * running height z rises and width and depth shrink, so the order of those changes matters. The
 * pen is moved to the hall's middle and restored at the end.
 */
import {
	clamp,
	fade,
	filled,
	lerp,
	lined,
	mix,
	type Pen,
	type Point,
	trace,
} from "../../brush";
import {
	type Box,
	type BoxColours,
	block,
	type Projection,
	parallel,
	side,
} from "./projection";
import { drawRoof, type Tiles } from "./roof";

const stone: BoxColours = ["#d9cdb2", "#c2b292", "#9a8a6e"];
const snowyStone: BoxColours = ["#eef1ee", "#c9c7bb", "#a3a093"];
const balustrade: BoxColours = ["#b8452f", "#a33a27", "#75281b"];

export interface HallShape {
	/** Along the front and to the back, in steps of the ground. */
	readonly width: number;
	readonly depth: number;
	/**
	 * Wall height of the first storey; further ones get 0.82 of it.
	 */
	readonly height?: number;
	readonly storeys?: number;
	readonly tiles?: Tiles;
	/** Height of the stone platform. */
	readonly platform?: number;
	readonly steps?: boolean;
	/** How much of the roof's end is an upright gable. */
	readonly gable?: number;
	/**
	 * Openings along the front. Only an odd number has a middle one for the door.
	 */
	readonly bays?: number;
	readonly overhang?: number;
	/**
	 * Applies to the topmost roof; those below rise by 0.3 of their depth.
	 */
	readonly rise?: number;
	readonly wall?: string;
	readonly columns?: string;
	/** Size of a storey compared to the one below. */
	readonly taper?: number;
}

export interface HallLook {
	/** Pixels a step of the ground. */
	readonly unit?: number;
	readonly snow?: boolean;
	readonly mirrored?: boolean;
	readonly shadow?: boolean;
}

interface Walls extends Box {
	readonly bays: number;
	readonly sideBays: number;
	readonly door: boolean;
	readonly wall: string;
	readonly columns: string;
}

/** A part of a wall: from and to along it, from and to upwards, all as shares. */
type Part = (
	from: number,
	to: number,
	bottom: number,
	top: number,
) => readonly [Point, Point, Point, Point];

const between = (a: Point, b: Point, t: number): Point => [
	lerp(a[0], b[0], t),
	lerp(a[1], b[1], t),
];

function drawLattice(
	pen: Pen,
	part: Part,
	from: number,
	to: number,
	shaded: boolean,
) {
	const wood = "#5a3524";
	const margin = (to - from) * 0.12;
	const pane = part(from + margin, to - margin, 0.12, 0.78);
	// The corners go round the pane: a and b at the bottom, c and d at the top. Bars must
	// therefore join a-b with d-c, or they would cross.
	const [a, b, c, d] = pane;
	side(pen, pane, shaded ? mix(wood, "#000000", 0.25) : wood, 0.6);
	pen.lineWidth = 0.5;
	pen.strokeStyle = fade("#e9c98a", shaded ? 0.35 : 0.6);
	const bars: [Point, Point][] = [0.25, 0.5, 0.75].map((t) => [
		between(a, b, t),
		between(d, c, t),
	]);
	for (const bar of [...bars, [between(a, d, 0.45), between(b, c, 0.45)]]) {
		trace(pen, bar, false);
		pen.stroke();
	}
}

function drawDoor(pen: Pen, part: Part, from: number, to: number) {
	const margin = (to - from) * 0.12;
	const door = part(from + margin, to - margin, 0, 0.8);
	side(pen, door, "#7d2a1d", 0.7);
	const [a, b, c, d] = door;
	trace(pen, [between(a, b, 0.5), between(d, c, 0.5)], false);
	lined(pen, 0.7, "#e0b463");
}

/** Walls with red columns, lattice windows and a door in the middle. */
function drawWalls(pen: Pen, at: Projection, walls: Walls) {
	const { x, y, z, width, depth, height, bays, sideBays, wall, columns } =
		walls;
	const front: Part = (from, to, bottom, top) => [
		at(x + from * width, y + depth, z + bottom * height),
		at(x + to * width, y + depth, z + bottom * height),
		at(x + to * width, y + depth, z + top * height),
		at(x + from * width, y + depth, z + top * height),
	];
	// Runs from the front corner to the back, so share 0 is the edge that both walls have in
	// common.
	const end: Part = (from, to, bottom, top) => [
		at(x + width, y + depth - from * depth, z + bottom * height),
		at(x + width, y + depth - to * depth, z + bottom * height),
		at(x + width, y + depth - to * depth, z + top * height),
		at(x + width, y + depth - from * depth, z + top * height),
	];
	side(pen, front(0, 1, 0, 1), wall);
	side(pen, end(0, 1, 0, 1), mix(wall, "#7a5638", 0.38));
	for (let i = 0; i < bays; i++) {
		// With 3 bays this is bay 1; with 4 it would be 1.5, which no bay matches, so all get
		// windows.
		const isDoor = walls.door && i === (bays - 1) / 2;
		const [from, to] = [i / bays, (i + 1) / bays];
		if (isDoor) drawDoor(pen, front, from, to);
		else drawLattice(pen, front, from, to, false);
	}
	for (let i = 0; i < sideBays; i++)
		drawLattice(pen, end, i / sideBays, (i + 1) / sideBays, true);
	const drawColumns = (
		part: Part,
		count: number,
		thickness: number,
		colour: string,
	) => {
		for (let i = 0; i <= count; i++) {
			// Keeps the outermost columns within the wall; with thickness 0.04 the first is
			// centred at 0.02 instead of 0.
			const middle = clamp(i / count, thickness / 2, 1 - thickness / 2);
			side(
				pen,
				part(middle - thickness / 2, middle + thickness / 2, 0, 1),
				colour,
				0.5,
			);
		}
	};
	// Thickness is a share of the wall: 0.12 steps, but at least 4 percent. At width 2 it is 0.06;
	// from width 3 on the minimum holds.
	drawColumns(front, bays, Math.max(0.04, 0.12 / width), columns);
	drawColumns(
		end,
		sideBays,
		Math.max(0.05, 0.12 / depth),
		mix(columns, "#000000", 0.3),
	);
	side(pen, front(0, 1, 0.86, 1), mix(columns, "#2c5a55", 0.75), 0.5);
	side(pen, end(0, 1, 0.86, 1), mix(columns, "#1c3d3a", 0.8), 0.5);
	// The shade under the eaves is translucent and comes last, so it darkens columns, windows and
	// beam alike.
	side(pen, front(0, 1, 0.66, 1), fade("#2b1a14", 0.28), 0);
	side(pen, end(0, 1, 0.66, 1), fade("#2b1a14", 0.34), 0);
}

/** The shadow that a hall throws on the ground, its middle at 0, 0. */
export function drawHallShadow(
	pen: Pen,
	{ width, depth, platform = 0.5 }: HallShape,
	unit: number,
) {
	const at = parallel(unit);
	// A higher platform throws a wider shadow: 0.5 gives a margin of 1.05. On the right it reaches
	// another 1.6.
	const margin = 0.9 + platform * 0.3;
	const [x, y] = [width / 2, depth / 2];
	trace(pen, [
		at(-x - margin, y + margin, 0),
		at(x + margin, y + margin, 0),
		at(x + margin + 1.6, y - 0.4, 0),
		at(x + margin + 1.6, -y - margin - 1.2, 0),
		at(x, -y - margin, 0),
		at(-x - margin, -y - margin, 0),
	]);
	filled(pen, fade("#3b2a1c", 0.28));
}

/** Height of a step of the stairs. */
const STEP = 0.17;

function drawPlatform(
	pen: Pen,
	at: Projection,
	{ width, depth, platform = 0.5, steps = true, bays = 3 }: HallShape,
	snow: boolean,
) {
	const [top, left, right] = snow ? snowyStone : stone;
	const edge = 0.75;
	const [x, y] = [-width / 2 - edge, -depth / 2 - edge];
	block(
		pen,
		at,
		{
			x,
			y,
			z: 0,
			width: width + 2 * edge,
			depth: depth + 2 * edge,
			height: platform,
		},
		[top, left, right],
	);
	if (!steps) return;
	const stairs = (width / bays) * 0.9;
	// At least three steps share a run of 0.84. A platform of 0.5 gives three, each 0.28 deep,
	// with heights of about 0.49, 0.33 and 0.16.
	const count = Math.max(3, Math.round(platform / STEP));
	const tread = 0.84 / count;
	// From the highest step down to the ground, as the lower ones stand before it.
	for (let i = 0; i < count; i++)
		block(
			pen,
			at,
			{
				x: -stairs / 2,
				y: depth / 2 + edge + i * tread,
				z: 0,
				width: stairs,
				depth: tread,
				height: ((platform * (count - i)) / count) * 0.98,
			},
			[top, mix(left, "#ffffff", 0.12), right],
			0.6,
		);
}

/** A hall on a platform, the middle of its ground at x, y; every further storey is smaller. */
export function drawHall(
	pen: Pen,
	x: number,
	y: number,
	shape: HallShape,
	look: HallLook = {},
) {
	// The shadow and platform functions get the raw shape and fill in platform and bays
	// themselves, so these defaults must agree with theirs.
	const {
		height = 1.5,
		storeys = 1,
		platform = 0.5,
		gable = 0.42,
		bays = 3,
		overhang = 0.75,
		taper = 0.72,
	} = shape;
	const { unit = 14, shadow = true, snow = false } = look;
	const at = parallel(unit);
	pen.save();
	pen.translate(x, y);
	// After the move to x, y, so the hall flips about its own middle.
	if (look.mirrored) pen.scale(-1, 1);
	if (shadow) drawHallShadow(pen, shape, unit);
	if (platform) drawPlatform(pen, at, shape, snow);
	let { width, depth } = shape;
	let z = platform;
	for (let storey = 0; storey < storeys; storey++) {
		const first = storey === 0;
		const last = storey === storeys - 1;
		const corner = { x: -width / 2, y: -depth / 2 };
		const wallHeight = first ? height : height * 0.82;
		// Taking away two bays a storey keeps an odd count odd: 5, 3, 1. Where none would remain,
		// the full number is used again.
		const fewer = storey * 2 > bays - 1 ? 0 : 2 * storey;
		drawWalls(pen, at, {
			...corner,
			z,
			width,
			depth,
			height: wallHeight,
			bays: bays - fewer,
			sideBays: first ? Math.max(1, Math.round(depth / 1.5)) : 1,
			door: first,
			wall: shape.wall ?? "#e6d5ae",
			columns: shape.columns ?? "#a63a28",
		});
		// Slightly below the wall's top, so that the roof overlaps it without a gap.
		const eaves = z + wallHeight * 0.97;
		drawRoof(pen, at, unit, {
			...corner,
			z: eaves,
			width,
			depth,
			overhang: first ? overhang : overhang * 0.9,
			rise: last ? (shape.rise ?? depth * 0.52) : depth * 0.3,
			gable: last ? gable : 0,
			tiles: shape.tiles ?? "grey",
			snow,
			ridge: last,
		});
		if (last) break;
		// The next storey starts 42 percent up the roof below. It needs the depth of that roof, so
		// it comes before the taper: depth 4 puts it 0.504 above the eaves.
		z = eaves + depth * 0.3 * 0.42;
		width *= taper;
		depth *= taper;
		// A low railing reaching 0.18 beyond the smaller storey on each side. The walls start 0.1
		// higher and are painted over it in the next round.
		block(
			pen,
			at,
			{
				x: -width / 2 - 0.18,
				y: -depth / 2 - 0.18,
				z: z - 0.1,
				width: width + 0.36,
				depth: depth + 0.36,
				height: 0.22,
			},
			balustrade,
			0.6,
		);
		z += 0.1;
	}
	pen.restore();
}
