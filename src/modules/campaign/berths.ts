import type { Box, Spot } from "./firstSight";

interface Berth extends Spot {
	readonly scale: number;
}

/** Where ships lie beside a camp, from its middle: behind it, and left of it. */
const BERTHS: readonly Berth[] = [
	{ x: -30, y: 20, scale: 0.8 },
	{ x: -96, y: -22, scale: 0.88 },
];
/** Where one lies instead if neither is free: right of the camp, or farther behind. */
const SPARE_BERTHS: readonly Berth[] = [
	{ x: 104, y: -16, scale: 0.86 },
	{ x: -90, y: 34, scale: 0.78 },
];
/** The land that the map shows under a camp: half its width, and how far its middle lies below the camp's. */
const ISLET = { half: 92, down: 14 } as const;
/** From a camp's middle to the plate with its name. */
const PLATE = [-66, -33, 0, 33, 66].map((x) => ({ x, y: -54 }));
/** A ship's hull and its sail, with some water around them. */
const SHIP: readonly Box[] = [
	{ left: -66, right: 66, top: 31, bottom: -18 },
	{ left: 7, right: 64, top: 92, bottom: -18 },
];

/** Ships of two camps hide one another when they lie nearer than this. */
const APART = 110;

const from = (start: Spot, { x, y }: Spot): Spot => ({
	x: start.x + x,
	y: start.y + y,
});

const isOnShip = (ship: Berth, { x, y }: Spot): boolean => {
	const [right, up] = [(x - ship.x) / ship.scale, (y - ship.y) / ship.scale];
	return SHIP.some(
		(box) =>
			right > box.left && right < box.right && up > box.bottom && up < box.top,
	);
};

/** The ships beside each camp on a map of camps in the water, the farthest first: clear of other camps, names and the marks of roads. */
export function fleetsAt(
	camps: readonly Spot[],
	marks: readonly Spot[],
): Berth[][] {
	const taken = [
		...marks,
		...camps.flatMap((camp) => PLATE.map((part) => from(camp, part))),
	];
	const isAshore = (ship: Berth, { x, y }: Spot) =>
		Math.hypot(x - ship.x, y - ISLET.down - ship.y) < ISLET.half;
	const freeOf = (camp: Spot, berths: readonly Berth[]) =>
		berths
			.map((berth) => ({ ...berth, ...from(camp, berth) }))
			.filter(
				(ship) =>
					!camps.some((other) => other !== camp && isAshore(ship, other)) &&
					!taken.some((spot) => isOnShip(ship, spot)),
			);
	const fleets = camps.map((camp) => ({ camp, ships: freeOf(camp, BERTHS) }));
	const moored = fleets.flatMap(({ ships }) => ships);
	const isClear = (ship: Berth) =>
		moored.every(({ x, y }) => Math.hypot(x - ship.x, y - ship.y) > APART);
	return fleets.map(({ camp, ships }) =>
		ships.length
			? ships
			: freeOf(camp, SPARE_BERTHS).filter(isClear).slice(0, 1),
	);
}
