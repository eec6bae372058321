import type { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";

/** A server that has answered so many heartbeats since a question, and never one of these, doesn't know them. */
const BEATS = 2;

/**
 * Tells when the server has dealt with what was sent. It answers in order, so a small question, which any
 * role may ask, is answered last. In this way a refusal without an answer is noticed, too. A server that
 * doesn't know the question is asked by heartbeats.
 */
export class Answers {
	/** One for each question under way, in the order of asking. */
	private readonly jobs: (() => void)[] = [];
	/** The socket on which the role has last asked for everything. */
	private socketCount = 0;
	/** Heartbeats that were answered there before any question was; below 0 once one was. */
	private beats = 0;

	constructor(private readonly connection: Connection) {
		connection.on(
			P.S_2_C_LOAD_MARKET_INFO,
			() => {
				this.beats = Number.NEGATIVE_INFINITY;
				this.jobs.shift()?.();
			},
			"Answers",
		);
		connection.on(P.S_2_C_KEEP_ALIVE, () => this.hearBeat(), "Answers");
	}

	/** Runs the job when all that was sent before has been dealt with. */
	after(job: () => void): void {
		this.jobs.push(job);
		const isKnown = this.beats < BEATS;
		this.connection.send(
			isKnown ? P.C_2_S_LOAD_MARKET_INFO : P.C_2_S_KEEP_ALIVE,
			{},
		);
	}

	/** Call it when the role has asked for everything, this question too. On a lost socket none is ever answered. */
	renew(): void {
		const { socketCount } = this.connection;
		const isNew = socketCount !== this.socketCount;
		const lost = isNew ? this.jobs.splice(0) : [];
		if (isNew) this.beats = 0;
		this.socketCount = socketCount;
		this.jobs.push(() => {});
		if (lost.length) this.after(() => lost.forEach((job) => void job()));
	}

	private hearBeat(): void {
		if (!this.jobs.length || ++this.beats < BEATS) return;
		for (const job of this.jobs.splice(0)) job();
	}
}
