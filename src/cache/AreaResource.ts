import { Cache } from "#cache/Cache";

/** The resource fields that the role holds on the area maps. */
export class AreaResource extends Cache {
	constructor() {
		super("AreaResource");
	}
}
