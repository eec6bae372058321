import { Cache } from "#cache/Cache";

/** The role's military books. */
export class MilitaryBook extends Cache {
	forceValue = 0;
	forceRate = 0;

	constructor() {
		super("MilitaryBook");
	}
}
