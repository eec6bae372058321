import { Cache } from "#cache/Cache";

/** The activities of the day, and how far the role has come in them. */
export class Activity extends Cache {
	constructor() {
		super("Activity");
	}

	checkActivityOpen(_type: number): boolean {
		return false;
	}

	getActivityInfo(_type: number): object | null {
		return null;
	}

	updateFirstPayReward(): void {}
}
