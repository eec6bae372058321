/*
 * Paints a concave tiled roof as seen from its front and its right end, with one value, gable,
 * taking it from hipped to gabled. The constructor fixes the lines of ridge and eaves once;
 * onFront and onEnd then turn a place along and a share down a slope into a canvas point through
 * the projection. The slopes are painted from those points first, and the bands along eaves, hips
 * and ridge afterwards, so that they cover the seams.
 */
import {
	clamp,
	fade,
	filled,
	inked,
	lerp,
	lined,
	mix,
	type Pen,
	type Point,
	trace,
	traceCircle,
} from "../../brush";
import { outline, type Projection, side } from "./projection";

/** Tiles: colour, shade, light. */
const tiles = {
	grey: ["#62727a", "#46545d", "#8d9ba0"],
	green: ["#3f7d6c", "#2a5b51", "#79b09a"],
	blue: ["#33687f", "#234b60", "#6fa3b6"],
	gold: ["#c79745", "#96692c", "#ecca7c"],
	straw: ["#bd9a5a", "#94733d", "#dcbf82"],
} as const;
export type Tiles = keyof typeof tiles;

export interface RoofShape {
	/** The walls below: corner, height of the eaves, size. */
	readonly x: number;
	readonly y: number;
	readonly z: number;
	readonly width: number;
	readonly depth: number;
	/**
	 * Reach of the eaves beyond the walls, the same on all four sides.
	 */
	readonly overhang: number;
	/**
	 * Height of the ridge above z, the height of the eaves.
	 */
	readonly rise: number;
	/** Down to which share of the slope the end is an upright gable: 0 a pyramid, 1 a farmhouse. */
	readonly gable: number;
	readonly tiles: Tiles;
	/**
	 * Lays a pale film over the slopes and whitens the bands along hips and ridge.
	 */
	readonly snow: boolean;
	/**
	 * Adds the band on top with its two horns; the hips get their bands either way.
	 */
	readonly ridge: boolean;
}

/** How far the corners turn up. */
const LIFT = 0.35;
const STEPS = 10;
/**
 * The eaves take more points than the slopes because the lift is crowded into the corners: one
 * step before the end, at 23/24, it is still 0.54 of LIFT.
 */
const EDGE = 24;

/**
 * Gives count + 1 points, as the shares 0 and 1 are both included, so runs joined into one shape
 * meet at their corners.
 */
const between = (count: number, place: (share: number) => Point) =>
	Array.from({ length: count + 1 }, (_, i) => place(i / count));

/** A concave roof with upturned corners. On its slopes `down` runs from 0 at the ridge to 1 at the eaves. */
class Roof {
	private readonly middle: number;
	private readonly left: number;
	private readonly right: number;
	private readonly back: number;
	private readonly front: number;
	private readonly ridgeLeft: number;
	private readonly ridgeRight: number;
	private readonly colours;

	constructor(
		private readonly pen: Pen,
		private readonly at: Projection,
		private readonly unit: number,
		private readonly shape: RoofShape,
	) {
		const { x, y, width, depth, overhang, gable } = shape;
		this.middle = y + depth / 2;
		this.left = x - overhang;
		this.right = x + width + overhang;
		this.back = y - overhang;
		this.front = y + depth + overhang;
		// The first limit keeps the two hips from meeting, so some ridge is left however narrow
		// the house. With width 4, depth 3, overhang 0.5 and gable 0 the hip is min(1.95, 1.9) =
		// 1.9, and of the 5 steps between the eaves 1.2 remain as ridge.
		const hip = Math.min(
			width * 0.5 - 0.05,
			(depth / 2 + overhang) * (1 - gable) * 0.95,
		);
		this.ridgeLeft = this.left + (gable >= 1 ? 0 : hip);
		this.ridgeRight = this.right - (gable >= 1 ? 0 : hip);
		const [colour, shade, light] = tiles[shape.tiles];
		this.colours = { colour, shade, light };
	}

	draw() {
		// The order is from the far parts to the near ones. At gable 1 the end slope has no extent
		// left, and at 0 there is no upright wall, so each is skipped there.
		const { gable } = this.shape;
		if (gable < 1) this.drawEnd();
		if (gable > 0) this.drawGable();
		this.drawFront();
		this.drawEaves();
		this.drawRidges();
	}

	/**
	 * The exponent above 1 makes the slope sag: halfway down, 0.37 of the rise is left instead of
	 * half. It needs down within 0 to 1, since a negative base would give NaN.
	 */
	private height(down: number) {
		return this.shape.z + this.shape.rise * (1 - down) ** 1.45;
	}

	/** The corner of the slope: it leaves the ridge's end where the gable stops. */
	private hip(down: number, rightSide: boolean) {
		const { gable } = this.shape;
		const ridge = rightSide ? this.ridgeRight : this.ridgeLeft;
		const eaves = rightSide ? this.right : this.left;
		// The first branch also guards the division: at gable 1 every down up to 1 ends there.
		// With gable 0.5, down 0.75 lies halfway between ridge end and eaves.
		return down <= gable
			? ridge
			: lerp(ridge, eaves, (down - gable) / (1 - gable));
	}

