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

const RECORDS = "accounts";
const CURRENT = "account";

/** Who plays: the names of the present account, and the accounts that have logged in on this device. */
export class Account {
	/** Name at the account service; the game server knows the player by it. */
	loginname = "";
	username = "";
	accountUniqueId: string | number = "";
	/** The player's id at an outside operator on iOS. */
	guid = "";
	/** Server that was entered last. */
	serverId = "0";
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
	lastLoginRoleName = "";

	constructor(private readonly store: LocalStore = localStore) {}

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
