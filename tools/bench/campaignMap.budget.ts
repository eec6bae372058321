/*
 * Makes one budget of the campaign's map by handing `mapBudget` a way to open it and the two views
 * that tell when it stands.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { mapBudget } from "./mapBudget";

export default [
	mapBudget({
		name: "a campaign's map",
		map: V.CAMPAIGN_VIEW,
		hud: V.MENU_VIEW,
		open: () => app.role.campaign.enterCurCampagin(),
	}),
];
