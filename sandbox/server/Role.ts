import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import type { MessageId, MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Deed } from "./deeds";
import type { Saved } from "./Feature";
import type { Game } from "./Game";
import { type Goods, mergeGoods, shelfOf } from "./goods";
import {
	isAnswer,
	isPromised,
	isQuery,
	isToldAtArrival,
	withoutExtras,
} from "./promises";
import { type Answer, type Reply, repliesOf, reply } from "./Reply";
import { warehouse } from "./stocks";

/** No amount grows beyond what its field can carry. */
const MOST = 2 ** 31 - 1;

/** A player's role as the save file holds it. */
export interface SavedRole {
	readonly id: number;
	/** Log-in name of the account that it belongs to. */
	readonly account: string;
	name: string;
	readonly country: number;
	readonly appearance: number;
	/** Level of the main city, which is the role's own. */
	level: number;
	vip: number;
	/** When it was chosen as its account's default role; the latest one is it. */
	chosen: number;
	/** Server seconds. */
	readonly createTime: number;
	/** Amounts by kind; of items by their row's id within it. */
	readonly goods: Record<number, number | Record<number, number>>;
	/** How often it has done each deed. */
	readonly deeds: Partial<Record<Deed, number>>;
	/** Only of a role with a past: the features that have given theirs. */
	readonly pasts?: string[];
	readonly features: Record<string, Saved>;
}

/** A player's role: who it is, what it holds, and how to reach the player. */
export class Role {
	private readonly outbox: Reply[] = [];
	/** Kinds of goods whose new amounts the player doesn't know yet. */
	private readonly changed = new Set<number>();
	private isWaiting = false;

	constructor(
		readonly game: Game,
		readonly saved: SavedRole,
	) {}

	get id(): number {
		return this.saved.id;
	}

	get name(): string {
		return this.saved.name;
	}

	get level(): number {
		return this.saved.level;
	}

	get country(): number {
		return this.saved.country;
	}

	/** Whether it belongs to a ready account and was made at a high level. */
	get hasPast(): boolean {
		return this.saved.pasts !== undefined;
	}

	/** All that a deed of the role can change. */
	get world(): string {
		return JSON.stringify([this.saved, this.game.saved.shared]);
	}

	/** How much the role holds; of items, one row's. */
	amount(type: number, id = 0): number {
		const keeper = this.game.keepers.get(type);
		if (keeper) return keeper.amount(this, id);
		const held = this.saved.goods[shelfOf(type, id)] ?? 0;
		return typeof held === "number" ? held : (held[id] ?? 0);
	}

	/** The items of a kind: [id, count]. */
	items(type: number): [id: number, count: number][] {
		const held = this.saved.goods[type];
		return typeof held === "object"
			? Object.entries(held).map(([id, count]) => [Number(id), count])
			: [];
	}

	/** All goods by kind, as the resource warehouse gets them. */
	get warehouse(): Readonly<Record<string, unknown>> {
		return Object.fromEntries(
			Object.entries(this.saved.goods)
				.filter(([type]) => Number(type) > 0)
				.map(([type, held]) => [
					type,
					typeof held === "number" ? held : this.items(Number(type)),
				]),
		);
	}

	/** Amounts that a client made up, negative ones for example, nobody has. */
	has(...costs: readonly Goods[]): boolean {
		if (!costs.every(({ num }) => num >= 0)) return false;
		return mergeGoods(costs).every(
			({ type, id, num }) => this.amount(type, id) >= num,
		);
	}

	/** Takes the goods if the role has them all, else nothing. The new amounts are sent before the answer. */
	pay(...costs: readonly Goods[]): boolean {
		if (!this.has(...costs)) return false;
		for (const cost of costs) this.add({ ...cost, num: -cost.num });
		const gold = costs.find(({ type }) => type === Kind.GOLD);
		if (gold?.num) this.did("pay gold", gold.num);
		return true;
	}

	payGold(num: number): boolean {
		return this.pay({ type: Kind.GOLD, num });
	}

	/** Gives the goods and sends the new amounts before the answer. */
	gain(...goods: readonly Goods[]): void {
		for (const some of goods) this.add(some);
	}

	/** Counts something that the player has done. */
	did(deed: Deed, times = 1): void {
		this.saved.deeds[deed] = this.count(deed) + times;
		for (const feature of this.game.features)
			for (const job of feature.deeds.get(deed) ?? [])
				this.sendAll(job(this, times));
	}

	/** How often the role has ever done it. */
	count(deed: Deed): number {
		return this.saved.deeds[deed] ?? 0;
	}

	/** Sends a message that the player didn't ask for. */
	send<Id extends MessageId>(id: Id, values: MessageValues<Id>): void {
		this.sendAll(reply(id, values));
	}

	/** Sends messages that the player didn't ask for. */
	sendAll(answer: Answer): void {
		const replies = repliesOf(answer);
		const { isQuiet, isActing } = this.game;
		this.queue(
			isQuiet && isActing
				? replies.filter((one) => this.isDue(one) || isPromised(one))
				: replies,
		);
	}

	/** Sends what the handler of a request returns. */
	answer(request: number, handle: () => readonly Reply[]): void {
		if (!this.game.isQuiet) {
			this.queue(handle());
			return;
		}
		// What is remembered for the first time is no change.
		for (const feature of this.game.features) {
			feature.of(this);
			feature.ofAll(this.game);
		}
		// To compare the world takes long, and a query gets all its answers in any case.
		const before = isQuery(request) ? undefined : this.world;
		const asked = { by: this, id: request, isAnswered: false };
		this.game.asked = asked;
		try {
			const replies = handle();
			if (request === P.C_2_S_LOAD_CHAR_INFO)
				this.queue(replies.filter(isToldAtArrival));
			else if (!before || before === this.world) this.queue(replies);
			else this.queue(withoutExtras(request, replies, asked.isAnswered));
		} finally {
			this.game.asked = undefined;
		}
	}

	/** Whether just this message is waited for. */
	private isDue(message: Reply): boolean {
		const { asked } = this.game;
		if (asked?.by !== this) return false;
		const isDue = isAnswer(asked.id, message);
		asked.isAnswered ||= isDue;
		return isDue;
	}

	private queue(replies: readonly Reply[]): void {
		this.outbox.push(...replies);
		if (this.isWaiting) return;
		this.isWaiting = true;
		clock.soon(() => this.flush());
	}

	/** Sends what is queued, new amounts of goods first; a quiet server has them follow. */
	flush(): void {
		this.isWaiting = false;
		const stocks = new Set(
			[...this.changed].map((kind) => this.game.stocks.get(kind) ?? warehouse),
		);
		this.changed.clear();
		const amounts = [...stocks].map((stock) => stock.record(this));
		const others = this.outbox.splice(0);
		const session = this.game.online.get(this.id);
		for (const one of this.game.isQuiet
			? [...others, ...amounts]
			: [...amounts, ...others])
			session?.send(one);
	}

	private add({ type, id = 0, num }: Goods): void {
		const keeper = this.game.keepers.get(type);
		if (keeper) this.sendAll(keeper.add(this, id, num));
		else this.shelve(shelfOf(type, id), id, num);
	}

	private shelve(shelf: number, id: number, num: number): void {
		const { goods } = this.saved;
		const held = goods[shelf] ?? (id ? {} : 0);
		if (typeof held === "number") goods[shelf] = Math.min(held + num, MOST);
		else {
			held[id] = Math.min((held[id] ?? 0) + num, MOST);
			if (!held[id]) delete held[id];
			goods[shelf] = held;
		}
		this.changed.add(shelf);
		this.sendAll(undefined);
	}
}
