import { ViewBase } from "#core/view/ViewBase";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** The first tab of the general window. Its three panels follow each other by events. */
export class GeneralGeneralUI extends ViewBase {
	override start(): void {
		send(Protocol.C_2_S_SOUL_SEAL_INFO, {});
	}
}
