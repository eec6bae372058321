import { Cache } from "#cache/Cache";
import type { HorseForce } from "#utils/GeneralPower";

/** The role's horses. */
export class Stable extends Cache {
	forageNum = 0;
	lowForageNum = 0;
	/** What the horses add to power. */
	horseForceValue: HorseForce = {
		horse_general_attr: 0,
		horse_eq_attr: 0,
		horse_ext_attr: 0,
		horse_rate_attr: 0,
	};

	constructor() {
		super("Stable");
	}
}
