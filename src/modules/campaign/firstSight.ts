import { notches } from "#core/manager/ui/notches";
import { app } from "#framework/app";

export interface Spot {
	readonly x: number;
	readonly y: number;
}

export interface Box {
	readonly left: number;
	readonly right: number;
	readonly top: number;
	readonly bottom: number;
}

/** How far a camp reaches from its middle, with its flag, its name and the foe's portrait. */
const CAMP: Box = { left: -84, right: 102, top: 82, bottom: -74 };
/** Without the upper part of its flag. */
const PLACE: Box = { ...CAMP, top: 10 };
/** The arrow over the next foe. */
const ARROW: Box = { left: -20, right: 20, top: 140, bottom: 82 };

/** The longest way from one place that is tried to the next. */
const STEP = 5;
/** The next foe counts as much as so many other camps. */
const NEXT_WEIGHT = 100;
/** A flag counts as much as so many camps. */
const FLAG_WEIGHT = 0.3;
/** To lie so many pixels beside the wanted place is as bad as a camp that can't be seen. */
const WAY = 500;
const FAR = 10_000;

/** Where a map is to lie so that the HUD covers neither the next foe nor, as far as that goes, the other camps. */
export function firstSight(
	camps: readonly Spot[],
	map: {
		readonly width: number;
		readonly height: number;
		readonly scaleX: number;
	},
	next?: Spot,
): Spot {
	const { scaleX: scale } = map;
	const { realWidth, realHeight } = app.ui;
	const hud = hudBoxes(realWidth, realHeight);
	const wanted = { x: -scale * (next?.x ?? 0), y: -scale * (next?.y ?? 0) };
	let best = wanted;
	let least = Number.POSITIVE_INFINITY;
	const columns = steps((map.width * scale - realWidth) / 2, wanted.x);
	const rows = steps((map.height * scale - realHeight) / 2, wanted.y);
	for (const x of columns)
		for (const y of rows) {
			const way = Math.hypot(x - wanted.x, y - wanted.y) / WAY;
			if (way >= least) break;
			const hides = (spot: Spot, size: Box) =>
				hud.some(
					(part) =>
						part.left < x + scale * (spot.x + size.right) &&
						part.right > x + scale * (spot.x + size.left) &&
						part.bottom < y + scale * (spot.y + size.top) &&
						part.top > y + scale * (spot.y + size.bottom),
				);
			const hidden = camps.reduce(
				(sum, camp) =>
					sum + (hides(camp, PLACE) ? 1 : hides(camp, CAMP) ? FLAG_WEIGHT : 0),
				0,
			);
			const isNextHidden = next && (hides(next, CAMP) || hides(next, ARROW));
			const cost = hidden + (isNextHidden ? NEXT_WEIGHT : 0) + way;
			if (cost >= least) continue;
			best = { x, y };
			least = cost;
		}
	return best;
}

/** Places on the whole way that a map can go, with both its ends; those that are nearest to the wanted one come first. */
function steps(most: number, wanted: number): number[] {
	const end = Math.max(0, most);
	const count = Math.floor(end / STEP);
	const inner = Array.from(
		{ length: 2 * count + 1 },
		(_, i) => (i - count) * STEP,
	);
	return [-end, ...inner, end].toSorted(
		(a, b) => Math.abs(a - wanted) - Math.abs(b - wanted),
	);
}

/** What the HUD covers over a campaign, from the middle of the screen; all beyond the edges belongs to it. */
function hudBoxes(width: number, height: number): Box[] {
	const notch = notches();
	const left = notch.left - width / 2;
	const right = width / 2 - notch.right;
	const top = height / 2;
	const bottom = -top;
	return [
		{ left: -FAR, right: left, top: FAR, bottom: -FAR },
		{ left: right, right: FAR, top: FAR, bottom: -FAR },
		{ left: -FAR, right: FAR, top: FAR, bottom: top },
		{ left: -FAR, right: FAR, top: bottom, bottom: -FAR },
		// The lord with the ways below him, and the present task.
		{ left, right: left + 342, top, bottom: top - 160 },
		{ left, right: left + 410, top: top - 160, bottom: top - 254 },
		// Resources, the season and the eye.
		{ left, right: left + 1014, top, bottom: top - 64 },
		{ left: right - 206, right, top, bottom: top - 64 },
		// The campaign's name between its neighbours, and the way to its other version.
		{ left: -256, right: 116, top, bottom: top - 130 },
		{ left: -120, right: -20, top, bottom: top - 174 },
		// The handle of the activities, and the chat.
		{ left: right - 68, right, top, bottom: top - 146 },
		{ left, right: left + 72, top: 4, bottom: -60 },
		// The menus along the lower edge.
		{ left, right: left + 110, top: bottom + 116, bottom },
		{ left: left + 356, right: left + 678, top: bottom + 72, bottom },
		{ left: right - 586, right: right - 154, top: bottom + 108, bottom },
		{ left: right - 154, right, top: bottom + 135, bottom },
	];
}
