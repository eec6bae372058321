import { settings } from "#config/settings";
import { TWSDKConfig } from "#core/config/TWSDKConfig";
import {
	ChannelEnum,
	SDKRetCode,
	ServerRetStatusEnum,
} from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import {
	type ListedServer,
	readServerList,
	type ServerList,
} from "#login/ServerList";
import { waitFor } from "#login/waitFor";
import { isRecord } from "#utils/isRecord";
import { StringUtil } from "#utils/StringUtil";
import {
	AccountService,
	type Reply,
	type ServiceCall,
	type Values,
} from "./AccountService";
import {
	ChannelBase,
	type ChannelLoginRet,
	type ServerRoleRow,
} from "./ChannelBase";
import { type KitHandlers, type KitResult, LOGIN_FAILURES } from "./kitResults";
import { GAME_CODE } from "./payAddress";
import { failedLogin, readNotices, readRoles, storePassword } from "./replies";

const QUERY_PORT = 5280;

const calls = {
	servers: {
		url: TWSDKConfig.SERVER_URL,
		sends: "timestamp gameCode mobileFrom vers",
		values: { gameCode: "zar_hapzorn", mobileFrom: "android" },
	},
	login: {
		url: TWSDKConfig.LOGIN_URL,
		method: "POST",
		sends: "Authorization gameCode timestamp signature",
		values: { gameCode: "zar_android" },
	},
	facebook: {
		url: TWSDKConfig.OPEN_LOGIN_URL,
		sends: "loginId timestamp signature",
	},
	notice: {
		url: TWSDKConfig.NOTICE_URL,
		sends: [
			...Object.keys(TWSDKConfig.SERVER_PARAMS),
			"time flag channel",
		].join(" "),
		values: { ...TWSDKConfig.SERVER_PARAMS, flag: "mavoios" },
	},
} satisfies Record<string, ServiceCall>;

/** The publisher of the traditional-Chinese edition. Its service has no key: the time stands for the signature. */
export class TW extends ChannelBase {
	private readonly service = new AccountService("", () => {
		const time = clock.deviceSeconds;
		return { timestamp: time, signature: time };
	});
	protected override readonly kitHandlers: KitHandlers = {
		...LOGIN_FAILURES,
		[SDKRetCode.CODE_LOGIN_FACEBOOK_SUCCESS]: ({ facebookId = "" }) =>
			waitFor(() => this.facebookLogin(facebookId)),
		[SDKRetCode.CODE_LOGIN_JOLBRIX_SUCCESS]: jolbrixLogin,
	};

	override get sslHost(): string {
		const { secureSocket, qulSecureSocket } = settings.publisher;
		const isQul = app.server.platform === ChannelEnum.TW_QUL;
		return isQul ? qulSecureSocket : secureSocket;
	}

	override async getServerList(): Promise<ServerList | undefined> {
		const vers = SDKMgr.instance.getGameVersionName();
		const servers = await this.service.send(calls.servers, { vers });
		return readServerList({ servers });
	}

	override enterServer(): void {}

	/** The game server itself is asked. */
	override async getServerRoles({
		address,
	}: ListedServer): Promise<Reply<readonly ServerRoleRow[]>> {
		const url = `http://${address}:${QUERY_PORT}/public/account_query/loginname`;
		const call = { url, sends: "name" };
		return readRoles(await this.service.ask(call, { name: account.username }));
	}

	override async getNotice(channel: string): Promise<readonly unknown[]> {
		return readNotices(await this.service.askGently(calls.notice, { channel }));
	}

	/** The password comes as it was typed. */
	override async login(
		name: string,
		password: string,
	): Promise<ChannelLoginRet> {
		const bytes = StringUtil.stringToBytes(`${name}:${password}`);
		const Authorization = btoa(String.fromCharCode(...bytes));
		const ret = await this.logIn(calls.login, { Authorization });
		if (ret.code !== ServerRetStatusEnum.SUCCESS) return ret;
		storePassword(password);
		return { ...ret, loginName: name };
	}

	override getPayUrl(): string {
		const { server } = app;
		if (runtime.isBrowser) return server.payUrl;
		if (server.platform === ChannelEnum.TWJOLBRIX)
			return settings.publisher.shop;
		const id = encodeURIComponent(account.serverId);
		return `${TWSDKConfig.MOBILE_PAY_URL}?gc=${GAME_CODE}&sv=${id}`;
	}

	private async facebookLogin(loginId: string): Promise<void> {
		const ret = await this.logIn(calls.facebook, { loginId });
		await app.login.loginResult(ret, LOGIN_TYPE.FACEBOOK);
	}

	/** The service has no status: an answer without a name is a refusal. */
	private async logIn(
		call: ServiceCall,
		values: Values,
	): Promise<ChannelLoginRet> {
		const answer = await this.service
			.send(call, values)
			.catch((error: unknown) => report("asking the publisher", error));
		const { loginname, message, msg, info } = isRecord(answer) ? answer : {};
		if (!loginname) return failedLogin(String(message ?? msg ?? info ?? ""));
		const name = String(loginname);
		return {
			code: ServerRetStatusEnum.SUCCESS,
			msg: "",
			loginName: name,
			accountUniqueId: name,
			userName: name,
		};
	}
}

/** The publisher's kit names the server too. */
function jolbrixLogin({
	HapzornID = "",
	ServerID,
	serverDomain,
}: KitResult): void {
	app.login.become(HapzornID, HapzornID);
	app.server.entryServer({
		address: serverDomain,
		id: ServerID,
		port: TWSDKConfig.GAME_PORT,
	});
}
