import { SingleRequest } from "#core/view/SingleRequest";
import { receiveOwn } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { tellOfDelay } from "#utils/refusal";

/** Answers that end a fight, with or without a replay. */
const ENDS = [
	P.S_2_C_BATTLE_RES,
	P.S_2_C_BATTLE_FAILED,
	P.S_2_C_BATTLE_DROPED_INFO,
	P.S_2_C_INSTANCE_SWEEP_RES,
	P.S_2_C_ELITE_INSTANCE_ATTACK,
	P.S_2_C_EIGHT_TROOS_BATTLE,
] as const;

const ATTACKS = [
	P.C_2_S_REQUEST_BATTLE_PVE,
	P.C_2_S_REQUEST_BATTLE_HARD_PVE,
	P.C_2_S_INSTANCE_SWEEP,
	P.C_2_S_ELITE_INSTANCE_ATTACK,
	P.C_2_S_EIGHT_TROOS_BATTLE,
];

/** Lets a view send one attack at a time: none while the last one is unanswered or its replay is on its way. */
export class FightRequest extends Component {
	private readonly request = new SingleRequest(this);

	override onLoad(): void {
		for (const id of ENDS) receiveOwn(this, id, () => this.request.answered());
	}

	/** Runs the job that sends the attack. */
	run(job: () => void): void {
		if (app.role.battle.isReplayDue) return;
		const { requests } = Connection.get();
		const isFighting = ATTACKS.some((id) => requests.underWay(id));
		// Another view may have sent it. Taps for its own attack are left to the request, which knows a double tap.
		if (isFighting && !this.request.isPending) tellOfDelay();
		else this.request.run(job);
	}
}
