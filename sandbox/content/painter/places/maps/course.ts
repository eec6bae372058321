import { curve, type Dice, type Point } from "../../brush";
import type { Frame } from "./landscape";
import type { Sites } from "./sites";

/** How near a place is to the middle of a camp; the ground is seen aslant, and a name stands below. */
export const distanceTo = ([x, y]: Point, [u, v]: Point) =>
	Math.hypot(x - u, (y - v - 12) * 1.5);

/** Room between water and camps that is enough. */
const ENOUGH = 16;
/** A stream leaves the straight way by at least this much. */
const BEND = 44;
const STEPS = [0, 0.2, 0.4, 0.6, 0.8, 1];

/** The way of some water over a map, and its width at the start, the middle and the end. */
export interface Course {
	readonly line: readonly Point[];
	readonly widths: readonly [number, number, number];
}

/** Comes from what stands on the horizon, wider towards the viewer. */
function stream({ width, height, horizon }: Frame, dice: Dice): Course {
	let x = dice.between(0.22, 0.78);
	const line = STEPS.map((step): Point => {
		const down = horizon + 6 + step * 1.12 * (height - horizon);
		const place: Point = [x * width, down];
		const aside = dice.between(-0.17, 0.17);
		x += Math.abs(x + aside - 0.5) < 0.4 ? aside : -aside;
		return place;
	});
	return { line, widths: [4, 34, 62] };
}

/** Passes in front of everything. */
function river({ width, height }: Frame, dice: Dice): Course {
	const line = STEPS.map(
		(step): Point => [
			(step * 1.1 - 0.05) * width,
			dice.between(0.85, 0.94) * height,
		],
	);
	return { line, widths: [66, 58, 66] };
}

/** A stream winds; only a ditch runs straight past three of its points. */
const winds = ({ line }: Course) =>
	line.slice(3).every(([u, v], i) => {
		const [[x, y] = [0, 0], ...between] = line.slice(i, i + 3);
		const length = Math.hypot(u - x, v - y);
		return between.some(
			([p, q]) =>
				Math.abs((u - x) * (q - y) - (v - y) * (p - x)) > BEND * length,
		);
	});

/** A way that leaves dry whatever stands on the map; undefined when there is none. */
export function courseThrough(
	{ half, places }: Sites,
	frame: Frame,
	dice: Dice,
): Course | undefined {
	const isDry = ({ line }: Course) =>
		curve(line, 8).every((at) =>
			places.every(
				(place) =>
					distanceTo(at, place) > half + ENOUGH + (26 * at[1]) / frame.height,
			),
		);
	const find = (
		shape: typeof stream,
		fits: (course: Course) => boolean,
	): Course | undefined => {
		for (let i = 0; i < 2500; i++) {
			const course = shape(frame, dice);
			if (fits(course)) return course;
		}
		return undefined;
	};
	return (
		find(stream, (course) => winds(course) && isDry(course)) ??
		find(river, isDry)
	);
}

/** Where a road crosses the water, as an index of its points. */
export function crossingOf(line: readonly Point[], { roads }: Sites) {
	const side = ([ax, ay]: Point, [bx, by]: Point, [x, y]: Point) =>
		Math.sign((bx - ax) * (y - ay) - (by - ay) * (x - ax));
	return line.findIndex((to, i) => {
		const from = line[i - 1];
		return (
			from &&
			i > line.length * 0.25 &&
			roads.some(
				([a, b]) =>
					side(from, to, a) !== side(from, to, b) &&
					side(a, b, from) !== side(a, b, to),
			)
		);
	});
}
