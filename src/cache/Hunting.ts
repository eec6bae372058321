import { Cache } from "#cache/Cache";

/** The role's hunt of the day. */
export class Hunting extends Cache {
	constructor() {
		super("Hunting");
	}
}
