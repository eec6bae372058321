import { NpcTypeEnum as Npc } from "#core/enum/CampaignEnum";
import { campaignMap, table } from "#sandbox/content/pack";
import type { SandboxMap, SandboxTables } from "#sandbox/content/SandboxTables";

export type CampaignRow = SandboxTables["CampaignCfg"]["Campaign"][string];
export type Foe = SandboxMap["Object"][string];

export const allCampaigns = (): CampaignRow[] =>
	Object.values(table("CampaignCfg").Campaign);

export const campaignRow = (id: number): CampaignRow | undefined =>
	table("CampaignCfg").Campaign[id];

export function mapOf({ mapId }: CampaignRow): SandboxMap {
	return campaignMap(table("MapCfg").Campaign[0]?.Map[mapId]?.file ?? "");
}

/** Whether one lord alone fights this foe; the others are ways aside, or wait for teams. */
export const isOnMainLine = ({ type }: Foe): boolean =>
	type === Npc.NORMAL || type === Npc.ELITE || type === Npc.GENERAL;

/** The foes who must fall to win a campaign, in fighting order. */
export const mainLineOf = (row: CampaignRow): Foe[] =>
	Object.values(mapOf(row).Object).filter(isOnMainLine);
