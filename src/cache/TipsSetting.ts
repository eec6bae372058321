import { Cache } from "#cache/Cache";
import type { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";

/** Which questions about spending the player has asked not to see again on this server. */
export class TipsSetting extends Cache {
	private readonly silenced = new Map<ConsumeTipEnum, boolean>();

	constructor() {
		super("TipsSetting");
	}

	/** True when the action may run without asking. */
	getResult(kind: ConsumeTipEnum): boolean {
		return this.silenced.get(kind) ?? false;
	}

	setResult(kind: ConsumeTipEnum, silenced: boolean): void {
		this.silenced.set(kind, silenced);
	}
}
