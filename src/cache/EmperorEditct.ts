import { Cache } from "#cache/Cache";

/** The season pass: its levels, tasks and rewards. */
export class EmperorEditct extends Cache {
	constructor() {
		super("EmperorEditct");
	}
}
