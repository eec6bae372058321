import { PathDirection } from "#core/enum/NewWorldEnum";

export interface RoutePoint {
	readonly x: number;
	readonly y: number;
}

export interface Dot extends RoutePoint {
	/** Degrees, counter-clockwise from the right. */
	readonly angle: number;
}

const DOT_GAP = 10;

const distance = (a: RoutePoint, b: RoutePoint) =>
	Math.hypot(b.x - a.x, b.y - a.y);
const angleOf = (a: RoutePoint, b: RoutePoint) =>
	(Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
const between = (a: RoutePoint, b: RoutePoint, part: number) => ({
	x: a.x + (b.x - a.x) * part,
	y: a.y + (b.y - a.y) * part,
});

/** The points of a march's legs, joined into one line. */
export class Route {
	readonly points: readonly RoutePoint[];
	/** How far each point is from the start. */
	private readonly reaches: readonly number[];

	constructor(legs: readonly { readonly path: readonly RoutePoint[] }[]) {
		let reach = 0;
		this.points = legs.flatMap(({ path }) => path);
		this.reaches = this.points.map((point, i) => {
			reach += distance(this.points[i - 1] ?? point, point);
			return reach;
		});
	}

	get direct(): PathDirection {
		return (this.points[0]?.x ?? 0) < (this.points.at(-1)?.x ?? 0)
			? PathDirection.RIGHT
			: PathDirection.LEFT;
	}

	/** An arrow on every point, and more between those that lie far apart. */
	get dots(): Dot[] {
		let angle = 0;
		return this.points.flatMap((point, i) => {
			const next = this.points[i + 1] ?? point;
			const length = distance(point, next);
			if (length) angle = angleOf(point, next);
			const count = Math.max(1, Math.floor(length / DOT_GAP));
			return Array.from({ length: count }, (_, k) => ({
				...between(point, next, k / count),
				angle,
			}));
		});
	}

	/** Where an army is that has done this part of the way, from 0 to 1. */
	pointAt(part: number): RoutePoint {
		const { points, reaches } = this;
		const reach = Math.max(0, part) * (reaches.at(-1) ?? 0);
		const i = reaches.findLastIndex((passed) => passed <= reach);
		const [from = { x: 0, y: 0 }, to] = [points[i], points[i + 1]];
		return to
			? between(from, to, (reach - (reaches[i] ?? 0)) / distance(from, to))
			: from;
	}
}
