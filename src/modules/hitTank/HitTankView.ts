import { ViewBase } from "#core/view/ViewBase";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** The frame around the jar board. */
export class HitTankView extends ViewBase {
	override onLoad(): void {
		this.atEnd(() => send(P.C_2_S_PLAY_JAR_LEAVE, {}));
	}
}
