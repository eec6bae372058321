import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { app } from "#framework/app";
import {
	type ListedServer,
	readServerList,
	type ServerList,
	type ServerRecord,
} from "#login/ServerList";
import { md5 } from "#utils/md5";
import { warn } from "#utils/ui";
import type { AccountService, Reply, ServiceCall } from "./AccountService";
import {
	ChannelBase,
	type ChannelLoginRet,
	plainId,
	type RoleListReport,
	type RoleReport,
	type ServerRoleRow,
} from "./ChannelBase";
import {
	lastServerOf,
	readLogin,
	readNotices,
	readRoles,
	storePassword,
} from "./replies";

const { SUCCESS } = ServerRetStatusEnum;

type Always = "servers" | "enter" | "roles" | "notice";
type Offered =
	| "role"
	| "device"
	| "login"
	| "register"
	| "smsCode"
	| "smsLogin"
	| "oneKeyLogin"
	| "guestLogin";

/** The requests of a channel; an operation without one answers nothing. */
export type PlatformCalls = Readonly<
	Record<Always, ServiceCall> & Partial<Record<Offered, ServiceCall>>
>;

/** A channel of the maker's or the operator's platform. Both answer alike; they differ in how they are asked. */
export abstract class PlatformChannel extends ChannelBase {
	protected abstract readonly service: AccountService;
	protected abstract readonly calls: PlatformCalls;

	// Servers and roles

	override async getServerList(): Promise<ServerList | undefined> {
		const { status, data } = await this.service.ask(this.calls.servers);
		return status === SUCCESS ? readServerList(data) : undefined;
	}

	override enterServer({ id }: Partial<ServerRecord>): void {
		this.service.notify(this.calls.enter, { serverid: id });
	}

	override async getServerRoles({
		id,
	}: ListedServer): Promise<Reply<readonly ServerRoleRow[]>> {
		return readRoles(
			await this.service.ask(this.calls.roles, { serverid: id }),
		);
	}

	override async getNotice(channel: string): Promise<readonly unknown[]> {
		return readNotices(
			await this.service.askGently(this.calls.notice, { channel }),
		);
	}

	override async reportPlayerInfo(
		info: RoleReport | RoleListReport,
	): Promise<boolean | null> {
		if (!this.calls.role) return null;
		const { status } = await this.service.askGently(
			this.calls.role,
			"array" in info
				? {
						role: JSON.stringify(info.array, (_key, value) => plainId(value)),
						...(info.serverid ? { serverid: info.serverid } : {}),
					}
				: { ...info, accid: String(info.accid) },
		);
		return status === SUCCESS;
	}

	override sendEquipmentInfo(): void {
		if (!this.calls.device) return;
		this.service.notify(this.calls.device, {
			eq_num: SDKMgr.instance.getEquipmentId(),
			ip: SDKMgr.instance.getLocalIp(),
			apptype: "android",
		});
	}

	// Log-in

	/** The password comes as its MD5. */
	override login(username: string, password: string) {
		return this.logIn(this.calls.login, { username, password });
	}

	override loginByOneKey(mobile: string) {
		return this.logIn(this.calls.oneKeyLogin, { mobile });
	}

	override loginBySMS(mobile: string, mobilecode: string) {
		return this.logInNew(this.calls.smsLogin, { mobile, mobilecode });
	}

	override guestLogin() {
		return this.logInNew(this.calls.guestLogin, {});
	}

	override register(mobile: string, typed: string, mobilecode: string) {
		const values = { mobile, password: md5(typed), mobilecode };
		return this.logInNew(this.calls.register, values);
	}

	override async getSmsCode(mobile: string): Promise<Reply | null> {
		const { smsCode } = this.calls;
		return smsCode ? this.service.askGently(smsCode, { mobile }) : null;
	}

	/** A log-in that may have made the account has succeeded. */
	protected onNewAccount(_name: string): void {}

	/** Keeps what the service takes for the password: the MD5 of the one that it has told, else what was sent. */
	protected keepPassword(told: string | undefined, sent = ""): void {
		storePassword(told === undefined ? sent : md5(told));
	}

	/** Reads the answer to a log-in, and keeps the password of one that succeeded. */
	protected takeLogin(
		reply: Reply,
		success?: number,
		sent?: string,
	): ChannelLoginRet {
		const ret = readLogin(reply, success);
		if (ret.code === SUCCESS) this.keepPassword(ret.password, sent);
		return ret;
	}

	/** Goes on to the servers with an account that is not saved on the device, or tells why not. */
	protected async visit(ret: ChannelLoginRet): Promise<void> {
		if (ret.code !== SUCCESS) return warn(ret.msg);
		const { loginName, accountUniqueId } = ret;
		await app.login.goOnAs(
			loginName,
			String(accountUniqueId),
			lastServerOf(ret),
		);
	}

	private async logIn(
		call: ServiceCall | undefined,
		values: Readonly<Record<string, string>>,
	): Promise<ChannelLoginRet | null> {
		if (!call) return null;
		const reply = await this.service.askGently(call, values);
		return this.takeLogin(reply, SUCCESS, values.password);
	}

	private async logInNew(
		call: ServiceCall | undefined,
		values: Readonly<Record<string, string>>,
	): Promise<ChannelLoginRet | null> {
		const ret = await this.logIn(call, values);
		if (ret?.code === SUCCESS) this.onNewAccount(ret.loginName);
		return ret;
	}
}

/** The maker's kit log-ins know an account by its name alone. */
export const byName = (ret: ChannelLoginRet): ChannelLoginRet => ({
	...ret,
	accountUniqueId: ret.loginName,
});
