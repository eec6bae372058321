import { Cache } from "#cache/Cache";

/** Does the player's daily chores. */
export class Assistant extends Cache {
	constructor() {
		super("Assistant");
	}
}
