import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import type { ServiceCall } from "./AccountService";

/** What the operator platform is asked, and how each question is written and signed. */
export const doviCalls = {
	servers: {
		url: DoViSDKConfig.SERVER_URL,
		sends: "appid gameid flag username time sertype sign",
		signs: "appid gameid username time",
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
	},
	register: {
		url: DoViSDKConfig.REGISTER_URL,
		sends: "appid gameid flag time mobile password mobilecode aid device sign",
		signs: "appid mobile mobilecode password time",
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
	},
	device: {
		url: DoViSDKConfig.EQUIPINFO_URL,
		sends: "eq_num ip gameid apptype ad_id sign device",
		signs: "eq_num ip ad_id",
	},
	oneKeyLogin: {
		url: DoViSDKConfig.MOBILE_LOGIN_URL,
		sends: "appid gameid flag time mobile aid sign device",
		signs: "appid mobile gameid time",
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
	},
	notice: {
		url: DoViSDKConfig.NOTICE_URL,
		sends: "appid gameid flag time channel",
	},
	role: {
		url: DoViSDKConfig.REPORT_GAME_INFO_URL,
		sends:
			"appid gameid flag serverid username role lvl accid old_rold time sign",
		signs: "appid username gameid serverid time",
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
