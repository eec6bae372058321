import { Cache } from "#cache/Cache";

/** Who protects the role, and whom it protects. */
export class Protect extends Cache {
	constructor() {
		super("Protect");
	}
}
