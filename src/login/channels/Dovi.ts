import { settings } from "#config/settings";
import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import {
	ChannelEnum,
	SDKRetCode,
	ServerRetStatusEnum,
} from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import type { Params } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import {
	type ListedServer,
	readServerList,
	type ServerList,
	type ServerRecord,
} from "#login/ServerList";
import { lang } from "#static_data/lang";
import { isRecord } from "#utils/isRecord";
import { md5 } from "#utils/md5";
import { warn } from "#utils/ui";
import {
	AccountService,
	type Reply,
	type ServiceCall,
	type Values,
} from "./AccountService";
import {
	ChannelBase,
	type ChannelLoginRet,
	type RoleReport,
	type ServerRoleRow,
} from "./ChannelBase";
import { doviCalls } from "./doviCalls";

/** Which server list a channel asks for, where it is not the released one. */
const LIST_FLAGS: Readonly<Record<string, string>> = {
	[ChannelEnum.DOVI99]: "dovitervan1-99",
	[ChannelEnum.DOVI133499]: "dovitervan1-99",
	[ChannelEnum.TEST]: "",
	[ChannelEnum.DOVI1344Pre]: "",
	[ChannelEnum.SNORVEL_TOUTIAO]: "dovidy",
};

/** What the channel's kit has to say when it could not log in. */
const KIT_FAILURES: Readonly<Record<number, string>> = {
	[SDKRetCode.CODE_LOGIN_FAILE]: "sdk.login.lbl.tips0",
	[SDKRetCode.CODE_LOGIN_CANCEL]: "sdk.login.lbl.tips1",
	[SDKRetCode.CODE_LOGIN_DENIED]: "sdk.login.lbl.tips2",
};

const PASSWORD = "userPassword";
const UNREACHED = -1;

/** The operator platform: accounts, server lists and pay pages of most channels. */
export class Dovi extends ChannelBase {
	private readonly service = new AccountService(
		DoViSDKConfig.APP_KEY,
		() => ({
			...DoViSDKConfig.SERVER_PARAMS,
			username: account.loginname,
			time: Math.floor(clock.date.getTime() / 1000),
			aid: DoViSDKConfig.AID,
		}),
		deviceFields,
	);

	// Servers

	override async getServerList(): Promise<ServerList | undefined> {
		const { status, data } = await this.service.ask(doviCalls.servers, {
			flag: listFlag(),
			sertype: asksFirstServerType() ? 1 : undefined,
		});
		return status === ServerRetStatusEnum.SUCCESS
			? readServerList(data)
			: undefined;
	}

	override enterServer({ id }: Partial<ServerRecord>): void {
		this.tell(doviCalls.enter, { serverid: id });
	}

	override async getServerRoles({
		id,
	}: ListedServer): Promise<Reply<readonly ServerRoleRow[]>> {
		const reply = await this.service.ask(doviCalls.roles, {
			username: account.username,
			serverid: id,
		});
		const rows = Array.isArray(reply.data) ? reply.data : [];
		return { ...reply, data: rows.filter(isRecord).map(readRole) };
	}

	override async reportPlayerInfo(
		info: RoleReport | { readonly array: readonly RoleReport[] },
	): Promise<boolean> {
		const { status } = await this.askGently(doviCalls.role, {
			flag: "release",
			serverid: Number.parseInt(account.serverId, 10) || 0,
			...("array" in info
				? { role: JSON.stringify(info.array, plainIds) }
				: { ...info, accid: String(info.accid) }),
		});
		return status === ServerRetStatusEnum.SUCCESS;
	}

	override async getNotice(channel: string): Promise<readonly unknown[]> {
		const { status, data } = await this.askGently(doviCalls.notice, {
			flag: "release",
			channel,
		});
		return status === ServerRetStatusEnum.SUCCESS && Array.isArray(data)
			? data
			: [];
	}

	// Log-in

	/** The password comes as its MD5. */
	override login(username: string, password: string): Promise<ChannelLoginRet> {
		return this.logIn(doviCalls.login, { username, password });
	}

	override loginByOneKey(mobile: string): Promise<ChannelLoginRet> {
		return this.logIn(doviCalls.oneKeyLogin, { flag: "release", mobile });
	}

	override loginBySMS(
		mobile: string,
		mobilecode: string,
	): Promise<ChannelLoginRet> {
		return this.logInNew(doviCalls.smsLogin, { mobile, mobilecode });
	}

	override guestLogin(): Promise<ChannelLoginRet> {
		const isToutiao =
			SDKMgr.instance.getPlatform() === ChannelEnum.SNORVEL_TOUTIAO;
		return this.logInNew(doviCalls.guestLogin, {
			flag: isToutiao ? "dovidy" : "release",
		});
	}

