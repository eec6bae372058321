import { Cache } from "#cache/Cache";

/** The jades that the role has set in. */
export class Jade extends Cache {
	constructor() {
		super("Jade");
	}
}
