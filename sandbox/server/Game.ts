import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock, type Timer } from "#engine/clock";
import { guard } from "#engine/fault";
import type { MessageId, MessageValues } from "#network/Connection";
import { blankRequests } from "./blanks";
import type { Feature, Handler, Keeper } from "./Feature";
import { features } from "./features";
import { Role, type SavedRole } from "./Role";
import type { Session } from "./Session";
import { type Stock, stocks } from "./stocks";

/** All that outlives a restart. */
export interface SavedGame {
	/** Form of this file; features have versions of their own. */
	readonly version: 1;
	nextRole: number;
	readonly roles: Record<number, SavedRole>;
	/** What features remember of the whole world, by their names. */
	readonly shared: Record<string, object>;
}

const emptyGame = (): SavedGame => ({
	version: 1,
	nextRole: 1,
	roles: {},
	shared: {},
});

/** What a new role owns. */
const START = {
	[Kind.COIN]: 20_000,
	[Kind.FOOD]: 20_000,
	[Kind.ORDERS]: 100,
	[Kind.GOLD]: 500,
	[Kind.PURPLE_JADE]: 100,
};

/** Who a new role is to be. */
export interface NewRole {
	readonly account: string;
	readonly name: string;
	readonly country: number;
	readonly appearance?: number;
	readonly level?: number;
}

/** The world of the sandbox: its roles, its features, and who is online. */
export class Game {
	readonly features: readonly Feature[] = features;
	readonly keepers: ReadonlyMap<number, Keeper>;
	readonly stocks: ReadonlyMap<number, Stock>;
	readonly requests: ReadonlyMap<number, Handler>;

	private readonly roles = new Map<number, Role>();
	private readonly beats: readonly Timer[];

	constructor(
		readonly saved: SavedGame = emptyGame(),
		/** Who plays at the moment, by role id. */
		readonly online = new Map<number, Session>(),
	) {
		this.keepers = new Map(
			this.features.flatMap(({ keepers }) => [...keepers]),
		);
		this.stocks = new Map(
			stocks.flatMap((stock) => stock.kinds.map((kind) => [kind, stock])),
		);
		this.requests = new Map([
			...blankRequests,
			...this.features.flatMap(({ requests }) => [...requests]),
		]);
		this.beats = this.features.flatMap(({ name, beats }) =>
			beats.map(([seconds, job]) =>
				clock.every(seconds * 1000, () => guard(name, () => job(this))),
			),
		);
	}

	/** Today by the local calendar, as a number that grows. */
	get day(): number {
		const { date } = clock;
		return (
			date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate()
		);
	}

	role(id: number): Role | undefined {
		const saved = this.saved.roles[id];
		if (!saved) return undefined;
		let role = this.roles.get(id);
		if (!role) {
			role = new Role(this, saved);
			this.roles.set(id, role);
		}
		return role;
	}

	/** The roles that play at the moment. */
	get players(): Role[] {
		return [...this.online.keys()].flatMap((id) => this.role(id) ?? []);
	}

	rolesOf(account: string): Role[] {
		return Object.values(this.saved.roles)
			.filter((saved) => saved.account === account)
			.map(({ id }) => this.role(id) as Role);
	}

	createRole({ appearance = 0, level = 1, ...who }: NewRole): Role {
		const id = this.saved.nextRole++;
		this.saved.roles[id] = {
			id,
			...who,
			appearance,
			level,
			vip: 0,
			chosen: 0,
			createTime: clock.serverUTCTime,
			goods: { ...START },
			features: {},
		};
		return this.role(id) as Role;
	}

	/** Where a newcomer is needed most. */
	get smallestCountry(): number {
		const countries = Object.values(this.saved.roles).map((r) => r.country);
		const size = (country: number) =>
			countries.filter((one) => one === country).length;
		return [1, 2, 3].sort((a, b) => size(a) - size(b))[0] ?? 1;
	}

	isNameTaken(name: string): boolean {
		return Object.values(this.saved.roles).some((role) => role.name === name);
	}

	/** Sends a message to all who play. */
	broadcast<Id extends MessageId>(id: Id, values: MessageValues<Id>): void {
		for (const role of this.players) role.send(id, values);
	}

	/** Ends what runs by the clock, so that another game can take over. */
	close(): void {
		for (const beat of this.beats) beat.cancel();
	}
}
