/*
 * Counts the intact jars on each board and the free hits left, from the server's info, hit, bomb
 * and reset messages. Hits and bombs both go through smash, which lowers the two counts together.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { asWished } from "#engine/wishes";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { JARS, openPlaces } from "#rules/jarRules";

/** The game of jars. */
export class Jar extends Cache {
	/** Free hits left today; -1 until they are known. */
	hitCount = -1;
	/** Intact jars on each board. */
	private intact: number[] = [];

	constructor() {
		super("Jar");
		this.on(P.S_2_C_PLAY_JAR_INFO, (record) => {
			const { jarInfo, jarInfoAd, jarInfoSp, jarInfoOrg } = record;
			// The order matters: jarType is used as the index into this array, from 0 for jarInfo
			// to 3 for jarInfoOrg.
			this.intact = [jarInfo, jarInfoAd, jarInfoSp, jarInfoOrg].map(
				(mask) => openPlaces(mask).length,
			);
			this.hitCount = record.hitCount;
			events.emit(EventEnum.DAILY_ACTIVITY_UPDATE);
		});
		this.on(P.S_2_C_PLAY_JAR_HIT, ({ jarType }) => this.smash(jarType, 1));
		this.on(P.S_2_C_PLAY_JAR_BOMB, ({ jarType }) => {
			this.smash(jarType, this.intact[jarType] ?? 0);
			asWished(() => send(P.C_2_S_PLAY_JAR_RESET, { jarType }));
		});
		this.on(P.S_2_C_PLAY_JAR_RESET, ({ jarType }) => {
			this.intact[jarType] = JARS;
		});
	}

	/** Free hits are used first. */
	private smash(board: number, jars: number): void {
		this.intact[board] = (this.intact[board] ?? 0) - jars;
		// The check keeps -1 as unknown. A bomb on 5 jars with 3 free hits left gives max(0, 3 -
		// 5) = 0.
		if (this.hitCount > 0) this.hitCount = Math.max(0, this.hitCount - jars);
		events.emit(EventEnum.DAILY_ACTIVITY_UPDATE);
	}
}
