import { Cache } from "#cache/Cache";

/** The draw of equipment and generals. */
export class Appoint extends Cache {
	constructor() {
		super("Appoint");
	}
}
