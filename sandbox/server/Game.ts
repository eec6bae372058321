import { CommonConfig } from "#core/config/CommonConfig";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock, type Timer } from "#engine/clock";
import { guard } from "#engine/fault";
import type { MessageId, MessageValues } from "#network/Connection";
import { Dice } from "#sandbox/Dice";
import { people } from "../content/people.json";
import { claims } from "./claims";
import type { Feature, Keeper, Measure } from "./Feature";
import { features as allFeatures } from "./features";
import { credit } from "./features/character";
import type { Goods } from "./goods";
import { visibleName } from "./names";
import { Requests } from "./Requests";
import { Role, type SavedRole } from "./Role";
import type { Session } from "./Session";
import { SOLDIERS, type Stock, stocks } from "./stocks";

/** All that outlives a restart. */
export interface SavedGame {
	/** Form of this file; features have versions of their own. */
	readonly version: 1;
	/** Id of the server; each is a game of its own. */
	readonly server: string;
	/** Server seconds at which this world began. */
	readonly begun: number;
	/** How many dice were handed out. */
	dice: number;
	nextRole: number;
	readonly roles: Record<number, SavedRole>;
	/** What features remember of the whole world, by their names. */
	readonly shared: Record<string, object>;
}

/** Ids of sample people begin above those of a hundred servers. */
const ROLES_A_SERVER = 100;

export const emptyGame = (server = "0"): SavedGame => ({
	version: 1,
	server,
	begun: clock.serverUTCTime,
	dice: 0,
	// Clients keep settings by the role's id alone, so no two servers give the same.
	nextRole: ROLES_A_SERVER * Number(server) + 1,
	roles: {},
	shared: {},
});

const { DAY } = CommonConfig;

/** What a new role owns. */
const START = {
	[Kind.COIN]: 20_000,
	[Kind.FOOD]: 20_000,
	[Kind.ORDERS]: 100,
	[Kind.GOLD]: 500,
	[Kind.PURPLE_JADE]: 100,
	[SOLDIERS]: 20_000,
};

/** What a role that has come far has gathered. */
export interface Past {
	/** Gold that was paid for, which makes the VIP level. */
	readonly paid: number;
	readonly savings: readonly Goods[];
}

/** Who a new role is to be. */
export interface NewRole {
	readonly account: string;
	readonly name: string;
	readonly country: number;
	readonly appearance?: number;
	readonly level?: number;
	/** It counts as made so many days ago. */
	readonly daysOld?: number;
	/** Of a ready account's role. Every feature adds to it. */
	readonly past?: Past;
}

/** The world of one server: its roles, its features, and who is online. */
export class Game {
	readonly keepers: ReadonlyMap<number, Keeper>;
	readonly stocks: ReadonlyMap<number, Stock>;
	readonly measures: ReadonlyMap<number, Measure>;
	readonly codes: ReadonlyMap<string, (game: Game) => void>;
	readonly requests: Requests;
	/** Sends unasked only what every server sends, as those of others may do. */
	isQuiet = process.env.SANDBOX_QUIET === "1";
	/** Answers requests, and does nothing by itself. */
	isStill = false;
	/** The server does something by itself or for a player; otherwise a test changes the world by hand. */
	isActing = false;
	/** The request that a quiet server is answering, and whether its answer is on the way. */
	asked:
		| { readonly by: Role; readonly id: number; isAnswered: boolean }
		| undefined;

	private readonly roles = new Map<number, Role>();
	private readonly beats: readonly Timer[];

	constructor(
		readonly saved: SavedGame = emptyGame(),
		/** Who plays at the moment, by role id. */
		readonly online = new Map<number, Session>(),
		readonly features: readonly Feature[] = allFeatures,
	) {
		claims(
			features,
			({ name }) => [[name, name]],
			() => "their name",
		);
		this.keepers = claims(
			features,
			({ keepers }) => keepers,
			(kind) => `the goods of kind ${kind}`,
		);
		this.measures = claims(
			features,
			({ measures }) => measures,
			(kind) => `the tasks of kind ${kind}`,
		);
		this.codes = claims(
			features,
			({ codes }) => codes,
			(code) => `the code ${code}`,
		);
		this.stocks = new Map(
			stocks.flatMap((stock) => stock.kinds.map((kind) => [kind, stock])),
		);
		this.requests = new Requests(features);
		this.beats = this.features.flatMap(({ name, beats }) =>
			beats.map(([seconds, job]) =>
				clock.every(seconds * 1000, () => {
					if (!this.isStill) this.act(name, () => job(this));
				}),
			),
		);
		for (const role of this.allRoles) this.givePast(role);
	}

	/** New dice for each use. A world that is played the same way throws the same. */
	get dice(): Dice {
		return new Dice(`${this.saved.begun} ${this.saved.dice++}`);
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

	get allRoles(): Role[] {
		return Object.values(this.saved.roles).flatMap(
			({ id }) => this.role(id) ?? [],
		);
	}

	/** The account's roles, its default one first. */
	rolesOf(account: string): Role[] {
		return this.allRoles
			.filter(({ saved }) => saved.account === account)
			.sort((a, b) => b.saved.chosen - a.saved.chosen);
	}

	createRole(newRole: NewRole): Role {
		const { appearance = 0, level = 1, daysOld = 0, past, ...who } = newRole;
		const id = this.saved.nextRole++;
		this.saved.roles[id] = {
			id,
			...who,
			appearance,
			level,
			vip: 0,
			chosen: 0,
			createTime: clock.serverUTCTime - daysOld * DAY,
			goods: { ...START },
			deeds: {},
			pasts: past && [],
			features: {},
		};
		const role = this.role(id) as Role;
		if (past) {
			role.gain(...past.savings);
			credit(role, past.paid);
			this.givePast(role);
		}
		return role;
	}

	/** Where a newcomer is needed most. */
	get smallestCountry(): number {
		const countries = Object.values(this.saved.roles).map((r) => r.country);
		const size = (country: number) =>
			countries.filter((one) => one === country).length;
		return [1, 2, 3].sort((a, b) => size(a) - size(b))[0] ?? 1;
	}

	isNameTaken(name: string): boolean {
		const all = [...Object.values(this.saved.roles), ...people];
		const visible = visibleName(name);
		return all.some((one) => visibleName(one.name) === visible);
	}

	/** Sends a message to all who play. */
	broadcast<Id extends MessageId>(id: Id, values: MessageValues<Id>): void {
		for (const role of this.players) role.send(id, values);
	}

	/** Runs a part of the server's own work. */
	act(doing: string, job: () => void): void {
		const before = this.isActing;
		this.isActing = true;
		guard(doing, job);
		this.isActing = before;
	}

	/** Runs every periodic job once, now. */
	beat(): void {
		for (const { name, beats } of this.features)
			for (const [, job] of beats) this.act(name, () => job(this));
	}

	/** Ends what runs by the clock, so that another game can take over. */
	close(): void {
		for (const beat of this.beats) beat.cancel();
	}

	/** A feature that is new to a saved world catches up with its roles. */
	private givePast(role: Role): void {
		const given = role.saved.pasts;
		if (!given) return;
		const due = this.features
			.filter(({ name, pasts }) => pasts.length && !given.includes(name))
			.sort((a, b) => a.order - b.order);
		for (const { name, pasts } of due) {
			given.push(name);
			for (const job of pasts) guard(`the past of ${name}`, () => job(role));
		}
		// Else the news of it would reach the player in the middle of the log-in.
		role.flush();
	}
}
