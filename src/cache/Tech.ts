import { Cache } from "#cache/Cache";

/** The role's technologies. */
export class Tech extends Cache {
	forceValue = 0;
	forceRate = 0;

	constructor() {
		super("Tech");
	}
}
