import { Cache } from "#cache/Cache";

/** The soul seals of the role's generals. */
export class SoulSeal extends Cache {
	constructor() {
		super("SoulSeal");
	}
}
