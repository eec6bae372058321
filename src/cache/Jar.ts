import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The game of jars. */
export class Jar extends Cache {
	/** Free hits left today; -1 until they are known. */
	hitCount = -1;

	constructor() {
		super("Jar");
		this.on(P.S_2_C_PLAY_JAR_INFO, ({ hitCount }) => {
			this.hitCount = hitCount;
			events.emit(EventEnum.DAILY_ACTIVITY_UPDATE);
		});
		this.on(P.S_2_C_PLAY_JAR_HIT, () => {
			if (this.hitCount > 0) this.hitCount--;
			events.emit(EventEnum.DAILY_ACTIVITY_UPDATE);
		});
	}
}
