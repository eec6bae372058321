import { Cache } from "#cache/Cache";

/** The role's place in the arena. */
export class Arena extends Cache {
	constructor() {
		super("Arena");
	}
}
