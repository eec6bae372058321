import { clock } from "#engine/clock";
import { guard } from "#engine/fault";
import { arrivingComponent } from "#engine/Life";
import { isWished } from "#engine/wishes";
import { account } from "#framework/Account";
import type { Connection, MessageId } from "./Connection";
import {
	doubtOfRefusal,
	isNews,
	isUnasked,
	tellsOutcome,
} from "./protocol/outcomes";
import {
	type MessageType,
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "./protocol/ProtocolBase";

/** Milliseconds without an answer until a heartbeat shows whether the connection is alive. */
export const PATIENCE = 6000;
/** All that a server sends for one request comes within so many milliseconds. */
const TOGETHER = 50;
/** On a slow line the rest of an answer may take so many. A heartbeat that is answered sooner ends the wait, but few requests have one behind them. */
const REST = 1000;
/** After so many, nobody expects an answer any more. */
const FORGOTTEN = 60_000;
/** Fields that tell what a message is about. */
const NAMES = /^(id|ident|index|pos)$|_(id|type)$|(Id|Type)$/;

/** The worst first: nobody knows what became of a request that was cut off by a lost connection, or is unanswered. */
const OUTCOMES = ["cut off", "unanswered", "answered"] as const;
export type Outcome = (typeof OUTCOMES)[number];

type Values = Readonly<Record<string, unknown>>;

/** Who gets a message that may be for several. Queries are answered sooner than deeds. */
const PLACES = [
	"query coming",
	"query due",
	"deed coming",
	"deed due",
	"query late",
	"deed late",
	"query given up",
	"deed given up",
];

/** Something that was sent. */
export class SentRequest {
	/** Undefined while it is under way. A late answer still changes it. */
	outcome: Outcome | undefined;
	/** A younger deed was answered sooner: what comes for it counts for nothing, and it is sent once more. */
	isOutdated = false;
	/** A query of something that came to the screen just then. */
	isOpening = false;
	/** How many heartbeats were sent before it. A quick server answers it behind these, and before the next one. */
	turn = 0;
	/** Of a deed, what was asked right behind it, or by a window that has opened since. */
	readonly queries: SentRequest[] = [];
	/** What has come for it. */
	readonly heard = new Set<number>();
	readonly sentAt = clock.now;
	private readonly jobs: ((outcome: Outcome) => void)[] = [];
	private stopWaiting?: () => void;

	constructor(
		readonly type: MessageType,
		readonly values: Values,
		private readonly requests: Requests,
		/** Without an open socket it was dropped. */
		private readonly hasLeft: boolean,
	) {}

	/** Its answer would come now. After its turn, the server is slow, or has passed over it. */
	get isDue(): boolean {
		return this.turn === this.requests.turn;
	}

	/** Whether it has this id, and these values if any are given. */
	isFor(id: number, values?: Values): boolean {
		const isSame = !values || textOf(this.values) === textOf(values);
		return this.type.type === id && isSame;
	}

	/** Neither has an answer begun to come, nor has anybody given up hope of one. */
	get isUnderWay(): boolean {
		return !this.outcome && !this.heard.size;
	}

	/** A deed to which nothing has come so far: an answer may still do so, however late. */
	get isOpenDeed(): boolean {
		return this.type.kind === "deed" && !this.heard.size;
	}

	/** Somebody waits for it, and is told at last. */
	get isAwaited(): boolean {
		return this.stopWaiting !== undefined;
	}

	/** A deed of which nobody knows whether it was done, or still will be. */
	get isInDoubt(): boolean {
		const { hasLeft, outcome = "answered", type } = this;
		return hasLeft && type.kind === "deed" && outcome !== "answered";
	}

	/** Runs the job when it has been answered, or when there is no hope of that any more. */
	afterwards(job: (outcome: Outcome) => void): void {
		if (this.outcome) {
			job(this.outcome);
			return;
		}
		this.stopWaiting ??= this.requests.wait((outcome) => {
			if (this.isUnderWay) this.end(outcome);
		}, this);
		this.jobs.push(job);
	}

	/** Runs the job once nobody knows whether it was done: it asks how things stand. */
	ifInDoubt(job: () => void): void {
		this.afterwards((outcome) => {
			if (outcome !== "answered") job();
		});
	}

	end(outcome: Outcome): void {
		this.outcome = outcome;
		this.stopWaiting?.();
		for (const job of this.jobs.splice(0))
			guard("what waited for an answer", () => job(outcome));
	}

	/** Whether such a message may begin its answer, or belong to it. */
	mayGet(id: number): boolean {
		const { heard, type } = this;
		if (heard.has(id)) return false;
		return heard.size ? type.answers.includes(id) : tellsOutcome(type, id);
	}

	/** Its place among those that may get the same message. */
	get place(): number {
		return PLACES.indexOf(`${this.type.kind} ${this.state}`);
	}

	private get state(): string {
		const { heard, isDue, outcome, sentAt, type } = this;
		const isOver =
			type.kind === "deed" ? outcome : clock.now - sentAt > PATIENCE;
		if (heard.size && !outcome) return "coming";
		if (isOver) return "given up";
		return isDue ? "due" : "late";
	}

	/** How unlikely it is, by what it tells, that the message is for this one. */
	doubtsAbout(id: number, message: Values): number {
		const { type, values } = this;
		return doubtOfRefusal(type, id) + Number(areApart(values, message));
	}

	/** Whether the same message may answer both, and doesn't tell which. */
	isLike(type: MessageType, values: Values): boolean {
		// The server has passed over the query: the deed comes first anyway.
		if (!this.isDue && this.type.kind === "query" && type.kind === "deed")
			return false;
		const shared = type.answers.filter(
			(id) => tellsOutcome(type, id) && this.mayGet(id),
		);
		const isNamed = (id: number) =>
			areApart(values, this.values, PROTOCOL_STRUCTS.get(id)?.fields);
		return shared.length > 0 && !shared.some(isNamed);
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
	/** What he waits for, if it is one request. */
	readonly request?: SentRequest;
	/** Since then the server has come no nearer to it. */
	since: number;
	/** Where the player waits for it, if he does. */
	readonly server?: string;
	readonly end: (outcome: Outcome) => void;
}

/**
 * Knows what is under way. A server answers in an order and at a speed of its own, and seldom names the request:
 * what another server has to decide comes late, and all else at once.
 */
export class Requests {
	/** The one that the message in hand answers, if any. */
	answered: SentRequest | undefined;
	/** The message in hand tells of the time before a deed that was answered sooner. */
	isOutdated = false;
	/** How many heartbeats were sent, and how many by the time of the last answer to one. */
	private beats = 0;
	turn = 0;
	/** Those that may still be answered, the oldest first. */
	private open: SentRequest[] = [];
	/** The latest deed, until a message comes. */
	private deed?: SentRequest;
	/** What the present job has sent. */
	private sent?: SentRequest[];
	private readonly waits = new Set<Wait>();

	constructor(private readonly connection: Connection) {}

	/** Call it for each message that is sent, also when it finds no open socket. */
	add(type: MessageType, values: Values): SentRequest {
		const { isOpen } = this.connection;
		const request = new SentRequest(type, values, this, isOpen);
		if (this.open.some((one) => one.isLike(type, values))) this.part(request);
		if (type.type === P.C_2_S_KEEP_ALIVE) this.beats++;
		request.turn = this.beats;
		this.sent?.push(request);
		if (type.kind === "deed") this.deed = request;
		if (type.kind === "query") {
			request.isOpening = arrivingComponent() !== undefined;
			for (const deed of this.deedsBefore(request))
				if (!areApart(values, deed.values)) deed.queries.push(request);
		}
		if (type.kind === "remark" && isOpen) request.end("answered");
		else this.open.push(request);
		return request;
	}

	/** Those that may change what the query asks: the one right before it, or for a new window whatever may still be done. */
	private deedsBefore({
		isOpening,
		type,
	}: SentRequest): readonly SentRequest[] {
		const { deed, open } = this;
		// Each entry draws other rivals, and the player may be about to tap one.
		if (type.answers.includes(P.S_2_C_ENTER_ATHLETICS)) return [];
		if (isOpening) return open.filter(({ isOpenDeed }) => isOpenDeed);
		return deed && clock.now - deed.sentAt < TOGETHER ? [deed] : [];
	}

	/** Sends a heartbeat ahead of the request, and one behind a query. A deed's turn is short, as late ones are answered at any time. */
	private part(request: SentRequest): void {
		const { keepAlive } = this.connection;
		keepAlive.behind(() => {
			if (request.type.kind === "query") keepAlive.behind(() => {});
			else
				clock.after(TOGETHER, () => {
					if (request.isUnderWay) request.turn--;
				});
		});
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

	/** The latest request with this id, and these values if any are given, that is under way. */
	underWay(id: number, values?: Values): SentRequest | undefined {
		return this.open.findLast((one) => one.isUnderWay && one.isFor(id, values));
	}

	/** Call it for each message that comes, before its handlers. */
	hear(id: number, message: Values): void {
		this.deed = undefined;
		if (id === P.S_2_C_KEEP_ALIVE) {
			this.turn = this.beats;
			// What has begun to come is whole by now.
			this.open = this.open.filter(
				({ heard, sentAt }) => !heard.size && clock.now - sentAt < FORGOTTEN,
			);
		}
		const request = this.likeliestFor(id, message);
		if (request && !request.heard.size) this.begin(request);
		request?.heard.add(id);
		this.answered = request;
		// A list may come in several parts.
		const whose =
			request ?? this.open.find((one) => !one.outcome && one.heard.has(id));
		this.isOutdated = whose?.isOutdated === true;
	}

	/** The request that such a message answers, as far as anybody can tell. */
	private likeliestFor(id: number, message: Values): SentRequest | undefined {
		if (isUnasked(id, message)) return undefined;
		const [first] = this.open
			.filter(
				(one) =>
					one.mayGet(id) && !(isNews(id) && areApart(one.values, message)),
			)
			.sort(
				(a, b) =>
					a.doubtsAbout(id, message) - b.doubtsAbout(id, message) ||
					a.place - b.place,
			);
		return first;
	}

	/** The answer to this request begins to come. */
	private begin(request: SentRequest): void {
		const isDeed = request.type.kind === "deed";
		if (isDeed) this.prolongWaits(request);
		clock.after(REST, () => {
			this.open = this.open.filter((one) => one !== request);
		});
		// These tell of the time before. Of several deeds, the last one renews them.
		const others = this.open.filter((one) => one !== request && one.isUnderWay);
		const early = request.queries.filter(
			(query) =>
				query.outcome && !others.some(({ queries }) => queries.includes(query)),
		);
		clock.after(TOGETHER, () => {
			request.end("answered");
			if (request.isOutdated) early.push(request);
			for (const query of early) this.repeat(query);
			if (isDeed) this.overtake(request);
		});
	}

	/** A server that does one deed after the other comes to those behind this one only now. */
	private prolongWaits({ sentAt }: SentRequest): void {
		for (const wait of this.waits)
			if (wait.request && wait.request.sentAt >= sentAt) wait.since = clock.now;
	}

	/** What windows have asked before this deed, and is still unanswered, may tell of the time before. */
	private overtake({ sentAt }: SentRequest): void {
		for (const one of this.open)
			if (one.isOpening && one.isUnderWay && one.sentAt < sentAt)
				one.isOutdated = true;
	}

	private repeat({ isOpening, type, values }: SentRequest): void {
		if (this.underWay(type.type, values)) return;
		const again = this.connection.send(type.type as MessageId, values as never);
		// A deed may overtake it, too.
		if (again) again.isOpening = isOpening;
	}

	/** Tells when there is no hope of an answer to what was just sent, unless the returned function is called before. */
	wait(end: (outcome: Outcome) => void, request?: SentRequest): () => void {
		const { connection, waits } = this;
		const wait: Wait = {
			socket: connection.isOpen ? connection.socketCount : -1,
			request,
			since: clock.now,
			server: isWished() ? account.serverId : undefined,
			end,
		};
		const look = () => {
			if (!waits.has(wait) || wait.socket !== connection.socketCount) return;
			const left = wait.since + PATIENCE - clock.now;
			if (left > 0) clock.after(left, look);
			else connection.keepAlive.behind(() => this.finish(wait, "unanswered"));
		};
		waits.add(wait);
		clock.after(PATIENCE, look);
		return () => waits.delete(wait);
	}

	/** Call it when a socket has opened: of what was sent before, it may only bring the answers to late deeds. */
	clear(): void {
		this.open = this.open.filter(
			({ isAwaited, isOpenDeed }) => isAwaited && isOpenDeed,
		);
		this.answered = undefined;
	}

	/** Call it when the role has asked for everything: who waits since an earlier socket is told then, and the player by `tell`. */
	renew(tell: () => void): void {
		const { socketCount } = this.connection;
		const lost = [...this.waits].filter(({ socket }) => socket !== socketCount);
		if (lost.length)
			this.connection.keepAlive.behind(() => {
				for (const wait of lost) this.finish(wait, "cut off");
				if (lost.some(({ server }) => server === account.serverId)) tell();
			});
	}

	private finish(wait: Wait, outcome: Outcome): void {
		if (this.waits.delete(wait)) wait.end(outcome);
	}
}

/** Whether they name different things. */
const areApart = (
	one: Values,
	other: Values,
	names: readonly string[] = Object.keys(one),
): boolean =>
	names.some(
		(name) =>
			NAMES.test(name) &&
			name in one &&
			name in other &&
			`${other[name]}` !== `${one[name]}`,
	);

const textOf = (values: Values) => Object.values(values).join();
