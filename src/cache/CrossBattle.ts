import { Cache } from "#cache/Cache";
import { ViewModule } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** Monday, Wednesday and Saturday, from noon until 21:59. */
const RAID_DAYS = [1, 3, 6];
const [FIRST_HOUR, LAST_HOUR] = [12, 21];

/** Raids that several servers play together. */
export class CrossBattle extends Cache {
	/** Account ids of those in the role's team; empty without one. */
	members: readonly (number | bigint)[] = [];

	constructor() {
		super("CrossBattle");
	}

	hasTeam(): boolean {
		return this.members.length > 0;
	}

	/** Whether the raid is open to the role now; tells the player why not. */
	canEnterBattle(raidId: number): boolean {
		const now = new Date(clock.serverUTCTime * 1000);
		const hour = now.getHours();
		const level = Number(
			app.staticData.raidCfgJson.getItemById(raidId)?.need_level ?? 0,
		);
		if (
			!RAID_DAYS.includes(now.getDay()) ||
			hour < FIRST_HOUR ||
			hour > LAST_HOUR
		)
			app.ui.showHyperText(lang("crossBattle.text55"));
		else if (app.role.level < level) warn(lang("crossBattle.text45", level));
		else return true;
		return false;
	}

	/** Joins the team of an invitation: its kind, the raid, a server name, the team. */
	joinFromChat([, raid, , team]: readonly string[]): void {
		const battleID = Number(raid);
		const level = app.staticData.raidCfgJson.getItemById(battleID)?.need_level;
		if (app.role.level < Number(level ?? 0))
			warn(lang("crossBattle.text45", level ?? 0));
		else if (this.hasTeam()) warn(lang("crossBattle.text16"));
		else {
			app.ui.hide(ViewModule.CHAT_VIEW);
			send(P.C_2_S_CROSSBATTLE_INVITE_REQ, {
				battleID,
				teamId: Number(team),
			});
		}
	}
}
