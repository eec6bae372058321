import { settings } from "#config/settings";
import { MavoSDKConfig } from "#core/config/MavoSDKConfig";
import { SDKRetCode } from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { waitFor } from "#login/waitFor";
import { md5 } from "#utils/md5";
import { AccountService, type Values } from "./AccountService";
import type { ChannelLoginRet } from "./ChannelBase";
import {
	type KitHandlers,
	LOGIN_FAILURES,
	type TencentUser,
	tencentLogins,
} from "./kitResults";
import { agentId, mavoCalls, mavoValues, serverListOf } from "./mavoCalls";
import { byName, PlatformChannel } from "./PlatformChannel";
import { GAME_CODE, isOnPhone, pathOf, payTime } from "./payAddress";
import { storedPassword } from "./replies";

const { APP_KEY, MOBILE_PAY_KEY, MOBILE_PAY_URL, PCPAY_URL } = MavoSDKConfig;

/** The maker's own platform, in the builds that it distributes itself. */
export class Mavo extends PlatformChannel {
	protected readonly service = new AccountService(APP_KEY, mavoValues);
	protected readonly calls = {
		...mavoCalls,
		servers: serverListOf(() => ({ flag: listFlag(), agent: "mavo" })),
	};
	protected override readonly kitHandlers: KitHandlers = {
		...LOGIN_FAILURES,
		...tencentLogins(
			(user) => this.wxLogin(user),
			(user) => this.qqLogin(user),
		),
		[SDKRetCode.CODE_LOGIN_SINA_SUCCESS]: ({ userid = "" }) =>
			waitFor(() => this.sinaLogin(userid)),
	};

	override getPayUrl(suffix = ""): string {
		const time = payTime();
		const { serverId, loginname } = account;
		const isAndroid = runtime.os === "android";
		const order = {
			serverid: serverId,
			gameid: GAME_CODE,
			username: account.username,
			login_name: loginname,
			role_name: app.role.accName,
			agent: isAndroid ? SDKMgr.instance.getPlatform() : "mavo",
			client: runtime.os,
			time,
			sign: this.getPayMd5(time),
		};
		if (app.server.isSmallEndpoint)
			return JSON.stringify({
				password: storedPassword(),
				url: MOBILE_PAY_URL,
				...order,
				role_name: encodeURI(order.role_name),
				agent: "mavo",
				client: "ios",
				extent_string: suffix,
				key: MOBILE_PAY_KEY,
			});
		if (!isOnPhone())
			return (
				PCPAY_URL + pathOf({ game: GAME_CODE, s: serverId, loginname }) + suffix
			);
		// The service expects the second slash.
		return isAndroid || runtime.os === "ios"
			? `${MOBILE_PAY_URL}/${pathOf(order)}${suffix}`
			: "";
	}

	getPayMd5(time: number): string {
		const { username, loginname, serverId } = account;
		const role = app.role.accName;
		const order =
			runtime.os === "android"
				? [role, serverId, time, SDKMgr.instance.getPlatform()]
				: [encodeURI(role), GAME_CODE, serverId, time, "mavoios"];
		return md5([username, loginname, ...order, MOBILE_PAY_KEY].join(""));
	}

	private async wxLogin(user: TencentUser): Promise<void> {
		const values = { uid: user.unionid, agent: "wx", ...tencentValues(user) };
		await app.login.loginResult(await this.openLogIn(values), LOGIN_TYPE.WX);
	}

	private async qqLogin(user: TencentUser): Promise<void> {
		const ret = await this.openLogIn({
			uid: user.openid,
			agent: "qq",
			openusername: user.unionid,
			...tencentValues(user),
		});
		await app.login.loginResult(ret, LOGIN_TYPE.QQ);
	}

	private async sinaLogin(uid: string): Promise<void> {
		const adskey = settings.keys.makerAds;
		await this.visit(await this.openLogIn({ uid, agent: "sina", adskey }));
	}

	/** Logs in whom another service vouches for. */
	private async openLogIn(values: Values): Promise<ChannelLoginRet> {
		const reply = await this.service.askGently(mavoCalls.openLogin, values);
		return byName(this.takeLogin(reply));
	}
}

const tencentValues = ({ openid, appId }: TencentUser): Values => ({
	txappid: appId,
	txopenid: openid,
	adskey: runtime.isAndroidApp ? "mavo" : settings.keys.makerAds,
});

function listFlag(): string {
	if (!runtime.isAndroidApp) return "mavo,iosnew1";
	return agentId() === settings.agents.makerDouyin ? "douyin" : "mavo,android";
}
