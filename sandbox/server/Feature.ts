import type {
	MessageId,
	MessageValues,
	ReceivedRecord,
} from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Deed } from "./deeds";
import type { Game } from "./Game";
import type { Answer } from "./Reply";
import type { Role } from "./Role";

/** What a feature remembers, saved with the game. */
export interface Memory<Own, Day, Shared> {
	/** Of a role that has just been made, or that the feature is new to. */
	readonly fresh?: (role: Role) => Own;
	/** Counts of a role that begin anew every day. */
	readonly today?: (role: Role) => Day;
	/** Of the whole world. */
	readonly shared?: (game: Game) => Shared;
	/** Raise it when a saved value changes its meaning. New values need no new version: they start as `fresh` has them. */
	readonly version?: number;
	/** Turns what an older version saved for a role into the present form; without it the role starts afresh. */
	readonly upgrade?: (saved: unknown, version: number) => Own;
}

/** What the save file holds of one feature. */
export interface Saved {
	version: number;
	day: number;
	state: object;
}

export type CharacterRecord = MessageValues<typeof P.S_2_C_CHAR_INFO>;

/** Keeps goods that are more than a number: equipment with its values, generals. */
export interface Keeper {
	amount(role: Role, id: number): number;
	/** Adds goods, or takes them when `num` is negative. */
	add(role: Role, id: number, num: number): Answer;
}

/** Answers one kind of request. */
export type Handler = (role: Role, record: never) => Answer;

/** A handler that shares its request with others. */
export interface Branch {
	readonly id: number;
	readonly applies: (role: Role, record: never) => boolean;
	readonly handler: Handler;
}

/** How far a role is with a kind of chapter task; `key` is the task's own. */
export type Measure = (role: Role, key: number) => number;

/** A gift or a pass, sold for real money. */
export interface Ware {
	readonly name: string;
	/** In yuan. */
	readonly price: number;
	handOut(): Answer;
}

/** What a role may buy under a gift id at the moment; nothing under the ids of others. */
export type Seller = (role: Role, gift: number) => Ware | undefined;

let made = 0;

/** One feature of the game server: what it remembers, and how it answers. */
export class Feature<
	Own extends object = object,
	Day extends object = object,
	Shared extends object = object,
> {
	/** A feature is made after those that its module imports. */
	readonly order = made++;
	readonly requests: [id: number, handler: Handler][] = [];
	readonly branches: Branch[] = [];
	readonly pasts: ((role: Role) => void)[] = [];
	readonly measures: [kind: number, measure: Measure][] = [];
	readonly codes: [code: string, job: (game: Game) => void][] = [];
	readonly arrivals: ((role: Role) => Answer)[] = [];
	readonly parts: ((role: Role) => Partial<CharacterRecord>)[] = [];
	readonly deeds = new Map<Deed, ((role: Role, times: number) => Answer)[]>();
	readonly keepers: [kind: number, keeper: Keeper][] = [];
	readonly sellers: Seller[] = [];
	readonly beats: [seconds: number, job: (game: Game) => void][] = [];

	private readonly ready = new WeakSet<Saved>();

	constructor(
		readonly name: string,
		private readonly memory: Memory<Own, Day, Shared> = {},
	) {}

	/** Answers a request. Throwing answers nothing and is logged. A request has one such handler. */
	on<Id extends MessageId>(
		id: Id,
		handler: (role: Role, record: ReceivedRecord<Id>) => Answer,
	): this {
		this.requests.push([id, handler]);
		return this;
	}

	/** Answers a request that several features share, when it applies; otherwise the handler of `on` does. Never may two apply. */
	onIf<Id extends MessageId>(
		id: Id,
		applies: (role: Role, record: ReceivedRecord<Id>) => boolean,
		handler: (role: Role, record: ReceivedRecord<Id>) => Answer,
	): this {
		this.branches.push({ id, applies, handler });
		return this;
	}

	/** Gives the role of a ready account the past that its level would have: once, and after the features that this one imports. */
	past(job: (role: Role) => void): this {
		this.pasts.push(job);
		return this;
	}

	/** Measures a kind of chapter task. Chapters leave out the kinds that nobody measures. */
	measure(kind: number, measure: Measure): this {
		this.measures.push([kind, measure]);
		return this;
	}

	/** Adds a gift code, in capitals, that changes the world and can be used again. */
	code(code: string, job: (game: Game) => void): this {
		this.codes.push([code, job]);
		return this;
	}

	/** Sends a role that enters the game the messages that it doesn't ask for. */
	onArrival(job: (role: Role) => Answer): this {
		this.arrivals.push(job);
		return this;
	}

	/** Adds what the feature knows to the role's character record. */
	describe(part: (role: Role) => Partial<CharacterRecord>): this {
		this.parts.push(part);
		return this;
	}

	/** Listens for everything that a role does of this kind. */
	onDeed(deed: Deed, job: (role: Role, times: number) => Answer): this {
		this.deeds.set(deed, [...(this.deeds.get(deed) ?? []), job]);
		return this;
	}

	/** Keeps all goods of a kind, a `REWARD_GOODS_TYPE`. */
	keep(kind: number, keeper: Keeper): this {
		this.keepers.push([kind, keeper]);
		return this;
	}

	/** Sells gifts for real money, on every route by which players pay. */
	sell(seller: Seller): this {
		this.sellers.push(seller);
		return this;
	}

	/** Does something every so many seconds. */
	every(seconds: number, job: (game: Game) => void): this {
		this.beats.push([seconds, job]);
		return this;
	}

	/** What is remembered of the role. Change it freely; it is saved by itself. */
	of(role: Role): Own & Day {
		const { fresh, today, version = 1, upgrade } = this.memory;
		const { features } = role.saved;
		let saved = features[this.name];
		if (!saved || !this.ready.has(saved)) {
			const start = { ...fresh?.(role), ...today?.(role) };
			const known =
				saved && saved.version !== version
					? upgrade?.(saved.state, saved.version)
					: saved?.state;
			saved = { version, day: saved?.day ?? 0, state: { ...start, ...known } };
			features[this.name] = saved;
			this.ready.add(saved);
		}
		if (saved.day !== role.game.day) {
			saved.day = role.game.day;
			Object.assign(saved.state, today?.(role));
		}
		return saved.state as Own & Day;
	}

	/** The role's counts as a new day begins them. */
	freshDay(role: Role): Partial<Day> {
		return this.memory.today?.(role) ?? {};
	}

	/** What is remembered of the whole world. */
	ofAll(game: Game): Shared {
		const { shared } = game.saved;
		shared[this.name] ??= this.memory.shared?.(game) ?? {};
		return shared[this.name] as Shared;
	}
}
