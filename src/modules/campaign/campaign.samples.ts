import { CampaignTypeEnum as Kind } from "#core/enum/CampaignEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples, until } from "#core/view/samples";
import { app } from "#framework/app";
import { EliteMaxInfo } from "#utils/EliteMaxInfo";
import { openView } from "#utils/ui";

/** Campaigns that the veteran has won, and their commanders. */
const WON = { id: 39, foe: 3910 };
const HARD = { id: 206, foe: 20606 };
const FRONTS = 301;

async function enter(id: number, kind: number): Promise<void> {
	app.role.campaign.enterInstance(id, kind, true);
	await until(() => app.ui.getView(V.CAMPAIGN_VIEW));
}

async function before({ id, foe }: typeof WON, kind: number): Promise<void> {
	await enter(id, kind);
	app.role.campaign.showPreFight(foe);
}

export default {
	CAMPAIGN_VIEW: () => app.role.campaign.enterCurCampagin(),
	"CAMPAIGN_VIEW.won": () => enter(WON.id, Kind.NORMAL),
	"CAMPAIGN_VIEW.elite": () => enter(1, Kind.ELITE),
	"CAMPAIGN_VIEW.fronts": () => enter(FRONTS, Kind.SHI_BING),
	PRE_FIGHT_VIEW: () => before(WON, Kind.NORMAL),
	"PRE_FIGHT_VIEW.hard": () => before(HARD, Kind.HARD),
	PRE_FIGHT_FORMATION_VIEW: async () => {
		await enter(HARD.id, Kind.HARD);
		const { map } = app.role.campaign;
		const npc = needed(map.getObjectById(HARD.foe));
		const row = needed(app.staticData.campaign.getById(HARD.id));
		openView(V.PRE_FIGHT_FORMATION_VIEW, row, npc, needed(map.getTroopOf(npc)));
	},
	GENERAL_INFO_POP_VIEW: () => {
		const { id, battle_soldier_id } = needed(app.role.general.allGenerals[0]);
		openView(V.GENERAL_INFO_POP_VIEW, id, battle_soldier_id, true);
	},
	ELITE_VIEW: () => openView(V.ELITE_VIEW, 10, 10),
	ELITE_MAX_VIEW: () =>
		openView(
			V.ELITE_MAX_VIEW,
			new EliteMaxInfo({
				title: "精英扫荡",
				max_value: 10,
				tips_callback: ({ cur_value }) => `扫荡 ${cur_value} 次`,
			}),
		),
} satisfies Samples;
