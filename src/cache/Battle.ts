import { Cache } from "#cache/Cache";

/** Fights of which reports are at hand. */
export class Battle extends Cache {
	constructor() {
		super("Battle");
	}
}
