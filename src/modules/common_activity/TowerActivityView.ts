import { receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { RulesActivityView } from "./RulesActivityView";

/** Rewards for the ranks in the trials tower. */
export class TowerActivityView extends RulesActivityView {
	private tower?: ReceivedRecord<typeof P.S_2_C_LOAD_TRIALS_TOWER_INFO>;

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

	protected override get standing(): string {
		if (!this.tower) return "";
		const { curMaxLayerNo, rankInfo } = this.tower;
		const place = rankInfo.findIndex(
			({ playerName }) => playerName === app.role.accName,
		);
		// The server lists the first ones only.
		const rank =
			place < 0 ? `未进前${rankInfo.length}名` : `排名第${place + 1}`;
		return `已通关${curMaxLayerNo}层，${rank}`;
	}
}
