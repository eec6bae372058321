import { Cache } from "#cache/Cache";
import { NEW_WORLD_PALYER_STATUS } from "#core/enum/TypeEnum";

/** The season map. */
export class NewWorld extends Cache {
	playerStatus: NEW_WORLD_PALYER_STATUS = NEW_WORLD_PALYER_STATUS.OLD_WORLD;

	constructor() {
		super("NewWorld");
	}

	get hasLegion(): boolean {
		return false;
	}

	enterNewWorld(): void {}
}
