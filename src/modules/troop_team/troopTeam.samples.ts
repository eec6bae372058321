/*
 * Opens the team window for one fixed foe of a campaign, once as it first appears and once after a
 * tap on its button for creating a team, so that both states can be shown as samples.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

const [RED_CLIFFS, FOE] = [39, 3981];

async function openFoe() {
	const { staticData } = app;
	const map = await staticData.getInstanceMap(
		`instance/${staticData.campaign.getCampaignMapNameById(RED_CLIFFS)}`,
	);
	openView(V.TROOP_TEAM_VIEW, RED_CLIFFS, needed(map?.getObjectById(FOE)));
	// Waits until the view is registered, because the second sample reads its node at once.
	return until(() => app.ui.getView(V.TROOP_TEAM_VIEW));
}

export default {
	TROOP_TEAM_VIEW: openFoe,
	"TROOP_TEAM_VIEW.own": async () => {
		const { node } = await openFoe();
		node.part("bg/team_ui/create_team_btn", Button).click();
	},
} satisfies Samples;
