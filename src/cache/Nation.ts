import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { openView } from "#utils/ui";

/** The role's country and its king. */
export class Nation extends Cache {
	/** The king's largess waits for the role. */
	isShowLagress = false;

	constructor() {
		super("Nation");
		this.on(P.S_2_C_KING_LARGESS, ({ state }) => {
			this.isShowLagress = state === 1;
			events.emit(EventEnum.MENU_BTN_SHOW_LARGRESS);
		});
		this.on(P.S_2_C_LOAD_MAIN_INFO, () => openView(V.NATION_MAIN_VIEW));
	}
}
