import { clock } from "#engine/clock";
import { guard } from "#engine/fault";
import type { Connection, MessageId } from "./Connection";
import { doubtOfRefusal, tellsOutcome } from "./protocol/news";
import type { MessageType } from "./protocol/ProtocolBase";

/** Milliseconds without an answer until a heartbeat shows whether the connection is alive. */
export const PATIENCE = 6000;
/** All that a server sends for one request comes within so many milliseconds. */
const TOGETHER = 50;
/** After so many, nobody expects an answer any more. */
const FORGOTTEN = 60_000;
/** Fields that tell what a message is about. */
const NAMES = /^(id|ident|index|pos)$|_(id|type)$|(Id|Type)$/;

/** Nobody knows what became of a request that is unanswered, or cut off by a lost connection. */
const OUTCOMES = ["cut off", "unanswered", "answered"] as const;
export type Outcome = (typeof OUTCOMES)[number];

type Values = Readonly<Record<string, unknown>>;

/** Something that was sent. */
export class SentRequest {
	/** Undefined while it is under way. A late answer still changes it. */
	outcome: Outcome | undefined;
	/** What was sent later has been answered before: the server is slow, or has passed over it. */
	isOvertaken = false;
	/** Of a query, the deed that was sent right before. */
	deed?: SentRequest;
	/** Of a deed, what follows its answer, however late that comes. */
	readonly next: (() => void)[] = [];
	/** What has come for it. */
	readonly heard = new Set<number>();
	readonly sentAt = clock.now;
	/** When its answer has begun to come. */
	begunAt = Number.NaN;
	private readonly jobs: ((outcome: Outcome) => void)[] = [];
	private stopWaiting?: () => void;

	constructor(
		readonly type: MessageType,
		readonly values: Values,
		private readonly requests: Requests,
	) {}

	/** Neither has an answer begun to come, nor has anybody given up hope of one. */
	get isUnderWay(): boolean {
		return !this.outcome && !this.heard.size;
	}

	/** Runs the job when it has been answered, or when there is no hope of that any more. */
	afterwards(job: (outcome: Outcome) => void): void {
		if (this.outcome) {
			job(this.outcome);
			return;
		}
		this.stopWaiting ??= this.requests.wait((outcome) =>
			this.end(this.heard.size ? "answered" : outcome),
		);
		this.jobs.push(job);
	}

	end(outcome: Outcome): void {
		this.outcome = outcome;
		this.stopWaiting?.();
		for (const job of this.jobs.splice(0))
			guard("what waited for an answer", () => job(outcome));
	}

	/** How unlikely it is that the message is for this one and not for another of its kind. */
	doubtsAbout(id: number, message: Values): number {
		const { isOvertaken, outcome, sentAt, type, values } = this;
		const isOld = clock.now - sentAt > PATIENCE;
		const signs = [
			doubtOfRefusal(type, id) + Number(areApart(values, message)),
			outcome === "unanswered" || (isOvertaken && isOld),
			// Queries are answered sooner, though in any order.
			type.kind === "deed",
			isOvertaken,
		];
		return signs.reduce<number>((sum, sign) => 2 * sum + Number(sign), 0);
	}
}

/** Runs the job when all have ended, with the worst that came of them. */
export function afterAll(
	requests: readonly SentRequest[],
	job: (outcome: Outcome) => void,
): void {
	let left = requests.length;
	if (!left) job("answered");
	const ends = new Set<Outcome>();
	for (const request of requests)
		request.afterwards((outcome) => {
			ends.add(outcome);
			if (--left) return;
			const worst = OUTCOMES.find((one) => ends.has(one));
			if (worst) job(worst);
		});
}

/** Somebody waits for the server, since this socket. */
interface Wait {
	readonly socket: number;
	readonly end: (outcome: Outcome) => void;
}

/**
 * Knows what is under way. A server answers in an order and at a speed of its own, and seldom names the request:
 * what another server has to decide comes late, and all else at once.
 */
export class Requests {
	/** The one that the message in hand answers, if any. */
	answered: SentRequest | undefined;
	/** Those that may still be answered, the oldest first. */
	private open: SentRequest[] = [];
	/** The last deed, until a message comes. */
	private deed?: SentRequest;
	/** What the present job has sent. */
	private sent?: SentRequest[];
	private readonly waits = new Set<Wait>();

	constructor(private readonly connection: Connection) {}

	/** Call it for each message that is sent, also when it finds no open socket. */
	add(type: MessageType, values: Values): SentRequest {
		const request = new SentRequest(type, values, this);
		this.sent?.push(request);
		if (type.kind === "deed") this.deed = request;
		else if (type.kind === "query") request.deed = this.deed;
		if (type.kind === "remark" && this.connection.isOpen)
			request.end("answered");
		else {
			const isExpected = ({ sentAt }: SentRequest) =>
				clock.now - sentAt < FORGOTTEN;
			this.open = [...this.open.filter(isExpected), request];
		}
		return request;
	}

