import { Cache } from "#cache/Cache";

/** The role's elite troops and their positions. */
export class Command extends Cache {
	constructor() {
		super("Command");
	}
}
