import { Cache } from "#cache/Cache";

/** Looks of the role's city on the maps. */
export class CityShape extends Cache {
	/** What they add to power. */
	forceValue = 0;

	constructor() {
		super("CityShape");
	}
}
