import { Cache } from "#cache/Cache";

/** News of the world. */
export class World extends Cache {
	constructor() {
		super("World");
	}
}
