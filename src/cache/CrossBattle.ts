import { Cache } from "#cache/Cache";

/** Raids that several servers play together. */
export class CrossBattle extends Cache {
	constructor() {
		super("CrossBattle");
	}
}
