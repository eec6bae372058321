import { app } from "#framework/app";

interface Spot {
	readonly x: number;
	readonly y: number;
}

/** A camp with its flag and its name reaches so far from its middle. */
const CAMP = { left: 70, right: 100, top: 72, bottom: 74 } as const;
/** The arrow over the next foe's camp reaches so far from its middle. */
const ARROW_TOP = 140;
/** What the HUD covers, from the edges of the screen. */
const BARS = { left: 64, top: 56, bottom: 132 } as const;
const LORD = { right: 365, bottom: 250 } as const;
/** The campaign's name, from the middle of the screen. */
const CAPTION = { left: -250, right: 110, bottom: 125 } as const;
const STEP = 15;
/** To lie so many pixels beside the wanted place is as bad as a camp that can't be seen. */
const WAY = 500;

/** Where a map is to lie so that the HUD covers neither a camp nor the arrow over the next foe, or as little as possible. */
export function firstSight(
	camps: readonly Spot[],
	map: { readonly width: number; readonly height: number },
	next?: Spot,
): Spot {
	const { realWidth, realHeight } = app.ui;
	const wanted = { x: -(next?.x ?? 0), y: -(next?.y ?? 0) };
	let best = wanted;
	let least = Number.POSITIVE_INFINITY;
	for (const x of steps((map.width - realWidth) / 2))
		for (const y of steps((map.height - realHeight) / 2)) {
			const covers = (spot: Spot, top?: number) =>
				isCovered({ x: spot.x + x, y: spot.y + y }, top);
			const hidden =
				camps.filter((camp) => covers(camp)).length +
				Number(next ? covers(next, ARROW_TOP) : false);
			const cost = hidden + Math.hypot(x - wanted.x, y - wanted.y) / WAY;
			if (cost >= least) continue;
			best = { x, y };
			least = cost;
		}
	return best;
}

/** Places on the whole way that a map can go. */
function steps(most: number): number[] {
	const count = Math.max(0, Math.floor(most / STEP));
	return Array.from({ length: 2 * count + 1 }, (_, i) => (i - count) * STEP);
}

/** Whether a camp lies under the HUD or beyond the edge; its place counts from the middle of the screen. */
function isCovered({ x, y }: Spot, reach: number = CAMP.top): boolean {
	const { realWidth, realHeight } = app.ui;
	const left = realWidth / 2 + x - CAMP.left;
	const right = realWidth / 2 - x - CAMP.right;
	const top = realHeight / 2 - y - reach;
	const bottom = realHeight / 2 + y - CAMP.bottom;
	return (
		left < BARS.left ||
		right < 0 ||
		top < BARS.top ||
		bottom < BARS.bottom ||
		(left < LORD.right && top < LORD.bottom) ||
		(x + CAMP.right > CAPTION.left &&
			x - CAMP.left < CAPTION.right &&
			top < CAPTION.bottom)
	);
}
