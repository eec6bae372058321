/*
 * Opens campaign windows on demand through a table of functions keyed by view name, where a suffix
 * after a dot marks a variant. Samples that need the map go through one helper, which returns once
 * the campaign view is there. The windows before a fight with the last commander get foe and troop
 * straight from the static map data instead, without entering his campaign.
 */
import {
	CampaignNpcStateEnum,
	CampaignTypeEnum,
} from "#core/enum/CampaignEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { offerSweeps } from "#modules/elite/sweeps";
import { openView } from "#utils/ui";

/** A campaign that the veteran has won, and its commander. */
const WON = { id: 39, foe: 3910 };
/** The commander who has the most to show. */
const LAST = { id: 224, foe: 22410 };
const FRONTS = 301;

async function enter(id: number, kind: number): Promise<void> {
	app.role.campaign.enterInstance(id, kind, true);
	// The result of enterInstance isn't used, so the view itself is the sign that the campaign has
	// been entered.
	await until(() => app.ui.getView(V.CAMPAIGN_VIEW));
}

async function lastFoe() {
	const { staticData } = app;
	const row = needed(staticData.campaign.getById(LAST.id));
	const map = needed(
		await staticData.getInstanceMap(`instance/${row.map?.file}`),
	);
	const npc = needed(map.getObjectById(LAST.foe));
	return { row, npc, troop: needed(map.getTroopOf(npc)) };
}

export default {
	CAMPAIGN_VIEW: () => app.role.campaign.enterCurCampagin(),
	"CAMPAIGN_VIEW.won": () => enter(WON.id, CampaignTypeEnum.NORMAL),
	"CAMPAIGN_VIEW.elite": () => enter(1, CampaignTypeEnum.ELITE),
	"CAMPAIGN_VIEW.fronts": () => enter(FRONTS, CampaignTypeEnum.SHI_BING),
	PRE_FIGHT_VIEW: async () => {
		await enter(WON.id, CampaignTypeEnum.NORMAL);
		// Names the foe without his campaign, so it must follow the finished entry into WON.id.
		app.role.campaign.showPreFight(WON.foe);
	},
	"PRE_FIGHT_VIEW.hard": async () => {
		const { npc, troop } = await lastFoe();
		openView(
			V.PRE_FIGHT_VIEW,
			LAST.id,
			npc,
			troop,
			CampaignNpcStateEnum.PLAYING,
		);
	},
	PRE_FIGHT_FORMATION_VIEW: async () => {
		const { row, npc, troop } = await lastFoe();
		openView(V.PRE_FIGHT_FORMATION_VIEW, row, npc, troop);
	},
	GENERAL_INFO_POP_VIEW: () => {
		const { id, battle_soldier_id } = needed(app.role.general.allGenerals[0]);
		openView(V.GENERAL_INFO_POP_VIEW, id, battle_soldier_id, true);
	},
	ELITE_VIEW: () => openView(V.ELITE_VIEW, 10, 10),
	ELITE_MAX_VIEW: () => {
		const { ident } = needed(app.staticData.eliteCfg.rows[0]);
		offerSweeps(ident, 10, () => {});
	},
} satisfies Samples;
