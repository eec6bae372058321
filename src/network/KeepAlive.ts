import { clock, type Timer } from "#engine/clock";
import { guard } from "#engine/fault";
import { app } from "#framework/app";
import type { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";

const BEAT = 10_000;
/** A server may need so long to write the rest of an answer, such as a fight's report. */
const WRITING = 300;
/** One without an answer is sent again. */
const AGAIN = 3000;
/** By then the answers to repetitions have followed the first, if they come at all. */
const REST = 5000;
/** A server that has been silent for so long is gone; before the role arrives, its heartbeats may wait behind the log-in. */
const SILENCE = 25_000;
const SILENT_LOG_IN = 60_000;
/** Waits before the attempts to win the connection back; the last one repeats. */
const PAUSES = [1000, 2000, 4000, 8000, 15_000];
/** After so many the player is warned that it may take long. */
const MANY_ATTEMPTS = 4;
/** Nobody waits longer for a socket to open. */
const PATIENCE = 15_000;
/** Seconds that are missing only when the device, or this program, has slept. */
const NAP = 10;
/** After a nap the server has so long to show that the connection still stands. */
const WAKING = 8000;
/** A role that has arrived so often within this time, and was thrown out each time, is played elsewhere, too. */
const MANY_ARRIVALS = 3;
const SHORT = 40_000;

/**
 * Keeps the connection alive: sends the heartbeat, follows the server's time, notices a lost socket and opens a new one.
 *
 * Answers name no heartbeat, may take many seconds, and a server may pass over some. So the next one waits for the
 * answer to the last. While none comes, that is sent again; what is left of the repetitions then counts for nothing.
 */
export class KeepAlive {
	/** When the heartbeat went out, and its repetitions, as far as they may still be answered. */
	private beats: number[] = [];
	/** What waits for the first of these answers; undefined once that has come. */
	private asked?: (() => void)[];
	/** What waits for the next heartbeat. */
	private waiting: (() => void)[] = [];
	/** When a heartbeat was last sent or answered. */
	private lastBeat = 0;
	private lastHeard = 0;
	/** When the open socket was last looked after, in seconds of the device's clock, which goes on while it sleeps. */
	private lastLook = 0;
	/** Attempts since the role was last in the game. */
	private attempts = 0;
	/** When the role has lately arrived. */
	private arrivals: number[] = [];
	/** Looks after the open socket. */
	private watch: Timer | undefined;
	/** The next attempt, or the end of the present one. */
	private next: Timer | undefined;
	/** This server has told its time. Until then it is the device's, which may be hours off. */
	isTimeKnown = false;

	constructor(private readonly connection: Connection) {
		connection.on(
			P.S_2_C_KEEP_ALIVE,
			({ cur_time }) => this.hearBeat(cur_time),
			"KeepAlive.onTime",
		);
	}

	/** Server time in seconds. */
	get serverUTCTime(): number {
		return clock.serverUTCTime;
	}

	/** Call it before a log-in: it asks for the server's time, from which the role's countdowns are reckoned. */
	setSocketClose(): void {
		this.start();
		this.beat();
	}

	/** A socket has opened; if it replaces a lost one, the role logs in again. */
	opened(): void {
		const isBack = this.attempts > 0;
		this.beats = [];
		this.asked = undefined;
		this.waiting = [];
		this.start();
		if (isBack) app.role?.reLogin();
	}

	/** The role is in the game. A socket that merely opens proves nothing: some servers drop it at once. */
	arrived(): void {
		this.attempts = 0;
		this.arrivals.push(clock.now);
	}

	/** Bytes have arrived. */
	heard(): void {
		this.lastHeard = clock.now;
	}

	/** The socket is gone although nobody wanted it. One that never opened is the log-in flow's matter. */
	closed(): void {
		if (!this.watch && !this.next) return;
		if (this.watch && !this.isTimeKnown)
			console.warn(
				"the game server has closed the socket without an answer: does it use another session key?",
			);
		this.stop();
		this.arrivals = this.arrivals.filter((time) => clock.now - time < SHORT);
		if (this.arrivals.length >= MANY_ARRIVALS && app.login) this.askToStay();
		else this.tryAgain();
	}

	/** Nothing is to be kept alive any more. */
	rest(): void {
		this.stop();
		this.attempts = 0;
		this.arrivals = [];
		this.isTimeKnown = false;
	}

	/** Runs the job when a server that answers in order would have answered all that was sent so far; never when the line is lost before. */
	behind(job: () => void): void {
		this.waiting.push(job);
		if (!this.beats.length) this.beat();
	}

	/** Runs the job when all must have come that belongs to the message in hand. */
	afterRest(job: () => void): void {
		this.behind(() => clock.after(WRITING, job));
	}

	private beat(): void {
		if (!this.connection.isOpen) return;
		this.asked ??= this.waiting.splice(0);
		this.lastBeat = clock.now;
		this.beats.push(clock.now);
		this.connection.send(P.C_2_S_KEEP_ALIVE, {});
	}

	private hearBeat(time: number): void {
		const { asked = [], beats } = this;
		const { now } = clock;
		this.asked = undefined;
		this.lastBeat = now;
		this.followTime(time, (now - (beats.shift() ?? now)) / 1000);
		for (const job of asked) guard("what waited for a heartbeat", job);
		if (this.waiting.length && !beats.length) this.beat();
	}

	private start(): void {
		this.stop();
		this.lastHeard = this.lastBeat = clock.now;
		this.lastLook = clock.deviceSeconds;
		this.watch = clock.every(1000, () => this.look());
	}

	private look(): void {
		const { deviceSeconds, now } = clock;
		const silence = this.arrivals.length ? SILENCE : SILENT_LOG_IN;
		const hasSlept = deviceSeconds - this.lastLook >= NAP;
		this.lastLook = deviceSeconds;
		// What has come meanwhile is only heard now.
		if (hasSlept) {
			this.lastHeard = now - silence + WAKING;
			this.beat();
		} else if (now - this.lastHeard >= silence) this.connection.drop("silence");
		else if (now - this.lastBeat >= this.pause) {
			if (!this.asked) this.beats = [];
			this.beat();
		}
	}

	private get pause(): number {
		if (this.asked) return AGAIN;
		return this.beats.length ? REST : BEAT;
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

	/** While the question stands nothing is tried. A screen that opens closes it, so it is asked again. */
	private askToStay(): void {
		const stay = () => {
			this.stop();
			this.arrivals = [];
			this.tryAgain();
		};
		this.next = clock.every(1000, () => app.login.askToStay(stay));
	}

	private tryAgain(): void {
		const pause = PAUSES[Math.min(this.attempts, PAUSES.length - 1)] ?? 0;
		this.next = clock.after(pause, () => this.attempt());
		app.ui?.showReconnectView();
		if (this.attempts >= MANY_ATTEMPTS) app.login?.offerOtherServers();
	}

	private attempt(): void {
		this.attempts++;
		this.next = clock.after(PATIENCE, () => this.connection.drop("no answer"));
		this.connection.reconnect();
	}

	private stop(): void {
		if (this.next) app.ui?.showReconnectView(false);
		this.watch?.cancel();
		this.next?.cancel();
		this.watch = this.next = undefined;
	}
}
