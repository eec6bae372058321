import { clock, type Timer } from "#engine/clock";
import { guard } from "#engine/fault";
import { app } from "#framework/app";
import type { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";

const BEAT = 10_000;
/** The next one comes sooner while something waits for an answer, or when the server has long been silent. */
const URGENT = 3000;
/** A server that has been silent for so long is gone. */
const SILENCE = 25_000;
/** Waits before the attempts to win the connection back; the last one repeats. */
const PAUSES = [1000, 2000, 4000, 8000, 15_000];
/** After so many the player is warned that it may take long. */
const MANY_ATTEMPTS = 4;
/** Nobody waits longer for a socket to open, or for the answer to a heartbeat. */
const PATIENCE = 15_000;
/** Seconds that are missing only when the device, or this program, has slept. */
const NAP = 10;
/** After a nap the server has so long to show that the connection still stands. */
const WAKING = 8000;
/** A role that is thrown out within this time after its arrival, so often in a row, is played elsewhere, too. */
const SHORT_STAY = 10_000;
const MANY_SHORT_STAYS = 3;

/** A heartbeat that has no answer yet. */
interface Beat {
	readonly sentAt: number;
	/** How many messages had gone out by then. */
	readonly sentCount: number;
	/** What waits for the answer. */
	readonly jobs: (() => void)[];
}

/**
 * Keeps the connection alive: sends the heartbeat, follows the server's time, notices a lost socket and opens a new one.
 *
 * Answers name no heartbeat. They come in order, one for one, however late the line is. But a server may pass
 * over one, such as that before the log-in, and then each answer would count for the one before. So what has no
 * answer when a later log-in has one, or after 15 seconds without another heartbeat, gets none. To find that
 * out, the next regular one waits for the answer to the last, unless the server is silent altogether.
 */
export class KeepAlive {
	/** Heartbeats that went out on the present socket. */
	beatsSent = 0;
	/** Those that have no answer yet, in the order of sending. */
	private readonly underWay: Beat[] = [];
	private lastHeard = 0;
	private lastBeat = 0;
	/** When the open socket was last looked after, in seconds of the device's clock, which goes on while it sleeps. */
	private lastLook = 0;
	/** Attempts since the role was last in the game. */
	private attempts = 0;
	/** When the role arrived on the present socket. */
	private arrivedAt: number | undefined;
	private shortStays = 0;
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
		this.beatsSent = this.underWay.length = 0;
		this.start();
		if (isBack) app.role?.reLogin();
	}

	/** The role is in the game. A socket that merely opens proves nothing: some servers drop it at once. */
	arrived(): void {
		this.attempts = 0;
		this.arrivedAt = clock.now;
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
		if (this.arrivedAt !== undefined) {
			const isShort = clock.now - this.arrivedAt < SHORT_STAY;
			this.shortStays = isShort ? this.shortStays + 1 : 0;
			this.arrivedAt = undefined;
		}
		if (this.shortStays >= MANY_SHORT_STAYS && app.login) this.askToStay();
		else this.tryAgain();
	}

	/** Nothing is to be kept alive any more. */
	rest(): void {
		this.endAttempts();
		this.attempts = this.shortStays = 0;
		this.arrivedAt = undefined;
		this.isTimeKnown = false;
	}

	/** Sends a heartbeat. The jobs run once that has been answered, or a later one; never when the line is lost before. */
	beat(...jobs: (() => void)[]): void {
		const { connection } = this;
		this.lastBeat = clock.now;
		if (!connection.isOpen) return;
		connection.send(P.C_2_S_KEEP_ALIVE, {});
		this.beatsSent++;
		const { sentCount } = connection;
		this.underWay.push({ sentAt: clock.now, sentCount, jobs });
	}

	/** Runs the job when a server that answers in order would have answered all that was sent so far. */
	behind(job: () => void): void {
		const last = this.underWay.at(-1);
		if (last?.sentCount === this.connection.sentCount) last.jobs.push(job);
		else this.beat(job);
	}

	/** Of the first so many heartbeats, those that have no answer yet get none. If there are any, another one goes out in their place. */
	passOver(beats: number): void {
		const lost = this.underWay.splice(0, beats - this.beatsAnswered);
		if (lost.length) this.beat(...lost.flatMap(({ jobs }) => jobs));
	}

	/** Heartbeats that the server has dealt with. */
	private get beatsAnswered(): number {
		return this.beatsSent - this.underWay.length;
	}

	private hearBeat(time: number): void {
		const { sentAt = clock.now, jobs = [] } = this.underWay.shift() ?? {};
		this.followTime(time, (clock.now - sentAt) / 1000);
		for (const job of jobs) guard("what waited for a heartbeat", job);
	}

	private start(): void {
		this.endAttempts();
		this.lastHeard = this.lastBeat = clock.now;
		this.lastLook = clock.deviceSeconds;
		this.watch = clock.every(1000, () => this.look());
	}

	private look(): void {
		const { deviceSeconds, now } = clock;
		const hasSlept = deviceSeconds - this.lastLook >= NAP;
		this.lastLook = deviceSeconds;
		// What has come meanwhile is only heard now.
		if (hasSlept) {
			this.lastHeard = now - SILENCE + WAKING;
			this.beat();
		} else if (now - this.lastHeard >= SILENCE) this.connection.drop("silence");
		else if (now - this.lastBeat >= PATIENCE) this.passOver(this.beatsSent);
		else if (this.isDue) this.beat();
	}

	private get isDue(): boolean {
		const { now } = clock;
		const pause = now - this.lastBeat;
		const isAwaited = this.underWay.some(({ jobs }) => jobs.length);
		if (isAwaited || now - this.lastHeard > PATIENCE) return pause >= URGENT;
		const isSilent = this.lastHeard < this.lastBeat;
		return pause >= BEAT && (isSilent || !this.underWay.length);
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
		const ask = () => app.login.askToStay(() => this.stay());
		this.next = clock.every(1000, ask);
		ask();
	}

	private stay(): void {
		this.stop();
		this.shortStays = 0;
		this.tryAgain();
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
