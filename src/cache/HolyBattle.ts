import { Cache } from "#cache/Cache";

/** The holy battle and its tasks. */
export class HolyBattle extends Cache {
	constructor() {
		super("HolyBattle");
	}
}
