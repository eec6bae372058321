import { Cache } from "#cache/Cache";

/** The sacrifice to heaven. */
export class Sacrifice extends Cache {
	constructor() {
		super("Sacrifice");
	}
}
