import { Cache } from "#cache/Cache";

/** Pictures that pop up when the player arrives. */
export class PatFace extends Cache {
	constructor() {
		super("PatFace");
	}
}
