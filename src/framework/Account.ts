import { type LocalStore, localStore } from "./LocalStore";

/** A saved log-in of one account. */
export interface AccountData {
	/** A `LOGIN_TYPE`. */
	readonly type: number;
	readonly uid: string;
	readonly loginName: string;
	readonly userName?: string;
	/** What the account service takes for the password; empty when none was kept. */
	readonly password: string;
	/** Milliseconds since 1970 at which it was saved, and the same as local date and time. */
	readonly time: number;
	readonly time2: string;
	/** The `APPSTORE_LOGIN_TYPE` of that log-in. */
	readonly appstore?: number;
}

/** The names of an account, as its channel tells them at the log-in. */
export interface AccountNames {
	/** The game server knows the player by it. */
	readonly loginname: string;
	/** Name at the account service. */
	readonly username: string;
	readonly accountUniqueId: string | number;
}

/** Who plays where. */
export interface Player extends AccountNames {
	/** Server that was entered last. */
	readonly serverId: string;
	/** The role that was chosen there, where the account has several. */
	readonly lastLoginRoleName: string;
}

const NOBODY: AccountNames = {
	loginname: "",
	username: "",
	accountUniqueId: "",
};

const RECORDS = "accounts";
const CURRENT = "account";

/**
 * Who plays where, and the accounts that have logged in on this device.
 * Payments, reconnects and reports read it, so it changes at a log-in and when
 * a server is entered, never by looking at something.
 */
export class Account {
	private names: AccountNames = NOBODY;
	private player: Player = { ...NOBODY, serverId: "0", lastLoginRoleName: "" };
	/** The player's id at an outside operator on iOS. */
	guid = "";
	reportAddr = "";
	/** Real-name flag. */
	fcm = 0;
	/** `APPSTORE_LOGIN_TYPE` of the App Store build's log-in form. */
	loginType = 1;
	isAppStoreSwitch = false;
	/** False lets the next automatic log-in pass once: the player wants to change the account. */
	needAutoLogin = true;
	/** Name that the server proposes for a new role. */
	randName = "";

	constructor(private readonly store: LocalStore = localStore) {}

	/** The account itself, whichever of its roles plays. */
	get owner(): AccountNames {
		return this.names;
	}

	get loginname(): string {
		return this.player.loginname;
	}

	get username(): string {
		return this.player.username;
	}

	get accountUniqueId(): string | number {
		return this.player.accountUniqueId;
	}

	get serverId(): string {
		return this.player.serverId;
	}

	get lastLoginRoleName(): string {
		return this.player.lastLoginRoleName;
	}

	/** The channel has logged somebody in: many know him by one name alone, some name the server on which he has played last. */
	logIn(
		{
			loginname,
			username = loginname,
			accountUniqueId,
		}: Partial<AccountNames> & Pick<AccountNames, "loginname">,
		serverId = this.serverId,
	): void {
		this.names = {
			loginname,
			username,
			accountUniqueId: accountUniqueId || loginname,
		};
		this.play({ ...this.names, serverId });
	}

	/** What is not told stays as it was; only a role has to be chosen anew. */
	play(player: Partial<Player>): void {
		this.player = { ...this.player, lastLoginRoleName: "", ...player };
	}

	/** The account is known by a phone number. */
	get isMobile(): boolean {
		return /^1\d{10}$/.test(this.username);
	}

	/** The saved log-ins, latest first. */
	getLoginAccountList(): AccountData[] {
		return this.store
			.get<AccountData>(RECORDS, [])
			.map((record) => ({
				...record,
				password: this.store.getSecret(secretOf(record.uid)),
			}))
			.sort((a, b) => b.time - a.time);
	}

	getCurAccountData(): AccountData | undefined {
		const uid = this.store.get(CURRENT);
		return this.getLoginAccountList().find((record) => record.uid === uid);
	}

	/** Keeps the log-in in place of an older one of the same account. */
	saveAccountData(uid: string, record: AccountData): void {
		const { password, ...rest } = record;
		this.store.set(RECORDS, [...this.without(uid), { ...rest, uid }]);
		void this.store.setSecret(secretOf(uid), password);
	}

	saveCurAccountData(record: AccountData): void {
		this.store.set(CURRENT, record.uid);
	}

	/** Forgets a saved log-in with all that belongs to it. */
	removeAccountData(uid: string): void {
		this.store.set(RECORDS, this.without(uid));
		this.store.remove(secretOf(uid));
	}

	private without(uid: string): Omit<AccountData, "password">[] {
		return this.store
			.get<AccountData>(RECORDS, [])
			.filter((record) => record.uid !== uid);
	}
}

export const account = new Account();

const secretOf = (uid: string) => `password of ${uid}`;