	override register(
		mobile: string,
		password: string,
		mobilecode: string,
	): Promise<ChannelLoginRet> {
		return this.logInNew(doviCalls.register, {
			flag: "release",
			mobile,
			password: md5(password),
			mobilecode,
		});
	}

	override getSmsCode(mobile: string): Promise<Reply> {
		return this.askGently(doviCalls.smsCode, { flag: "release", mobile });
	}

	override sdkLoginResult(json: string): void {
		const result: unknown = JSON.parse(json);
		if (!isRecord(result)) return;
		const code = Number(result.code);
		const [unionid, openid] = [String(result.unionid), String(result.openid)];
		const { wxAppId, qqAppId } = result;
		const failure = KIT_FAILURES[code];
		if (failure) app.ui.showHyperText(lang(failure));
		const isWx = code === SDKRetCode.CODE_LOGIN_WECHAT_SUCCESS;
		const isQq = code === SDKRetCode.CODE_LOGIN_QQ_SUCCESS;
		if (isWx && wxAppId) void this.wxLogin(unionid, openid, String(wxAppId));
		if (isQq || (isWx && qqAppId))
			void this.qqLogin(unionid, openid, String(qqAppId));
	}

	private wxLogin(unionid: string, openid: string, appId: string) {
		return this.openLogIn(LOGIN_TYPE.WX, {
			openid: unionid,
			opentype: "wx",
			txappid: appId,
			txopenid: openid,
		});
	}

	private qqLogin(unionid: string, openid: string, appId: string) {
		return this.openLogIn(LOGIN_TYPE.QQ, {
			openid,
			opentype: "qq",
			adi: settings.agents.unmarked,
			openusername: unionid,
			txappid: appId,
			txopenid: openid,
		});
	}

	/** Logs in whom another service vouches for; here the platform answers 1 for success. */
	private async openLogIn(type: LOGIN_TYPE, values: Values): Promise<void> {
		const reply = await this.askGently(doviCalls.openLogin, values);
		const ret = loginRet({
			...reply,
			status: reply.status === 1 ? 0 : UNREACHED,
		});
		await app.login.loginResult(ret, type);
		if (ret.code === ServerRetStatusEnum.SUCCESS) this.regReport(ret.loginName);
	}

	private async logIn(
		call: ServiceCall,
		values: Values,
	): Promise<ChannelLoginRet> {
		return loginRet(await this.askGently(call, values));
	}

	/** For log-ins that may have made the account. */
	private async logInNew(
		call: ServiceCall,
		values: Values,
	): Promise<ChannelLoginRet> {
		const ret = await this.logIn(call, values);
		if (ret.code === ServerRetStatusEnum.SUCCESS) this.regReport(ret.loginName);
		return ret;
	}

	// Account

	override updateAccount(mobile: string, mobilecode: string): Promise<Reply> {
		const serverid = app.server.ident;
		return this.change(doviCalls.updateAccount, {
			serverid,
			mobile,
			mobilecode,
		});
	}

	override updatepassword(newpwd: string, mobilecode: string): Promise<Reply> {
		return this.change(doviCalls.updatePassword, { newpwd, mobilecode });
	}

	private async change(call: ServiceCall, values: Values): Promise<Reply> {
		const reply = await this.askGently(call, values);
		warn(reply.info);
		return reply;
	}

	// Reports

	override sendEquipmentInfo(): void {
		this.tell(doviCalls.device, {
			eq_num: SDKMgr.instance.getEquipmentId(),
			ip: SDKMgr.instance.getLocalIp(),
			apptype: "android",
			ad_id: DoViSDKConfig.AID,
		});
	}

	private regReport(name: string): void {
		this.tell(doviCalls.registered, {
			account: name,
			eq_num: SDKMgr.instance.getEquipmentId(),
			ad_id: SDKMgr.instance.getSnorvelAid(),
		});
		SDKMgr.instance.sendExtInfoToServer(0);
	}

	// Payment

