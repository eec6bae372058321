import type { ActivityRules } from "#cache/activity/ActivityTexts";
import { Cache } from "#cache/Cache";

/** The sacrifice to heaven. */
export class Sacrifice extends Cache {
	/** What is offered, and what it brings. */
	itemDatas: ActivityRules = {};

	constructor() {
		super("Sacrifice");
	}

	loadItemDatas(rules: ActivityRules): void {
		this.itemDatas = rules;
	}
}
