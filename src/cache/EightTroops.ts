import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The fronts of the eight troops. */
export class EightTroops extends Cache {
	/** That of the server which the role is on. */
	static instance: EightTroops;

	/** Begins anew on another server. */
	static enter(): void {
		EightTroops.instance = new EightTroops();
	}

	/** The difficulty that is played. */
	mode = 0;
	passFronts: readonly number[] = [];
	private opened = false;

	constructor() {
		super("EightTroops");
		this.on(P.S_2_C_EIGHT_TROOS_ENTRY, ({ isOpen, level, passFronts }) => {
			const hasGrown = passFronts.length > this.passFronts.length;
			this.opened = isOpen === 1;
			this.mode = level;
			this.passFronts = passFronts;
			if (hasGrown) events.emit(EventEnum.SHI_BING_ADD_PASS_NPC);
		});
	}

	isOpen(): boolean {
		return this.opened;
	}
}
