/*
 * Adds the player's own standing to the heading of the tower's rank rewards. Loading the panel
 * also requests the tower's record; its answer is kept in tower and redraws the panel, and head()
 * then appends the standing to the inherited text.
 */
import { receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import type { PanelHead } from "#modules/activity/CommonActivityPartBase";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { RulesActivityView } from "./RulesActivityView";

type Tower = ReceivedRecord<typeof P.S_2_C_LOAD_TRIALS_TOWER_INFO>;

/** Rewards for the ranks in the trials tower. */
export class TowerActivityView extends RulesActivityView {
	private tower?: Tower;

	protected override _addEvents(): void {
		receive(this, P.S_2_C_LOAD_TRIALS_TOWER_INFO, (tower) => {
			this.tower = tower;
			this.redraw();
		});
	}

	protected override load(): void {
		super.load();
		send(P.C_2_S_LOAD_TRIALS_TOWER_INFO, {});
	}

	protected override head(rules: object | null): PanelHead {
		// Until the tower's record arrives, the inherited heading is shown unchanged.
		const head = super.head(rules);
		return this.tower
			? { ...head, text: `${head.text}\n${standingIn(this.tower)}` }
			: head;
	}
}

function standingIn({ curMaxLayerNo, rankInfo }: Tower): string {
	const floors = `已通关${curMaxLayerNo}层`;
	const own = app.role.accName;
	// A place of 0 is the first rank, hence the + 1 below. A player who isn't found is told the
	// length of the list, unless the list is empty.
	const place = rankInfo.findIndex(({ playerName }) => playerName === own);
	if (place >= 0) return `${floors}，排名第${place + 1}`;
	// The server lists the first ones only.
	return rankInfo.length ? `${floors}，未进前${rankInfo.length}名` : floors;
}
