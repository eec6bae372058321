import { Cache } from "#cache/Cache";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The game of jars. */
export class Jar extends Cache {
	/** Free hits left today. */
	hitCount = 0;

	constructor() {
		super("Jar");
		this.on(P.S_2_C_PLAY_JAR_INFO, ({ hitCount }) => {
			this.hitCount = hitCount;
		});
	}
}
