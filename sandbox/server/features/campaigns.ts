import { Protocol } from "#network/protocol/ProtocolBase";
import { campaignMap, table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";

/** How far roles have come in the campaigns. */
export const campaigns = new Feature("campaigns");

/**
 * Whether the role has beaten the foe. The sandbox plays no campaigns yet, so
 * everybody has: whatever waits for a victory would wait for ever.
 */
export const hasBeaten = (_role: Role, _foe: number): boolean => true;

/** Whether the role has won the campaign, where that is rewarded. */
export const hasWon = (_role: Role, _campaign: number): boolean => false;

campaigns.on(Protocol.C_2_S_LOAD_INSTANCE_PASSED_NPC, (role, { instance_id }) =>
	reply(Protocol.S_2_C_INSTANCE_INFO, {
		instance_id,
		npc_id_ary: foesOf(instance_id).filter((foe) => hasBeaten(role, foe)),
	}),
);

// The way into a campaign is open, though nobody waits there yet.
campaigns.on(Protocol.C_2_S_ENTER_INSTANCE, (_, { instance_id }) =>
	reply(Protocol.S_2_C_INSTANCE_INFO, { instance_id, npc_id_ary: [] }),
);

function foesOf(campaign: number): number[] {
	const row = table("CampaignCfg").Campaign[campaign];
	const map = row && table("MapCfg").Campaign[0]?.Map[row.mapId];
	return Object.keys(map ? campaignMap(map.file).Object : {}).map(Number);
}
