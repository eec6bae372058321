import { SingleRequest } from "#core/view/SingleRequest";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** The first tab of the general window. Its three panels follow each other by events. */
export class GeneralGeneralUI extends ViewBase {
	override start(): void {
		send(P.C_2_S_SOUL_SEAL_INFO, {});
		if (!app.role.general.allGenerals.length) this.askForGenerals();
	}

	/** Every role has some, so the server still owes them. */
	private askForGenerals(): void {
		new SingleRequest(this).send(P.C_2_S_ALLGENERAL_INFO, {});
	}
}
