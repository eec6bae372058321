import { settings } from "#config/settings";
import type { PayTier } from "#core/config/payTiers";
import type { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import type { ListedServer, ServerList, ServerRecord } from "#login/ServerList";
import { moneyOrder } from "#utils/moneyOrder";
import type { Reply } from "./AccountService";
import { type KitHandlers, PAY_RESULTS, readKitResult } from "./kitResults";

/** How a log-in at a channel's account service went. */
export interface ChannelLoginRet {
	/** `SUCCESS`, else the service's status. */
	readonly code: ServerRetStatusEnum | number;
	/** What the service has to say to the player. */
	readonly msg: string;
	readonly loginName: string;
	readonly accountUniqueId: string | number;
	/** The publisher's user name, in the traditional-Chinese edition. */
	readonly userName?: string;
	/** As the service tells it, for players whose account it has just made. */
	readonly password?: string;
	/** The account's servers, as the service lists them. */
	readonly lastServers?: unknown;
}

/** A role that the account has on a server. */
export interface ServerRoleRow {
	readonly server_id: string;
	/** The account at the channel to which the role belongs. */
	readonly user_name: string;
	/** The name under which that role plays on the game server. */
	readonly login_name: string;
	readonly acc_id: string;
	readonly role_name: string;
	readonly level: number;
	readonly vip: number;
	readonly power: number;
	/** A `COUNTRY_TYPE`. */
	readonly country_id: number;
}

/** JSON takes no ids of 64 bits: those are written as texts. */
export const plainId = (id: unknown): unknown =>
	typeof id === "bigint" ? String(id) : id;

/** A role as the channel's service is told of it; names are percent-encoded. */
export interface RoleReport {
	readonly accid: bigint | number | string;
	readonly role: string;
	readonly lvl: number | string;
	readonly country?: number;
	/** The role's name before it was renamed. */
	readonly old_rold?: string;
}

/** All roles on a server, which is the present one if none is named. */
export interface RoleListReport {
	readonly array: readonly RoleReport[];
	readonly serverid?: string | undefined;
}

/** What every distribution channel offers; what an adapter does not supply answers nothing. */
export abstract class ChannelBase {
	protected readonly kitHandlers: KitHandlers = {};

	/** Nothing when the service refuses; fails when it cannot be reached. */
	abstract getServerList(): Promise<ServerList | undefined>;
	/** Tells the channel which server is entered; nobody waits for it. */
	abstract enterServer(server: Partial<ServerRecord>): void;
	/** The account's roles on the server. */
	abstract getServerRoles(
		server: ListedServer,
	): Promise<Reply<readonly ServerRoleRow[]>>;
	abstract login(
		name: string,
		password: string,
	): Promise<ChannelLoginRet | null>;
	/** Address of the pay page for the present account and server; empty when there is none. */
	abstract getPayUrl(suffix?: string): string;

	/** Host through which game sockets go over TLS. */
	get sslHost(): string {
		return settings.hosts.secureSocket;
	}

	/** Ids of what the channel's store is to offer. */
	get products(): readonly string[] {
		return [];
	}

	/** Takes the outcome of a log-in or payment that the channel's kit ran. */
	sdkLoginResult(json: string): void {
		const result = readKitResult(json);
		const code = Number(result.code);
		if (PAY_RESULTS.includes(code)) moneyOrder.finish();
		this.kitHandlers[code]?.(result);
	}

	/** Starts a purchase where the channel takes orders itself. */
	pay(_amount: number, _gift?: string | number): void {}

	/** A role has entered the game: hands in what was paid for and is still not confirmed. */
	settlePurchases(): void {}

	payConfig(): readonly PayTier[] {
		return [];
	}

	async getSmsCode(_mobile: string): Promise<Reply | null> {
		return null;
	}

	async register(
		_mobile: string,
		_password: string,
		_code: string,
	): Promise<ChannelLoginRet | null> {
		return null;
	}

	async loginBySMS(
		_mobile: string,
		_code: string,
	): Promise<ChannelLoginRet | null> {
		return null;
	}

	async loginByOneKey(_mobile: string): Promise<ChannelLoginRet | null> {
		return null;
	}

	async guestLogin(): Promise<ChannelLoginRet | null> {
		return null;
	}

	/** Whether App Store builds may show the log-ins of guests and accounts. */
	async isShowGuestOrAccount(_flag = "doviios"): Promise<boolean | null> {
		return null;
	}

	async getNotice(_channel: string): Promise<readonly unknown[] | null> {
		return null;
	}

	async updateAccount(_mobile: string, _code: string): Promise<Reply | null> {
		return null;
	}

	async updatepassword(
		_password: string,
		_code: string,
	): Promise<Reply | null> {
		return null;
	}

	/** True when the channel's service has taken the report. */
	async reportPlayerInfo(
		_info: RoleReport | RoleListReport,
	): Promise<boolean | null> {
		return null;
	}

	/** Reports the device. */
	sendEquipmentInfo(): void {}

	/** Has the channel's service check the player whom its kit logged in. */
	checkThirdUser(): void {}
}