	/** Returns what the job sends. */
	during(job: () => void): readonly SentRequest[] {
		const before = this.sent;
		const sent: SentRequest[] = [];
		this.sent = sent;
		try {
			job();
		} finally {
			this.sent = before;
			before?.push(...sent);
		}
		return sent;
	}

	/** The same request if it's under way already. */
	repeatedBy(type: MessageType, values: Values): SentRequest | undefined {
		return this.open.find(
			(one) =>
				one.isUnderWay &&
				one.type === type &&
				textOf(one.values) === textOf(values),
		);
	}

	/** The latest request with this id that is under way. */
	underWay(id: number): SentRequest | undefined {
		return this.open.findLast(
			({ type, outcome }) => type.type === id && !outcome,
		);
	}

	/** Whether the message in hand answers a request with this id. */
	isAnswerTo(id: number): boolean {
		return this.answered?.type.type === id;
	}

	/** The kinds of requests that were sent since then and have no answer. */
	kindsSince(time: number): ReadonlySet<string> {
		const sent = this.open.filter(({ sentAt }) => sentAt > time - TOGETHER);
		return new Set(sent.map(({ type }) => type.kind));
	}

	/** Call it for each message that comes, before its handlers. */
	hear(id: number, message: Values): void {
		const { open } = this;
		this.deed = undefined;
		const more = open.findLast(
			({ heard, type }) =>
				heard.size && !heard.has(id) && type.answers.includes(id),
		);
		// A request is answered whole before the next one of its type, and a query before a deed. What comes with a deed's
		// answer is part of that, unless it is all that a query gets.
		const mustWait = ({ type, sentAt }: SentRequest) =>
			more &&
			(more.type.kind === "query"
				? type === more.type || type.kind === "deed"
				: type.kind === "query"
					? type.answers.length > 1
					: type === more.type && sentAt < more.begunAt);
		const [first] = open
			.filter(({ heard, type }) => !heard.size && tellsOutcome(type, id))
			.filter((one) => !mustWait(one))
			.sort((a, b) => a.doubtsAbout(id, message) - b.doubtsAbout(id, message));
		if (first) this.begin(first);
		this.answered = first ?? more;
		this.answered?.heard.add(id);
	}

	/** The answer to this request begins to come. */
	private begin(request: SentRequest): void {
		request.begunAt = clock.now;
		for (const one of this.open.slice(0, this.open.indexOf(request)))
			one.isOvertaken ||= one.type.kind === request.type.kind;
		if (request.deed?.heard.size) request.deed = undefined;
		clock.after(TOGETHER, () => {
			this.open = this.open.filter((one) => one !== request);
			request.end("answered");
			for (const job of request.next) job();
			this.repeat(request);
		});
	}

	/** What a deed changes is asked for right behind it. Where that was answered first, it tells of the time before, and is sent once more. */
	private repeat({ type, values, heard, sentAt, deed }: SentRequest): void {
		if (!deed || areApart(values, deed.values)) return;
		if (sentAt - deed.sentAt > TOGETHER) return;
		// Both may answer alike, so what came for the query may have been the deed's own answer.
		if ([...deed.heard].some((id) => heard.has(id))) return;
		const again = () =>
			this.connection.send(type.type as MessageId, values as never);
		if (deed.outcome === "answered") again();
		else deed.next.push(again);
	}

	/** Lets younger ones of its kind pass when the server has answered what was sent behind it: for answers that name nothing. */
	letPass(request: SentRequest): void {
		// Whoever keeps what it is about knows nothing of a repetition.
		request.deed = undefined;
		this.connection.keepAlive.behind(() => {
			request.isOvertaken = true;
		});
	}

	/** Tells when there is no hope of an answer to what was just sent, unless the returned function is called before. */
	wait(end: (outcome: Outcome) => void): () => void {
		const { connection, waits } = this;
		const wait = {
			socket: connection.isOpen ? connection.socketCount : -1,
			end,
		};
		waits.add(wait);
		clock.after(PATIENCE, () => {
			if (waits.has(wait) && wait.socket === connection.socketCount)
				connection.keepAlive.behind(() => this.finish(wait, "unanswered"));
		});
		return () => waits.delete(wait);
	}

	/** Call it when a socket has opened: it brings no answer to what was sent before. */
	clear(): void {
		this.open = [];
		this.answered = undefined;
	}

	/** Call it when the role has asked for everything: who waits since an earlier socket is told then. */
	renew(): void {
		const { socketCount } = this.connection;
		const lost = [...this.waits].filter(({ socket }) => socket !== socketCount);
		if (lost.length)
			this.connection.keepAlive.behind(() => {
				for (const wait of lost) this.finish(wait, "cut off");
			});
	}

	private finish(wait: Wait, outcome: Outcome): void {
		if (this.waits.delete(wait)) wait.end(outcome);
	}
}

/** Whether they name different things. */
const areApart = (one: Values, other: Values): boolean =>
	Object.entries(one).some(
		([name, value]) =>
			NAMES.test(name) && name in other && `${other[name]}` !== `${value}`,
	);

const textOf = (values: Values) => Object.values(values).join();
