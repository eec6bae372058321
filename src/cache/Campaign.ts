import { Cache } from "#cache/Cache";
import { app } from "#framework/app";

/** The role's way through the campaigns. */
export class Campaign extends Cache {
	constructor() {
		super("Campaign");
	}

	isPassInstance(id: number): boolean {
		return app.role.campaignProgressAry.includes(id);
	}

	getLastCampaignIdByType(_type: number): number {
		return 1;
	}

	enterInstance(_id: number, _type: number): boolean {
		return false;
	}
}
