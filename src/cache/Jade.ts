import { Cache } from "#cache/Cache";
import { app } from "#framework/app";

/** The role's jades, which stamps take to be raised. */
export class Jade extends Cache {
	constructor() {
		super("Jade");
	}

	get orangeJade(): number {
		return app.role.orangeJade;
	}
}
