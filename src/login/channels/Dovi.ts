import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import { ChannelEnum, ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import type { Params } from "#framework/HttpRequest";
import { runtime } from "#framework/runtime";
import { md5 } from "#utils/md5";
import { warn } from "#utils/ui";
import {
	AccountService,
	type Reply,
	type ServiceCall,
	type Values,
} from "./AccountService";
import {
	doviCalls,
	doviValues,
	OPEN_LOGIN_DONE,
	qqValues,
	wxValues,
} from "./doviCalls";
import { LOGIN_FAILURES, tencentLogins } from "./kitResults";
import { PlatformChannel } from "./PlatformChannel";
import { isOnPhone, pathOf, payTime } from "./payAddress";
import { storedPassword } from "./replies";

const { APP_ID, APP_KEY, COMMENT, GAME_ID } = DoViSDKConfig;

/** The operator platform: accounts, server lists and pay pages of most channels. */
export class Dovi extends PlatformChannel {
	protected readonly service = new AccountService(
		APP_KEY,
		doviValues,
		deviceFields,
	);
	protected readonly calls = doviCalls;
	protected override readonly kitHandlers = {
		...LOGIN_FAILURES,
		...tencentLogins(
			(user) => this.openLogIn(LOGIN_TYPE.WX, wxValues(user)),
			(user) => this.openLogIn(LOGIN_TYPE.QQ, qqValues(user)),
		),
	};

	override updateAccount(mobile: string, mobilecode: string): Promise<Reply> {
		const values = { serverid: app.server.ident, mobile, mobilecode };
		return this.change(doviCalls.updateAccount, values);
	}

	override updatepassword(newpwd: string, mobilecode: string): Promise<Reply> {
		return this.change(doviCalls.updatePassword, { newpwd, mobilecode });
	}

	override getPayUrl(suffix = ""): string {
		const { server } = app;
		const time = payTime();
		if (server.isSmallEndpoint) return payRecord(time, suffix);
		const { loginname, serverId } = account;
		const payer = pathOf({
			appid: APP_ID,
			username: loginname,
			password: storedPassword(),
			gameid: GAME_ID,
			serverid: serverId,
		});
		const signed = `${payer}/comment/${COMMENT}/time/${time}/sign/${this.getPayMd5(time)}${suffix}`;
		if (isOnPhone()) {
			const { AID: aid } = DoViSDKConfig;
			const agent = runtime.os === "android" ? `/${pathOf({ aid })}` : "";
			const edition = runtime.isNative ? "/agent/dovizar" : "";
			return DoViSDKConfig.MOBILE_PAY_URL + signed + agent + edition;
		}
		if (server.platform === ChannelEnum.PC)
			return DoViSDKConfig.PC_PAY_URL + signed;
		const order = pathOf({ game: GAME_ID, s: serverId, loginname });
		return DoViSDKConfig.PCPAY_URL + order + suffix;
	}

	getPayMd5(time: number): string {
		const { loginname, serverId } = account;
		const payer = APP_ID + loginname + storedPassword();
		return md5(payer + GAME_ID + serverId + time + APP_KEY);
	}

	protected override onNewAccount(name: string): void {
		this.service.notify(doviCalls.registered, {
			account: name,
			eq_num: SDKMgr.instance.getEquipmentId(),
			ad_id: SDKMgr.instance.getSnorvelAid(),
		});
		SDKMgr.instance.sendExtInfoToServer(0, name);
	}

	/** Logs in whom another service vouches for. */
	private async openLogIn(type: LOGIN_TYPE, values: Values): Promise<void> {
		const reply = await this.service.askGently(doviCalls.openLogin, values);
		const ret = this.takeLogin(reply, OPEN_LOGIN_DONE);
		await app.login.loginResult(ret, type);
		if (ret.code === ServerRetStatusEnum.SUCCESS)
			this.onNewAccount(ret.loginName);
	}

	private async change(call: ServiceCall, values: Values): Promise<Reply> {
		const reply = await this.service.askGently(call, values);
		warn(reply.info);
		return reply;
	}
}

/** The order that a phone app takes from the page inside it. */
function payRecord(time: number, suffix: string): string {
	return JSON.stringify({
		url: DoViSDKConfig.MOBILE_PAY_URL,
		appid: APP_ID,
		username: account.loginname,
		gameid: GAME_ID,
		serverid: account.serverId,
		comment: COMMENT,
		time,
		extent_string: suffix,
		appkey: APP_KEY,
		password: storedPassword(),
	});
}

/** What Android apps tell of the device. */
function deviceFields(): Params {
	if (!runtime.isAndroidApp) return {};
	return {
		ptype: 2,
		imei: SDKMgr.instance.getEquipmentId(),
		oaid: SDKMgr.instance.getOaid(),
		androidVersion: SDKMgr.instance.getAndroidVersion(),
	};
}
