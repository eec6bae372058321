import { clock } from "#engine/clock";
import { guard } from "#engine/fault";
import type { Connection, MessageId, MessageValues } from "./Connection";
import { Protocol as P, PROTOCOL_STRUCTS } from "./protocol/ProtocolBase";

/** A server that has answered so many heartbeats behind a question, and never one of these, doesn't know them. */
const BEATS = 2;

/** Milliseconds by which the answer to a deed may come behind that to a later question: another server may carry it out. */
export const LAG = 500;

interface Question {
	/** What waits for its answer. */
	readonly jobs: (() => void)[];
	/** The number of the first heartbeat behind what they wait for. */
	readonly beat: number;
}

/**
 * Tells when the server has dealt with what was sent. It answers in order, so a small question, which any
 * role may ask, is answered last. In this way a refusal without an answer is noticed, too. A server that
 * doesn't know the question is asked by heartbeats.
 */
export class Answers {
	/** Those under way, in the order of asking. */
	private readonly questions: Question[] = [];
	/** How much had been sent right behind the last one, and when. */
	private sentCount = -1;
	private askedAt = 0;
	/** The socket on which the role has last asked for everything. */
	private socketCount = 0;
	/** Whether its server knows the question; undefined until that is clear. */
	private isKnown?: boolean;
	/** Messages that have come, but for the answers to small questions. */
	private heard = 0;
	/** The number of the last one of each kind. */
	private readonly lastOf = new Map<number, number>();

	constructor(private readonly connection: Connection) {
		connection.on(
			P.S_2_C_LOAD_MARKET_INFO,
			() => {
				this.isKnown = true;
				this.runNext();
			},
			"Answers",
		);
		connection.on(P.S_2_C_KEEP_ALIVE, () => this.hearBeat(), "Answers");
	}

	/** Runs the job when all that was sent before has been dealt with. */
	after(job: () => void): void {
		const { connection, questions } = this;
		const isAsked =
			connection.sentCount === this.sentCount && clock.now === this.askedAt;
		const last = questions.at(-1);
		if (isAsked && last) {
			last.jobs.push(job);
			return;
		}
		this.wait([job]);
		if (this.isKnown === false) connection.keepAlive.beat();
		else connection.send(P.C_2_S_LOAD_MARKET_INFO, {});
		this.sentCount = connection.sentCount;
		this.askedAt = clock.now;
	}

	/**
	 * Sends a request, and runs the job if the server passes over that in silence: it has answered what was sent
	 * before and behind it, nothing has come between, and no late answer follows.
	 */
	unless<Id extends MessageId>(
		id: Id,
		values: MessageValues<Id>,
		passedOver: () => void,
	): void {
		const { connection, questions, isKnown } = this;
		let { heard } = this;
		const isQuiet =
			!questions.length && connection.sentCount === this.sentCount;
		if (!isQuiet)
			this.after(() => {
				heard = this.heard;
			});
		const { sentCount, socketCount } = connection;
		connection.send(id, values);
		if (connection.sentCount === sentCount || isKnown === undefined) return;
		this.after(() => {
			if (this.heard !== heard) return;
			clock.after(LAG, () => {
				const isSame =
					connection.isOpen && connection.socketCount === socketCount;
				const later = connection.sentSince(sentCount + 1);
				if (isSame && !this.isAnswered(id, heard, later)) passedOver();
			});
		});
	}

	/** Call it for each message in its turn. */
	hear(id: number): void {
		if (id === P.S_2_C_LOAD_MARKET_INFO || id === P.S_2_C_KEEP_ALIVE) return;
		this.lastOf.set(id, ++this.heard);
	}

	/** Call it when the role has asked for everything, this question too. On a lost socket none is ever answered. */
	renew(): void {
		const { socketCount } = this.connection;
		const isNew = socketCount !== this.socketCount;
		const lost = isNew ? this.questions.splice(0) : [];
		if (isNew) this.isKnown = undefined;
		this.socketCount = socketCount;
		this.wait([]);
		for (const job of lost.flatMap(({ jobs }) => jobs)) this.after(job);
	}

	/** Whether something has come since that answers the request, and none of the later ones. */
	private isAnswered(id: number, since: number, later: number[]): boolean {
		const others = later.flatMap(answersTo);
		return answersTo(id).some(
			(answer) =>
				(this.lastOf.get(answer) ?? 0) > since && !others.includes(answer),
		);
	}

	private wait(jobs: (() => void)[]): void {
		const { beatsSent } = this.connection.keepAlive;
		this.questions.push({ jobs, beat: beatsSent + 1 });
	}

	private runNext(): void {
		const { jobs = [] } = this.questions.shift() ?? {};
		for (const job of jobs) guard("what waited for answers", job);
	}

	private hearBeat(): void {
		const { beatsAnswered } = this.connection.keepAlive;
		const { questions } = this;
		const isDue = (beats: number) =>
			questions[0] !== undefined &&
			beatsAnswered >= questions[0].beat + beats - 1;
		if (this.isKnown === undefined && isDue(BEATS)) this.isKnown = false;
		while (this.isKnown === false && isDue(1)) this.runNext();
	}
}

const answersTo = (request: number): readonly number[] =>
	PROTOCOL_STRUCTS.get(request)?.answers ?? [];
