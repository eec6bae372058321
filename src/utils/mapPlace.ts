interface Place {
	readonly x: number;
	readonly y: number;
}

/** The space in which tables and map files count places, from its upper left corner. */
const SPACE = { width: 1000, height: 600 } as const;

/** Where such a place lies on a map, from the map's middle. */
export const mapPlace = (
	{ width, height }: { readonly width: number; readonly height: number },
	{ x, y }: Place,
): Place => ({
	x: (x / SPACE.width - 0.5) * width,
	y: (0.5 - y / SPACE.height) * height,
});
