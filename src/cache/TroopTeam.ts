import { Cache } from "#cache/Cache";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import type { MessageValues } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

type Join = MessageValues<typeof P.C_2_S_MUTI_NPC_BATTLE_JION>;

/** Teams that march together. */
export class TroopTeam extends Cache {
	/** The role's own team, 0 without one. */
	selfCreateId: number | bigint = 0;
	/** A team that the role joins as soon as it stands before the foe. */
	joinObj: Join | null = null;

	constructor() {
		super("TroopTeam");
	}

	/** Sets out to a team that was met in the chat. */
	autoJoinCropsBattle(join: Join): void {
		this.joinObj = join;
		const id = Number(join.instance_id);
		const kind = app.staticData.campaign.getById(id)?.type;
		if (kind !== undefined) app.role.campaign.enterInstance(id, kind, true);
	}

	/** Leads on to the teams of that foe, once his map is open. */
	checkAutoJoin(): void {
		const { map, curCampaignId } = app.role.campaign;
		const npc = this.joinObj && map.getObjectById(Number(this.joinObj.npc_id));
		if (npc) openView(ViewModule.TROOP_TEAM_VIEW, curCampaignId, npc);
	}
}
