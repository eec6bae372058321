import { Cache } from "#cache/Cache";

/** The role's guild. */
export class Crops extends Cache {
	/** 0 without a guild. */
	cropsId = 0;
	/** What the role is in it. */
	cropsState = 0;
	cropsContribute = 0;

	constructor() {
		super("Crops");
	}

	get hasCrop(): boolean {
		return this.cropsId > 0;
	}

	getCropsName(_id = this.cropsId): string {
		return "";
	}
}
