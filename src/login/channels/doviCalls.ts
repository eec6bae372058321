/*
 * Describes each request to the operator as data: where it goes, which parameters are written and
 * in which order, and which are signed. The signed order is separate from the written one, so
 * neither list can be derived from the other. An entry's values add to or replace those of
 * doviValues; functions among them read the account and channel at the time of the call. wxValues
 * and qqValues turn a player reported by a kit into the fields of openLogin. The App Store calls
 * are spread from these entries and change with them.
 */
import { settings } from "#config/settings";
import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import type { ServiceCall, Values } from "./AccountService";
import type { TencentUser } from "./kitResults";

/** Which server list a channel asks for, where it is not the released one. */
const LIST_FLAGS: Readonly<Record<string, string>> = {
	[ChannelEnum.DOVI99]: "dovitervan1-99",
	[ChannelEnum.DOVI133499]: "dovitervan1-99",
	[ChannelEnum.TEST]: "",
	[ChannelEnum.DOVI1344Pre]: "",
	[ChannelEnum.SNORVEL_TOUTIAO]: "dovidy",
};

const RELEASE = { flag: "release" };

/** The status with which the open log-in answers for success. */
export const OPEN_LOGIN_DONE = 1;

/** What the operator platform is asked, and how each question is written and signed. */
export const doviCalls = {
	servers: {
		url: DoViSDKConfig.SERVER_URL,
		sends: "appid gameid flag username time sertype sign",
		signs: "appid gameid username time",
		// sertype is undefined for nearly everyone, and an undefined parameter is left out of the
		// request.
		values: () => ({
			flag: listFlag(),
			sertype: asksFirstServerType() ? 1 : undefined,
		}),
	},
	enter: {
		url: DoViSDKConfig.ENTER_SERVER_URL,
		sends: "appid gameid flag username serverid time sign aid",
		signs: "appid gameid username serverid time",
	},
	smsCode: {
		url: DoViSDKConfig.SMSCODE_URL,
		sends: "appid gameid flag time mobile aid sign",
		signs: "appid aid mobile time",
		values: RELEASE,
	},
	register: {
		url: DoViSDKConfig.REGISTER_URL,
		sends: "appid gameid flag time mobile password mobilecode aid device sign",
		signs: "appid mobile mobilecode password time",
		values: RELEASE,
	},
	registered: {
		url: DoViSDKConfig.REGISTER_REPORT_URL,
		sends: "appid gameid flag account eq_num ad_id sign device",
		signs: "account eq_num ad_id",
	},
	login: {
		url: DoViSDKConfig.LOGIN_URL,
		method: "POST",
		sends: "appid username password time sign",
		signs: "appid username password time",
	},
	openLogin: {
		url: DoViSDKConfig.OPEN_LOGIN_URL,
		sends:
			"appid openid opentype time adi openusername txappid txopenid sign device",
		signs: "appid openid opentype time",
	},
	roles: {
		url: DoViSDKConfig.GET_LOGIN_NAME,
		method: "POST",
		sends: "gameid username serverid time sign",
		signs: "gameid serverid username time",
		// The lookup goes by account.username, in place of the account.loginname that doviValues
		// would supply.
		values: () => ({ username: account.username }),
	},
	device: {
		url: DoViSDKConfig.EQUIPINFO_URL,
		sends: "eq_num ip gameid apptype ad_id sign device",
		signs: "eq_num ip ad_id",
		// The same number that other requests send as aid; this service expects it under another
		// name.
		values: () => ({ ad_id: DoViSDKConfig.AID }),
	},
	oneKeyLogin: {
		url: DoViSDKConfig.MOBILE_LOGIN_URL,
		sends: "appid gameid flag time mobile aid sign device",
		signs: "appid mobile gameid time",
		values: RELEASE,
	},
	smsLogin: {
		url: DoViSDKConfig.SMS_LOGIN_URL,
		sends: "appid gameid mobile mobilecode time aid sign device",
		signs: "appid mobile mobilecode gameid time",
	},
	guestLogin: {
		url: DoViSDKConfig.RAND_USER_URL,
		sends: "appid gameid flag time sign device",
		signs: "appid gameid time",
		// One channel registers its guests under its own flag, the same that it uses for its
		// server list.
		values: () =>
			SDKMgr.instance.getPlatform() === ChannelEnum.SNORVEL_TOUTIAO
				? { flag: "dovidy" }
				: RELEASE,
	},
	notice: {
		url: DoViSDKConfig.NOTICE_URL,
		sends: "appid gameid flag time channel",
		values: RELEASE,
	},
	role: {
		url: DoViSDKConfig.REPORT_GAME_INFO_URL,
		sends:
			"appid gameid flag serverid username role lvl accid old_rold time sign",
		signs: "appid username gameid serverid time",
		// The id is sent as a number: "53" gives 53, and a text without leading digits gives NaN
		// and therefore 0.
		values: () => ({
			...RELEASE,
			serverid: Number.parseInt(account.serverId, 10) || 0,
		}),
	},
	updateAccount: {
		url: DoViSDKConfig.UPDATE_ACCOUNT,
		sends:
			"appid gameid flag username serverid mobile mobilecode time aid sign",
		signs: "appid username serverid mobile mobilecode gameid time",
	},
	updatePassword: {
		url: DoViSDKConfig.UPDATE_PASSWORD,
		sends: "appid gameid flag username mobilecode time newpwd sign",
		signs: "appid username mobilecode newpwd time",
	},
} satisfies Record<string, ServiceCall>;

/** What every request may draw on. */
export const doviValues = (): Values => ({
	...DoViSDKConfig.SERVER_PARAMS,
	username: account.loginname,
	aid: DoViSDKConfig.AID,
});

/**
 * The names cross over: the service's openid is WeChat's unionid, while WeChat's own openid
 * travels as txopenid. Swapping them would identify a different account.
 */
export const wxValues = ({ unionid, openid, appId }: TencentUser): Values => ({
	openid: unionid,
	opentype: "wx",
	txappid: appId,
	txopenid: openid,
});

/**
 * Unlike WeChat, QQ identifies the player by openid, which is therefore sent twice; the unionid
 * goes into openusername.
 */
export const qqValues = ({ unionid, openid, appId }: TencentUser): Values => ({
	openid,
	opentype: "qq",
	adi: settings.agents.unmarked,
	openusername: unionid,
	txappid: appId,
	txopenid: openid,
});

/**
 * The first source that applies wins: the mini game's flag, a configured flag, the channel's entry
 * in LIST_FLAGS, and at last "release".
 */
function listFlag(): string {
	if (MinGameCtl.instance.isMiniGame)
		return MinGameCtl.instance.minGameSeverFlag;
	const channel = SDKMgr.instance.getPlatform();
	// False for channels other than DOVI, so a configured flag can't redirect them.
	const chosen = channel === ChannelEnum.DOVI && app.server.config.flag;
	// DOVI without a configured flag has no entry in the table and gets "release"; SNORVEL_TOUTIAO
	// gets "dovidy". A listed entry is used as it stands, which is why ?? is used for the table.
	return chosen || (LIST_FLAGS[channel] ?? "release");
}

/**
 * The distributor's id is asked for last, and only in an Android app on this one channel.
 */
function asksFirstServerType(): boolean {
	return (
		runtime.isAndroidApp &&
		SDKMgr.instance.getPlatform() === ChannelEnum.DOVI1344 &&
		SDKMgr.instance.getSnorvelAid() === settings.agents.firstServerType
	);
}
