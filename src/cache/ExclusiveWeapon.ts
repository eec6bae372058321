import { Cache } from "#cache/Cache";

/** Drawings and pieces of exclusive weapons. */
export class ExclusiveWeapon extends Cache {
	constructor() {
		super("ExclusiveWeapon");
	}
}
