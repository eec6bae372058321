import { Cache } from "#cache/Cache";

/** The challenge cup and the contest of kings. */
export class Challenge extends Cache {
	constructor() {
		super("Challenge");
	}
}
