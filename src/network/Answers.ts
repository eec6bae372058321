import type { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";

/**
 * Tells when the server has dealt with what was sent. It answers in order, so a small question, which any
 * role may ask, is answered last. In this way a refusal without an answer is noticed, too.
 */
export class Answers {
	/** One for each question under way, in the order of asking. */
	private readonly jobs: (() => void)[] = [];
	/** The socket on which the role has last asked for everything. */
	private socketCount = 0;

	constructor(private readonly connection: Connection) {
		connection.on(
			P.S_2_C_LOAD_MARKET_INFO,
			() => this.jobs.shift()?.(),
			"Answers",
		);
	}

	/** Runs the job when all that was sent before has been dealt with. */
	after(job: () => void): void {
		this.jobs.push(job);
		this.connection.send(P.C_2_S_LOAD_MARKET_INFO, {});
	}

	/** Call it when the role has asked for everything, this question too. On a lost socket none is ever answered. */
	renew(): void {
		const { socketCount } = this.connection;
		const lost = socketCount === this.socketCount ? [] : this.jobs.splice(0);
		this.socketCount = socketCount;
		this.jobs.push(() => {});
		if (lost.length) this.after(() => lost.forEach((job) => void job()));
	}
}
