import {
	createHmac,
	randomBytes,
	randomInt,
	randomUUID,
	scryptSync,
	timingSafeEqual,
} from "node:crypto";
import type { Purchase } from "#sandbox/server/features/payments";
import { visibleName } from "#sandbox/server/names";
import { md5 } from "#utils/md5";
import { SaveFile } from "../SaveFile";

/** A role as the client has reported it. */
export interface KnownRole {
	/** The maker's servers know the role by it, and by nothing else. */
	readonly login_name: string;
	readonly acc_id: string;
	readonly role_name: string;
	readonly level: number;
	readonly country_id: number;
	/** Clients don't report these. */
	readonly vip?: number;
	readonly power?: number;
}

export interface Account {
	readonly uid: string;
	readonly name: string;
	/** A phone number that was bound to it later. */
	readonly mobile?: string;
	readonly salt: string;
	/** Of the password's MD5, which is all that clients send. */
	readonly hash: string;
	/** Ids of the servers that were entered, latest first. */
	readonly servers: readonly string[];
	/** By server, in the order in which they were made. */
	readonly roles: Readonly<Record<string, readonly KnownRole[]>>;
	/** The last server was entered through the maker, where each role logs in under its own name. */
	readonly isAtMaker?: boolean;
	/** The same through the publisher, who tells clients no id. */
	readonly isAtPublisher?: boolean;
}

/** Paid, and not yet handed out by the game server. */
export interface Order extends Purchase {
	readonly id: string;
	/** The account on its server, as the game server knows it. */
	readonly player: string;
}

interface Book {
	/** Makes the credentials that log-ins hand out. */
	readonly secret: string;
	readonly accounts: Account[];
	orders: Order[];
	/** Those that have been paid out. */
	receipts?: string[];
}

/** Each server keeps its own roles. */
export const playerId = (uid: string, server: string): string =>
	`${uid}@${server}`;

/** The accounts of the sandbox. With a file they are still there after a restart. */
export class AccountBook {
	private readonly file: SaveFile<Book>;
	private readonly book: Book;

	constructor(path?: string) {
		this.file = new SaveFile(path);
		this.book = this.file.read({
			secret: randomBytes(32).toString("hex"),
			accounts: [],
			orders: [],
		});
		this.book.accounts.forEach((account, i, all) => {
			all[i] = upgraded(account);
		});
		// Orders once had no id.
		this.book.orders = this.book.orders.map((order) => ({
			...order,
			id: order.id ?? randomUUID(),
		}));
	}

	find(name: string): Account | undefined {
		return this.book.accounts.find((account) => account.name === name);
	}

	/** The account that plays under this name, which may be that of one of its roles. */
	findPlayer(loginname: string): Account | undefined {
		const named = (account: Account) =>
			Object.values(account.roles)
				.flat()
				.some(({ login_name }) => login_name === loginname);
		return this.find(loginname) ?? this.book.accounts.find(named);
	}

	findByPhone(mobile: string): Account | undefined {
		return this.book.accounts.find((account) => account.mobile === mobile);
	}

	/** Nothing when the name is taken, or looks like one that is. */
	register(
		name: string,
		passwordMd5: string,
		uid = this.freeId(),
	): Account | undefined {
		const visible = visibleName(name);
		if (this.book.accounts.some((one) => visibleName(one.name) === visible))
			return undefined;
		const account: Account = {
			uid,
			name,
			...seal(passwordMd5),
			servers: [],
			roles: {},
		};
		this.update(account);
		return account;
	}

	/** The account, if this is the MD5 of its password or of a credential that a log-in handed out. */
	check(name: string, passwordMd5: string): Account | undefined {
		const account = this.find(name);
		if (!account) return undefined;
		const { salt, hash } = account;
		const isKnown =
			isSame(passwordMd5, md5(this.credential(account))) ||
			isSame(seal(passwordMd5, salt).hash, hash);
		return isKnown ? account : undefined;
	}

	/** Stands for the password, which nobody here knows, until the password changes. */
	credential({ uid, hash }: Account): string {
		return createHmac("sha256", this.book.secret)
			.update(uid + hash)
			.digest("hex");
	}

	changePassword(account: Account, passwordMd5: string): void {
		this.update({ ...account, ...seal(passwordMd5) });
	}

	/** Keeps the account in place of what was known of it. */
	update(account: Account): void {
		const { accounts } = this.book;
		const place = accounts.findIndex(({ uid }) => uid === account.uid);
		accounts[place < 0 ? accounts.length : place] = account;
		this.file.write(this.book);
	}

	/** An order whose receipt is known already changes nothing. */
	order(order: Omit<Order, "id">, receipt?: string): void {
		const { receipts = [] } = this.book;
		if (receipt && receipts.includes(receipt)) return;
		if (receipt) this.book.receipts = [...receipts, receipt];
		this.book.orders.push({ ...order, id: randomUUID() });
		this.file.write(this.book);
	}

	ordersOf(player: string): readonly Order[] {
		return this.book.orders.filter((order) => order.player === player);
	}

	strikeOff(done: readonly Order[]): void {
		this.book.orders = this.book.orders.filter((one) => !done.includes(one));
		this.file.write(this.book);
	}

	private freeId(): string {
		const uid = String(randomInt(100_000, 1_000_000_000));
		const isTaken = this.book.accounts.some((account) => account.uid === uid);
		return isTaken ? this.freeId() : uid;
	}
}

/** Books once knew a single role on each server, which had no name of its own. */
function upgraded(account: Account): Account {
	const roles = Object.entries(account.roles).map(([server, known]) => [
		server,
		[known].flat().map((role) => ({
			...role,
			login_name: role.login_name ?? account.name,
		})),
	]);
	return { ...account, roles: Object.fromEntries(roles) };
}

function seal(passwordMd5: string, salt = randomBytes(16).toString("hex")) {
	return { salt, hash: scryptSync(passwordMd5, salt, 32).toString("hex") };
}

function isSame(a: string, b: string): boolean {
	const [left, right] = [Buffer.from(a), Buffer.from(b)];
	return left.length === right.length && timingSafeEqual(left, right);
}
