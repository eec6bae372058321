import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { MathUtil } from "#utils/MathUtil";

const SECOND = 1000;
/** Seconds after midnight in which players ask, each at another moment. Before the first, a server whose clock is behind would still tell the old day's counts. */
const [FIRST, LAST] = [5, 59];

/** What has counts of the day that are also read while its window is closed. */
const COUNTS = [
	P.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO,
	P.C_2_S_CONFIDANT_INFO,
	// Children who are born or at their drill follow.
	P.C_2_S_CONFIDANT_SYS_INFO,
	P.C_2_S_LOAD_COLLECTION_INFO,
	P.C_2_S_LOAD_WORKSHOP,
	P.C_2_S_PATROL_INFO,
	P.C_2_S_PLAY_JAR_INFO,
	P.C_2_S_SHOW_DAILY_INFO,
	P.C_2_S_VITALITY_LOAD,
] as const;

/** Counts of the day begin anew when the server has said, or else at the player's midnight. No server is bound to tell them then. */
export class NewDay extends Cache {
	/** The server's second in which the counts that the role has end; none before there are any. */
	private end = Number.POSITIVE_INFINITY;
	/** The last end after which the client's own counts have begun anew. */
	private passed = 0;

	constructor() {
		super("NewDay");
		const turn = MathUtil.randomRangeInt(FIRST, LAST);
		const watch = clock.every(SECOND, () => {
			if (this.isLate) this.endDay();
			const isDue = clock.serverUTCTime >= this.end + turn;
			// Who is logging in again hears it all with his role.
			if (isDue && !app.role.isRelogin) this.ask();
		});
		this.atEnd(() => watch.cancel());
		// A load of the role brings them all.
		this.on(P.S_2_C_CHAR_INFO, () => this.begin());
		this.on(P.S_2_C_VITALITY_INFO, ({ resetTime }) => {
			if (!this.isLate && resetTime > clock.serverUTCTime) this.end = resetTime;
		});
	}

	private get isLate(): boolean {
		return clock.serverUTCTime >= this.end;
	}

	/** At once, or what is done in the first minute would be forgotten. */
	private endDay(): void {
		if (this.passed === this.end) return;
		this.passed = this.end;
		app.role.resetDay();
		events.emit(EventEnum.DAY_OVER);
	}

	private ask(): void {
		for (const id of COUNTS) send(id, {});
		send(P.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 });
		this.begin();
	}

	private begin(): void {
		const { isLate } = this;
		if (isLate) this.endDay();
		this.end = clock.serverDate.setHours(24, 0, 0, 0) / SECOND;
		if (isLate) events.emit(EventEnum.NEW_DAY);
	}
}
