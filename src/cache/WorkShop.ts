import { Cache } from "#cache/Cache";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The workshop's day. */
export class WorkShop extends Cache {
	/** Productions left today; below 0 until they are known. */
	leftCount = -1;

	constructor() {
		super("WorkShop");
		this.on(P.S_2_C_LOAD_WORKSHOP, ({ leftCount }) => {
			this.leftCount = leftCount;
		});
	}
}
