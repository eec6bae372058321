import { Cache } from "#cache/Cache";

/** The role's legion on the season map. */
export class Legion extends Cache {
	constructor() {
		super("Legion");
	}
}
