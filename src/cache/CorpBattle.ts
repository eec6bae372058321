import { Cache } from "#cache/Cache";

/** The guild's battles for cities. */
export class CorpBattle extends Cache {
	constructor() {
		super("CorpBattle");
	}
}
