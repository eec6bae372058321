import type { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";

/** A server that has answered so many heartbeats behind a question, and never one of these, doesn't know them. */
const BEATS = 2;

interface Job {
	readonly run: () => void;
	/** The number of the first heartbeat behind what it waits for. */
	readonly beat: number;
}

/**
 * Tells when the server has dealt with what was sent. It answers in order, so a small question, which any
 * role may ask, is answered last. In this way a refusal without an answer is noticed, too. A server that
 * doesn't know the question is asked by heartbeats.
 */
export class Answers {
	/** One for each question under way, in the order of asking. */
	private readonly jobs: Job[] = [];
	/** The socket on which the role has last asked for everything. */
	private socketCount = 0;
	/** Whether its server knows the question; undefined until that is clear. */
	private isKnown?: boolean;

	constructor(private readonly connection: Connection) {
		connection.on(
			P.S_2_C_LOAD_MARKET_INFO,
			() => {
				this.isKnown = true;
				this.jobs.shift()?.run();
			},
			"Answers",
		);
		connection.on(P.S_2_C_KEEP_ALIVE, () => this.hearBeat(), "Answers");
	}

	/** Runs the job when all that was sent before has been dealt with. */
	after(job: () => void): void {
		this.wait(job);
		if (this.isKnown === false) this.connection.keepAlive.beat();
		else this.connection.send(P.C_2_S_LOAD_MARKET_INFO, {});
	}

	/** Call it when the role has asked for everything, this question too. On a lost socket none is ever answered. */
	renew(): void {
		const { socketCount } = this.connection;
		const isNew = socketCount !== this.socketCount;
		const lost = isNew ? this.jobs.splice(0) : [];
		if (isNew) this.isKnown = undefined;
		this.socketCount = socketCount;
		this.wait(() => {});
		if (lost.length) this.after(() => lost.forEach(({ run }) => void run()));
	}

	private wait(run: () => void): void {
		this.jobs.push({ run, beat: this.connection.keepAlive.beatsSent + 1 });
	}

	private hearBeat(): void {
		const { beatsAnswered } = this.connection.keepAlive;
		const { jobs } = this;
		const isDue = (beats: number) =>
			jobs[0] !== undefined && beatsAnswered >= jobs[0].beat + beats - 1;
		if (this.isKnown === undefined && isDue(BEATS)) this.isKnown = false;
		while (this.isKnown === false && isDue(1)) jobs.shift()?.run();
	}
}
