import { Cache } from "#cache/Cache";

/** The stamps that the role has etched. */
export class EtchedHouse extends Cache {
	constructor() {
		super("EtchedHouse");
	}
}