	/**
	 * Nothing in the middle, LIFT at either corner of the eaves. The seventh power keeps the edge
	 * flat for long: at along 0.9 the factor is 0.21, at 0.75 below 0.01.
	 */
	private lift(along: number, down: number) {
		return LIFT * Math.abs(2 * along - 1) ** 7 * down ** 3;
	}

	private onFront = (x: number, down: number): Point => {
		const along = (x - this.left) / (this.right - this.left);
		return this.at(
			x,
			lerp(this.middle, this.front, down),
			this.height(down) + this.lift(along, down),
		);
	};

	/** On the slope at the right end; `along` runs from front to back. */
	private onEnd = (along: number, down: number): Point =>
		this.at(
			this.hip(down, true),
			lerp(
				lerp(this.middle, this.front, down),
				lerp(this.middle, this.back, down),
				along,
			),
			this.height(down) + this.lift(along, down) * (down >= 1 ? 1 : down ** 2),
		);

	/**
	 * Spreads the colours evenly, three of them at 0, 0.5 and 1. At least two are needed, as one
	 * would divide 0 by 0.
	 */
	private gradient(top: Point, bottom: Point, colours: readonly string[]) {
		const gradient = this.pen.createLinearGradient(...top, ...bottom);
		colours.forEach((colour, i) => {
			gradient.addColorStop(i / (colours.length - 1), colour);
		});
		return gradient;
	}

	private rows(points: Point[], width: number, colour: string) {
		trace(this.pen, points, false);
		lined(this.pen, width, colour);
	}

	private clipped(shape: readonly Point[], draw: () => void) {
		this.pen.save();
		trace(this.pen, shape);
		this.pen.clip();
		draw();
		// The path is no part of the saved state, so the shape is traced again. Drawn after the
		// clip is gone, its outline keeps its full width.
		this.pen.restore();
		trace(this.pen, shape);
		lined(this.pen, 0.9, outline);
	}

	private drawEnd() {
		const { pen, colours, front, back, middle } = this;
		const { gable, depth, overhang, snow } = this.shape;
		// Down the front hip, along the eaves to the back and up the back hip; closing the path
		// joins the two upper ends.
		const shape = [
			...between(STEPS, (t) => this.onEnd(0, lerp(gable, 1, t))),
			...between(EDGE, (t) => this.onEnd(t, 1)),
			...between(STEPS, (t) => this.onEnd(1, lerp(1, gable, t))),
		];
		trace(pen, shape);
		filled(
			pen,
			this.gradient(this.onEnd(0.5, gable), this.onEnd(0.5, 1), [
				mix(colours.colour, colours.shade, 0.55),
				colours.shade,
			]),
		);
		this.clipped(shape, () => {
			const line = fade(mix(colours.shade, "#000000", 0.45), 0.55);
			// About one row for every 4.2 pixels: depth 3, overhang 0.5 and unit 20 give 80 / 4.2,
			// so 19 parts and 18 lines between them.
			const count = Math.max(
				4,
				Math.round(((depth + 2 * overhang) * this.unit) / 4.2),
			);
			for (let i = 1; i < count; i++) {
				const y = lerp(front, back, i / count);
				const row = between(8, (t) => {
					const down = lerp(gable, 1, t);
					const [near, far] = [
						lerp(middle, front, down),
						lerp(middle, back, down),
					];
					// A row keeps its y all the way down. Where the slope is still too narrow for
					// it, the clamp holds it on the hip; at the ridge near equals far, and the 1
					// avoids dividing by zero.
					return this.onEnd(clamp((y - near) / (far - near || 1)), down);
				});
				this.rows(row, 0.7, line);
			}
			if (!snow) return;
			trace(pen, shape);
			filled(pen, fade("#eef2f2", 0.84));
		});
	}

	private drawGable() {
		const { gable, rise } = this.shape;
		const edge = (end: number) => (t: number) =>
			this.at(
				this.ridgeRight,
				lerp(this.middle, end, gable * t),
				this.height(gable * t),
			);
		// Both edges start at the ridge, so the back one is reversed to make a single way round
		// the wall.
		const shape = [
			...between(STEPS, edge(this.front)),
			...between(STEPS, edge(this.back)).reverse(),
		];
		side(this.pen, shape, gable >= 1 ? "#d9c6a0" : "#8f3324");
		if (gable >= 1) return;
		const z = this.height(0) - rise * 0.35 * Math.min(1, gable + 0.2);
		const [x, y] = this.at(this.ridgeRight, this.middle, z);
		traceCircle(this.pen, x, y, Math.max(1, this.unit * 0.12));
		filled(this.pen, "#e0b463");
	}

