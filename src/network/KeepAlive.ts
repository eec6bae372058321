import { clock, type Timer } from "#engine/clock";
import { guard } from "#engine/fault";
import { app } from "#framework/app";
import type { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";

const BEAT = 10_000;
/** A server that has been silent for so long is gone. */
const SILENCE = 25_000;
/** Waits before the attempts to win the connection back; the last one repeats. */
const PAUSES = [1000, 2000, 4000, 8000, 15_000];
/** After so many the player is warned that it may take long. */
const MANY_ATTEMPTS = 4;
/** An attempt that has neither opened nor failed by then is given up. */
const PATIENCE = 15_000;
/** Seconds by which the server's time is ahead of ours only when the device has slept. */
const NAP = 10;

/** A heartbeat that has no answer yet. */
interface Beat {
	readonly sentAt: number;
	readonly answered: (() => void) | undefined;
}

/** Keeps the connection alive: sends the heartbeat, follows the server's time, notices a lost socket and opens a new one. */
export class KeepAlive {
	/** Heartbeats that went out on the present socket, and those that were answered. */
	beatsSent = 0;
	beatsAnswered = 0;
	/** Those that have no answer yet, in the order of sending. */
	private readonly underWay: Beat[] = [];
	private lastHeard = 0;
	private lastBeat = 0;
	/** Attempts since the role was last in the game. */
	private attempts = 0;
	/** Looks after the open socket. */
	private watch: Timer | undefined;
	/** The next attempt, or the end of the present one. */
	private next: Timer | undefined;
	/** This server has told its time. Until then it is the device's, which may be hours off. */
	private isTimeKnown = false;

	constructor(private readonly connection: Connection) {
		connection.on(
			P.S_2_C_KEEP_ALIVE,
			({ cur_time }) => {
				this.beatsAnswered++;
				const { sentAt = clock.now, answered } = this.underWay.shift() ?? {};
				this.followTime(cur_time, (clock.now - sentAt) / 1000);
				if (answered) guard("what waited for a heartbeat", answered);
			},
			"KeepAlive.onTime",
		);
	}

	/** Server time in seconds. */
	get serverUTCTime(): number {
		return clock.serverUTCTime;
	}

	/** Somebody is about to log in. The time is asked for first: much of what the role loads lasts so many seconds from then on. */
	setSocketClose(): void {
		this.start();
		this.beat();
	}

	/** A socket has opened; if it replaces a lost one, the role logs in again. */
	opened(): void {
		const isBack = this.attempts > 0;
		this.beatsSent = this.beatsAnswered = this.underWay.length = 0;
		this.start();
		if (isBack) app.role?.reLogin();
	}

	/** The role is in the game. A socket that merely opens proves nothing: some servers drop it at once. */
	arrived(): void {
		this.attempts = 0;
	}

	/** Bytes have arrived. */
	heard(): void {
		this.lastHeard = clock.now;
	}

	/** The socket is gone although nobody wanted it. One that never opened is the log-in flow's matter. */
	closed(): void {
		if (!this.watch && !this.next) return;
		if (this.beatsSent && !this.beatsAnswered)
			console.warn(
				"the game server has closed the socket without an answer: does it use another session key?",
			);
		this.stop();
		const pause = PAUSES[Math.min(this.attempts, PAUSES.length - 1)] ?? 0;
		this.next = clock.after(pause, () => this.attempt());
		app.ui?.showReconnectView();
		if (this.attempts >= MANY_ATTEMPTS) app.login?.offerOtherServers();
	}

	/** Nothing is to be kept alive any more. */
	rest(): void {
		this.endAttempts();
		this.attempts = 0;
		this.isTimeKnown = false;
	}

	/** Sends a heartbeat. The job runs once that has been answered, or a later one; never when the line is lost before. */
	beat(answered?: () => void): void {
		this.lastBeat = clock.now;
		if (this.connection.isOpen) {
			this.beatsSent++;
			this.underWay.push({ sentAt: clock.now, answered });
		}
		this.connection.send(P.C_2_S_KEEP_ALIVE, {});
	}

	private start(): void {
		this.endAttempts();
		this.lastHeard = this.lastBeat = clock.now;
		this.watch = clock.every(1000, () => this.look());
	}

	private look(): void {
		if (clock.now - this.lastHeard >= SILENCE) {
			this.connection.drop("silence");
		} else if (clock.now - this.lastBeat >= BEAT) this.beat();
	}

	/** The answer may have been on its way for up to `delay` seconds, so that our time may rightly be ahead of it. */
	private followTime(seconds: number, delay: number): void {
		const ahead = seconds - clock.serverUTCTime;
		if (this.isTimeKnown && ahead > NAP) {
			this.lastHeard = this.lastBeat = clock.now + ahead * 1000;
			clock.catchUp(ahead * 1000);
		}
		// A second more or less is the rounding of both sides; following it would make countdowns stumble.
		else if (ahead > 1 || ahead < -1 - delay) clock.serverUTCTime = seconds;
		this.isTimeKnown = true;
	}

	private attempt(): void {
		this.attempts++;
		this.next = clock.after(PATIENCE, () => this.connection.drop("no answer"));
		this.connection.reconnect();
	}

	private endAttempts(): void {
		if (this.next) app.ui?.showReconnectView(false);
		this.stop();
	}

	private stop(): void {
		this.watch?.cancel();
		this.next?.cancel();
		this.watch = this.next = undefined;
	}
}
