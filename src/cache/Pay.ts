import { Cache } from "#cache/Cache";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { runtime } from "#framework/runtime";

/** Leads purchases with real money to whoever takes them. */
export class Pay extends Cache {
	constructor() {
		super("Pay");
	}

	/** Mini-games sell to new accounts only, and nothing on iOS. */
	getCanPay(): boolean {
		const { isMiniGame } = MinGameCtl.instance;
		return (
			!isMiniGame || (runtime.os !== "ios" && MinGameCtl.instance.checkIsNew())
		);
	}
}
