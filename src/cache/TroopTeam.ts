import { Cache } from "#cache/Cache";

/** Teams that march together. */
export class TroopTeam extends Cache {
	constructor() {
		super("TroopTeam");
	}
}
