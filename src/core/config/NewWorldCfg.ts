/** Measures of the season map. */
export class NewWorldCfg {
	static readonly MAP_WIDTH = 4000;
	static readonly MAP_HEIGHT = 3000;
	/**
	 * Half of each side above, 4000 / 2 and 3000 / 2; written out, so change them together.
	 */
	static readonly MAP_HALF_WIDTH = 2000;
	static readonly MAP_HALF_HEIGHT = 1500;
	/**
	 * A tenth of the large map on both axes: 4000 / 400 = 3000 / 300 = 10.
	 */
	static readonly SMALL_MAP_WIDTH = 400;
	static readonly SMALL_MAP_HEIGHT = 300;
	static readonly SMALL_DRAG_RECT = {
		x: -133,
		y: -112,
		xMax: 133,
		yMax: 112,
	} as const;
}
