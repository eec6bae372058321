import { Cache } from "#cache/Cache";

/** Leads purchases with real money to whoever takes them. */
export class Pay extends Cache {
	constructor() {
		super("Pay");
	}
}