	/** Names are escaped piece by piece, so that no player's name changes the address. */
	override getPayUrl(suffix = ""): string {
		const { server } = app;
		const time = Math.round(clock.date.getTime() / 1000);
		if (server.isSmallEndpoint) return payRecord(time, suffix);
		const name = encodeURIComponent(account.loginname);
		const serverId = encodeURIComponent(account.serverId);
		const { APP_ID, GAME_ID, COMMENT } = DoViSDKConfig;
		const signed =
			`appid/${APP_ID}/username/${name}/password/${localStore.getSecret(PASSWORD)}` +
			`/gameid/${GAME_ID}/serverid/${serverId}/comment/${COMMENT}` +
			`/time/${time}/sign/${this.getPayMd5(time)}${suffix}`;
		if (runtime.isNative || (runtime.isBrowser && runtime.isMobile)) {
			const agent = runtime.os === "android" ? `/aid/${DoViSDKConfig.AID}` : "";
			const app = runtime.isNative ? "/agent/dovizar" : "";
			return DoViSDKConfig.MOBILE_PAY_URL + signed + agent + app;
		}
		if (server.platform === ChannelEnum.PC)
			return DoViSDKConfig.PC_PAY_URL + signed;
		return `${DoViSDKConfig.PCPAY_URL}game/${GAME_ID}/s/${serverId}/loginname/${name}${suffix}`;
	}

	getPayMd5(time: number): string {
		return this.service.sign(
			DoViSDKConfig.APP_ID,
			account.loginname,
			localStore.getSecret(PASSWORD),
			DoViSDKConfig.GAME_ID,
			account.serverId,
			time,
		);
	}

	/** Like `ask`, but a service that cannot be reached counts as one that refuses. */
	private async askGently(call: ServiceCall, values: Values): Promise<Reply> {
		try {
			return await this.service.ask(call, values);
		} catch (error) {
			report("asking the operator platform", error);
			return {
				status: UNREACHED,
				info: lang("sdk.login.lbl.tips0"),
				data: undefined,
			};
		}
	}

	/** Sends a report whose answer nobody needs. */
	private tell(call: ServiceCall, values: Values): void {
		void this.askGently(call, values);
	}
}

/** A log-in counts only with the names that the game needs; its password is kept as MD5, in protected form. */
function loginRet({ status, info, data }: Reply): ChannelLoginRet {
	const { username, uid, ...others } = isRecord(data) ? data : {};
	const failed = status !== ServerRetStatusEnum.SUCCESS;
	if (failed || !username || !uid)
		return {
			code: failed ? status : UNREACHED,
			msg: info || lang("sdk.login.lbl.tips0"),
			loginName: "",
			accountUniqueId: "",
		};
	const password = String(others.password ?? "");
	localStore.setSecret(PASSWORD, md5(password));
	return {
		code: status,
		msg: info,
		loginName: String(username),
		accountUniqueId: String(uid),
		password,
	};
}

/** The order that a phone app takes from the page inside it. */
function payRecord(time: number, suffix: string): string {
	return JSON.stringify({
		url: DoViSDKConfig.MOBILE_PAY_URL,
		appid: DoViSDKConfig.APP_ID,
		username: account.loginname,
		gameid: DoViSDKConfig.GAME_ID,
		serverid: account.serverId,
		comment: DoViSDKConfig.COMMENT,
		time,
		extent_string: suffix,
		appkey: DoViSDKConfig.APP_KEY,
		password: localStore.getSecret(PASSWORD),
	});
}

function listFlag(): string {
	if (MinGameCtl.instance.isMiniGame)
		return MinGameCtl.instance.minGameSeverFlag;
	const channel = SDKMgr.instance.getPlatform();
	const chosen = channel === ChannelEnum.DOVI && app.server.config.flag;
	return chosen || (LIST_FLAGS[channel] ?? "release");
}

function readRole(row: Record<string, unknown>): ServerRoleRow {
	const text = (key: string) => String(row[key] ?? "");
	const number = (key: string) => Number(row[key]) || 0;
	return {
		server_id: text("server_id"),
		user_name: text("user_name"),
		login_name: text("login_name"),
		acc_id: text("acc_id"),
		role_name: text("role_name"),
		level: number("level"),
		vip: number("vip"),
		power: number("power"),
		country_id: number("country_id"),
	};
}

function asksFirstServerType(): boolean {
	return (
		isAndroidApp() &&
		SDKMgr.instance.getPlatform() === ChannelEnum.DOVI1344 &&
		SDKMgr.instance.getSnorvelAid() === settings.agents.firstServerType
	);
}

/** What Android apps tell of the device. */
function deviceFields(): Params {
	if (!isAndroidApp()) return {};
	return {
		ptype: 2,
		imei: SDKMgr.instance.getEquipmentId(),
		oaid: SDKMgr.instance.getOaid(),
		androidVersion: SDKMgr.instance.getAndroidVersion(),
	};
}

function isAndroidApp(): boolean {
	return runtime.isNative && runtime.os === "android";
}

/** Ids of 64 bits are written as texts. */
function plainIds(_key: string, value: unknown): unknown {
	return typeof value === "bigint" ? String(value) : value;
}