	private drawFront() {
		const { pen, left, right, colours } = this;
		const { width, overhang, snow } = this.shape;
		const shape = [
			...between(STEPS, (t) => this.onFront(this.hip(t, false), t)),
			...between(EDGE, (t) => this.onFront(lerp(left, right, t), 1)),
			...between(STEPS, (t) => this.onFront(this.hip(1 - t, true), 1 - t)),
		];
		const centre = (left + right) / 2;
		const [top, bottom] = [this.onFront(centre, 0), this.onFront(centre, 1)];
		trace(pen, shape);
		filled(
			pen,
			this.gradient(top, bottom, [
				mix(colours.colour, colours.shade, 0.25),
				colours.colour,
				mix(colours.colour, colours.light, 0.5),
			]),
		);
		this.clipped(shape, () => {
			const line = fade(mix(colours.shade, "#000000", 0.3), 0.6);
			const count = Math.max(
				5,
				Math.round(((width + 2 * overhang) * this.unit) / 4.2),
			);
			for (let i = 1; i < count; i++) {
				const x = lerp(left, right, i / count);
				// Starting at the hip keeps the row on this slope; from the ridge it would run
				// across the end.
				const start = this.topOfRow(x);
				this.rows(
					between(8, (t) => this.onFront(x, lerp(start, 1, t))),
					0.75,
					line,
				);
			}
			if (!snow) return;
			trace(pen, shape);
			filled(
				pen,
				this.gradient(top, bottom, [
					fade("#f7fafa", 0.95),
					fade("#e8eeee", 0.72),
				]),
			);
		});
	}

	/** Where a row of tiles begins: at the ridge, or further down at the hip. */
	private topOfRow(x: number) {
		// The reverse of hip: x halfway between ridge end and eaves gives, at gable 0.5, a start
		// of 0.75. The -1 marks an x under the ridge itself.
		const { gable } = this.shape;
		const past =
			x > this.ridgeRight
				? (x - this.ridgeRight) / (this.right - this.ridgeRight || 1)
				: x < this.ridgeLeft
					? (this.ridgeLeft - x) / (this.ridgeLeft - this.left || 1)
					: -1;
		return past < 0 ? 0 : lerp(gable, 1, past);
	}

	/**
	 * The outline is laid first and 1 wider, so half a pixel of it shows on each side.
	 */
	private band(points: Point[], width: number, colour: string) {
		this.rows(points, width + 1, outline);
		this.rows(points, width, colour);
	}

	private drawEaves() {
		const { left, right, colours } = this;
		const thickness = Math.max(1.2, this.unit * 0.13);
		this.band(
			between(EDGE, (t) => this.onFront(lerp(left, right, t), 1)),
			thickness,
			mix(colours.light, "#fff0cc", 0.25),
		);
		if (this.shape.gable < 1)
			this.band(
				between(EDGE, (t) => this.onEnd(t, 1)),
				thickness,
				colours.colour,
			);
	}

	private drawRidges() {
		const { gable, snow, ridge } = this.shape;
		const colour = snow ? "#f4f7f7" : mix(this.colours.light, "#efe0b8", 0.35);
		const width = Math.max(1.3, this.unit * 0.16);
		// At gable 1 these two lines are the outer edges of the front slope, as the hips then stay
		// at the ridge ends.
		for (const rightSide of [true, false])
			this.band(
				between(STEPS, (t) => this.onFront(this.hip(t, rightSide), t)),
				width * 0.85,
				colour,
			);
		if (gable < 1)
			this.band(
				between(STEPS, (t) => this.onEnd(1, lerp(gable, 1, t))),
				width * 0.7,
				mix(colour, this.colours.shade, 0.3),
			);
		if (!ridge) return;
		const top = this.height(0);
		const ends: Point[] = [
			this.at(this.ridgeLeft, this.middle, top),
			this.at(this.ridgeRight, this.middle, top),
		];
		this.band(ends, width * 1.5, colour);
		ends.forEach((end, i) => {
			this.drawRidgeHorn(end, i ? 1 : -1, width, colour);
		});
	}

	/** The dragon's tail at the end of the ridge. */
	private drawRidgeHorn(
		[x, y]: Point,
		to: number,
		width: number,
		colour: string,
	) {
		const { pen } = this;
		const size = Math.max(3, this.unit * 0.5);
		// A negative to mirrors the horn for the left end. At unit 20 the size is 10, and the tip
		// stands 11.5 pixels above the ridge, y growing downwards.
		const across = (share: number) => x + to * size * share;
		pen.beginPath();
		pen.moveTo(across(-0.55), y + width * 0.4);
		pen.quadraticCurveTo(
			across(0.35),
			y - size * 0.1,
			across(0.05),
			y - size * 1.15,
		);
		pen.quadraticCurveTo(
			across(0.75),
			y - size * 0.5,
			across(0.4),
			y + width * 0.7,
		);
		pen.closePath();
		inked(pen, colour, 0.8, outline);
	}
}

export const drawRoof = (
	pen: Pen,
	at: Projection,
	unit: number,
	shape: RoofShape,
) => new Roof(pen, at, unit, shape).draw();
